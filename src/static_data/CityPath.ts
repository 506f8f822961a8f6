import type { CityPoint } from './CityPoint';

export enum CityPathType {
  LAND,
  WATER,
}

/** A point of a road, from the centre of the map with y upwards. */
export interface CityPathPoint {
  readonly x: number;
  readonly y: number;
}

/** A road as it is drawn and walked from one city to a neighbour. */
export class CityPath {
  readonly path: CityPathPoint[] = [];
  /** The kind of each piece of the road. */
  readonly pathType: CityPathType[] = [];

  constructor(
    readonly fromCity: CityPoint,
    readonly toCity: CityPoint,
  ) {}

  addPath(point: CityPathPoint): void {
    this.path.push(point);
  }

  addPathType(type: CityPathType): void {
    this.pathType.push(type);
  }

  /** Whether one comes to a point of it by ship. */
  isWaterTo(point: number): boolean {
    return this.pathType[point - 1] === CityPathType.WATER;
  }

  /** The way back, as a road of its own. */
  reverse(): CityPath {
    const back = new CityPath(this.toCity, this.fromCity);
    back.path.push(...this.path.toReversed());
    back.pathType.push(...this.pathType.toReversed());
    return back;
  }
}
