/*
 * Draws item cells, the cards of generals and the avatar ring, together with their marks of
 * selection. Quality is an index that picks the colour from QUALITY and the ground from
 * QUALITY_GROUND, so both lists must keep the same order. A card is split into ground and front so
 * that the portrait can lie between them. Some painters leave a clip or an opacity set on the pen;
 * that is allowed because part restores it after each painter.
 */
import { at, fading, inked, line, rays, rect } from '../brush';
import { paintHill } from '../hill';
import { GOLD_EDGE, QUALITY, QUALITY_GROUND } from '../palette';
import { darker, downwards, faint, lighter, outwards, type Ramp, ramp } from '../ramp';
import { type KitDrawing, part } from './KitDrawing';
import {
  type Box,
  disc,
  fill,
  fillWithShadow,
  hollow,
  hollowLayers,
  inset,
  SHADOW_SMALL,
} from './layers';
import { paintPadlock, paintPlus } from './signs';

const CELL = 84;
const CELL_RADIUS = 0.09 * CELL;
const CARD = { width: 136, height: 176 };
const CARD_RADIUS = 9;

/** The rim of a quality: its colour, light above and darker towards the lower end. */
function rimOf(colour: string): Ramp {
  // Darkest at three quarters; the last stop returns to the plain colour, so the lower edge stands
  // out again.
  return [
    [0, lighter(colour, 0.55)],
    [0.3, colour],
    [0.75, darker(colour, 0.4)],
    [1, colour],
  ];
}

/**
 * The middle of the ground lies above the centre of the box, at 38 % of its height. cardGround
 * passes radius 0, since its clip already cuts the corners.
 */
function paintGround(pen: CanvasRenderingContext2D, box: Box, radius: number, ground: Ramp): void {
  const reach = Math.max(box.width, box.height) * 0.76;
  pen.fillStyle = outwards(pen, ground, box.x + box.width / 2, box.y + box.height * 0.38, reach);
  pen.fill(hollow(box, radius));
}

function paintCell(
  pen: CanvasRenderingContext2D,
  box: Box,
  radius: number,
  rim: Ramp,
  ground: Ramp,
): void {
  fillWithShadow(pen, hollow(box, radius), '#0d0605', SHADOW_SMALL);
  hollowLayers(pen, box, radius, [
    [1.5, rim],
    [4, '#160c0a'],
  ]);
  // The rim starts 1.5 inside the edge and the dark layer 4 inside, so 2.5 of rim shows; the
  // ground starts at 5 and leaves 1 of the dark layer.
  paintGround(pen, inset(box, 5), radius, ground);
}

function cell(quality: number): KitDrawing {
  return part({ width: CELL, height: CELL }, (pen, box) => {
    paintCell(pen, box, CELL_RADIUS, rimOf(QUALITY[quality]!), QUALITY_GROUND[quality]!);
    pen.fillStyle = faint('#ffffff', 0.34);
    pen.fillRect(13, 7, box.width - 26, 1.4);
    // Needed because the light is painted over the whole cell and rays reach 44 from the middle,
    // while the ground ends 37 from it.
    pen.clip(hollow(inset(box, 5), CELL_RADIUS));
    paintLight(pen, quality);
  });
}

/** Paints light behind the content of a cell; precious things get rays and sparks. */
function paintLight(pen: CanvasRenderingContext2D, quality: number): void {
  const colour = lighter(QUALITY[quality]!, 0.55);
  const middle = CELL / 2;
  // The light grows with quality: 0.2 at quality 0, 0.68 at quality 6.
  const soft = fading(colour, 0.2 + 0.08 * quality);
  rect(pen, 0, 0, CELL, CELL, outwards(pen, soft, middle, middle - 3, 40));
  if (quality < 6) return;
  // Quality 6 gets 8 rays and only the second spark; from 7 on there are 12 rays and all three
  // sparks.
  const count = quality < 7 ? 8 : 12;
  rays(pen, middle, middle, { count, reach: 44, half: 5.5, tone: fading(colour, 0.75), turn: 0.2 });
  for (const [x, y, scale] of quality < 7 ? SPARKS.slice(1, 2) : SPARKS) {
    at(pen, x, y, scale, () => inked(pen, SPARK, '#fffbe2', 0));
  }
}

const SPARK = 'M0-8Q1-1 8 0Q1 1 0 8Q-1 1-8 0Q-1-1 0-8Z';

const SPARKS = [
  [16, 17, 0.6],
  [69, 64, 0.7],
  [14, 60, 0.5],
] as const;

/** Item cells by quality; 0 is for things without one. */
export const cells = QUALITY.map((_, quality) => cell(quality));

function darkCell(paint: (pen: CanvasRenderingContext2D) => void): KitDrawing {
  return part({ width: CELL, height: CELL }, (pen, box) => {
    fillWithShadow(pen, hollow(box, CELL_RADIUS), '#0d0605', SHADOW_SMALL);
    hollowLayers(pen, box, CELL_RADIUS, [
      [1.5, '#6a5138'],
      [3, '#0f0806'],
    ]);
    paint(pen);
  });
}

