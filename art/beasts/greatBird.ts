/*
 * Paints a large bird from a record of colour ramps, a head and a kind of tail. The wings, the
 * tail and the ruff are built from one feather routine, which is given a root, a direction in
 * degrees and a length, while the trunk and the head are fixed outlines. All parts share one
 * coordinate system round the breast and hide each other's roots, so they must be painted from
 * back to front: tail, wings, trunk, head, ruff.
 */
import { at, inked, inside, line, oval, type Pen } from '../brush';
import { paintShape, paintTile } from '../paintShape';
import { INK } from '../palette';
import { downwards, type Ramp, ramp } from '../ramp';
import { type Joint, smooth } from './body';

/** A bird with spread wings, seen from the front, its head turned to the left. */
interface GreatBird {
  /**
   * Colours from the root to the tip: the long feathers of the wings, those that cover them, and
   * the small ones on top.
   */
  feathers: readonly [Ramp, Ramp, Ramp];
  /**
   * Spread from the top of the trunk at y -50 to its lower end at y 56.
   */
  breast: Ramp;
  head: string;
  /** Tail: a fan, or long plumes that end in an eye. */
  tail: 'fan' | 'plumes';
  legs: string;
}

/**
 * The keys are also the kinds that paintGreatBird accepts and the keys that BIRDS must have, so a
 * head added here does not compile until BIRDS has a record for it. Coordinates are those of the
 * whole bird, since the head is painted without a shift.
 */
const HEADS = {
  vermilion:
    'F #ffd45e 1.8 M-2 -88C-6 -112 -26 -128 -40 -128C-32 -120 -26 -110 -24 -98ZM4 -88C8 -114 -4 -136 -18 -146C-14 -132 -16 -116 -16 -98ZM8 -84C20 -106 18 -130 10 -144C8 -128 0 -112 -8 -96Z ; F #e8452c 2.4 M16 -40C22 -62 18 -86 0 -92C-18 -96 -30 -86 -31 -74C-28 -62 -20 -58 -14 -54C-16 -46 -18 -42 -20 -36Z ; F #ffb84a 0 M-6 -86C-18 -88 -26 -82 -27 -74C-20 -78 -10 -76 -4 -66C2 -72 2 -82 -6 -86Z ; F #ffd76a 1.8 M-28 -80C-40 -80 -50 -72 -52 -60C-44 -66 -36 -66 -26 -66Z ; L #7a2418 1.4 M-50 -63C-42 -70 -34 -72 -27 -72 ; F #fff6d8 1.4 M-20 -80C-14 -84 -8 -82 -5 -77C-10 -73 -16 -73 -20 -76Z ; C #24120c 0 -13 -78 2.2',
  golden:
    'F #f6efd8 2.4 M26 -34C34 -64 24 -94 2 -100C-18 -104 -32 -94 -34 -80C-32 -66 -24 -60 -18 -56C-22 -48 -26 -42 -30 -34Z ; F #d8c08a 0 M26 -36C33 -62 24 -90 6 -98C16 -84 14 -62 2 -36Z ; L #a07a3a 1.5 M18 -82L10 -72M24 -66L14 -58M24 -50L12 -44M6 -60L0 -50M-6 -52L-10 -42 ; F #f2b23c 2.2 M-30 -88C-46 -90 -60 -80 -62 -62C-61 -54 -57 -50 -54 -48C-54 -58 -48 -64 -40 -64C-34 -64 -30 -66 -27 -70Z ; L #7a4a1c 1.6 M-56 -66C-48 -72 -38 -72 -29 -73 ; F #4a2c18 1.6 M-30 -92C-20 -98 -8 -96 0 -88L-4 -84C-12 -88 -22 -88 -30 -84Z ; F #ffe27a 1.4 M-22 -85C-16 -88 -10 -86 -7 -81C-12 -78 -19 -79 -22 -85Z ; C #24120c 0 -14 -83 2.3',
};

