/*
 * Paints the start screen in layers, from the sky through two mountain ranges and the water to the
 * ships, clouds and cranes, and separately the logo. The land and the traffic share one pen and
 * one system of coordinates, which the land sets up, so the land must be painted first. The land
 * is also offered alone, for screens that move the traffic themselves.
 */
import { line } from '../../brush';
import type { Drawing } from '../../Drawing';
import { dice } from '../../dice';
import { disc, fill, hollow, inset } from '../../kit/layers';
import { paintShape } from '../../paintShape';
import { BRUSH_FONT } from '../../palette';
import { downwards, outwards, ramp } from '../../ramp';
import { FAR, NEAR, paintCloud, paintMassif, paintMist, paintMountain } from '../mountains';
import { paintBough } from '../plants';
import { LEAVES } from '../seasons';
import { paintJunk } from './movers';

// The start screen is laid out on 1280 × 720; the picture goes on round that for other windows.
const WIDTH = 1600;
/**
 * The surplus over 1280 × 720 is 320 by 180; half of it on each side gives LEFT -160 and TOP -90.
 */
const HEIGHT = 900;
const LEFT = -160;
const TOP = -90;

type Place = readonly [x: number, y: number, halfWidth: number, height: number];

/**
 * Both ranges leave the middle open: here the gap runs from 305 + 185 = 490 to 1020 - 180 = 840,
 * and the low hills fill it.
 */
const FAR_RANGE: readonly Place[] = [
  [-110, 480, 170, 250],
  [75, 470, 215, 300],
  [305, 460, 185, 235],
  [1020, 450, 180, 235],
  [1235, 470, 210, 325],
  [1400, 480, 170, 280],
];
const LOW_HILLS: readonly Place[] = [
  [685, 432, 210, 102],
  [470, 420, 110, 52],
  [800, 426, 110, 56],
];
const NEAR_RANGE: readonly Place[] = [
  [-130, 590, 190, 330],
  [22, 590, 170, 350],
  [255, 590, 190, 208],
  [1080, 590, 170, 235],
  [1245, 590, 180, 372],
  [1410, 590, 170, 310],
];

function paintLand(pen: CanvasRenderingContext2D): void {
  // Puts the layout's 0, 0 at 160, 90 of the picture. It is not undone, and paintTraffic relies on
  // it.
  pen.translate(-LEFT, -TOP);
  pen.fillStyle = downwards(pen, ramp('f3e7c6 → efdfb6 40 % → e6cf98 62 % → efe3c2'), TOP, 560);
  pen.fillRect(LEFT, TOP, WIDTH, HEIGHT);
  const glow = [
    [0, 'rgba(255,247,220,0.95)'],
    [1, 'rgba(255,247,220,0)'],
  ] as const;
  pen.fillStyle = outwards(pen, glow, 660, 200, 430);
  pen.fillRect(LEFT, TOP, WIDTH, HEIGHT);
  const range = (places: readonly Place[], tones: typeof FAR) => {
    for (const [x, y, halfWidth, height] of places) {
      paintMassif(pen, { x, y, halfWidth, height, tones });
    }
  };
  range(FAR_RANGE, FAR);
  for (const [x, y, halfWidth, height] of LOW_HILLS) {
    paintMountain(pen, { x, y, halfWidth, height, tones: FAR });
  }
  paintMist(pen, 640, 440, 900, 100);
  range(NEAR_RANGE, NEAR);
  paintMist(pen, 640, 560, 980, 60, 0.9);
  paintWater(pen);
  paintBough(pen, -330, 70, 1.16);
  paintBough(pen, -36, 52, 1.07);
  // Hides where one bough goes over into the other
  paintShape(pen, 'pad', { ...LEAVES.teal }, { x: -62, y: 98, scale: 1.2 });
}

