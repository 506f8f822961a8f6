import { ease, type Node, stopTweens, tween } from '@/engine';

const HEIGHT = 30;

/** Sets a thing down on the table: it comes from above. */
export function lowerOntoTable(thing: Node): void {
  const { x, y } = thing;
  stopTweens(thing);
  thing.setPosition(x, y + HEIGHT);
  tween(thing).to(0.18, { y }, ease.sineOut).start();
}
