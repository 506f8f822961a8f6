import { ease, type Node, type Point, tween } from '@/engine';

const STEP = 0.11;
const HOP = 40;

/** Lets somebody leap from place to place, given in his parent's space. Then he is gone. */
export function hopAlong(person: Node, places: readonly Point[], onArrived: () => void): void {
  const way = tween(person);
  let from: Point = person.position;
  for (const { x, y } of places) {
    const top = Math.max(from.y, y) + HOP;
    const bends = [
      { x: from.x, y: top },
      { x, y: top },
      { x, y },
    ];
    way.bezier(STEP, bends, ease.linear);
    from = { x, y };
  }
  way.call(onArrived).to(STEP, { opacity: 0 }).start();
}
