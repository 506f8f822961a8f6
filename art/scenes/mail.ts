/*
 * Paints what is needed to show letters: a dark study with a desk as the background, an opened
 * sheet, two icons of the same size for a letter and a parcel, and portraits for a few kinds of
 * sender. They are separate drawings, so the sheet is not part of the desk, which only leaves felt
 * free in its middle. The books and the flecks of the paper take their variety from `dice`. The
 * import of "things/desk" brings in no names; it is there only to run that module.
 */
import {
  at,
  disc,
  fading,
  glow,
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
  write,
} from '../brush';

import { dice } from '../dice';
import { lookOf } from '../faces';
import { hollow, inset } from '../kit/layers';
import { paintShape, paintTile } from '../paintShape';
import { INK } from '../palette';
import { paintRelief } from '../people/relief';
import { headPicture } from '../portraits';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import '../things/desk';
import { FAR, NEAR, paintMassifs, paintMist } from '../world/mountains';

const { left: LEFT, top: TOP, width: WIDTH, height: HEIGHT } = SCREEN;
const RIGHT = LEFT + WIDTH;
const FOOT = TOP + HEIGHT;
/** Upper edge of the desk, and the edge of its silk. */
const BACK = 246;
/**
 * The opening alone; the frame adds 17 on each side. It therefore ends at 66 + 152 + 17 = 235,
 * just above the desk at 246.
 */
const WINDOW = { x: 1010, y: 66, width: 236, height: 152 };

/** Evening over the hills, seen through a lattice. */
function paintWindow(pen: Pen): void {
  const { x, y, width, height } = WINDOW;
  const right = x + width;
  rect(pen, x - 17, y - 17, width + 34, height + 34, INK);
  rect(
    pen,
    x - 14,
    y - 14,
    width + 28,
    height + 28,
    downwards(pen, ramp('9c4a30 → 5f2215'), y, 230),
  );
  rect(pen, x - 3, y - 3, width + 6, height + 6, INK);
  // The clip cuts off what lies outside the panes: the near hills are set at y + 168, although the
  // opening is only 152 high.
  inside(pen, `M${x} ${y}H${right}V${y + height}H${x}Z`, () => {
    const dusk = ramp('1b3350 → 3f6480 46 % → b88a6a 86 % → e8b47c');
    rect(pen, x, y, width, height, downwards(pen, dusk, y, y + height));
    disc(pen, x + 170, y + 44, 21, '#fbeec4');
    glow(pen, x + 170, y + 44, 90, 0.6, '#f6dc9c');
    paintMassifs(pen, FAR, [
      [x + 30, y + 140, 90, 74],
      [x + 150, y + 140, 110, 56],
    ]);
    paintMist(pen, x + 110, y + 132, 170, 20, 0.7);
    paintMassifs(pen, NEAR, [
      [x + 4, y + 168, 70, 54],
      [x + 214, y + 168, 90, 66],
    ]);
    // A thin blue wash over sky, moon and hills together pulls them into the same dusk.
    rect(pen, x, y, width, height, 'rgba(20,30,66,0.22)');
  });
  // All four bars share one path, so that the ink of every bar lies below the colour of every bar.
  // Stroked one by one, the ink of a later bar would cut across an earlier one at the crossings.
  const bars = new Path2D();
  for (const share of [1 / 6, 5 / 6]) {
    bars.addPath(new Path2D(`M${x + width * share} ${y}V${y + height}`));
    bars.addPath(new Path2D(`M${x} ${y + height * share}H${right}`));
  }
  line(pen, bars, 6.4, INK);
  line(pen, bars, 3.4, '#a8533a');
}

/** Rolled books on a shelf, seen from their ends. */
function paintShelf(pen: Pen, left: number, right: number): void {
  const { pick, between } = dice('letters');
  rect(pen, left - 3, TOP, right - left + 6, BACK - TOP, INK);
  rect(
    pen,
    left,
    TOP,
    right - left,
    BACK - TOP,
    downwards(pen, ramp('22120c → 2e1910'), TOP, BACK),
  );
  for (const low of [112, 176, 240]) {
    for (let row = 0; row < 2; row++) {
      // The upper row is shifted by 11, half the distance between rolls, and raised by 18, so that
      // its rolls lie in the hollows of the lower row. Their centres are then about 21 apart and
      // the outlines of radius 11 just touch.
      for (let x = left + 16 + row * 11; x < right - 14; x += 22) {
        // Leaves out about two in five rolls of the upper row; the lower row stays full, so no
        // roll hangs over a gap.
        if (row === 1 && between(0, 1) < 0.4) continue;
        const [skin, core] = pick(ROLLS);
        const y = low - 12 - row * 18;
        disc(pen, x, y, 11, INK);
        disc(pen, x, y, 9.4, skin);
        const turn = new Path2D();
        // The arc stops at 5.6 radians, short of the full 6.28, and the opening makes it look like
        // the end of rolled paper.
        turn.arc(x, y, 5.4, 0.3, 5.6);
        line(pen, turn, 1.5, core);
        disc(pen, x, y, 1.8, core);
      }
    }
    // The lowest board reaches from 240 to 250, and the desk, painted later from 246 on, covers
    // its last 4.
    rect(pen, left, low, right - left, 10, INK);
    rect(
      pen,
      left,
      low + 1.6,
      right - left,
      7,
      downwards(pen, ramp('9a5c38 → 5a3220'), low, low + 9),
    );
  }
}

