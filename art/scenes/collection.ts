/*
 * Paints a hall by evening light and the scrolls that belong in it, as four separate drawings. The
 * open scroll, its hem and the rolled-up scroll take their measures from the same constants, and
 * the two scrolls share the helpers for rod and cord, so a change to one measure moves all three
 * together. Each drawing is built from back to front, and later shapes hide the raw ends of
 * earlier ones.
 */
import { glow, inked, line, oval, type Pen, picture, rect, SCREEN, screenPicture } from '../brush';
import { paintBeam, paintColumn } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK, SILK, SUN } from '../palette';
import { darker, downwards, outwards, type Ramp, ramp, sideways } from '../ramp';
import { FAR, NEAR, paintCloud, paintCranes, paintMassifs, paintMist } from '../world/mountains';

/** Positions of the scrolls, with columns between them. */
const PLACES = [170, 455, 740] as const;
/**
 * Each place lies midway between two neighbours here, give or take one: 27 and 312 give 169.5 for
 * the place at 170. Move both lists together.
 */
const COLUMNS = [27, 312, 598, 884] as const;
const [BEAM, FLOOR] = [58, 640];
const RIGHT = SCREEN.left + SCREEN.width;
const FOOT = SCREEN.top + SCREEN.height;

const WOOD = ramp('d0884c → 8a4a26 50 % → 4a2412');

/** A hall by the light of evening, whose wall is made for pictures. */
const hall = screenPicture((pen) => {
  const { left, top, width } = SCREEN;
  const wall = ramp('2a120d → 5a2418 38 % → 4a1d14 76 % → 2c110c');
  rect(pen, left, top, width, FLOOR - top, downwards(pen, wall, BEAM, FLOOR));
  weaveClouds(pen, { left, top: BEAM, right: RIGHT, bottom: FLOOR }, 2.4);
  // Two lights for each place, the stronger one above, so that the wall is brightest where the
  // upper part of a picture hangs.
  for (const x of PLACES) {
    glow(pen, x, 170, 260, 0.42);
    glow(pen, x, 420, 240, 0.2);
  }
  rect(
    pen,
    left,
    FLOOR - 26,
    width,
    26,
    downwards(pen, ramp('7a3a22 → 3c190f'), FLOOR - 26, FLOOR),
  );
  line(pen, `M${left} ${FLOOR - 26}H${RIGHT}`, 3, '#c9964a');
  const boards = ramp('5a2c1a → 8a4a2a 30 % → 5c2c1a');
  rect(pen, left, FLOOR, width, FOOT - FLOOR, downwards(pen, boards, FLOOR, FOOT));
  paintTile(pen, 'grain', { left, top: FLOOR, right: RIGHT, bottom: FOOT });
  line(pen, `M${left} ${FLOOR}H${RIGHT}`, 3, INK);
  for (const x of PLACES) glow(pen, x, FLOOR + 30, 190, 0.3, '#ffc878', 0.3);
  // The columns come after the wall's lights, and their feet reach 2 below the floor's edge to
  // cover the ink line there. The beam follows and hides their upper ends.
  for (const x of COLUMNS) paintColumn(pen, x, 15, BEAM, FLOOR + 2, { clouds: true });
  paintBeam(pen, left, RIGHT, BEAM, { height: 40, above: 150 });
});

const PAINTING = { width: 232, height: 500 } as const;
/** Room round the silk for its rods, and above it for the cord. */
const [SIDE, HEAD, TAIL] = [20, 40, 16] as const;
/**
 * 232 + 2 * 20 = 272 wide and 500 + 40 + 16 = 556 high.
 */
const SIZE = { width: PAINTING.width + 2 * SIDE, height: PAINTING.height + HEAD + TAIL } as const;

/**
 * The ink lies 2 beyond the wood on each side as an outline, and the knobs are painted last to
 * cover both ends. The inner ring is height / 2 - 2 high, so a rod must be thicker than 4.
 */
function paintRod(pen: Pen, y: number, height: number): void {
  const [from, to] = [SIDE - 4, SIZE.width - SIDE + 4];
  rect(pen, from - 2, y - 2, to - from + 4, height + 4, INK);
  rect(pen, from, y, to - from, height, downwards(pen, WOOD, y, y + height));
  for (const x of [from, to]) {
    inked(pen, oval(x, y + height / 2, 7, height / 2 + 3), '#e0ae55');
    line(pen, oval(x, y + height / 2, 2.4, height / 2 - 2), 1.6, '#fff0b8');
  }
}

/**
 * The same path twice, dark and wide below, bright and narrow above. Paint it before the rod,
 * which hides where the cord ends at HEAD.
 */
function paintCord(pen: Pen): void {
  const path = `M${SIDE + 20} ${HEAD}L${SIZE.width / 2} 2L${SIZE.width - SIDE - 20} ${HEAD}`;
  line(pen, path, 5, INK);
  line(pen, path, 2.6, '#d8a552');
}

/** The brocade round a painting. */
function paintBrocade(pen: Pen, y: number, height: number, cloth: Ramp): void {
  rect(pen, SIDE, y, PAINTING.width, height, sideways(pen, cloth, SIDE, SIDE + PAINTING.width));
  weaveClouds(pen, { left: SIDE, top: y, right: SIDE + PAINTING.width, bottom: y + height }, 1.2);
}

const TEAL = ramp('1d4a48 → 2f6a63 20 % → 3a7a72 50 % → 2f6a63 80 % → 1a4240');
const BORDER = 12;
const LOWER = 92;

