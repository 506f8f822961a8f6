import { Component, clock } from '@/engine';

/** Forwards and back takes so many times as long as up and down. */
const SLOWER = 5;

/** Lets what floats rise and sink where it lies; no two ships do so together. */
export class Swell extends Component {
  reach = 3;
  seconds = 3;
  /** How far it sails forwards and falls back again. */
  drift = 0;

  private _begun = 0;
  private _shift = { x: 0, y: 0 };

  override onEnable(): void {
    this._begun = this.node.toWorld().x / 97;
  }

  override update(): void {
    const { node, _shift: before } = this;
    const phase = (clock.now / 1000 / this.seconds + this._begun) * 2 * Math.PI;
    const shift = { x: this.drift * Math.sin(phase / SLOWER), y: this.reach * Math.sin(phase) };
    node.setPosition(node.x + shift.x - before.x, node.y + shift.y - before.y);
    this._shift = shift;
  }
}
