import { FROM_BACK, HALF, placeAt } from '@/modules/formation/drillGround';
import type { FormationRow } from '@/static_data/FormationJson';
import { inked, type Pen, picture } from './brush';
import type { Drawing } from './Drawing';
import { tables } from './paint/tables';
import { downwards, ramp } from './ramp';

/** Half the width of a place. */
const SIZE = 21;
const LIT = ramp('ee7a5c → b03524');
const FREE = ramp('4a3426 → 2a1b12');
const TAKEN = ramp('9c3626 → 5c1811');

/** The nine places as they lie on the drill ground, the middle one at 0, 0; those of a formation stand out. */
export function paintSeats(pen: Pen, seats: readonly number[]): void {
  pen.lineJoin = 'round';
  for (const place of FROM_BACK) {
    const { x, y } = placeAt(place);
    const middle = [(x / HALF) * SIZE, (-y / HALF) * SIZE] as const;
    const isTaken = seats.includes(place);
    if (isTaken) {
      paintPiece(pen, middle, 3, '#5f140f', '#150a07', 3);
    }
    const tone = downwards(pen, isTaken ? LIT : FREE, middle[1] - 12, middle[1] + 10);
    paintPiece(pen, middle, isTaken ? -4 : 0, tone, isTaken ? '#ffd98a' : '#7a5a34', 2);
  }
}

function paintPiece(
  pen: Pen,
  [x, y]: readonly [number, number],
  down: number,
  tone: string | CanvasGradient,
  rim: string,
  width: number,
): void {
  const half = SIZE - 2;
  const top = y + down - half / 2;
  const piece = new Path2D(
    `M${x} ${top}l${half} ${half / 2}l${-half} ${half / 2}l${-half} ${-half / 2}Z`,
  );
  pen.fillStyle = tone;
  pen.fill(piece);
  pen.lineWidth = width;
  pen.strokeStyle = rim;
  pen.stroke(piece);
}

function seatsOf(id: number): number[] {
  const { Formation } = tables.get('Formation') as { Formation: Record<string, FormationRow> };
  return Formation[id]?.Location.map(({ index }) => index) ?? [];
}

/** The nine places from above, the front ones on top; something is written on those of the formation. */
export function formationBoard(id: number): Drawing {
  const seats = seatsOf(id);
  return picture(150, 150, (pen) => {
    for (let place = 0; place < 9; place++) {
      const x = 37 + 38 * (place % 3);
      const y = 37 + 38 * Math.floor(place / 3);
      const isTaken = seats.includes(place + 1);
      const cell = new Path2D();
      cell.roundRect(x - 17.5, y - 17.5, 35, 35, 3);
      const tone = downwards(pen, isTaken ? TAKEN : FREE, y - 17, y + 17);
      inked(pen, cell, tone, isTaken ? 1.6 : 1, isTaken ? '#e0ae55' : '#6b4a2c');
    }
  });
}

/** The sign of a formation, by its id. */
export function formationPicture(id: number): Drawing {
  const seats = seatsOf(id);
  return {
    width: 144,
    height: 96,
    paint(pen) {
      pen.translate(72, 48);
      paintSeats(pen, seats);
    },
  };
}
