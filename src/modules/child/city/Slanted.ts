import { Component } from '@/engine';

/** What hangs on a wall that runs away to the lower right follows it, and its letters stay upright. */
export class Slanted extends Component {
  override onLoad(): void {
    this.node.view.skew.set(0, Math.atan(0.5));
  }
}
