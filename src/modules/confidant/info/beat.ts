/*
 * Swells a node by 15 percent and back within a quarter of a second.
 */
import { ease, type Node, stopTweens, tween } from '@/engine';

const BEAT = 'beat';

/** Plays one heartbeat. */
export function beat(heart: Node): void {
  // The tag limits the stop to an earlier beat, sparing other tweens.
  stopTweens(heart, BEAT);
  heart.scale = 1;
  tween(heart)
    .to(0.1, { scale: 1.15 }, ease.sineOut)
    .to(0.15, { scale: 1 }, ease.sineIn)
    .tag(BEAT)
    .start();
}