/**
 * Colours of the outside and of the core. The list stands below `paintShelf` but above `desk`, so
 * it is filled before anything can paint with it.
 */
const ROLLS = [
  ['#c9a95e', '#8a6a34'],
  ['#b98f4e', '#7c5a2c'],
  ['#d9c08a', '#9a7c48'],
  ['#a8443a', '#5f1f18'],
  ['#5f8f7c', '#2f564c'],
] as const;

/** The desk, seen a little from above; felt lies under what is being read. */
function paintDesk(pen: Pen): void {
  shadowed(pen, 24, -5, () => rect(pen, LEFT, BACK, WIDTH, FOOT - BACK, INK));
  const wood = ramp('b06c42 → 8a4e2e 30 % → 5c301c');
  // Starting 3 lower than the ink leaves a dark line along the back edge of the desk.
  rect(pen, LEFT, BACK + 3, WIDTH, FOOT - BACK, downwards(pen, wood, BACK, 720));
  paintTile(pen, 'grain', { left: LEFT, top: BACK + 4, right: RIGHT, bottom: FOOT });
  line(pen, `M${LEFT} ${BACK + 4.5}H${RIGHT}`, 2.4, 'rgba(255,220,160,0.7)');
  // Wider at the front than at the back, 684 against 632, which makes the felt seem to lie flat
  // and come towards the viewer.
  const felt = new Path2D(`M400 ${BACK + 22}H1032L1058 ${FOOT}H374Z`);
  shadowed(pen, 8, 3, () => inked(pen, felt, '#4a1712', 0));
  inked(pen, felt, downwards(pen, ramp('8a2c20 → 5f1a13 60 % → 430f0b'), BACK, 720), 2.4);
  line(pen, `M408 ${BACK + 30}H1025L1050 ${FOOT}`, 2, 'rgba(232,182,96,0.75)');
}

/** The study in which the lord reads his letters in the evening. */
const desk = screenPicture((pen) => {
  const planks = ramp('7a5034 → 5a3824 50 % → 432a1a');
  rect(pen, LEFT, TOP, WIDTH, HEIGHT, downwards(pen, planks, 40, BACK));
  for (let x = LEFT; x < RIGHT; x += 58) {
    line(pen, `M${x} ${TOP}V${BACK}`, 1.8, 'rgba(20,8,4,0.4)');
  }
  paintShelf(pen, LEFT, 470);
  paintWindow(pen);
  paintDesk(pen);
  glow(pen, 1118, 300, 460, 0.34, '#ffb04e');
  // The dark edges come before the things on the desk, which therefore keep their full colours;
  // the middle of the light lies at 1000, 380, over the right part of the felt.
  veil(pen, outwards(pen, ramp('140a0a00 → 140a0a14 44 % → 140a0ac0'), 1000, 380, 900));
  const things = [
    ['lamp', 1090, 330, 1.24],
    ['brushes', 1206, 322, 1.1],
    ['inkstone', 1172, 406, 1],
    ['paste', 1076, 408, 0.86],
    ['pile', 1370, 380, 1.2],
  ] as const;
  for (const [name, x, y, scale] of things) {
    at(pen, x, y, scale, () => paintRelief(pen, `desk.${name}`));
  }
  // Comes last, at the x of the lamp but 106 higher, so that the light falls over the lamp as
  // well.
  glow(pen, 1090, 224, 170, 0.7, '#ffb04e');
});

const SHEET = { width: 584, height: 600 };

