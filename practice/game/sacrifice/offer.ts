/*
 * Holds the event's fixed amounts as one table, checked against `SacrificeInfo`, and works out the
 * size of a portion. A gift is a triple of kind, id and amount; for resources the middle place
 * holds the `PER_LEVEL` flag or 0 in place of an id. The small builders below give each row the
 * field names that the table's type asks for.
 */
import type { SacrificeInfo } from '@/cache/activity/ActivityInfos';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from '../activity/festivals';

const { COIN, GOLD, FOOD, MILITARY, SOULWILL, ORDERS, EXPLOIT, SKILL_CARD, EQUIPMENT } = Kind;

/** Flag in the id of a resource: its amount counts for each level of the player. */
const PER_LEVEL = 1;

/**
 * Gifts that the altar takes and their points, the chests of the nations, the shop's goods, and the
 * prizes.
 */
export const OFFER = {
  donate: [
    gift(2000, [COIN, PER_LEVEL, 700]),
    gift(900, [FOOD, PER_LEVEL, 400]),
    gift(1500, [MILITARY, PER_LEVEL, 100]),
    gift(12_000, [GOLD, 0, 100]),
    gift(1800, [Kind.BUN, 0, 50]),
    gift(1800, [Kind.MEAT, 0, 30]),
    gift(1600, [Kind.WINE, 0, 20]),
    gift(2700, [SOULWILL, 0, 2000]),
    gift(2700, [Kind.PURPLE_JADE, 0, 20]),
    gift(4600, [Kind.ORANGE_JADE, 0, 5]),
    gift(4600, [Kind.PEARL, 0, 3]),
    gift(5500, [Kind.JADE, 0, 3]),
    gift(6400, [Kind.CENSER, 0, 3]),
    gift(4000, [Kind.SNOW_LOTUS, 0, 1]),
  ],
  nation: [
    chest(500_000, [COIN, 0, 100_000], [EQUIPMENT, 1222, 1]),
    chest(1_200_000, [ORDERS, 0, 15], [EQUIPMENT, 1222, 2]),
    chest(2_000_000, [GOLD, 0, 30], [EQUIPMENT, 1223, 1]),
  ],
  contributionExchange: [
    goods(1100, 20, [EQUIPMENT, 1221, 2]),
    goods(6000, 10, [EQUIPMENT, 1222, 1]),
    goods(20_000, 5, [EQUIPMENT, 1223, 1]),
    goods(4000, 10, [SKILL_CARD, 17, 1]),
    goods(7800, 5, [EQUIPMENT, 1402, 1]),
    goods(3000, 10, [EXPLOIT, 0, 400]),
    goods(16_000, 3, [EQUIPMENT, 1461, 1]),
    goods(12_000, 3, [EQUIPMENT, 1475, 1]),
    goods(3500, 10, [Kind.AMBER, 0, 1]),
    goods(4200, 10, [Kind.SAPPHIRE, 0, 1]),
    goods(6500, 5, [Kind.LANGYA_JADE, 0, 1]),
    goods(20_000, 1, [EQUIPMENT, 842, 1]),
    goods(48_000, 1, [EQUIPMENT, 1462, 1]),
    goods(60_000, 1, [EQUIPMENT, 1491, 1]),
  ],
  rank: [
    [
      [GOLD, 0, 150],
      [EQUIPMENT, 1223, 2],
      [SKILL_CARD, 17, 3],
    ],
    [
      [GOLD, 0, 100],
      [EQUIPMENT, 1223, 1],
      [SKILL_CARD, 17, 2],
    ],
    [
      [GOLD, 0, 70],
      [EQUIPMENT, 1223, 1],
      [SKILL_CARD, 17, 1],
    ],
    [
      [GOLD, 0, 50],
      [EQUIPMENT, 1222, 2],
    ],
    [
      [GOLD, 0, 40],
      [EQUIPMENT, 1222, 2],
    ],
    [
      [GOLD, 0, 30],
      [EQUIPMENT, 1222, 1],
    ],
    [
      [GOLD, 0, 25],
      [EQUIPMENT, 1222, 1],
    ],
    [
      [GOLD, 0, 20],
      [EQUIPMENT, 1222, 1],
    ],
    [
      [GOLD, 0, 15],
      [EQUIPMENT, 1221, 5],
    ],
    [
      [GOLD, 0, 10],
      [EQUIPMENT, 1221, 5],
    ],
  ] satisfies Gift[][],
} satisfies SacrificeInfo;

/** Amount of one portion for a lord of some level. */
export const portionOf = ([, perLevel, num]: Gift, level: number): number =>
  perLevel ? num * level : num;

/**
 * Pairs points with the portion that earns them. With `[COIN, PER_LEVEL, 700]` a lord of level 40
 * gives 28,000 coins for 2000 points. `as const` types the list as exactly one entry, so its first
 * can be read without a check.
 */
function gift(getDonate: number, portion: Gift) {
  return { getDonate, rewards: [portion] as const };
}

/**
 * `donate` is the total the nation has to reach, and also the chest's id in requests, so no two
 * chests may share it.
 */
function chest(donate: number, ...rewards: Gift[]) {
  return { donate, rewards };
}

/**
 * `military` is the price of one purchase in points, `exchangeCount` the most purchases in one
 * run: `goods(1100, 20, [EQUIPMENT, 1221, 2])` sells 2 pieces for 1100, up to 20 times.
 */
function goods(military: number, exchangeCount: number, reward: Gift) {
  return { military, exchangeCount, rewards: [reward] as const };
}
