import { Component } from '@/engine';

/** Letters on the wall of a city under siege follow it down to the right, and stay upright. */
export class AlongWall extends Component {
  override onLoad(): void {
    this.node.view.skew.set(0, Math.atan(0.78));
  }
}
