import { OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { sum } from '@/utils/sum';
import { Dice } from '../../battle/Dice';
import type { Run } from '../activity/festivals';
import type { Player } from '../Player';
import { secondsSince } from '../time';

/**
 * Average total that the simulated lords of a nation give until the end, enough for its last chest.
 */
const NATION_TOTAL = 1_700_000;
/** Seconds of the tables in one round of giving: two real minutes. */
const ROUND = 7200;
const TURNS = 3;
/** Seconds of the tables in which the other nations match a player's gift: ten real minutes. */
const MATCHING_TIME = 36_000;

/** A lord and the points that he has given. */
export interface Donor {
  readonly lord: Player;
  readonly points: number;
}

interface Gift {
  readonly run: number;
  readonly points: number;
  readonly at: number;
}

/** Gifts of the players. */
const gifts = new WeakMap<Player, Gift[]>();

const giftsOf = (player: Player, { number }: Run): Gift[] =>
  (gifts.get(player) ?? []).filter(({ run }) => run === number);

export const givenBy = (player: Player, run: Run): number =>
  giftsOf(player, run).reduce((sum, { points }) => sum + points, 0);

export function give(player: Player, { number: run }: Run, points: number): void {
  const given = gifts.get(player) ?? [];
  gifts.set(player, [...given, { run, points, at: Date.now() }]);
}

/** Donors of a nation, the greatest first; `lords` are the simulated ones. */
export function donorsOf(
  country: number,
  run: Run,
  lords: readonly Player[],
  players: readonly Player[],
): Donor[] {
  const donors = lords.filter((lord) => isOf(lord, country) && lord.level >= OPEN_LIMIT_LV);
  const weights = donors.map(({ id }) => new Dice(id + run.number * 1000).next() ** 2);
  const all = sum(weights);
  const total = NATION_TOTAL * shareGivenBy(country, run) + matchingPointsOf(country, run, players);
  const others = donors.map((lord, index) => ({
    lord,
    points: Math.floor((total * weights[index]) / all),
  }));
  const playing = players
    .filter((player) => isOf(player, country))
    .map((lord) => ({ lord, points: givenBy(lord, run) }));
  return [...others, ...playing]
    .filter(({ points }) => points > 0)
    .sort((one, other) => other.points - one.points);
}

const isOf = ({ info }: Player, country: number): boolean => info.country_id === country;

/** Points that a nation's simulated lords add to match the gifts of players in other nations. */
function matchingPointsOf(country: number, run: Run, players: readonly Player[]): number {
  const known = new Map([[country, 0]]);
  for (const player of players) {
    const nation = player.info.country_id;
    for (const { points, at } of giftsOf(player, run)) {
      const part = Math.min(
        1,
        secondsSince(at, Math.min(Date.now(), run.endTime * 1000)) / MATCHING_TIME,
      );
      known.set(nation, (known.get(nation) ?? 0) + points * part);
    }
  }
  return Math.max(...known.values()) - (known.get(country) ?? 0);
}

/**
 * Share of the total that a nation's simulated lords have given by now, about 1 at the end. The
 * nations give by turns in each round.
 */
function shareGivenBy(country: number, { number, startTime, endTime }: Run): number {
  const rounds = secondsSince(startTime * 1000, endTime * 1000) / ROUND;
  const now = Math.min(rounds, secondsSince(startTime * 1000) / ROUND);
  const round = Math.floor(now);
  // Random lead of the nation at the end of a round, less than one round.
  const lead = (after: number) => new Dice((number * 1000 + after) * 10 + country).next();
  const [before, then] = [round > 0 ? lead(round) : 0, 1 + lead(round + 1)];
  const turn = (country + round) % TURNS;
  const part = Math.max(0, Math.min(1, TURNS * (now - round) - turn));
  return (round + before + (then - before) * part) / rounds;
}
