/*
 * Handles the gifts for first payments, the exchange of cash gifts into paid gold, and a gift
 * code. The first two are linked by player.paidGold: a cash gift raises it, and firstPayState
 * compares it with the threshold of the next unclaimed gift. The progress of claims and the use of
 * the code are kept in variables of the feature, one set for each player it is set up for.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import {
  ACTIVITY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  REWARD_DIALOG_TYPE,
  RechargeGiftEnum,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ExternalAccountGiftPay } from '@/network/protocol/ProtocolExternal';
import type { RewardRow } from '@/static_data/RewardRow';
import { feature } from '../feature';
import { tellAccount } from '../messages';
import { now } from '../time';
import { whenGrown } from '../whenGrown';
import { addPaidGold } from './paidGold';

const { UN_GIFT, FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT, GIFT_FINISH } = RechargeGiftEnum;
const MONTH = 30 * 86_400;

/** Gifts for the first payments: gold to buy, and goods. */
const FIRST_GIFTS: [gold: number, RewardRow[]][] = [
  [
    60,
    [
      { costType: Kind.COIN, value: 100_000 },
      { costType: Kind.ORDERS, value: 20 },
      { costType: Kind.EQUIPMENT, value: 1301, num: 1 },
    ],
  ],
  [
    600,
    [
      { costType: Kind.COIN, value: 500_000 },
      { costType: Kind.FOOD, value: 200_000 },
      { costType: Kind.EQUIPMENT, value: 1303, num: 1 },
    ],
  ],
];

const FROM_LEVEL = 7;

/** Code of a gift that each role can take once. */
const TICKET = 'sanguo666';
const TICKET_GIFT = { gold: 100, silver: 50_000, order: 10 };
const NO_GIFT = { gold: 0, silver: 0, order: 0 };

/** Payments and gifts from outside the game. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  // Number of first payment gifts taken, and so also the index of the next one.
  let claimed = 0;
  let isTicketUsed = false;

  const firstPayState = () => {
    // This check comes first, since claimed would otherwise point past the end of the list.
    if (claimed === FIRST_GIFTS.length) return GIFT_FINISH;
    const isReached = player.paidGold >= FIRST_GIFTS[claimed][0];
    // With none taken, 59 paid gold gives UN_GIFT and 60 gives FIRST_GIFT. With one taken, 599
    // gives FIRST_GIFT_REWARD and 600 gives SUPER_GIFT.
    if (claimed === 0) return isReached ? FIRST_GIFT : UN_GIFT;
    return isReached ? SUPER_GIFT : FIRST_GIFT_REWARD;
  };

  whenGrown(player, service, FROM_LEVEL, () => {
    const span = { startTime: player.createdAt, endTime: now() + MONTH };
    send(Protocol.S_2_C_ACTIVITY_INFO, {
      ...span,
      index: 0,
      activityType: ACTIVITY_TYPE.FIRST_CHARGE,
      activityInfo: JSON.stringify(describeGifts()),
    });
    send(Protocol.S_2_C_ACTIVITY_DAY, {
      ...span,
      activityType: ACTIVITY_TYPE.FIRST_CHARGE,
      activityName: '首充有礼',
      value: firstPayState(),
    });
  });

  on(Protocol.C_2_S_ONLINE_REWARD_FIRST_PAY, () => {
    const state = firstPayState();
    // Only these two states mean that a gift is due, which also ensures that the entry at claimed
    // exists.
    if (state !== FIRST_GIFT && state !== SUPER_GIFT) return;
    gain(...FIRST_GIFTS[claimed][1]);
    // Raised before the answer, so that ident already tells the state of the following gift, while
    // state still names the one just given.
    claimed++;
    const isFirst = state === FIRST_GIFT;
    send(Protocol.S_2_C_ONLINE_REWARD_OK, {
      rewardType: isFirst ? REWARD_DIALOG_TYPE.FIRSTPAY : REWARD_DIALOG_TYPE.SUPER_GIFT,
      ident: firstPayState(),
    });
  });

  // A cash gift counts as bought gold.
  on(Protocol.C_2_S_USE_CASH_GIFT, () => {
    const cashGift = player.goods.get(Kind.CASH_GIFT);
    if (cashGift === 0) return;
    pay({ costType: Kind.CASH_GIFT, value: cashGift });
    // This can raise the VIP level and make a first payment gift due, so the account is sent
    // afterwards.
    addPaidGold(player, cashGift);
    tellAccount(player, send);
    send(Protocol.S_2_C_USE_CASH_GIFT, { cashGift, vip: cashGift });
  });

  on(Protocol.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, ({ giftTicket }) => {
    const isRight = giftTicket === TICKET && !isTicketUsed;
    // A wrong or used code takes the same path with amounts of 0, and the client gets a full
    // answer in either case.
    const gift = isRight ? TICKET_GIFT : NO_GIFT;
    const retType = isRight ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    // Once true it stays true; a wrong code doesn't use up the gift.
    isTicketUsed ||= isRight;
    gain(
      { costType: Kind.GOLD, value: gift.gold },
      { costType: Kind.COIN, value: gift.silver },
      { costType: Kind.ORDERS, value: gift.order },
    );
    send(
      Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY,
      Object.assign(new Protocol_S2C_ExternalAccountGiftPay(), gift, { retType }),
    );
  });
});

/**
 * Gifts in the client's format: for each kind an amount and its factor, or a list of ids and
 * counts.
 */
function describeGifts(): object {
  // The first gift becomes 60 with COIN as [100000, 1] and EQUIPMENT as [[1301, 1]]. Kinds are
  // keys here, so a kind listed twice within one gift would keep only its last entry.
  const gifts = FIRST_GIFTS.map(([gold, rewards]) => [
    gold,
    Object.fromEntries(
      rewards.map(({ costType, value, num }) => [costType, num ? [[value, num]] : [value, 1]]),
    ),
  ]);
  return Object.fromEntries(gifts);
}
