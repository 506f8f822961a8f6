/*
 * Plays the two cups through their protocol messages and checks who gets a seat, when a bet is
 * taken and what is paid out. begin() starts a game and wraps the requests in small helpers, which
 * the tests call in the order a player would. The clock stands still unless a test moves it, and
 * until() asks the cup for its stage after every step.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  ChallengeResultEnum,
  ChallengeTypeEnum,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { AnswerId } from '@/network/protocol/Protocol';
import { Protocol } from '@/network/protocol/Protocol';
import { BET_PRICE } from '@/rules/challenge';
import generals from '../general/generals.feature';
import challengeCups from './challengeCups.feature';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;
const { WIN, LOSE, CD_TIME_COOLING } = ChallengeResultEnum;
/** Milliseconds of a phase that lasts half an hour in the tables. */
const HALF_HOUR = 30_000;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function begin(cup_type = CHALLENGE_CUP) {
  const { player, ask } = play([generals, challengeCups], true);
  const read = <Answer extends object>(answers: ReturnType<typeof ask>, id: AnswerId<Answer>) =>
    answers.get(id) as Answer | undefined;
  const enter = () =>
    read(
      ask(Protocol.C_2_S_ENTER_CHALLENGE_CUP, { cup_type }),
      Protocol.S_2_C_ENTER_CHALLENGE_CUP,
    )!;
  const seat = () =>
    read(ask(Protocol.C_2_S_REQUEST_TOP64, { cup_type }), Protocol.S_2_C_REQUEST_TOP64)!.pos;
  const dare = (pos: number) =>
    read(ask(Protocol.C_2_S_DARE_CHALLENGER, { cup_type, pos }), Protocol.S_2_C_DARE_CHALLENGER)!;
  const bet = (pos: number) =>
    read(ask(Protocol.C_2_S_CHIP_MONEY, { cup_type, pos }), Protocol.S_2_C_CHIP_MONEY)!.ret;
  const draw = () =>
    read(
      ask(Protocol.C_2_S_GET_CHALLENGECUP_REWARD, { cup_type }),
      Protocol.S_2_C_GET_CHALLENGECUP_REWARD,
    )!;
  /** Lets time pass until the cup reaches a stage. */
  const until = (stage: Stage) => {
    // A step of 30 seconds is as long as the shortest phase, 0.5 * 3600 table seconds at sixty to
    // one, so no stage is stepped over. A stage that never came would keep this looping.
    while (enter().cc_type !== stage) vi.setSystemTime(Date.now() + HALF_HOUR);
  };
  const silver = () => player.goods.get(Kind.COIN);
  const join = () => ask(Protocol.C_2_S_JOIN_CHALLENGE_CUP, { cup_type });
  return { player, enter, join, seat, dare, bet, draw, until, silver };
}

test('a seat is won from a guard; who sits cannot dare another, and who has lost rests', () => {
  const { enter, seat, dare, player } = begin();
  // The open phase lasts 3 * 3600 = 10800 table seconds, which makes 180 real ones; -1 means that
  // the player has no seat.
  expect([enter().cc_type, enter().remain_apply_time, seat()]).toEqual([Stage.TOP_64, 180, -1]);
  // Seats run from 0 to 63. A dare outside them is refused without starting the rest, since
  // dare(63) below still gets its fight.
  expect([dare(64).ret, dare(-1).ret]).toEqual([CD_TIME_COOLING, CD_TIME_COOLING]);
  player.generals.splice(0, 99);
  expect([dare(63).ret, dare(0).ret, seat()]).toEqual([LOSE, CD_TIME_COOLING, -1]);
});

test('nobody fights for the seats that the cup of the nations gives', () => {
  const { player, enter, join, seat, until } = begin(CHALLENGE_NATION);
  until(Stage.TOP_64);
  join();
  const own = seat();
  expect(own).toBeGreaterThanOrEqual(0);
  player.generals.splice(0, 99);
  // With own = 10 this is 10.5 / 64, which a draw scaled to 64 seats and rounded down turns back
  // into 10.
  vi.spyOn(Math, 'random').mockReturnValue((own + 0.5) / 64);
  vi.setSystemTime(Date.now() + HALF_HOUR);
  enter();
  expect(seat()).toBe(own);
});

test('a bet takes its price once, before the fights, on somebody who is still in', () => {
  const { until, bet, silver, draw, player } = begin();
  const before = silver();
  expect(bet(0)).toBe(LOSE);
  until(Stage.TOP_8);
  expect([0, 1, 2, 3, 4, 5, 6, 7, 64, -1].map(bet).filter((ret) => ret === WIN).length).toBe(1);
  expect(silver()).toBe(before - BET_PRICE);
  until(Stage.TOP_4);
  const { ret, money } = draw();
  expect(silver()).toBe(before - BET_PRICE + (ret === WIN ? money : 0));
  expect(draw()).toMatchObject({ ret: LOSE, money: 0 });
  player.goods.add(Kind.COIN, -silver());
  // TOP_8 lies before TOP_4, so the cup has to end and begin anew before this returns.
  until(Stage.TOP_8);
  expect(Array.from({ length: 64 }, (_, pos) => bet(pos))).not.toContain(WIN);
});