export const cellEmpty = darkCell(() => {});
export const cellPlus = darkCell((pen) => paintPlus(pen, CELL / 2, CELL / 2, 13));
export const cellLocked = darkCell((pen) => paintPadlock(pen, CELL / 2, 36, 1));

/** The line round a selected cell; it lies 3 outside the cell. */
export const cellSelected = part(
  { width: CELL, height: CELL, margin: 8, slice: 12 },
  (pen, box) => {
    // Both lines are centred 4.2 outside the cell. The pale one covers 2.95 to 5.45; the dark one
    // under it shows 1 on either side and ends at 6.45, within the margin of 8.
    line(pen, hollow(inset(box, -4.2), CELL_RADIUS), 4.5, '#140a07');
    line(pen, hollow(inset(box, -4.2), CELL_RADIUS), 2.5, '#fff0b0');
  },
);

/** The field of a general's card, behind the portrait. */
function cardGround(quality: number): KitDrawing {
  return part(CARD, (pen, box) => {
    const colour = QUALITY[quality]!;
    fill(pen, hollow(box, CARD_RADIUS), box, '#0d0605');
    pen.clip(hollow(inset(box, 4), CARD_RADIUS));
    paintGround(pen, box, 0, QUALITY_GROUND[quality]!);
    pen.fillStyle = faint(lighter(colour, 0.4), 0.2);
    pen.fill(disc(box.width / 2, 78, 50));
    const colours = ramp('14080c → 14080c');
    pen.globalAlpha = 0.2;
    paintHill(pen, { x: 24, y: 140, halfWidth: 58, height: 72, colours });
    paintHill(pen, { x: 122, y: 140, halfWidth: 56, height: 66, colours });
  });
}

/**
 * Front layer of a portrait card: the dark foot for name and stars, the flag for the level, and the
 * rim.
 */
function cardFront(quality: number): KitDrawing {
  return part(CARD, (pen, box) => {
    const { width, height } = box;
    // The clip is meant for the foot and the flag only. The rim lines lie partly outside it, so
    // the pen is restored before they are drawn.
    pen.save();
    pen.clip(hollow(inset(box, 4), CARD_RADIUS));
    pen.fillStyle = downwards(pen, CARD_FOOT, height * 0.55, height);
    pen.fillRect(0, height * 0.55, width, height);
    pen.fillStyle = faint('#140a08', 0.88);
    pen.fill(new Path2D('M0 4H46L37 28H0Z'));
    pen.restore();
    // The three strokes overlap so that no gap shows between them: this one covers 3.8 to 5 inside
    // the edge, the next 0 to 1.5 and the rim 1.3 to 3.9.
    line(pen, hollow(inset(box, 4.4), CARD_RADIUS), 1.2, '#160c0a');
    const rim = downwards(pen, rimOf(QUALITY[quality]!), 0, height);
    line(pen, hollow(inset(box, 0.75), CARD_RADIUS), 1.5, '#0d0605');
    line(pen, hollow(inset(box, 2.6), CARD_RADIUS), 2.6, rim);
  });
}

const CARD_FOOT = [
  [0, faint('#120806', 0)],
  [0.36, faint('#120806', 0.55)],
  [0.65, faint('#120806', 0.96)],
  [1, faint('#120806', 0.97)],
] as const;

export const cards = QUALITY.map((_, quality) => ({
  ground: cardGround(quality),
  front: cardFront(quality),
}));

/** The gold rim and glow round a selected card; lies over its front. */
export const cardSelected = part({ ...CARD, margin: 24 }, (pen, box) => {
  const shape = hollow(box, CARD_RADIUS);
  pen.save();
  const outside = new Path2D();
  outside.rect(-24, -24, box.width + 48, box.height + 48);
  outside.addPath(shape);
  // With evenodd the card's shape becomes a hole in the larger rectangle. The fill that follows
  // leaves only its glow, outside the card, and the portrait stays visible.
  pen.clip(outside, 'evenodd');
  fillWithShadow(pen, shape, '#ffe08a', { down: 0, blur: 22, colour: faint('#ffe08a', 0.85) });
  pen.restore();
  line(pen, hollow(inset(box, 0.75), CARD_RADIUS), 1.5, '#0d0605');
  const gold = downwards(pen, ramp('fffbe0 → ffe79a 50 % → e2ac55'), 0, box.height);
  line(pen, hollow(inset(box, 2.8), CARD_RADIUS), 3.2, gold);
});

/** The round frame of a player's own portrait. */
export const avatarRing = part({ width: 100, height: 100, margin: 6 }, (pen, box) => {
  const ring = new Path2D();
  ring.arc(50, 50, 50, 0, Math.PI * 2);
  // Runs against the first circle, so the fill leaves a hole here and a ring 8 wide remains.
  ring.arc(50, 50, 42, 0, Math.PI * 2, true);
  fillWithShadow(pen, ring, '#0d0604', SHADOW_SMALL);
  line(pen, disc(50, 50, 46.2), 4.6, downwards(pen, GOLD_EDGE, box.y, box.height));
});
