/*
 * Plays the stable of a veteran account through client requests, and checks both the answers and
 * what each action does to goods and experience. Every test gets a fresh account, fixed chance and
 * a clock that moves only on demand. The helpers ask for the horse info anew at each reading, so
 * the tests see the horses just as a client would.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_HorseInfo } from '@/network/protocol/ProtocolStable';
import stable from './stable.feature';

/**
 * Blood lines of a veteran account's horses: 踏雪 and 爪黄飞电 in training, 紫骝 with all stars of its
 * level, 黄骠 complete, and 的卢, which can be unlocked.
 */
const [PALE, CHESTNUT, SNOW, NEXT] = [1, 2, 3, 6];
const CHESTNUT_3 = 8;

let { player, ask } = play([stable], true);
beforeEach(() => {
  // Only the date is faked, so training time passes just when a test advances the clock.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // Assigned anew rather than declared, because the helpers below read these shared variables.
  ({ player, ask } = play([stable], true));
  player.info.vip_level = 3;
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const info = () =>
  ask(Protocol.C_2_S_HORSE_INFO, {}).get(Protocol.S_2_C_HORSE_INFO) as Protocol_S2C_HorseInfo;
/**
 * Finds the horse by its line: ident 8 gives ceil(8 / 5) = 2. A line that is not in the list
 * counts as 0.
 */
const expOf = (blood: number) =>
  info().horseInfos.find(({ ident }) => Math.ceil(ident / 5) === blood)?.exp ?? 0;
/** Change of the lord's goods and of a horse's experience by a function. */
const changes = (kind: Kind, blood: number, act: () => void) => {
  const before = [player.goods.get(kind), expOf(blood)];
  act();
  return [player.goods.get(kind) - before[0], expOf(blood) - before[1]];
};

test('no rush is cheaper than the last, and those that are refused cost nothing', () => {
  player.info.vip_level = 15;
  const rush = (blood: number) =>
    changes(Kind.GOLD, blood, () => void ask(Protocol.C_2_S_HORSE_TRAIN_RUSH, { blood }));
  // The same horse is rushed twice in a row, as the price depends on the rushes before.
  const [[first, gain], [second]] = [rush(SNOW), rush(SNOW)];
  expect([first, second]).toEqual([-10, -20]);
  expect(gain).toBeGreaterThan(300);
  // A horse with all its stars has no use for experience, so the rush is refused without payment.
  expect(rush(CHESTNUT)).toEqual([0, 0]);
  player.goods.add(Kind.GOLD, -player.goods.get(Kind.GOLD));
  expect(rush(SNOW)).toEqual([0, 0]);
  player.goods.add(Kind.GOLD, 1e6);
  const { rushTotalNum } = info();
  const prices = [first, second];
  while (prices.length < rushTotalNum) prices.push(rush(SNOW)[0]);
  // Prices are negative changes, so descending order means -10 before -20: equal or dearer each
  // time.
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
  expect(rush(SNOW)[0]).toBe(0);
});

test('a horse eats what there is and what it can use', () => {
  const stock = info().forageNum;
  const feed = (blood: number, num: number) =>
    changes(Kind.FORAGE, blood, () => void ask(Protocol.C_2_S_HORSE_FEED_FORAGE, { blood, num }));
  expect(feed(SNOW, 500)).toEqual([-500, 500]);
  // The stock was read before 500 were eaten, so this asks for more than is left and is refused as
  // a whole.
  expect([feed(SNOW, stock), feed(SNOW, -5), feed(CHESTNUT, 5)]).toEqual([
    [0, 0],
    [0, 0],
    [0, 0],
  ]);
});

test('training takes time and a place; further places are paid for', () => {
  const train = (blood: number) =>
    ask(Protocol.C_2_S_HORSE_TRAIN, { blood }).get(Protocol.S_2_C_HORSE_TRAIN);
  ask(Protocol.C_2_S_HORSE_UNLOCK, { ident: 26 });
  // Two horses are in training already, so there is no place until one is bought.
  expect(train(NEXT)).toEqual({ blood: NEXT, isTrain: 0 });
  const [price] = changes(Kind.GOLD, NEXT, () => void ask(Protocol.C_2_S_HORSE_BUY_TRAIN_NUM, {}));
  expect([price, train(NEXT)]).toEqual([-200, { blood: NEXT, isTrain: 1 }]);
  const { achSorce } = info();
  vi.advanceTimersByTime(60_000);
  expect(expOf(NEXT)).toBe(168 + Math.floor(achSorce / 2));
});

test('a horse with all its stars rises, and one at its end inspires the others', () => {
  const { horseEqAttr } = player.powerShares;
  const rise = () => ask(Protocol.C_2_S_HORSE_LEVEL_UP, { ident: CHESTNUT_3 });
  expect(rise().get(Protocol.S_2_C_HORSE_LEVEL_UP)).toEqual({ ident: 8, nextId: 9 });
  expect(player.powerShares.horseEqAttr).toBeGreaterThan(horseEqAttr);
  // The horse is now 9, so a second request for 8 gets no answer.
  expect(rise().has(Protocol.S_2_C_HORSE_LEVEL_UP)).toBe(false);
  const inspire = (blood: number) =>
    ask(Protocol.C_2_S_HORSE_INSPIRE, { blood }).get(Protocol.S_2_C_HORSE_INSPIRE);
  expect(inspire(CHESTNUT)).toEqual({ effectId: -1, effectTime: 0 });
  expect(inspire(PALE)).toEqual({ effectId: PALE, effectTime: 240 });
});
