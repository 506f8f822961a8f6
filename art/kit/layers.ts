import type { Fill } from '../paintShape';
import { downwards } from '../ramp';

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Distance of a layer from the outline, and its colour or vertical gradient. */
export type Layer = readonly [inset: number, fill: Fill];

export interface Shadow {
  down: number;
  blur: number;
  colour: string;
}

export const SHADOW_LARGE: Shadow = { down: 3, blur: 8, colour: 'rgba(8,3,2,0.6)' };
export const SHADOW_SMALL: Shadow = { down: 1.5, blur: 3.2, colour: 'rgba(8,3,2,0.7)' };

export function inset({ x, y, width, height }: Box, by: number): Box {
  return { x: x + by, y: y + by, width: width - 2 * by, height: height - 2 * by };
}

/** The kit's signature: a rectangle whose corners are cut by quarter circles round the corner points. */
export function hollow({ x, y, width, height }: Box, radius: number): Path2D {
  const right = x + width;
  const bottom = y + height;
  const path = new Path2D();
  path.moveTo(x + radius, y);
  path.arc(right, y, radius, Math.PI, Math.PI / 2, true);
  path.arc(right, bottom, radius, -Math.PI / 2, -Math.PI, true);
  path.arc(x, bottom, radius, 0, -Math.PI / 2, true);
  path.arc(x, y, radius, Math.PI / 2, 0, true);
  path.closePath();
  return path;
}

/** A band with pointed ends; `by` draws it further inside, its edges running along the outer ones. */
export function pointed(outer: Box, tip: number, by = 0): Path2D {
  const half = outer.height / 2;
  const across = (by * Math.hypot(tip, half)) / half;
  const x = outer.x + across;
  const y = outer.y + by;
  const width = outer.width - 2 * across;
  const height = outer.height - 2 * by;
  return points(x, y, width, height, tip * (1 - by / half));
}

function points(x: number, y: number, width: number, height: number, tip: number): Path2D {
  const right = x + width;
  const bottom = y + height;
  const path = new Path2D();
  path.moveTo(x, y + height / 2);
  path.lineTo(x + tip, y);
  path.lineTo(right - tip, y);
  path.lineTo(right, y + height / 2);
  path.lineTo(right - tip, bottom);
  path.lineTo(x + tip, bottom);
  path.closePath();
  return path;
}

/** A rectangle with fully round ends. */
export function pill({ x, y, width, height }: Box): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, Math.min(width, height) / 2);
  return path;
}

export function disc(x: number, y: number, radius: number): Path2D {
  const path = new Path2D();
  path.arc(x, y, radius, 0, Math.PI * 2);
  return path;
}

/** Fills a path with a colour, or with a gradient from the top of the box to its bottom. */
export function fill(pen: CanvasRenderingContext2D, path: Path2D, box: Box, colour: Fill): void {
  pen.fillStyle =
    typeof colour === 'string' ? colour : downwards(pen, colour, box.y, box.y + box.height);
  pen.fill(path);
}

/** Fills a path that throws a shadow; canvas shadows do not follow the pen's scale by themselves. */
export function fillWithShadow(
  pen: CanvasRenderingContext2D,
  path: Path2D,
  colour: string,
  { down, blur, colour: shade }: Shadow,
): void {
  const scale = pen.getTransform().a;
  pen.save();
  pen.shadowColor = shade;
  pen.shadowOffsetY = down * scale;
  pen.shadowBlur = blur * scale;
  pen.fillStyle = colour;
  pen.fill(path);
  pen.restore();
}

/** Paints layers of hollow-cornered shapes on top of each other, each further inside. */
export function hollowLayers(
  pen: CanvasRenderingContext2D,
  box: Box,
  radius: number,
  layers: readonly Layer[],
): void {
  for (const [by, colour] of layers) {
    const area = inset(box, by);
    fill(pen, hollow(area, radius), area, colour);
  }
}
