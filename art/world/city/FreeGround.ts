import type { Placed } from '../Piece';
import { steps } from '../Roof';
import type { Point } from '../Space';
import type { Stretch } from '../Strip';
import { PLOTS, PURSES, RIVER, STREETS, TRAILS, WALKS, WALLS } from './plan';

/** Area of an object on the sheet. */
export interface Room {
  height: number;
  halfWidth: number;
}

const PAVED: readonly Stretch[] = [
  ...STREETS,
  ...PLOTS,
  { x: RIVER.x, from: WALLS.y, to: Infinity, half: RIVER.half + 16 },
];
const PURSE = 30;

/** Side of the squares in which open places are remembered. */
const CELL = 10;
const cellOf = (x: number, y: number) => Math.round(x / CELL) * 10_000 + Math.round(y / CELL);

/** Knows where something can be planted without hiding what lies behind it. */
export class FreeGround {
  /** Squares of the sheet that must be seen. */
  private readonly _open = new Set<number>();

  constructor(private readonly _buildings: readonly Placed[]) {
    for (const way of [...WALKS, ...TRAILS]) this._keepOpen(way);
    for (const [x, y] of PURSES) {
      this._keepOpen([
        [x - PURSE, y],
        [x + PURSE, y],
      ]);
    }
  }

  /** Whether an object fits on a place of the sheet. */
  has(x: number, y: number, room: Room): boolean {
    const [groundX, groundY] = [y + x / 2, y - x / 2];
    if (groundX < WALLS.x + 16 || groundY < WALLS.y + 16) return false;
    return !(
      PAVED.some((stretch) => isOn(groundX, groundY, stretch)) ||
      this._buildings.some((building) => isInTheWay(x, y, room, building)) ||
      this._coversOpen(x, y, room)
    );
  }

  private _keepOpen(way: readonly Point[]): void {
    way.slice(1).forEach(([toX, toY], index) => {
      const [x, y] = way[index]!;
      const count = Math.ceil(Math.hypot(toX - x, toY - y) / CELL);
      for (const part of steps(0, 1, count)) {
        this._open.add(cellOf(x + (toX - x) * part, -y - (toY - y) * part));
      }
    });
  }

  private _coversOpen(x: number, y: number, { height, halfWidth }: Room): boolean {
    for (let top = y - height; top < y + 2 * CELL; top += CELL) {
      for (let left = x - halfWidth - CELL; left < x + halfWidth + 2 * CELL; left += CELL) {
        if (this._open.has(cellOf(left, top))) return true;
      }
    }
    return false;
  }
}

function isOn(groundX: number, groundY: number, { x, y, from, to, half }: Stretch): boolean {
  const [along, away] = x === undefined ? [groundX, groundY - y!] : [groundY, groundX - x];
  return along > from && along < to && Math.abs(away) < half + 14;
}

/** Whether it would stand in the building, or reach up over it from the front. */
function isInTheWay(x: number, y: number, room: Room, { piece, x: middle, y: foot }: Placed) {
  const { left, right, bottom } = piece.box;
  const aside = Math.abs(x - middle);
  if (aside > Math.max(-left, right) + room.halfWidth) return false;
  const front = foot + bottom - Math.max(0, aside - room.halfWidth) / 2;
  const back = foot - bottom + aside / 2;
  return y > back - 8 && y - room.height < front;
}
