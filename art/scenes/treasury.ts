/*
 * Paints a treasury screen and the small pictures that go with its shelves: a group's plaque, a
 * strip of board and shaded ornaments. The room is layered from back to front by helpers that
 * share one pen, and its cabinet, shelves and table take their places from imported geometry. The
 * golden screen is sized here, with its foot tied to the table. Ornaments pass through one wrapper
 * that adds a shadow and a dark tint, and they are looked up by name on export.
 */
import { CABINET, CELL, PLAQUE, SHELVES, TABLE } from '@/modules/warehouse/treasuryPlaces';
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
} from '../brush';
import { paintHoard } from '../land/festive';
import { paintBeam, paintBoard, paintColumn, paintHungLantern } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK, SUN } from '../palette';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

const { left: LEFT, width: WIDTH } = SCREEN;
/**
 * Used across the width of the whole cabinet as well as across posts 6 px wide.
 */
const ROSEWOOD = ramp('8a4030 → 5e251b 45 % → 35120d');
const GOLD_LEAF = ramp('f7e3a6 → e6c478 55 % → c99a4c');
const WALL = ramp('4a1c14 → 38140f 45 % → 1c0906');

/** Golden screen behind the table, with its leaves from left to right. */
const LEAVES = { count: 4, left: 812, right: 1228, top: 150, bottom: TABLE.top + 8 } as const;

/** Dark lacquer with golden clouds. */
function paintWall(pen: Pen): void {
  veil(pen, downwards(pen, WALL, 60, 640));
  weaveClouds(pen, { left: LEFT, top: 60, right: LEFT + WIDTH, bottom: 700 });
}

/** Hills at sunrise on gold leaf, over all leaves of the screen. */
function paintScreen(pen: Pen): void {
  const { count, left, right, top, bottom } = LEAVES;
  // With the present sides the middle is 1020 and the width 416. The foot lies 8 px below the
  // table's top, where the table painted later hides it.
  const [middle, width] = [(left + right) / 2, right - left];
  glow(pen, middle, (top + bottom) / 2, width * 0.8, 0.5, '#ffcf78');
  const outline = `M${left} ${top}H${right}V${bottom}H${left}Z`;
  shadowed(pen, 20, 5, () => rect(pen, left - 6, top - 6, width + 12, bottom - top + 6, INK));
  // One landscape runs over the whole screen; the posts painted afterwards divide it into leaves,
  // so the hills go on from one leaf to the next.
  inside(pen, outline, () => {
    rect(pen, left, top, width, bottom - top, downwards(pen, GOLD_LEAF, top, bottom));
    disc(pen, right - 96, top + 66, 34, downwards(pen, SUN, top + 30, top + 100));
    paintMassifs(pen, FAR, [
      [left + 70, bottom - 40, 130, 120],
      [middle + 60, bottom - 40, 150, 92],
      [right - 40, bottom - 36, 110, 110],
    ]);
    paintMist(pen, middle, bottom - 56, width * 0.6, 26, 0.8);
    paintMassifs(pen, NEAR, [
      [left + 20, bottom + 6, 120, 92],
      [right - 20, bottom + 6, 130, 76],
    ]);
    paintMist(pen, middle, bottom - 10, width * 0.6, 22, 0.8);
    paintCloud(pen, left + 110, top + 52, 0.62);
    paintCloud(pen, right - 180, top + 96, 0.42);
    softLight(pen, middle, top + 120, 230, 0.45, '#fff4cf');
  });
  const step = width / count;
  // One post more than there are leaves, to close both ends. Four leaves are 104 px wide and give
  // posts at 812, 916, 1020, 1124 and 1228.
  for (let leaf = 0; leaf <= count; leaf++) {
    const x = left + leaf * step;
    rect(pen, x - 5, top - 6, 10, bottom - top + 6, INK);
    rect(pen, x - 3, top - 4, 6, bottom - top + 4, sideways(pen, ROSEWOOD, x - 3, x + 3));
    line(pen, `M${x} ${top}V${bottom}`, 1.2, faint('#e9bf6b', 0.7));
  }
  // Starts 4 px above the posts, so it covers their heads.
  paintBoard(pen, left - 6, top - 10, width + 12, 12, ramp('a8563c → 6a2a1c'));
  line(pen, `M${left} ${top + 6}H${right}`, 1.6, faint('#fff0b8', 0.8));
}

