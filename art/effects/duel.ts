import type { Drawing } from '../Drawing';
import { faint } from '../ramp';
import { framesOf } from './Effect';
import {
  type Arc,
  arcStroke,
  easeOut,
  glow,
  type Pen,
  scatter,
  span,
  spark,
  swell,
  TURN,
} from './strokes';
import { defeat, victory } from './teamBattle';

/**
 * Field of the duellists' blows. Each frame is as large as a man with his weapon; its middle lies
 * on his chest, and he looks to the right.
 */
const FIELD = { width: 880, height: 520 };
const GROUND = 228;
/** Position of the hand on the weapon. */
const GRIP = { x: 96, y: 26 };
/** Distance of the opponent. */
const FOE = 280;

const rest: Drawing = { width: 4, height: 4, paint() {} };

function frames(name: string, count: number, paint: (pen: Pen, t: number) => void) {
  return Array.from({ length: count }, (_, index) => {
    const drawing: Drawing = {
      ...FIELD,
      paint(pen) {
        pen.translate(FIELD.width / 2, FIELD.height / 2);
        paint(pen, index / (count - 1));
      },
    };
    return [`${name}_${index}`, drawing] as const;
  });
}

interface Sweep {
  /** Begin and end of the blade's path in turns: 0 is straight ahead, a quarter is below. */
  from: number;
  to: number;
  colour: string;
  radius?: number;
  width?: number;
}

/** The way of a blade through the air, from its pale tail to its bright tip. */
function paintSweep(pen: Pen, t: number, blow: Sweep): void {
  const { from, to, colour, radius = 232, width = 62 } = blow;
  const tip = from + (to - from) * easeOut(t * 2.2);
  const tail = from + (to - from) * easeOut(span(t, 0.25, 1.3));
  const arc: Pick<Arc, 'from' | 'sweep'> = { from: tail, sweep: tip - tail };
  pen.save();
  pen.translate(GRIP.x, GRIP.y);
  pen.globalAlpha = 1 - span(t, 0.6, 1);
  arcStroke(pen, { radius, width, ...arc }, faint(colour, 0.42));
  arcStroke(pen, { radius: radius + 7, width: width * 0.55, ...arc }, faint(colour, 0.9));
  arcStroke(pen, { radius: radius + 12, width: width * 0.22, ...arc }, '#ffffff');
  pen.restore();
}

/** The point runs straight ahead. */
function paintThrust(pen: Pen, t: number): void {
  const reach = 120 + 210 * easeOut(t * 2.4);
  const tail = 60 + 250 * span(t, 0.3, 1);
  pen.globalAlpha = 1 - span(t, 0.6, 1);
  for (const [half, colour] of [
    [24, faint('#8ff0d0', 0.45)],
    [12, '#c9fff0'],
    [4.5, '#ffffff'],
  ] as const) {
    pen.fillStyle = colour;
    pen.fill(
      new Path2D(
        `M${tail} 8Q${reach - 60} ${8 - half * 1.3} ${reach} 8Q${reach - 60} ${8 + half * 1.3} ${tail} 8Z`,
      ),
    );
  }
  scatter('thrust', 8, (x, y) => {
    pen.fillStyle = '#eafff8';
    pen.fillRect(reach - 90 + 70 * x - 60 * t, 8 + 46 * y, 46 * (1 - t), 2.4);
  });
}

/** Splinters of light fly from a point. */
function paintSparks(pen: Pen, t: number, x: number, colour: string, reach = 100): void {
  pen.save();
  pen.translate(x, 0);
  pen.globalAlpha = 1 - span(t, 0.5, 1);
  glow(pen, 0, 0, reach * (0.5 + 0.5 * easeOut(t * 2)), colour, 0.9);
  for (let ray = 0; ray < 11; ray++) {
    pen.save();
    pen.rotate((ray / 11 + 0.03 * (ray % 3)) * TURN);
    const length = reach * (ray % 2 ? 0.7 : 1) * easeOut(t * 1.8);
    pen.fillStyle = ray % 2 ? '#fff6d8' : colour;
    pen.fill(new Path2D(`M${length * 0.3 + 40 * t}-5L${length} 0L${length * 0.3 + 40 * t} 5Z`));
    pen.restore();
  }
  spark(pen, 0, 0, 42 * (1 - t), '#ffffff');
  pen.restore();
}

