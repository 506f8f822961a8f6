import { OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { Dice } from '../../battle/Dice';
import type { Run } from '../activity/festivals';
import type { Player } from '../Player';
import { secondsSince } from '../time';

/** What a nation gives until the end without those who play, on average. */
const GIVEN = 2_000_000;
/** The nations outdo each other in rounds of so many seconds by the tables: two minutes of the player's. */
const ROUND = 7200;
const TURNS = 3;

/** Somebody who has given something. */
export interface Donor {
  readonly lord: Player;
  readonly points: number;
}

/** What those who play have given, by the run of the event. */
const gifts = new WeakMap<Player, Map<number, number>>();

export const givenBy = (player: Player, { number }: Run): number =>
  gifts.get(player)?.get(number) ?? 0;

export function give(player: Player, run: Run, points: number): void {
  const given = gifts.get(player) ?? new Map<number, number>();
  gifts.set(player, given.set(run.number, givenBy(player, run) + points));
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
  const total = GIVEN * fervourOf(country, run);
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
