const CHANNELS = [0, 1, 2, 3] as const;

export interface Reduction {
  /** Largest number of colours. */
  colours: number;
  /** Largest average difference; above it gradients show steps. */
  tolerance: number;
}

/** A colour of the picture, and how many pixels have it. */
interface Shade {
  pixel: number;
  parts: readonly number[];
  count: number;
}

/** Shades that become one. */
interface Group {
  shades: readonly Shade[];
  mean: readonly number[];
  /** The sum of all squared distances from the mean, and the channel that adds most to it. */
  error: number;
  widest: number;
}

/** Picture with few colours, which compresses well without loss; null if it needs more of them. */
export function reduceColours(
  { data, width, height }: ImageData,
  { colours: count, tolerance }: Reduction,
): ImageData | null {
  const pixels = new Uint32Array(data.slice().buffer);
  const shades = shadesOf(pixels);
  const palette = paletteOf(shades, count);
  const colours = new Map<number, number>([[0, 0]]);
  let [seen, error] = [1, 0];
  for (const { pixel, parts, count } of shades) {
    const { colour, distance } = nearestTo(parts, palette);
    colours.set(pixel, colour);
    seen += count;
    error += count * distance;
  }
  if (Math.sqrt(error / seen) > tolerance) {
    return null;
  }
  const reduced = pixels.map((pixel) => colours.get(pixel)!);
  return new ImageData(new Uint8ClampedArray(reduced.buffer), width, height);
}

function nearestTo(parts: readonly number[], palette: readonly number[][]) {
  let [best, distance] = [palette[0]!, Number.POSITIVE_INFINITY];
  for (const colour of palette) {
    let sum = 0;
    for (const at of CHANNELS) {
      sum += (colour[at]! - parts[at]!) ** 2;
    }
    if (sum < distance) {
      [best, distance] = [colour, sum];
    }
  }
  return { colour: new Uint32Array(Uint8Array.from(best).buffer)[0]!, distance };
}

/** Splits the group that is furthest from being one colour, until there are enough. */
function paletteOf(shades: readonly Shade[], count: number): number[][] {
  const groups = [groupOf(shades)];
  while (groups.length < count) {
    const next = groups.reduce((most, group) => (group.error > most.error ? group : most));
    if (next.error === 0) {
      break;
    }
    groups.splice(groups.indexOf(next), 1, ...split(next));
  }
  return groups.map(({ mean }) => mean.map(Math.round));
}

function shadesOf(pixels: Uint32Array): Shade[] {
  const counts = new Map<number, number>();
  for (const pixel of pixels) {
    if (pixel !== 0) {
      counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
    }
  }
  return [...counts].map(([pixel, count]) => {
    return { pixel, count, parts: CHANNELS.map((channel) => (pixel >>> (channel * 8)) & 255) };
  });
}

function groupOf(shades: readonly Shade[]): Group {
  const sums = [0, 0, 0, 0];
  const squares = [0, 0, 0, 0];
  let size = 0;
  for (const { parts, count } of shades) {
    size += count;
    for (const channel of CHANNELS) {
      const part = parts[channel]!;
      sums[channel]! += count * part;
      squares[channel]! += count * part * part;
    }
  }
  const mean = sums.map((sum) => sum / Math.max(1, size));
  const errors = CHANNELS.map((channel) => squares[channel]! - sums[channel]! * mean[channel]!);
  const error = shades.length > 1 ? errors.reduce((sum, one) => sum + one) : 0;
  return { shades, mean, error, widest: errors.indexOf(Math.max(...errors)) };
}

function split({ shades, mean, widest }: Group): Group[] {
  const isAbove = ({ parts }: Shade) => parts[widest]! > mean[widest]!;
  return [groupOf(shades.filter(isAbove)), groupOf(shades.filter((shade) => !isAbove(shade)))];
}
