import { Component } from '@/engine';

/** Speed in pixels a second, and both ends of the road from the middle. */
const CART_SPEED = 26;
const END = 490;

/** Cart with gold that rolls along the road again and again. */
export class TaxCart extends Component {
  override update(seconds: number): void {
    const { node } = this;
    node.x += CART_SPEED * seconds;
    if (node.x > END) {
      node.x = -END;
    }
  }
}
