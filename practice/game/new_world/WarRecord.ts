import lastWar from './data/lastWar.json';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** What a country has to show for a war. */
class Tally {
  won = 0;
  lost = 0;
  /** Attacks on walls. */
  walls = 0;
  /** Cities that it has taken, and lost. */
  taken = 0;
  fallen = 0;
  /** What all its troops have done, and the cities that it has taken, in points. */
  battleScore = 0;
  /** The points of the cities that it has taken. */
  cityScore = 0;
}

const COUNTRIES = [1, 2, 3];
/** As many troops follow each warlord: what he does counts as often for his legion and his country. */
const FOLLOWERS = 6;
/** And as often count the points of a city for the country that takes it. */
const SPOILS = 20;

/** What comes of a war between the countries, while it is fought and until the next one. */
export class WarRecord {
  /** The last war before the server was started. */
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

  /** A country takes a city. */
  conquer(country: number, score: number): void {
    const tally = this.tallyOf(country);
    tally.taken++;
    tally.cityScore += score;
    tally.battleScore += SPOILS * score;
  }

  scoreOf(legion: Legion): number {
    return this._legions.get(legion) ?? 0;
  }

  /** The legions that have fought, the best ones first. */
  get legions(): Legion[] {
    return [...this._legions.keys()].sort((a, b) => this.scoreOf(b) - this.scoreOf(a));
  }

  /** The countries, the best one first. */
  get countries(): number[] {
    const scoreOf = (country: number) => this.tallyOf(country).battleScore;
    return COUNTRIES.toSorted((a, b) => scoreOf(b) - scoreOf(a));
  }
}
