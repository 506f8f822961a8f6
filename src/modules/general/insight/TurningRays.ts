import { Component } from '@/engine';

const DEGREES_A_SECOND = 4;

/** Rays that turn slowly behind somebody. */
export class TurningRays extends Component {
  override update(seconds: number): void {
    this.node.angle = (this.node.angle + DEGREES_A_SECOND * seconds) % 360;
  }
}
