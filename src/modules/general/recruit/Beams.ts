import { Component } from '@/engine';

const DEGREES_A_SECOND = 2;

/** The beams of a low sun, which turn slowly. */
export class Beams extends Component {
  override update(seconds: number): void {
    this.node.angle += DEGREES_A_SECOND * seconds;
  }
}
