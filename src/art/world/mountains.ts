/*
 * Paints mountains, mist, the sun and clouds straight onto a canvas. A massif first checks whether
 * it can be seen, then paints its main mountain and three lower ones through the same function.
 * Each outline and its brush strokes come from dice made from the mountain's own numbers, so the
 * order in which values are drawn is part of how it looks. The tones are chosen apart from the
 * shape, by distance and snow.
 */
import { type Dice, dice } from '../dice';
import { paintShape } from '../paintShape';
import { CLOUD_CONTOUR, MIST, SUN } from '../palette';
import type { Bounds } from '../pathBounds';
import { downwards, faint, outwards, type Ramp } from '../ramp';

export interface MountainTones {
  /** From the ridge down to the foot, which fades away. */
  slope: Ramp;
  ridge: string;
  /** Strokes of the brush below the ridge, in the shade and in the light. */
  strokes: readonly [string, string];
}

export const NEAR: MountainTones = {
  slope: [
    [0, '#2b6478'],
    [0.45, '#4f8f80'],
    [0.8, faint('#a9b184', 0.85)],
    [1, faint('#d8cf9c', 0)],
  ],
  ridge: faint('#f2d58c', 0.7),
  strokes: ['rgba(24,70,92,0.36)', 'rgba(226,240,214,0.36)'],
};

/**
 * Paler than the near tones, and see-through from half way down instead of only near the foot.
 */
export const FAR: MountainTones = {
  slope: [
    [0, '#8fb0ac'],
    [0.5, faint('#b2c4a6', 0.94)],
    [0.85, faint('#d8d0a4', 0.5)],
    [1, faint('#e4d8ac', 0)],
  ],
  ridge: faint('#f2d58c', 0.45),
  strokes: ['rgba(70,110,116,0.34)', 'rgba(244,246,226,0.36)'],
};

/** Under snow only the feet keep some colour. */
const SNOWY_NEAR: MountainTones = {
  slope: [
    [0, '#eef3f1'],
    [0.3, '#b9cfd0'],
    [0.62, '#6f9a9c'],
    [0.86, faint('#c3cfc4', 0.85)],
    [1, faint('#e2e2d2', 0)],
  ],
  ridge: faint('#fffdf2', 0.8),
  strokes: ['rgba(52,92,108,0.4)', 'rgba(255,255,255,0.6)'],
};

/**
 * Ends in the same colour at the foot as the far tones without snow.
 */
const SNOWY_FAR: MountainTones = {
  slope: [
    [0, '#eaf0ec'],
    [0.5, faint('#c6d6d2', 0.94)],
    [0.85, faint('#dcdccb', 0.5)],
    [1, faint('#e4d8ac', 0)],
  ],
  ridge: faint('#fffdf2', 0.7),
  strokes: ['rgba(96,130,138,0.34)', 'rgba(255,255,255,0.5)'],
};

export const tonesOf = (snow: boolean) =>
  snow ? { near: SNOWY_NEAR, far: SNOWY_FAR } : { near: NEAR, far: FAR };

export interface Mountain {
  /** The middle of its foot. */
  x: number;
  /**
   * The height is measured upwards from here, so the summit is near y - height.
   */
  y: number;
  halfWidth: number;
  height: number;
  tones: MountainTones;
}

type Slope = (along: number) => number;

/** The outline over `along`, from -1 to 1, as a part of the height. */
function slopeOf({ between }: Dice): Slope {
  // Moves the summit to one side but leaves both feet in place, since the shift is 0 at -1 and 1.
  // A lean of 0.2 puts the summit at about 0.19.
  const lean = between(-0.2, 0.2);
  const [coarse, fine] = [between(0, 6), between(0, 6)];
  return (along) => {
    // The floor of 0 matters: a negative number to the power of 1.3 would be NaN and spoil the
    // path.
    const bulk = Math.max(0, 1 - Math.abs(along - lean * (1 - along * along)) ** 1.6) ** 1.3;
    // The roughness adds at most 0.075 and dies away towards the feet, so the outline can rise
    // slightly above the full height.
    const rough = 0.05 * Math.sin(8 * along + coarse) + 0.025 * Math.sin(15 * along + fine);
    return bulk + rough * (1 - Math.abs(along));
  };
}

const STEPS = 24;

