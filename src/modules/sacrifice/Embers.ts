import { Component, clock } from '@/engine';

/** Height that sparks reach, and their speed in pixels a second. */
const REACH = 90;
const PACE = 40;

/** Sparks that rise from a fire, fade, and start again. */
export class Embers extends Component {
  /**
   * Start of the sparks as a share of their way; two swarms with different values never fade
   * together.
   */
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
