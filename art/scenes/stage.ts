/*
 * Paints a terrace of two floors before a rising sun and, as separate pictures, the parts that go
 * with it: banner, plinth, light, furled standard and drum. The numbers in UPPER and LOWER drive
 * both the floors and the carpet, so a change there keeps them fitting together. MIDDLE is the
 * axis of stage, sun and carpet and isn't the middle of the picture. Many thin shapes are stroked
 * twice, first wide in ink and then narrower in colour, which gives them an outline.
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
  softLight,
  writeEdged,
} from '../brush';
import { dice } from '../dice';
import { paintPlatform } from '../land/platform';
import { GOLD_EDGE, INK, SILK } from '../palette';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { clothOf } from '../world/cloth';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

const [WIDTH, HEIGHT] = [1232, 576];
/** Height of the additional sky above 0. */
const SKY = 50;
/** The middle of the stage, and how far its upper and its lower floor reach. */
const MIDDLE = 462;
/**
 * Here `back` and `half` are half widths at the rear and the front edge, and `foot` is where the
 * wall ends. The foot of this floor equals the top of the lower one, 354; change both together, or
 * a gap opens between them.
 */
const UPPER = { top: 276, front: 326, back: 398, half: 424, foot: 354 } as const;
const LOWER = { top: 354, front: 528, back: 446, half: 500, foot: 580 } as const;

/**
 * Takes the keys of UPPER but widens the values to number. The literal types that `as const` gives
 * would shut out LOWER.
 */
type Floor = Record<keyof typeof UPPER, number>;

/** A floor of slabs with its wall below. */
function paintFloor(pen: Pen, { top, front, back, half, foot }: Floor): void {
  const face = `M${MIDDLE - half} ${front}H${MIDDLE + half}V${foot}H${MIDDLE - half}Z`;
  inked(pen, face, downwards(pen, ramp('cdb98c → a88f66 50 % → 7a6144'), front, foot), 2.4);
  const slabs = `M${MIDDLE - back} ${top}H${MIDDLE + back}L${MIDDLE + half} ${front}H${MIDDLE - half}Z`;
  inked(pen, slabs, downwards(pen, ramp('e9dab0 → f4e8c6 60 % → dcc796'), top, front), 2.4);
  // The cross joints run over the full width of the picture, and the clip trims them to the
  // slanting sides.
  inside(pen, slabs, () => {
    let joints = '';
    // Seventeen lines make sixteen slabs. Each line goes from a share of the rear width to the
    // same share of the front width, so they spread towards the viewer.
    for (let slab = -8; slab <= 8; slab++) {
      joints += `M${MIDDLE + (slab * back) / 8} ${top}L${MIDDLE + (slab * half) / 8} ${front}`;
    }
    // Gives joints at 24, 50 and 76 % of the depth; the next step, 1.02, ends the loop.
    for (let part = 0.24; part < 1; part += 0.26)
      joints += `M0 ${top + (front - top) * part}H${WIDTH}`;
    line(pen, joints, 1.3, 'rgba(120,88,48,0.32)');
  });
  line(pen, `M${MIDDLE - half} ${front + 1}H${MIDDLE + half}`, 7, INK);
  line(pen, `M${MIDDLE - half} ${front + 1}H${MIDDLE + half}`, 4, '#b8382a');
  line(pen, `M${MIDDLE - half} ${front - 1}H${MIDDLE + half}`, 1.2, '#f0c878');
}

/** The red carpet runs down over both floors. */
function paintCarpet(pen: Pen): void {
  for (const { top, front, foot, half, back } of [UPPER, LOWER]) {
    // The carpet takes the same share of both widths, so its edges follow the slant of the slab
    // joints. On the upper floor it widens from about 64 to 68 on either side of the middle, then
    // hangs straight down to the foot.
    const [far, near] = [0.16 * back, 0.16 * half];
    const cloth = `M${MIDDLE - far} ${top}H${MIDDLE + far}L${MIDDLE + near} ${front}V${foot}H${MIDDLE - near}V${front}Z`;
    inked(pen, cloth, downwards(pen, ramp('b8402c → a2301f 60 % → 6d1a12'), top, foot), 2);
    const hem = (inset: number) =>
      `M${MIDDLE - far + inset} ${top}L${MIDDLE - near + inset} ${front}V${foot}M${MIDDLE + far - inset} ${top}L${MIDDLE + near - inset} ${front}V${foot}`;
    line(pen, hem(7), 3.4, '#e9bd69');
    line(pen, hem(12), 1.2, 'rgba(255,226,160,0.6)');
    line(pen, `M${MIDDLE - near} ${front}H${MIDDLE + near}`, 1.6, 'rgba(60,10,6,0.6)');
  }
}

