import type { Text } from 'pixi.js';
import { screen } from './Screen';

/** Longest side of a picture in pixels that every phone can show; larger pictures stay black. */
const LONGEST_SIDE = 4096;

/** Draws a text as finely as the window shows it or, if it is very long, as finely as it can be shown at all. */
export function fitIntoTexture(view: Text, width: number, height: number): void {
  const finest = LONGEST_SIDE / Math.max(width, height);
  // The type does not allow null, which lets the resolution follow the window.
  Object.assign(view, { resolution: finest < screen.density ? finest : null });
}
