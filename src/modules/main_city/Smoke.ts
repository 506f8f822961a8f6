import { Component, clock } from '@/engine';

/** Lets the puffs below its node rise one after another, grow and fade. */
export class Smoke extends Component {
  /** Milliseconds until a puff is gone, and how high it gets. */
  life = 5200;
  height = 46;
  drift = 14;
  size = 0.16;

  override update(): void {
    const { life, height, drift, size } = this;
    const puffs = this.node.children;
    puffs.forEach((puff, index) => {
      const age = (clock.now / life + index / puffs.length) % 1;
      puff.setPosition(drift * age * age, height * age);
      puff.scale = size * (0.45 + age);
      puff.opacity = 190 * Math.sin(Math.PI * Math.min(1, age * 1.1));
    });
  }
}
