import { Component, clock } from '@/engine';

const PERIOD_MS = 3600;
const HEIGHT = 6;

/** Lets what is precious hang in the air. */
export class Hover extends Component {
  private _y = 0;

  override onLoad(): void {
    this._y = this.node.y;
  }

  override update(): void {
    this.node.y = this._y + HEIGHT * Math.sin((clock.now / PERIOD_MS) * 2 * Math.PI);
  }
}
