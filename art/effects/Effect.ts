import type { Drawing } from '../Drawing';
import type { Pen } from './strokes';

/** A short animation, painted round the middle of its field. */
export interface Effect {
  width: number;
  height: number;
  /** Number of frames. */
  frames: number;
  /** Paints the moment from 0 to 1. Of those that go round and round, 1 looks like 0. */
  paint(pen: Pen, moment: number): void;
}

/** The frames of an effect in their order, as an atlas. */
export function framesOf(effect: Effect): Record<string, Drawing> {
  const { width, height, frames } = effect;
  return Object.fromEntries(
    Array.from({ length: frames }, (_, index) => [
      `frame_${index}`,
      {
        width,
        height,
        paint(pen: Pen) {
          pen.translate(width / 2, height / 2);
          effect.paint(pen, index / frames);
        },
      },
    ]),
  );
}
