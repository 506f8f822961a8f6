import { Component, clock } from '@/engine';

/** Height that sparks reach, and their speed in pixels a second. */
const SPARK_HEIGHT = 90;
const SPARK_SPEED = 40;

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
    const part = (this.ahead + (clock.now / 1000) * (SPARK_SPEED / SPARK_HEIGHT)) % 1;
    this.node.y = this._ground + part * SPARK_HEIGHT;
    this.node.opacity = 255 * Math.sin(part * Math.PI);
  }
}
