import { Component, clock } from '@/engine';

const PERIOD_MS = 1200;

/** Lets a glow swell and fade for as long as it is seen. */
export class Pulse extends Component {
  override update(): void {
    const wave = Math.sin((clock.now / PERIOD_MS) * Math.PI * 2);
    this.node.opacity = 204 + 51 * wave;
  }
}
