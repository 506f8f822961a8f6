import { clock, Picture } from '@/engine';

/** Frames of a blow with the hoe, followed by a pause. */
const BLOW = [0, 1, 2, 3, 4, 4, 4, 0, 0, 0, 0, 0, 0];
const MOMENT = 90;

/** Animated worker on a field, out of step with his neighbours. */
export class Tiller extends Picture {
  /** Milliseconds by which his animation starts later. */
  delay = 0;

  override update(): void {
    const moment = Math.floor((clock.now + this.delay) / MOMENT) % BLOW.length;
    this.path = `ui/scenes/lands/tiller/${BLOW[moment]}`;
  }
}
