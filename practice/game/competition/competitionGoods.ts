/*
 * Lists what competition points can buy, in one table for each kind of competition. A purchase
 * names a good by its level key and its position in that list, so ident 200 with index 1 is the
 * local good for 420 points. Inserting or reordering rows therefore changes what a request buys.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from '../activity/festivals';

export interface Good {
  /**
   * Kind, id and amount, as in [SKILL_CARD, 17, 2]; the id is 0 for kinds such as COIN.
   */
  readonly reward: Gift;
  /**
   * Paid in points of the competition whose table holds the good.
   */
  readonly price: number;
  /** Lowest rank that can buy it; 0 for everybody. */
  readonly rank: number;
}

const { COIN, GOLD, MILITARY, ORDERS, SKILL_CARD, MATERIAL, SOULWILL, EQUIPMENT } = Kind;
const { GENERAL_SKIN, PURPLE_JADE, ORANGE_JADE, KAOSHANG, EXPLOIT, ARMYSOUL } = Kind;

/**
 * Rows without a third argument get rank 0 and are open to everybody.
 */
const good = (price: number, reward: Gift, rank = 0): Good => ({ reward, price, rank });

/** Goods for points of competitions on one server, by level. */
export const LOCAL_GOODS: Readonly<Record<number, readonly Good[]>> = {
  1: [
    good(60, [COIN, 0, 200_000]),
    good(80, [MILITARY, 0, 20_000]),
    good(100, [ORDERS, 0, 10]),
    good(120, [GOLD, 0, 50]),
    good(150, [SKILL_CARD, 1, 1]),
  ],
  100: [
    good(160, [SOULWILL, 0, 5000]),
    good(180, [PURPLE_JADE, 0, 20]),
    good(240, [SKILL_CARD, 3, 1]),
    good(300, [MATERIAL, 20, 10]),
  ],
  200: [
    good(360, [ORANGE_JADE, 0, 20]),
    good(420, [KAOSHANG, 0, 50]),
    good(600, [SKILL_CARD, 17, 1], 8),
    good(1200, [EQUIPMENT, 1223, 1], 4),
    good(2400, [GENERAL_SKIN, 71, 1], 4),
    good(2400, [GENERAL_SKIN, 231, 1], 4),
    good(2400, [GENERAL_SKIN, 481, 1], 4),
  ],
  400: [good(1500, [ARMYSOUL, 0, 2000])],
};

/** Goods for points of competitions between servers, by level. */
export const CROSS_GOODS: Readonly<Record<number, readonly Good[]>> = {
  1: [
    good(120, [COIN, 0, 400_000]),
    good(160, [EXPLOIT, 0, 2000]),
    good(200, [ORDERS, 0, 20]),
    good(240, [GOLD, 0, 100]),
    good(300, [SKILL_CARD, 3, 1]),
  ],
  100: [
    good(320, [SOULWILL, 0, 10_000]),
    good(360, [PURPLE_JADE, 0, 40]),
    good(480, [MATERIAL, 20, 20]),
  ],
  200: [
    good(700, [ORANGE_JADE, 0, 40]),
    good(800, [KAOSHANG, 0, 100]),
    good(1200, [SKILL_CARD, 17, 2], 8),
    good(2400, [EQUIPMENT, 1491, 1], 2),
    good(4800, [GENERAL_SKIN, 613, 1], 1),
  ],
  400: [good(2800, [ARMYSOUL, 0, 4000])],
};
