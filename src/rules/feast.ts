import { FEAST_COST_TYPE } from '@/core/enum/TypeEnum';

/** From this army level on a general is feasted with treasures, level by level ... */
export const FEAST_TYPE_2_LVL = 200;
/** ... and above this one with greater ones. */
export const FEAST_TYPE_3_LVL = 300;

/** The experience that one unit of each food brings. */
const COST_EXP: Readonly<Record<FEAST_COST_TYPE, number>> = {
  [FEAST_COST_TYPE.BUN]: 10,
  [FEAST_COST_TYPE.MEAT]: 50,
  [FEAST_COST_TYPE.WINE]: 100,
  [FEAST_COST_TYPE.SILVER_COINS]: 0.01,
  [FEAST_COST_TYPE.REWARD_ORDER]: 200,
};

/** How much of a food makes up for the experience that a general lacks. */
export const unitsOfFood = (food: FEAST_COST_TYPE, experience: number): number =>
  Math.ceil(experience / COST_EXP[food]);
