/*
 * Paints words and flags with plain canvas calls. The word and flag pictures carry their size and
 * a paint function, and both leave their letters to paintLetters.
 */
import type { Drawing } from '@/engine/Drawing';
import { BRUSH_FONT, GOLD_TEXT } from './palette';
import { darker, downwards, lighter, type Ramp } from './ramp';

/** Letters of the brush round a middle point, over a dark edge. */
export function paintLetters(
  pen: CanvasRenderingContext2D,
  text: string,
  size: number,
  x: number,
  y: number,
  colours: Ramp = GOLD_TEXT,
): void {
  pen.save();
  pen.font = `${size}px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  pen.lineWidth = size * 0.15;
  pen.strokeStyle = '#2d0806';
  // The outline goes first, since half its width lies inside the letters and the fill must cover
  // that. At size 36 it is 5.4 wide, of which 2.7 stays visible.
  pen.strokeText(text, x, y);
  pen.fillStyle = downwards(pen, colours, y - size / 2, y + size / 2);
  pen.fillText(text, x, y);
  pen.restore();
}

/** A picture that is a word. */
export function wordPicture(text: string, size = 36): Drawing {
  // Reckons with letters about as wide as they are high: two at size 36 give 85.68 by 46.8, with
  // some room for the outline.
  const width = text.length * size * 1.04 + size * 0.3;
  const height = size * 1.3;
  return { width, height, paint: (pen) => paintLetters(pen, text, size, width / 2, height / 2) };
}

/** A hanging flag with one letter. */
export function flagPicture(letter: string, colour: string): Drawing {
  return {
    width: 48,
    height: 64,
    paint(pen) {
      const cloth = new Path2D('M5 5H43V56L24 48L5 56Z');
      pen.lineJoin = 'round';
      pen.lineWidth = 4;
      pen.strokeStyle = '#2a130a';
      // Stroked before the cloth is filled, so just the outer 2 of its 4 units remain as an edge.
      pen.stroke(cloth);
      const folds = [
        [0, lighter(colour, 0.2)],
        [0.5, colour],
        [1, darker(colour, 0.35)],
      ] as const;
      pen.fillStyle = downwards(pen, folds, 5, 56);
      pen.fill(cloth);
      pen.lineWidth = 1.4;
      pen.strokeStyle = 'rgba(255,226,150,0.75)';
      pen.stroke(new Path2D('M9 10H39V50L24 43L9 50Z'));
      pen.lineCap = 'round';
      pen.lineWidth = 5;
      pen.strokeStyle = '#2a130a';
      pen.stroke(new Path2D('M4 5H44'));
      pen.lineWidth = 2.6;
      pen.strokeStyle = '#e2b45e';
      // The same line again, but narrower, which leaves 1.2 of the dark one showing on either side
      // as a rim.
      pen.stroke(new Path2D('M4 5H44'));
      paintLetters(pen, letter, 27, 24, 28);
    },
  };
}
