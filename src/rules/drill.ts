import { CommonConfig } from '@/core/config/CommonConfig';
import { GENERAL_DIRLL_TYPE } from '@/core/enum/GeneralEnum';
import { experienceForLevel, squaresUpTo } from './battleExperience';
import { levelAfterRebirths } from './rebirth';

/** Places on the drill field for which nobody pays, and the gold by which each further one is dearer. */
const BASE_POS_COUNT = 0;
const COST_GOLD_BASE_VAL = 50;

/** Progress of a general. */
export interface Progress {
  readonly level: number;
  readonly current_exp: number;
  readonly reincarnation_times: number;
}

/** The gold for one more place on the drill field, by the places that there are. */
export const priceOfDrillPlace = (places: number): number =>
  (places - BASE_POS_COUNT) * COST_GOLD_BASE_VAL;

/** The merit that takes the place of the experience still missing for the next level. */
export const meritForLevel = ({ level, current_exp }: Progress, rate: number): number =>
  Math.floor((experienceForLevel(level, rate) - current_exp) / rate);

/** The gold for one level: each one bought makes the next dearer, up to a limit. */
export const goldForLevel = (bought: number, limit: number, discount = 1): number =>
  Math.floor(Math.min(bought + 1, limit) * discount);

/** Highest level for a number of rebirths, limited by the lord's own. */
export const highestLevel = (rebirths: number, lordLevel: number): number =>
  Math.min(lordLevel, levelAfterRebirths(rebirths));

/**
 * Way of a general to the highest level for a number of rebirths: its steps, and their price in
 * merit. Each level is a step, and so is each rebirth, which costs nothing and starts again at
 * level 1.
 */
export function wayUp(
  general: Progress,
  rebirths: number,
  lordLevel: number,
  rate: number,
): { steps: number; merit: number } {
  let steps = 1;
  let merit = meritForLevel(general, rate);
  for (let done = general.reincarnation_times; done < rebirths; done++) {
    const highest = highestLevel(done, lordLevel);
    steps += highest;
    merit += squaresUpTo(highest - 1);
  }
  const last = Math.max(general.level, highestLevel(rebirths, lordLevel) - 1);
  steps += last - general.level;
  merit += squaresUpTo(last) - squaresUpTo(general.level);
  return { steps, merit };
}

/** The best way of drilling that a lord's VIP level or his own level gives him. */
export function bestDrill(vipLevel: number, level: number): GENERAL_DIRLL_TYPE {
  const { DRILL_VIP_LIMIT, DRILL_LVL_LIMIT } = CommonConfig;
  if (vipLevel >= (DRILL_VIP_LIMIT.at(-1) ?? Number.POSITIVE_INFINITY)) {
    return GENERAL_DIRLL_TYPE.TYPE_5;
  }
  return Math.max(stepsReached(DRILL_VIP_LIMIT, vipLevel), stepsReached(DRILL_LVL_LIMIT, level));
}

/** Number of ascending limits that a value has reached. */
function stepsReached(limits: readonly number[], value: number): number {
  const next = limits.findIndex((limit) => limit > value);
  return next < 0 ? limits.length : next;
}
