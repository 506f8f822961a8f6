/*
 * Paints the inside of a seal workshop as one screen-wide picture, and small round pictures, one
 * for each kind of stamp, that show a carved hollow with a sign. The workshop is built from back
 * to front, so the order of the calls decides what hides what: each painter simply covers what is
 * already there. Window, table and beds take their places from the housePlaces module, whereas
 * shelves, columns, lanterns and the seated man have fixed coordinates here and must be moved by
 * hand if those places change.
 */
import { BEDS, TABLE, WINDOW } from '@/modules/etched_house/housePlaces';
import {
  at,
  disc,
  glow,
  inked,
  inside,
  line,
  oval,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  softLight,
  veil,
  write,
} from '../brush';
import { lookOf } from '../faces';
import { paintBeam, paintBoard, paintColumn, paintHungLantern } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK } from '../palette';
import { paintGuest } from '../people/seated';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist, paintSun } from '../world/mountains';

const { left: LEFT, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
const PLASTER = ramp('4d6a62 → 3a544e 50 % → 24393a');
const WOOD = ramp('8a5330 → 67391f 50 % → 42220f');
const SLATE = ramp('8fa39c → 6c827c 45 % → 485c59');

function paintWall(pen: Pen): void {
  veil(pen, downwards(pen, PLASTER, 80, 460));
  weaveClouds(pen, { left: LEFT, top: 80, right: RIGHT, bottom: 460 });
}

/** The moon window: morning over the hills. */
function paintWindow(pen: Pen): void {
  const { x, y, radius } = WINDOW;
  // The halo reaches 2.2 radii out and comes before the frame, whose discs cover its middle, so
  // that light is left only on the wall around the window.
  glow(pen, x, y, radius * 2.2, 0.42, '#ffe6b0');
  shadowed(pen, 22, 5, () => disc(pen, x, y, radius + 17, INK));
  disc(pen, x, y, radius + 14, downwards(pen, WOOD, y - radius, y + radius));
  // Sky, sun, hills and mist are clipped to the opening. Several of them are wider than it and
  // would otherwise run over the wooden ring.
  inside(pen, oval(x, y, radius), () => {
    rect(
      pen,
      x - radius,
      y - radius,
      2 * radius,
      2 * radius,
      downwards(pen, ramp('a9cdc4 → f3ead0 48 % → f8d8a4'), y - radius, y + radius),
    );
    paintSun(pen, x + 84, y - 78, 30);
    paintMassifs(pen, FAR, [
      [x - 110, y + 112, 110, 150],
      [x + 40, y + 112, 100, 110],
      [x + 150, y + 112, 90, 140],
    ]);
    paintMist(pen, x, y + 96, 220, 34, 0.9);
    paintMassifs(pen, NEAR, [
      [x - 150, y + 176, 90, 118],
      [x + 158, y + 176, 96, 100],
    ]);
    paintMist(pen, x, y + 150, 230, 30, 0.9);
    paintCloud(pen, x - 76, y - 84, 0.5);
    softLight(pen, x, y, radius, 0.55, '#fff8e0');
  });
  // These lines come after the clipping, because a stroke straddles its path: inside the clip the
  // outer half of the 5 wide edge would be cut away.
  line(pen, oval(x, y, radius), 5, INK);
  line(pen, oval(x, y, radius + 4), 2.4, downwards(pen, GOLD_EDGE, y - radius, y + radius));
  line(pen, oval(x, y, radius + 13), 1.6, faint('#e9bf6b', 0.8));
}

/** Seals of stone, bronze and jade, as they stand on the shelves. */
const SEALS = [
  ['sealcube', 'knoblion', 'jade'],
  ['sealslant', 'knobtile', 'nephrite'],
  ['sealeight', 'knobturtle', 'bronze'],
  ['sealcube', 'knobtiger', 'amber'],
  ['sealslant', 'knobhorse', 'silver'],
  ['sealcube', 'knobox', 'patina'],
  ['sealeight', 'knobfish', 'azure'],
  ['sealslant', 'knobeagle', 'crimson'],
] as const;

/**
 * Any index from 0 up will do, as it wraps round the list: with eight seals, index 9 gives the
 * same as 1. Stone and knob get the same place, scale and material, and the knob comes second so
 * that it lies over the stone.
 */
function paintSeal(pen: Pen, index: number, x: number, y: number, scale: number): void {
  const [stone, knob, body] = SEALS[index % SEALS.length]!;
  const made = { body, trim: 'gold' };
  placeThing(pen, stone, { x, y, scale, made });
  placeThing(pen, knob, { x, y, scale, made });
}

/** Shelves full of finished seals. */
function paintShelves(pen: Pen, left: number, width: number, rows: readonly number[]): void {
  // Here `rows` holds the heights of the boards from top to bottom, and must not be empty, as the
  // case is measured from its first and last entry. Rows 234 and 330 give a case from 142 to 344.
  const [top, bottom] = [rows[0]! - 92, rows.at(-1)! + 14];
  shadowed(pen, 18, 5, () => rect(pen, left - 8, top - 8, width + 16, bottom - top + 12, INK));
  rect(
    pen,
    left - 6,
    top - 6,
    width + 12,
    bottom - top + 8,
    sideways(pen, WOOD, left, left + width),
  );
  rect(pen, left, top, width, bottom - top, downwards(pen, ramp('1c0f0a → 33201a'), top, bottom));
  for (const [row, y] of rows.entries()) {
    // Seals stand at least 74 apart, and the rest of the width is shared out among them. A width
    // of 400 gives 5 places with a step of 80, the first one 40 from the left side.
    const count = Math.floor(width / 74);
    const step = width / count;
    for (let place = 0; place < count; place++) {
      const x = left + (place + 0.5) * step;
      pen.fillStyle = 'rgba(8,3,2,0.5)';
      pen.fill(oval(x, y - 3, 26, 5));
      // Each row starts three seals further on, so that no seal stands above its twin: with five
      // places, the first row shows 0 to 4 and the second 3 to 7.
      paintSeal(pen, row * 3 + place, x, y - 34, 0.62);
    }
    // The board follows the seals of its row, so that its edge covers the lower rim of their
    // shadows.
    paintBoard(pen, left - 4, y, width + 8, 12, ramp('b0764a → 7a4a2a'));
  }
}

/** Brushes that hang from their stand. */
function paintBrushes(pen: Pen, x: number, foot: number): void {
  const top = foot - 132;
  const frame = `M${x - 62} ${foot}V${top}H${x + 62}V${foot}`;
  // Ink first, then the same path in wood but 4 narrower, which leaves an outline of 2 on either
  // side.
  line(pen, frame, 10, INK);
  line(pen, frame, 6, '#8f5430');
  line(pen, `M${x - 74} ${top}H${x + 74}`, 11, INK);
  line(pen, `M${x - 73} ${top}H${x + 73}`, 7, '#b4703f');
  for (const [index, length] of [74, 92, 66, 84].entries()) {
    // Four brushes 28 apart, from x - 42 to x + 42, hang evenly about the middle of the stand.
    const left = x - 42 + index * 28;
    line(pen, `M${left} ${top + 4}v12`, 2, '#c8442e');
    line(pen, `M${left} ${top + 14}v${length - 30}`, 8.5, INK);
    line(
      pen,
      `M${left} ${top + 15}v${length - 32}`,
      5.5,
      ['#d9b368', '#8a2f22', '#e6cf98', '#3f7f78'][index]!,
    );
    // The hair begins 2 above the end of the handle, so no gap shows between them. With a length
    // of 92, the handle ends at top + 76, the hair starts at top + 74 and its point is at top +
    // 104, still 28 above the foot.
    const tip = top + length - 18;
    inked(
      pen,
      `M${left - 5} ${tip}H${left + 5}C${left + 8} ${tip + 14} ${left + 2} ${tip + 22} ${left} ${tip + 30}C${left - 2} ${tip + 22} ${left - 8} ${tip + 14} ${left - 5} ${tip}Z`,
      index % 2 ? '#f4ead2' : '#3a2a24',
      2,
    );
  }
}

/** A dish of cinnabar paste, with the seal that has just been pressed into it. */
function paintCinnabar(pen: Pen, x: number, y: number): void {
  at(pen, x, y, 1, () => {
    inked(pen, 'M-46-4C-44 24 44 24 46-4Z', downwards(pen, ramp('f2f6ee → 9cc0b8'), -6, 20), 2.6);
    inked(pen, oval(0, -5, 46, 11), '#dfeee6', 2.4);
    // The paste is smaller than the rim and set one unit higher, so the rim shows 2 wide behind it
    // but 4 wide in front, as in a dish seen from above.
    inked(pen, oval(0, -6, 37, 8), downwards(pen, ramp('e2553a → a82a1c'), -14, 2), 1.8);
    line(pen, 'M-24-8C-10-12 8-12 22-8', 2, faint('#ffb09a', 0.8));
  });
}

/** The seal-cutter at his own table, by the shelves. */
function paintMaster(pen: Pen): void {
  at(pen, 1004, 204, 1.12, () =>
    paintGuest(pen, lookOf('light teal robe scholar hair:grey soft three scroll'), []),
  );
}

/** The panels of the table's front, from left to right. */
const PANELS = [
  [LEFT, 292],
  [316, 964],
  [988, RIGHT],
] as const;

/** A field cut into the stone, with clouds and a gilded line round it. */
function paintPanel(pen: Pen, left: number, right: number): void {
  const [top, bottom] = [TABLE.front + 18, 714];
  const notch = 14;
  // Gives the outline of the panel moved inwards by `by` on all sides. The corners are stepped by
  // the same 14 at every distance, so fill, clip and gilded line run parallel.
  const frame = (by: number) =>
    `M${left + by + notch} ${top + by}H${right - by - notch}V${top + by + notch}H${right - by}V${bottom - by - notch}H${right - by - notch}V${bottom - by}H${left + by + notch}V${bottom - by - notch}H${left + by}V${top + by + notch}H${left + by + notch}Z`;
  inked(pen, frame(0), downwards(pen, ramp('1a2829 → 2c3f3e'), top, bottom), 3);
  // Clipping 4 inside the edge keeps the clouds off the ink outline.
  inside(pen, frame(4), () => weaveClouds(pen, { left, top, right, bottom }));
  line(pen, frame(0), 1.4, faint('#cfe2d8', 0.4));
  line(pen, frame(9), 2.2, downwards(pen, GOLD_EDGE, top, bottom));
}

/** A slab of blue stone over a carved front; here stamps are pressed into place. */
function paintTable(pen: Pen): void {
  const { top, front } = TABLE;
  // This strip matters for its shadow alone; the slab and the front, painted next, cover the ink
  // itself.
  shadowed(pen, 20, -4, () => rect(pen, LEFT, top, WIDTH, 20, INK));
  rect(pen, LEFT, top, WIDTH, front - top, downwards(pen, SLATE, top, front));
  paintTile(pen, 'grain', { left: LEFT, top, right: RIGHT, bottom: front });
  const stone = ramp('5f7671 → 435754 40 % → 233132');
  rect(pen, LEFT, front, WIDTH, 400, downwards(pen, stone, front, 720));
  // The panels leave strips of bare stone 24 wide between them, from 292 to 316 and from 964 to
  // 988.
  for (const [left, right] of PANELS) paintPanel(pen, left, right);
  line(pen, `M${LEFT} ${top}H${RIGHT}`, 4, INK);
  line(pen, `M${LEFT} ${top + 3}H${RIGHT}`, 2, faint('#e6f4ea', 0.7));
  line(pen, `M${LEFT} ${front}H${RIGHT}`, 8, INK);
  line(pen, `M${LEFT} ${front}H${RIGHT}`, 4, '#c9983f');
  line(pen, `M${LEFT} ${front - 1}H${RIGHT}`, 1.4, '#fff0b8');
}

/** The workshop of the seal-cutters. */
const workshop = screenPicture((pen) => {
  // Wall, beam and shelves must come first, and the table after the seated man, so that it hides
  // whatever of him reaches below its upper edge. What stands on the table can only follow it.
  paintWall(pen);
  paintBeam(pen, LEFT, RIGHT, 92, { height: 34 });
  paintShelves(pen, -60, 400, [234, 330]);
  paintShelves(pen, 926, 400, [222]);
  // The columns start at 126, where the beam ends: 92 and its height of 34. They stand 244 to
  // either side of 640, the lanterns 210.
  for (const x of [396, 884]) paintColumn(pen, x, 12, 126, 430, { rings: [14, 26] });
  paintWindow(pen);
  paintMaster(pen);
  paintTable(pen);
  for (const x of [430, 850]) {
    paintHungLantern(pen, x, 122, 0.62);
    glow(pen, x, 156, 100, 0.4);
  }
  paintBrushes(pen, 912, TABLE.top + 18);
  paintCinnabar(pen, 786, TABLE.top + 12);
  // Darkens the edges last, over everything. The last two digits of each colour are its opacity:
  // nothing up to 55 % of the way out, then rising to b0, about 69 %.
  veil(pen, outwards(pen, ramp('0c121200 → 0c121200 55 % → 0c1212b0'), 640, 320, 860));
});

const LETTERS: Readonly<Record<string, readonly [letter: string, colour: string]>> = {
  attack: ['攻', '#c8452f'],
  defence: ['防', '#3f8f84'],
  soldiers: ['兵', '#8a5cc0'],
};

/** A bed in the stone for stamps of one kind; its sign is seen while it is empty: "bed/attack". */
const bed = (kind: string) => {
  // Only the keys of LETTERS are valid; any other kind throws here, when undefined is taken apart.
  const [letter, colour] = LETTERS[kind]!;
  const { size } = BEDS;
  const middle = size / 2;
  return picture(size, size, (pen) => {
    // Nested discs, each covering the middle of the one before, leave rings of stone and ink. With
    // a size of 100, the radii are 48 for the outline, 46 for the stone, 41 for the gilded line,
    // 37 for the inner ink, 35 for the hollow and 33 for the coloured line.
    disc(pen, middle, middle, middle - 2, INK);
    disc(
      pen,
      middle,
      middle,
      middle - 4,
      downwards(pen, ramp('d8e4da → 8fa39c 40 % → 50645f'), 4, size),
    );
    line(pen, oval(middle, middle, middle - 9), 2.2, downwards(pen, GOLD_EDGE, 6, size));
    disc(pen, middle, middle, middle - 13, INK);
    disc(pen, middle, middle, middle - 15, downwards(pen, ramp('131f1f → 2a3c3a'), 14, size - 10));
    line(pen, oval(middle, middle, middle - 17), 2, faint(colour, 0.9));
    // The sign has a fixed size of 50 and does not grow with the bed.
    write(pen, letter, middle, middle + 2, 50, faint(colour, 0.75));
  });
};

/**
 * These keys are part of the paths that `findScene` resolves, such as
 * "ui/scenes/etched_house/workshop", so renaming one breaks its path.
 */
export default { workshop, bed };
