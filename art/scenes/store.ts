/*
 * Paints the still background of a storehouse screen and one strip of shelf board. The helpers
 * each draw one layer on the same pen, and house calls them from back to front: wall, window,
 * beam, columns, table, lanterns, goods, cupboard and last a dark veil over everything. That order
 * is what hides the joins, so a helper moved up or down changes what covers what. The heights of
 * table and cupboard and the centre of the window come from imported places, while the sides of
 * the table and the columns are numbers set here.
 */
import { CELL, CUPBOARD, SHELVES, SHOWN, TABLE } from '@/modules/store/storePlaces';
import {
  disc,
  glow,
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
import { paintTile } from '../paintShape';
import { GOLD_EDGE, INK, SILK } from '../palette';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

const { left: LEFT, width: WIDTH } = SCREEN;
const WINDOW = { x: SHOWN.x, y: 272, radius: 124 };
/**
 * Runs sideways across the whole cupboard but downwards through the thin shelf boards, so a change
 * of tone shows in both.
 */
const WOOD = ramp('a8633a → 7a4226 45 % → 4f2817');

/** Plaster between dark posts. */
function paintWall(pen: Pen): void {
  veil(pen, downwards(pen, ramp('3d4f49 → 2f403c 45 % → 1b2624'), 60, 640));
  // Saved and restored because the low alpha would otherwise carry over into the window and all
  // later layers.
  pen.save();
  pen.globalAlpha = 0.12;
  paintTile(pen, 'tile.cloud', { left: LEFT, top: 60, right: LEFT + WIDTH, bottom: 700 });
  pen.restore();
}

/** The round window opens on the hills at sunrise; what is looked at stands out before it. */
function paintWindow(pen: Pen): void {
  const { x, y, radius } = WINDOW;
  const round = oval(x, y, radius);
  glow(pen, x, y, radius * 2, 0.5, '#ffdf9c');
  inside(pen, round, () => {
    // The sky is the square round the circle, 248 px wide; the clip to the round outline cuts off
    // its corners.
    rect(pen, x - radius, y - radius, 2 * radius, 2 * radius, downwards(pen, SILK, 120, 400));
    disc(pen, x, y - 14, 84, downwards(pen, ramp('e9805a → f0b184 60 % → f2d6a4'), 170, 350));
    // Far hills, mist, near hills, mist: each mist covers the feet of the hills painted before it,
    // so the order gives the depth.
    paintMassifs(pen, FAR, [
      [x - 96, y + 98, 86, 80],
      [x + 92, y + 98, 90, 90],
    ]);
    paintMist(pen, x, y + 90, 180, 26, 0.9);
    paintMassifs(pen, NEAR, [
      [x - 118, y + 126, 70, 58],
      [x + 122, y + 126, 74, 62],
    ]);
    paintMist(pen, x, y + 120, 180, 20, 0.8);
    paintCloud(pen, x + 62, y - 84, 0.4);
    softLight(pen, x, y, 150, 0.5, '#fff6dc');
  });
  // The frame is painted outside the clip so that it hides the cut edge of the view. The ink is 20
  // wide and the red 15, which leaves 2.5 px of ink on each side; the gold line at radius 116 then
  // covers most of the inner ink.
  line(pen, round, 20, INK);
  line(pen, round, 15, downwards(pen, ramp('b5503a → 7a2c1c 50 % → 4a170e'), 130, 410));
  line(pen, oval(x, y, radius - 8), 3, downwards(pen, GOLD_EDGE, 130, 410));
  line(pen, oval(x, y, radius + 8), 2, faint('#f0c878', 0.6));
}

/** The table of lacquer under the window; the player's buttons lie on its front. */
function paintTable(pen: Pen): void {
  const [left, right] = [646, 936];
  shadowed(pen, 20, 4, () => rect(pen, left + 8, TABLE, right - left - 16, 400, INK));
  const front = downwards(pen, ramp('571d13 → 3d130d 50 % → 230b08'), TABLE + 30, 720);
  // Two px narrower on each side than the dark shape beneath it, which therefore shows as an
  // outline.
  rect(pen, left + 10, TABLE + 26, right - left - 20, 400, front);
  pen.save();
  pen.globalAlpha = 0.5;
  paintTile(pen, 'tile.cloud', {
    left: left + 16,
    top: TABLE + 34,
    right: right - 16,
    bottom: 790,
  });
  pen.restore();
  const panel = `M${left + 22} ${TABLE + 40}H${right - 22}V800H${left + 22}Z`;
  line(pen, panel, 5, INK);
  line(pen, panel, 2, '#b98340');
  // The board follows the front and its panel, so it covers their upper ends; the gold strip takes
  // up its lowest 5 px.
  paintBoard(pen, left, TABLE, right - left, 26, ramp('d2603f → 9c3524 45 % → 6a1d14'));
  rect(pen, left, TABLE + 21, right - left, 5, downwards(pen, GOLD_EDGE, TABLE + 20, TABLE + 27));
  // A flat shadow on the table top, centred on the place of the shown thing.
  pen.fillStyle = faint('#16060a', 0.4);
  pen.fill(oval(SHOWN.x, TABLE + 8, 96, 8));
}

/** The cupboard without its shelves, which scroll in it. */
function paintCupboard(pen: Pen): void {
  const { left, right, top, bottom } = CUPBOARD;
  const { height, width, left: inner, top: upper } = SHELVES;
  shadowed(pen, 26, 6, () => rect(pen, left, top, right - left, bottom - top, INK));
  rect(pen, left, top, right - left, bottom - top, sideways(pen, WOOD, left, right));
  inside(pen, `M${left} ${top}H${right}V${bottom}H${left}Z`, () =>
    paintTile(pen, 'grain', { left, top, right, bottom }),
  );
  const rim = `M${left + 3} ${top + 3}H${right - 3}V${bottom - 3}H${left + 3}Z`;
  line(pen, rim, 5, INK);
  line(pen, rim, 2.4, downwards(pen, GOLD_EDGE, top, bottom));
  rect(pen, inner - 4, upper - 4, width + 8, height + 8, INK);
  const depth = downwards(pen, ramp('170b07 → 2c1810 12 % → 3a2115'), upper, upper + height);
  rect(pen, inner, upper, width, height, depth);
  // The drawer fills what is left under the shelves, 10 px below them and 12 px above the
  // cupboard's foot. If the shelves ended at 600 and the cupboard at 660, it would start at 610
  // and be 38 high; less than 22 px of room would make its height negative.
  const drawer = upper + height + 10;
  paintBoard(pen, inner, drawer, width, bottom - drawer - 12, ramp('6e3c24 → 502a1a'));
  const edge = `M${inner + 7} ${drawer + 6}H${inner + width - 7}V${bottom - 18}H${inner + 7}Z`;
  line(pen, edge, 1.6, faint('#e9bf6b', 0.55));
}

/** The storehouse: the cupboard, and a table before the window for the thing that is looked at. */
const house = screenPicture((pen) => {
  paintWall(pen);
  paintWindow(pen);
  paintBeam(pen, LEFT, LEFT + WIDTH, 96, { height: 34 });
  // Columns, lanterns and table lie evenly about x 791. They are plain numbers and do not follow
  // SHOWN.x as the window does, so a new place for the shown thing needs them changed too.
  for (const x of [640, 942]) paintColumn(pen, x, 11, 128, 800, { rings: [14, 26], base: false });
  paintTable(pen);
  for (const x of [668, 914]) {
    paintHungLantern(pen, x, 126, 0.62);
    glow(pen, x, 160, 110, 0.45);
  }
  placeThing(pen, 'sack', { x: 672, y: TABLE - 20, scale: 0.5, made: { cloth: 'leather' } });
  paintHoard(pen, 910, TABLE + 4, 52, 2);
  paintCupboard(pen);
  // Clear up to 62 % of 860, about 533 px from the centre, then darker towards the corners. Being
  // last, it also shades the cupboard.
  veil(pen, outwards(pen, ramp('120a0700 → 120a0700 62 % → 120a07a8'), SHOWN.x, 340, 860));
});

/** The board under each cell; side by side they are a shelf. */
const board = picture(CELL.width, 16, (pen) => {
  // Every band runs the full width without side edges, so neighbouring boards join without a seam.
  rect(pen, 0, 0, CELL.width, 16, INK);
  rect(pen, 0, 1.5, CELL.width, 11, downwards(pen, WOOD, 1, 13));
  rect(pen, 0, 1.5, CELL.width, 1.4, 'rgba(255,226,170,0.5)');
});

export default { house, board };
