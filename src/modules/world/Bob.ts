import { Component, clock } from '@/engine';

const PERIOD_MS = 1000;
const REACH = 6;

/** Lets a sign go up and down over what it points at. */
export class Bob extends Component {
  private _rest = 0;

  override onLoad(): void {
    this._rest = this.node.y;
  }

  override update(): void {
    this.node.y = this._rest + REACH * Math.sin((clock.now / PERIOD_MS) * Math.PI * 2);
  }
}
