/*
 * Plays the sacrifice feature through its protocol messages and checks what is taken, what is
 * credited and what is refused. The hooks first put the fake clock on day 1 of a run, and the
 * tests move on from there with wait, so the day that a test reaches depends on its waits added
 * up. goThere builds a new game for a test and wraps the requests; a refused donation or purchase
 * shows up as undefined, a refused chest as false.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { runOf } from '../activity/festivals';
import { donorsOf } from './donors';
import { OFFER, portionOf } from './offer';
import sacrifice from './sacrifice.feature';

/** A day of the practice server takes 24 minutes. */
const DAY = 24 * 60_000;
const { GOLD, COIN } = Kind;

beforeEach(() => {
  // Date alone is faked, so the clock stands still between the explicit jumps, while real timers
  // keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: 999 * DAY });
  // Half a day per step is short enough that the search cannot jump over day 1.
  while (runOf(ACTIVITY_TYPE.SACRIFICE)?.day !== 1) vi.setSystemTime(Date.now() + DAY / 2);
});
afterEach(() => vi.useRealTimers());
const wait = (days: number) => vi.setSystemTime(Date.now() + days * DAY);

function goThere() {
  const game = play([sacrifice], true);
  const { ask, player } = game;
  const give = (itemType: Kind, itemId: number, itemNum: number) =>
    ask(Protocol.C_2_S_SACRIFICE_HEAVEN_DONATE, { itemType, itemId, itemNum }).get(
      Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE,
    );
  const buy = (shopIndex: number, num: number) =>
    ask(Protocol.C_2_S_SACRIFICE_HEAVEN_BUY, { shopIndex, num }).get(
      Protocol.S_2_C_SACRIFICE_HEAVEN_BUY,
    );
  const open = (box: number) =>
    ask(Protocol.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, { box }).has(
      Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX,
    );
  return { ...game, give, buy, open, held: (kind: Kind) => player.goods.get(kind) };
}

test('whole portions become points, and whatever else is offered is left alone', () => {
  const { give, held, player } = goThere();
  // Two portions of coins bring 4000 points, so one is worth 2000 at any level; the 100 gold then
  // add 12,000, which is 120 points for each.
  const portion = 700 * player.level;
  const [coins, gold] = [held(COIN), held(GOLD)];
  expect(give(COIN, 1, 2 * portion)).toEqual({ sacrificeNum: 4000, sacrificeAddNum: 4000 });
  expect(give(GOLD, 0, 100)).toEqual({ sacrificeNum: 16_000, sacrificeAddNum: 16_000 });
  // In turn: a coin more than a portion, nothing, a negative number, coins under the wrong id, and
  // the gold held before the gift, which is 100 more than is left.
  const wrong = [
    give(COIN, 1, portion + 1),
    give(COIN, 1, 0),
    give(COIN, 1, -portion),
    give(COIN, 0, 700),
    give(GOLD, 0, gold),
  ];
  expect(wrong).toEqual(Array(5).fill(undefined));
  expect([coins - held(COIN), gold - held(GOLD)]).toEqual([2 * portion, 100]);
});

test('points buy goods as long as there are some; on the last day nothing is given any more', () => {
  const { give, buy, player } = goThere();
  give(GOLD, 0, 500);
  wait(3);
  expect(give(GOLD, 0, 100)).toBeUndefined();
  const before = player.goods.get(Kind.EQUIPMENT, 1221);
  // The 500 gold made 60,000 points. Twenty purchases at 1100 take 22,000 and leave 38,000, while
  // sacrificeAddNum still counts everything that was given.
  expect(buy(1, 20)).toEqual({
    ...{ shopIndex: 1, itemNum: 20 },
    ...{ sacrificeNum: 38_000, sacrificeAddNum: 60_000 },
  });
  expect(player.goods.get(Kind.EQUIPMENT, 1221)).toBe(before + 40);
  // The 38,000 points would pay for another piece of the first goods, so that refusal is not for
  // lack of points.
  expect([buy(1, 1), buy(13, 1), buy(2, 0), buy(99, 1)]).toEqual(Array(4).fill(undefined));
  wait(1);
  expect(buy(2, 1)).toBeUndefined();
});

test('of each thing so much is taken on a day, and more is neither offered nor paid for', () => {
  const { ask, give, held } = goThere();
  const room = () =>
    ask(Protocol.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM, { itemType: GOLD, itemId: 0 }).get(
      Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM,
    );
  const gold = held(GOLD);
  expect(room()).toMatchObject({ itemValue: 1000 });
  // The second gift would make 1100 on one day. It is refused whole and not cut down to the 100
  // that still fit.
  expect([give(GOLD, 0, 900), give(GOLD, 0, 200)]).toEqual([expect.anything(), undefined]);
  expect([room(), gold - held(GOLD)]).toEqual([expect.objectContaining({ itemValue: 100 }), 900]);
  give(GOLD, 0, 100);
  expect(room()).toBeUndefined();
  wait(1);
  expect(room()).toMatchObject({ itemValue: 1000 });
});

test('a chest opens once, when the nation has given enough for it, and its greatest donor gets a letter', () => {
  const { give, open, held, player } = goThere();
  expect(open(500_000)).toBe(false);
  for (const [[kind, id, num]] of OFFER.donate.map(({ rewards }) => rewards)) {
    player.goods.add(kind, 10 * player.level * num);
    give(kind, id, 10 * portionOf([kind, id, num], player.level));
  }
  // Read after the gifts, because coins may be among them and would blur the reward of the chest.
  const coins = held(COIN);
  expect([open(500_000), open(500_000), open(1_200_000), open(7)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(held(COIN)).toBe(coins + 100_000);
  const letters = player.mailbox.mails.length;
  // The player gives nothing more in these three days, so the second chest depends on what others
  // of the nation add.
  wait(3);
  expect([open(1_200_000), open(1_200_000)]).toEqual([true, false]);
  wait(1);
  expect(open(2_000_000)).toBe(false);
  expect(player.mailbox.mails).toHaveLength(letters + 1);
});

test('the nations overtake one another while somebody looks, also after a great gift', () => {
  const { give, lords, player } = goThere();
  const { SHU, WU, WEI } = COUNTRY_TYPE;
  const orders = new Set<string>();
  give(GOLD, 0, 1000);
  wait(1);
  for (let minute = 0; minute < 10; minute++) {
    const run = runOf(ACTIVITY_TYPE.SACRIFICE)!;
    const totals = [SHU, WU, WEI].map((nation) => {
      const donors = donorsOf(nation, run, lords(), [player]);
      return { nation, total: donors.reduce((sum, { points }) => sum + points, 0) };
    });
    // The joined order is a string, so the set counts different rankings. Three nations have six
    // possible ones, and at least three must turn up within ten minutes.
    orders.add(
      totals
        .sort((one, other) => other.total - one.total)
        .map(({ nation }) => nation)
        .join(),
    );
    vi.setSystemTime(Date.now() + 60_000);
  }
  expect(orders.size).toBeGreaterThan(2);
});
