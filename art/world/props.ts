/*
 * Paints the small things that stand about in the world, as pieces with a box and a paint
 * function. Each piece is drawn round its foot at the origin, with y running down, so whatever
 * rises above the ground has negative y. Nothing sorts the parts of a piece: what is painted later
 * covers what came before, so shadows come first and near parts last. Only the field and the pond
 * change with the season. Paint functions leave colours, and partly shifts and scales, on the pen,
 * so the caller has to save and restore it.
 */
import { line } from '../brush';
import { dice } from '../dice';
import { folkFrames } from '../folk';
import { paintShape } from '../paintShape';
import { BRUSH_FONT, GROUND_SHADOW, INK } from '../palette';
import { darker, mix } from '../ramp';
import { clothOf } from './cloth';
import { box, type Piece } from './Piece';
import { ground, paintBlock, type Spot } from './Space';
import type { Season } from './seasons';

type Paint = (pen: CanvasRenderingContext2D, season: Season) => void;
/**
 * The box must enclose all that the paint function draws, because pictures are cut to it with only
 * a narrow margin. Enlarge it along with the drawing.
 */
const piece = (left: number, top: number, right: number, bottom: number, paint: Paint): Piece => ({
  box: box(left, top, right, bottom),
  paint,
});

/**
 * A flat ellipse on the ground, moved a little to the right by default. Call it before anything
 * else is painted, or it darkens the object itself.
 */
function shadow(pen: CanvasRenderingContext2D, width: number, x = 4): void {
  pen.fillStyle = GROUND_SHADOW;
  pen.beginPath();
  pen.ellipse(x, 0, width, width * 0.36, 0, 0, Math.PI * 2);
  pen.fill();
}

/**
 * Fills first and draws the contour on top, so the inner half of the line stays visible. The fill
 * colour and the round joins remain set on the pen afterwards.
 */
function inked(pen: CanvasRenderingContext2D, path: string | Path2D, colour: string, width = 1.2) {
  const shape = typeof path === 'string' ? new Path2D(path) : path;
  pen.lineJoin = 'round';
  pen.fillStyle = colour;
  pen.fill(shape);
  line(pen, shape, width, INK);
}

/** A flag with a letter that tells what is done here. */
export const banner = (letter: string, colour = '#b5402c'): Piece =>
  piece(-8, -70, 28, 6, (pen) => {
    paintShape(pen, 'banner', { c: clothOf(colour) });
    pen.font = `15px ${BRUSH_FONT}`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillStyle = '#fbeecb';
    pen.fillText(letter, 11.6, -40.5);
  });

const STRIPES = 7;

/** A market stall under striped cloth. */
export const stall = (colour: string): Piece =>
  piece(-36, -46, 40, 16, (pen) => {
    shadow(pen, 34, 8);
    const post = (x: number, y: number) =>
      line(
        pen,
        ground.line([
          [x, y],
          [x, y, 25],
        ]),
        1.9,
        '#5b3220',
      );
    // The posts at y -12 are the far ones, so they are painted before the counter and the cloth;
    // the near pair follows at the end.
    post(-18, -12);
    post(18, -12);
    paintBlock(pen, ground, { halfLength: 15, halfDepth: 7, height: 9 }, '#b07a46');
    for (const [x, y, fruit] of [
      [9, 0, '#e0a33a'],
      [13, -2, '#cf3f2a'],
      [-4, 1, '#7fa36a'],
      [2, 0, '#cf3f2a'],
    ] as const) {
      // Height 11 puts the middle of a fruit just above the counter, which is 9 high.
      const [left, top] = ground.at([x, y, 11]);
      pen.fillStyle = fruit;
      pen.beginPath();
      pen.arc(left, top, 2.6, 0, Math.PI * 2);
      pen.fill();
    }
    // Stripe borders run from -20 to 20 along x; the first stripe ends at -20 + 40 / 7, about
    // -14.3. An odd number of stripes gives both outer ones the stall's own colour.
    const at = (stripe: number) => -20 + (40 * stripe) / STRIPES;
    for (let stripe = 0; stripe < STRIPES; stripe++) {
      const [from, to] = [at(stripe), at(stripe + 1)];
      const cloth = stripe % 2 ? '#f2e4bd' : colour;
      pen.fillStyle = cloth;
      // The cloth slopes from height 36 at the back to 23 at the front, where a darker triangle
      // hangs from each stripe.
      pen.fill(ground.face([from, -14, 36], [to, -14, 36], [to, 14, 23], [from, 14, 23]));
      pen.fillStyle = darker(cloth, 0.16);
      pen.fill(ground.face([from, 14, 23], [to, 14, 23], [(from + to) / 2, 14, 17.5]));
    }
    post(-18, 12);
    post(18, 12);
  });

