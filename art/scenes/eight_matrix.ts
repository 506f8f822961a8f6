/*
 * Paints a round board of eight trigrams, its parts once they are lit, a ring of signs to turn
 * round it, and the river bank behind. Board and lit parts build their fields with the same
 * function from the same radii, gaps and angles, so a lit part has the outline of the dark field
 * it covers. Fields are drawn in the uppermost eighth, round the centre of the disc; the board
 * turns the pen to reach the others. A change to the ring's measures therefore affects board, cell
 * and trigram at once.
 */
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
  veil,
} from '../brush';
import type { Drawing } from '../Drawing';
import { dice } from '../dice';
import { GOLD_EDGE } from '../palette';
import { downwards, faint, outwards, type Ramp, ramp } from '../ramp';
import { type MountainTones, paintMassifs, paintMist } from '../world/mountains';

const DIM = '#8a7a52';
const LIT = ramp('fffbe0 → ffd978 50 % → f09a34');
const EIGHTH = Math.PI / 4;

/**
 * Trigrams clockwise from above, each with its three lines from the middle outwards: 1 for whole, 0
 * for broken.
 */
const TRIGRAMS = ['111', '011', '010', '001', '000', '100', '101', '110'];

/** The trigram's lines round a point, the innermost below. */
function trigramPath(lines: string, size: number): Path2D {
  // All measures follow from half the width. For size 27 a line is 6.5 thick, the rows are 12.4
  // apart, and a broken line leaves 5.4 free on either side of the middle.
  const [half, thick, step, gap] = [size, size * 0.24, size * 0.46, size * 0.2];
  const path = new Path2D();
  for (const [row, kind] of [...lines].entries()) {
    // The first row gets the greatest y and so lies lowest, which is nearest the centre when the
    // sign stands above it.
    const y = (1 - row) * step - thick / 2;
    if (kind === '1') path.rect(-half, y, 2 * half, thick);
    else for (const left of [-half, gap]) path.rect(left, y, half - gap, thick);
  }
  return path;
}

/** A part of a ring, in the middle above the centre of the disc. */
function sector(inner: number, outer: number, from: number, to: number): Path2D {
  // Canvas angles start at the right, so a quarter turn is taken off to make 0 point upwards. The
  // inner arc runs backwards to close the shape as a band.
  const path = new Path2D();
  path.arc(0, 0, outer, from - Math.PI / 2, to - Math.PI / 2);
  path.arc(0, 0, inner, to - Math.PI / 2, from - Math.PI / 2, true);
  path.closePath();
  return path;
}

const RING = { inner: 104, middle: 186, outer: 262 };
/**
 * An angle in radians, so the gap widens outwards: 0.014 is 3.7 at radius 262 but 1.5 at 104. The
 * inner fields take 1.6 times as much at their outer sides.
 */
const GAP = 0.014;

/** The two principles; light and dark are the tones of the halves. */
function paintPrinciples(pen: Pen, radius: number, light: string, dark: string): void {
  disc(pen, 0, 0, radius, dark);
  // The light half is the right half of the disc, less a half circle below, plus one that bulges
  // to the left above. It is filled over a full dark disc.
  const half = new Path2D();
  half.arc(0, 0, radius, -Math.PI / 2, Math.PI / 2);
  half.arc(0, radius / 2, radius / 2, Math.PI / 2, -Math.PI / 2, true);
  half.arc(0, -radius / 2, radius / 2, Math.PI / 2, -Math.PI / 2);
  pen.fillStyle = light;
  pen.fill(half);
  disc(pen, 0, -radius / 2, radius * 0.13, light);
  disc(pen, 0, radius / 2, radius * 0.13, dark);
}

