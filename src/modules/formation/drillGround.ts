import type { Point } from '@/engine';

/** Half the width of a place on the drill ground; a place is half as high as it is wide. */
export const HALF = 151;

/** Places from the farthest to the nearest, as nearer figures cover the others. */
export const FROM_BACK: readonly number[] = [7, 4, 8, 1, 5, 9, 2, 6, 3];

/**
 * Offset of a place from the middle one, 5. Places 1 to 3 are the front rank, which faces the lower
 * right.
 */
export function placeAt(place: number): Point {
  const rank = 1 - Math.floor((place - 1) / 3);
  const file = ((place - 1) % 3) - 1;
  return { x: (rank - file) * HALF, y: (-(rank + file) * HALF) / 2 };
}

/** Whether a point, seen from the middle of a place, lies on it. */
export const isOnPlace = (point: Point): boolean => isWithin(point, HALF);

/** Whether a point, seen from the middle of the ground, lies on it. */
export const isOnGround = (point: Point): boolean => isWithin(point, 3 * HALF);

const isWithin = ({ x, y }: Point, half: number): boolean => Math.abs(x) + 2 * Math.abs(y) <= half;