export const haystack: Piece = piece(-14, -22, 18, 6, (pen) => {
  shadow(pen, 14);
  inked(pen, 'M-13 2C-13-12-7-20 0-20S13-12 13 2Q0 5-13 2Z', '#dca645');
  line(pen, 'M-7 0C-7-8-5-13-3-16M0 1V-17M7 0C7-8 5-13 3-16', 1.3, '#f4d487');
});

/** Spears in their rack. */
export const weaponRack: Piece = piece(-18, -38, 22, 5, (pen) => {
  shadow(pen, 17);
  pen.lineCap = 'round';
  for (const x of [-9, -3, 3, 9]) {
    line(pen, `M${x} 0L${x + 1}-27`, 1.6, '#a9774a');
    inked(pen, `M${x - 1.8}-26L${x + 1.2}-36L${x + 3.8}-26Z`, '#e8eeea', 0.9);
  }
  // The frame comes after the spears, so that its rails hold them from the front.
  line(pen, 'M-15 1V-13M15 1V-13M-15-9H15M-15-2H15', 2.4, '#5b3220');
});

/** A soldier's tent. */
export const tent = (colour = '#d9c79a'): Piece =>
  piece(-26, -34, 32, 14, (pen) => {
    shadow(pen, 26, 8);
    const [a, b, top] = [15, 11, 24];
    const peaks: Spot[] = [
      [-a, 0, top],
      [a, 0, top],
    ];
    pen.lineJoin = 'round';
    // Only the two sides that face the viewer are painted: the long one at y = b, and the darker
    // gable at x = a, which carries the entrance.
    inked(pen, ground.face([-a, b], [a, b], peaks[1]!, peaks[0]!), colour);
    inked(pen, ground.face([a, b], [a, -b], peaks[1]!), mix(colour, '#1a1520', 0.3));
    inked(pen, ground.face([a, 3.4], [a, -3.4], [a, 0, 16]), '#3a2418', 0.8);
    line(
      pen,
      ground.line([
        [0, b],
        [0, 0, top],
      ]),
      1,
      darker(colour, 0.25),
    );
    line(pen, ground.line([peaks[1]!, [a, 0, top + 6]]), 1.6, '#5b3220');
    pen.fillStyle = '#b5402c';
    const [x, y] = ground.at([a, 0, top + 7]);
    pen.fill(new Path2D(`M${x} ${y}l9 2.6l-9 2.8Z`));
  });

/** Wares in boxes. */
export const crates: Piece = piece(-20, -26, 22, 12, (pen) => {
  shadow(pen, 20);
  const crate = (x: number, y: number, z: number, half: number, colour: string) => {
    paintBlock(
      pen,
      ground,
      { x, y, z, halfLength: half, halfDepth: half, height: half * 1.7 },
      colour,
    );
    // The diagonal lies on the face at y + half, one of the two visible ones, and uses the same
    // height factor of 1.7 as the block.
    const cross = ground.line([
      [x - half, y + half, z],
      [x + half, y + half, z + half * 1.7],
    ]);
    line(pen, cross, 1, darker(colour, 0.35));
  };
  crate(-6, -5, 0, 6, '#b98a52');
  crate(8, -4, 0, 5, '#a5753f');
  crate(-1, 8, 0, 5.4, '#c2955c');
  // Stands on the first crate, whose top is at 6 * 1.7 = 10.2, and therefore has to come after it.
  crate(-5, -5, 10, 4.4, '#a5753f');
});

