import { UIItem } from '@/core/common/UIItem';
import type { CityPathPoint } from '@/static_data/CityPath';
import { informOf } from '@/utils/inform';

/** Rotation of an arrow that shows its help, in degrees. */
const ASKED = -116;

/** Arrow on a road of the new world; a tap shows what it means. */
export class PathArrowItem extends UIItem {
  text = '';

  private _point: CityPathPoint = { x: 0, y: 0 };

  get point(): CityPathPoint {
    return this._point;
  }

  override init(point: CityPathPoint): void {
    this._point = point;
    this.node.setPosition(point.x, point.y);
  }

  /** Rotates towards the next point of the road, and returns the angle in whole degrees. */
  setAngleByNext(next: CityPathPoint): number {
    const { x, y } = this._point;
    const angle = Math.floor((Math.atan2(next.y - y, next.x - x) * 180) / Math.PI);
    this.setAngle(angle);
    return angle;
  }

  setAngle(angle: number): void {
    this.node.angle = angle;
  }

  onClick(): void {
    informOf(this.text);
    this.setAngle(ASKED);
  }
}
