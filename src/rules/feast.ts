import { FEAST_COST_TYPE } from '@/core/enum/TypeEnum';

/** Army level from which feasts need treasures. */
export const FEAST_TYPE_2_LVL = 200;
/** Army level above which feasts need greater treasures. */
export const FEAST_TYPE_3_LVL = 300;

/** The experience that one unit of each food brings. */
const COST_EXP: Readonly<Record<FEAST_COST_TYPE, number>> = {
  [FEAST_COST_TYPE.BUN]: 10,
  [FEAST_COST_TYPE.MEAT]: 50,
  [FEAST_COST_TYPE.WINE]: 100,
  [FEAST_COST_TYPE.SILVER_COINS]: 0.01,
  [FEAST_COST_TYPE.REWARD_ORDER]: 200,
};

/** Amount of food for the missing experience. */
export const unitsOfFood = (food: FEAST_COST_TYPE, experience: number): number =>
  Math.ceil(experience / COST_EXP[food]);
