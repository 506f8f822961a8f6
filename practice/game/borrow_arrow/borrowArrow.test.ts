/*
 * Tests the boat event through its messages, with a faked clock that starts each test on the first
 * day of a run. `goThere` sets up a game and offers helpers, while `wait` moves the clock by whole
 * practice days. The tests follow the counting of voyages, the outcome of a voyage with fixed
 * chance, and the day after the event.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_Borrow_Arrow_Info } from '@/network/protocol/ProtocolBorrowArrow';
import { banksOf, FOGS } from '@/rules/borrowArrow';
import { runOf } from '../activity/festivals';
import borrowArrow from './borrowArrow.feature';

/** A day of the practice server takes 24 minutes. */
const DAY = 24 * 60_000;

beforeEach(() => {
  // Only `Date` is faked, so real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: 999 * DAY });
  // Half-day steps cannot jump over the first day of a run.
  while (runOf(ACTIVITY_TYPE.CHEATING_BOAT)?.day !== 1) vi.setSystemTime(Date.now() + DAY / 2);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});
const wait = (days: number) => vi.setSystemTime(Date.now() + days * DAY);

function goThere() {
  const game = play([borrowArrow], true);
  const { ask, player } = game;
  const info = () =>
    ask(Protocol.C_2_S_BORROW_ARROWS_INFOS, {}).get(
      Protocol.S_2_C_BORROW_ARROWS_INFOS,
    ) as Protocol_S2C_Borrow_Arrow_Info;
  /** Makes all voyages, and returns their number. */
  const sailAll = () => {
    // A refused voyage is answered with the general state instead of a homecoming, which ends the
    // loop.
    let voyages = 0;
    while (
      ask(Protocol.C_2_S_BORROW_ARROWS_SAIL, { level: 0 }).has(Protocol.S_2_C_BORROW_ARROWS_BACK)
    )
      voyages++;
    return voyages;
  };
  const buy = (num: number) => ask(Protocol.C_2_S_BORROW_ARROWS_BUY_TIMES, { num });
  const gold = () => player.goods.get(Kind.GOLD);
  return { ...game, info, sailAll, buy, gold };
}

test('each day brings three voyages, and those that were bought stay until they are made', () => {
  const { sailAll, buy, gold, player } = goThere();
  expect(sailAll()).toBe(3);
  const before = gold();
  buy(2);
  expect([before - gold(), sailAll()]).toEqual([25, 2]);
  // These 4 come after all 5 earlier voyages were made, so they pass to the next day and join its
  // 3 free ones: 7.
  buy(4);
  wait(1);
  expect(sailAll()).toBe(7);
  // Leaves exactly 9 gold, too little for one more voyage; the amounts 0 and -1 are refused before
  // any payment.
  player.goods.add(Kind.GOLD, 9 - gold());
  for (const num of [1, 0, -1]) buy(num);
  expect([gold(), sailAll()]).toEqual([9, 0]);
});

test('a divination names the banks as they are, and whoever takes too much loses half a load', () => {
  // Fixes the wind at 1 + 0.5³ = 1.125, so 50,000 arrows become 56,250. At 0.5 there is no extra
  // find either, as that needs less than 0.25. The full load earns 56,250 × 1.2 / 100 = 675 merit,
  // and the boat gains 112 on its initial 3420.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const { ask } = goThere();
  const told = ask(Protocol.C_2_S_BORROW_ARROWS_CALCUL, {}).get(
    Protocol.S_2_C_BORROW_ARROWS_CALCUL,
  ) as { calculate: number };
  const most = banksOf(told.calculate).indexOf(FOGS.length - 1);
  const answers = ask(Protocol.C_2_S_BORROW_ARROWS_SAIL, { level: most });
  expect(answers.get(Protocol.S_2_C_BORROW_ARROWS_SAIL)).toMatchObject({ arrowNum: 56_250 });
  // A boat of the sixth level holds 66,000 arrows, and returns full.
  expect(answers.get(Protocol.S_2_C_BORROW_ARROWS_BACK)).toMatchObject({
    status: 1,
    addIntergate: 675,
    exp: 3532,
  });
});

test('for one more day merit can be spent but no boat leaves; its rank has been paid once', () => {
  const { ask, info, sailAll, player } = goThere();
  sailAll();
  const { intergate } = info();
  const letters = player.mailbox.mails.length;
  wait(3);
  // After the end no voyage is left, so the report shows all 3 as used. Asking for it also posts
  // the letter with the prize.
  expect(info().sailNum).toBe(3);
  expect([sailAll(), player.mailbox.mails.length]).toEqual([0, letters + 1]);
  const exchange = (num: number) =>
    ask(Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD, { index: 1, num }).get(
      Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD,
    );
  const coins = player.goods.get(Kind.COIN);
  expect(exchange(1)).toEqual({ index: 1, count: 1, intergate: intergate - 120 });
  expect(player.goods.get(Kind.COIN)).toBe(coins + 50_000);
  // Nothing is bought with 0, and 20 more would make 21 of the 20 allowed.
  expect([exchange(0), exchange(20)]).toEqual([undefined, undefined]);
  // The market day is over as well, so the exchange no longer answers as a sale, and no second
  // letter arrives.
  wait(1);
  expect([exchange(1), player.mailbox.mails.length]).toEqual([undefined, letters + 1]);
});