export function paintMountain(pen: CanvasRenderingContext2D, mountain: Mountain): void {
  const { x, y, halfWidth, height, tones } = mountain;
  // Height and tones are not part of the seed, so snow or another height does not change what the
  // dice are made from.
  const chance = dice(`${x} ${y} ${halfWidth}`);
  const slope = slopeOf(chance);
  const at = (along: number) => [x + along * halfWidth, y - slope(along) * height] as const;

  const ridge = new Path2D();
  ridge.moveTo(...at(-1));
  // The sampled points only steer the curves, which meet half way between them, so the ridge has
  // no corners. The last curve stops short of the foot, and the line after the loop closes that
  // gap.
  for (let step = 1; step < STEPS; step++) {
    const [fromX, fromY] = at((2 * step) / STEPS - 1);
    const [toX, toY] = at((2 * step + 2) / STEPS - 1);
    ridge.quadraticCurveTo(fromX, fromY, (fromX + toX) / 2, (fromY + toY) / 2);
  }
  ridge.lineTo(...at(1));
  pen.fillStyle = downwards(pen, tones.slope, y - height, y);
  // Filling joins the two feet with a straight edge. The path itself stays open, so the stroke at
  // the end draws no line along the ground.
  pen.fill(ridge);

  const brush = [new Path2D(), new Path2D()] as const;
  // A half width of 130 gives a count of 15 and thus 14 strokes.
  const count = Math.round(5 + halfWidth / 13);
  for (let stroke = 1; stroke < count; stroke++) {
    const along = 0.8 * ((2 * stroke) / count - 1) + chance.between(-0.02, 0.02);
    const [left, top] = at(along);
    const start = top + 5 + height * chance.between(0.01, 0.07);
    // Strokes get shorter towards the sides: at 0.8 from the middle they keep 56 percent of their
    // length. The sway bends them outwards, down the slope.
    const length = height * chance.between(0.12, 0.36) * (1 - 0.55 * Math.abs(along));
    const sway = along * length * 0.32;
    // Odd strokes go to the light path and even ones to the shade, in the order of the tones.
    const path = brush[stroke % 2]!;
    path.moveTo(left + along * 3, start);
    path.quadraticCurveTo(
      left + along * 3,
      start + length / 2,
      left + along * 3 + sway,
      start + length,
    );
  }
  pen.lineCap = 'round';
  pen.lineWidth = 1.5;
  brush.forEach((path, index) => {
    pen.strokeStyle = tones.strokes[index]!;
    pen.stroke(path);
  });
  // The line of light keeps its strength for three quarters of the height and then fades out with
  // the foot.
  const light = pen.createLinearGradient(0, y - height, 0, y);
  light.addColorStop(0, tones.ridge);
  light.addColorStop(0.75, tones.ridge);
  light.addColorStop(1, faint('#f2d58c', 0));
  pen.strokeStyle = light;
  pen.stroke(ridge);
}

/** A mountain with lower ones before it. */
export function paintMassif(
  pen: CanvasRenderingContext2D,
  mountain: Mountain,
  view?: Bounds,
): void {
  const { x, y, halfWidth, height } = mountain;
  // The lower mountains may stick out: the left one reaches at most 0.65 + 0.66 * 0.78, about 1.17
  // half widths, so 1.3 leaves room. In the same way 1.1 heights cover the roughness of the ridge.
  const isSeen = !view || (x + halfWidth * 1.3 > view.left && x - halfWidth * 1.3 < view.right);
  if (!isSeen || (view && (y < view.top || y - height * 1.1 > view.bottom))) return;
  paintMountain(pen, mountain);
  const { between } = dice(`${x} ${halfWidth}`);
  for (const [place, size] of [
    [-0.55, 0.66],
    [0.5, 0.56],
    [between(-0.2, 0.1), 0.42],
  ] as const) {
    // They keep the foot line and tones of the main mountain and are painted after it, so they
    // stand before it. The tallest reaches about 0.69 of its height.
    paintMountain(pen, {
      ...mountain,
      x: x + (place + between(-0.1, 0.1)) * halfWidth,
      halfWidth: halfWidth * size * 0.78,
      height: height * size * between(0.86, 1.04),
    });
  }
}

/** Mist that lies at the feet of mountains. */
export function paintMist(
  pen: CanvasRenderingContext2D,
  x: number,
  y: number,
  halfWidth: number,
  halfHeight: number,
  density = 0.75,
): void {
  pen.save();
  pen.translate(x, y);
  // Flattens a round gradient into an ellipse. With half sizes 200 and 50 the square of 400
  // becomes 400 by 100, and its corners stay unseen because the last colour is fully clear. The
  // half width must not be 0.
  pen.scale(1, halfHeight / halfWidth);
  pen.fillStyle = outwards(
    pen,
    [
      [0, faint(MIST, density)],
      [0.45, faint(MIST, density * 0.8)],
      [1, faint(MIST, 0)],
    ],
    0,
    0,
    halfWidth,
  );
  pen.fillRect(-halfWidth, -halfWidth, 2 * halfWidth, 2 * halfWidth);
  pen.restore();
}

export function paintSun(
  pen: CanvasRenderingContext2D,
  x: number,
  y: number,
  radius: number,
): void {
  pen.fillStyle = downwards(pen, SUN, y - radius, y + radius);
  pen.beginPath();
  pen.arc(x, y, radius, 0, Math.PI * 2);
  pen.fill();
}

export function paintCloud(
  pen: CanvasRenderingContext2D,
  x: number,
  y: number,
  scale: number,
): void {
  paintShape(pen, 'cloud', { K: CLOUD_CONTOUR }, { x, y, scale, opacity: 0.94 });
}
