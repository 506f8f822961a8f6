// Fingers for tests: everything happens in the one scene, on `screen`, without a window.
import { clock, type Node, type Point, screen } from '@/engine';

/** Middle of a node on the screen. */
export function middleOf(node: Node): Point {
  return node.toWorld(node.middle);
}

/** A short tap on the middle of a node, or on the given place. */
export function tap(target: Node | Point): void {
  const place = 'isValid' in target ? middleOf(target) : target;
  screen.input.touchStart(0, place);
  screen.input.touchEnd(0, place);
}

/** A finger goes down and moves on, a frame for each place; it stays down until the function given back is called. */
export function drag(...places: Point[]): () => void {
  screen.input.touchStart(0, places[0]);
  for (const place of places.slice(1)) {
    clock.tick();
    screen.input.touchMove(0, place);
  }
  return () => screen.input.touchEnd(0, places[places.length - 1]);
}
