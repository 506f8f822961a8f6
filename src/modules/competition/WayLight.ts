import { Component, clock } from '@/engine';

/** Milliseconds in which the light runs once along the player's way. */
const PERIOD = 2400;

/** A light that runs along one piece of the player's way through the bracket. */
export class WayLight extends Component {
  /** The way to its turn, to its end, and down to it. */
  turn = 0;
  across = 0;
  down = 0;
  /** The part of the time in which the light is on this piece. */
  from = 0;
  to = 1;

  override update(): void {
    const share = ((clock.now % PERIOD) / PERIOD - this.from) / (this.to - this.from);
    const isHere = share >= 0 && share <= 1;
    this.node.opacity = isHere ? 255 : 0;
    if (isHere) {
      const passed = share * (this.across + this.down);
      const lowered = Math.min(this.down, Math.max(0, passed - this.turn));
      this.node.setPosition(passed - lowered, -lowered);
    }
  }
}
