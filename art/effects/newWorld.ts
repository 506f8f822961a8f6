/*
 * Makes the moving pictures of the world map: marching columns, ships, standards, and signs on
 * cities. NEW_WORLD maps the last part of a path to a function, so frames are built only when
 * asked for. Riders and ships build their records directly, with one entry for each country and
 * step, and paint from the corner of the field. The others are Effects that paint round the middle
 * of theirs and become frames through framesOf. Motion follows t or the step in whole waves or
 * wrapped phases, which lets the loops close.
 */
import { at, line, writeEdged } from '../brush';
import type { Drawing } from '../Drawing';
import type { Country } from '../faces';
import { paintGlyph } from '../glyph';
import { findKitPicture } from '../kit';
import { SIDES } from '../land/maps';
import { paintShape } from '../paintShape';
import { GOLD_ICON } from '../palette';
import { downwards, faint, outwards } from '../ramp';
import { type Livery, paintFighter } from '../troops/fighter';
import { framesOf as framesOfAction, stanceIn } from '../troops/moves';
import { outfitOf } from '../troops/outfits';
import { clothOf } from '../world/cloth';
import { paintJunk } from '../world/scenes/movers';
import { type Effect, framesOf } from './Effect';
import { footRing } from './screen';
import { arcStroke, glow, type Pen, scatter, swell, TURN } from './strokes';

type Frames = Record<string, Drawing>;

/** Size of the field that all parts of a march share, and the point between the feet. */
const FIELD = { width: 132, height: 112 } as const;
/**
 * Measured from the top left corner of FIELD.
 */
const [MIDDLE, GROUND] = [62, 94];
const JADE = '#58d39a';
const RIDER = outfitOf('lance');
const STEPS = framesOfAction('walk');

const HORSES: Readonly<Record<Country, string>> = {
  shu: '#9a6a42',
  wu: '#5c4038',
  wei: '#8a5a3a',
  qun: '#cfc3ad',
};

/**
 * x and y are offsets from the point between the feet; step is how many frames this rider's walk
 * runs ahead.
 */
type Spot = readonly [x: number, y: number, step: number];

/** Riders of each country at their places in the column, to the right; their frames are named "shu_0". */
function riders(...places: Spot[]): Frames {
  const frames: Frames = {};
  for (const [country, [, colour]] of Object.entries(SIDES)) {
    const livery: Livery = { cloth: colour, coat: HORSES[country as Country] };
    for (let step = 0; step < STEPS; step++) {
      frames[`${country}_${step}`] = {
        ...FIELD,
        paint(pen) {
          for (const [x, y, ahead] of places) {
            // The remainder wraps the lead round the walk: a rider 2 ahead shows pose 0 in the
            // last frame but one. The stance is worked out when the frame is painted, not when the
            // record is built.
            const stance = stanceIn(RIDER.weapon, 'walk', (step + ahead) % STEPS);
            // Places are painted in the order given, so a later rider covers an earlier one where
            // they overlap.
            at(pen, MIDDLE + x, GROUND + y, 0.74, () => paintFighter(pen, RIDER, livery, stance));
          }
        },
      };
    }
  }
  return frames;
}

/** Ships for marches on rivers. */
function ships(): Frames {
  const steps = 8;
  const frames: Frames = {};
  for (const [country, [, colour]] of Object.entries(SIDES)) {
    for (let step = 0; step < steps; step++) {
      // Eight steps share one full turn, so a ninth would equal the first and the loop has no
      // jump.
      const turn = (step / steps) * TURN;
      frames[`${country}_${step}`] = {
        ...FIELD,
        paint(pen) {
          pen.translate(MIDDLE + 6, GROUND);
          pen.lineCap = 'round';
          for (const [x, y, long] of WAKE) {
            // Each streak keeps its right end and stretches to the left by 0.7 to 1.3 of its
            // length, 14 to 26 for the first. Adding x puts the streaks out of step with each
            // other.
            const reach = long * (1 + 0.3 * Math.sin(turn + x));
            line(pen, `M${x - reach} ${y}H${x}`, 2.2, 'rgba(240,250,236,0.8)');
          }
          // The bobbing and rolling come after the wake is drawn, so only the ship moves with them
          // and the streaks stay level.
          pen.translate(0, 1.6 * Math.sin(turn));
          pen.rotate(0.025 * Math.sin(turn + 1));
          paintJunk(pen, { colour, scale: 0.54 });
        },
      };
    }
  }
  return frames;
}

