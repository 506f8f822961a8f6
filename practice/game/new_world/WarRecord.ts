import lastWar from './data/lastWar.json';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** A country's results in a war. */
class Tally {
  won = 0;
  lost = 0;
  /** Number of attacks on walls. */
  walls = 0;
  /** Number of conquered and of lost cities. */
  taken = 0;
  fallen = 0;
  /** Points of all its troops, including those for conquered cities. */
  battleScore = 0;
  /** Points for conquered cities. */
  cityScore = 0;
}

const COUNTRIES = [1, 2, 3];
/**
 * Number of troops that each warlord stands for; his points count as often for his legion and
 * country.
 */
const FOLLOWERS = 6;
/** Factor of a conquered city's points for its country. */
const CITY_FACTOR = 20;

/** Results of the present war, or else the last one. */
export class WarRecord {
  /** Results of the last war before the server's start. */
  static former(legions: readonly Legion[]): WarRecord {
    const record = new WarRecord();
    for (const { country, won, lost, walls, taken, fallen, battleScore, cityScore } of lastWar) {
      const tally = { won, lost, walls, taken, fallen, battleScore, cityScore };
      Object.assign(record.tallyOf(country), tally);
    }
    for (const legion of legions) record._legions.set(legion, legion.row?.score ?? 0);
    return record;
  }

  private readonly _tallies = COUNTRIES.map(() => new Tally());
  private readonly _legions = new Map<Legion, number>();

  tallyOf(country: number): Tally {
    return this._tallies[country - 1];
  }

  credit({ country, legion }: Warlord, points: number): void {
    this.tallyOf(country).battleScore += FOLLOWERS * points;
    if (legion) this._legions.set(legion, this.scoreOf(legion) + FOLLOWERS * points);
  }

  /** Adds a conquered city to a country's results. */
  conquer(country: number, score: number): void {
    const tally = this.tallyOf(country);
    tally.taken++;
    tally.cityScore += score;
    tally.battleScore += CITY_FACTOR * score;
  }

  scoreOf(legion: Legion): number {
    return this._legions.get(legion) ?? 0;
  }

  /** Legions that have fought, the best first. */
  get legions(): Legion[] {
    return [...this._legions.keys()].sort((a, b) => this.scoreOf(b) - this.scoreOf(a));
  }

  /** Countries, the best first. */
  get countries(): number[] {
    const scoreOf = (country: number) => this.tallyOf(country).battleScore;
    return COUNTRIES.toSorted((a, b) => scoreOf(b) - scoreOf(a));
  }
}
