/*
 * These tests send the requests of a client to the box, the dial and the points shop, and compare
 * the answers with exact sums. Each one begins with a fresh game from `goThere`, whose helpers
 * wrap one request and pick one answer out of the replies. The clock stands at ten in the morning,
 * so free keys and shop hours change only when a test moves it.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { GOODS } from './offer';
import sevenStarBox from './sevenStarBox.feature';

const { SEVENSTAR_BOX: BOX, SEVENSTAR_SPIN: DIAL } = ACTIVITY_TYPE;

beforeEach(() => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.stubEnv('PRACTICE_SPEED', '1');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 1, 10) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

function goThere() {
  const game = play([sevenStarBox], true);
  const { ask, player } = game;
  game.logIn();
  const state = (activityType: number) =>
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType }).get(
      Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
    ) as Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD'];
  // Gives undefined for a refused draw, because the answer is then the activity's state and not a
  // prize; the loop over `draw()` further down relies on this.
  const draw = () =>
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {}).get(
      Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD,
    ) as Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD'] | undefined;
  const buy = (activityType: number, times: number) =>
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES, { activityType, times });
  const gold = () => player.goods.get(Kind.GOLD);
  return { ...game, state, draw, buy, gold };
}

test('a draw takes a key of the one that was looked at last, and wins the prize that was chosen', () => {
  const { ask, state, draw, buy } = goThere();
  buy(BOX, 3);
  buy(DIAL, 1);
  state(BOX);
  const posInfo = Array.from({ length: 10 }, () => 2);
  ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, { posInfo });
  ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, { posInfo: posInfo.with(4, 3) });
  // Both draws must give choice 2 whichever place they hit, so the second list, with a 3 at place
  // 4, must not have replaced the first.
  expect([draw()?.index2, draw()?.index2]).toEqual([2, 2]);
  // Three bought keys and the free one make 4, less two draws; the dial has 1 + 1. Asking for the
  // dial last also directs the following draws to it.
  expect([state(BOX).times, state(DIAL).times]).toEqual([2, 2]);
  expect([draw()?.index2, draw()?.index2, draw()]).toEqual([0, 0, undefined]);
  expect([state(BOX).times, state(DIAL).times]).toEqual([2, 0]);
});

test('keys get dearer, and what they have cost opens chests, each once', () => {
  const { ask, state, buy, gold, player } = goThere();
  const open = (index: number) =>
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST, { activityType: BOX, index, isPay: 0 });
  const before = gold();
  buy(BOX, 7);
  buy(BOX, 1);
  expect([before - gold(), state(BOX).exp, state(BOX).openIndex]).toEqual([136, 136, 1]);
  for (const chest of [0, 0, 1, -1, 9]) open(chest);
  // Five tries pay only once: 136 - 126 = 10 gold, from chest 0.
  expect([before - gold(), state(BOX).openIndex, state(DIAL).openIndex]).toEqual([126, 0, 0]);
  player.goods.add(Kind.GOLD, 25 - gold());
  // The ninth key must cost more than 25 gold to be refused here; 0 and -1 fail the check for a
  // positive number.
  for (const times of [1, 0, -1]) buy(BOX, times);
  expect([gold(), state(BOX).buyTimes]).toEqual([25, 8]);
});

test('points of the dial buy goods once; others come when they are paid for, and at their hours', () => {
  const { ask, state, draw, buy } = goThere();
  const info = () =>
    ask(Protocol.C_2_S_SEVENSTAR_SHOP_INFO, {}).get(
      Protocol.S_2_C_SEVENSTAR_SHOP_INFO,
    ) as Answers['S_2_C_SEVENSTAR_SHOP_INFO'];
  const take = (id: number) =>
    ask(Protocol.C_2_S_SEVENSTAR_SHOP_BUY, { id }).has(Protocol.S_2_C_SEVENSTAR_SHOP_BUY);
  const [{ id }] = info().items;
  expect(take(id)).toBe(false);
  buy(DIAL, 99);
  state(DIAL);
  while (draw());
  // The 99 bought keys and the free one give 100 draws, worth 1000 points in all.
  expect([take(id), take(id), info().integral]).toEqual([true, false, 1000 - GOODS[id - 1].price]);
  const { integral, items } = info();
  ask(Protocol.C_2_S_SEVENSTAR_SHOP_REFRESH, {});
  expect(info()).toMatchObject({ integral: integral - 10, buyTimes: 1 });
  // `toBe` compares the arrays themselves, so new stock is noticed even if it happens to hold the
  // same goods.
  expect(info().items).not.toBe(items);
  const { items: present } = info();
  vi.setSystemTime(new Date(2027, 0, 1, 12, 29));
  expect(info().items).toBe(present);
  vi.setSystemTime(new Date(2027, 0, 1, 12, 30));
  expect(info().items).not.toBe(present);
});
