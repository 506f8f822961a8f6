/*
 * Turns readable lists of goods into the activities' gift triples: `{ gold: 100, stones: 5 }`
 * becomes `[Kind.GOLD, 0, 100]` and `[Kind.EQUIPMENT, 1461, 5]`. An id of 0 makes `rewardOf` treat
 * the number as the amount of a resource.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from './festivals';

/** Short names for the goods in offers: the kind, and the id for items. */
const WARES = {
  gold: [Kind.GOLD, 0],
  silver: [Kind.COIN, 0],
  food: [Kind.FOOD, 0],
  orders: [Kind.ORDERS, 0],
  purpleJade: [Kind.PURPLE_JADE, 0],
  orangeJade: [Kind.ORANGE_JADE, 0],
  bronzeChests: [Kind.EQUIPMENT, 1221],
  silverChests: [Kind.EQUIPMENT, 1222],
  goldChests: [Kind.EQUIPMENT, 1223],
  luckyBags: [Kind.EQUIPMENT, 1231],
  stones: [Kind.EQUIPMENT, 1461],
  fineStones: [Kind.EQUIPMENT, 1462],
  heroes: [Kind.EQUIPMENT, 1491],
  manuals: [Kind.SKILL_CARD, 1],
  tactics: [Kind.SKILL_CARD, 3],
  greatManuals: [Kind.SKILL_CARD, 17],
  redStones: [Kind.ATTSTONE, 3],
  thunderStones: [Kind.ATTSTONE, 14],
} as const;

type Ware = keyof typeof WARES;
/**
 * The gifts follow the order in which the goods are written.
 */
export type Wares = Partial<Record<Ware, number>>;

/** Goods in the activities' format. */
export const giftsOf = (wares: Wares): Gift[] =>
  Object.entries(wares).map(([ware, count]) => [...WARES[ware as Ware], count]);
