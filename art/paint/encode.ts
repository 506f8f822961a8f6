import encodeWebP from '@jsquash/webp/encode.js';
import { type Reduction, reduceColours } from './reduceColours';

/**
 * Quality by kind of picture: flat colours and ink lines tolerate much compression, sharp edges of
 * the interface none.
 */
const QUALITY = { interface: 95, picture: 54, scene: 46, clip: 48 } as const;
/**
 * Colour reduction for flat pictures, which become smaller without a visible loss, and for clips.
 */
const FLAT: Partial<Record<keyof typeof QUALITY, Reduction>> = {
  picture: { colours: 255, tolerance: 7.5 },
  clip: { colours: 64, tolerance: 11 },
};
/**
 * Quality of the opacity by the share of half-transparent pixels: edges, shadows, and mist or
 * light.
 */
const OPACITY = [
  [0.12, 20],
  [0.4, 60],
  [1, 100],
] as const;
const GOOD_COMPRESSION = {
  method: 6,
  alpha_filtering: 2,
  sns_strength: 100,
  filter_strength: 40,
  // Keeps red sharp beside ink.
  use_sharp_yuv: 1,
};

/** Largest colour difference between equal pictures, as other browsers round differently. */
const TOLERANCE = 6;

export async function encode(canvas: HTMLCanvasElement, kind: keyof typeof QUALITY): Promise<Blob> {
  const image = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
  const file = await encodeWebP(image, {
    ...GOOD_COMPRESSION,
    quality: QUALITY[kind],
    alpha_quality: opacityOf(image, kind),
  });
  const reduction = FLAT[kind];
  const flat = reduction && reduceColours(image, reduction);
  const exact = flat && (await encodeWebP(flat, { lossless: 1, method: 4, quality: 100 }));
  const smaller = exact && exact.byteLength < file.byteLength ? exact : file;
  return new Blob([smaller], { type: 'image/webp' });
}

function opacityOf(image: ImageData, kind: keyof typeof QUALITY): number {
  if (kind === 'interface') {
    return 100;
  }
  const softness = softnessOf(image);
  const [, quality] = OPACITY.find(([share]) => softness <= share)!;
  // Clips need less quality, as they move.
  return kind === 'clip' ? Math.min(quality, 60) : quality;
}

/** Share of half-transparent pixels in a picture. */
function softnessOf({ data }: ImageData): number {
  let [seen, half] = [0, 0];
  for (let index = 3; index < data.length; index += 4) {
    const opacity = data[index]!;
    seen += opacity > 0 ? 1 : 0;
    half += opacity > 12 && opacity < 243 ? 1 : 0;
  }
  return seen ? half / seen : 0;
}

/** Whether a file shows the same as the one before it. */
export async function isAlike(before: Blob, after: Blob): Promise<boolean> {
  const [one, other] = await Promise.all([bytesOf(before), bytesOf(after)]);
  if (one.length === other.length && one.every((byte, index) => byte === other[index])) {
    return true;
  }
  const isPicture = after.type === 'image/webp' && before.type === after.type;
  return isPicture && isSeenAlike(await pixelsOf(before), await pixelsOf(after));
}

function isSeenAlike(one: ImageData, other: ImageData): boolean {
  return (
    one.width === other.width &&
    one.height === other.height &&
    one.data.every((value, index) => Math.abs(value - other.data[index]!) <= TOLERANCE)
  );
}

async function bytesOf(blob: Blob): Promise<Uint8Array> {
  return new Uint8Array(await blob.arrayBuffer());
}

async function pixelsOf(blob: Blob): Promise<ImageData> {
  const image = await createImageBitmap(blob);
  const pen = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
  pen.drawImage(image, 0, 0);
  return pen.getImageData(0, 0, image.width, image.height);
}
