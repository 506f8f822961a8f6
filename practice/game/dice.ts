/** Random whole number from 0 up to, but not including, `end`. */
export const roll = (end: number): number => Math.floor(Math.random() * end);

/** Random choices without repetition, at most `count`. */
export function draw<Choice>(choices: readonly Choice[], count: number): Choice[] {
  const left = [...choices];
  return Array.from(
    { length: Math.min(count, left.length) },
    () => left.splice(roll(left.length), 1)[0],
  );
}

/** Random choice by weight; empty if there are no choices. */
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