/**
 * Scroll with a landscape as a background for a figure. It hangs from the middle of its upper edge.
 */
const scroll = picture(SIZE.width, SIZE.height, (pen) => {
  // The painted field within the brocade: x from 32 to 240, y from 74 to 448. LOWER is the strip
  // of brocade left under it.
  const [left, top, width] = [SIDE + BORDER, HEAD + 34, PAINTING.width - 2 * BORDER];
  const [right, bottom] = [left + width, HEAD + PAINTING.height - LOWER];
  const middle = SIZE.width / 2;
  paintCord(pen);
  // A plain sheet casts the shadow for the whole scroll. Without the restore, each later shape
  // would cast one too.
  pen.save();
  pen.shadowColor = 'rgba(10,3,1,0.7)';
  pen.shadowBlur = 18;
  pen.shadowOffsetY = 8;
  rect(pen, SIDE, HEAD, PAINTING.width, PAINTING.height, INK);
  pen.restore();
  paintBrocade(pen, HEAD, PAINTING.height, TEAL);
  line(
    pen,
    `M${SIDE} ${HEAD}V${HEAD + PAINTING.height}M${SIDE + PAINTING.width} ${HEAD}V${HEAD + PAINTING.height}`,
    2.4,
    INK,
  );
  // Hills are placed at the very edges of the field and would spill over the brocade without this
  // clip. It ends before the frame, whose outer half would otherwise be cut off.
  pen.save();
  pen.beginPath();
  pen.rect(left, top, width, bottom - top);
  pen.clip();
  rect(pen, left, top, width, bottom - top, downwards(pen, SILK, top, bottom));
  rect(
    pen,
    left,
    top,
    width,
    bottom - top,
    outwards(pen, ramp('fff8dee6 → fff4d200'), middle, top + 150, 190),
  );
  pen.fillStyle = downwards(pen, SUN, top + 60, top + 220);
  pen.beginPath();
  pen.arc(middle - 8, top + 128, 80, 0, Math.PI * 2);
  pen.fill();
  // Far hills, mist, near hills, mist: each haze has to follow the hills whose feet it blurs.
  paintMassifs(pen, FAR, [
    [left + 10, top + 262, 90, 130],
    [right - 6, top + 262, 100, 160],
  ]);
  paintMist(pen, middle, top + 260, 190, 40);
  paintMassifs(pen, NEAR, [
    [left, top + 350, 90, 80],
    [right, top + 356, 100, 90],
  ]);
  paintMist(pen, middle, top + 350, 190, 46, 0.9);
  paintCloud(pen, left + 34, top + 176, 0.34);
  paintCranes(pen, '#24464c', [
    [left + 30, top + 44, 0.7],
    [left + 54, top + 30, 0.5],
  ]);
  pen.restore();
  line(pen, `M${left} ${top}H${right}V${bottom}H${left}Z`, 5, INK);
  line(
    pen,
    `M${left} ${top}H${right}V${bottom}H${left}Z`,
    2.6,
    downwards(pen, GOLD_EDGE, top, bottom),
  );
  // The rods cover the edges of the cloth. The lower one has its middle at 542 and knobs 11 high
  // on either side, so it ends at 553 of 556.
  paintRod(pen, HEAD - 6, 12);
  paintRod(pen, HEAD + PAINTING.height - 6, 16);
});

/** Brocade below the painting, in front of the figure. */
const hem = picture(PAINTING.width, LOWER - 12, (pen) => {
  // The brocade is painted from x = SIDE, but this picture is only as wide as the cloth, so its
  // left edge is moved to 0.
  pen.translate(-SIDE, 0);
  paintBrocade(pen, 0, LOWER - 12, TEAL);
  line(pen, `M${SIDE} 1.6H${SIDE + PAINTING.width}`, 5, INK);
  line(pen, `M${SIDE} 1.6H${SIDE + PAINTING.width}`, 2.6, '#e0ae55');
});

/** Scroll that is still rolled up. */
const furled = picture(SIZE.width, 130, (pen) => {
  paintCord(pen);
  const [y, height] = [HEAD, 44];
  // A ramp's text has its colours without the leading sign, which is therefore cut from the
  // darkened one.
  const cloth = ramp(`6f2318 → b83a28 30 % → 8d2419 62 % → ${darker('#5a120d', 0.2).slice(1)}`);
  pen.save();
  pen.shadowColor = 'rgba(10,3,1,0.7)';
  pen.shadowBlur = 14;
  pen.shadowOffsetY = 8;
  inked(
    pen,
    `M${SIDE} ${y}H${SIZE.width - SIDE}V${y + height}H${SIDE}Z`,
    downwards(pen, cloth, y, y + height),
    3,
  );
  pen.restore();
  paintRod(pen, y - 6, 12);
  // Ribbons 60 to either side of the middle. They start just below the rod, and their ends hang 34
  // under the roll, to y = 118 of 130.
  for (const x of [SIZE.width / 2 - 60, SIZE.width / 2 + 60]) {
    rect(pen, x - 7, y + 7, 14, height - 5, INK);
    rect(pen, x - 5, y + 7, 10, height - 6, sideways(pen, GOLD_EDGE, x - 5, x + 5));
    line(pen, `M${x} ${y + height}v34`, 6, INK);
    line(pen, `M${x} ${y + height}v34`, 3.4, '#e9bf6b');
  }
});

export default { hall, scroll, hem, furled };
