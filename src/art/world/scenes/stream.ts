/*
 * Paints rivers on a canvas as strokes of falling width laid over each other. Every course is
 * turned into a smooth path once, and that path serves first for the banks and then for the water
 * or ice.
 */
import type { Point } from '../Space';

const WATER = ['#2f6c78', '#4c8f95', '#79b4ae'] as const;
const ICE = ['#8fb0b8', '#b4cdd0', '#d8e6e5'] as const;

/** A soft line through all points. */
export function curve(points: readonly Point[]): Path2D {
  const path = new Path2D();
  path.moveTo(...points[0]!);
  points.slice(0, -1).forEach(([x, y], index) => {
    // At the ends the missing neighbour is replaced by the end point itself. For 0,0 then 60,0
    // then 120,60 the first curve is steered by 10,0 and 40,-10.
    const [beforeX, beforeY] = points[Math.max(0, index - 1)]!;
    const [toX, toY] = points[index + 1]!;
    const [afterX, afterY] = points[Math.min(points.length - 1, index + 2)]!;
    path.bezierCurveTo(
      x + (toX - beforeX) / 6,
      y + (toY - beforeY) / 6,
      toX - (afterX - x) / 6,
      toY - (afterY - y) / 6,
      toX,
      toY,
    );
  });
  return path;
}

type Layer = readonly [part: number, colour: string];

/**
 * Parts of the river's width: at 10 the banks are 14.2 and 12.6 wide.
 */
const BANKS: readonly Layer[] = [
  [1.42, 'rgba(143,122,82,0.5)'],
  [1.26, '#f1e6c6'],
];

function paintLayers(
  pen: CanvasRenderingContext2D,
  path: Path2D,
  width: number,
  layers: readonly Layer[],
): void {
  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  // Layers must come widest first, or a later one would hide those before it.
  for (const [part, colour] of layers) {
    pen.lineWidth = width * part;
    pen.strokeStyle = colour;
    pen.stroke(path);
  }
  pen.lineCap = 'butt';
}

export interface Stream {
  points: readonly Point[];
  width: number;
  frozen?: boolean;
}

/** Rivers as maps show them; all banks come first, so that the waters flow together. */
export function paintStreams(pen: CanvasRenderingContext2D, streams: readonly Stream[]): void {
  const courses = streams.map((stream) => ({ ...stream, path: curve(stream.points) }));
  for (const { path, width } of courses) paintLayers(pen, path, width, BANKS);
  for (const { path, width, frozen } of courses) {
    const [deep, water, light] = frozen ? ICE : WATER;
    paintLayers(pen, path, width, [
      [1, deep],
      [0.74, water],
      [0.26, light],
    ]);
  }
}