/** The standard of the army, 250 high, its foot at 0, 0. */
function paintStandard(pen: Pen, letter: string, colour: string): void {
  for (const [width, tone] of [
    [8, INK],
    [4.6, '#9a5c34'],
  ] as const) {
    line(pen, 'M0 0V-232M-10-214H74', width, tone);
  }
  inked(pen, 'M-6-230L0-254L6-230L0-222Z', downwards(pen, GOLD_EDGE, -254, -222), 2);
  const cloth = 'M4-211H70C76-170 66-124 72-70L55-82L38-64L21-82L4-68Z';
  inked(pen, cloth, downwards(pen, clothOf(colour, 0.2), -211, -64), 2.4);
  line(pen, 'M10-205H64C69-168 60-124 65-84M10-205V-80', 2, '#e9bf6b');
  // A translucent fold without an outline. It lies on the cloth but under the letter, which
  // therefore stays clear.
  inked(
    pen,
    'M26-209C34-180 24-130 30-76L21-82L15-76C17-120 24-170 18-209Z',
    'rgba(12,10,8,0.2)',
    0,
  );
  writeEdged(pen, letter, 38, -150, 44, '#fbeecb', 5);
}

/** A terrace of two floors before the rising sun: advisers stand above, generals below. */
const terrace = picture(WIDTH, SKY + HEIGHT, (pen) => {
  pen.translate(0, SKY);
  rect(pen, 0, -SKY, WIDTH, SKY + HEIGHT, downwards(pen, SILK, -SKY, 330));
  glow(pen, MIDDLE, 158, 260, 0.6, '#ffe7b0');
  // The disc spans y 20 to 296, exactly the reach of its gradient. The hills come afterwards and
  // hide its lower part.
  disc(pen, MIDDLE, 158, 138, downwards(pen, ramp('cf4329 → de7048 60 % → eeb486'), 20, 296));
  paintMassifs(pen, FAR, [
    [90, 300, 190, 150],
    [300, 300, 150, 90],
    [640, 300, 160, 100],
    [860, 300, 210, 160],
    [1120, 300, 180, 120],
  ]);
  paintMist(pen, MIDDLE, 296, 760, 46, 0.9);
  paintMassifs(pen, NEAR, [
    [10, 330, 120, 110],
    [960, 330, 150, 120],
  ]);
  paintMist(pen, MIDDLE, 322, 800, 34, 0.9);
  paintCloud(pen, 250, 190, 0.5);
  paintCloud(pen, 690, 206, 0.55);
  rect(pen, 0, 326, WIDTH, 260, downwards(pen, ramp('d8c894 → bda96e → 98834e'), 326, HEIGHT));
  for (const [x, letter, colour, size] of [
    [30, '帅', '#3e7152', 1],
    [818, '将', '#3c5f86', 1],
  ] as const) {
    // Both standards have their feet at y 320 and must come before the floors. At x 818 the upper
    // floor begins at y 276 and hides the lowest 44 of the pole, so it seems to stand behind the
    // terrace.
    at(pen, x, 320, size, () => paintStandard(pen, letter, colour));
  }
  paintFloor(pen, UPPER);
  paintFloor(pen, LOWER);
  // Needs both floors to be finished, as it runs over the edge of each.
  paintCarpet(pen);
  softLight(pen, MIDDLE, 420, 420, 0.2, '#fff2cc');
});

