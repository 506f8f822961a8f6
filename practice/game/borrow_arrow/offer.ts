/*
 * Lists what the boat event gives: prizes by rank, goods sold for merit and chance finds. Gifts
 * are triples of kind, id and amount, with the id 0 for goods that need none. The rank rows must
 * stay ordered from best to worst, because the first fitting one is paid.
 */
import type { BoatInfo } from '@/cache/activity/ActivityInfos';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from '../activity/festivals';

const { COIN, GOLD, EQUIPMENT, ORDERS, PURPLE_JADE, BUN, SKILL_CARD } = Kind;

/** Rewards for ranks, and goods for merit. */
export const OFFER = {
  rank: [
    bracket(1, 8000, [GOLD, 0, 200], [EQUIPMENT, 1223, 2]),
    bracket(3, 6000, [GOLD, 0, 120], [EQUIPMENT, 1223, 1]),
    bracket(10, 4000, [GOLD, 0, 80], [EQUIPMENT, 1222, 2]),
    bracket(50, 2500, [GOLD, 0, 40], [EQUIPMENT, 1222, 1]),
    bracket(200, 1200, [GOLD, 0, 20], [EQUIPMENT, 1221, 5]),
    bracket(1000, 0, [COIN, 0, 50_000], [EQUIPMENT, 1221, 3]),
  ],
  exchange: [
    goods(1, 120, 20, [COIN, 0, 50_000]),
    goods(2, 160, 20, [BUN, 0, 40]),
    goods(3, 200, 10, [ORDERS, 0, 3]),
    goods(4, 240, 10, [PURPLE_JADE, 0, 12]),
    goods(5, 350, 10, [EQUIPMENT, 1221, 4]),
    goods(6, 500, 10, [SKILL_CARD, 17, 1]),
    goods(7, 720, 10, [EQUIPMENT, 1222, 1]),
    goods(8, 900, 5, [EQUIPMENT, 1402, 1]),
    goods(9, 1800, 3, [EQUIPMENT, 1461, 1]),
    goods(10, 2200, 3, [EQUIPMENT, 1223, 1]),
    goods(11, 2600, 2, [EQUIPMENT, 1475, 2]),
    goods(12, 6500, 1, [EQUIPMENT, 1491, 1]),
    goods(13, 7500, 1, [EQUIPMENT, 1462, 1]),
  ],
} satisfies BoatInfo;

/** Occasional finds among the arrows. */
export const EXTRAS: readonly Gift[] = [
  [EQUIPMENT, 1221, 1],
  [ORDERS, 0, 2],
  [SKILL_CARD, 17, 1],
];

/**
 * `rank` is the last rank that the row covers, and `limitPoints` the merit needed as well.
 */
function bracket(rank: number, limitPoints: number, ...reward: Gift[]) {
  return { rank, limitPoints, reward };
}

/**
 * `military` is the price of one piece, and `exchangeCount` the most a player can take in a run.
 * Purchases find the row by `index`, not by its position.
 */
function goods(index: number, military: number, exchangeCount: number, reward: Gift) {
  return { index, military, exchangeCount, reward };
}
