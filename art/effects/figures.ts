import { type Glyph, paintGlyph } from '../glyph';
import { MATERIAL, type Material } from '../palette';
import type { Effect } from './Effect';
import { easeOut, span, spark, swell, TURN } from './strokes';

/** A sign that bobs and glints until somebody comes. */
export function waiting(glyph: Glyph, material: Material, size = 72): Effect {
  return {
    width: size * 1.5,
    height: size * 1.5,
    frames: 12,
    paint(pen, t) {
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
      const blow = t < 0.45 ? -0.5 * swell(t / 0.9) : 0.9 * swell(span(t, 0.4, 0.95));
      pen.translate(36, 44);
      pen.rotate(-blow);
      pen.translate(-96, -96);
      paintGlyph(pen, glyph, 110, MATERIAL[material]);
    },
  };
}

/** An animal on the run, hit or dead. */
export function animal(glyph: Glyph, state: 'move' | 'hit' | 'dead'): Effect {
  return {
    width: 130,
    height: 110,
    frames: state === 'dead' ? 8 : 6,
    paint(pen, t) {
      pen.fillStyle = 'rgba(29,42,44,0.3)';
      pen.beginPath();
      pen.ellipse(0, 44, 38, 7, 0, 0, TURN);
      pen.fill();
      if (state === 'dead') {
        pen.globalAlpha = 1 - span(t, 0.6, 1);
        pen.translate(0, 14 * easeOut(t * 2));
        pen.rotate(1.3 * easeOut(t * 2));
      } else if (state === 'hit') {
        pen.translate(7 * Math.sin(t * 2 * TURN) * (1 - t), 0);
      } else {
        pen.translate(0, -9 * Math.abs(Math.sin(t * TURN)));
        pen.rotate(0.1 * Math.sin(t * TURN));
      }
      pen.translate(-42, -44);
      paintGlyph(pen, glyph, 84, state === 'hit' && t < 0.6 ? MATERIAL.red : MATERIAL.wood);
    },
  };
}
