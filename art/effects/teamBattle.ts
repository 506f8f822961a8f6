/*
 * Paints the large signs of a team battle: the call that opens it and the two outcomes. Each lays
 * a dark dry stroke under a smaller coloured one as a banner and sets brush letters on it through
 * a shared helper. The call plays once on a timetable of spans and fades out, whereas the outcomes
 * loop, so their moving parts must end where they began.
 */
import { disc, fading, rays } from '../brush';
import { paintGlyph } from '../glyph';
import { BRUSH_FONT, GOLD_TEXT } from '../palette';
import { downwards, type Ramp, ramp } from '../ramp';
import type { Effect } from './Effect';
import { dryStroke, easeOut, type Pen, scatter, span, spark, swell, TURN } from './strokes';

const STEEL = ramp('f4f8f2 → b9c8cc 50 % → 74868e');

function paintLetters(pen: Pen, text: string, size: number, tone: Ramp, step = size): void {
  pen.font = `${size}px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  pen.lineWidth = size * 0.13;
  pen.strokeStyle = '#2d0806';
  // Centres the row on 0: two letters with step 150 stand at -75 and 75, a single one at 0.
  const letters = [...text].map((letter, index) => {
    return [letter, (index - (text.length - 1) / 2) * step] as const;
  });
  // All outlines go down before the first fill, so that the thick edge of one letter cannot cover
  // the face of its neighbour.
  for (const [letter, x] of letters) pen.strokeText(letter, x, 0);
  pen.fillStyle = downwards(pen, tone, -size / 2, size / 2);
  for (const [letter, x] of letters) pen.fillText(letter, x, 0);
}

/** A stroke sweeps across, two sabres cross, and the call to arms lands on them. */
export const callToArms: Effect = {
  width: 660,
  height: 250,
  frames: 16,
  paint(pen, t) {
    const sweep = easeOut(span(t, 0, 0.2));
    const land = easeOut(span(t, 0.14, 0.34));
    pen.globalAlpha = 1 - span(t, 0.84, 1);
    pen.save();
    // Shift and scale together hold the left end nearly still, from -346 to -320, while the right
    // end runs from -294 to 320.
    pen.translate(-320 * (1 - sweep), 0);
    pen.scale(0.08 + 0.92 * sweep, 1);
    dryStroke(pen, 640, 138, '#1a0b07');
    dryStroke(pen, 616, 112, '#8d2419');
    pen.restore();
    pen.save();
    // Multiplied rather than set, so that the fade at the end still applies; restore then takes
    // the factor away again.
    pen.globalAlpha *= land;
    pen.translate(-118, -118 - 40 * (1 - land));
    paintGlyph(pen, 'crossed-sabres', 236, ramp('f2c45a70 → a9681f70'));
    pen.restore();
    // Hides the letters until t 0.14, when they begin to land from 1.8 times their size.
    pen.globalAlpha *= span(t, 0.14, 0.2);
    pen.scale(1.8 - 0.8 * land, 1.8 - 0.8 * land);
    paintLetters(pen, '开战', 124, GOLD_TEXT, 150);
    // The first glint starts at 0.34, when the landing is over and the scale is back to 1; the
    // last ends at 0.84, when the fade begins.
    for (const [x, y, moment] of [
      [-200, -52, 0.34],
      [196, 46, 0.46],
      [150, -60, 0.56],
      [-140, 56, 0.64],
    ] as const)
      spark(pen, x, y, 24 * swell(span(t, moment, moment + 0.2)), '#fffbe6');
  },
};

/** A sun rises behind the victors; its rays turn. */
export const victory: Effect = {
  width: 520,
  height: 420,
  frames: 14,
  paint(pen, t) {
    const tone = fading('#ffd873', 0.75);
    // Over a loop the rays turn by one gap of the 14, so the last frame runs into the first. The
    // divisor must stay equal to count.
    rays(pen, 0, 0, { count: 14, reach: 205, half: 20, tone, turn: (t * TURN) / 14 });
    disc(pen, 0, 0, 118, downwards(pen, ramp('cf4329 → e48a58'), -118, 118));
    pen.save();
    pen.translate(0, 6);
    dryStroke(pen, 500, 104, '#1a0b07');
    dryStroke(pen, 480, 82, '#8d2419');
    pen.restore();
    paintLetters(pen, '胜', 190, GOLD_TEXT);
    scatter('victory', 9, (x, y, moment) => {
      spark(pen, x * 220, y * 130, 16 * swell((t + moment) % 1), '#fffbe6');
    });
  },
};

/** Ashes fall over the beaten. */
export const defeat: Effect = {
  width: 520,
  height: 420,
  frames: 14,
  paint(pen, t) {
    disc(pen, 0, 0, 118, downwards(pen, ramp('5b666c → 8f9a98'), -118, 118));
    pen.save();
    pen.translate(0, 6);
    dryStroke(pen, 500, 104, '#120a08');
    dryStroke(pen, 480, 82, '#34363c');
    pen.restore();
    paintLetters(pen, '败', 190, STEEL);
    scatter('defeat', 26, (x, _, moment, index) => {
      const fallen = (t + moment) % 1;
      // A flake is invisible at the top and the bottom, which hides its jump back up.
      pen.globalAlpha = swell(fallen);
      disc(pen, x * 230 + 14 * fallen, -170 + 330 * fallen, 2 + (index % 3), '#6d6a68');
    });
    // Undoes the alpha of the last flake, so nothing painted afterwards inherits it.
    pen.globalAlpha = 1;
  },
};
