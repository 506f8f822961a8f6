import type { CityPath } from '@/static_data/CityPath';
import { StaticData } from '@/static_data/StaticData';

/** The way of a troop over several cities. It is sent from each to the next one. */
export class Walk {
  private readonly _cityPaths: readonly CityPath[];

  constructor(
    from: number,
    readonly target: number,
  ) {
    this._cityPaths = StaticData.instance.redLandMap.getPath(from, target);
  }

  get isPossible(): boolean {
    return this._cityPaths.length > 0;
  }

  /** The next city on the way; 0 for a troop that has been taken off it. */
  nextAfter(cityId: number): number {
    return this._cityPaths.find(({ fromCity }) => fromCity.ident === cityId)?.toCity.ident ?? 0;
  }
}
