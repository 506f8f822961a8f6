import type { Point } from '@/engine';

/** Place of a fighter by his index: rows from the corner inwards, each two longer than the last. */
export function placeInLane(index: number, isFar: boolean): Point {
  const row = Math.floor(Math.sqrt(index));
  const step = index - row * row;
  return isFar
    ? { x: 440 - 85 * row + 42.5 * step, y: 280 - 35 * step }
    : { x: -440 + 45 * step, y: -290 + 75 * row - 37.5 * step };
}
