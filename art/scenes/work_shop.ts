/*
 * Paints a weaving hall as a full screen background, and the loom, shuttle and finished piece as
 * pictures to lay over it. The hall is built from back to front: wall, hills in the opening,
 * frame, floor, hanging silk, beam, columns and rolls, then a darkening over everything. OPENING
 * fixes where hills, frame, beam and columns meet. The loom works the same way on a small scale,
 * with BAR and BREAST as the heights at which warp, boards and cloth join, and later boards hiding
 * the loose ends of earlier parts.
 */
import {
  at,
  inked,
  inside,
  line,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  veil,
} from '../brush';
import { paintBeam, paintBoard, paintColumn } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK, SILK } from '../palette';
import { downwards, outwards, type Ramp, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';
import { FAR, NEAR, paintMassifs, paintMist, paintSun } from '../world/mountains';

const { left: LEFT, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
/** The open front of the hall, through which one sees the hills. */
const OPENING = { left: 176, right: 838, top: 126, bottom: 470 };
const FLOOR = 540;

const CRIMSON = ramp('e06a50 → b03a2a 50 % → 6e1c14');
const AMBER = ramp('f8d68a → d89a3c 50 % → 94581c');
const TEAL = ramp('7fc0b0 → 2f7f78 50 % → 174744');
const INDIGO = ramp('7a94c4 → 3c5690 50 % → 1d2c54');
const VIOLET = ramp('b890cc → 774a94 50 % → 3e2152');

function paintHills(pen: Pen): void {
  const { left, right, top, bottom } = OPENING;
  rect(pen, left, top, right - left, bottom - top, downwards(pen, SILK, top, bottom));
  paintSun(pen, 700, 206, 40);
  paintMassifs(pen, FAR, [
    [230, 430, 150, 190],
    [430, 430, 130, 130],
    [640, 430, 170, 170],
    [810, 430, 120, 200],
  ]);
  paintMist(pen, 500, 410, 420, 40, 0.9);
  paintMassifs(pen, NEAR, [
    [210, 490, 130, 130],
    [790, 490, 150, 120],
  ]);
  paintMist(pen, 500, 462, 420, 26, 0.8);
}

/** Dyed silk that hangs from the pole to dry. */
function paintSilk(pen: Pen, x: number, width: number, length: number, dye: Ramp): void {
  const [top, foot] = [132, 132 + length];
  // The hem is a wave: the second curve mirrors the control point of the first. For x 190, width
  // 62 and length 210 the foot is 342, with control points at 351 on the right and 333 on the
  // left.
  const edge = `M${x} ${top}H${x + width}V${foot}Q${x + width * 0.75} ${foot + 9} ${x + width / 2} ${foot}T${x} ${foot}Z`;
  // A first pass in ink casts the shadow; the dyed cloth is then painted over it without one.
  shadowed(pen, 12, 6, () => inked(pen, edge, INK, 2.4));
  inked(pen, edge, downwards(pen, dye, top, foot));
  inside(pen, new Path2D(edge), () => {
    const fold = ramp('ffe6b838 → ffe6b800 40 % → 1404044d');
    // Three folds, each running from light to dark. Rounding in the sum may add a further strip
    // past the edge, which the clip cuts off; the extra 12 in height covers the wave of the hem.
    for (let left = x; left < x + width; left += width / 3) {
      rect(pen, left, top, width / 3, length + 12, sideways(pen, fold, left, left + width / 3));
    }
    line(pen, `M${x} ${foot - 16}H${x + width}`, 3, '#f0cf86');
  });
}

/** The weaving hall: silk of all colours under the beam, and the hills beyond. */
const hall = screenPicture((pen) => {
  veil(pen, downwards(pen, ramp('5a3322 → 7c4c30 45 % → 4a2818'), 60, FLOOR));
  for (const [left, right] of [
    [LEFT, 170],
    [860, 960],
  ] as const) {
    weaveClouds(pen, { left, top: 120, right, bottom: FLOOR });
  }
  paintHills(pen);
  const { left, right, top, bottom } = OPENING;
  // The frame is left open at the top, where the beam, from 92 to 126, closes it later. Ink, wood
  // and gold are strokes of falling width, so the widest has to come first.
  line(pen, `M${left} ${top}V${bottom}H${right}V${top}`, 16, INK);
  line(pen, `M${left} ${top}V${bottom}H${right}V${top}`, 11, '#8a4a2c');
  line(pen, `M${left + 6} ${top}V${bottom - 6}H${right - 6}V${top}`, 1.6, '#e9bf6b');
  rect(
    pen,
    LEFT,
    FLOOR,
    WIDTH,
    400,
    downwards(pen, ramp('8a5636 → 5c341f 50 % → 35190f'), FLOOR, 760),
  );
  for (const y of [FLOOR + 26, FLOOR + 64, FLOOR + 118, FLOOR + 190]) {
    line(pen, `M${LEFT} ${y}H${RIGHT}`, 2, 'rgba(24,9,5,0.5)');
  }
  line(pen, `M${LEFT} ${FLOOR}H${RIGHT}`, 5, INK);
  // The silks before the opening end at 314 on the left and begin again at 706 on the right, which
  // keeps the view of the hills free between them.
  for (const [x, width, length, dye] of [
    [-150, 90, 330, TEAL],
    [-50, 84, 300, AMBER],
    [44, 96, 350, CRIMSON],
    [190, 62, 210, INDIGO],
    [264, 50, 150, AMBER],
    [706, 50, 160, VIOLET],
    [764, 62, 220, TEAL],
    [868, 76, 340, INDIGO],
  ] as const) {
    paintSilk(pen, x, width, length, dye);
  }
  paintBeam(pen, LEFT, RIGHT, 92, { height: 34 });
  // The first two columns stand 16 units outside the opening on either side, at 176 - 16 and 838 +
  // 16.
  for (const x of [160, 854, 960]) paintColumn(pen, x, 12, 126, FLOOR + 20, { rings: [14, 26] });
  // Within each group the rolls are listed from the back to the front, so that the lower ones
  // overlap those behind.
  for (const [x, y, body] of [
    [90, 560, 'crimson'],
    [48, 600, 'blue'],
    [130, 604, 'green'],
    [890, 570, 'violet'],
    [846, 612, 'orange'],
    [930, 614, 'teal'],
  ] as const) {
    placeThing(pen, 'silk', { x, y, scale: 0.9, made: { cloth: body } });
  }
  veil(pen, outwards(pen, ramp('16080500 → 16080500 55 % → 160805a8'), 520, 340, 860));
});

/** Size of the loom with its posts and the hanging cloth. */
const LOOM = { width: 560, height: 520 };
/** Heights of the bar that lifts the threads, and of the board before the weaver. */
const BAR = 214;
const BREAST = 300;

/** The loom with half a piece of brocade; its weaver sits behind it. */
const loom = picture(LOOM.width, LOOM.height, (pen) => {
  const { width, height } = LOOM;
  const wood = ramp('d08c54 → 93562f 50 % → 5a2f1a');
  const middle = width / 2;
  // The warp runs from the back of the loom to the cloth.
  const warp = `M${middle - 150} ${BAR + 12}H${middle + 150}L${middle + 176} ${BREAST}H${middle - 176}Z`;
  inked(pen, warp, downwards(pen, ramp('f6e6bc → e0bf7c'), BAR, BREAST));
  for (let thread = -11; thread <= 11; thread++) {
    // Threads spread at nearly the same rate as the warp's edges: the outermost goes from 143 to
    // about 167 units off the middle, inside the edges at 150 and 176.
    const [from, to] = [middle + thread * 13, middle + thread * 15.2];
    line(pen, `M${from} ${BAR + 12}L${to} ${BREAST}`, 1.2, 'rgba(110,50,24,0.55)');
  }
  for (const x of [26, width - 26]) {
    rect(pen, x - 15, 6, 30, height - 16, INK);
    rect(pen, x - 12, 9, 24, height - 22, sideways(pen, wood, x - 12, x + 12));
  }
  paintBoard(pen, 4, 4, width - 8, 24, wood);
  // Cords hold the bar that lifts the threads.
  for (const x of [middle - 186, middle + 186]) line(pen, `M${x} 28V${BAR + 4}`, 3, '#6e2c18');
  paintBoard(pen, middle - 206, BAR, 412, 12, ramp('b4462e → 7a2418'));
  paintCloth(pen, middle);
  // Painted after warp and cloth on purpose of order: it covers 292 to 320, and with that the
  // warp's end at 300 and the cloth's start at 314.
  paintBoard(pen, 2, BREAST - 8, width - 4, 28, wood);
  line(pen, `M8 ${BREAST - 3}H${width - 8}`, 1.6, 'rgba(255,236,190,0.6)');
});

function paintCloth(pen: Pen, middle: number): void {
  // The cloth is 352 units wide, exactly as wide as the warp at its lower end, so both must change
  // together.
  const [left, right, top, foot] = [middle - 176, middle + 176, BREAST + 14, LOOM.height - 20];
  const edge = `M${left} ${top}H${right}V${foot}Q${middle} ${foot + 14} ${left} ${foot}Z`;
  inked(pen, edge, downwards(pen, ramp('d2553c → b03426 45 % → 741a14'), top, foot), 2.6);
  inside(pen, new Path2D(edge), () => {
    // Enlarged 1.6 times, the pattern measures 368 by 256, more than the cloth's 352 by 186 with
    // its sag; the clip removes the rest.
    at(pen, left, top, 1.6, () =>
      paintTile(pen, 'tile.cloud', { left: 0, top: 0, right: 230, bottom: 160 }),
    );
  });
  const border = `M${left + 16} ${top}V${foot - 12}H${right - 16}V${top}`;
  line(pen, border, 7, '#5a1710');
  line(pen, border, 4, downwards(pen, GOLD_EDGE, top, foot));
}

/** Shuttle that flies through the threads. */
const shuttle = picture(76, 22, (pen) => {
  // The control points at -4 and 26 lie outside the picture, but the curves only go half way to
  // them, from 3.5 to 18.5.
  inked(pen, 'M3 11Q38-4 73 11Q38 26 3 11Z', downwards(pen, ramp('f0c27c → a8642e'), 2, 20));
  rect(pen, 26, 8, 24, 6, '#c23a2c');
});

/** A finished piece, as it lies in store. */
const bolt = picture(96, 96, (pen) => placeThing(pen, 'silk', { x: 48, y: 48, scale: 0.92 }));

export default { hall, loom, shuttle, bolt };
