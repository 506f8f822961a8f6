import { Component, clock, distance, type Point } from '@/engine';
import { inLand, WAYS } from './places';

/** Speed in pixels a second. */
const CART_SPEED = 14;
/** Distances in which a cart appears, and vanishes in the gate. */
const FADE = 60;

/** A cart on its way to the gate, again and again. */
export class Cart extends Component {
  /** Index of its way, and its start as a share of that. */
  way = 0;
  head = 0;

  private _places: Point[] = [];
  private _length = 0;

  override onLoad(): void {
    this._places = WAYS[this.way].map(inLand);
    this._length = this._places
      .slice(1)
      .reduce((sum, place, index) => sum + distance(this._places[index], place), 0);
  }

  override update(): void {
    const passed = (this.head * this._length + (clock.now / 1000) * CART_SPEED) % this._length;
    const { node } = this;
    node.opacity = 255 * Math.min(1, passed / FADE, (this._length - passed) / FADE);
    this._stand(passed);
  }

  private _stand(passed: number): void {
    let left = passed;
    for (const [index, to] of this._places.slice(1).entries()) {
      const from = this._places[index];
      const length = distance(from, to);
      if (left <= length) {
        const share = left / length;
        const scale = Math.abs(this.node.scaleY);
        this.node.scaleX = to.x < from.x ? -scale : scale;
        this.node.setPosition(from.x + share * (to.x - from.x), from.y + share * (to.y - from.y));
        return;
      }
      left -= length;
    }
  }
}
