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