const BIRDS: Readonly<Record<keyof typeof HEADS, GreatBird>> = {
  vermilion: {
    feathers: [
      ramp('8e1c18 → d8382a 45 % → ffb23e 82 % → fff0a0'),
      ramp('b8281e → f0643a 60 % → ffd06a'),
      ramp('d8402a → ff9a4a'),
    ],
    breast: ramp('f0643a → d8382a 50 % → 9a1e18'),
    head: HEADS.vermilion,
    tail: 'plumes',
    legs: '#e0a24c',
  },
  golden: {
    feathers: [
      ramp('6a4018 → b8802c 45 % → f2c860 84 % → fff4c8'),
      ramp('8a5a24 → dca440 60 % → ffe9a0'),
      ramp('c08a34 → f6d78d'),
    ],
    breast: ramp('f6efd8 → e2c078 45 % → a06a2a'),
    head: HEADS.golden,
    tail: 'fan',
    legs: '#f2b23c',
  },
};

/**
 * One degree in radians: multiply to get radians, divide to get degrees. The plumes of the tail
 * need both.
 */
const RADIAN = Math.PI / 180;

/** Paints a feather from its root, rotated by a number of degrees clockwise from above. */
function paintFeather(
  pen: Pen,
  [x, y]: readonly [number, number],
  turn: number,
  length: number,
  width: number,
  tone: Ramp,
): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(turn * RADIAN);
  // The root is at 0, 0 with a quill of 6 behind it, the tip at -length and a little to the right,
  // so the blade is lopsided. The ramp runs from 6 up to -length, which puts its first colour at
  // the root.
  const blade = `M0 6C${-width} ${-length * 0.2} ${-width * 0.9} ${-length * 0.8} ${width * 0.2} ${-length}C${width} ${-length * 0.8} ${width} ${-length * 0.24} 0 6Z`;
  inked(pen, blade, downwards(pen, tone, 6, -length), 1.9);
  line(
    pen,
    `M0 0Q${-width * 0.1} ${-length * 0.5} ${width * 0.12} ${-length * 0.86}`,
    1.1,
    '#3a140c66',
  );
  pen.restore();
}

/**
 * The range may fall as well as rise: from 168 to 118, part 0.4 gives 148. The part is not limited
 * to 0 to 1.
 */
const between = (from: number, to: number, part: number) => from + (to - from) * part;

/** The right wing; the left one is its mirror. From the shoulder it rises to its bend, and falls in long feathers. */
function paintWing(pen: Pen, { feathers: [long, covering, small] }: GreatBird): void {
  // Point on the bone of the wing, from the shoulder at 0 to the bend at 1. The power below 1
  // lifts it early and makes an arch: half way it is at 44, -39, where a straight line would be at
  // y -36.
  const arm = (part: number) => [between(14, 74, part), between(-14, -58, part ** 0.8)] as const;
  for (let index = 0; index < 6; index++) {
    const part = index / 5;
    paintFeather(pen, arm(part * 0.9), between(168, 118, part), between(58, 84, part), 9, long);
  }
  // The outer feathers all spring from the bend and turn from 112 degrees, a little below level,
  // to 14, almost upright. The sine peaks at a part of 0.6, so the longest, 104, stand past the
  // middle of the fan, and the last has about 95.
  for (let index = 0; index < 9; index++) {
    const part = index / 8;
    paintFeather(
      pen,
      arm(1),
      between(112, 14, part),
      between(86, 104, Math.sin(part * 2.6)),
      9.5,
      long,
    );
  }
  // The root reaches the bend at two thirds of the row, so the last four feathers fan out from
  // there. The row is painted after the long feathers to cover their roots, as the small ones then
  // cover these.
  for (let index = 0; index < 11; index++) {
    const part = index / 10;
    const root = arm(Math.min(1, part * 1.5));
    paintFeather(pen, root, between(165, 24, part), between(36, 50, part), 8, covering);
  }
  for (let index = 0; index < 10; index++) {
    const part = index / 9;
    paintFeather(pen, arm(part), between(160, 66, part), 22, 7, small);
  }
}

const PLUMES: readonly (readonly Joint[])[] = [
  [
    [-4, 44, 9],
    [-34, 78, 8],
    [-74, 92, 7],
    [-112, 76, 5],
    [-124, 48, 3],
  ],
  [
    [4, 44, 9],
    [34, 80, 8],
    [78, 96, 7],
    [116, 82, 5],
    [130, 56, 3],
  ],
  [
    [-2, 46, 9],
    [-16, 88, 8],
    [-48, 118, 6],
    [-86, 126, 4],
  ],
  [
    [2, 46, 9],
    [18, 90, 8],
    [50, 120, 6],
    [90, 128, 4],
  ],
  [
    [0, 46, 10],
    [4, 88, 8],
    [-4, 122, 6],
    [2, 150, 4],
  ],
];

