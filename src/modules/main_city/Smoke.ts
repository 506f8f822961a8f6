import { Component, clock } from '@/engine';

/** Milliseconds from the roof until a puff is gone, and how high it gets. */
const LIFE = 5200;
const HEIGHT = 46;
const DRIFT = 14;
const SIZE = 0.16;

/** Lets the puffs below its node rise one after another, grow and fade. */
export class Smoke extends Component {
  override update(): void {
    const puffs = this.node.children;
    puffs.forEach((puff, index) => {
      const age = (clock.now / LIFE + index / puffs.length) % 1;
      puff.setPosition(DRIFT * age * age, HEIGHT * age);
      puff.scale = SIZE * (0.45 + age);
      puff.opacity = 190 * Math.sin(Math.PI * Math.min(1, age * 1.1));
    });
  }
}
