import { Component, clock } from '@/engine';

/** How far sparks rise, and pixels in a second. */
const REACH = 90;
const PACE = 40;

/** Sparks over a fire: they rise, fade, and begin again from below. */
export class Embers extends Component {
  /** Where they begin, as a part of their way: two swarms that share it never fade together. */
  ahead = 0;

  private _ground = 0;

  override onLoad(): void {
    this._ground = this.node.y;
  }

  override update(): void {
    const part = (this.ahead + (clock.now / 1000) * (PACE / REACH)) % 1;
    this.node.y = this._ground + part * REACH;
    this.node.opacity = 255 * Math.sin(part * Math.PI);
  }
}
