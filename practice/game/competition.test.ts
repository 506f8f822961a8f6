/*
 * Tests the competitions by playing through them on a fake clock. The helper enter starts a game
 * and returns its season together with reach, which lets time pass until a wanted phase; the tests
 * then send requests and compare answers, brackets and points. Passing time moves the season's
 * steps, while bracketOf plays the matches up to the present step.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CompetitionZone } from '@/network/protocol/ProtocolCompetition';
import { play } from '../../test/playFeatures';
import { Competition } from './competition/Competition';
import { feature, type Service } from './feature';
import competition from './features/competition';
import formations from './features/formations';

const { First, Top32, Top16, Close } = CompetitionStatus;
const { READY, ROB, BATTLE } = RoundStage;

beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] }));
afterEach(() => vi.useRealTimers());

/**
 * The extra feature only hands out its service. Competition.of finds the season by the lords of
 * that service, so the tests watch the same season as the game.
 */
function enter() {
  let service: Service | undefined;
  const look = feature((_, seen) => {
    service = seen;
  });
  const game = play([formations, competition, look], true);
  game.logIn();
  if (!service) throw new Error('nobody plays');
  const season = Competition.of(service);
  /** Lets time pass until a phase of a stage. */
  const reach = (status: CompetitionStatus, phase: RoundStage, round = 0) => {
    const isThere = () => {
      const { step } = season;
      return step.status === status && step.phase === phase && step.round >= round;
    };
    // The limit of 4000 seconds makes a phase that never comes fail in the check below instead of
    // looping forever.
    for (let second = 0; second < 4000 && !isThere(); second++) {
      vi.advanceTimersByTime(1000);
      season.live();
    }
    expect(season.step).toMatchObject({ status, phase });
  };
  // Returns a copy, because pointsOf gives the stored object, which later payments change.
  const points = () => ({ ...season.pointsOf(game.player) });
  return { ...game, season, reach, points };
}

test('whoever signs up in time fights his way on or out, and is paid for every match', () => {
  const { ask, season, reach, points, player } = enter();
  const signUp = () =>
    ask(Protocol.C_2_S_COMPETITION_SIGNUP, {}).get(Protocol.S_2_C_COMPETITION_SIGNUP_RES);
  // A game starts after the end of a competition, so nobody can sign up until the next one begins.
  expect(signUp()).toEqual({ res: 0 });
  reach(First, READY);
  expect(signUp()).toEqual({ res: 1 });
  const before = points();
  reach(Close, RoundStage.NONE);
  const own = season.bracketOf(CompetitionZone.HIGH)?.contestants.find((one) => one.lineUp);
  expect(own?.player).toBe(player);
  expect((own?.wins ?? 0) + (own?.losses ?? 0)).toBeGreaterThan(1);
  // The second competition is one between servers.
  expect([points().point > before.point, points().integral]).toEqual([true, before.integral]);
});

test('each stage halves the players of a zone, down to one champion', () => {
  const { season, ask } = enter();
  // No time has to pass: the competition that is over at the start is played here in full.
  const bracket = season.bracketOf(CompetitionZone.LOW);
  expect(bracket?.seats).toHaveLength(32);
  // Whoever is beaten out gets the stage in outIn, so only the champion still has null.
  expect(bracket?.contestants.filter(({ outIn }) => outIn === null)).toHaveLength(1);
  const seats = ask(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR, { type1: CompetitionZone.LOW });
  expect(seats.get(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS)).toMatchObject({
    players: { length: 16 },
  });
});

test('a cheer is paid once a round, never while the battle runs, and pays when it was right', () => {
  const { ask, season, reach, points } = enter();
  reach(Top32, ROB, 1);
  ask(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR, { type1: CompetitionZone.HIGH });
  // Kept in a variable because the next stage chooses another featured match, while the last check
  // needs this one.
  const match = season.bracketOf(CompetitionZone.HIGH)?.featured;
  const cheer = (side = match?.left) => {
    const before = points().point;
    const answer = ask(Protocol.C_2_S_COMPETITION_CHEER, {
      accid: side?.player.id ?? 0,
      serverIDLen: 0,
      serverID: side?.serverId ?? '',
    }).get(Protocol.S_2_C_COMPETITION_CHEER_RES);
    return [answer, before - points().point];
  };
  expect([cheer(), cheer(), cheer(match?.right ?? undefined)]).toEqual([
    [{ status: 1 }, 0],
    [{ status: 1 }, 0],
    [{ status: 0 }, 0],
  ]);
  reach(Top32, BATTLE, 1);
  expect(cheer()).toEqual([{ status: 0 }, 0]);
  reach(Top32, ROB, 2);
  expect(cheer()).toEqual([{ status: 3 }, 150]);
  // Taken after the cheers, so that their price does not enter the difference.
  const before = points().point;
  reach(Top16, READY);
  // Called for its effect: it brings the matches up to date, and a match that ends pays for the
  // right cheers.
  season.bracketOf(CompetitionZone.HIGH);
  expect(points().point - before).toBe(match?.winner === match?.left ? 300 : 0);
});
