/*
 * Rewards payments on several days of a run, with a gift for each such day and a great gift of the
 * player's choice after all of them. Purchases are summed by day in paid, and from that map the
 * number of paid days is derived each time. The bits in drawn and great record what has been taken
 * and chosen, and they are packed into the numbers that the client reads.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gift, type Gifts, giftTexts, rewardOf } from './festivals';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } =
  Kind;

/** Gold that has to be bought on a day. */
const MINIMUM = 60;
/** Value in the shared request that means the gifts for several days. */
const IN_A_ROW = 1;

/** Gifts by the number of days with a payment. */
const DAYS: Gifts = {
  0: [
    [COIN, 0, 300_000],
    [FOOD, 0, 200_000],
    [ORDERS, 0, 20],
    [EQUIPMENT, 1222, 2],
  ],
  1: [
    [GOLD, 0, 100],
    [SKILL_CARD, 2, 5],
    [ATTSTONE, 13, 3],
    [PURPLE_JADE, 0, 60],
  ],
  2: [
    [GOLD, 0, 200],
    [EQUIPMENT, 1223, 2],
    [SKILL_CARD, 17, 2],
    [ORANGE_JADE, 0, 40],
  ],
};
/** Gifts of which the player chooses one after all days. */
const GREAT: readonly Gift[] = [
  [EQUIPMENT, 1491, 1],
  [ORANGE_JADE, 0, 200],
  [EQUIPMENT, 1462, 2],
];

/**
 * Position of the first bit for taken gifts, above the count of days in the same number.
 */
const DRAWN = 16;
/**
 * Bit in great for the gift being taken, above the choice bits 1, 2 and 4.
 */
const GREAT_DRAWN = 8;

/** Gifts for paying on several days. */
export default festival(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW, '连续充值', (_player, service) => {
  const { on, claim, send, gain, onPurchase, today } = service;
  const days = Object.values(DAYS);
  /** Bought gold by day of the run. */
  let paid = new Map<number, number>();
  let drawn = 0;
  let great = 0;

  // Days need not follow each other, and a day counts once its sum reaches the minimum: two
  // purchases of 30 gold are enough.
  const paidDays = () => [...paid.values()].filter((gold) => gold >= MINIMUM).length;
  // With two paid days and the first gift taken this is 2 | (1 << 16) = 65538. The count is capped
  // at the number of gifts, however long the run.
  const dayWord = () => Math.min(paidDays(), days.length) | (drawn << DRAWN);
  const tell = () =>
    send(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO, {
      pay_gold: paid.get(today()) ?? 0,
      daily_recharge_info: dayWord(),
      daily_super_recharge_info: great,
    });

  onPurchase(({ gold }) => {
    if (today() > 0) {
      paid.set(today(), (paid.get(today()) ?? 0) + gold);
      tell();
    }
  });
  on(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO, ({ version }) => {
    if (version === IN_A_ROW) tell();
  });
  claim(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW, ({ day }) => {
    const isDrawn = (drawn >> day) & 1;
    // Days count from 0 here, so day 1 needs two paid days.
    if (isDrawn || !days[day] || day >= paidDays()) return;
    drawn |= 1 << day;
    gain(...days[day].map(rewardOf));
    const daily_info = dayWord();
    send(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW, { day, daily_info });
  });
  claim(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE, ({ index }) => {
    // The choice may change until the gift is taken. The index counts from 1, so 0 and 4 find no
    // gift.
    if (great >= GREAT_DRAWN || !GREAT[index - 1]) return;
    great = 1 << (index - 1);
    send(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE, { index, daily_info: great });
  });
  claim(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP, () => {
    if (great >= GREAT_DRAWN || paidDays() < days.length) return;
    // Without a choice the player gets the first gift.
    great ||= 1;
    // Must be read before the taken bit is added: choice 2 gives index 1, and great then becomes 2
    // | 8 = 10.
    const index = Math.log2(great);
    great |= GREAT_DRAWN;
    gain(rewardOf(GREAT[index]));
    send(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP, {
      index: index + 1,
      daily_info: great,
    });
  });

  return {
    offer: () => ({
      s_reward_1: GREAT[0].join('x'),
      s_reward_2: GREAT[1].join('x'),
      s_reward_3: GREAT[2].join('x'),
      rewards: giftTexts(DAYS),
      money: MINIMUM,
    }),
    tell,
    begin() {
      paid = new Map();
      drawn = 0;
      great = 0;
    },
  };
});
