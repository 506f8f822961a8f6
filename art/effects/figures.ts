/*
 * Turns a glyph and a material into a small looping effect: either a sign that hops and sparkles
 * or a tool that swings. Both move the pen first and then let the glyph painter draw from its
 * corner.
 */
import { type Glyph, paintGlyph } from '../glyph';
import { MATERIAL, type Material } from '../palette';
import type { Effect } from './Effect';
import { span, spark, swell, TURN } from './strokes';

/** Sign that bobs and glints until it is tapped. */
export function waiting(glyph: Glyph, material: Material, size = 72): Effect {
  return {
    width: size * 1.5,
    height: size * 1.5,
    frames: 12,
    paint(pen, t) {
      // The absolute value gives two hops in a cycle, while the tilt below sways once to each
      // side.
      const hop = Math.abs(Math.sin(t * TURN));
      pen.save();
      pen.translate(0, size * 0.04 - 5 * hop);
      pen.rotate(0.07 * Math.sin(t * TURN));
      pen.translate(-size / 2, -size / 2);
      paintGlyph(pen, glyph, size, MATERIAL[material]);
      pen.restore();
      spark(pen, size * 0.34, -size * 0.36, size * 0.16 * swell(span(t, 0.3, 0.7)), '#ffffff');
      spark(pen, -size * 0.36, size * 0.1, size * 0.1 * swell(span(t, 0.6, 1)), '#fff2c4');
    },
  };
}

/** A tool swings down and up again. */
export function swing(glyph: Glyph, material: Material): Effect {
  return {
    width: 170,
    height: 170,
    frames: 8,
    paint(pen, t) {
      // Negative values draw the tool back; from 0.45 on, positive ones swing it the other way.
      const blow = t < 0.45 ? -0.5 * swell(t / 0.9) : 0.9 * swell(span(t, 0.4, 0.95));
      pen.translate(36, 44);
      pen.rotate(-blow);
      // Puts the point 96, 96 of the 110 wide glyph on the pivot, so the tool turns about its
      // lower right end.
      pen.translate(-96, -96);
      paintGlyph(pen, glyph, 110, MATERIAL[material]);
    },
  };
}
