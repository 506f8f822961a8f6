import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import { sum } from '@/utils/sum';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** A city of the new world with its owners. */
export class City {
  country: number;
  /** Remaining strength of the wall. */
  defence: number;
  /** End of its protection from attacks, in milliseconds since 1970. */
  protectedUntil = 0;
  /** Points of its country's legions in the city; their sum is the city's score. */
  readonly shares = new Map<Legion, number>();

  constructor(readonly row: RedLandCityRow) {
    this.country = row.country;
    this.defence = row.defend;
  }

  get id(): number {
    return this.row.ident;
  }

  get name(): string {
    return this.row.name;
  }

  /** Divides the city's points among its country's legions, by the merits of their warlords. */
  share(score: number, merits: ReadonlyMap<Warlord, number>): void {
    this.shares.clear();
    const parts = new Map<Legion, number>();
    for (const [{ legion }, merit] of merits) {
      if (legion?.country === this.country) parts.set(legion, (parts.get(legion) ?? 0) + merit);
    }
    let left = score;
    let whole = sum(parts.values());
    for (const [legion, part] of parts) {
      const share = Math.round((left * part) / whole);
      this.shares.set(legion, share);
      left -= share;
      whole -= part;
    }
  }
}

/** Id of a country's capital, its first city. */
export const capitalOf = (country: number): number => 100 * country + 1;
