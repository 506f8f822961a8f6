import { Component, clock } from '@/engine';

/** Pixels a second, and how high a spark gets before it begins anew. */
const SPEED = 20;
const HEIGHT = 340;

/** Lets the children of its node rise and fade, each from its own height. */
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
