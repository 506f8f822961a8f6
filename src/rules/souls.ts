import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';

/** The souls in the order in which the player sees them; their rows in the table are one higher. */
export enum SOUL_TYPE {
  DRAGON = 0,
  TIGER = 1,
  SUZAKU = 2,
  BASALTIC = 3,
  ROC = 4,
}

/** The last level in the table. */
export const SOUL_MAX_LVL = 100;
/** Amount of souls that a tap adds or removes. */
export const ADD_EACH_COUNT = 1000;
/** Seconds that the lock takes to open. */
export const UNLOCK_SECONDS = 86_400;

/** A number for each soul, as messages carry them. */
export interface SoulValues {
  dragon: number;
  tiger: number;
  basaltic: number;
  suzaku: number;
  roc: number;
}

/** The numbers in the order of `SOUL_TYPE`. */
export const listSouls = ({ dragon, tiger, suzaku, basaltic, roc }: SoulValues): number[] => [
  dragon,
  tiger,
  suzaku,
  basaltic,
  roc,
];

export function nameSouls([dragon, tiger, suzaku, basaltic, roc]: readonly number[]): SoulValues {
  return { dragon, tiger, basaltic, suzaku, roc };
}

/** Ways to redistribute the experience of all souls. */
export enum SoulReset {
  BY_CHANCE = 0,
  EVENLY = 1,
}

const PRICES = {
  [SoulReset.BY_CHANCE]: { costType: Kind.COIN, base: 50_000, perLevel: 10_000 },
  [SoulReset.EVENLY]: { costType: Kind.GOLD, base: 20, perLevel: 2 },
} as const;

/** The price of a reset rises with the levels of all souls. */
export function priceOfReset(kind: SoulReset, levels: readonly number[]): RewardRow {
  const { costType, base, perLevel } = PRICES[kind];
  return { costType, value: base + perLevel * levels.reduce((sum, level) => sum + level, 0) };
}