/** Jars of wine, sealed with red cloth. */
export const jars: Piece = piece(-18, -18, 20, 7, (pen) => {
  shadow(pen, 17);
  for (const [x, y] of [
    [-8, -4],
    [4, -5],
    [-2, 2],
    [10, 1],
  ] as const) {
    pen.save();
    pen.translate(x, y);
    inked(pen, 'M-4-9C-8-6-6 1-3 1.5H3C6 1 8-6 4-9Z', '#7a4a2c', 1);
    inked(pen, 'M-4.4-9Q0-14 4.4-9Q0-7 -4.4-9Z', '#c23a28', 0.9);
    pen.restore();
  }
});

/** Trunks for the carpenter. */
export const logs: Piece = piece(-24, -16, 24, 12, (pen) => {
  shadow(pen, 22);
  for (const [y, z] of [
    [-6, 3],
    [0, 3],
    [6, 3],
    [-3, 8],
    [3, 8],
  ] as const) {
    pen.lineCap = 'round';
    // A wide dark stroke under a narrower brown one leaves a contour of (7 - 5.2) / 2 = 0.9 on
    // both sides. Trunks go from back to front and from the lower layer to the upper, which rests
    // in the gaps.
    line(
      pen,
      ground.line([
        [-12, y, z],
        [12, y, z],
      ]),
      7,
      INK,
    );
    line(
      pen,
      ground.line([
        [-12, y, z],
        [12, y, z],
      ]),
      5.2,
      '#8a5b36',
    );
    const [x, top] = ground.at([12, y, z]);
    pen.fillStyle = '#e0bb84';
    pen.beginPath();
    pen.arc(x, top, 2.2, 0, Math.PI * 2);
    pen.fill();
  }
});

/** A straw target with arrows. */
export const target: Piece = piece(-17, -30, 16, 5, (pen) => {
  shadow(pen, 11);
  line(pen, 'M-6 1L0-14L6 1', 2.2, '#5b3220');
  // From the largest ring to the smallest, as each one covers the middle of the one before. The
  // factor 0.86 on the width makes the disc look turned aside.
  for (const [radius, colour] of [
    [9.5, '#d9b768'],
    [6.4, '#f3e9d2'],
    [3.4, '#c23a28'],
  ] as const) {
    const ring = new Path2D();
    ring.ellipse(0, -17, radius * 0.86, radius, 0, 0, Math.PI * 2);
    inked(pen, ring, colour, 0.9);
  }
  line(pen, 'M1-18L-12-23M-2-14L-14-17', 1.2, '#5b3220');
});

/** The great drum. */
export const drum: Piece = piece(-16, -32, 20, 6, (pen) => {
  shadow(pen, 15);
  line(pen, 'M-9 2L-6-8M9 2L6-8', 2.6, '#5b3220');
  const hide = new Path2D();
  hide.ellipse(0, -17, 11, 12, 0, 0, Math.PI * 2);
  pen.save();
  // The same ellipse, shifted and red, shows behind the hide as the body of the drum.
  pen.translate(4, -1);
  inked(pen, hide, '#8d2419', 1.4);
  pen.restore();
  inked(pen, hide, '#f0dcae', 1.4);
  line(pen, 'M-5-17A5 6 0 1 1 5-17A5 6 0 1 1 -5-17', 1.6, '#c23a28');
});

/** A furnace with its fire and smoke. */
export const furnace: Piece = piece(-18, -54, 20, 12, (pen) => {
  shadow(pen, 18);
  paintBlock(pen, ground, { halfLength: 9, halfDepth: 9, height: 16 }, '#a58668');
  // The mouth lies on the front face of the lower block, so its y of 9 has to follow that block's
  // halfDepth; likewise the z of the upper block follows the lower one's height.
  const mouth = ground.face([-4, 9, 1], [4, 9, 1], [4, 9, 8], [-4, 9, 8]);
  inked(pen, mouth, '#f08a34', 1.4);
  paintBlock(pen, ground, { halfLength: 4.5, halfDepth: 4.5, z: 16, height: 13 }, '#94765a');
  pen.fillStyle = 'rgba(245,238,220,0.75)';
  for (const [x, y, radius] of [
    [1, -34, 3.4],
    [4, -40, 4.6],
    [9, -46, 5.6],
  ] as const) {
    pen.beginPath();
    pen.arc(x, y, radius, 0, Math.PI * 2);
    pen.fill();
  }
});

