/** Moves ascending positions apart: first upwards, then from the top back downwards. */
export function spreadOut(places: readonly number[], apart: number, top: number): number[] {
  const moved = [...places];
  for (let index = 1; index < moved.length; index++) {
    moved[index] = Math.max(moved[index], moved[index - 1] + apart);
  }
  let ceiling = top;
  for (let index = moved.length - 1; index >= 0; index--) {
    moved[index] = Math.min(moved[index], ceiling);
    ceiling = moved[index] - apart;
  }
  return moved;
}
