import { Component, clock } from '@/engine';

/** Speed in pixels a second, and the height at which a spark starts again. */
const SPEED = 20;
const HEIGHT = 340;

/** Raises and fades the children of its node, each from its own height. */
export class Sparks extends Component {
  override update(): void {
    const risen = (clock.now / 1000) * SPEED;
    this.node.children.forEach((spark, index) => {
      const height = (risen + index * 97) % HEIGHT;
      spark.y = height;
      spark.opacity = 255 * Math.sin((Math.PI * height) / HEIGHT);
    });
  }
}
