import { Component, clock } from '@/engine';

const PERIOD_MS = 2400;
const DEGREES = 3;

/** Lets what hangs from its node's anchor sway in the draught. */
export class Sway extends Component {
  override update(): void {
    const phase = clock.now / PERIOD_MS + this.node.siblingIndex * 0.3;
    this.node.angle = DEGREES * Math.sin(phase * 2 * Math.PI);
  }
}
