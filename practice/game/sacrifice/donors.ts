import { OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { Dice } from '../../battle/Dice';
import type { Run } from '../activity/festivals';
import type { Player } from '../Player';
import { secondsSince } from '../time';

/** What a nation gives until the end without those who play, on average: its last chest needs them. */
const GIVEN = 1_700_000;
/** The nations outdo each other in rounds of so many seconds by the tables: two minutes of the player's. */
const ROUND = 7200;
const TURNS = 3;
/** In so many seconds by the tables the lords of the other nations have matched a gift: ten minutes of the player's. */
const ANSWER = 36_000;

/** Somebody who has given something. */
export interface Donor {
  readonly lord: Player;
  readonly points: number;
}

interface Gift {
  readonly run: number;
  readonly points: number;
  readonly at: number;
}

/** What those who play have given. */
const gifts = new WeakMap<Player, Gift[]>();

const giftsOf = (player: Player, { number }: Run): Gift[] =>
  (gifts.get(player) ?? []).filter(({ run }) => run === number);

export const givenBy = (player: Player, run: Run): number =>
  giftsOf(player, run).reduce((sum, { points }) => sum + points, 0);

export function give(player: Player, { number: run }: Run, points: number): void {
  const given = gifts.get(player) ?? [];
  gifts.set(player, [...given, { run, points, at: Date.now() }]);
}

/** The donors of a nation, whoever has given most first; lords are those whom nobody plays. */
export function donorsOf(
  country: number,
  run: Run,
  lords: readonly Player[],
  players: readonly Player[],
): Donor[] {
  const rich = lords.filter((lord) => isOf(lord, country) && lord.level >= OPEN_LIMIT_LV);
  const zeals = rich.map(({ id }) => new Dice(id + run.number * 1000).next() ** 2);
  const all = zeals.reduce((sum, zeal) => sum + zeal, 0);
  const total = GIVEN * fervourOf(country, run) + answerOf(country, run, players);
  const others = rich.map((lord, index) => ({
    lord,
    points: Math.floor((total * zeals[index]) / all),
  }));
  const playing = players
    .filter((player) => isOf(player, country))
    .map((lord) => ({ lord, points: givenBy(lord, run) }));
  return [...others, ...playing]
    .filter(({ points }) => points > 0)
    .sort((one, other) => other.points - one.points);
}

const isOf = ({ info }: Player, country: number): boolean => info.country_id === country;

/** What the lords of a nation add so that no other one runs away with the gifts of those who play. */
function answerOf(country: number, run: Run, players: readonly Player[]): number {
  const known = new Map([[country, 0]]);
  for (const player of players) {
    const nation = player.info.country_id;
    for (const { points, at } of giftsOf(player, run)) {
      const part = Math.min(1, secondsSince(at, Math.min(Date.now(), run.endTime * 1000)) / ANSWER);
      known.set(nation, (known.get(nation) ?? 0) + points * part);
    }
  }
  return Math.max(...known.values()) - (known.get(country) ?? 0);
}

/** How much a nation has given by now, about 1 at the end. In each round one after another comes to the altar. */
function fervourOf(country: number, { number, startTime, endTime }: Run): number {
  const rounds = secondsSince(startTime * 1000, endTime * 1000) / ROUND;
  const now = Math.min(rounds, secondsSince(startTime * 1000) / ROUND);
  const round = Math.floor(now);
  // At the end of each round chance says who is ahead, by no more than a round.
  const lead = (after: number) => new Dice((number * 1000 + after) * 10 + country).next();
  const [before, then] = [round > 0 ? lead(round) : 0, 1 + lead(round + 1)];
  const turn = (country + round) % TURNS;
  const part = Math.max(0, Math.min(1, TURNS * (now - round) - turn));
  return (round + before + (then - before) * part) / rounds;
}
