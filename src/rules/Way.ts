import type { CityPath, CityPathPoint } from '@/static_data/CityPath';

/** Several roads as one line over the map. It is measured once, and then knows the place at each distance. */
export class Way {
  private readonly _points: readonly CityPathPoint[];
  /** Distance of each point from the start. */
  private readonly _distances: readonly number[];
  /** Whether one comes to each point by ship. */
  private readonly _waters: readonly boolean[];

  constructor(roads: readonly CityPath[]) {
    this._points = roads.flatMap(({ path }) => path);
    this._waters = roads.flatMap((road) => road.path.map((_, index) => road.isWaterTo(index)));
    let length = 0;
    this._distances = this._points.map(({ x, y }, index) => {
      const before = this._points[index - 1];
      length += before ? Math.hypot(x - before.x, y - before.y) : 0;
      return length;
    });
  }

  get length(): number {
    return this._distances.at(-1) ?? 0;
  }

  /** A way that leads nowhere has the middle of the map as its only place. */
  at(distance: number): CityPathPoint {
    const index = this._pieceAt(distance);
    const [from, to] = [this._points[index - 1], this._points[index]];
    if (!from || !to) {
      return from ?? { x: 0, y: 0 };
    }
    const [start, end] = [this._distances[index - 1], this._distances[index]];
    const part = end > start ? Math.min(1, Math.max(0, (distance - start) / (end - start))) : 0;
    return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
  }

  isWaterAt(distance: number): boolean {
    return this._waters[this._pieceAt(distance)] ?? false;
  }

  /** The point at which the piece ends on which the place lies. */
  private _pieceAt(distance: number): number {
    let index = 1;
    while (index < this._points.length - 1 && this._distances[index] < distance) {
      index++;
    }
    return index;
  }
}
