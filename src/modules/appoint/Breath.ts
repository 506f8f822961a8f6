import { Component, clock } from '@/engine';

const PERIOD_MS = 3600;
const DEPTH = 0.006;

/** Lets somebody breathe who stands on his node's anchor. */
export class Breath extends Component {
  override update(): void {
    const phase = (clock.now + this.node.toWorld().x * 3) / PERIOD_MS;
    this.node.scaleY = 1 + DEPTH * Math.sin(phase * 2 * Math.PI);
  }
}
