import { Component, clock } from '@/engine';

/** Distance from the middle at which things leave on one side and return on the other. */
const EDGE = 930;
/** Milliseconds of one rise and fall on the waves. */
const WAVE = 4200;

/**
 * Moves its node over the landscape. The clock alone says where it is, so that the next screen goes on where this
 * one stops.
 */
export class Traffic extends Component {
  /** Pixels a second, to the right. */
  speed = 0;
  /** Height of the movement on the waves. */
  waves = 0;

  private _startX = 0;
  private _startY = 0;

  override onLoad(): void {
    this._startX = this.node.x;
    this._startY = this.node.y;
  }

  override update(): void {
    const { node, _startX: x, _startY: y } = this;
    const way = x + EDGE + (this.speed * clock.now) / 1000;
    node.x = (((way % (2 * EDGE)) + 2 * EDGE) % (2 * EDGE)) - EDGE;
    const wave = Math.sin((clock.now / WAVE) * 2 * Math.PI + x);
    node.y = y + this.waves * wave;
    node.angle = this.waves * 0.4 * Math.cos((clock.now / WAVE) * 2 * Math.PI + x);
  }
}
