import { DEMON, SERPENT } from '@/modules/world_boss/demonFrame';
import { at, type Pen, rect, softLight } from '../brush';
import type { Drawing } from '../Drawing';
import { addShapes, type Colours } from '../paintShape';
import { paintRelief } from '../people/relief';
import { downwards, ramp } from '../ramp';
import { HEADLESS_SHAPES, SERPENT_SHAPES } from './demonShapes';
import { OX_KING } from './oxKing';

addShapes(HEADLESS_SHAPES, 'headless.');
addShapes(SERPENT_SHAPES, 'serpent.');

/** The world bosses in the parts that move, each in its place on the common frame. */

type Part = (pen: Pen) => void;

/** Strip of dust that hides the feet. */
const DUST = { top: 316, bottom: 366 };

const RED_SKIN: Colours = {
  S: ramp('e0946a → b5603c 45 % → 74341f'),
  s: '#6a2f1e',
  H: '#2a1410',
  M: ramp('e0d8a8 → 8a8a5c 45 % → 4a4e34'),
  G: ramp('c8c08c → 747a50 50 % → 3c432e'),
  c: ramp('c87850 → 8a4028'),
};
const SCALES: Colours = {
  S: ramp('7ab88a → 3f7a5c 45 % → 1e4a40'),
  s: '#1c443a',
  b: '#e8d8a0',
  t: '#d8403a',
  c: ramp('fff0c8 → c89a50'),
  F: ramp('ffc45a → e0582c 50 % → 8a2418'),
};
const WATERY: Colours = { ...SCALES, F: ramp('d0f4f4 → 4aa0c0 50 % → 1e5478') };

const figure =
  (colours: Colours, ...shapes: string[]): Part =>
  (pen) => {
    for (const shape of shapes) paintRelief(pen, shape, colours);
  };

/** Half of a symmetric picture. */
const half =
  (side: 'left' | 'right', ...parts: Part[]): Part =>
  (pen) => {
    pen.beginPath();
    pen.rect(side === 'left' ? -400 : 100, -300, 500, 900);
    pen.clip();
    for (const part of parts) part(pen);
  };

const sunk =
  (part: Part): Part =>
  (pen) => {
    pen.save();
    part(pen);
    pen.restore();
    pen.globalCompositeOperation = 'destination-out';
    const { top, bottom } = DUST;
    rect(pen, -400, top, 1000, 200, downwards(pen, ramp('00000000 → 000000'), top, bottom));
  };

/** A head, where its neck ends. */
const head = (colours: Colours, ...more: string[]): Part => {
  const paint = figure(colours, ...more, 'serpent.head');
  return (pen) => at(pen, SERPENT.throat.x - 4, SERPENT.throat.y + 166, 1, () => paint(pen));
};

const PARTS: Readonly<Record<string, Readonly<Record<string, Part>>>> = {
  chiyou: {
    axe: half('left', OX_KING.axe, OX_KING.raised),
    trident: half('right', OX_KING.trident, OX_KING.raised),
    body: sunk(OX_KING.body),
    left: sunk(half('left', OX_KING.lowered)),
    right: sunk(half('right', OX_KING.lowered)),
    shoulders: OX_KING.shoulders,
    head: OX_KING.head,
    eyes: OX_KING.eyes,
  },
  xingtian: {
    axe: half('left', (pen) => OX_KING.axe(pen, RED_SKIN), figure(RED_SKIN, 'ox.arm.up')),
    shield: half('right', figure(RED_SKIN, 'ox.arm.up'), (pen) =>
      at(pen, 312, 54, 1, () => figure(RED_SKIN, 'headless.shield')(pen)),
    ),
    body: sunk(figure(RED_SKIN, 'ox.torso', 'headless.chest')),
    shoulders: figure(RED_SKIN, 'headless.plate', 'headless.stump'),
    eyes(pen) {
      for (const x of [56, 144]) softLight(pen, x, 201, 30, 0.8, '#ffb03c');
    },
  },
  jiuying: {
    neck(pen) {
      pen.translate(SERPENT.root.x, SERPENT.root.y);
      pen.scale(0.9, 1.15);
      figure(SCALES, 'serpent.neck')(pen);
    },
    body: sunk(figure(SCALES, 'serpent.trunk')),
    fire: head(SCALES),
    water: head(WATERY),
    king: head(SCALES, 'serpent.crown'),
  },
};

/** Pixels for each of the design: he is looked at closely. */
const DENSITY = 1.25;

const drawingOf = (part: Part): Drawing => ({
  width: DEMON.width,
  height: DEMON.height,
  density: DENSITY,
  paint(pen) {
    pen.translate(DEMON.x, DEMON.y);
    pen.scale(DEMON.scale, DEMON.scale);
    part(pen);
  },
});

export const demonParts = (name: string): Record<string, Drawing> =>
  Object.fromEntries(
    Object.entries(PARTS[name] ?? {}).map(([part, paint]) => [part, drawingOf(paint)]),
  );

const paintParts = (pen: Pen, demon: string, ...parts: string[]): void => {
  for (const part of parts) {
    pen.save();
    PARTS[demon]?.[part]?.(pen);
    pen.restore();
  }
};

/** Positions of the nine heads: the distance from the middle, and the direction of the look. */
const SERPENTS = [
  ['fire', -62, 116, -0.72],
  ['water', 44, 128, 0.72],
  ['king', -14, 14, 1.05],
] as const;

/**
 * Part of a demon that is shown as his portrait: its middle in the painters' units, and its scale.
 */
const PORTRAITS: Readonly<Record<string, readonly [x: number, y: number, scale: number, Part]>> = {
  chiyou: [100, 76, 0.43, (pen) => paintParts(pen, 'chiyou', 'body', 'shoulders', 'head', 'eyes')],
  xingtian: [100, 165, 0.38, (pen) => paintParts(pen, 'xingtian', 'body', 'shoulders', 'eyes')],
  jiuying: [
    100,
    70,
    0.3,
    (pen) => {
      for (const [head, x, y, scale] of SERPENTS) {
        pen.save();
        pen.translate(100 + x, y);
        pen.scale(scale, Math.abs(scale));
        pen.translate(-100, 0);
        paintParts(pen, 'jiuying', 'neck', head);
        pen.restore();
      }
    },
  ],
};

/** A demon's head, as large as those of people. */
export const demonHead = (name: string, size: number): Drawing => ({
  width: size,
  height: size,
  paint(pen) {
    const [x, y, scale, paint] = PORTRAITS[name]!;
    pen.translate(size / 2, size / 2);
    pen.scale(scale, scale);
    pen.translate(-x, -y);
    paint(pen);
  },
});

/** Height of the middle, and factor on the scale, of a demon who stands over his men. */
const FIGURES: Readonly<Record<string, readonly [y: number, factor: number]>> = {
  chiyou: [144, 1.7],
  xingtian: [206, 2.1],
  jiuying: [190, 3.4],
};

/** A demon about as large as a general, his middle at x 152. */
export function paintDemon(pen: Pen, name: string): void {
  const [x, y, scale, paint] = PORTRAITS[name]!;
  const [middle, factor] = FIGURES[name]!;
  pen.translate(152, middle);
  pen.scale(factor * scale, factor * scale);
  pen.translate(-x, -y);
  paint(pen);
}
