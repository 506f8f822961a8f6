/*
 * Plays the knight tower through its messages, on a clock that the tests move by hand. Most of the
 * action comes from other lords, who join, ride and strike while time passes, so the tests
 * alternate between requests and waiting. A helper brings the player into a fight with a full
 * team; the tests about joining and refusals begin without it.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { KnightTowerAttackResultEnum as State } from '@/core/enum/KnightTowerEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_KnightTowerTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import formations from '../formation/formations.feature';
import knightTower from './knightTower.feature';

/**
 * One object serves for several requests, as each handler reads only the fields it needs.
 */
const BOSS = { ident: 1, limit_level: 1, server_limit: 0, chaos_level: 200 };
const DRAGON = { ...BOSS, ident: 2, chaos_level: 320 };

// Only these two are faked, so promises and other timers work as usual.
beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] }));
afterEach(() => vi.useRealTimers());

/** Lets seconds pass, and returns the last messages. */
function wait(answers: ReadonlyMap<number, object>, seconds: number) {
  // The map goes on collecting while time passes, so messages sent during the wait can be read
  // from answers fetched before it.
  vi.advanceTimersByTime(seconds * 1000);
  return answers;
}

/** Starts a fight of a veteran account with a full team. */
function setOut(wish = BOSS) {
  const game = play([formations, knightTower], true);
  const { ask } = game;
  ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, wish);
  const answers = ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, wish);
  // The wait must come before the start, since a leader with too few members cannot set out.
  expect(wait(answers, 30).get(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO)).toMatchObject({
    player_data_ary: { length: 8 },
  });
  ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START, {});
  const ride = (channel: number) => ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, { channel });
  const strike = () => ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, {});
  const isOver = () => answers.has(Protocol.S_2_C_KNIGHT_TOWER_RESULT);
  return { ...game, answers, ride, strike, isOver };
}

test('other lords fill the team, ride and strike until the boss falls; only three victories a day are paid', () => {
  const { player, ask, answers, ride, strike, isOver } = setOut();
  const silver = () => player.goods.get(Kind.COIN);
  const gains: number[] = [];
  for (let fight = 0; fight < 4; fight++) {
    const before = silver();
    // The limit of 25 rides ends the loop even if the boss never falls, and the expectation below
    // then fails.
    for (let rides = 0; rides < 25 && !isOver(); rides++) {
      ride(1);
      wait(answers, 6.1);
      // The other lords may have beaten the boss during the wait.
      if (!isOver()) strike();
    }
    expect(answers.get(Protocol.S_2_C_KNIGHT_TOWER_RESULT)).toMatchObject({ state: State.WIN });
    gains.push(silver() - before);
    // The next round needs this request to clear the old result from the answers, or isOver would
    // stay true and the loop would not ride at all.
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, BOSS);
    wait(answers, 30);
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START, {});
  }
  // The fourth fight is won like the others, but brings no silver.
  expect(gains).toEqual([300_000, 300_000, 300_000, 0]);
});

test('a strike needs a ride; from the fourth on it costs gold, and none without gold', () => {
  const { player, ride, strike, ask } = setOut(DRAGON);
  // Without his generals the team needs more than four rides.
  player.generals.splice(0);
  // Asking for the fight's state resumes it, and the answer carries the number of strikes made so
  // far.
  const count = () =>
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO, {}).get(
      Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT,
    );
  const gold = () => player.goods.get(Kind.GOLD);
  strike();
  // The strike without a ride has not been counted.
  expect(count()).toMatchObject({ num: 0 });
  const prices: number[] = [];
  for (let rides = 0; rides < 4; rides++) {
    const before = gold();
    ride(2);
    // This second request only changes the channel of the ride under way, so the fourth round must
    // cost 5 in total and not 10.
    ride(3);
    prices.push(before - gold());
    vi.advanceTimersByTime(6000);
    strike();
  }
  expect(prices).toEqual([0, 0, 0, 5]);
  player.goods.add(Kind.GOLD, -gold());
  // The fifth ride would cost gold too. The refusal shows the player on channel 0, which means
  // that he has not set out.
  expect(ride(1).get(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE)).toMatchObject({
    knight_move_info_ary: [{ name: player.name, channel: 0 }],
  });
});

test('a lord who leads calls whoever has joined him to the fight', () => {
  const { ask } = play([formations, knightTower], true);
  const answers = ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, BOSS);
  const { battle_team_info_ary: teams } = answers.get(
    Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO,
  ) as Protocol_S2C_KnightTowerTeamInfo;
  // A team with a country limit could refuse the player.
  const open = teams.find(({ country_limit }) => country_limit === 0);
  // The listed row carries create_id but not the boss, which the request needs as well.
  if (open) ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN, { ...open, ident: BOSS.ident });
  expect(wait(answers, 30).has(Protocol.S_2_C_KNIGHT_TOWER_TEAM_START)).toBe(true);
});

test('nobody rides against a boss who is too strong for him, nor starts alone', () => {
  const { player, ask } = play([formations, knightTower], true);
  // The main city sets the player's level here; 99 is one short of what this boss asks for.
  player.buildings.set(BuildEnum.MAIN_CITY, 99);
  const refusal = ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, BOSS);
  expect([...refusal.keys()]).toEqual([Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE]);
  player.buildings.set(BuildEnum.MAIN_CITY, 100);
  ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, BOSS);
  // A single member is too few and there is no fight to resume, so no message comes at all.
  expect(ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START, {}).size).toBe(0);
});
