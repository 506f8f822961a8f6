import { Component } from '@/engine';

/** Pixels a second, and the ends of the road from the middle. */
const PACE = 26;
const END = 490;

/** Rolls along the road with its gold, again and again. */
export class TaxCart extends Component {
  override update(seconds: number): void {
    const { node } = this;
    node.x += PACE * seconds;
    if (node.x > END) {
      node.x = -END;
    }
  }
}
