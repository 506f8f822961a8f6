import { Component, clock } from '@/engine';

type Place = readonly [x: number, y: number];

/**
 * Moves its node from one place to another, over and over. The clock alone says where it is, so that the city has
 * gone on when the player comes back to it.
 */
export class Passage extends Component {
  from: Place = [0, 0];
  to: Place = [0, 0];
  /** Pixels a second. */
  speed = 10;
  /** Turns round at the end in place of starting anew. */
  returns = false;
  /** Share of the way that is done at the start. */
  begun = 0;

  private _seconds = 1;
  private _width = 1;

  override onLoad(): void {
    const [[x, y], [toX, toY]] = [this.from, this.to];
    this._seconds = Math.hypot(toX - x, toY - y) / this.speed;
    this._width = this.node.scaleX;
  }

  override update(): void {
    const { node, from, to } = this;
    const ways = clock.now / 1000 / this._seconds + this.begun;
    const isBack = this.returns && Math.floor(ways) % 2 === 1;
    const passed = isBack ? 1 - (ways % 1) : ways % 1;
    node.setPosition(from[0] + (to[0] - from[0]) * passed, from[1] + (to[1] - from[1]) * passed);
    const width = isBack ? -this._width : this._width;
    if (width !== node.scaleX) {
      node.scaleX = width;
    }
  }
}
