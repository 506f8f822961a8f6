import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import { MIDDLE, railAt } from '../places';

/** Place of a person on the bridge: feet behind the handrail, and size. */
export interface Spot extends Point {
  scale: number;
  /** Drawing order; higher ones are in front. */
  order: number;
}

/** Distance between two people, by their number. */
const STEPS: Readonly<Record<number, number>> = { 5: 190, 6: 158 };
const WIDE_STEP = 230;
/** Number of people from which all are drawn smaller, and their size. */
const CROWD = { from: 6, scale: 0.86 } as const;
/** Size of the person in the middle. */
const FORWARD = 1.06;

export function spotOf(slot: number, count: number): Spot {
  const aside = slot - (count - 1) / 2;
  const x = MIDDLE + aside * (STEPS[count] ?? WIDE_STEP);
  const scale = count >= CROWD.from ? CROWD.scale : aside === 0 ? FORWARD : 1;
  return { ...onScreen(x, railAt(x)), scale, order: Math.round(10 - 2 * Math.abs(aside)) };
}
