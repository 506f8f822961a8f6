import { ease, type Node, type Point, tween } from '@/engine';

/** Seconds to the end of the road, and the size there. */
export const WAY = 1.4;
const FAR = 0.3;

/** Moves a node along a road into the distance, where it gets smaller. */
export function takeRoad(node: Node, [fork, end]: readonly Point[]): void {
  const size = node.scaleY;
  const middle = size * (1 + FAR) * 0.5;
  const side = end.x < fork.x ? -1 : 1;
  tween(node)
    .to(WAY / 2, { ...fork, scaleX: middle, scaleY: middle }, ease.sineIn)
    .call(() => {
      node.scaleX = side * node.scaleY;
    })
    .to(WAY / 2, { ...end, scaleX: side * size * FAR, scaleY: size * FAR }, ease.sineOut)
    .start();
}
