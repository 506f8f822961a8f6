/*
 * Paints ingots that fall one after another, each in its own slice of the loop.
 */
import { paintShape } from '../paintShape';
import { SILVER_INGOT } from '../palette';
import type { Effect } from './Effect';
import { scatter, span } from './strokes';

const INGOTS = 7;

/** Silver drops into a chest, and is gone. */
export const silverFalls: Effect = {
  width: 150,
  height: 130,
  frames: 10,
  paint(pen, t) {
    scatter('levy', INGOTS, (x, _y, moment, index) => {
      // The last of the seven starts at 0.43 and lands at 0.83, so the loop ends empty.
      const start = (index / INGOTS) * 0.5;
      const fall = span(t, start, start + 0.4);
      if (!fall || fall === 1) return;
      pen.save();
      // Squaring fall makes the drop speed up, from -54 down to 58.
      pen.translate(x * 52 * (1 - 0.5 * fall), 58 - 112 * (1 - fall ** 2));
      pen.rotate(x * (1 - fall) * 2);
      paintShape(pen, 'ingot', SILVER_INGOT, { x: -18, y: -18, scale: 0.42 + 0.18 * moment });
      pen.restore();
    });
  },
};
