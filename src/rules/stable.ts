import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { HorseAttrData } from '@/static_data/HorseData';
import type { MainCityAddRow } from '@/static_data/HorseTrainingJson';

// Training

/** Horses that can be trained at a time before the player has bought a further place. */
const FREE_POSITIONS = 2;
/** The gold for each further place. */
const POSITION_PRICES = [200, 500, 1000];
/**
 * Bonus of a point in the stable's score for the experience of every hour; each reached star is a
 * point.
 */
const EXP_OF_POINT = 0.5;
/** Seconds for which an inspiration lasts. */
export const INSPIRATION = 4 * 3600;
/** Divisor for the inspiration's bonus of a blood line. */
const WHOLE = 10_000;

export const positionsWith = (bought: number): number => FREE_POSITIONS + bought;

/** Price of the next training position; undefined if there is none. */
export const priceOfPosition = (bought: number): number | undefined => POSITION_PRICES[bought];

/** Experience of an hour of ordinary training at that level. */
export function commonHourExp(
  expOfMinute: number,
  additions: readonly MainCityAddRow[],
  lordLevel: number,
): number {
  let [reached, addition] = [0, 0];
  for (const { level, percentage } of additions) {
    if (level >= reached && level <= lordLevel) {
      [reached, addition] = [level, percentage];
    }
  }
  return Math.trunc(expOfMinute * (1 + addition) * 60);
}

/** Bonus of a finished horse for the hourly experience while it inspires the others. */
export const inspiredExp = (hourExp: number, buffParam: number): number =>
  Math.trunc((hourExp * buffParam) / WHOLE);

export const achievedExp = (score: number): number => Math.floor(score * EXP_OF_POINT);

/** The base price of the rush with that ordinal number; the last step of the ladder holds for all beyond. */
export function priceOfRush(ladder: ReadonlyMap<number, number>, count: number): number {
  return ladder.get(count) ?? ladder.get(Math.max(...ladder.keys())) ?? 0;
}

// Stars

interface StarRow {
  /** Number of stars at a level, and the experience for each. */
  star: number;
  starExp: number;
}

export function starsOf(exp: number, { star, starExp }: StarRow): number {
  return starExp > 0 ? Math.min(Math.floor(Math.max(0, exp) / starExp), star) : 0;
}

const ATTRIBUTES = [
  'LeaderAtk',
  'LeaderDef',
  'IntellectAtk',
  'IntellectDef',
  'StrengthAtk',
  'StrengthDef',
] as const;

/** Leader attack and defence, then those of intellect and of strength. */
export const attributesAt = (attrs: Partial<HorseAttrData>, stars: number): number[] =>
  ATTRIBUTES.map((name) => (attrs[`base${name}`] ?? 0) + (attrs[`addRate${name}`] ?? 0) * stars);

// Bonuses of a horse besides its attributes, each group in the order of the messages

export const GENERAL_TYPES: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.LEADER,
  EFFECT_TYPE.ATTACK,
  EFFECT_TYPE.MENTAL,
];
export const EXTRA_TYPES: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.CRIT_PROBABILITY,
  EFFECT_TYPE.BEAT_BACK_PROBABILITY,
  EFFECT_TYPE.REDUCTION_PERCENT,
];
/** Fractions. */
export const RATE_TYPES: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.PHYSICS_ATTACK_PERCENT,
  EFFECT_TYPE.PLAN_ATTACK_PERCENT,
  EFFECT_TYPE.TACTICS_ATTACK_PERCENT,
  EFFECT_TYPE.PHYSICS_DEFENSE_PERCENT,
  EFFECT_TYPE.PLAN_DEFENSE_PERCENT,
  EFFECT_TYPE.TACTICS_DEFENSE_PERCENT,
];