function paintWater(pen: CanvasRenderingContext2D): void {
  const bottom = TOP + HEIGHT;
  const water = [
    [0, 'rgba(196,210,186,0)'],
    [0.1, 'rgba(150,184,172,0.75)'],
    [0.25, '#7aa5a0'],
    [0.6, '#4c7d80'],
    [1, '#234a52'],
  ] as const;
  // The gradient starts transparent and is opaque from a quarter of the way, about y 614, so the
  // feet of the near mountains at 590 fade into the water instead of ending at an edge.
  pen.fillStyle = downwards(pen, water, 548, bottom);
  pen.fillRect(LEFT, 548, WIDTH, bottom - 548);
  const { between } = dice('waves');
  const waves = new Path2D();
  for (let wave = 0; wave < 110; wave++) {
    // The exponent crowds the waves towards the far shore: a draw of 0.5 gives y 665 instead of
    // 687.
    const [x, y] = [between(LEFT, LEFT + WIDTH), 572 + 230 * between(0, 1) ** 1.3];
    // Waves grow with nearness, from at least 10 at the far shore to nearly 39 in front. Half must
    // stay positive, since the path below writes its own minus sign before a number.
    const half = 9 + (y - 560) * 0.09 + between(0, 8);
    waves.addPath(new Path2D(`M${x - half} ${y}q${half / 2}-${half / 4} ${half} 0t${half} 0`));
  }
  pen.lineCap = 'round';
  pen.lineWidth = 1.5;
  pen.strokeStyle = 'rgba(214,236,222,0.5)';
  pen.stroke(waves);
}

/** Paints the ships, clouds and cranes, which a screen can also animate. */
function paintTraffic(pen: CanvasRenderingContext2D): void {
  // Save and restore keep one ship's offset, font and alignment from reaching the next.
  const at = (x: number, y: number, paint: () => void) => {
    pen.save();
    pen.translate(x, y);
    paint();
    pen.restore();
  };
  const [red, blue] = ['#b5312a', '#2f648c'];
  paintCloud(pen, 202, 420, 0.94);
  paintCloud(pen, 1097, 400, 0.85);
  paintCloud(pen, 398, 512, 0.62);
  paintCloud(pen, 896, 516, 0.66);
  // The small, paler ships come first, so that the large ones would cover them.
  at(330, 598, () => paintJunk(pen, { colour: red, scale: 0.6, opacity: 0.85 }));
  at(945, 600, () => paintJunk(pen, { colour: blue, scale: 0.6, opacity: 0.85, turned: true }));
  at(150, 642, () => paintJunk(pen, { colour: red, letter: '汉', scale: 1.25 }));
  at(1120, 648, () => paintJunk(pen, { colour: blue, letter: '魏', scale: 1.25, turned: true }));
  for (const [x, y, scale] of [
    [330, 211, 1.1],
    [394, 232, 1.5],
    [441, 203, 0.9],
  ] as const) {
    paintShape(pen, 'crane', { K: '#3c5a58' }, { x, y, scale });
  }
}

const picture = (paint: (pen: CanvasRenderingContext2D) => void): Drawing => ({
  width: WIDTH,
  height: HEIGHT,
  paint,
});

/** The start screen's landscape with all that moves in it, standing still. */
export const titleScene = picture((pen) => {
  paintLand(pen);
  paintTraffic(pen);
});

/** Title scene without ships, clouds and cranes, for a screen that animates them. */
export const titleLand = picture(paintLand);

/** The game's name before the sun, with its seal. */
export const titleLogo: Drawing = {
  width: 640,
  height: 344,
  paint(pen) {
    // The gradient's ends, 2 and 254, are the top and bottom of the sun: 128 less and plus 126.
    pen.fillStyle = downwards(pen, ramp('d0472f → dd6b47 45 % → eba27a'), 2, 254);
    pen.fill(disc(428, 128, 126));
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillStyle = downwards(pen, ramp('3a1a12 → 1a0c08'), 60, 300);
    pen.shadowColor = 'rgba(255,240,200,0.55)';
    // Canvas does not scale shadow blur with the transform, so it is multiplied by hand: at double
    // size it becomes 52.
    pen.shadowBlur = 26 * pen.getTransform().a;
    pen.font = `236px ${BRUSH_FONT}`;
    pen.fillText('三', 210, 160);
    pen.font = `264px ${BRUSH_FONT}`;
    pen.fillText('国', 431, 168);
    // Without this the seal and its letters would glow too.
    pen.shadowColor = 'transparent';
    const seal = { x: 584, y: 102, width: 50, height: 176 };
    fill(pen, hollow(seal, 6), seal, '#ac2a1e');
    line(pen, hollow(inset(seal, 3.6), 6), 1.8, '#f6dfb2');
    pen.fillStyle = '#fbeecb';
    pen.font = `33px ${BRUSH_FONT}`;
    // Letters are centred at 128, 169, 210 and 251, inside the seal's 102 to 278; x 609 is its
    // middle. The alignment set for the name still holds.
    for (const [index, letter] of [...'山河万里'].entries()) {
      pen.fillText(letter, 609, 128 + 41 * index);
    }
  },
};
