import { inked, line, oval, rect } from '../brush';
import { paintGlyph } from '../glyph';
import { downwards, faint, outwards, ramp } from '../ramp';
import type { Effect } from './Effect';
import { arcStroke, TURN } from './strokes';

const LIGHT = '#9affe6';
/** Ratio of the ring's height to its width on the ground. */
const FLAT = 0.34;

/** The sign on the ground where a bridge to the knight tower begins: light runs round it and rises from it. */
export const towerSign: Effect = {
  width: 170,
  height: 120,
  frames: 10,
  paint(pen, moment) {
    pen.translate(0, 26);
    const strength = 0.9 + 0.1 * Math.sin(moment * TURN);
    pen.globalAlpha = strength;
    const beam = downwards(pen, ramp('78ffe200 → 96ffe680'), -78, 10);
    inked(pen, 'M-60 0L-64-80H64L60 0A60 20 0 0 1-60 0Z', beam, 0);
    pen.save();
    pen.scale(1, FLAT);
    const ground = ramp('78ffe28c → 46d2c880 70 % → 28aab400');
    rect(pen, -85, -100, 170, 200, outwards(pen, ground, 0, 0, 85));
    for (const [width, colour] of [
      [12, '#0f4a50'],
      [7, LIGHT],
      [2.6, '#ffffff'],
    ] as const)
      line(pen, oval(0, 0, 72, 72), width, colour);
    pen.translate(-37, -37);
    paintGlyph(pen, 'crossed-sabres', 74, ramp('ffffff → c8fff0'));
    pen.restore();
    pen.globalAlpha = 1;
    for (const start of [0, 0.5]) {
      const run = { radius: 72, width: 6, from: start + moment / 2, sweep: 0.16, flat: FLAT };
      arcStroke(pen, run, faint('#ffffff', 0.9));
    }
  },
};
