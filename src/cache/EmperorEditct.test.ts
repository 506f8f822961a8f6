/*
 * Checks how the edict works out levels, claims and waiting rewards, for a season of 30 levels
 * made up here. One stage serves all tests, and the season is begun anew before each of them. The
 * tests then play the server: they send level, claim mark and rank, and read the results from the
 * role's model.
 */
import { beginActivity } from '@test/beginActivity';
import { openTestStage } from '@test/testStage';
import { beforeEach, expect, test } from 'vitest';
import { EMPEROR_EDICT, GET_STATUS } from '@/core/enum/EmperorEdictEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const { LV_NOT_ENOUGH, CAN_GET, HAS_GET } = GET_STATUS;
const LAST = 30;
/** Each tenth level is special, and has three rewards of the higher rank. */
const limitLevel = Array.from({ length: LAST }, (_, index) => {
  const level = index + 1;
  const isSpecial = level % 10 === 0;
  // The last number of a reward is its amount. It equals the level here, so that a test can tell
  // from `num` alone which level a reward came from.
  const senior = [6, 1221, level];
  return {
    level,
    ordinaryReward: [[1, 0, level]],
    specialRewards: isSpecial ? [senior, [2, 0, level], senior] : [senior],
    key: isSpecial ? 1 : undefined,
  };
});
/**
 * The amounts -1 and -5 mark the lists that stand for levels behind the last one: -1 for the small
 * ones, -5 for that of each fifth level.
 */
const later = (num: number) => [{ ordinaryReward: [[1, 0, num]], specialRewards: [[2, 0, num]] }];
/**
 * The extra row has no level, so it must add nothing to `maxLv` or `allLv`.
 */
const offer = {
  limitLevel: [...limitLevel, { specialRewards: [[6, 1493, 1]] }],
  specialSmallLevel: later(-1),
  specialBigLevel: later(-5),
};

const { role, server } = await openTestStage();
const edict = role.emperorEdict;

beforeEach(() => beginActivity(server, ACTIVITY_TYPE.PASSPORT, offer));

/**
 * `drawLevel` is twice the level claimed up to, plus 1 if the claim included the higher rank: 64
 * and 65 both stand for level 32, but only 65 covers the higher rank's rewards.
 */
const tell = (level: number, drawLevel: number, senior = 0) =>
  server.answer(Protocol.S_2_C_PASSPORT_INFO, { level, drawLevel, senior });

test('the silk shows all levels that have rewards, and those that stand for later ones', () => {
  beginActivity(server, ACTIVITY_TYPE.PASSPORT, offer);
  expect([edict.maxLv, edict.allLv]).toEqual([
    LAST,
    [...limitLevel.map((row) => row.level), -1, -5],
  ]);
  expect([...edict.specialRewards.keys()]).toEqual([10, 20, 30]);
  const { passPortData } = StaticData.instance;
  const rows = [EMPEROR_EDICT.MAX_LVL, EMPEROR_EDICT.MAX_LVL + 1];
  expect(rows.map((row) => passPortData.getLevelInfoByLvl(row) !== null)).toEqual([true, false]);
  // The next season.
  beginActivity(server, ACTIVITY_TYPE.PASSPORT, { limitLevel: limitLevel.slice(0, 15) });
  // The specials of the season before, 20 and 30, must be gone: a new offer replaces the old one.
  expect([...edict.specialRewards.keys()]).toEqual([10]);
});

test.each([
  { draw: 64, senior: 0, next: [33, 35, 31, 35] },
  { draw: 65, senior: 1, next: [33, 35, 33, 35] },
  { draw: 60, senior: 0, next: [31, 35, 31, 35] },
])('behind the last level, with the mark $draw, the next rewards are $next', (state) => {
  // With mark 64 the ordinary track goes on at 33, while the higher one, never claimed, starts at
  // 31, the first level behind the last. The next fifth level is 35 for both.
  tell(37, state.draw, state.senior);
  const next = [false, true].flatMap((track) =>
    [-1, -5].map((lv) => edict.getNextOverLv(track, lv)),
  );
  expect(next).toEqual(state.next);
});

test('rewards wait from the level that brings them until they are taken, each rank for itself', () => {
  tell(37, 65, 1);
  expect([32, 33, 38].map((lv) => edict.getGetState(true, lv))).toEqual([
    HAS_GET,
    CAN_GET,
    LV_NOT_ENOUGH,
  ]);
  // The higher rank has come after the last claim: it brings all that was before.
  tell(12, 24, 1);
  expect([1, 12, 13].map((lv) => edict.getGetState(true, lv))).toEqual([
    CAN_GET,
    CAN_GET,
    LV_NOT_ENOUGH,
  ]);
  expect([12, 13].map((lv) => edict.getGetState(false, lv))).toEqual([HAS_GET, LV_NOT_ENOUGH]);
  tell(37, 60);
  expect([-1, -5].map((lv) => edict.getOverLvRewardNum(false, lv))).toEqual([5, 1]);
});

test('the next great reward is the second one of its level; behind the last level there is none', () => {
  tell(20, 0);
  expect([edict.getNextSpecialLv(), edict.getNextSpecialReward()]).toEqual([
    30,
    { costType: 2, tag: 0, num: 30 },
  ]);
  for (const level of [LAST, LAST + 1]) {
    tell(level, 0);
    expect([edict.getNextSpecialLv(), edict.getNextSpecialReward()]).toEqual([null, null]);
  }
});

test('seven levels from 28 on bring sixteen lists to the higher rank, and eight to others', () => {
  const wonBy = (senior: number) => {
    tell(28, 0, senior);
    return edict.getRewardsBuyGet(7).map(([reward]) => reward.num);
  };
  // Levels 29 to 35 are won. Each of 31 to 35 brings a small list, and 35 the big one as well,
  // which makes eight.
  expect(wonBy(0)).toEqual([29, 30, -1, -1, -1, -1, -1, -5]);
  expect(wonBy(1)).toEqual([29, 30, -1, -1, -1, -1, -1, -5].flatMap((num) => [num, num]));
});

test('the city calls for the player as long as something waits', () => {
  const tasks = (progress: number) =>
    server.answer(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, {
      PassPortTaskInfo: [{ ident: 1, progress }],
    });
  const seen = [tell(12, 24), tasks(4), tasks(5)].map(() => edict.hasReward());
  expect(seen.at(-1)).toBe(true);
  // Mark 24 covers level 12 on the ordinary track, so once the task is paid nothing waits. The
  // higher rank then opens its own unclaimed levels.
  server.answer(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD, { bDayReward: 0, ident: 1 });
  expect(edict.hasReward()).toBe(false);
  tell(12, 24, 1);
  expect(edict.hasReward()).toBe(true);
});

test.each([
  { from: 24, to: 40, great: [] },
  { from: 24, to: 41, great: [10, 20] },
  { from: 25, to: 61, great: [20, 30] },
])('a claim from the mark $from to $to brings the great rewards of $great', (claim) => {
  // Only marks that include the higher rank bring great rewards: 40 gives none, 41 gives 10 and
  // 20. From 25 the higher rank is already claimed up to 12, so 10 is left out.
  const rewards = edict.getSpecialRewardsBetween(claim.from, claim.to);
  expect(rewards.map(({ num }) => num)).toEqual(claim.great);
});
