import { line } from '../brush';
import type { Drawing } from '../Drawing';
import { paintHull, paintMainSail } from '../land/ship';
import { paintShape } from '../paintShape';
import { type Effect, framesOf } from './Effect';
import { type Pen, scatter, swell, TURN } from './strokes';

/** The colour of the player's sails and of every trader's gunwale. */
const RED = '#b8402c';
/** Raised panels of a sail at the quay. */
const PANELS = [6, 7, 8, 9];

/** Foam that is washed to and fro. */
function paintFoam(pen: Pen, width: number, moment: number): void {
  pen.lineCap = 'round';
  scatter('waves', Math.round(width / 14), (x, y, size, index) => {
    const drift = ((x + 1) / 2 + moment * (index % 2 ? 1 : -1) + 1) % 1;
    const half = 12 + 18 * size;
    const middle = (drift - 0.5) * width;
    const crest = `M${middle - half} ${y * 12}Q${middle} ${y * 12 - 5} ${middle + half} ${y * 12}`;
    pen.globalAlpha = 0.85 * swell(drift);
    line(pen, crest, 1.6 + size, size > 0.5 ? '#f2fbf2' : '#8ec3c4');
  });
  pen.globalAlpha = 1;
}

/** The hull of a trader under way, half as large as at the quay; its sails are a picture. */
const ship: Effect = {
  width: 316,
  height: 84,
  frames: 6,
  paint(pen, t) {
    pen.save();
    pen.beginPath();
    pen.rect(-158, -42, 316, 64);
    pen.clip();
    pen.translate(0, 10);
    pen.scale(0.5, 0.5);
    paintHull(pen, RED);
    pen.restore();
    const bow = 4 * Math.sin(t * TURN);
    pen.lineCap = 'round';
    line(pen, `M-150 24Q-70 ${18 + bow} 0 24T${128 + bow} 20`, 4, '#f0f6e6');
    pen.translate(-10, 30);
    paintFoam(pen, 290, t);
  },
};

/** The foam round the hull of a ship that begins to move. */
const water: Effect = {
  width: 700,
  height: 60,
  frames: 8,
  paint(pen, t) {
    pen.scale(1.6, 1.6);
    paintFoam(pen, 410, t);
  },
};

/** A small boat that says: on the way. */
const going: Effect = {
  width: 110,
  height: 70,
  frames: 10,
  paint(pen, t) {
    paintShape(pen, 'boat', {}, { y: 14 + 2 * Math.sin(t * TURN) });
    pen.translate(0, 22);
    paintFoam(pen, 100, t);
  },
};

/** A sail whose panels go up, or come down, one after another. */
function sail(panels: readonly number[]): Record<string, Drawing> {
  const frames = framesOf({
    width: 270,
    height: 318,
    frames: panels.length,
    paint: (pen, t) => paintMainSail(pen, RED, panels[Math.round(t * panels.length)]! / 9),
  });
  return Object.fromEntries(
    Object.entries(frames).map(([name, frame]) => [name, { ...frame, density: 1 }]),
  );
}

/** Animations of the port and the channel. */
export const SEA_TRADE: Readonly<Record<string, Effect | Record<string, Drawing>>> = {
  ship,
  water,
  going,
  open: sail(PANELS),
  close: sail(PANELS.toReversed()),
};
