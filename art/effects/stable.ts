import type { Drawing } from '../Drawing';
import { faint } from '../ramp';
import { type Effect, framesOf } from './Effect';
import { arcStroke, easeOut, glow, type Pen, scatter, span, spark, swell, TURN } from './strokes';

const GOLD = '#ffd873';
const STRAWS = ['#f3dc96', '#e2bf6c', '#c99a48'];

/** Light that breathes round a great disc, with two glints that follow each other. */
const lit: Effect = {
  width: 180,
  height: 180,
  frames: 6,
  paint(pen, t) {
    const breath = 0.75 + 0.25 * Math.sin(t * TURN);
    for (const [width, strength] of [
      [26, 0.16],
      [14, 0.28],
      [5, 0.8],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = faint(GOLD, strength * breath);
      pen.beginPath();
      pen.arc(0, 0, 66, 0, TURN);
      pen.stroke();
    }
    for (const from of [t / 2, t / 2 + 0.5])
      arcStroke(pen, { radius: 66, width: 12, from, sweep: 0.2 }, '#fffbe6');
  },
};

/** Straw that hooves throw up to one side. */
const straw = (side: number): Effect => ({
  width: 260,
  height: 150,
  frames: 8,
  paint(pen, t) {
    scatter('straw', 26, (x, _y, moment, index) => {
      const way = side * (20 + 90 * moment) * easeOut(t) + 30 * x;
      const height = 60 - 4 * (60 + 60 * moment) * t * (1 - t);
      pen.save();
      pen.globalAlpha = 1 - span(t, 0.7, 1);
      pen.translate(way, height);
      pen.rotate(x * 3 + t * 5 * side);
      pen.fillStyle = STRAWS[index % STRAWS.length]!;
      pen.fillRect(-9, -1.6, 18, 3.2);
      pen.restore();
    });
  },
});

/** Dust rises where a horse is being trained. */
const trained: Effect = {
  width: 420,
  height: 400,
  frames: 8,
  paint(pen, t) {
    scatter('dust', 12, (x, _y, moment) => {
      const age = (t + moment) % 1;
      pen.fillStyle = faint('#f0dcae', 0.5 * swell(age));
      pen.beginPath();
      pen.arc(x * 150 + 16 * age, 182 - 40 * age, 7 + 13 * age, 0, TURN);
      pen.fill();
    });
  },
};

function paintSparks(pen: Pen, t: number, height: number): void {
  scatter('rising', 16, (x, _y, moment) => {
    const age = (t + moment) % 1;
    const colour = moment > 0.5 ? '#ffffff' : GOLD;
    spark(pen, x * 180, height / 2 - height * age, 13 * swell(age), colour);
  });
}

/** A horse that inspires the others stands in a glow from which sparks rise. */
const inspiring: Effect = {
  width: 420,
  height: 400,
  frames: 6,
  paint(pen, t) {
    glow(pen, 0, 0, 196, '#ffb84a', 0.7 + 0.1 * Math.sin(t * TURN));
    paintSparks(pen, t, 380);
  },
};

/** A wave of light runs up the horse that has risen. */
const risen: Effect = {
  width: 420,
  height: 400,
  frames: 8,
  paint(pen, t) {
    const fade = 1 - span(t, 0.6, 1);
    glow(pen, 0, 0, 60 + 136 * easeOut(t * 1.4), '#ffe9a8', 0.9 * fade);
    for (const late of [0, 0.2]) {
      const up = span(t, late, late + 0.7);
      const y = 170 - 330 * up;
      pen.save();
      pen.translate(0, y);
      arcStroke(
        pen,
        { radius: 190, width: 26 * swell(up), from: 0, sweep: 1, flat: 0.2 },
        faint('#fff3c4', 0.9 * fade),
      );
      pen.restore();
    }
    if (fade > 0) paintSparks(pen, t, 380);
  },
};

/** The seal of a horse that has come to its end flares up. */
const full: Effect = {
  width: 130,
  height: 130,
  frames: 8,
  paint(pen, t) {
    const fade = 1 - span(t, 0.5, 1);
    glow(pen, 0, 0, 62 * easeOut(t * 1.6), '#ffe08a', 0.9 * fade);
    scatter('full', 12, (x, y, moment) => {
      const reach = 18 + 40 * easeOut(t);
      const angle = Math.atan2(y, x);
      const size = 11 * swell(span(t, moment * 0.2, 0.8 + moment * 0.2));
      spark(pen, Math.cos(angle) * reach, Math.sin(angle) * reach, size, '#fffbe6');
    });
  },
};

/** Effects by the number in the path of each clip; soft light needs few pixels. */
const EFFECTS: Record<string, readonly [effect: Effect, density: number]> = {
  QT162: [lit, 0.45],
  QT163: [risen, 0.28],
  QT164: [straw(-1), 0.8],
  QT166: [straw(1), 0.8],
  QT168: [trained, 0.4],
  QT173_1: [full, 0.6],
  QT176: [inspiring, 0.28],
  QT178: [lit, 0.45],
};

export function stableEffect(name: string): Record<string, Drawing> {
  const [effect, density] = EFFECTS[name] ?? [full, 0.6];
  const frames = Object.entries(framesOf(effect));
  return Object.fromEntries(frames.map(([key, frame]) => [key, { ...frame, density }]));
}
