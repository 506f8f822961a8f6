import type { Drawing } from './Drawing';
import { downwards, ramp } from './ramp';

/** Which of the nine places each formation takes, row by row from the front. */
const FORMATIONS = ['', '24568', '13579', '24568', '13579', '12358', '13468', '123456789'];

const EDGE = 120;
const STEP = 36;
const LIT = ramp('ee7a5c → c23f2c 50 % → 7a1d13');
const FREE = ramp('4a3426 → 2a1b12');

/** The board of a formation, its places as pieces. */
export function formationPicture(formation: number): Drawing {
  const places = FORMATIONS[formation] ?? FORMATIONS[1 + (formation % 7)]!;
  return {
    width: EDGE,
    height: EDGE,
    paint(pen) {
      for (let place = 1; place <= 9; place++) {
        const x = EDGE / 2 + (((place - 1) % 3) - 1) * STEP;
        const y = EDGE / 2 + (Math.floor((place - 1) / 3) - 1) * STEP;
        const isTaken = places.includes(String(place));
        const piece = new Path2D(`M${x} ${y - 17}L${x + 17} ${y}L${x} ${y + 17}L${x - 17} ${y}Z`);
        pen.lineJoin = 'round';
        pen.lineWidth = 5;
        pen.strokeStyle = '#150a07';
        pen.stroke(piece);
        pen.fillStyle = downwards(pen, isTaken ? LIT : FREE, y - 17, y + 17);
        pen.fill(piece);
        pen.lineWidth = 1.8;
        pen.strokeStyle = isTaken ? '#ffd98a' : '#8a6034';
        pen.stroke(piece);
      }
    },
  };
}
