import { Component } from '@/engine';

/** Lets light turn slowly, so many degrees a second. */
export class Turning extends Component {
  speed = 3;

  override update(seconds: number): void {
    this.node.angle += this.speed * seconds;
  }
}