/** Dust rises from the ground and drifts away. */
function paintDust(pen: Pen, t: number, x: number, size: number): void {
  scatter(`dust ${size}`, 9, (across, up, moment) => {
    const age = span(t, 0, 0.7 + 0.3 * moment);
    glow(
      pen,
      x + across * size * (0.7 + 0.7 * age),
      GROUND - 8 - (18 + 22 * up) * age,
      (14 + 24 * moment) * (0.6 + age),
      '#e0cfa0',
      0.8 * swell(0.15 + 0.85 * age),
    );
  });
}

const STEPS = 4;
const FRAMES = [
  ['rest', rest] as const,
  ...frames('run', STEPS + 1, (pen, t) => {
    // Dust behind a runner
    paintDust(pen, 0.25 + 0.5 * t, -70 - 40 * t, 44);
  }).slice(0, STEPS),
  ...frames('thrust', 6, paintThrust),
  ...frames('lift', 6, (pen, t) => paintSweep(pen, t, { from: 0.16, to: -0.2, colour: '#9fdcff' })),
  ...frames('chop', 6, (pen, t) => paintSweep(pen, t, { from: -0.3, to: 0.08, colour: '#8ff0d0' })),
  ...frames('master', 7, (pen, t) => {
    paintSweep(pen, t, { from: -0.4, to: 0.14, colour: '#ffb93c', radius: 214, width: 104 });
    paintSweep(pen, t * 0.8, { from: -0.34, to: 0.06, colour: '#ff7a2c', radius: 150, width: 60 });
    if (t > 0.2) paintSparks(pen, span(t, 0.2, 1), FOE, '#ffc65a', 120);
  }),
  ...frames('deadly', 7, (pen, t) => {
    pen.save();
    pen.translate(FOE - 30, 0);
    pen.globalAlpha = 1 - span(t, 0.6, 1);
    for (const turn of [-0.09, 0.09]) {
      pen.save();
      pen.rotate(turn * TURN);
      const reach = 250 * easeOut(t * 2.4);
      for (const [half, colour] of [
        [30, faint('#e0301e', 0.6)],
        [13, '#ff8a6a'],
        [4, '#ffffff'],
      ] as const) {
        pen.fillStyle = colour;
        pen.fill(new Path2D(`M${-reach} 0Q0 ${-half} ${reach} 0Q0 ${half} ${-reach} 0Z`));
      }
      pen.restore();
    }
    pen.restore();
    if (t > 0.15) paintSparks(pen, span(t, 0.15, 1), FOE - 30, '#ff6a3c', 150);
  }),
  ...frames('struck', 5, (pen, t) => paintSparks(pen, t, 20, '#ffd27a', 84)),
  ...frames('fall', 6, (pen, t) => paintDust(pen, t, -120, 130)),
];

const of = (name: string) =>
  FRAMES.map(([frame]) => frame).filter((frame) => frame.startsWith(`${name}_`));
const still = (count: number) => Array<string>(count).fill('rest');
/**
 * Frames of a blow. The swing takes a third of a second, and the hit on the opponent follows at
 * once.
 */
const blow = (name: string) => [...still(7), ...of(name), 'rest'];

/** Frames that each last for several of the 60 frames of a second. */
const slowly = (frames: object, times: number) => ({
  sample: 60,
  idle: Object.keys(frames).flatMap((frame) => Array<string>(times).fill(frame)),
});

const won = framesOf({ ...victory, frames: 6 });
const lost = framesOf({ ...defeat, frames: 8 });

/** Fighters of duels: their frames, and their actions by name. */
export const duelClips: Readonly<
  Record<string, { frames: Record<string, Drawing>; actions: object }>
> = {
  'effect/battle/challenge/challenge': {
    frames: Object.fromEntries(FRAMES),
    actions: {
      sample: 20,
      idle: ['rest'],
      run: of('run').flatMap((frame) => [frame, frame]),
      hit_1: blow('thrust'),
      hit_2: blow('lift'),
      hit_3: blow('chop'),
      hit_4: blow('master'),
      hit_5: blow('deadly'),
      attack: [...of('struck'), ...still(4)],
      die1: [...of('struck'), ...still(2), ...of('fall'), ...still(5)],
      die2: [...of('struck'), ...still(4), ...of('fall'), ...still(6)],
      die1_idle: ['rest'],
      die2_idle: ['rest'],
    },
  },
  'effect/battle/challenge/TZTX002': { frames: won, actions: slowly(won, 8) },
  'effect/battle/challenge/TZTX003': { frames: lost, actions: slowly(lost, 10) },
};
