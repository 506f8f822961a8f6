import type { Drawing } from '../Drawing';
import type { Box } from './layers';

/** A painted part of the interface; its shadow and studs may reach into a margin around it. */
export interface KitDrawing extends Drawing {
  /** Distance by which the picture exceeds the part on every side. */
  readonly margin: number;
}

interface Measures {
  width: number;
  height: number;
  margin?: number;
  /** Border that keeps its size when the part is stretched; one number for all sides, or left, top, right, bottom. */
  slice?: number | readonly [number, number, number, number];
}

type Painter = (pen: CanvasRenderingContext2D, box: Box) => void;

/** Makes a part of the interface. Its painter works in the part's own box, which begins at 0, 0. */
export function part({ width, height, margin = 0, slice }: Measures, paint: Painter): KitDrawing {
  const insets = typeof slice === 'number' ? ([slice, slice, slice, slice] as const) : slice;
  return {
    width: width + 2 * margin,
    height: height + 2 * margin,
    margin,
    slice: insets && [
      insets[0] + margin,
      insets[1] + margin,
      insets[2] + margin,
      insets[3] + margin,
    ],
    paint(pen) {
      pen.save();
      pen.translate(margin, margin);
      paint(pen, { x: 0, y: 0, width, height });
      pen.restore();
    },
  };
}
