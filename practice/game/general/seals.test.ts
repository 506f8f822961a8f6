/*
 * Plays the seals feature on a veteran account and checks wearing, winning, buying, composing,
 * raising and setting back through requests and answers. Looking up a seal is itself a
 * C_2_S_MEDAL_INFO request, which also counts progress and can hand out seals. Goods are compared
 * before and after an action, so a refusal shows up as a change of 0.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_MedalInfo } from '@/network/protocol/ProtocolEquipment';
import { DEL_MEDAL_POS, LUCKY_STEP } from '@/rules/seals';
import seals from './seals.feature';

/**
 * A veteran account: seal 1001 has level 209, 1004 adds soldiers, 15 and 16 make 1008, and 20 is
 * missing.
 */
let { player, ask } = play([seals], true);
// The tests change seals, goods and progress, so each one starts from a new account.
beforeEach(() => {
  ({ player, ask } = play([seals], true));
});
// Undoes the fixed Math.random and Date.now of the last two tests.
afterEach(() => void vi.restoreAllMocks());

const record = () =>
  ask(Protocol.C_2_S_MEDAL_INFO, {}).get(Protocol.S_2_C_MEDAL_INFO) as Protocol_S2C_MedalInfo;
const find = (id: number) => {
  const { medalInfo, new_medal_info } = record();
  return [...medalInfo, ...new_medal_info].find(({ medalId }) => medalId === id);
};
const levelOf = (id: number) =>
  record().new_medal_info.find(({ medalId }) => medalId === id)?.level;
const wear = (medalId: number, pos: number) => ask(Protocol.C_2_S_MEDAL_HANDLE, { medalId, pos });
const raise = (medal_id: number, with_golden = 0) =>
  ask(Protocol.C_2_S_MEDAL_INTENSIFY, { medal_id, with_golden, up_level: 1 });
/** Change of the lord's goods by a function. */
const changeOf = (kind: Kind, act: () => void): number => {
  const before = player.goods.get(kind);
  act();
  return player.goods.get(kind) - before;
};

test('a seal goes into one open slot, and the one that was there comes back', () => {
  const { medalVal } = player.powerShares;
  wear(17, 2);
  expect([find(17)?.pos, find(1002)?.pos]).toEqual([2, 0]);
  expect(player.powerShares.medalVal).toBeLessThan(medalVal);
  // Slot 9 lies beyond the 8 open ones and seal 20 is not owned, so both requests change nothing.
  wear(17, 9);
  wear(20, 8);
  expect([find(17)?.pos, find(20)?.pos]).toEqual([2, -1]);
  const buySlot = () => void ask(Protocol.C_2_S_BUY_MEDAL_POS, {});
  expect([1, 2].map(() => changeOf(Kind.GOLD, buySlot))).toEqual([-4000, 0]);
  expect(record().num).toBe(9);
});

test('a seal is won, or bought for what is missing', () => {
  for (let id = 1; id <= 12; id++) player.confidants.add(id);
  // This look at the seal also stores the count of 12, from which the price of the purchase below
  // is reckoned.
  expect(find(20)).toEqual({ medalId: 20, pos: -1, count: 12 });
  const buy = () => void ask(Protocol.C_2_S_BUY_MEDAL, { medal_id: 20 });
  expect([1, 2].map(() => changeOf(Kind.GOLD, buy))).toEqual([-399, 0]);
  player.towerFloor = 120;
  // The new floor is counted during this request, so its answers already hold the win of seal 22.
  const answers = ask(Protocol.C_2_S_MEDAL_INFO, {});
  expect(answers.get(Protocol.S_2_C_MEDAL_GET)).toEqual({ medalId: 22 });
  expect([20, 22, 24].map((id) => find(id)?.pos)).toEqual([0, 0, -1]);
});

test('two seals become one, once', () => {
  const compose = () => void ask(Protocol.C_2_S_MEDAL_COMBINE, { medal_id1: 15, medal_id2: 16 });
  expect([1, 2].map(() => changeOf(Kind.ARMYSOUL, compose))).toEqual([-50, 0]);
  expect(find(1008)).toEqual({ medalId: 1008, level: 1, pos: 0 });
  expect([15, 16].map((id) => find(id)?.pos)).toEqual([DEL_MEDAL_POS, DEL_MEDAL_POS]);
  const missing = { medal_id1: 19, medal_id2: 20 };
  expect(ask(Protocol.C_2_S_MEDAL_COMBINE, missing).size).toBe(0);
});

test('a step costs insignia, the last of ten an amulet as well, and gold can double it', () => {
  const up =
    (id: number, gold = 0) =>
    () =>
      void raise(id, gold);
  // The step from 209 to 210 takes the amulet, and the next one, to 211, takes 1760 insignia. With
  // random numbers fixed at 0, the golden step is lucky and goes from 211 to 213.
  expect(changeOf(Kind.TIGER_AMULET, up(1001))).toBe(-1);
  expect(changeOf(Kind.ARMYSOUL, up(1001))).toBe(-1760);
  vi.spyOn(Math, 'random').mockReturnValue(0);
  expect(changeOf(Kind.GOLD, up(1001, 1))).toBe(-LUCKY_STEP.gold);
  expect(levelOf(1001)).toBe(213);
  // Seal 1004 is worn and adds soldiers, so it rises only after it has been taken off.
  expect(changeOf(Kind.ARMYSOUL, up(1004))).toBe(0);
  wear(1004, 0);
  up(1004)();
  expect(levelOf(1004)).toBe(121);
});

test('a seal gives back 85 of 100 on its way to the first level, and then they rest', () => {
  const demote = (medal_id: number) => () => void ask(Protocol.C_2_S_MEDAL_REBUILD, { medal_id });
  // From level 10: 50, 55, 60, 60, 65, 70, 75, 80 and 85 insignia.
  expect(changeOf(Kind.ARMYSOUL, demote(1007))).toBe(510);
  expect(levelOf(1007)).toBe(1);
  expect(changeOf(Kind.ARMYSOUL, demote(1006))).toBe(0);
  // The rest is over at cd_time itself, which is in seconds, hence the factor 1000.
  vi.spyOn(Date, 'now').mockReturnValue(record().cd_time * 1000);
  expect(changeOf(Kind.ARMYSOUL, demote(1006))).toBeGreaterThan(0);
});
