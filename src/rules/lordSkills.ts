import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { capOfOrders } from './orders';

/** The experience that a lord needs for the level after this one. */
export const experienceOfLord = (level: number): number =>
  level > 800
    ? 2_500 + 8 * (level - 800)
    : Math.min(20 * (level + 1) + 50 * Math.floor(level / 10), 2_500);

/** The gold for taking back the points of all skills of a kind. */
export const PRICE_OF_RESET = 100;

/** Skills whose later points cost more: from how many on, and how much. */
const DEARER = new Map<number, { from: number; cost: number }>([
  [EFFECT_TYPE.IGNORE_DEFENSE, { from: 50, cost: 2 }],
  [EFFECT_TYPE.LEVY_PERCENT, { from: 160, cost: 5 }],
  [EFFECT_TYPE.CONFIDANTE, { from: 115, cost: 10 }],
]);

/**
 * Bonus of a point as a fraction: for an army's attack or defence, the recovered losses, or the
 * city's income.
 */
export const SHARE_OF_POINT = 0.005;
const MOST_RECOVERED = 0.5;

/** Share of the losses that recover after a battle, by points. */
export const recoveredBy = (points: number): number =>
  Math.min(SHARE_OF_POINT * points, MOST_RECOVERED);

/** Skills that make armies stronger in battle. */
const OF_BATTLE: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.PHYSICS_ATTACK_PERCENT,
  EFFECT_TYPE.PHYSICS_DEFENSE_PERCENT,
  EFFECT_TYPE.PLAN_ATTACK_PERCENT,
  EFFECT_TYPE.PLAN_DEFENSE_PERCENT,
  EFFECT_TYPE.TACTICS_ATTACK_PERCENT,
  EFFECT_TYPE.TACTICS_DEFENSE_PERCENT,
  EFFECT_TYPE.IGNORE_DEFENSE,
];

/** Skills by which the city and its lord earn more, build faster, or teach with more success. */
const OF_PEACE: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.LEVY_PERCENT,
  EFFECT_TYPE.BATTLE_ACHIEVEMENT_PERCENT,
  EFFECT_TYPE.WORLD_RESOURCE_YIELD_PERCENT,
  EFFECT_TYPE.WORKSHOP_TRADE_PERCENT,
  EFFECT_TYPE.BUILDING_TIME,
  EFFECT_TYPE.CHILD,
];

export const isOfBattle = (effect: EFFECT_TYPE): boolean => OF_BATTLE.includes(effect);

/** Text for the effect of a number of points; empty for skills without a number. */
export function gainOfPoints(effect: EFFECT_TYPE, points: number): string {
  if (effect === EFFECT_TYPE.MILITARY_ORDERS_LIMIT) {
    return `+${capOfOrders(points) - capOfOrders(0)}`;
  }
  if (effect === EFFECT_TYPE.CONFIDANTE) {
    return `+${points}`;
  }
  if (effect === EFFECT_TYPE.POSTWAR_RECOVER_PERCENT) {
    return percent(recoveredBy(points));
  }
  const isShare = isOfBattle(effect) || OF_PEACE.includes(effect);
  return isShare ? percent(SHARE_OF_POINT * points) : '';
}

const percent = (share: number): string => `+${(100 * share).toFixed(1)}%`;

/** Price of the next point, by the skill's effect and its points. */
export function priceOfPoint(effect: EFFECT_TYPE, held: number): number {
  const dearer = DEARER.get(effect);
  return dearer && held >= dearer.from ? dearer.cost : 1;
}
