import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import { MIDDLE, railAt } from '../places';

/** Place of a person on the bridge: feet behind the handrail, and size. */
export interface Spot extends Point {
  scale: number;
  /** Drawing order; higher ones are in front. */
  order: number;
}

/** Widest distance between two people, and that between the first and the last of many. */
const WIDE_STEP = 230;
const SPAN = 760;
/** Distance that leaves room for people of full size; nearer ones are drawn smaller. */
const ROOM = 177;
/** Size of the person in the middle. */
const FORWARD = 1.06;

export function spotOf(slot: number, count: number): Spot {
  const aside = slot - (count - 1) / 2;
  const step = Math.min(WIDE_STEP, SPAN / (count - 1));
  const x = MIDDLE + aside * step;
  const scale = step < ROOM ? step / ROOM : aside === 0 ? FORWARD : 1;
  return { ...onScreen(x, railAt(x)), scale, order: Math.round(10 - 2 * Math.abs(aside)) };
}