const WAKE = [
  [-30, 3, 20],
  [-14, 8, 26],
  [16, 9, 18],
] as const;

/** The standard that rides behind them, to the right or to the left. */
const standard = (country: Country, isLeft: boolean): Effect => ({
  ...FIELD,
  frames: 8,
  paint(pen, t) {
    const [letter, colour] = SIDES[country];
    // Moves the origin from the middle of the field to the point between the feet, 4 to the left
    // and 38 down, so that the standard lines up with the riders.
    pen.translate(-FIELD.width / 2 + MIDDLE, -FIELD.height / 2 + GROUND);
    pen.translate(isLeft ? 20 : -28, -6);
    pen.scale(1.24, 1.24);
    // The cloth swings round its pole, which stays upright.
    pen.transform(1, 0.08 * Math.sin(t * TURN), 0, 1, 0, 0);
    paintShape(pen, 'banner', { c: clothOf(colour) });
    // Drawn under the same slant as the banner, so the letter swings with the cloth.
    writeEdged(pen, letter, 11.6, -40.5, 17, '#fdeec4', 3, faint('#2d0806', 0.7));
  },
});

/** Flames at both ends of a city, and smoke that drifts away; the middle of the city is at 0, 23. */
const burning: Effect = {
  width: 150,
  height: 150,
  frames: 12,
  paint(pen, t) {
    glow(pen, 0, 34, 60, '#ff7828', 0.34 + 0.06 * Math.sin(t * TURN));
    for (const [x, y, size] of [
      [-30, 26, 13],
      [30, 30, 11],
    ] as const) {
      // Smoke goes first, so the flames stand in front of it.
      paintSmoke(pen, x, y, size, t);
    }
    for (const [x, y, tall, begun] of [
      [-32, 40, 27, 0],
      [-20, 45, 16, 0.4],
      [32, 42, 24, 0.7],
      [20, 47, 14, 0.2],
    ] as const) {
      // Each flame starts at another point of the same cycle: at t 0.5, the one begun at 0.7 is at
      // 0.2.
      paintFlame(pen, x, y, tall, (t + begun) % 1);
    }
  },
};

const PUFFS = 7;

function paintSmoke(pen: Pen, x: number, y: number, size: number, t: number): void {
  for (let puff = 0; puff < PUFFS; puff++) {
    // During the loop each puff moves up to where the next one began, puff 2 from 2/7 to 3/7, so
    // the last frame leads into the first.
    const rise = (puff + t) / PUFFS;
    const radius = size * (0.5 + rise);
    const [left, top] = [x + rise * rise * 26, y - rise * 74];
    // A puff is invisible at the bottom and at the top, which hides the lowest one appearing and
    // the highest one leaving. It is densest at a rise of 0.2, with about 0.5.
    const dense = 0.62 * (1 - rise) * Math.min(1, rise * 5);
    const grey = [
      [0, faint('#4a3a38', dense)],
      [0.6, faint('#5c4a46', dense * 0.7)],
      [1, faint('#5c4a46', 0)],
    ] as const;
    pen.fillStyle = outwards(pen, grey, left, top, radius);
    pen.fillRect(left - radius, top - radius, 2 * radius, 2 * radius);
  }
}

/** Tongues that shoot up and lean by turns. */
function paintFlame(pen: Pen, x: number, y: number, size: number, t: number): void {
  const tall = size * (0.86 + 0.2 * Math.sin(t * TURN) + 0.08 * Math.sin(2 * t * TURN));
  const lean = size * 0.16 * Math.sin(t * TURN + 1);
  // Painted from the dark rim to the pale core, each layer a smaller flame on the same foot. The
  // lean is not scaled, so all four tips shift sideways by the same amount.
  for (const [colour, part] of [
    ['#6a1c0c', 1.12],
    ['#ee5f24', 1],
    ['#ffb43c', 0.66],
    ['#fff3bf', 0.32],
  ] as const) {
    const [w, h] = [size * 0.27 * part, tall * part];
    pen.fillStyle = colour;
    pen.beginPath();
    pen.moveTo(x - w, y);
    pen.bezierCurveTo(x - w * 1.3, y - h * 0.45, x + lean * 0.3, y - h * 0.5, x + lean, y - h);
    pen.bezierCurveTo(x + w * 0.5 + lean, y - h * 0.6, x + w * 1.4, y - h * 0.4, x + w, y);
    pen.quadraticCurveTo(x, y + w * 0.5, x - w, y);
    pen.fill();
  }
}

