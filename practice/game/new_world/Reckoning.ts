import type { City } from './City';

/** Owner and row of a city. */
export type Holding = Pick<City, 'country' | 'row'>;

const COUNTRIES = [1, 2, 3];

/** Results of a season, kept when the cities are reset. */
export class Reckoning {
  readonly holdings: readonly Holding[];

  constructor(
    readonly season: string,
    cities: Iterable<City>,
    /** Best legion of the last war. */
    readonly legion: string,
  ) {
    this.holdings = [...cities].map(({ country, row }) => ({ country, row }));
  }

  /** Countries with the number of their cities, the largest first. */
  get countries(): { country: number; count: number }[] {
    const countOf = (wanted: number) =>
      this.holdings.filter(({ country }) => country === wanted).length;
    return COUNTRIES.map((country) => ({ country, count: countOf(country) })).sort(
      (one, other) => other.count - one.count,
    );
  }
}
