import { Component, clock } from '@/engine';

/** Lets what floats rise and sink where it lies; no two ships do so together. */
export class Swell extends Component {
  reach = 3;
  seconds = 3;

  private _begun = 0;
  private _shift = 0;

  override onEnable(): void {
    this._begun = this.node.toWorld().x / 97;
  }

  override update(): void {
    const { node, reach, seconds } = this;
    const turns = clock.now / 1000 / seconds + this._begun;
    const shift = reach * Math.sin(turns * 2 * Math.PI);
    node.y += shift - this._shift;
    this._shift = shift;
  }
}
