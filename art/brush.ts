import type { Drawing } from './Drawing';
import { BRUSH_FONT, INK } from './palette';
import { faint, outwards, type Ramp } from './ramp';

/** Short words for what every scene does with the pen. */
export type Pen = CanvasRenderingContext2D;
export type Tone = string | CanvasGradient;

export const picture = (width: number, height: number, paint: (pen: Pen) => void): Drawing => ({
  width,
  height,
  paint,
});

/** Area of a screen's painting: designed for 1280 × 720, with a margin for other window sizes. */
export const SCREEN = { left: -160, top: -90, width: 1600, height: 900 } as const;

/** The painting of a whole screen. */
export const screenPicture = (paint: (pen: Pen) => void): Drawing =>
  picture(SCREEN.width, SCREEN.height, (pen) => {
    pen.translate(-SCREEN.left, -SCREEN.top);
    paint(pen);
  });

/** Covers the whole screen with a tone, such as dusk. */
export const veil = (pen: Pen, tone: Tone): void =>
  rect(pen, SCREEN.left, SCREEN.top, SCREEN.width, SCREEN.height, tone);

const pathOf = (path: string | Path2D) => (typeof path === 'string' ? new Path2D(path) : path);

export function rect(pen: Pen, x: number, y: number, width: number, height: number, tone: Tone) {
  pen.fillStyle = tone;
  pen.fillRect(x, y, width, height);
}

export function line(pen: Pen, path: string | Path2D, width: number, tone: Tone): void {
  pen.lineWidth = width;
  pen.strokeStyle = tone;
  pen.stroke(pathOf(path));
}

/** A filled shape with its ink contour. */
export function inked(pen: Pen, path: string | Path2D, tone: Tone, width = 2, ink = INK): void {
  const shape = pathOf(path);
  pen.fillStyle = tone;
  pen.fill(shape);
  if (!width) return;
  pen.lineJoin = 'round';
  line(pen, shape, width, ink);
}

export function disc(pen: Pen, x: number, y: number, radius: number, tone: Tone): void {
  pen.fillStyle = tone;
  pen.beginPath();
  pen.arc(x, y, radius, 0, Math.PI * 2);
  pen.fill();
}

export function oval(
  x: number,
  y: number,
  halfWidth: number,
  halfHeight = halfWidth,
  turn = 0,
): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, halfWidth, halfHeight, turn, 0, Math.PI * 2);
  return path;
}

/** Brush letters round a point; with a step they stand below one another, the first at the point. */
export function write(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  tone: Tone,
  step?: number,
): void {
  takeBrush(pen, size);
  pen.fillStyle = tone;
  if (step === undefined) pen.fillText(text, x, y);
  else for (const [index, letter] of [...text].entries()) pen.fillText(letter, x, y + index * step);
}

/** Brush letters with a dark edge, for flags and pictures. */
export function writeEdged(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  tone: Tone,
  edge = 0.15 * size,
  ink = '#2d0806',
): void {
  takeBrush(pen, size);
  pen.lineJoin = 'round';
  pen.lineWidth = edge;
  pen.strokeStyle = ink;
  pen.strokeText(text, x, y);
  write(pen, text, x, y, size, tone);
}

function takeBrush(pen: Pen, size: number): void {
  pen.font = `${size}px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
}

/** Paints at another position and scale; below 0 it is mirrored. */
export function at(pen: Pen, x: number, y: number, scale: number, work: () => void): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(scale, Math.abs(scale));
  work();
  pen.restore();
}

/** Limits everything that `work` paints to the inside of a shape. */
export function inside(pen: Pen, path: string | Path2D, work: () => void): void {
  pen.save();
  pen.clip(pathOf(path));
  work();
  pen.restore();
}

/** Adds a shadow to everything that `work` paints. */
export function shadowed(
  pen: Pen,
  blur: number,
  down: number,
  work: () => void,
  colour = 'rgba(8,3,2,0.65)',
): void {
  const scale = Math.abs(pen.getTransform().a);
  pen.save();
  pen.shadowColor = colour;
  pen.shadowBlur = blur * scale;
  pen.shadowOffsetY = down * scale;
  work();
  pen.restore();
}

/** A colour that fades from one opacity to another. */
export const fading = (colour: string, from: number, to = 0): Ramp => [
  [0, faint(colour, from)],
  [1, faint(colour, to)],
];

/** Light that brightens what lies below it, as that of lamps does; `flat` below 1 it lies on the ground. */
export function glow(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  strength: number,
  colour = '#ffc878',
  flat = 1,
): void {
  pen.save();
  pen.globalCompositeOperation = 'lighter';
  softLight(pen, x, y, radius, strength, colour, flat);
  pen.restore();
}

/** Light that covers what lies below it, as haze round the sun does; `flat` below 1 it lies on the ground. */
export function softLight(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  strength: number,
  colour: string,
  flat = 1,
): void {
  const stops: Ramp = [
    [0, faint(colour, strength)],
    [0.42, faint(colour, strength * 0.44)],
    [1, faint(colour, 0)],
  ];
  pen.save();
  pen.translate(x, y);
  pen.scale(1, flat);
  rect(pen, -radius, -radius, 2 * radius, 2 * radius, outwards(pen, stops, 0, 0, radius));
  pen.restore();
}

export interface Rays {
  count: number;
  /** Length, and half the width at the end. */
  reach: number;
  half: number;
  /** Colours from the middle outwards. */
  tone: Ramp;
  /** Direction of the first one, clockwise from above. */
  turn?: number;
}

/** Rays of light round a point. */
export function rays(pen: Pen, x: number, y: number, { count, reach, half, tone, turn = 0 }: Rays) {
  const ray = new Path2D(`M0 0L${-half} ${-reach}H${half}Z`);
  pen.save();
  pen.translate(x, y);
  pen.rotate(turn);
  pen.fillStyle = outwards(pen, tone, 0, 0, reach);
  for (let one = 0; one < count; one++) {
    pen.fill(ray);
    pen.rotate((Math.PI * 2) / count);
  }
  pen.restore();
}