/** Lanterns that hang high under eaves, in a row to the lower right. */
export const lanterns = (count: number, height: number, step = 14): Piece =>
  piece(-6, -height - 8, count * step + 6, (count * step) / 2 + 12, (pen) => {
    for (let lantern = 0; lantern < count; lantern++) {
      pen.save();
      // Each lantern hangs half a step lower than the one before, which is the slope of the x axis
      // on the sheet. With height 40 and step 14 they hang at (0, -40), (14, -33) and (28, -26).
      pen.translate(lantern * step, (lantern * step) / 2 - height);
      line(pen, 'M0-7V9', 1, '#e2b45e');
      pen.fillStyle = '#f2b24a';
      pen.fillRect(-2, -4.6, 4, 9);
      inked(pen, 'M-4.4 0A4.4 4 0 1 1 4.4 0A4.4 4 0 1 1 -4.4 0', '#dd4a2c', 0.5);
      pen.restore();
    }
  });

/** A field of half that size: grain, or rice in water. */
export function field(half: number, kind: 'rice' | 'grain'): Piece {
  // On the sheet the square becomes a diamond that reaches 2 * half to the sides but only half up
  // and down. The extra room holds the bank and the tufts of the far corner.
  return piece(-2 * half - 4, -half - 8, 2 * half + 4, half + 3, (pen, season) => {
    const isRice = kind === 'rice';
    const edge = ground.face([-half, -half], [half, -half], [half, half], [-half, half]);
    const [soil, crop] = CROPS[season][kind];
    pen.lineJoin = 'round';
    // Two strokes along the edge make the bank; the soil then covers their inner half, so only the
    // outer half remains.
    line(pen, edge, 6, '#8f7248');
    line(pen, edge, 4, '#cfb27c');
    pen.fillStyle = soil;
    pen.fill(edge);
    line(pen, edge, 0.9, '#8f7248');
    const tufts = new Path2D();
    const step = isRice ? 8.4 : 6.2;
    // Keeps at least 3 free on each side. A rice field of half 40 gets floor(74 / 8.4) = 8, hence
    // 9 by 9 tufts, centred from -33.6 to 33.6.
    const count = Math.floor((2 * half - 6) / step);
    for (let row = 0; row <= count; row++) {
      for (let place = 0; place <= count; place++) {
        const spot = (at: number) => (at - count / 2) * step;
        const [x, y] = ground.at([spot(place), spot(row)]);
        // All tufts are gathered in one path and drawn with a single stroke at the end.
        tufts.addPath(new Path2D(isRice ? RICE : GRAIN), { a: 1, b: 0, c: 0, d: 1, e: x, f: y });
      }
    }
    pen.lineCap = 'round';
    line(pen, tufts, isRice ? 1.5 : 1.7, crop);
  });
}

/**
 * Both tufts are drawn round their own foot, so that the field can place them by a mere shift.
 */
const RICE = 'M0 1V-6M0 0L-3-5M0 0L3-5';
const GRAIN = 'M0 1C0-2 .5-5 2-6.5M-1.6 0C-2-3-2-5-1-6.5';

/** Soil or water, and what grows there. */
const CROPS: Record<Season, Record<'rice' | 'grain', readonly [string, string]>> = {
  spring: { rice: ['#7d9fa0', '#4d8a4a'], grain: ['#cf9f45', '#f0cf7c'] },
  summer: { rice: ['#6f9a86', '#3f7f3c'], grain: ['#a8ac52', '#d2d47c'] },
  autumn: { rice: ['#c99a48', '#f0cb74'], grain: ['#b98436', '#f4d27c'] },
  winter: { rice: ['#b7ccd0', '#8a9f92'], grain: ['#e4e6dc', '#b9a67c'] },
};

/** A boat with a rower's awning. */
export const boat: Piece = piece(-38, -28, 40, 12, (pen) => paintShape(pen, 'boat'));

