import type { MeasuredLine, Point } from '@/engine';
import type { Way } from '@/rules/Way';

/** Distance of troops from the middle of the road, so that opposite ones do not overlap. */
const ASIDE = 7;
/** Distance between the precalculated places of the lane. */
const STEP = 10;
/** Number of neighbours on each side that smooth a place. */
const SOFT = 3;

/** Right-hand lane of a road on the map. */
export class Lane implements MeasuredLine {
  readonly length: number;
  readonly places: readonly Point[];

  constructor(private readonly _way: Way) {
    this.length = _way.length;
    const count = this.length ? Math.ceil(this.length / STEP) + 1 : 0;
    const places = Array.from({ length: count }, (_, index) => beside(_way, index * STEP));
    this.places = places.map((place, index) => soften(place, places, index));
  }

  at(distance: number): Point {
    const { from, to, part } = this._pieceAt(distance);
    return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
  }

  leadsLeft(distance: number): boolean {
    const { from, to } = this._pieceAt(distance);
    return to.x < from.x;
  }

  isWaterAt(distance: number): boolean {
    return this._way.isWaterAt(distance);
  }

  private _pieceAt(distance: number): { from: Point; to: Point; part: number } {
    const last = this.places.length - 1;
    const index = Math.min(last - 1, Math.max(0, Math.floor(distance / STEP)));
    const part = Math.min(1, Math.max(0, distance / STEP - index));
    return { from: this.places[index], to: this.places[index + 1], part };
  }
}

function beside(way: Way, distance: number): Point {
  const { x, y } = way.at(distance);
  const [from, to] = [way.at(distance - STEP), way.at(distance + STEP)];
  const unit = ASIDE / (Math.hypot(to.x - from.x, to.y - from.y) || 1);
  return { x: x + (to.y - from.y) * unit, y: y - (to.x - from.x) * unit };
}

/** Rounds the road at a place by the average of its neighbours. */
function soften(place: Point, places: readonly Point[], index: number): Point {
  const near = places.slice(Math.max(0, index - SOFT), index + SOFT + 1);
  if (near.length <= 2 * SOFT) {
    return place;
  }
  const sum = near.reduce((one, other) => ({ x: one.x + other.x, y: one.y + other.y }));
  return { x: sum.x / near.length, y: sum.y / near.length };
}
