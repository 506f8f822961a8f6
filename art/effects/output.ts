/*
 * Paints a plus sign and the count, which grow from half to full size while they leap up by 20,
 * hold, and fade in the last quarter of the loop.
 */
import { BRUSH_FONT, GOLD_TEXT } from '../palette';
import { downwards } from '../ramp';
import type { Effect } from './Effect';
import { easeOut, span, spark, swell } from './strokes';

const SIZE = 46;

/** Number of produced goods, which jumps up and disappears. */
export const output = (count: string): Effect => ({
  width: 104,
  height: 84,
  frames: 6,
  paint(pen, t) {
    const leap = easeOut(span(t, 0, 0.4));
    pen.globalAlpha = 1 - span(t, 0.75, 1);
    pen.translate(0, 14 - 20 * leap);
    pen.scale(0.5 + 0.5 * leap, 0.5 + 0.5 * leap);
    pen.font = `${SIZE}px ${BRUSH_FONT}`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.lineJoin = 'round';
    pen.lineWidth = 7;
    pen.strokeStyle = '#5a130d';
    // The outline goes first, so the gold covers its inner half and keeps the figures clear.
    pen.strokeText(`+${count}`, 0, 0);
    pen.fillStyle = downwards(pen, GOLD_TEXT, -SIZE / 2, SIZE / 2);
    pen.fillText(`+${count}`, 0, 0);
    spark(pen, 36, -18, 11 * swell(span(t, 0.3, 0.8)), '#fffbe6');
  },
});
