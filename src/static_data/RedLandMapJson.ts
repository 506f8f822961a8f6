import { NewWorldCfg } from '@/core/config/NewWorldCfg';
import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { CityPath, type CityPathPoint, type CityPathType } from './CityPath';
import { CityPoint } from './CityPoint';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

export interface RedLandCityRow {
  ident: number;
  name: string;
  /**
   * Position: in the file from the map's upper left corner, in the table from its centre with y
   * upwards.
   */
  x: number;
  y: number;
  /** The country that the city belongs to from the start, 0 for none. */
  country: number;
  icon: string;
  /** The wall's full defence. */
  defend: number;
  canAttack: number;
  /** A `NEW_WORLD_CITY_TYPE`. */
  cityType: number;
  repair: number;
  origin: number;
}

interface RoadRow {
  fromCity: number;
  toCity: number;
  Point?: CityPathPoint[];
  Line?: { pathType: CityPathType }[];
}

interface RedLandMap {
  Object: KeyedRows<RedLandCityRow>;
  Path: KeyedRows<RoadRow>;
}

/** The map of the new world: its cities, and the roads on which troops march. */
export class RedLandMapJson extends StaticDataInfo<RedLandMap> {
  static readonly FILE_NAME = 'RedLandMap';

  private readonly _cityMap = new Map<number, RedLandCityRow>();
  /** Cities at the end of a road. */
  private readonly _cityPoints = new Map<number, CityPoint>();
  /** Roads by name, each stored once in the file's direction. */
  private readonly _cityPaths = new Map<string, CityPath>();

  constructor(file: JsonFile) {
    super(file);
    for (const city of Object.values(this._data.Object)) {
      this._cityMap.set(city.ident, Object.assign(city, toMap(city)));
    }
    for (const road of Object.values(this._data.Path)) {
      this._addRoad(road);
    }
  }

  get cityMap(): ReadonlyMap<number, RedLandCityRow> {
    return this._cityMap;
  }

  getMapObjects(): KeyedRows<RedLandCityRow> {
    return this._data.Object;
  }

  getMapObjectById(cityId: number): RedLandCityRow | null {
    return rowOf(this._data.Object, cityId);
  }

  /** Empty for a city that is not on the map. */
  getCityName(cityId: number): string {
    return this.getMapObjectById(cityId)?.name ?? '';
  }

  /**
   * The roads from one city to another, none when there is no way.
   *
   * A march out of a country into another one passes through its own cities only. Servers walk the
   * same route, so the order of the search counts: a city that still waits for its turn is reached
   * from whichever neighbour had its turn last, even where that makes a detour.
   */
  getPath(sourceId: number, targetId: number): CityPath[] {
    const source = this._cityPoints.get(sourceId);
    const target = this._cityPoints.get(targetId);
    if (!source || !target || source === target) {
      return [];
    }

    const isFound = this._search(source, target);
    const route = isFound ? this._collectRoute(target) : [];
    for (const city of this._cityPoints.values()) {
      city.parent = undefined;
    }
    return route;
  }

  /** The cities up to a number of roads away, nearest first. */
  searchCity(cityId: number, range = 5): number[] {
    let ring = this.getRoundCitys(cityId);
    const found = new Set(ring);
    for (let left = range - 1; left >= 1; left--) {
      // A ring without its repeats finds the same cities in the same order.
      ring = [...new Set(ring.flatMap((city) => city.roundCity))];
      for (const city of ring) {
        found.add(city);
      }
    }
    return [...found].map((city) => city.ident);
  }

  /** The rings of neighbours around a city; those from the second on hold nearer cities too. */
  searchCityList(cityId: number, range = 5): number[][] {
    let ring = this.getRoundCitysId(cityId);
    if (!ring.length) {
      return [];
    }
    const rings = [ring];
    for (let left = range - 1; left >= 1; left--) {
      ring = [...new Set(ring.flatMap((id) => this.getRoundCitysId(id)))];
      rings.push(ring);
    }
    return rings;
  }

  getRoundCitys(cityId: number): readonly CityPoint[] {
    return this._cityPoints.get(cityId)?.roundCity ?? [];
  }

  getRoundCitysId(cityId: number): number[] {
    return this.getRoundCitys(cityId).map((city) => city.ident);
  }

  private _addRoad(road: RoadRow): void {
    const from = this._getCityPoint(road.fromCity);
    const to = this._getCityPoint(road.toCity);
    from.addRoundCity(to);
    to.addRoundCity(from);

    const path = new CityPath(from, to);
    for (const point of road.Point ?? []) {
      path.addPath(toMap(point));
    }
    for (const line of road.Line ?? []) {
      path.addPathType(line.pathType);
    }
    this._cityPaths.set(getRoadKey(from, to), path);
  }

  private _getCityPoint(cityId: number): CityPoint {
    const city = this._cityPoints.get(cityId) ?? new CityPoint(cityId);
    this._cityPoints.set(cityId, city);
    return city;
  }

  /** Links each city that it reaches to the one before it, until it reaches the target. */
  private _search(source: CityPoint, target: CityPoint): boolean {
    const ownCountry = this._getOnlyCountry(source, target);
    const closed = new Set<CityPoint>();
    const waiting = [source];
    for (const city of waiting) {
      closed.add(city);
      for (const next of city.roundCity) {
        const isAbroad = ownCountry > 0 && this._getCountry(next) !== ownCountry;
        if (isAbroad && next !== target) {
          closed.add(next);
        }
        if (closed.has(next)) {
          continue;
        }
        next.parent = city;
        if (next === target) {
          return true;
        }
        waiting.push(next);
      }
    }
    return false;
  }

  /** The country that a march may not leave on its way, 0 when it may go anywhere. */
  private _getOnlyCountry(source: CityPoint, target: CityPoint): number {
    const country = this._getCountry(source);
    return country === this._getCountry(target) ? 0 : country;
  }

  private _getCountry(city: CityPoint): number {
    return this._cityMap.get(city.ident)?.country ?? 0;
  }

  private _collectRoute(target: CityPoint): CityPath[] {
    const route: CityPath[] = [];
    for (let city = target; city.parent; city = city.parent) {
      route.unshift(this._getRoad(city.parent, city));
    }
    return route;
  }

  private _getRoad(from: CityPoint, to: CityPoint): CityPath {
    const road = this._cityPaths.get(getRoadKey(from, to));
    return road ?? this._cityPaths.get(getRoadKey(to, from))!.reverse();
  }
}

const getRoadKey = (from: CityPoint, to: CityPoint) => `${from.ident}to${to.ident}`;

/** Converts a point from the map's upper left corner to its centre, with y upwards. */
const toMap = ({ x, y }: CityPathPoint): CityPathPoint => ({
  x: x - NewWorldCfg.MAP_HALF_WIDTH,
  y: NewWorldCfg.MAP_HALF_HEIGHT - y,
});
