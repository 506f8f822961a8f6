import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import { MIDDLE, railAt } from '../places';

/** Where somebody stands on the bridge: his feet behind the handrail, and how large he is. */
export interface Spot extends Point {
  scale: number;
  /** The higher, the farther in front. */
  order: number;
}

/** From one person to the next, by how many there are. */
const STEPS: Readonly<Record<number, number>> = { 5: 190, 6: 158 };
const WIDE_STEP = 230;
/** When there are many, all are a little smaller. */
const CROWD = { from: 6, scale: 0.86 } as const;
/** Who stands in the middle comes a little forward. */
const FORWARD = 1.06;

export function spotOf(slot: number, count: number): Spot {
  const aside = slot - (count - 1) / 2;
  const x = MIDDLE + aside * (STEPS[count] ?? WIDE_STEP);
  const scale = count >= CROWD.from ? CROWD.scale : aside === 0 ? FORWARD : 1;
  return { ...onScreen(x, railAt(x)), scale, order: Math.round(10 - 2 * Math.abs(aside)) };
}
