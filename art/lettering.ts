/*
 * Turns words and single letters into pictures with golden brush writing. Both kinds of picture go
 * through paintLetters, which centres the text on a point and runs the gold over exactly one
 * letter height.
 */
import { inked, line, type Pen, picture, writeEdged } from './brush';
import type { Drawing } from './Drawing';
import { INK_LINE } from './kit/signs';
import { GOLD_TEXT } from './palette';
import { downwards } from './ramp';
import { clothOf } from './world/cloth';

/** Golden letters of the brush round a middle point. */
const paintLetters = (pen: Pen, text: string, size: number, x: number, y: number): void =>
  writeEdged(pen, text, x, y, size, downwards(pen, GOLD_TEXT, y - size / 2, y + size / 2));

/** A picture that is a word. */
export function wordPicture(text: string, size = 36): Drawing {
  // Room per letter plus a margin: two letters at 36 give 85.68. The length counts UTF-16 units,
  // so a rare character outside the basic plane takes two places.
  const width = text.length * size * 1.04 + size * 0.3;
  const height = size * 1.3;
  return { width, height, paint: (pen) => paintLetters(pen, text, size, width / 2, height / 2) };
}

/** A hanging flag with one letter. */
export const flagPicture = (letter: string, colour: string): Drawing =>
  picture(48, 64, (pen) => {
    const [cloth, rod] = [new Path2D('M5 5H43V56L24 48L5 56Z'), 'M4 5H44'];
    pen.lineJoin = 'round';
    line(pen, cloth, 4, INK_LINE);
    // No outline here, since the dark contour is already stroked beneath.
    inked(pen, cloth, downwards(pen, clothOf(colour, 0.2), 5, 56), 0);
    line(pen, 'M9 10H39V50L24 43L9 50Z', 1.4, 'rgba(255,226,150,0.75)');
    // Set only now, so the rod gets round ends.
    pen.lineCap = 'round';
    line(pen, rod, 5, INK_LINE);
    line(pen, rod, 2.6, '#e2b45e');
    paintLetters(pen, letter, 27, 24, 28);
  });
