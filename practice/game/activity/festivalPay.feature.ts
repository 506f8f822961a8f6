/*
 * Adds up the gold that a player buys during a run and gives the gifts of each step once.
 * Purchases raise the total, the load request sends the table with its marks, and the draw request
 * checks total and marks before it gives anything. Both live in the closure of one player's
 * activity, and begin clears them so that a new run starts from nothing.
 */
import { PAY_ACTIVITY_DRAW_STAT_ENUM, PAY_ACTIVITY_STAT_ENUM } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gifts, rewardOf, runOf } from './festivals';

const { COIN, GOLD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE, TOKEN } =
  Kind;
const { DRAW, UN_DRAW } = PAY_ACTIVITY_DRAW_STAT_ENUM;

/** Gifts by the total of gold bought with money. */
const GIFTS: Gifts = {
  60: [
    [GOLD, 0, 30],
    [COIN, 0, 100_000],
    [ORDERS, 0, 10],
  ],
  300: [
    [GOLD, 0, 100],
    [PURPLE_JADE, 0, 50],
    [EQUIPMENT, 1231, 3],
  ],
  980: [
    [GOLD, 0, 288],
    [ATTSTONE, 3, 3],
    [EQUIPMENT, 1222, 3],
  ],
  1980: [
    [GOLD, 0, 588],
    [SKILL_CARD, 17, 2],
    [EQUIPMENT, 1232, 2],
  ],
  3280: [
    [GOLD, 0, 888],
    [TOKEN, 21, 3],
    [EQUIPMENT, 1223, 3],
    [EQUIPMENT, 1461, 1],
  ],
  6480: [
    [GOLD, 0, 1888],
    [ORANGE_JADE, 0, 120],
    [TOKEN, 21, 5],
    [EQUIPMENT, 1491, 1],
  ],
  12960: [
    [GOLD, 0, 3888],
    [SKILL_CARD, 17, 8],
    [EQUIPMENT, 1462, 2],
    [EQUIPMENT, 1493, 1],
  ],
};

/** Gifts for the total of all payments. */
export default festival(ACTIVITY_TYPE.ACCUMULATE, '累计充值', (_player, service) => {
  const { claim, gain, send, today, onPurchase } = service;
  const drawn = new Set<number>();
  let paid = 0;
  const tell = () => {
    // Without a run the times fall back to 0, so the message can still be built.
    const { startTime = 0, endTime = 0 } = runOf(ACTIVITY_TYPE.ACCUMULATE) ?? {};
    send(Protocol.S_2_C_PAY_ACTIVITY_LOAD, {
      total_gold: paid,
      start_time: startTime,
      end_time: endTime,
      reset: 0,
      pay_activity_info: Object.entries(GIFTS).map(([step, gifts]) => ({
        gold: Number(step),
        is_draw: drawn.has(Number(step)) ? DRAW : UN_DRAW,
        reward_info: gifts.map((gift) => gift.join('x')).join(','),
      })),
    });
  };

  onPurchase(({ gold }) => {
    // Day 0 means that no run is on, and such a payment must not count towards the next one.
    if (today() === 0) return;
    paid += gold;
    tell();
  });
  claim(Protocol.C_2_S_PAY_ACTIVITY_LOAD, tell);
  claim(Protocol.C_2_S_PAY_ACTIVITY_DRAW_REWARD, ({ gold }) => {
    const gifts = GIFTS[gold];
    // The client names the step by its gold, so an unknown amount finds no gifts and fails. With
    // 350 paid, step 300 is due once and step 980 is not.
    const isDue = gifts !== undefined && paid >= gold && !drawn.has(gold);
    if (isDue) {
      drawn.add(gold);
      gain(...gifts.map(rewardOf));
    }
    // A refusal is answered too, with the same gold and another result.
    const ret = isDue ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD, { gold, ret });
  });

  return {
    announce(isOn) {
      const { SUCCESS, FAILED } = PAY_ACTIVITY_STAT_ENUM;
      send(Protocol.S_2_C_PAY_ACTIVITY_STATE, { state: isOn ? SUCCESS : FAILED });
    },
    begin() {
      paid = 0;
      drawn.clear();
    },
  };
});
