import { SMELTING_GOODS_TYPE } from '@/core/enum/SmeltingEnum';

/** The gold that each option adds to every smelting. */
export const FIERCE_FIRE = 3;
export const TOUCH_OF_GOLD = 5;

/** Gold goods always count for this level, copper goods for that of the furnace. */
const GOLD_LEVEL = 200;

/** Bonus of each level of a building for the price of smelted goods. */
export const SHARE_OF_MINT = 0.001;
export const SHARE_OF_CENTRE = 0.0045;

/** Values that decide on the price of smelted goods, besides the goods. */
export interface Trade {
  /** Levels of the city's buildings. */
  readonly mint: number;
  readonly mallCenter: number;
  /** The lord's own skill, as a fraction. */
  readonly skill: number;
  readonly prosperity: number;
}

/** The experience with which the furnace rises a level. */
export const experienceToRise = (level: number): number => 2 * level;

/** The silver for a whole stock. */
export function priceOfStock(
  kind: SMELTING_GOODS_TYPE,
  count: number,
  furnace: number,
  { mint, mallCenter, skill, prosperity }: Trade,
): number {
  const level = kind === SMELTING_GOODS_TYPE.GOLD ? GOLD_LEVEL : furnace;
  const centre = Math.max(1, mallCenter);
  const price =
    1300 * count * (SHARE_OF_MINT * mint + 1) * (SHARE_OF_CENTRE * centre + 1) * (0.5 * level + 1);
  const bySkill = skill > 0 ? price * (1 + skill) : price;
  return Math.floor(prosperity > 0 ? bySkill * (prosperity / 1500) : bySkill);
}
