import type { CityPath } from '@/static_data/CityPath';
import { StaticData } from '@/static_data/StaticData';

/** Way of a troop over several cities, one march at a time. */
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

  /** Next city on the way; 0 if the troop has left it. */
  nextAfter(cityId: number): number {
    return this._cityPaths.find(({ fromCity }) => fromCity.ident === cityId)?.toCity.ident ?? 0;
  }
}
