/** The colour stops of a gradient: position from 0 to 1, and colour. */
export type Ramp = readonly (readonly [number, string])[];

/** Reads "3d251a → 2a1811 35 % → 1b100c"; stops without a place are spread evenly. */
export function ramp(text: string): Ramp {
  const parts = text.split('→').map((part) => part.trim().split(/\s+/));
  return parts.map(([colour, place], index) => [
    place === undefined ? index / Math.max(1, parts.length - 1) : Number.parseFloat(place) / 100,
    `#${colour}`,
  ]);
}

/** Colours in reverse order. */
export function reversed(stops: Ramp): Ramp {
  return stops.map(([place, colour]) => [1 - place, colour] as const).reverse();
}

function addStops(gradient: CanvasGradient, stops: Ramp): CanvasGradient {
  for (const [place, colour] of stops) gradient.addColorStop(place, colour);
  return gradient;
}

/** A gradient that runs down from one height to another. */
export function downwards(
  pen: CanvasRenderingContext2D,
  stops: Ramp,
  top: number,
  bottom: number,
): CanvasGradient {
  return addStops(pen.createLinearGradient(0, top, 0, bottom), stops);
}

/** A gradient that runs from left to right. */
export function sideways(
  pen: CanvasRenderingContext2D,
  stops: Ramp,
  left: number,
  right: number,
): CanvasGradient {
  return addStops(pen.createLinearGradient(left, 0, right, 0), stops);
}

/** A gradient that runs outwards from a point. */
export function outwards(
  pen: CanvasRenderingContext2D,
  stops: Ramp,
  x: number,
  y: number,
  radius: number,
): CanvasGradient {
  return addStops(pen.createRadialGradient(x, y, 0, x, y, radius), stops);
}

function channels(colour: string): number[] {
  return [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
}

/** The colour a given part of the way from one "#rrggbb" to another. */
export function mix(from: string, to: string, part: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value + (target[index]! - value) * part),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const lighter = (colour: string, part: number) => mix(colour, '#ffffff', part);
export const darker = (colour: string, part: number) => mix(colour, '#000000', part);

/** Colour "#rrggbb" with an opacity from 0 to 1. */
export function faint(colour: string, opacity: number): string {
  return `rgba(${channels(colour).join(',')},${opacity})`;
}
