/** Position of a guest's table, and his size. */
export interface Seat {
  readonly x: number;
  /** Height of the table's front edge. */
  readonly y: number;
  readonly scale: number;
}

/** More guests than this sit closer together, in a wider half circle. */
const LOOSE = 5;

/** The first guest sits in the middle, the others left and right of him by turns. Outer ones sit nearer. */
export function seatOf(index: number, count: number): Seat {
  const reach = count > LOOSE ? 520 : 468;
  const step = (2 * reach) / Math.max(4, count - 1);
  const side = index % 2 ? -1 : 1;
  const x = side * Math.ceil(index / 2) * step + (count % 2 ? 0 : step / 2);
  const outwards = Math.abs(x) / reach;
  const scale = (0.84 + 0.16 * outwards ** 2) * Math.min(1, step / 190);
  return { x, y: -140 - 88 * outwards ** 1.75, scale };
}
