import { line, type Pen } from '../brush';
import { INK } from '../palette';

export type Spot = readonly [x: number, y: number];

/** An arm or a leg: a line over a wider one of ink. */
export function limb(pen: Pen, points: readonly Spot[], width: number, tone: string): void {
  const path = new Path2D();
  for (const [x, y] of points) path.lineTo(x, y);
  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  line(pen, path, width + 2.1, INK);
  line(pen, path, width, tone);
}
