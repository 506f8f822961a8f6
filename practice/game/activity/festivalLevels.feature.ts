/*
 * Gives gifts for reaching levels of the main city, as a table of steps that stepFestival turns
 * into an activity. GIFTS maps a level to its gifts, and the function at the end supplies the
 * level that the steps are compared with.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Gifts } from './festivals';
import { stepFestival } from './stepFestival';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } =
  Kind;

/**
 * A request names a step by its place in the table, not by its level. Integer keys are listed in
 * ascending order, so index 2 means level 30 with its 50 gold, and a step added in the middle
 * shifts the indexes after it.
 */
const GIFTS: Gifts = {
  10: [
    [COIN, 0, 10_000],
    [FOOD, 0, 30_000],
    [EQUIPMENT, 1221, 2],
  ],
  20: [
    [COIN, 0, 20_000],
    [ORDERS, 0, 10],
    [EQUIPMENT, 1221, 5],
  ],
  30: [
    [GOLD, 0, 50],
    [FOOD, 0, 100_000],
    [SKILL_CARD, 1, 2],
  ],
  40: [
    [GOLD, 0, 80],
    [ORDERS, 0, 20],
    [EQUIPMENT, 1222, 2],
  ],
  60: [
    [GOLD, 0, 100],
    [COIN, 0, 300_000],
    [ATTSTONE, 2, 3],
    [EQUIPMENT, 1231, 2],
  ],
  80: [
    [GOLD, 0, 150],
    [PURPLE_JADE, 0, 50],
    [SKILL_CARD, 2, 3],
  ],
  100: [
    [GOLD, 0, 200],
    [ORDERS, 0, 30],
    [ATTSTONE, 13, 3],
    [EQUIPMENT, 1222, 5],
  ],
  130: [
    [GOLD, 0, 250],
    [PURPLE_JADE, 0, 100],
    [SKILL_CARD, 3, 3],
  ],
  160: [
    [GOLD, 0, 300],
    [ORANGE_JADE, 0, 30],
    [ATTSTONE, 23, 5],
    [EQUIPMENT, 1461, 1],
  ],
  200: [
    [GOLD, 0, 400],
    [ORANGE_JADE, 0, 50],
    [SKILL_CARD, 17, 2],
    [EQUIPMENT, 1223, 2],
  ],
  250: [
    [GOLD, 0, 600],
    [ORANGE_JADE, 0, 80],
    [ATTSTONE, 5, 2],
    [EQUIPMENT, 1462, 1],
  ],
  300: [
    [GOLD, 0, 888],
    [SKILL_CARD, 17, 5],
    [EQUIPMENT, 1223, 5],
    [EQUIPMENT, 1491, 1],
  ],
};

/** Gifts for levels of the main city. */
export default stepFestival({
  type: ACTIVITY_TYPE.MAIN_CITY_LEVEL,
  name: '冲级有礼',
  gifts: GIFTS,
  request: Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD,
  reached: ({ level }) => level,
});