/** Chests and silver at both ends of the screen. */
function paintRiches(pen: Pen): void {
  const { top, left, right } = TABLE;
  const chest = (x: number, y: number, scale: number, body: string) =>
    placeThing(pen, 'chest', { x, y, scale, made: { body, trim: 'gold' } });
  // Chests first: the vase and the censer are set 68 and 60 px higher and must be painted over
  // them to stand on top.
  chest(left + 26, top - 28, 0.72, 'teal');
  chest(right - 26, top - 28, 0.72, 'crimson');
  placeThing(pen, 'vase', { x: right - 22, y: top - 96, scale: 0.74 });
  placeThing(pen, 'censer', { x: left + 24, y: top - 88, scale: 0.6, made: { body: 'bronze' } });
}

/** A long table under brocade; on its front the player reads what he looks at. */
function paintTable(pen: Pen): void {
  const { top, left, right } = TABLE;
  const width = right - left;
  shadowed(pen, 22, 4, () => rect(pen, left + 8, top, width - 16, 420, INK));
  // Set in 2 px on each side from the ink beneath, which remains as an outline.
  rect(
    pen,
    left + 10,
    top + 24,
    width - 20,
    420,
    downwards(pen, ramp('3a1710 → 260e0a 40 % → 170806'), top, 720),
  );
  pen.save();
  // Kept between save and restore, so that the panel, the board and everything after them are
  // painted at full strength.
  pen.globalAlpha = 0.35;
  paintTile(pen, 'tile.cloud', {
    left: left + 10,
    top: top + 24,
    right: right - 10,
    bottom: 800,
  });
  pen.restore();
  const panel = `M${left + 20} ${top + 36}H${right - 20}V704H${left + 20}Z`;
  pen.fillStyle = faint('#100604', 0.55);
  // Darkens the brocade inside the panel, so that the words stand out from the pattern. A canvas
  // fill takes no path text, hence the Path2D.
  pen.fill(new Path2D(panel));
  line(pen, panel, 4.5, INK);
  line(pen, panel, 1.8, '#b98340');
  // Covers the upper end of the front; the gold strip after it fills the board's lowest 5 px.
  paintBoard(pen, left, top, width, 24, ramp('d2603f → 9c3524 45 % → 6a1d14'));
  rect(pen, left, top + 19, width, 5, downwards(pen, GOLD_EDGE, top + 18, top + 25));
}

/** The cabinet without its shelves, which scroll in it. */
function paintCabinet(pen: Pen): void {
  const { left, right, top, bottom } = CABINET;
  const { left: inner, top: upper, width, height } = SHELVES;
  shadowed(pen, 26, 6, () => rect(pen, left, top, right - left, bottom - top, INK));
  rect(pen, left, top, right - left, bottom - top, sideways(pen, ROSEWOOD, left, right));
  // The clip holds the grain to the outline of the cabinet.
  inside(pen, `M${left} ${top}H${right}V${bottom}H${left}Z`, () =>
    paintTile(pen, 'grain', { left, top, right, bottom }),
  );
  const rim = `M${left + 3} ${top + 3}H${right - 3}V${bottom - 3}H${left + 3}Z`;
  line(pen, rim, 5, INK);
  line(pen, rim, 2.4, downwards(pen, GOLD_EDGE, top, bottom));
  // The opening is built from outside in: ink 5 px wider than the shelves, a thin gold line just
  // outside that ink, then the back wall. The ink is a full rectangle, so the back wall has to
  // follow it.
  rect(pen, inner - 5, upper - 5, width + 10, height + 10, INK);
  line(
    pen,
    `M${inner - 6} ${upper - 6}H${inner + width + 6}V${upper + height + 6}H${inner - 6}Z`,
    1.6,
    faint('#e9bf6b', 0.8),
  );
  // The steep first 12 % is the shade that the upper edge casts into the opening.
  const depth = downwards(pen, ramp('1a0a06 → 2e130c 12 % → 3b1a11'), upper, upper + height);
  rect(pen, inner, upper, width, height, depth);
  inside(pen, `M${inner} ${upper}H${inner + width}V${upper + height}H${inner}Z`, () => {
    pen.globalAlpha = 0.4;
    paintTile(pen, 'tile.cloud', {
      left: inner,
      top: upper,
      right: inner + width,
      bottom: upper + height,
    });
  });
}

/** The treasury: the cabinet, and a table before the golden screen for what is looked at. */
const room = screenPicture((pen) => {
  paintWall(pen);
  paintBeam(pen, LEFT, LEFT + WIDTH, 96, { height: 34 });
  paintScreen(pen);
  // Columns and lanterns lie evenly about x 1020, the middle of the golden screen. They are plain
  // numbers, so they must be moved by hand if LEAVES or TABLE changes.
  for (const x of [776, 1264]) paintColumn(pen, x, 11, 128, 800, { rings: [14, 26], base: false });
  paintRiches(pen);
  paintTable(pen);
  for (const x of [800, 1240]) {
    paintHungLantern(pen, x, 126, 0.62);
    glow(pen, x, 160, 110, 0.45);
  }
  // After the lanterns and the table, so the cabinet covers whatever reaches into its place.
  paintCabinet(pen);
  // Clear for about 533 px round the table's centre, then up to 66 % dark; it shades the cabinet
  // too because it comes last.
  veil(pen, outwards(pen, ramp('12060400 → 12060400 62 % → 120604a8'), TABLE.x, 330, 860));
});

