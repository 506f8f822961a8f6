import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';

/** Seals from this id on are senior ones: made of two ordinary seals, with a level of their own. */
export const MEDAL_ID_DIFF = 1000;
/** Place number of an ordinary seal that is part of a senior one. */
export const DEL_MEDAL_POS = 10;
/** The position of an ordinary seal that is still to be won. */
export const NOT_OWNED = -1;

export const isSenior = (medalId: number): boolean => medalId >= MEDAL_ID_DIFF;

// Slots

export const ALL_POS_COUNT = 9;
export const INIT_POS_COUNT = 5;
/** The gold for each further slot, and the lord's level that it takes. */
const EACH_POS_COST = [1000, 2000, 4000, 4000];
const EACH_POS_LVL_LIMIT = [0, 200, 240, 280];

/** Price and lowest level of the next slot; null if all are open. */
export function nextSlot(open: number): { cost: number; level: number } | null {
  const index = open - INIT_POS_COUNT;
  const [cost, level] = [EACH_POS_COST[index], EACH_POS_LVL_LIMIT[index]];
  return cost === undefined || level === undefined ? null : { cost, level };
}

export const isWorn = ({ pos }: { pos: number }): boolean => pos > 0 && pos <= ALL_POS_COUNT;

/** An ordinary seal gets cheaper with the progress towards winning it. */
export const priceOfSeal = (cost: number, progress: number, target: number): number =>
  Math.trunc(cost * (1 - progress / target));

// Levels

export const MEDAL_MAX_LEVEL = 250;
/** Up to here any lord raises a seal; from here on the last step of every ten costs tiger amulets. */
export const MEDAL_HIGH_LEVEL = 200;
/** The lord's level that a seal needs beyond that. */
export const MEDAL_HIGH_NEED_LEVEL = 260;
/** Levels between two bonuses. */
const ACT_LVL_DIFF = 10;
const NEED_COST_TIGERAMULET = [1, 1, 2, 2, 3];

/** Gold for a lucky step, which leads two levels up in one of some cases. */
export const LUCKY_STEP = { gold: 30, oneIn: 5 };

/** Whether a seal can leave its level, for a lord of his. */
export const canRise = (level: number, lordLevel: number): boolean =>
  level < MEDAL_MAX_LEVEL && (level !== MEDAL_HIGH_LEVEL || lordLevel >= MEDAL_HIGH_NEED_LEVEL);

/** Levels missing for the next bonus. */
export const levelsToBonus = (level: number): number => ACT_LVL_DIFF - (level % ACT_LVL_DIFF);

/** The tiger amulets that the step up from a level costs. */
export function amuletsFrom(level: number): number {
  const isLastOfTen = level > MEDAL_HIGH_LEVEL && level % ACT_LVL_DIFF === ACT_LVL_DIFF - 1;
  const band = Math.floor((level - MEDAL_HIGH_LEVEL) / ACT_LVL_DIFF);
  return isLastOfTen ? (NEED_COST_TIGERAMULET[band] ?? 0) : 0;
}

/** The share of what its levels have cost that a seal gives back when it returns to the first. */
const DEMOTION_BACK_RATIO = 0.85;

/**
 * Returns for a seal of a level; `insigniaFrom` gives the costs of each step by its first level.
 */
export function demotionReturns(level: number, insigniaFrom: (level: number) => number) {
  const steps = Array.from({ length: Math.max(0, level - 1) }, (_, index) => index + 1);
  const shareOf = (costs: number[]) => {
    const sum = costs.reduce((total, cost) => total + cost, 0);
    return Math.floor(Number((sum * DEMOTION_BACK_RATIO).toFixed(6)));
  };
  return { num: shareOf(steps.map(insigniaFrom)), tigerAmulet: shareOf(steps.map(amuletsFrom)) };
}

// Fight power

const AMOUNTS = [
  EFFECT_TYPE.PHYSICS_ATTACK,
  EFFECT_TYPE.PHYSICS_DEFENSE,
  EFFECT_TYPE.PLAN_ATTACK,
  EFFECT_TYPE.PLAN_DEFENSE,
  EFFECT_TYPE.TACTICS_ATTACK,
  EFFECT_TYPE.TACTICS_DEFENSE,
];
const RATES = [
  EFFECT_TYPE.PHYSICS_ATTACK_PERCENT,
  EFFECT_TYPE.PHYSICS_DEFENSE_PERCENT,
  EFFECT_TYPE.PLAN_ATTACK_PERCENT,
  EFFECT_TYPE.PLAN_DEFENSE_PERCENT,
  EFFECT_TYPE.TACTICS_ATTACK_PERCENT,
  EFFECT_TYPE.TACTICS_DEFENSE_PERCENT,
];

interface SealTables {
  medal: { getEffectValue(medalId: number, effectType: number): number };
  seniorMedal: { getEffectValue(medalId: number, effectType: number, level: number): number };
}

/** Bonus of the worn seals for the fight power of every general. */
export function powerOfSeals(
  ordinary: readonly MedalInfo[],
  senior: readonly NewMedalInfo[],
  { medal, seniorMedal }: SealTables,
): { amount: number; rate: number } {
  const sum = (types: readonly EFFECT_TYPE[]) => {
    const values = types.flatMap((type) => [
      ...ordinary
        .filter(({ pos }) => pos > 0 && pos !== DEL_MEDAL_POS)
        .map(({ medalId }) => medal.getEffectValue(medalId, type)),
      ...senior
        .filter(({ pos }) => pos > 0)
        .map(({ medalId, level }) => seniorMedal.getEffectValue(medalId, type, level)),
    ]);
    return values.reduce((total, value) => total + value, 0);
  };
  return { amount: sum(AMOUNTS), rate: sum(RATES) };
}
