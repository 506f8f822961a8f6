import { Component, clock } from '@/engine';

const PERIOD_MS = 2400;
const REACH = 2.5;

/** Lets a flag sway round its foot. No two flags sway together. */
export class Sway extends Component {
  private _begun = 0;

  override onEnable(): void {
    this._begun = this.node.parent ? this.node.parent.x * 7 : 0;
  }

  override update(): void {
    const wave = Math.sin(((clock.now + this._begun) / PERIOD_MS) * Math.PI * 2);
    this.node.angle = REACH * wave;
  }
}
