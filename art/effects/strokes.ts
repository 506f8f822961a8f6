import { dice } from '../dice';
import { faint, outwards } from '../ramp';

export type Pen = CanvasRenderingContext2D;
type Ink = string | CanvasGradient;

export const TURN = Math.PI * 2;

/** Rises from 0 to 1 and falls back to 0. */
export const swell = (t: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));
/** Fast at first, then slower. */
export const easeOut = (t: number) => 1 - (1 - Math.min(1, Math.max(0, t))) ** 3;
/** The part of the way from one moment to another. */
export const span = (t: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (t - from) / (to - from)));

/** A soft round light. */
export function glow(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  colour: string,
  strength = 1,
): void {
  if (radius <= 0 || strength <= 0) return;
  const stops = [
    [0, faint(colour, strength)],
    [0.4, faint(colour, strength * 0.45)],
    [1, faint(colour, 0)],
  ] as const;
  pen.fillStyle = outwards(pen, stops, x, y, radius);
  pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

/** A four-pointed glint. */
export function spark(pen: Pen, x: number, y: number, size: number, colour: Ink): void {
  if (size <= 0.3) return;
  const waist = size * 0.14;
  pen.fillStyle = colour;
  pen.beginPath();
  for (let point = 0; point < 8; point++) {
    const reach = point % 2 ? waist * 1.3 : size;
    const angle = (point / 8) * TURN;
    pen.lineTo(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
  }
  pen.fill();
}

export interface Arc {
  radius: number;
  /** The widest part of the stroke. */
  width: number;
  /** Begin and length in turns; 0 is to the right, a quarter is below. */
  from: number;
  sweep: number;
  /** Height of the ellipse as a part of its width. */
  flat?: number;
}

/** A brush stroke along an arc, pointed at both ends. */
export function arcStroke(pen: Pen, arc: Arc, colour: Ink): void {
  const { radius, width, from, sweep, flat = 1 } = arc;
  if (radius <= 0 || width <= 0) return;
  const steps = 44;
  const edge = (side: number) =>
    Array.from({ length: steps + 1 }, (_, step) => {
      const part = step / steps;
      const angle = (from + sweep * part) * TURN;
      const reach = radius + side * width * Math.sin(Math.PI * part ** 0.8) * 0.5;
      return [Math.cos(angle) * reach, Math.sin(angle) * reach * flat] as const;
    });
  pen.fillStyle = colour;
  pen.beginPath();
  for (const [x, y] of [...edge(1), ...edge(-1).reverse()]) pen.lineTo(x, y);
  pen.fill();
}

/** A dry brush stroke to the right with a torn end, centred at 0, 0. */
export function dryStroke(pen: Pen, length: number, height: number, colour: Ink): void {
  const { between } = dice('dry');
  const left = -length / 2;
  const hairs = Math.max(7, Math.round(height / 4));
  const thick = height / hairs;
  pen.fillStyle = colour;
  for (let hair = 0; hair < hairs; hair++) {
    const y = (hair / (hairs - 1) - 0.5) * height;
    const middle = 1 - (Math.abs(y) / height) * 0.3;
    const start = left + (between(0, 0.04) + (1 - middle) * 0.2) * length;
    const end = left + between(0.74, 1) * middle * length;
    pen.beginPath();
    pen.moveTo(start, y - thick * 0.4);
    pen.lineTo(end - length * 0.14, y - thick * 0.7);
    pen.lineTo(end, y);
    pen.lineTo(end - length * 0.12, y + thick * 0.7);
    pen.lineTo(start, y + thick * 0.8);
    pen.fill();
  }
}

/** A tongue of fire that stands on its foot. */
export function flame(pen: Pen, x: number, y: number, height: number, bend = 0): void {
  if (height <= 1) return;
  for (const [colour, part] of [
    ['#a8231a', 1],
    ['#ee6a2a', 0.78],
    ['#ffd76a', 0.48],
  ] as const) {
    const h = height * part;
    const w = height * 0.3 * part;
    pen.fillStyle = colour;
    pen.beginPath();
    pen.moveTo(x, y);
    pen.bezierCurveTo(x - w * 1.6, y - h * 0.05, x - w, y - h * 0.55, x + bend * h, y - h);
    pen.bezierCurveTo(x + w * 0.3 + bend * h, y - h * 0.6, x + w * 1.6, y - h * 0.3, x, y);
    pen.fill();
  }
}

/** Places things by chance, each with its own moment between 0 and 1. */
export function scatter(
  seed: string,
  count: number,
  place: (x: number, y: number, moment: number, index: number) => void,
): void {
  const { between } = dice(seed);
  for (let index = 0; index < count; index++) {
    place(between(-1, 1), between(-1, 1), between(0, 1), index);
  }
}
