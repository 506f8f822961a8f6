import { Component, clock } from '@/engine';

const LIFE_MS = 2000;
const HEIGHT = 20;

/** Lets the wisps below its node rise one after another and fade. */
export class Steam extends Component {
  override update(): void {
    const { children: wisps } = this.node;
    wisps.forEach((wisp, index) => {
      const age = (clock.now / LIFE_MS + index / wisps.length) % 1;
      wisp.y = HEIGHT * age;
      wisp.opacity = 255 * Math.sin(Math.PI * age);
    });
  }
}
