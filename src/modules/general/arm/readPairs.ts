/** "4,5|7,8": what soldiers were at first, and what they have become. */
export function readPairs(text: string): Map<number, number> {
  const pairs = text ? text.split('|') : [];
  return new Map(
    pairs.map((pair) => {
      const [origin, current] = pair.split(',').map(Number);
      return [origin, current];
    }),
  );
}
