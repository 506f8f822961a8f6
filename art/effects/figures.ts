import { paintBust } from '../bust';
import { faceOf } from '../faces';
import { type Glyph, paintGlyph } from '../glyph';
import { paintShape } from '../paintShape';
import { MATERIAL, type Material } from '../palette';
import { ramp } from '../ramp';
import type { Effect } from './Effect';
import { easeOut, type Pen, scatter, span, spark, swell, TURN } from './strokes';

const SAIL = ramp('d8553c → b5402c → 741d16');

function paintWaves(pen: Pen, width: number, moment: number): void {
  pen.lineCap = 'round';
  scatter('waves', Math.round(width / 14), (x, y, size, index) => {
    const drift = ((x + 1) / 2 + moment * (index % 2 ? 1 : -1) + 1) % 1;
    const length = 12 + 18 * size;
    pen.globalAlpha = 0.85 * swell(drift);
    pen.lineWidth = 1.6 + size;
    pen.strokeStyle = size > 0.5 ? '#f2fbf2' : '#8ec3c4';
    pen.beginPath();
    pen.moveTo((drift - 0.5) * width - length, y * 12);
    pen.quadraticCurveTo((drift - 0.5) * width, y * 12 - 5, (drift - 0.5) * width + length, y * 12);
    pen.stroke();
  });
  pen.globalAlpha = 1;
}

/** A junk at sea. */
export const ship: Effect = {
  width: 250,
  height: 190,
  frames: 10,
  paint(pen, t) {
    pen.save();
    pen.translate(0, 62 + 2.5 * Math.sin(t * TURN));
    pen.rotate(0.02 * Math.sin(t * TURN + 1));
    paintShape(pen, 'junk', { c: SAIL });
    pen.restore();
    pen.translate(0, 72);
    paintWaves(pen, 230, t);
  },
};

/** The foam round a hull. */
export const water: Effect = {
  width: 300,
  height: 50,
  frames: 10,
  paint: (pen, t) => paintWaves(pen, 280, t),
};

/** A small boat that says: on the way. */
export const voyage: Effect = {
  width: 110,
  height: 70,
  frames: 10,
  paint(pen, t) {
    paintShape(pen, 'boat', {}, { y: 14 + 2 * Math.sin(t * TURN) });
    pen.translate(0, 22);
    paintWaves(pen, 100, t);
  },
};

function sail(opens: boolean): Effect {
  return {
    width: 130,
    height: 150,
    frames: 10,
    paint(pen, t) {
      const spread = 0.12 + 0.88 * easeOut(opens ? t : 1 - t);
      pen.translate(0, -66);
      pen.scale(1, spread);
      const cloth = new Path2D(
        'M-44 0H46C60 44 58 92 48 130C16 138-20 136-50 126C-40 88-38 44-44 0Z',
      );
      pen.fillStyle = '#d8c08c';
      pen.fill(cloth);
      pen.lineWidth = 3;
      pen.strokeStyle = '#22130f';
      pen.stroke(cloth);
      pen.lineWidth = 2;
      pen.strokeStyle = 'rgba(34,19,15,0.55)';
      pen.stroke(
        new Path2D('M-42 26Q6 34 52 26M-40 54Q8 62 55 52M-41 82Q8 90 54 80M-45 108Q6 116 51 106'),
      );
    },
  };
}
export const sailOpens = sail(true);
export const sailCloses = sail(false);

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

/** The flag of somebody on the march, blown to one side. */
export function pennant(colour: string, isLeft: boolean): Effect {
  return {
    width: 70,
    height: 90,
    frames: 8,
    paint(pen, t) {
      pen.translate(isLeft ? 12 : -12, 40);
      pen.transform(isLeft ? -1.25 : 1.25, 0.07 * Math.sin(t * TURN), 0, 1.25, 0, 0);
      paintShape(pen, 'banner', { c: ramp(colour) });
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

/** A lady among falling petals. */
export function beauty(key: string): Effect {
  const look = faceOf(key, { calling: 'lady' });
  return {
    width: 300,
    height: 330,
    frames: 8,
    paint(pen, t) {
      pen.save();
      pen.translate(-140, -142 + 1.5 * Math.sin(t * TURN));
      pen.scale(1.4, 1.4);
      paintBust(pen, look);
      pen.restore();
      scatter(key, 14, (x, y, moment) => {
        const fall = (t + moment) % 1;
        pen.save();
        pen.globalAlpha = 0.9 * swell(fall);
        pen.translate(x * 130 + 16 * Math.sin(fall * TURN), -160 + 320 * fall + y * 10);
        pen.rotate(fall * 5 + x * 3);
        pen.fillStyle = moment > 0.5 ? '#f7c4c6' : '#e58a94';
        pen.fill(new Path2D('M0-6C5-4 6 3 0 7C-6 3-5-4 0-6Z'));
        pen.restore();
      });
    },
  };
}
