/** A whole number from 0 up to below the end. */
export const roll = (end: number): number => Math.floor(Math.random() * end);

/** Any so many of the choices, each at most once. */
export function draw<Choice>(choices: readonly Choice[], count: number): Choice[] {
  const left = [...choices];
  return Array.from(
    { length: Math.min(count, left.length) },
    () => left.splice(roll(left.length), 1)[0],
  );
}

/** One of the choices, each as often as its weight says; none when there is nothing to choose. */
export function drawByWeight<Choice extends { weight: number }>(
  choices: readonly Choice[],
): Choice[] {
  let left = roll(choices.reduce((sum, { weight }) => sum + weight, 0));
  const choice = choices.find(({ weight }) => {
    left -= weight;
    return left < 0;
  });
  return choice ? [choice] : [];
}
