/*
 * Checks four paid activities over several days: attacks on rebels, successive recharges, the
 * daily recharge gift and an investment. Each test first calls `goTo`, so that its days fall into
 * a fresh run, and only then creates the player with `play`. After that, `wait` moves the clock by
 * days of the tables, while `buy` and `ask` act for the player.
 */
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import investment from './festivalInvestment.feature';
import rebels from './festivalRebels.feature';
import recharge from './festivalRecharge.feature';
import succession from './festivalSuccession.feature';
import { runOf } from './festivals';

/** Milliseconds of a day of the tables. */
const DAY = 60_000;

beforeEach(() => {
  vi.stubEnv('PRACTICE_SPEED', '1440');
  // With `all`, a run in `runOf` is as long as its cycle of nine days, so one run follows another
  // without a gap.
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
});

/** Moves the clock to an activity's first day. */
function goTo(type: ACTIVITY_TYPE): void {
  // One second after the present run ends, the next one has begun. `endTime` is in seconds and the
  // clock in milliseconds, hence the factor.
  vi.setSystemTime((runOf(type)!.endTime + 1) * 1000);
}
const wait = (days: number) => vi.setSystemTime(Date.now() + days * DAY);

test('each attack on the rebels costs its price and wins back something else, until all is won', () => {
  goTo(ACTIVITY_TYPE.SUPPRESS);
  const { player, ask } = play([rebels], true);
  const attack = () => {
    const answer = ask(Protocol.C_2_S_ACTIVITY_DRAW_REWARD, {});
    return answer.get(Protocol.S_2_C_ACTIVITY_DRAW_REWARD);
  };
  player.info.vip_level = 0;
  expect(attack()).toBeUndefined();
  player.info.vip_level = 1;
  const before = player.goods.get(Kind.GOLD);
  const won = Array.from({ length: 12 }, attack);
  // Compared as text, since a set would count equal objects as different. Missing answers would
  // fall together and make the set too small.
  expect(new Set(won.map((answer) => JSON.stringify(answer))).size).toBe(12);
  expect(attack()).toBeUndefined();
  // Twelve attacks cost 720 gold and 488 comes back among the winnings, a net loss of 232.
  expect(player.goods.get(Kind.GOLD)).toBe(before - 12 * 60 + 488);
});

test('only days on which enough is paid count, and all of them bring the great gift', () => {
  goTo(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW);
  const { player, ask, buy } = play([succession]);
  const draw = (day: number) =>
    ask(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW, { day }).get(
      Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
    );
  const drawGreat = () =>
    ask(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP, {}).get(
      Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP,
    );
  draw(0);
  buy(59);
  expect(draw(0)).toBeUndefined();
  // Payments of a day add up: 59 is too little, and 1 more reaches the 60 that are needed.
  buy(1);
  // Bits 0 and 16 are set, which makes 65,537.
  expect(draw(0)).toEqual({ day: 0, daily_info: 1 | (1 << 16) });
  expect([draw(0), draw(1)]).toEqual([undefined, undefined]);
  // The first day is already paid, so these two rounds make three. The great gift is refused
  // before each of them.
  for (const _ of [2, 3]) {
    expect(drawGreat()).toBeUndefined();
    wait(1);
    draw(0);
    buy(60);
  }
  ask(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE, { index: 2 });
  const jade = player.goods.get(Kind.ORANGE_JADE);
  // The first call has to succeed with bits 1 and 3 set, which is 10, and the second one has to
  // fail. The order within the array matters.
  expect([drawGreat(), drawGreat()]).toEqual([{ index: 2, daily_info: 2 | 8 }, undefined]);
  expect(player.goods.get(Kind.ORANGE_JADE)).toBe(jade + 200);
});

test('the gift for paying comes once a day, and another one the next day', () => {
  goTo(ACTIVITY_TYPE.DAILYRECHARGE);
  const { player, ask, buy } = play([recharge]);
  const take = () =>
    ask(Protocol.C_2_S_GET_RECHARGE_REWARD, {}).has(Protocol.S_2_C_GET_RECHARGE_REWARD);
  const gold = player.goods.get(Kind.GOLD);
  expect(take()).toBe(false);
  buy(60);
  expect([take(), take()]).toEqual([true, false]);
  wait(1);
  expect(take()).toBe(false);
  buy(60);
  expect(take()).toBe(true);
  // The gifts of the two days differ, 30 and 50 gold; the payments of 60 are not part of the sum.
  expect(player.goods.get(Kind.GOLD)).toBe(gold + 30 + 50);
});

test('an investment is paid once, and comes back by letter also after the activity', () => {
  goTo(ACTIVITY_TYPE.INVEST_MONEY);
  const { player, ask, logIn } = play([investment], true);
  const before = player.goods.get(Kind.GOLD);
  const invest = () => ask(Protocol.C_2_S_BUY_INVESTMENT, { invest_type: 1, item_type: 0 }).size;
  invest();
  // The first investment has taken 100 gold; the second one gets no message and takes nothing
  // more.
  expect([invest(), player.goods.get(Kind.GOLD)]).toEqual([0, before - 100]);
  // Letters from before are skipped by their number, which relies on new ones being added at the
  // end.
  const letters = player.mailbox.mails.length;
  // The waits add up to 1, 3 and 33 days, so the last login lies well beyond the nine days of the
  // run.
  for (const days of [1, 2, 30]) {
    wait(days);
    logIn();
  }
  const goods = player.mailbox.mails.slice(letters).flatMap((mail) => mail.goods ?? []);
  const gold = goods.filter(({ costType }) => costType === Kind.GOLD);
  expect(gold.reduce((sum, { value }) => sum + value, 0)).toBe(120);
});
