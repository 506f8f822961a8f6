/**
 * The closed cells that light up one after another, each as often as it is named: once round the board, and then on to
 * the cell that has been drawn.
 */
export function wayOfLight(closed: readonly number[], drawn: number): number[] {
  const isThere = closed.includes(drawn);
  return [...closed, ...closed.filter((cell) => isThere && cell < drawn)];
}
