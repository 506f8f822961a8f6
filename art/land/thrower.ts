import { at, disc, inked, line, type Pen, softLight } from '../brush';
import { INK } from '../palette';

function paintWood(pen: Pen, path: string, width: number): void {
  line(pen, path, width + 2.6, INK);
  line(pen, path, width, '#9a6a3c');
  line(pen, path, width * 0.34, '#cf9f66');
}

/** A stone thrower, the middle of its ground at 0, 0. Its arm is drawn back, from 0, when it has just thrown, to 1. */
export function paintThrower(pen: Pen, drawn = 0): void {
  softLight(pen, 6, 5, 58, 0.6, '#281a10', 0.2);
  pen.lineCap = 'round';
  paintWood(pen, 'M-40-10H40', 7);
  paintWood(pen, 'M-16-10L2-54L24-10', 5);
  at(pen, 2, -57, 1, () => {
    pen.rotate(-1.75 * drawn);
    paintWood(pen, 'M-28 23L32-27', 5.4);
    paintWood(pen, 'M30-29Q40-33 42-21', 3.4);
  });
  paintWood(pen, 'M-10-26H17', 4);
  inked(pen, 'M-40-36H-18V-16Q-29-10-40-16Z', '#8d7a58');
  for (const wheel of [-28, 28]) {
    for (const [radius, colour] of [
      [12, INK],
      [10, '#8a5b36'],
      [6.6, '#d8b67c'],
      [2.6, INK],
    ] as const)
      disc(pen, wheel, -4, radius, colour);
  }
}