/** Plaque before the shelves with the name of a group. */
const plaque = picture(PLAQUE - 12, 96, (pen) => {
  // Must match the size given to picture above, since the outline is reckoned from it.
  const [width, height] = [PLAQUE - 12, 96];
  line(pen, `M16 0V10M${width - 16} 0V10`, 4, INK);
  line(pen, `M16 0V10M${width - 16} 0V10`, 2, '#d8a552');
  // The lower edge falls 6 px to a point in the middle. The cords end at 10, under the board that
  // begins at 8.
  const board = `M8 8H${width - 8}V${height - 6}L${width / 2} ${height}L8 ${height - 6}Z`;
  inked(pen, board, downwards(pen, ramp('a83a28 → 7a2015 50 % → 4c120c'), 8, height), 3);
  line(
    pen,
    `M12.5 12.5H${width - 12.5}V${height - 10}L${width / 2} ${height - 5}L12.5 ${height - 10}Z`,
    1.6,
    '#e0ae55',
  );
});

/** The board under the goods; their names stand on its edge. */
const board = picture(40, 28, (pen) => {
  // All bands run straight across, so the picture can be repeated sideways without a visible
  // joint.
  rect(pen, 0, 0, 40, 28, INK);
  rect(pen, 0, 1.5, 40, 5, '#b06a4c');
  rect(pen, 0, 6.5, 40, 18, downwards(pen, ramp('7c3a28 → 56231a 60 % → 3d1611'), 6, 25));
  rect(pen, 0, 1.5, 40, 1.4, 'rgba(255,226,170,0.55)');
  rect(pen, 0, 22.5, 40, 1.6, '#b98340');
});

/**
 * Ornament for an empty part of a shelf, in the shade so that players do not take it for their
 * goods.
 */
const ornament = (paint: (pen: Pen) => void) =>
  picture(CELL.width - 10, 92, (pen) => {
    pen.fillStyle = faint('#080302', 0.5);
    pen.fill(oval((CELL.width - 10) / 2, 87, 46, 5));
    paint(pen);
    // From here paint lands just where something is already painted, so the tint darkens the
    // ornament and its shadow and leaves the clear ground clear. In the normal mode it would lay a
    // dark box over the shelf.
    pen.globalCompositeOperation = 'source-atop';
    rect(pen, 0, 0, CELL.width, 92, faint('#1c0a06', 0.52));
  });
/**
 * Centre of an ornament's picture, which is 10 px narrower than its cell: a cell of 120 would give
 * 55.
 */
const MIDDLE = (CELL.width - 10) / 2;

const ornaments: Readonly<Record<string, ReturnType<typeof ornament>>> = {
  vase: ornament((pen) => {
    placeThing(pen, 'vase', { x: MIDDLE, y: 46, scale: 0.84 });
  }),
  hoard: ornament((pen) => paintHoard(pen, MIDDLE, 90, 88, 3)),
  silk: ornament((pen) => {
    // The third roll lies on the other two: each is 24 px high, so one centred on 52 ends at 64,
    // where those on 76 begin. It comes last to cover them.
    for (const [x, y, cloth] of [
      [MIDDLE - 24, 76, 'b7563f → 7a2a1c'],
      [MIDDLE + 24, 76, '4b8a82 → 24524e'],
      [MIDDLE, 52, 'd9ab4e → 8f6322'],
    ] as const) {
      at(pen, x, y, 1, () => {
        inked(pen, 'M-30-12H26V12H-30Z', downwards(pen, ramp(cloth), -12, 12));
        // The end of the roll takes the last six characters of the ramp, its darkest tone: 'b7563f
        // → 7a2a1c' gives #7a2a1c. Each cloth must therefore end in a plain six-digit colour,
        // without a percentage or alpha.
        inked(pen, oval(26, 0, 7, 12), `#${cloth.slice(-6)}`);
        line(pen, oval(26, 0, 3, 6), 1.4, '#f3e0b0');
      });
    }
  }),
  tripod: ornament((pen) => {
    placeThing(pen, 'censer', { x: MIDDLE, y: 48, scale: 0.86, made: { body: 'patina' } });
  }),
};

/**
 * A name without an ornament gives undefined, although the record's type does not say so.
 */
export default { room, plaque, board, ornament: (name: string) => ornaments[name] };
