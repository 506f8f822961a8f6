import { line } from '../brush';
import { downwards, ramp } from '../ramp';
import type { Effect } from './Effect';
import { easeOut, glow, span } from './strokes';

const GOLD = ramp('fff4c0 → f0b848 50 % → c07a24');
const TICK = new Path2D('M-26-2L-8 17L28-22');
/** The length of the stroke. */
const LENGTH = 80;

/** A brush ticks off what has been won; the last frame stays. */
export const ticked: Effect = {
  width: 96,
  height: 96,
  frames: 8,
  paint(pen, t) {
    const drawn = LENGTH * easeOut(span(t, 0, 0.8));
    glow(pen, 0, 0, 44, '#ffe08a', 0.5 * (1 - t));
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    pen.setLineDash([drawn, LENGTH * 2]);
    for (const [width, colour] of [
      [17, '#2d0806'],
      [10, downwards(pen, GOLD, -24, 20)],
    ] as const) {
      line(pen, TICK, width, colour);
    }
  },
};
