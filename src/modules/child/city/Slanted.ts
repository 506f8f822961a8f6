import { Component } from '@/engine';

/** Places the characters of a text along a slanted wall, each upright. */
export class Slanted extends Component {
  override onLoad(): void {
    this.node.view.skew.set(0, Math.atan(0.5));
  }
}
