import type { Point } from '@/engine';

/** The board of a side, seen along the middle line between both: all lines run towards a point above it. */
const VANISH = 690;
/** Heights of the edges between the files, from the middle of the screen; the first is the farthest. */
const EDGES = [98, 4, -98, -212] as const;
/** Distance from the middle line to the front rank, and between ranks, at the nearest edge. */
const FRONT = 62;
const WIDE = 176;

/** The size of the pictures of places: the widest lies in the corner. */
export const PLACE = { width: 300, height: 124 } as const;

const sizeAt = (y: number): number => (VANISH - y) / (VANISH - EDGES[3]);
const rankOf = (seat: number): number => Math.floor((seat - 1) / 3);
const fileOf = (seat: number): number => (seat - 1) % 3;

/** Position and scale of the player's troop at a place from 1 to 9; the enemy's are mirrored. */
export function seatAt(seat: number): Point & { scale: number } {
  const y = (EDGES[fileOf(seat)] + EDGES[fileOf(seat) + 1]) / 2;
  const scale = sizeAt(y);
  return { x: -(FRONT + WIDE * (rankOf(seat) + 0.5)) * scale, y, scale };
}

/** The corners of a seat round its middle. */
export function cornersOf(seat: number): Point[] {
  const middle = seatAt(seat);
  const [rank, file] = [rankOf(seat), fileOf(seat)];
  return [
    [rank, file],
    [rank + 1, file],
    [rank + 1, file + 1],
    [rank, file + 1],
  ].map(([ranks, files]) => {
    const y = EDGES[files];
    return { x: -(FRONT + WIDE * ranks) * sizeAt(y) - middle.x, y: y - middle.y };
  });
}
