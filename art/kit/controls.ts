/*
 * Draws the small controls: bars, slider knob, check box, radio, fields, step buttons and scroll
 * bars. Pieces that belong together share measures so that one can be laid on the other: a bar
 * face on its well, the dot on the radio, the thumb on the track. Borders come from stacking,
 * where a smaller shape leaves an edge of the one before, so the order of the fills matters.
 */
import { line } from '../brush';
import { GOLD_EDGE, WELL_RIM } from '../palette';
import { downwards, outwards, type Ramp, ramp } from '../ramp';
import { type KitDrawing, part } from './KitDrawing';
import {
  disc,
  fill,
  fillWithShadow,
  hollow,
  hollowLayers,
  inset,
  pill,
  SHADOW_SMALL,
} from './layers';

const BAR_HEIGHT = 14;

/** The dark well a bar fills. */
export const barWell = part(
  { width: 120, height: BAR_HEIGHT, margin: 2, slice: [9, 6, 9, 6] },
  (pen, box) => {
    // Negative insets let the pill grow outwards; 1.6 still fits into the margin of 2. The gold
    // starts at -0.6 and the dark inside at 0.9, so 1.5 of gold shows.
    fill(pen, pill(inset(box, -1.6)), box, '#0d0604');
    fill(pen, pill(inset(box, -0.6)), box, ramp('8a5a2c → b07a3c'));
    fill(pen, pill(inset(box, 0.9)), box, ramp('0a0403 → 1c100c'));
  },
);

export type BarColour = keyof typeof BAR_FACES;

const BAR_FACES = {
  gold: ramp('fff4c8 → f3c25a 50 % → b56a22'),
  green: ramp('d9ffc9 → 6fcf72 50 % → 2f7d42'),
  red: ramp('ffc9b0 → e0523a 50 % → 8e2014'),
  blue: ramp('dff4ff → 6cb0cf 50 % → 2c6283'),
};

function barFace(face: Ramp): KitDrawing {
  return part({ width: 60, height: BAR_HEIGHT, slice: [8, 5, 8, 5] }, (pen, box) => {
    // Stays 1.8 inside, so 0.9 of the well's dark shows round a face laid on it. The same area is
    // passed as the box of the fill, to fit the ramp to the visible face instead of the full
    // height of 14.
    const area = inset(box, 1.8);
    fill(pen, pill(area), area, face);
  });
}

export const barFaces: Record<BarColour, KitDrawing> = {
  gold: barFace(BAR_FACES.gold),
  green: barFace(BAR_FACES.green),
  red: barFace(BAR_FACES.red),
  blue: barFace(BAR_FACES.blue),
};

export const sliderKnob = part({ width: 25, height: 25, margin: 6 }, (pen, box) => {
  fillWithShadow(pen, disc(12.5, 12.5, 12.5), '#2a130a', SHADOW_SMALL);
  fill(pen, disc(12.5, 12.5, 11.2), box, GOLD_EDGE);
  pen.fillStyle = outwards(pen, ramp('fff4c8 → e0ab55 60 % → a86c2a'), 11, 9, 12);
  pen.fill(disc(12.5, 12.5, 8.6));
});

export const checkBox = part({ width: 28, height: 28 }, (pen, box) => {
  hollowLayers(pen, box, 4.5, [
    [0, '#0d0604'],
    [1.2, GOLD_EDGE],
    [3, ramp('120a08 → 241510')],
  ]);
});

/**
 * Radii of 14, 12.8 and 11 give the same borders as on the check box, 1.2 of dark and 1.8 of gold.
 */
export const radio = part({ width: 28, height: 28 }, (pen, box) => {
  fill(pen, disc(14, 14, 14), box, '#0d0604');
  fill(pen, disc(14, 14, 12.8), box, GOLD_EDGE);
  fill(pen, disc(14, 14, 11), box, ramp('120a08 → 241510'));
});
export const radioDot = part({ width: 28, height: 28 }, (pen) => {
  pen.fillStyle = outwards(pen, ramp('fff4c8 → f3c25a 50 % → b56a22'), 13, 12, 8);
  pen.fill(disc(14, 14, 6.6));
});

/** Field for input or values. */
export const field = part({ width: 160, height: 44, slice: 12 }, (pen, box) => {
  fill(pen, hollow(box, 7), box, ramp('0a0504 → 1a100c'));
  line(pen, hollow(inset(box, 0.75), 7), 1.5, WELL_RIM);
});

/**
 * The sign is a path in the coordinates of the 40 by 40 box. It is stroked twice, 6.4 wide in dark
 * and then 3.8 in gold, which leaves a dark edge of 1.3.
 */
function step(sign: string): KitDrawing {
  return part({ width: 40, height: 40, margin: 4 }, (pen, box) => {
    fillWithShadow(pen, hollow(box, 6), '#0d0504', SHADOW_SMALL);
    hollowLayers(pen, box, 6, [
      [1.5, GOLD_EDGE],
      [3.5, '#3d1f0c'],
      [4.5, ramp('6a4630 → 3f2619 50 % → 2a1710')],
    ]);
    const path = new Path2D(sign);
    line(pen, path, 6.4, '#1a0b07');
    line(pen, path, 3.8, downwards(pen, ramp('fff4c8 → e0a850'), 10, 30));
  });
}
export const stepMinus = step('M12 20H28');
export const stepPlus = step('M12 20H28M20 12V28');

/** Shows how far a list is scrolled. */
export const scrollThumb = part({ width: 6, height: 60, slice: [2, 6, 2, 6] }, (pen, box) => {
  fill(pen, pill(box), box, ramp('fff0b8 → e0ae55 50 % → a8722f'));
});
export const scrollTrack = part({ width: 6, height: 60, slice: [2, 6, 2, 6] }, (pen, box) => {
  fill(pen, pill(box), box, '#0d0604');
});
