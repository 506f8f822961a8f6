import type { Drawing } from '../Drawing';
import { paintBeaten, paintTombGuard } from '../people/tombGuards';
import { type Effect, framesOf } from './Effect';

/** Distance of the soles below the middle of the field. */
const SOLES = 84;
const FIELD = { width: 340, height: 280 } as const;

/** Frames in full quality, for a figure that is looked at closely. */
const closely = (effect: Effect): Record<string, Drawing> =>
  Object.fromEntries(
    Object.entries(framesOf(effect)).map(([name, frame]) => [name, { ...frame, density: 1.25 }]),
  );

/**
 * Number of frames for each guard; the stone one rolls his eyes only at the end of a long pause.
 */
const FRAMES: Readonly<Record<string, number>> = { 1: 1, 2: 6, 3: 6, 4: 6, 5: 48 };
const REST = 40 / 48;

/** A guard of the tomb as he stands at his post. */
export const tombGuard = (kind: string): Record<string, Drawing> =>
  closely({
    ...FIELD,
    frames: FRAMES[kind]!,
    paint(pen, t) {
      pen.translate(0, SOLES);
      const isAtRest = kind === '5' && t < REST;
      paintTombGuard(pen, kind, isAtRest ? 0 : t);
    },
  });

/** Beaten guard: a heap with a white flag. */
export const beatenGuard = (): Record<string, Drawing> =>
  closely({
    ...FIELD,
    frames: 8,
    paint(pen, t) {
      pen.translate(0, SOLES);
      paintBeaten(pen, t);
    },
  });
