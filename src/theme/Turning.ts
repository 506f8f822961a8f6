import { Component } from '@/engine';

/** Rotates a light slowly, by a number of degrees a second. */
export class Turning extends Component {
  speed = 3;

  override update(seconds: number): void {
    this.node.angle += this.speed * seconds;
  }
}
