/*
 * Sells shares in trading houses and pays each share back by one letter per day. `bought` tells
 * which houses the player has used in this run, while `shares` holds the running payments. They
 * are separate because `begin` opens the houses for purchase again, but payments of an earlier run
 * must go on. Logins and keep-alives trigger the payments.
 */
import type { InvestmentInfo } from '@/cache/activity/ActivityInfos';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { secondsSince } from '../time';
import { festival, type Gift, rewardOf } from './festivals';

const { COIN, GOLD, FOOD, ORDERS, SKILL_CARD, PURPLE_JADE, ORANGE_JADE, ATTSTONE } = Kind;
const DAY = 86_400;
/** Kind of investment; there is only one so far. */
const TRADE = 1;

/**
 * The client's description of a house, with the daily return as gifts; `offer` turns them into the
 * `rewards` left out here.
 */
interface House extends Omit<InvestmentInfo, 'rewards'> {
  readonly gifts: readonly Gift[];
}

/**
 * Trading houses with the price of a share and its daily return, which adds up to a fifth more than
 * the price.
 */
const HOUSES: readonly House[] = [
  {
    ...{ name: '杏花酒肆', sign: '酒馆', price: 100, days: 4 },
    gifts: [
      [GOLD, 0, 30],
      [COIN, 0, 50_000],
    ],
  },
  {
    ...{ name: '长江米行', sign: '粮', price: 200, days: 5 },
    gifts: [
      [GOLD, 0, 48],
      [FOOD, 0, 100_000],
    ],
  },
  {
    ...{ name: '蜀锦绸庄', sign: '丝绸', price: 500, days: 6 },
    gifts: [
      [GOLD, 0, 100],
      [PURPLE_JADE, 0, 20],
    ],
  },
  {
    ...{ name: '西凉马市', sign: '战马', price: 800, days: 6 },
    gifts: [
      [GOLD, 0, 160],
      [ORDERS, 0, 10],
      [SKILL_CARD, 2, 1],
    ],
  },
  {
    ...{ name: '洛阳铁坊', sign: '锻造', price: 1500, days: 7 },
    gifts: [
      [GOLD, 0, 258],
      [ATTSTONE, 13, 1],
      [SKILL_CARD, 3, 1],
    ],
  },
  {
    ...{ name: '东海船行', sign: '航海', price: 3000, days: 8 },
    gifts: [
      [GOLD, 0, 450],
      [ORANGE_JADE, 0, 20],
      [ATTSTONE, 23, 1],
    ],
  },
];

/** Investments that are paid back with interest by a daily letter, also after the activity. */
export default festival(ACTIVITY_TYPE.INVEST_MONEY, '投资生财', (player, service) => {
  const { on, claim, send, pay, atLogin } = service;
  // One bit per place in `HOUSES`: the first and third house give 1 + 4 = 5. The client gets this
  // number as `status`.
  let bought = 0;
  let shares: { house: House; since: number; paid: number }[] = [];

  // Can run at any time and as often as wanted, since `paid` keeps a day from being paid twice.
  const payOut = () => {
    for (const share of shares) {
      const { house, since } = share;
      // Full days since the purchase, at most the term. For a house of 4 days with 1 paid, a login
      // after 6 days gives min(4, 6) = 4, so three letters are sent at once.
      const due = Math.min(house.days, Math.floor(secondsSince(since) / DAY));
      while (share.paid < due) {
        // Raised first, as the letter names the number of this day, counted from 1.
        share.paid++;
        player.mailbox.post({
          type: MAIL_TYPE.MAIL_TYPE_SYS,
          title: `${house.name}派利`,
          content: `主公入股${house.name}，今奉上第${share.paid}日红利，共派${house.days}日。恭祝主公财源广进。`,
          goods: house.gifts.map(rewardOf),
        });
      }
    }
    // Shares leave the list after their last letter.
    shares = shares.filter(({ house, paid }) => paid < house.days);
  };

  atLogin(payOut);
  on(Protocol.C_2_S_KEEP_ALIVE, payOut);
  on(Protocol.C_2_S_INVESTMENT_INFO, ({ invest_type }) =>
    send(Protocol.S_2_C_INVESTMENT_INFO, { invest_type, status: bought }),
  );
  claim(Protocol.C_2_S_BUY_INVESTMENT, ({ invest_type, item_type }) => {
    const house = HOUSES[item_type];
    const isBought = (bought >> item_type) & 1;
    if (invest_type !== TRADE || !house || isBought) return;
    // Payment comes after all other checks and before the share is noted, so a refused one changes
    // nothing.
    if (!pay({ costType: GOLD, value: house.price })) return;
    bought |= 1 << item_type;
    shares.push({ house, since: Date.now(), paid: 0 });
    send(Protocol.S_2_C_BUY_INVESTMENT, { invest_type, item_type });
  });

  return {
    offer: () =>
      HOUSES.map(({ gifts, ...house }) => ({
        ...house,
        rewards: gifts.map((gift) => gift.join('x')),
      })),
    begin() {
      // `shares` stays as it is, or the player would lose returns already paid for.
      bought = 0;
    },
  };
});
