import type { City } from './City';

/** Who holds a city. */
export type Holding = Pick<City, 'country' | 'row'>;

const COUNTRIES = [1, 2, 3];

/** What a season has come to, kept when its cities go back to those who held them at first. */
export class Reckoning {
  readonly holdings: readonly Holding[];

  constructor(
    readonly season: string,
    cities: Iterable<City>,
    /** The legion that was best in the last war. */
    readonly legion: string,
  ) {
    this.holdings = [...cities].map(({ country, row }) => ({ country, row }));
  }

  /** The countries with the number of their cities, the largest one first. */
  get countries(): { country: number; count: number }[] {
    const countOf = (wanted: number) =>
      this.holdings.filter(({ country }) => country === wanted).length;
    return COUNTRIES.map((country) => ({ country, count: countOf(country) })).sort(
      (one, other) => other.count - one.count,
    );
  }
}
