/*
 * Lets a player sign in once for each day of the month, and make up for missed days with gold. The
 * signed days are one bit mask, which sign fills and the client receives as it is. The festival's
 * run is the calendar month, so begin empties the mask for a new one. Both ways of signing go
 * through sign, which marks the days and hands out their gifts together.
 */
import type { SignGift } from '@/cache/activity/ActivityInfos';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { festival, makeRun } from '../activity/festivals';
import { daysPassed, today } from '../date';

const { COIN, GOLD, FOOD, MILITARY, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD } = Kind;
/**
 * For these kinds the second value of a gift is an id and not an amount, so doubling must change
 * the number of pieces.
 */
const THINGS: ReadonlySet<Kind> = new Set([EQUIPMENT, ATTSTONE, SKILL_CARD]);
/** VIP level that nobody reaches, for gifts that are never doubled. */
const NEVER = 99;

/**
 * The gift of a day stands at its number minus one, and 31 rows cover the longest month. The last
 * value is the VIP level from which the gift is doubled.
 */
const GIFTS: readonly SignGift[] = [
  [COIN, 5_000, NEVER],
  [FOOD, 20_000, NEVER],
  [ORDERS, 10, NEVER],
  [EQUIPMENT, 1221, NEVER],
  [GOLD, 50, 1],
  [MILITARY, 5_000, NEVER],
  [EQUIPMENT, 1222, NEVER],
  [COIN, 80_000, NEVER],
  [Kind.PURPLE_JADE, 20, NEVER],
  [GOLD, 80, 2],
  [SKILL_CARD, 1, NEVER],
  [FOOD, 80_000, NEVER],
  [ORDERS, 15, NEVER],
  [EQUIPMENT, 1231, NEVER],
  [GOLD, 100, 4],
  [COIN, 120_000, NEVER],
  [MILITARY, 10_000, NEVER],
  [SKILL_CARD, 2, NEVER],
  [Kind.PURPLE_JADE, 30, NEVER],
  [GOLD, 150, 5],
  [EQUIPMENT, 1232, NEVER],
  [FOOD, 120_000, NEVER],
  [ORDERS, 20, NEVER],
  [ATTSTONE, 3, NEVER],
  [GOLD, 200, 6],
  [COIN, 200_000, NEVER],
  [MILITARY, 20_000, NEVER],
  [EQUIPMENT, 1223, NEVER],
  [Kind.ORANGE_JADE, 10, NEVER],
  [GOLD, 300, 8],
  [SKILL_CARD, 17, NEVER],
];

/** Terms for missed days: VIP level, price for each, and largest number at once. */
const MAKE_UP = { vipLv: 1, vipGold: 20, sginDay: 3 };
/** Days that a veteran account has missed. */
const MISSED = [2, 5];

/**
 * Day 0 of the following month is the last day of this one, which also takes care of leap years.
 */
const daysIn = (date: Date): number =>
  new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();

/** Gifts of a month, `later` months ahead, with its key. */
function monthFrom(later: number): [key: string, gifts: readonly SignGift[]] {
  // The first of the month is used since a later day might not exist in the next one. Month 12
  // rolls over, so December is followed by January of the next year.
  const date = new Date(today().getFullYear(), today().getMonth() + later, 1);
  const month = String(date.getMonth() + 1).padStart(2, '0');
  return [`${date.getFullYear()}${month}`, GIFTS.slice(0, daysIn(date))];
}

/** Gifts for signing in on each day of the month. */
export default festival(
  ACTIVITY_TYPE.NEW_SIGN,
  '每月签到',
  (player, { claim, send, pay, gain }) => {
    const { info } = player;
    let signed = 0;
    let last_sign_day = 0;

    // Day 1 is the lowest bit and day 31 is bit 30, which still fits into a positive 32-bit
    // number.
    const isSigned = (day: number) => ((signed >> (day - 1)) & 1) === 1;
    const daysBefore = (day: number) => Array.from({ length: day - 1 }, (_, index) => index + 1);
    const sign = (days: readonly number[]) => {
      for (const day of days) signed |= 1 << (day - 1);
      gain(...days.map((day) => rewardOf(GIFTS[day - 1], info.vip_level)));
    };
    const makeUp = () => {
      // Today is left out, as it can be signed for without paying. The earliest missed days come
      // first: with 2 and 5 missed, both are made up for 40 gold.
      const missed = daysBefore(today().getDate()).filter((day) => !isSigned(day));
      const days = missed.slice(0, MAKE_UP.sginDay);
      const value = MAKE_UP.vipGold * days.length;
      const canPay = info.vip_level >= MAKE_UP.vipLv && days.length > 0;
      // pay comes last in the condition, so that no gold is taken when the VIP level is too low or
      // no day is missing.
      if (canPay && pay({ costType: GOLD, value })) sign(days);
    };

    claim(Protocol.C_2_S_LOAD_ACTIVITY_SIGN_INFO, () => {
      const date = today();
      const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
      const record = { year, month, day, sign_info: signed, resign_count: 0, last_sign_day };
      send(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, record);
    });
    claim(Protocol.C_2_S_ACTIVITY_SIGN_IN, ({ is_resign }) => {
      const day = today().getDate();
      // Kept to tell whether anything was signed, since both ways can end without a change.
      const before = signed;
      if (is_resign) makeUp();
      else if (!isSigned(day)) {
        last_sign_day = day;
        sign([day]);
      }
      // The client takes every answer as a success.
      if (signed !== before)
        send(Protocol.S_2_C_ACTIVITY_SIGN_IN, { is_resign, sign_info: signed });
    });

    return {
      // This month and the next are offered under keys of year and month, with the terms for
      // missed days beside them.
      offer: () => ({ ...Object.fromEntries([monthFrom(0), monthFrom(1)]), ...MAKE_UP }),
      begin() {
        signed = 0;
        last_sign_day = 0;
        if (!player.isVeteran) return;
        // A veteran has signed for the days before today, except the missed ones. On the sixth
        // these are 1, 3 and 4, so the mask is 1 + 4 + 8 = 13. Today stays open.
        for (const day of daysBefore(today().getDate())) {
          if (!MISSED.includes(day)) signed |= 1 << (day - 1);
        }
      },
    };
  },
  () => {
    const date = today();
    // Numbers the months without a gap, so that January follows December by one and each month is
    // a run of its own.
    const number = date.getFullYear() * 12 + date.getMonth();
    // On the third at noon, 2.5 days of the run have passed.
    return makeRun(number, date.getDate() - 1 + (daysPassed() % 1), daysIn(date));
  },
);

function rewardOf([costType, value, vip]: SignGift, vipLevel: number): RewardRow {
  // At VIP level 1 the 50 gold of the fifth day become 100, while an item stays the same and comes
  // as two pieces if its level is reached.
  const times = vipLevel >= vip ? 2 : 1;
  return THINGS.has(costType)
    ? { costType, value, num: times }
    : { costType, value: value * times };
}
