import glyphs from './glyphs.json';
import type { Ramp } from './ramp';
import { downwards, lighter } from './ramp';

/** Signs from game-icons.net (CC BY 3.0) and our own, each one path in a field 512 wide and high. */
const SIGNS = {
  ...glyphs,
  pills: 'M256 40a104 104 0 1 0 .1 0zM136 250a104 104 0 1 0 .1 0zM376 250a104 104 0 1 0 .1 0z',
};
export type Glyph = keyof typeof SIGNS;

export const isGlyph = (name: string): name is Glyph => Object.hasOwn(SIGNS, name);

const FIELD = 512;
/** Room round the field for the contour and, below, its shadow. */
const MARGIN = 20;
const paths = new Map<Glyph, Path2D>();

/** Paints a glyph into a square: contour and shadow, the colours of its material, light from the upper left. */
export function paintGlyph(
  pen: CanvasRenderingContext2D,
  name: Glyph,
  size: number,
  colours: Ramp,
): void {
  const path = pathOf(name);
  const scale = size / (FIELD + 2 * MARGIN);
  pen.save();
  pen.scale(scale, scale);
  pen.translate(MARGIN, MARGIN - 4);
  pen.lineJoin = 'round';
  pen.lineWidth = 34;
  pen.strokeStyle = '#2a130a';
  pen.save();
  pen.translate(0, 12);
  pen.stroke(path);
  pen.restore();
  pen.stroke(path);
  // The light edge looks out from under the face; without a clip, which would be slow.
  pen.translate(-3, -4);
  pen.fillStyle = lighter(colours[0]![1], 0.5);
  pen.fill(path);
  pen.translate(6, 8);
  pen.fillStyle = downwards(pen, colours, 40, 480);
  pen.fill(path);
  pen.restore();
}

function pathOf(name: Glyph): Path2D {
  let path = paths.get(name);
  if (!path) {
    path = new Path2D(SIGNS[name]);
    paths.set(name, path);
  }
  return path;
}
