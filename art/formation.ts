import { FROM_BACK, HALF, placeAt } from '@/modules/formation/drillGround';
import type { FormationRow } from '@/static_data/FormationJson';
import type { Pen } from './brush';
import type { Drawing } from './Drawing';
import { tables } from './paint/tables';
import { downwards, ramp } from './ramp';

/** Half the width of a place. */
const SIZE = 21;
const LIT = ramp('ee7a5c → b03524');
const FREE = ramp('4a3426 → 2a1b12');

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

/** The sign of a formation, by its id. */
export function formationPicture(id: number): Drawing {
  const { Formation } = tables.get('Formation') as { Formation: Record<string, FormationRow> };
  const seats = Formation[id]?.Location.map(({ index }) => index) ?? [];
  return {
    width: 144,
    height: 96,
    paint(pen) {
      pen.translate(72, 48);
      paintSeats(pen, seats);
    },
  };
}
