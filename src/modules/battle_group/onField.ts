import type { Point } from '@/engine';

/** Slope of a way on the field. */
const RISE = 90 / 140;

/** A place on the field, which is seen askew: so far towards the defenders, and so far to their left along it. */
export function onField(ahead: number, along: number): Point {
  return { x: ahead + along, y: (ahead - along) * RISE };
}
