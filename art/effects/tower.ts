import { disc } from '../brush';
import { paintGlyph } from '../glyph';
import { CINNABAR, GOLD_EDGE, GOLD_ICON, INK } from '../palette';
import { downwards, faint } from '../ramp';
import type { Effect } from './Effect';
import { glow, scatter, span, TURN } from './strokes';

/**
 * Height of the sign above the middle of its field, which puts it over the marked figure's head.
 */
const OVERHEAD = 82;

/** Crossed sabres on a cinnabar disc over the guard whose turn it is. */
export const nextGuard: Effect = {
  width: 76,
  height: 240,
  frames: 10,
  paint(pen, t) {
    pen.translate(0, -OVERHEAD + 5 * Math.sin(t * TURN));
    glow(pen, 0, 0, 38, '#ffc85a', 0.8);
    disc(pen, 0, 0, 25, INK);
    disc(pen, 0, 0, 23.4, downwards(pen, GOLD_EDGE, -24, 24));
    disc(pen, 0, 0, 20, downwards(pen, CINNABAR, -20, 20));
    pen.translate(-15, -15);
    paintGlyph(pen, 'crossed-sabres', 30, GOLD_ICON);
  },
};

/** Dust under the feet of a runner on the stairs. */
export const dust: Effect = {
  width: 110,
  height: 50,
  frames: 8,
  paint(pen, t) {
    scatter('stairs', 9, (x, y, born) => {
      const age = (t + born) % 1;
      const place = [-8 - 40 * age + 12 * x, 12 - 16 * age + 5 * y] as const;
      disc(pen, ...place, 3 + 8 * age, faint('#efe2c0', 0.7 * (1 - age) * span(age, 0, 0.15)));
    });
  },
};
