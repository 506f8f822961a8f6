/*
 * Plays the competition features together against a simulated clock. The helper enter logs a
 * player in and hands out the Competition that the features use, so a test can send requests as a
 * client and compare the answers with the state behind them. Time moves only when a test moves it,
 * mostly through reach, which goes forward second by second to a wanted phase.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CompetitionZone } from '@/network/protocol/ProtocolCompetition';
import { feature, type Service } from '../feature';
import formations from '../formation/formations.feature';
import { Competition } from './Competition';
import competition from './competition.feature';
import heroes from './competitionHeroes.feature';
import shop from './competitionPoints.feature';

const { First, Top32, Top16, Close } = CompetitionStatus;
const { READY, ROB, BATTLE } = RoundStage;

// Only Date and setTimeout are simulated; other timers stay real. Delayed actions therefore run
// when a test advances the time.
beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] }));
afterEach(() => vi.useRealTimers());

function enter() {
  let service: Service | undefined;
  // A feature that does nothing but keep the service it is given, which is the way to the
  // Competition of this game.
  const look = feature((_, seen) => {
    service = seen;
  });
  const game = play([formations, competition, heroes, shop, look], true);
  game.logIn();
  if (!service) throw new Error('nobody plays');
  const season = Competition.of(service);
  /** Lets time pass until a phase of a stage. */
  const reach = (status: CompetitionStatus, phase: RoundStage, round = 0) => {
    const isThere = () => {
      const { step } = season;
      return step.status === status && step.phase === phase && step.round >= round;
    };
    // Goes in steps of one second and calls live after each, so that no short phase is jumped
    // over. It gives up after 4000 simulated seconds, and the expectation below then shows the
    // step it got to.
    for (let second = 0; second < 4000 && !isThere(); second++) {
      vi.advanceTimersByTime(1000);
      season.live();
    }
    expect(season.step).toMatchObject({ status, phase });
  };
  // A copy, since pointsOf returns an object that later gains change in place.
  const points = () => ({ ...season.pointsOf(game.player) });
  return { ...game, season, reach, points };
}

test('whoever signs up in time fights his way on or out, and is paid for every match', () => {
  const { ask, season, reach, points, player } = enter();
  const signUp = () =>
    ask(Protocol.C_2_S_COMPETITION_SIGNUP, {}).get(Protocol.S_2_C_COMPETITION_SIGNUP_RES);
  // Refused, as signing up is not open yet at the start; the same request succeeds once First is
  // ready.
  expect(signUp()).toEqual({ res: 1 });
  reach(First, READY);
  expect(signUp()).toEqual({ res: 0 });
  const before = points();
  reach(Close, RoundStage.NONE);
  // Simulated lords have no lineUp, so the one contestant with it must be the player who signed
  // up.
  const own = season.bracketOf(CompetitionZone.HIGH)?.contestants.find((one) => one.lineUp);
  expect(own?.player).toBe(player);
  // Wins and losses count bouts, not matches.
  expect((own?.wins ?? 0) + (own?.losses ?? 0)).toBeGreaterThan(1);
  // A competition on one server follows each one between several.
  expect([points().integral > before.integral, points().point]).toEqual([true, before.point]);
});

test('whoever looks on is told of a new competition also after a long sleep of the server', () => {
  const { season } = enter();
  const tell = vi.fn();
  season.watch(tell);
  // Moves the clock by three hours without running timers, so the single live below has to catch
  // up on everything. The watcher must still be called just once.
  vi.setSystemTime(Date.now() + 3 * 3_600_000);
  season.live();
  expect([season.isSigningUp, tell.mock.calls.length]).toEqual([true, 1]);
});

test('each stage halves the players of a zone, down to one champion', () => {
  const { season, ask } = enter();
  const bracket = season.bracketOf(CompetitionZone.LOW);
  expect(bracket?.seats).toHaveLength(32);
  // No time has passed, yet the bracket is already decided: only the champion has no stage in
  // which he lost.
  expect(bracket?.contestants.filter(({ outIn }) => outIn === null)).toHaveLength(1);
  // The 32 seats go out in two messages of 16.
  const seats = ask(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR, { type1: CompetitionZone.LOW });
  expect(seats.get(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS)).toMatchObject({
    players: { length: 16 },
  });
});

test('a cheer is paid once a round, never while the battle runs, and pays when it was right', () => {
  const { ask, season, reach, points } = enter();
  reach(Top32, ROB, 1);
  // Makes the feature look at the high zone; the cheers below refer to the featured match of that
  // zone.
  ask(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR, { type1: CompetitionZone.HIGH });
  const match = season.bracketOf(CompetitionZone.HIGH)?.featured;
  const cheer = (side = match?.left) => {
    const before = points().integral;
    const answer = ask(Protocol.C_2_S_COMPETITION_CHEER, {
      accid: side?.player.id ?? 0,
      serverIDLen: 0,
      serverID: side?.serverId ?? '',
    }).get(Protocol.S_2_C_COMPETITION_CHEER_RES);
    return [answer, before - points().integral];
  };
  // Round 1 is free and sets bit 1. Repeating it changes nothing, and the opponent is refused with
  // 0 because the stage already has a favourite.
  expect([cheer(), cheer(), cheer(match?.right ?? undefined)]).toEqual([
    [{ status: 1 }, 0],
    [{ status: 1 }, 0],
    [{ status: 0 }, 0],
  ]);
  reach(Top32, BATTLE, 1);
  expect(cheer()).toEqual([{ status: 0 }, 0]);
  reach(Top32, ROB, 2);
  // Round 2 adds bit 2 to bit 1, which makes 3, and costs 75 points.
  expect(cheer()).toEqual([{ status: 3 }, 75]);
  const before = points().integral;
  reach(Top16, READY);
  // Called for its effect before the points are read; the bracket is not used.
  season.bracketOf(CompetitionZone.HIGH);
  expect(points().integral - before).toBe(match?.winner === match?.left ? 300 : 0);
});

test('goods and likes cost what they are said to cost, and no more than the player has', () => {
  const { ask, points, player } = enter();
  const buy = (ident: number, index: number) => {
    const before = points().integral;
    ask(Protocol.C_2_S_COMPETITION_POINTS_EXCHANGE, { ident, index });
    // What was really paid, so a refused purchase gives 0.
    return before - points().integral;
  };
  // Two available goods, one for champions only, and one that does not exist.
  expect([buy(1, 0), buy(200, 1), buy(200, 2), buy(1, 99)]).toEqual([60, 420, 0, 0]);
  const heroes = ask(Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHTID, {}).get(
    Protocol.S_2_C_COMPETITION_CHALLENGEINFOS,
  ) as { players: { accid: number; serverID: string }[] };
  expect(heroes.players).toHaveLength(16);
  // The price follows the number of golden likes already given: 50, 100, 200. The second like for
  // hero 0 and the one for the fourth hero are refused and cost nothing.
  const spent = [0, 0, 1, 2, 3].map((hero) => {
    const before = player.goods.get(REWARD_GOODS_TYPE.GOLD);
    const { accid, serverID } = heroes.players[hero];
    const like = { accid, serverID, serverIDLen: 0, useGold: 1 };
    ask(Protocol.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT, like);
    return before - player.goods.get(REWARD_GOODS_TYPE.GOLD);
  });
  expect(spent).toEqual([50, 0, 100, 200, 0]);
});
