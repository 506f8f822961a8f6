import { clock, Picture } from '@/engine';

/** Moments of a blow, and then he looks at what he has done. */
const BLOW = [0, 1, 2, 3, 4, 4, 4, 0, 0, 0, 0, 0, 0];
const MOMENT = 90;

/** A small man who tills his field, never in step with his neighbour. */
export class Tiller extends Picture {
  /** Milliseconds by which he is behind the others. */
  delay = 0;

  override update(): void {
    const moment = Math.floor((clock.now + this.delay) / MOMENT) % BLOW.length;
    this.path = `ui/scenes/lands/tiller/${BLOW[moment]}`;
  }
}