/** Banner in the sky with one of the best generals; his head lies at (56, 58). */
const banner = picture(112, 150, (pen) => {
  line(pen, 'M4 10H108', 8, INK);
  line(pen, 'M4 10H108', 4.6, '#c98f45');
  for (const x of [4, 108]) disc(pen, x, 10, 5, '#e9bd69');
  const cloth = 'M10 12H102V126L79 140L56 128L33 140L10 126Z';
  // The cloth ends in two points at x 33 and 79 with a notch between them at 56. Only rod and
  // cloth are painted here, and the middle stays free.
  inked(pen, cloth, downwards(pen, ramp('b03a28 → 8d2419 50 % → 5f140f'), 12, 140), 2.4);
  line(pen, 'M16 17H96V122L79 132L56 120L33 132L16 122Z', 1.8, '#e9bd69');
});

/** The plinth of a post: 112 wide, its middle at (60, 22). */
const plinth = (state: 'free' | 'held') =>
  picture(120, 52, (pen) => {
    // The state changes nothing but the colour of the top, which is brighter when held, so both
    // plinths fill the same place.
    const top = ramp(state === 'free' ? 'd9caa2 → bfa978' : 'fff0c8 → e2c98e');
    paintPlatform(pen, {
      x: 60,
      y: 21,
      halfWidth: 53,
      halfDepth: 16,
      height: 10,
      top,
      ring: [6, 4],
    });
  });

/** The light of his quality behind who stands on a post, in the colour of its node. */
const light = picture(120, 180, (pen) => {
  // Stretches the circle and its gradient together: radius 58 round (60, 60) becomes an oval 58
  // wide and 87 high to each side of (60, 90), the middle of the picture.
  pen.scale(1, 1.5);
  disc(pen, 60, 60, 58, outwards(pen, ramp('ffffffd0 → ffffff90 45 % → ffffff00'), 60, 60, 58));
});

/** A furled standard waits where the next post will be. */
const furled = picture(60, 150, (pen) => {
  line(pen, 'M30 146V14', 7, INK);
  line(pen, 'M30 146V14', 4, '#9a5c34');
  inked(pen, 'M24 18L30 2L36 18L30 26Z', downwards(pen, GOLD_EDGE, 2, 26), 1.8);
  const cloth = 'M25 28C14 50 18 84 23 112H38C44 84 46 50 35 28Z';
  inked(pen, cloth, sideways(pen, clothOf('#8d7a5c', 0.2), 14, 46), 2.2);
  line(pen, 'M30 32C25 60 27 84 30 108M36 40C38 66 37 84 35 106', 1.4, faint(INK, 0.4));
  // Three ties hold the cloth; each sags by a curve and is a little wider than the cloth, so that
  // it seems to go round it.
  for (const y of [46, 72, 96]) {
    line(pen, `M18 ${y}Q31 ${y + 7} 44 ${y}`, 5.4, INK);
    line(pen, `M18 ${y}Q31 ${y + 7} 44 ${y}`, 3, '#c24a34');
  }
});

/** The great drum that closes a row. */
const drum = picture(120, 132, (pen) => {
  pen.fillStyle = 'rgba(50,30,16,0.32)';
  pen.fill(oval(62, 120, 50, 9));
  for (const [width, tone] of [
    [11, INK],
    [7, '#7a2a1d'],
  ] as const) {
    line(pen, 'M24 120L44 74M98 120L78 74M30 106H92', width, tone);
  }
  const body = sideways(pen, ramp('d0604a → a23b2c 45 % → 5c1c14'), 20, 112);
  // The rear oval lies 14 to the right of the front one, and what remains visible of it is the
  // side of the barrel.
  inked(pen, oval(70, 56, 42, 46), body, 2.6);
  inked(pen, oval(56, 56, 42, 46), '#8d2419', 2.6);
  inked(pen, oval(56, 56, 36, 40), downwards(pen, ramp('fbf0cf → e6cf98'), 16, 96), 2);
  const { between } = dice('drum');
  for (let nail = 0; nail < 22; nail++) {
    // Steps of π / 11 put 22 nails round one full turn, each off by at most 0.02 so that they look
    // set by hand. Their radii, 39 and 43, lie halfway between the skin's 36 and 40 and the rim's
    // 42 and 46.
    const angle = (nail / 11) * Math.PI + between(-0.02, 0.02);
    disc(pen, 56 + 39 * Math.cos(angle), 56 + 43 * Math.sin(angle), 1.9, '#f0c878');
  }
  writeEdged(pen, '令', 56, 57, 42, '#b8382a', 3, '#5c1c14');
});

export default { terrace, banner, plinth, light, furled, drum };