function paintTail(pen: Pen, { tail, feathers: [long, covering] }: GreatBird): void {
  // The outer pairs come first, so that the middle feather ends on top. Adding 180 turns them
  // downwards; their roots at y 36 disappear under the trunk, which reaches y 56.
  if (tail === 'fan') {
    for (const turn of [-40, 40, -28, 28, -15, 15, 0])
      paintFeather(pen, [turn / 8, 36], 180 + turn, 82, 11, long);
    return;
  }
  for (const joints of PLUMES) {
    const ribbon = smooth(joints, 2);
    // The whole ribbon is painted in ink, 2 larger, before any of its colour. With both tones laid
    // down disc by disc, ink rings would show all along the plume instead of one contour.
    for (const [grow, tone] of [
      [2, INK],
      [0, '#e8452c'],
    ] as const) {
      for (const [x, y, size] of ribbon) inked(pen, oval(x, y, size + grow), tone, 0);
    }
    line(pen, new Path2D(`M${ribbon.map(([x, y]) => `${x} ${y}`).join('L')}`), 2.4, '#ffc45a');
    const [x, y] = joints.at(-1)!;
    // A point some way back gives a steadier direction than the last neighbour would. The ribbon
    // must have at least eight points, or there is nothing to take apart here.
    const [fromX, fromY] = ribbon.at(-8)!;
    // atan2 counts from the right, paintFeather from above, hence the 90: a plume that ends
    // running to the right gives 0 + 90, a feather that points right.
    const turn = 90 + Math.atan2(y - fromY, x - fromX) / RADIAN;
    paintFeather(pen, [x, y], turn, 34, 13, covering);
    // The eye lies 15 along the feather. The pen is back in the bird's coordinates by now, so the
    // turn is worked out by hand: at 90 degrees it lands at x + 15, y.
    inked(
      pen,
      oval(x + 15 * Math.sin(turn * RADIAN), y - 15 * Math.cos(turn * RADIAN), 5.4),
      '#2f8f88',
      1.6,
    );
  }
}

function paintTrunk(pen: Pen, { breast, legs }: GreatBird): void {
  const claw = `L ${INK} 7 M-12 42L-16 62M-16 62L-26 70M-16 62L-15 74M-16 62L-6 69 ; L ${legs} 4 M-12 42L-16 62M-16 62L-26 70M-16 62L-15 74M-16 62L-6 69`;
  paintShape(pen, claw);
  at(pen, 0, 0, -1, () => paintShape(pen, claw));
  const trunk =
    'M0 -50C-24 -48 -36 -24 -33 2C-30 26 -16 50 0 56C16 50 30 26 33 2C36 -24 24 -48 0 -50Z';
  inked(pen, trunk, downwards(pen, breast, -50, 56), 2.4);
  inside(pen, trunk, () => {
    // Needs no reset, because `inside` restores the pen after its work.
    pen.globalAlpha = 0.42;
    paintTile(pen, 'tile.scale', { left: -36, top: -52, right: 36, bottom: 58 });
  });
}

/** Small feathers where the neck grows out of the breast. */
function paintRuff(pen: Pen, { feathers: [, , small] }: GreatBird): void {
  for (const [x, turn] of [
    [-20, 206],
    [20, 154],
    [-11, 192],
    [11, 168],
    [0, 180],
  ] as const)
    paintFeather(pen, [x, -42], turn, 27, 9, small);
}

/** About 280 wide and 300 high, the middle of its breast at 0, 0. */
export function paintGreatBird(pen: Pen, kind: keyof typeof HEADS): void {
  const bird = BIRDS[kind];
  pen.save();
  pen.lineCap = 'round';
  paintTail(pen, bird);
  paintWing(pen, bird);
  // The mirror makes both wings exact counterparts, so a change to paintWing shows on both sides.
  at(pen, 0, 0, -1, () => paintWing(pen, bird));
  paintTrunk(pen, bird);
  paintShape(pen, bird.head);
  // Comes after the head, because these feathers start at y -42 and must lie over the lower end of
  // the neck.
  paintRuff(pen, bird);
  pen.restore();
}
