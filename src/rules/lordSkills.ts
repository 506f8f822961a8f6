import { EFFECT_TYPE } from '@/core/enum/TypeEnum';

/** The gold for taking back the points of all skills of a kind. */
export const PRICE_OF_RESET = 100;

/** Skills whose later points cost more: from how many on, and how much. */
const DEARER = new Map<number, { from: number; cost: number }>([
  [EFFECT_TYPE.IGNORE_DEFENSE, { from: 50, cost: 2 }],
  [EFFECT_TYPE.LEVY_PERCENT, { from: 160, cost: 5 }],
  [EFFECT_TYPE.CONFIDANTE, { from: 115, cost: 10 }],
]);

/** What the next point takes for a skill, by its effect, that holds some already. */
export function priceOfPoint(effect: EFFECT_TYPE, held: number): number {
  const dearer = DEARER.get(effect);
  return dearer && held >= dearer.from ? dearer.cost : 1;
}