/** A landing stage of planks, along x. */
export const pier: Piece = piece(-64, -40, 64, 40, (pen) => {
  // The piles are painted first, so that the deck covers them where they pass behind it.
  for (const x of [-46, -16, 14]) {
    for (const y of [-9, 9])
      line(
        pen,
        ground.line([
          [x, y, -8],
          [x, y, 6],
        ]),
        3,
        '#5b3a26',
      );
  }
  paintBlock(pen, ground, { halfLength: 50, halfDepth: 9, height: 3 }, '#a9805a');
  const planks = new Path2D();
  for (let x = -44; x < 50; x += 6)
    planks.addPath(
      ground.line([
        [x, -9, 3],
        [x, 9, 3],
      ]),
    );
  line(pen, planks, 0.8, '#7a5638');
});

/** Standing citizen; the name decides on the looks. */
export function person(name: string): Piece {
  // The looks are worked out when the person is made, not at each painting; only the first frame
  // is used, so the person stands still.
  const { width, height, paint } = Object.values(folkFrames(name, 'down'))[0]!;
  const scale = 0.56;
  return piece(-14, -30, 14, 4, (pen) => {
    pen.scale(scale, scale);
    // Centres the frame and lets it end 6 * 0.56, about 3.4, below the origin. The box does not
    // follow the frame's size: it has room for a width of 50 before scaling.
    pen.translate(-width / 2, 6 - height);
    paint(pen);
  });
}

/** A lantern of stone beside a way. */
export const stoneLamp: Piece = piece(-7, -24, 12, 4, (pen) => {
  shadow(pen, 6);
  inked(pen, 'M-4 1L-2.6-2H2.6L4 1Z', '#c9bd9f', 0.9);
  inked(pen, 'M-1.6-2V-11H1.6V-2Z', '#c9bd9f', 0.9);
  inked(pen, 'M-3.6-11V-17H3.6V-11Z', '#f7d98a', 0.9);
  inked(pen, 'M-6-16.6Q0-19 0-23Q0-19 6-16.6Z', '#8f8672', 0.9);
});

/** A pond with lotus leaves, round a rock. */
export const pond = (half: number): Piece =>
  piece(-2 * half, -half - 4, 2 * half, half + 4, (pen, season) => {
    // Shrinks the outline by a distance, less in height than in width, to keep the flat look. The
    // bank, the water and its lighter middle are three such ellipses, painted from the outside in.
    const shape = (by: number) => {
      const path = new Path2D();
      path.ellipse(0, 0, half * 1.9 - by, half * 0.92 - by * 0.6, 0, 0, Math.PI * 2);
      return path;
    };
    const isFrozen = season === 'winter';
    inked(pen, shape(0), '#cbbd97', 0.9);
    pen.fillStyle = isFrozen ? '#b4cdd0' : '#2f6c78';
    pen.fill(shape(4));
    pen.fillStyle = isFrozen ? '#d3e2e2' : '#5c9ca0';
    pen.fill(shape(7 + half * 0.16));
    // Ice carries no leaves, so the winter pond ends here.
    if (isFrozen) return;
    const { between } = dice(`pond ${half}`);
    // The number of leaves grows with the pond: 15 for half 26 and 11 for half 19. Every fourth
    // one, beginning with the first, bears a flower.
    for (let leaf = 0; leaf < half / 1.8; leaf++) {
      const angle = between(0, Math.PI * 2);
      const away = between(0.3, 0.8);
      // At most 0.8 of the way out, so the middle of a leaf stays on the water.
      const [x, y] = [Math.cos(angle) * half * 1.7 * away, Math.sin(angle) * half * 0.8 * away];
      pen.fillStyle = leaf % 3 ? '#5f9a62' : '#7fb06e';
      pen.beginPath();
      pen.ellipse(x, y, 4.4 + half * 0.05, 2.2 + half * 0.025, 0, 0.3, Math.PI * 2);
      pen.fill();
      if (leaf % 4 === 0)
        inked(pen, `M${x - 2.4} ${y - 1}Q${x} ${y - 8} ${x + 2.4} ${y - 1}Z`, '#f0a8a8', 0.6);
    }
  });
