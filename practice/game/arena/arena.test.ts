/*
 * Plays the arena through its messages, together with the features for generals and formations
 * that supply the fighters. Each test logs a player in, sends requests and checks the answers
 * along with the player's gold. The clock stands still unless a test moves it, so rests, days and
 * the simulated fights that fall due depend on the test alone.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_C2S_AthleticsChallengePlayer,
  type Protocol_S2C_AthleticsChangePlayer,
  type Protocol_S2C_AthleticsViewReward,
  type Protocol_S2C_LoadAthleticsInfo,
} from '@/network/protocol/ProtocolAthletics';
import { MAX_CHALLENGE_TIMES, priceOfChallenge } from '@/rules/arena';
import formations from '../formation/formations.feature';
import { makeGeneral } from '../general/generals';
import generals from '../general/generals.feature';
import { placesOf } from '../places';
import arena from './arena.feature';

/** Milliseconds of a day on this server, and of the pause after a challenge. */
const DAY = 1_440_000;
const REST = 10_000;

beforeEach(() => {
  // Only Date is replaced, which is what the ladder and the arena read; real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.setSystemTime(100 * DAY);
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Logs a player in and adds shortcuts to the stage. A veteran, the default, starts with former
 * fights in his log and one waiting reward; a newcomer has neither and starts at the end of the
 * ladder.
 */
function enterArena(isVeteran = true) {
  const stage = play([generals, formations, arena], isVeteran);
  const { ask, player } = stage;
  stage.logIn();
  const enter = () =>
    ask(Protocol.C_2_S_ENTER_ATHLETICS, {}).get(
      Protocol.S_2_C_ENTER_ATHLETICS,
    ) as Protocol_S2C_LoadAthleticsInfo;
  const challenge = (acc_id: number) =>
    ask(
      Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
      Object.assign(new Protocol_C2S_AthleticsChallengePlayer(), { acc_id }),
    );
  const gold = () => player.goods.get(Kind.GOLD);
  return { ...stage, enter, challenge, gold };
}

test('the chosen duellist stays chosen when his id changes, until he is gone', () => {
  const { ask, player, enter } = enterArena();
  const general = player.generals.at(-1)!;
  const champion = enter().fight_general_id;
  ask(Protocol.C_2_S_ATHLETICS_SAVE, { general_id: general.id });
  expect(enter().fight_general_id).toBe(general.id);
  // The choice has to follow the general himself: a stored id would no longer be found after this
  // change.
  general.id = 9999;
  expect(enter().fight_general_id).toBe(9999);
  // Removes the same general that at(-1) returned, so the arena falls back to the champion.
  player.generals.pop();
  expect(enter().fight_general_id).toBe(champion);
  ask(Protocol.C_2_S_ATHLETICS_SAVE, { general_id: 0 });
  expect(enter().fight_general_id).toBe(0);
});

test('a victory takes the rank of the beaten one; who has moved meanwhile is not fought', () => {
  const { enter, challenge, lords } = enterArena();
  const before = enter();
  expect(before.challangers).toHaveLength(3);
  expect(before.challangers.every(({ rank }) => rank < before.rank)).toBe(true);
  const [nearest, , farthest] = before.challangers;
  // The rival's generals are weakened before the challenge, so that the victory does not hang on
  // the figures the lords happen to have.
  for (const general of lords().find(({ id }) => id === nearest.id.acc_id)!.generals) {
    Object.assign(general, { leader: 1, attack: 1, mental: 1, max_soldiers: 1 });
  }
  expect(challenge(nearest.id.acc_id).get(Protocol.S_2_C_ATHLETICS_BATTLE_DATA)).toMatchObject({
    rank: nearest.rank,
    battle: { rank_flow: before.rank - nearest.rank, player_result: 1 },
  });
  expect(enter()).toMatchObject({ challenge_times: 1, rank: nearest.rank });

  // Without this step the rest would refuse the next challenge first, and the answer would be the
  // whole arena instead of new rivals.
  vi.advanceTimersByTime(REST);
  // The raised id matches none of the offered rivals, which leads to the same answer as a rival
  // who has moved.
  const gone = challenge(farthest.id.acc_id + 10_000);
  const { challangers } = gone.get(
    Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER,
  ) as Protocol_S2C_AthleticsChangePlayer;
  expect(challangers).toHaveLength(3);
  expect(gone.has(Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER)).toBe(false);
  expect(enter().challenge_times).toBe(1);
});

test('even with hardly drilled generals a newcomer wins his first two challenges close above him', () => {
  const { player, lords, enter, challenge } = enterArena(false);
  const ids = lords()[0]
    .generals.slice(0, 4)
    .map(({ id }) => id);
  // Replaces the contents but keeps the array, so whoever already holds it sees the new generals.
  player.generals.splice(0, Number.POSITIVE_INFINITY, ...ids.map((id) => makeGeneral(id, 3)));
  // Pairs each place with the id of a general, since the formation stores its generals by place.
  const seats = placesOf(player.defaultFormation, 10).map((place, index) => [place, ids[index]]);
  player.formations.set(player.defaultFormation, {
    level: 1,
    generals: new Map(seats as [number, number][]),
  });
  for (let used = 0; used < 2; used++) {
    const { rank, challangers } = enter();
    const [nearest] = challangers;
    // The nearest rival is drawn from at most three ranks above the player, so the distance is 1,
    // 2 or 3.
    expect(rank - nearest.rank).toBeLessThan(4);
    expect(challenge(nearest.id.acc_id).get(Protocol.S_2_C_ATHLETICS_BATTLE_DATA)).toMatchObject({
      rank: nearest.rank,
    });
    vi.advanceTimersByTime(REST);
  }
});

test('challenges, their purchase and the rest between them cost what they should', () => {
  const { enter, challenge, ask, gold } = enterArena();
  const buy = () => ask(Protocol.C_2_S_ATHLETICS_BUY_TIMES, {});
  const start = gold();
  // No challenge has been used yet, so a purchase is refused and its message is missing from the
  // answers.
  expect(buy().has(Protocol.S_2_C_ATHLETICS_BUY_TIMES)).toBe(false);
  for (let used = 1; used <= MAX_CHALLENGE_TIMES; used++) {
    // Entering before each challenge gives valid rivals, even if simulated fights have moved the
    // ranks since the last one.
    challenge(enter().challangers[0].id.acc_id);
    // A second challenge has to wait.
    challenge(enter().challangers[0].id.acc_id);
    expect(enter().challenge_times).toBe(used);
    vi.advanceTimersByTime(REST);
  }
  // The challenges themselves are free; only purchases and shortened rests cost gold.
  expect(gold()).toBe(start);
  buy();
  expect([gold(), enter().challenge_times]).toEqual([
    start - priceOfChallenge(0),
    MAX_CHALLENGE_TIMES - 1,
  ]);
  // The last round of the loop has already waited out its rest, so the bought challenge can be
  // fought at once. It starts a new rest, which the next request shortens for one gold.
  challenge(enter().challangers[0].id.acc_id);
  const rested = ask(Protocol.C_2_S_ATHLETICS_COOL_DOWN, {});
  expect(rested.get(Protocol.S_2_C_ATHLETICS_COOL_DOWN)).toEqual({ cd_time: 0 });
  expect(gold()).toBe(start - priceOfChallenge(0) - 1);
  // No rest is left now, so the same request must cost nothing.
  ask(Protocol.C_2_S_ATHLETICS_COOL_DOWN, {});
  expect(gold()).toBe(start - priceOfChallenge(0) - 1);
});

test('each evening brings one reward more, which is given once', () => {
  const { ask, gold } = enterArena();
  const waiting = (): { reward: number[][] }[] => {
    const answer = ask(Protocol.C_2_S_ATHLETICS_VIEW_REWARD, {}).get(
      Protocol.S_2_C_ATHLETICS_VIEW_REWARD,
    ) as Protocol_S2C_AthleticsViewReward;
    return JSON.parse(answer.reward);
  };
  // This reward comes from the login of a veteran, not from an evening.
  expect(waiting()).toHaveLength(1);
  vi.advanceTimersByTime(DAY);
  // Viewing the rewards does not settle the day, but asking for the server time does.
  ask(Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME, {});
  // Notes the gold of both rewards before they are drawn, to compare their sum with the player's
  // gain.
  const prizes = waiting().map(({ reward }) => reward.find(([kind]) => kind === Kind.GOLD)![1]);
  expect(prizes).toHaveLength(2);
  const before = gold();
  const draw = () =>
    ask(Protocol.C_2_S_ATHLETICS_DRAW_REWARD, {}).get(Protocol.S_2_C_ATHLETICS_DRAW_REWARD);
  // Two rewards wait, so the third draw finds an empty queue and must not pay again.
  expect([draw(), draw(), draw()]).toEqual([{ res: 1 }, { res: 1 }, { res: 0 }]);
  expect(gold()).toBe(before + prizes[0] + prizes[1]);
});
