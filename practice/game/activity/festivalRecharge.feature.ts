import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { DailyCounts } from '../DailyCounts';
import { festival, type Gift, rewardOf } from './festivals';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } =
  Kind;

/** Gold that has to be bought on a day. */
const MINIMUM = 60;

/** Gifts by day of the run, starting again after the last one. */
const GIFTS: readonly (readonly Gift[])[] = [
  [
    [GOLD, 0, 30],
    [COIN, 0, 300_000],
    [ORDERS, 0, 15],
    [EQUIPMENT, 1221, 5],
  ],
  [
    [GOLD, 0, 50],
    [FOOD, 0, 300_000],
    [SKILL_CARD, 2, 4],
    [PURPLE_JADE, 0, 40],
  ],
  [
    [GOLD, 0, 80],
    [ORANGE_JADE, 0, 20],
    [ATTSTONE, 13, 3],
    [EQUIPMENT, 1222, 3],
  ],
];

/** Client's numbers for the state of the day's gift. */
const [TO_PAY, TO_TAKE, TAKEN] = [0, 1, 2];
/** Value in the shared request that means the daily gift. */
const EACH_DAY = 0;

/** Gift for a payment on the same day. */
export default festival(ACTIVITY_TYPE.DAILYRECHARGE, '每日充值', (_player, service) => {
  const { on, claim, send, gain, onPurchase, today } = service;
  const counts = new DailyCounts();

  const state = () => {
    if (counts.get('taken') > 0) return TAKEN;
    return counts.get('paid') >= MINIMUM ? TO_TAKE : TO_PAY;
  };
  const giftOfToday = () => GIFTS[(today() - 1) % GIFTS.length] ?? GIFTS[0];
  const tell = () =>
    send(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_INFO, {
      pay_gold: counts.get('paid'),
      daily_recharge_info: state(),
    });

  onPurchase(({ gold }) => {
    counts.add('paid', gold);
    tell();
  });
  on(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO, ({ version }) => {
    if (version === EACH_DAY) tell();
  });
  claim(Protocol.C_2_S_GET_RECHARGE_REWARD, () => {
    if (state() !== TO_TAKE) return;
    counts.add('taken');
    gain(...giftOfToday().map(rewardOf));
    send(Protocol.S_2_C_GET_RECHARGE_REWARD, {});
  });

  return {
    offer: () => ({ money: MINIMUM, rewards: giftOfToday().map((gift) => gift.join('x')) }),
  };
});
