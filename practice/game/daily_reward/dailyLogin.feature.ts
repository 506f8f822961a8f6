import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { festival, makeRun } from '../activity/festivals';
import { daysPassed } from '../date';

const { COIN, GOLD, FOOD, MILITARY, ORDERS, EQUIPMENT } = Kind;

/** Price in gold and VIP level for each multiple of the gift. */
const LIMITS: Readonly<Record<number, readonly [gold: number, vip: number]>> = {
  1: [0, 0],
  2: [20, 0],
  3: [50, 1],
  5: [120, 3],
  10: [300, 6],
};

/**
 * Kind, amount, and 1 for an amount for each level of the player. For items the last value is their
 * id.
 */
type Row = readonly [kind: Kind, value: number, level: number];

/** Gifts by the lowest level that gets them. */
const GIFTS: Readonly<Record<number, readonly Row[]>> = {
  0: [
    [COIN, 300, 1],
    [FOOD, 800, 1],
    [EQUIPMENT, 1, 1221],
  ],
  30: [
    [COIN, 1_200, 1],
    [MILITARY, 50, 1],
    [ORDERS, 5, 0],
    [EQUIPMENT, 2, 1221],
  ],
  80: [
    [COIN, 1_500, 1],
    [MILITARY, 60, 1],
    [ORDERS, 8, 0],
    [EQUIPMENT, 1, 1222],
  ],
  160: [
    [COIN, 2_000, 1],
    [MILITARY, 80, 1],
    [GOLD, 20, 0],
    [EQUIPMENT, 2, 1222],
  ],
};

/** Daily login gift, which can be multiplied for gold. */
export default festival(
  ACTIVITY_TYPE.LOGIN,
  '每日登录',
  (player, { claim, send, pay, gain, tellDay }) => {
    let isDrawn = false;

    claim(Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW, ({ rate }) => {
      const [value, vip] = LIMITS[rate] ?? [0, Infinity];
      const mayDraw = !isDrawn && player.info.vip_level >= vip;
      if (!mayDraw || (value > 0 && !pay({ costType: GOLD, value }))) {
        tellDay();
        return;
      }
      isDrawn = true;
      const step = Math.max(
        ...Object.keys(GIFTS)
          .map(Number)
          .filter((from) => from < player.level),
      );
      gain(...GIFTS[step].map((row) => rewardOf(row, rate)));
      send(Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, { rate });
    });

    return {
      offer: () => ({ limit: LIMITS, reward: GIFTS }),
      value: () => (isDrawn ? -1 : 0),
      begin() {
        isDrawn = false;
      },
    };
  },
  () => makeRun(Math.floor(daysPassed()), daysPassed() % 1, 1),
);

const rewardOf = ([costType, value, level]: Row, rate: number): RewardRow =>
  costType === EQUIPMENT
    ? { costType, value: level, num: value * rate }
    : { costType, value: value * rate, multiplyLv: level };
