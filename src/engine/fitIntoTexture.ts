import type { Text } from 'pixi.js';
import { screen } from './Screen';

/** Longest side of a picture in pixels that every phone can show; larger pictures stay black. */
const LONGEST_SIDE = 4096;
/** From this scale on letters would be blurred. */
const NOTICEABLE = 1.05;
/** What is larger for a moment comes back to its size, where still finer letters would look jagged. */
const LARGEST = 2;

/**
 * Draws a text as finely as the window shows it, also where the scene enlarges it, or, if it is very long, as
 * finely as it can be shown at all.
 */
export function fitIntoTexture(view: Text, width: number, height: number, enlargement = 1): void {
  const finest = LONGEST_SIDE / Math.max(width, height);
  const factor = enlargement < NOTICEABLE ? 1 : Math.min(enlargement, LARGEST);
  const wanted = screen.density * factor;
  // The type does not allow null, which lets the resolution follow the window.
  const resolution = factor === 1 && wanted <= finest ? null : Math.min(finest, wanted);
  Object.assign(view, { resolution });
}