/** The board as it lies in the dark: bronze, with everything on it still asleep. */
const board = picture(560, 560, (pen) => {
  pen.translate(280, 280);
  // A full golden disc, of which the next smaller disc leaves a rim: 272 under 266 shows 6, and 98
  // under 93 shows 5.
  const edge = (radius: number) =>
    disc(pen, 0, 0, radius, downwards(pen, GOLD_EDGE, -radius, radius));
  disc(pen, 0, 4, 276, 'rgba(4,8,12,0.6)');
  edge(272);
  disc(pen, 0, 0, 266, outwards(pen, ramp('2c4a48 → 1a302f 60 % → 0e1c1d'), 0, 0, 266));
  for (let eighth = 0; eighth < 8; eighth++) {
    const tone = outwards(pen, ramp('3f5a50 → 2a4440 55 % → 1b3130'), 0, 0, RING.outer);
    const from = -EIGHTH / 2;
    // One outer field for the trigram and two inner ones, left and right of the line through its
    // middle.
    for (const part of [
      sector(RING.middle + 3, RING.outer, from + GAP, -from - GAP),
      sector(RING.inner, RING.middle - 3, from + GAP * 1.6, -GAP),
      sector(RING.inner, RING.middle - 3, GAP, -from - GAP * 1.6),
    ])
      inked(pen, part, tone, 1.6, '#0a1516');
    line(
      pen,
      sector(RING.middle + 7, RING.outer - 5, from + 0.03, -from - 0.03),
      1,
      faint(DIM, 0.6),
    );
    at(pen, 0, -(RING.middle + RING.outer) / 2, 1, () => {
      pen.fillStyle = faint(DIM, 0.85);
      pen.fill(trigramPath(TRIGRAMS[eighth]!, 27));
    });
    // Eight turns make a full circle, so the pen is upright again for the middle of the disc.
    pen.rotate(EIGHTH);
  }
  edge(98);
  disc(pen, 0, 0, 93, '#12201f');
  paintPrinciples(pen, 84, '#5a6a5c', '#182a2a');
});

/** Bright half of a trigram, left of the line that runs upwards from the middle. */
const cell = picture(104, 116, (pen) => {
  // The centre of the disc lies below this small picture, at 88, 202. The field ends about 20 from
  // its upper and left edges, which leaves room for the glow.
  pen.translate(88, 16 + RING.middle);
  const shape = sector(RING.inner, RING.middle - 3, -EIGHTH / 2 + GAP * 1.6, -GAP);
  pen.shadowColor = '#ffb23c';
  // Canvas does not scale a shadow's blur with the pen, so it is multiplied by the pen's scale
  // here. The matrix gives that scale directly only while the pen is not turned.
  pen.shadowBlur = 14 * pen.getTransform().a;
  inked(pen, shape, outwards(pen, ramp('fff6c4 50 % → ffc956 75 % → ee8426'), 0, 0, 190), 0);
  pen.shadowBlur = 0;
  line(pen, shape, 2, '#fff8d8');
});

/** A trigram that is awake. */
const trigram = (number: string) =>
  picture(200, 96, (pen) => {
    // The centre of the disc is at y = 272, so the sign, 224 above it, comes to the middle of the
    // picture.
    pen.translate(100, 48 + (RING.middle + RING.outer) / 2);
    const shape = sector(RING.middle + 3, RING.outer, -EIGHTH / 2 + GAP, EIGHTH / 2 - GAP);
    const tone = outwards(pen, ramp('a83420 66 % → d8552c 84 % → 8d2419'), 0, 0, 264);
    inked(pen, shape, tone, 2.4, '#ffdf8a');
    pen.translate(0, -(RING.middle + RING.outer) / 2);
    glow(pen, 0, 0, 62, 0.7, '#ffb040');
    pen.fillStyle = downwards(pen, LIT, -20, 20);
    // The number counts clockwise from above and must be 0 to 7; any other finds no lines, and the
    // path cannot be built.
    pen.fill(trigramPath(TRIGRAMS[Number(number)]!, 27));
  });

/** The whole, once all trigrams are awake. */
const whole = picture(260, 260, (pen) => {
  // With radius 95 it covers the board's dark middle of 93, yet leaves 3 of the golden rim of 98.
  pen.translate(130, 130);
  glow(pen, 0, 0, 128, 0.9, '#ffc24e');
  disc(pen, 0, 0, 95, downwards(pen, GOLD_EDGE, -95, 95));
  paintPrinciples(pen, 88, '#fff3c4', '#b8382a');
});

/** Sixty-four signs on a ring that turns round the board. */
const signs = picture(680, 680, (pen) => {
  pen.translate(340, 340);
  for (const radius of [296, 332]) line(pen, oval(0, 0, radius), 1.6, faint('#f2c97a', 0.7));
  pen.fillStyle = faint('#f6d78d', 0.85);
  for (let sign = 0; sign < 64; sign++) {
    // Six binary digits, padded so that small numbers keep all their lines. Sign 5 is 000101: 000
    // goes to the outer place and 101 to the inner one.
    const lines = sign.toString(2).padStart(6, '0');
    at(pen, 0, -321, 1, () => pen.fill(trigramPath(lines.slice(0, 3), 8)));
    at(pen, 0, -308, 1, () => pen.fill(trigramPath(lines.slice(3), 8)));
    pen.rotate(Math.PI / 32);
  }
});

