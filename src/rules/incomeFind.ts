import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';

/** The goods for which missed income comes back: silver brings half of it, gold all. */
export type FindPrice = Kind.COIN | Kind.GOLD;

const GOLD = 20;
/** For each level of the player. */
const SILVER_OF_LEVEL = 100;
const INCOME_OF_LEVEL = 1000;

export const priceOfFind = (kind: FindPrice, level: number): number =>
  kind === Kind.GOLD ? GOLD : SILVER_OF_LEVEL * level;

/** What comes back. */
export const foundIncome = (type: INCOME_FIND_TYPE, kind: FindPrice, level: number) => ({
  costType: type === INCOME_FIND_TYPE.FARM ? Kind.FOOD : Kind.COIN,
  value: (INCOME_OF_LEVEL * level) / (kind === Kind.GOLD ? 1 : 2),
});