/** Crossed sabres over a city that is fought for. */
const sabres: Effect = {
  width: 64,
  height: 64,
  frames: 12,
  paint(pen, t) {
    const size = 50 * (1 + 0.08 * Math.sin(t * TURN));
    // Half of the current size, so the sabres swell between 46 and 54 without leaving the centre.
    pen.translate(-size / 2, -size / 2);
    paintGlyph(pen, 'crossed-sabres', size, GOLD_ICON);
  },
};

/** Arrow that points down at the city with the player's troop. */
const here: Effect = {
  width: 64,
  height: 56,
  frames: 12,
  paint(pen, t) {
    const triangle = findKitPicture('ui/kit/triangle')!;
    // The bobbing comes before the scaling and stays 5 high; the centring comes after it, because
    // it is in the picture's own units.
    pen.translate(0, 5 * Math.sin(t * TURN));
    pen.scale(1.9, 1.9);
    pen.translate(-triangle.width / 2, -triangle.height / 2);
    triangle.paint(pen);
  },
};

/** Spy in a hood who enters a city and disappears in dust. */
const spying: Effect = {
  width: 110,
  height: 90,
  frames: 16,
  paint(pen, t) {
    const size = 54;
    pen.save();
    pen.globalAlpha = swell(t);
    // Walks from -30 to 16 while the absolute sine gives four hops of 5 in one loop.
    pen.translate(-30 + 46 * t - size / 2, 4 - 5 * Math.abs(Math.sin(2 * t * TURN)) - size / 2);
    paintGlyph(pen, 'hooded-assassin', size, [
      [0, '#8f9fae'],
      [0.5, '#4d5d70'],
      [1, '#27323f'],
    ]);
    // Drops the spy's shift, so that the dust keeps its place on the ground.
    pen.restore();
    scatter('spy', 7, (x, _, moment) => {
      const rise = (t + moment) % 1;
      pen.globalAlpha = 0.5 * swell(rise);
      pen.fillStyle = '#e9dcb8';
      pen.beginPath();
      pen.arc(x * 44, 32 - 12 * rise, 3 + 6 * rise, 0, TURN);
      pen.fill();
    });
  },
};

/** Flags by the number of their country. */
const COUNTRIES: readonly Country[] = ['qun', 'shu', 'wu', 'wei'];

/** A ring round the city of the player's legion, which hides its far side. */
const homeRing: Effect = {
  width: 156,
  height: 84,
  frames: 12,
  paint(pen, t) {
    const flat = 0.5;
    const light = (strength: number) =>
      [
        [0, faint(JADE, 0)],
        [0.3, faint(JADE, strength * 0.25)],
        [0.6, faint(JADE, strength)],
        [1, faint(JADE, strength)],
      ] as const;
    for (const [width, strength] of [
      [17, 0.16],
      [10, 0.3],
      [4, 1],
    ] as const) {
      pen.lineWidth = width;
      // The light grows from nothing at the top to full strength at 6.8, 60% of the way from -34
      // to 34, so the far side of the ring fades out.
      pen.strokeStyle = downwards(pen, light(strength), -34, 34);
      pen.beginPath();
      pen.ellipse(0, 0, 66, 66 * flat, 0, 0, TURN);
      pen.stroke();
    }
    // A gleam runs along the near side.
    const from = 0.5 * (1 - t);
    pen.globalAlpha = swell(t);
    // Starting half the sweep early centres the gleam on from, which runs from the left end
    // through the near side to the right end.
    arcStroke(pen, { radius: 66, width: 8, from: from - 0.07, sweep: 0.14, flat }, '#fbfff0');
  },
};

/** Effects by the last part of their path. */
export const NEW_WORLD: Readonly<Record<string, () => Frames>> = {
  horse: () => riders([6, -11, 3]),
  xjqb01: () => riders([-16, 1, 2], [22, 4, 0]),
  ship: ships,
  // The same standard as country_0_l, since qun is first in COUNTRIES.
  qun_l: () => framesOf(standard('qun', true)),
  qun_r: () => framesOf(standard('qun', false)),
  ...Object.fromEntries(
    COUNTRIES.flatMap((country, id) => [
      [`country_${id}_l`, () => framesOf(standard(country, true))],
      [`country_${id}_r`, () => framesOf(standard(country, false))],
    ]),
  ),
  xsj_foot_ring: () => framesOf(footRing),
  hsbwp: () => framesOf(burning),
  zd_loop: () => framesOf(sabres),
  newWorldArrow: () => framesOf(here),
  newWorldCityCircle: () => framesOf(homeRing),
  spy: () => framesOf(spying),
};
