import { type Node, stopTweens, tween } from '@/engine';

/** A number that has risen jumps, and settles. */
export function bounceNumber(number: Node): void {
  stopTweens(number);
  number.scale = 1.4;
  tween(number).to(0.14, { scale: 1 }).start();
}
