/*
 * Checks weapon souls and the tower's generals on a veteran account, by requests and by the goods
 * they cost. A refused request shows as a price of 0, so one helper covers both success and
 * refusal. Each test starts with a new lord, because the requests change his goods, experience and
 * lock.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_GeneralSoulInfo } from '@/network/protocol/ProtocolGeneral';
import { listSouls, SoulReset } from '@/rules/souls';
import { armyOf } from '../../battle/armies';
import generals from '../general/generals.feature';
import souls from './souls.feature';
import towerRecruit from './towerRecruit.feature';

const stage = () => play([generals, souls, towerRecruit], true);
/**
 * The first stage also gives the variables their types; the hook below replaces it before each
 * test.
 */
let { player, ask }: ReturnType<typeof stage> = stage();
beforeEach(() => {
  ({ player, ask } = stage());
});
// Gives `Math.random` back after the test that fixes it.
afterEach(() => vi.restoreAllMocks());

const record = () =>
  ask(Protocol.C_2_S_GENERAL_SOUL_INFO, {}).get(
    Protocol.S_2_C_GENERAL_SOUL_INFO,
  ) as Protocol_S2C_GeneralSoulInfo;
/**
 * Sum over all souls, which a reset must not change.
 */
const total = () => listSouls(record()).reduce((sum, exp) => sum + exp, 0);
/**
 * Sets the stock to an exact count by adding the difference, which is negative if the lord holds
 * more.
 */
const own = (kind: Kind, count: number) => player.goods.add(kind, count - player.goods.get(kind));
/** Price that a function takes from the lord. */
const priceOf = (kind: Kind, act: () => void): number => {
  // Prices are differences of the stock, so goods received during the act would lower them.
  const before = player.goods.get(kind);
  act();
  return before - player.goods.get(kind);
};

test('weapon souls flow into the five, and strengthen all generals', () => {
  // The same amount for each of them.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const [before, power] = [total(), player.powerShares.generalSoulVal];
  // The army is built anew at each call, so that it shows the present soul levels.
  const effects = () => armyOf(player).effects;
  const attack = effects().get(EFFECT_TYPE.ALL_ATTACK) ?? 0;
  const inject = (value: number) => () => void ask(Protocol.C_2_S_GENERAL_SOUL_LEVELUP, { value });
  own(Kind.SOULWILL, 60_000);
  // In order: more than the 60,000 held, a negative amount, and one he can afford. The first two
  // must leave the stock untouched for the third.
  expect([60_001, -5, 50_000].map((value) => priceOf(Kind.SOULWILL, inject(value)))).toEqual([
    0, 0, 50_000,
  ]);
  expect(total()).toBe(before + 50_000);
  expect(player.powerShares.generalSoulVal).toBeGreaterThan(power);
  expect(effects().get(EFFECT_TYPE.ALL_ATTACK)).toBeGreaterThan(attack);
});

test('souls take no more than they can hold', () => {
  own(Kind.SOULWILL, 1e9);
  // Each of the five holds at most 1,995,500, so this is what still fits.
  const room = 5 * 1_995_500 - total();
  const fill = () => void ask(Protocol.C_2_S_GENERAL_SOUL_LEVELUP, { value: 1e9 });
  // The first request offers far more than fits and pays just for the room; the second finds none
  // left.
  expect([1, 2].map(() => priceOf(Kind.SOULWILL, fill))).toEqual([room, 0]);
});

test('a reset keeps all experience, and a lock forbids it until it has opened', () => {
  const reset = (resetType: number) => () =>
    void ask(Protocol.C_2_S_GENERAL_SOUL_RESET, { resetType });
  const turnLock = () => void ask(Protocol.C_2_S_GENERAL_SOUL_LOCK, {});
  const before = total();
  // The two kinds of reset are paid in different goods.
  expect(priceOf(Kind.COIN, reset(SoulReset.BY_CHANCE))).toBeGreaterThan(0);
  expect(priceOf(Kind.GOLD, reset(SoulReset.EVENLY))).toBeGreaterThan(0);
  // After the even reset the first soul holds the remainder of the division by five on top of the
  // common share. Its lead over `roc` is therefore `before % 5`, while the sum is the same as at
  // the start.
  expect([total(), Math.max(...listSouls(record())) - record().roc]).toEqual([before, before % 5]);
  turnLock();
  // -1 stands for a lock without end.
  expect([record().astrology, priceOf(Kind.GOLD, reset(SoulReset.EVENLY))]).toEqual([-1, 0]);
  turnLock();
  const { astrology } = record();
  // Opening takes time, and during the countdown a reset is still refused.
  expect(priceOf(Kind.GOLD, reset(SoulReset.EVENLY))).toBe(0);
  // Jumps to the announced end, given in seconds while the clock counts milliseconds.
  vi.setSystemTime(astrology * 1000);
  expect([record().astrology, priceOf(Kind.GOLD, reset(SoulReset.EVENLY)) > 0]).toEqual([0, true]);
});

test('the tower gives its generals one after another', () => {
  const recruit = (generalId: number) => () =>
    void ask(Protocol.C_2_S_RECRUIT_TOWER_GENERAL, { generalId });
  const take = (ident: number) => priceOf(Kind.SOULWILL, recruit(ident));
  const load = () =>
    ask(Protocol.C_2_S_LOAD_TOWER_RECRUIT_INFO, {}).get(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO);
  const serves = (id: number) => player.generals.some((general) => general.id === id);
  // Removes general 379 in place, so that the array stays the same object, and his later presence
  // can come only from the recruitment.
  player.generals.splice(0, 99, ...player.generals.filter(({ id }) => id !== 379));
  player.towerFloor = 60;
  expect(load()).toMatchObject({ passLayerId: 60, latestRecGeneralId: 10 });
  // A later card, one taken before, the next one twice, and one whose floor is not complete.
  expect([14, 10, 13, 13, 14].map(take)).toEqual([0, 0, 6000, 0, 0]);
  // Card 13 is the only one paid for, so the general must have come with it, and the refused
  // requests after it have not moved the latest card.
  expect([serves(379), load()]).toMatchObject([true, { latestRecGeneralId: 13 }]);
});
