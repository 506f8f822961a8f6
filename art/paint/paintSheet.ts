import type { Drawing } from '../Drawing';

/** A painted picture; the box is what is left of it without its clear edges. */
export interface Sheet {
  canvas: HTMLCanvasElement;
  /** Pixels for each unit of the drawing. */
  density: number;
  box: { x: number; y: number; w: number; h: number };
  /** Hash of the pixels, equal for identical sheets. */
  print: string;
}

/** Paints a picture alone. */
export function paintSheet(drawing: Drawing, density: number): Sheet {
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(drawing.width * density);
  canvas.height = Math.ceil(drawing.height * density);
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.save();
  pen.scale(density, density);
  drawing.paint(pen);
  pen.restore();
  const { data } = pen.getImageData(0, 0, canvas.width, canvas.height);
  const pixels = new Uint32Array(data.buffer);
  // Borders count from the edges, clear or not.
  const whole = { x: 0, y: 0, w: canvas.width, h: canvas.height };
  const box = drawing.slice ? whole : seenBox(pixels, canvas.width);
  return { canvas, density, box, print: `${canvas.width}×${canvas.height}:${digest(pixels)}` };
}

function seenBox(pixels: Uint32Array, across: number): Sheet['box'] {
  let [left, top, right, bottom] = [across, pixels.length / across, 1, 1];
  for (let index = 0; index < pixels.length; index++) {
    if (pixels[index] !== 0) {
      const x = index % across;
      const y = (index - x) / across;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  }
  left = Math.min(left, right - 1);
  top = Math.min(top, bottom - 1);
  return { x: left, y: top, w: right - left, h: bottom - top };
}

function digest(pixels: Uint32Array): number {
  let sum = 0x811c9dc5;
  for (const pixel of pixels) {
    sum = Math.imul(sum ^ pixel, 0x01000193);
  }
  return sum;
}
