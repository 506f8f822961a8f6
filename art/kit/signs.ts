/*
 * Draws small signs from vector paths, each with a dark contour stroked first and the colour laid
 * over it, so the inner half of the contour is hidden. The padlock uses paintSign for its body and
 * strokes its shackle itself, before the body, so that the body covers the ends of the bow.
 * Callers place a plus or a padlock by its middle point.
 */
import { line } from '../brush';
import type { Fill } from '../paintShape';
import { GOLD_ICON } from '../palette';
import { downwards } from '../ramp';
import { type Box, disc, fill } from './layers';

export const INK_LINE = '#2a130a';

/** Fills a sign with the icon gold over a dark contour. */
export function paintSign(
  pen: CanvasRenderingContext2D,
  path: Path2D,
  box: Box,
  contour = 3,
  colour: Fill = GOLD_ICON,
): void {
  pen.save();
  pen.lineJoin = 'round';
  line(pen, path, contour, INK_LINE);
  fill(pen, path, box, colour);
  pen.restore();
}

export function paintPlus(
  pen: CanvasRenderingContext2D,
  x: number,
  y: number,
  reach: number,
): void {
  const plus = new Path2D(`M${x - reach} ${y}H${x + reach}M${x} ${y - reach}V${y + reach}`);
  // Stroke width follows the size: a reach of 10 gives arms 3 wide.
  line(pen, plus, reach * 0.3, downwards(pen, GOLD_ICON, y - reach, y + reach));
}

export function paintPadlock(
  pen: CanvasRenderingContext2D,
  x: number,
  y: number,
  scale: number,
): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(scale, scale);
  const shackle = new Path2D('M-7.5 -3V-9.5A7.5 7.5 0 0 1 7.5 -9.5V-3');
  // The wide dark stroke leaves a rim of 1.6 on each side of the 3.8 wide one above it.
  line(pen, shackle, 7, INK_LINE);
  line(pen, shackle, 3.8, '#d5a660');
  const body = new Path2D();
  body.roundRect(-12.5, -4, 25, 19, 3);
  paintSign(pen, body, { x: -12, y: -4, width: 25, height: 19 });
  fill(pen, disc(0, 4, 2.9), { x: 0, y: 0, width: 0, height: 0 }, INK_LINE);
  // The slot names no colour, so it takes whatever fill style the pen holds after the disc above
  // it.
  pen.fillRect(-1.3, 4, 2.6, 7);
  pen.restore();
}
