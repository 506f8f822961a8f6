/** How far a colour may be off in pictures that count as alike: other browsers round in other ways. */
const TOLERANCE = 6;

/** Steps of opacity that are told apart in what moves. */
const OPACITIES = 15;

export async function encode(canvas: HTMLCanvasElement, quality: number): Promise<Blob> {
  return new Promise((resolve, reject) => {
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('The browser cannot write WebP'))),
      'image/webp',
      quality,
    );
  });
}

/** WebP keeps opacity exactly, so that the smoke and light of effects would be dear. */
export function roundOpacity(canvas: HTMLCanvasElement): void {
  const pen = canvas.getContext('2d')!;
  const image = pen.getImageData(0, 0, canvas.width, canvas.height);
  const step = 255 / OPACITIES;
  for (let index = 3; index < image.data.length; index += 4) {
    image.data[index] = Math.round(image.data[index]! / step) * step;
  }
  pen.putImageData(image, 0, 0);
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