/** Wheel with a lower density, as it is never shown close. */
const wheel: Drawing = { ...signs, density: 0.9 };

/**
 * The slope fades to nothing at its foot, so the hills need no lower edge.
 */
const HILLS: MountainTones = {
  slope: ramp('1c3c48 → 16303af2 50 % → 0e202800'),
  ridge: faint('#f2d58c', 0.5),
  strokes: ['rgba(4,14,20,0.4)', 'rgba(160,210,210,0.14)'],
};

/** A standing stone with moss on its shoulder, its foot at 0. */
function paintStone(pen: Pen, seed: string): void {
  // The seed settles the proportions. With left -20, right 20 and top -80, the stone peaks at 6,
  // -88, as its right shoulder is 8 higher.
  const { between } = dice(seed);
  const [left, right, top] = [between(-24, -18), between(17, 25), between(-96, -74)];
  const stone = `M${left} 0L${left + 5} ${top * 0.6}L${left + 12} ${top}L${right - 14} ${top - 8}L${right - 3} ${top * 0.5}L${right} 0Z`;
  pen.fillStyle = 'rgba(4,12,16,0.55)';
  pen.fill(oval(8, 2, 38, 8));
  inked(pen, stone, downwards(pen, ramp('8a9a8c → 52685f 45 % → 263a3a'), top, 0), 2.4, '#0c1a1c');
  // Shade and moss are larger than the stone and must be held within its outline.
  inside(pen, stone, () => {
    rect(pen, 4, top - 12, 40, 120, 'rgba(8,20,24,0.4)');
    disc(pen, left + 12, top, 17, 'rgba(120,160,96,0.5)');
  });
  line(
    pen,
    `M${left + 12} ${top * 0.7}L${left + 17} ${top * 0.45}L${left + 12} ${top * 0.3}`,
    1.6,
    '#1c302f',
  );
}

/** The stones of the eight gates on the bank of the river, at night. */
const bank = screenPicture((pen) => {
  const sky: Ramp = ramp('0a1a2a → 123a48 38 % → 3a6a64 62 % → 1c3a3a 66 % → 081618');
  veil(pen, downwards(pen, sky, 40, 720));
  const { between } = dice('night');
  // Every fourth star is warm in tone. The stars reach down to y = 380 and come before the hills,
  // which cover some of them.
  for (let star = 0; star < 220; star++) {
    const tone = faint(star % 4 ? '#d8f0ff' : '#ffe9b0', between(0.2, 0.9));
    disc(pen, between(SCREEN.left, 1440), between(-90, 380), between(0.5, 1.5), tone);
  }
  paintMassifs(pen, HILLS, [
    [-40, 470, 260, 250],
    [300, 470, 180, 130],
    [1010, 470, 200, 150],
    [1330, 470, 260, 280],
  ]);
  paintMist(pen, 640, 470, 900, 40, 0.32);
  glow(pen, 660, 360, 480, 0.5, '#3f8f86');
  // The stones leave the middle free, between x = 330 and 940. Each x also serves as the seed, so
  // moving a stone sideways gives it another shape, and two with the same x would look alike.
  for (const [x, y, scale] of [
    [-90, 520, 0.8],
    [40, 498, 0.6],
    [1120, 500, 0.62],
    [1230, 516, 0.78],
    [1360, 540, 0.95],
    [-20, 590, 1.25],
    [330, 560, 0.9],
    [1000, 566, 0.95],
    [1180, 620, 1.4],
    [1350, 690, 1.8],
    [300, 690, 1.6],
    [940, 704, 1.7],
  ] as const)
    at(pen, x, y, scale, () => paintStone(pen, `${x}`));
  paintMist(pen, 640, 690, 1000, 44, 0.18);
  // Clear up to 430 from the middle, then darker towards the corners, over stones and mist alike.
  veil(pen, outwards(pen, ramp('04101400 → 04101400 50 % → 041014b8'), 660, 340, 860));
});

export default { board, cell, trigram, whole, wheel, bank };
