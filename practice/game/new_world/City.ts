import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** A city of the new world, and who holds it. */
export class City {
  country: number;
  /** What is left of its wall. */
  defence: number;
  /** Until then nobody can attack it, in milliseconds since 1970. */
  protectedUntil = 0;
  /** What the legions of its country have done for it, in points: together they are its score. */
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

  /** Divides its points among the legions of its country, by what their warlords have done for it. */
  share(score: number, merits: ReadonlyMap<Warlord, number>): void {
    this.shares.clear();
    const parts = new Map<Legion, number>();
    for (const [{ legion }, merit] of merits) {
      if (legion?.country === this.country) parts.set(legion, (parts.get(legion) ?? 0) + merit);
    }
    let left = score;
    let sum = [...parts.values()].reduce((total, part) => total + part, 0);
    for (const [legion, part] of parts) {
      const share = Math.round((left * part) / sum);
      this.shares.set(legion, share);
      left -= share;
      sum -= part;
    }
  }
}

/** The capitals are the first cities of their countries. */
export const capitalOf = (country: number): number => 100 * country + 1;
