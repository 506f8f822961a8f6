import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import type { Legion } from './Legion';

/** A city of the new world, and who holds it. */
export class City {
  country: number;
  /** What is left of its wall. */
  defence: number;
  /** The moment until which nobody can attack it. */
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
}