/** An opened letter: fine paper with a painted foot, which its reader has smoothed out on the desk. */
const sheet = picture(SHEET.width, SHEET.height, (pen) => {
  // Leaves 12 free at the sides, 8 above and 16 below, as the picture needs room for the shadow of
  // the paper: 600 - 24 = 576 high, from 8 to 584.
  const box = { x: 12, y: 8, width: SHEET.width - 24, height: SHEET.height - 24 };
  const [right, bottom] = [box.x + box.width, box.y + box.height];
  const paper = new Path2D(`M${box.x} ${box.y}H${right}V${bottom}H${box.x}Z`);
  // This first fill only casts the shadow; the same shape is painted over it with its real
  // colours. The letter and the parcel are made in the same way.
  shadowed(pen, 12, 6, () => inked(pen, paper, '#5a3a20', 0));
  inked(
    pen,
    paper,
    downwards(pen, ramp('fbf2d8 → f4e6bf 50 % → e6d09a'), box.y, bottom),
    2,
    '#4a2c18',
  );
  // Flecks start anywhere up to the right and lower edges, and the hills stand below the paper, so
  // both need the clip.
  inside(pen, paper, () => {
    const { between } = dice('paper');
    for (let fleck = 0; fleck < 260; fleck++) {
      const [x, y] = [between(box.x, right), between(box.y, bottom)];
      rect(pen, x, y, between(1, 4), between(0.8, 2), faint('#c9922f', between(0.08, 0.42)));
    }
    // Everything up to the reset is a pale print on the paper. Without the reset, mist and folds
    // would be nearly invisible too.
    pen.globalAlpha = 0.17;
    disc(pen, 470, 440, 40, '#c24a34');
    paintMassifs(pen, NEAR, [
      [110, bottom + 20, 190, 130],
      [330, bottom + 24, 170, 90],
      [520, bottom + 20, 180, 160],
    ]);
    paintShape(pen, 'crane', {}, { x: 380, y: 420, scale: 0.9 });
    pen.globalAlpha = 1;
    paintMist(pen, 290, bottom - 14, 420, 60, 0.6);
    // Folds
    for (const share of [1 / 3, 2 / 3]) {
      // The folds lie at 200 and 392, thirds of the height of 576 counted from 8. Shade above and
      // light below each of them make a crease.
      const y = box.y + box.height * share;
      rect(pen, box.x, y - 7, box.width, 7, downwards(pen, fading('#7a4a20', 0, 0.11), y - 7, y));
      rect(pen, box.x, y, box.width, 5, downwards(pen, fading('#ffffff', 0.5), y, y + 5));
    }
  });
  for (const [by, width] of [
    [10, 2],
    [15, 0.9],
  ] as const) {
    line(pen, hollow(inset(box, by), 10), width, faint('#a83a28', 0.75));
  }
});

/** A letter as it arrives: folded, with a red strip for the name and a seal of clay over it. */
const letter = picture(72, 64, (pen) => {
  const cover = new Path2D('M5 12L60 5L67 50L12 58Z');
  shadowed(pen, 3, 2, () => inked(pen, cover, '#3a2416', 0));
  inked(pen, cover, sideways(pen, ramp('f6ead0 → e0c890'), 5, 67), 2);
  line(pen, 'M5 12L38 32L60 5', 1.6, 'rgba(110,70,36,0.6)');
  inked(
    pen,
    'M26 9.4L40 7.6L47 52.8L33 54.6Z',
    downwards(pen, ramp('cf4a34 → 93261a'), 8, 54),
    1.5,
  );
  // The seal comes last and sits where the folds of the flap meet, at 38, 32, so it hides their
  // point.
  disc(pen, 37, 31, 12, INK);
  disc(pen, 37, 31, 10.4, outwards(pen, ramp('e98a5c → 9c3a22'), 34, 27, 14));
  write(pen, '封', 37, 31.5, 14, '#5f140f');
});

/** Goods that came with a letter, tied up in silk. */
const parcel = picture(72, 64, (pen) => {
  const box = new Path2D('M9 27C9 20 15 18 22 18H50C58 18 63 20 63 27L60 54C50 60 22 60 12 54Z');
  shadowed(pen, 3, 2, () => inked(pen, box, '#3a2416', 0));
  inked(pen, box, downwards(pen, ramp('5fa08c → 2f6a5c 55 % → 1c4640'), 18, 58), 2);
  inked(pen, 'M30 18H42L44 58H28Z', downwards(pen, ramp('ffe9a0 → d99a3c'), 18, 58), 1.4);
  inked(pen, 'M36 20C24 2 8 8 14 18C20 24 30 22 36 20Z', '#f0c05a', 1.8);
  inked(pen, 'M36 20C48 2 64 8 58 18C52 24 42 22 36 20Z', '#f0c05a', 1.8);
  // Both loops of the bow begin and end at 36, 20; the knot covers that spot and must follow them.
  disc(pen, 36, 19, 6, INK);
  disc(pen, 36, 19, 4.4, '#c23f2c');
});

/** Messengers for writers without a known face. */
const SENDERS = {
  court: 'fair purple robe guan soft goatee',
  scout: 'tan red mail band steel stubble',
  lord: 'light teal robe bun moustache',
} as const;
/**
 * The cast hides unknown names from the compiler: only court, scout and lord have a look, and for
 * others `lookOf` is given undefined.
 */
const sender = (who: string) => headPicture(lookOf(SENDERS[who as keyof typeof SENDERS]));

export default { desk, sheet, letter, parcel, sender };
