/*
 * Rewards prestige in steps from 500 to 200000, using stepFestival for requests and claims.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Gifts } from './festivals';
import { stepFestival } from './stepFestival';

const { COIN, GOLD, MILITARY, ORDERS, EQUIPMENT, SOULWILL, SKILL_CARD, PURPLE_JADE, TOKEN } = Kind;

/**
 * Each gift is a kind, an id and a number, where the id is 0 for goods without variants, such as
 * coins.
 */
const GIFTS: Gifts = {
  500: [
    [COIN, 0, 50_000],
    [MILITARY, 0, 500],
  ],
  1000: [
    [COIN, 0, 80_000],
    [ORDERS, 0, 10],
    [SKILL_CARD, 2, 1],
  ],
  2000: [
    [GOLD, 0, 50],
    [MILITARY, 0, 1500],
    [EQUIPMENT, 1231, 2],
  ],
  5000: [
    [GOLD, 0, 80],
    [SOULWILL, 0, 500],
    [SKILL_CARD, 3, 2],
  ],
  10000: [
    [GOLD, 0, 120],
    [MILITARY, 0, 5000],
    [PURPLE_JADE, 0, 40],
    [EQUIPMENT, 1222, 2],
  ],
  20000: [
    [GOLD, 0, 180],
    [SOULWILL, 0, 1500],
    [SKILL_CARD, 4, 3],
  ],
  50000: [
    [GOLD, 0, 288],
    [PURPLE_JADE, 0, 100],
    [EQUIPMENT, 1223, 2],
  ],
  100000: [
    [GOLD, 0, 488],
    [TOKEN, 14, 2],
    [SKILL_CARD, 17, 3],
    [EQUIPMENT, 1491, 1],
  ],
  200000: [
    [GOLD, 0, 888],
    [TOKEN, 14, 5],
    [EQUIPMENT, 1223, 8],
    [EQUIPMENT, 1493, 1],
  ],
};

/** Gifts for prestige. */
export default stepFestival({
  type: ACTIVITY_TYPE.PRESTIGE,
  name: '声望争先',
  gifts: GIFTS,
  request: Protocol.C_2_S_ACTIVITY_PRESTIGE_TARGET_REWARD,
  // What counts is the amount the player holds at that moment, not what he gained during the run.
  // With 5200 prestige the first four steps, up to 5000, are reached.
  reached: ({ goods }) => goods.get(Kind.PRESTIGE),
});
