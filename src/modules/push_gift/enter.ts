import { type Ease, type Node, stopTweens, type Targets, tween } from '@/engine';

type Move = readonly [seconds: number, targets: Targets, easing?: Ease];

/**
 * Animates the entrance of a page's part: from a start state, after a delay in seconds, move by
 * move.
 */
export function enter(node: Node, start: Targets, delay: number, ...moves: readonly Move[]): void {
  stopTweens(node);
  Object.assign(node, start);
  const entrance = tween(node).delay(delay);
  for (const move of moves) {
    entrance.to(...move);
  }
  entrance.start();
}
