import type { Text } from 'pixi.js';
import { screen } from './Screen';

/** The longest side of a picture that every phone can show, in pixels. A longer one stays black. */
const LONGEST = 4096;

/** Draws a text as finely as the window shows it or, if it is very long, as finely as it can be shown at all. */
export function fitIntoTexture(view: Text, width: number, height: number): void {
  const finest = LONGEST / Math.max(width, height);
  // The type does not allow null, which lets the resolution follow the window.
  Object.assign(view, { resolution: finest < screen.density ? finest : null });
}
