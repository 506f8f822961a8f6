/*
 * Holds the prizes, chests, key prices and shop goods of the activity as fixed tables. StarBox
 * draws from PLACES by weight and opens CHESTS by the gold spent, while OFFER puts the same
 * figures into the form of SevenStarInfo, without the weights. Places and chests are addressed by
 * index, so reordering a table changes what a stored choice or an opened chest refers to.
 */
import type { SevenStarInfo } from '@/cache/activity/ActivityInfos';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from '../activity/festivals';

const { COIN, FOOD, MILITARY, EQUIPMENT, SOULWILL, ORDERS, PURPLE_JADE, ORANGE_JADE } = Kind;
const { BUN, MEAT, EXPLOIT, KAOSHANG, ARMYSOUL, PEARL, JADE, CENSER, AMBER } = Kind;
const { SKILL_CARD, ATTSTONE } = Kind;

interface Place {
  /** Number of wins in a thousand draws. */
  readonly weight: number;
  /** Prizes from which the player chooses one. */
  readonly prizes: readonly Gift[];
}

/**
 * The weights add up to 1000, and a change to one needs another to make up for it: 220 is a chance
 * of 22 percent, 2 is one in 500.
 */
export const PLACES: readonly Place[] = [
  place(220, [COIN, 0, 100_000], [FOOD, 0, 120_000], [MILITARY, 0, 18_000]),
  place(200, [ORDERS, 0, 5], [BUN, 0, 60], [MEAT, 0, 40]),
  place(180, [SOULWILL, 0, 1500], [ARMYSOUL, 0, 120], [KAOSHANG, 0, 6]),
  place(150, [PURPLE_JADE, 0, 18], [ORANGE_JADE, 0, 3], [EXPLOIT, 0, 400]),
  place(110, [SKILL_CARD, 1, 1], [SKILL_CARD, 2, 1], [SKILL_CARD, 4, 1]),
  place(70, [EQUIPMENT, 1222, 1], [ATTSTONE, 2, 1], [ATTSTONE, 12, 1]),
  place(40, [PEARL, 0, 3], [JADE, 0, 3], [CENSER, 0, 2]),
  place(20, [SKILL_CARD, 17, 2], [EQUIPMENT, 1402, 1], [AMBER, 0, 2]),
  place(8, [EQUIPMENT, 1223, 1], [EQUIPMENT, 1461, 1], [ATTSTONE, 23, 1]),
  place(2, [EQUIPMENT, 1462, 1], [EQUIPMENT, 1491, 1], [EQUIPMENT, 1475, 4]),
];

/** Gold in each chest, and the gold that has to be spent on keys for it. */
export const CHESTS = [
  [10, 100],
  [25, 300],
  [45, 600],
  [70, 1000],
  [120, 1600],
] as const;

/**
 * From 10 to 40 it takes 15 steps of 2.
 */
export const PRICES = { baseGold: 10, addGold: 2, maxGold: 40 } as const;

export const OFFER = {
  cost_golden: PRICES.baseGold,
  cost_golden_increase: PRICES.addGold,
  costlimit: PRICES.maxGold,
  expend_num: CHESTS,
  integral: 0,
  rewards: PLACES.map(({ prizes }) => prizes),
} satisfies SevenStarInfo;

/**
 * A draw in StarBox brings 10 points, so goods for 20 need two draws and those for 800 need
 * eighty.
 */
interface Goods {
  /** Price in points of the dial. */
  readonly price: number;
  readonly gift: Gift;
}

/** Possible goods of the shop, by their numbers from 1 on. */
export const GOODS: readonly Goods[] = [
  goods(20, [COIN, 0, 60_000]),
  goods(24, [ORDERS, 0, 4]),
  goods(30, [PURPLE_JADE, 0, 14]),
  goods(30, [BUN, 0, 60]),
  goods(36, [EQUIPMENT, 1221, 4]),
  goods(60, [SKILL_CARD, 17, 1]),
  goods(90, [EQUIPMENT, 1222, 1]),
  goods(70, [PEARL, 0, 2]),
  goods(70, [JADE, 0, 2]),
  goods(120, [EQUIPMENT, 1402, 1]),
  goods(130, [SOULWILL, 0, 6000]),
  goods(220, [EQUIPMENT, 1461, 1]),
  goods(280, [EQUIPMENT, 1223, 1]),
  goods(300, [EQUIPMENT, 1475, 2]),
  goods(700, [EQUIPMENT, 1462, 1]),
  goods(800, [EQUIPMENT, 1491, 1]),
];

/**
 * Must stay a function declaration, as does goods below: the tables above call them while the
 * module loads, before a const down here would have its value.
 */
function place(weight: number, ...prizes: Gift[]): Place {
  return { weight, prizes };
}

function goods(price: number, gift: Gift): Goods {
  return { price, gift };
}
