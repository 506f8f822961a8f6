import { cloneNode, ease, type Node, type Point, tween } from '@/engine';

const FLIGHT = 0.3;
const ARRIVAL = 0.22;
const WAY = 120;

/** A dish flies to whom it is served, and the next one slides onto its place. */
export function serveDish(dish: Node, place: Point): void {
  const table = dish.parent;
  if (!table || !dish.activeInScene) {
    return;
  }
  const served = cloneNode(dish);
  served.position = dish.position;
  table.addChild(served);
  tween(served)
    .to(FLIGHT, { ...table.toLocal(place), scale: 0.3 }, ease.sineIn)
    .call(() => served.destroy())
    .start();
  const { x } = dish;
  Object.assign(dish, { x: x + WAY, opacity: 0 });
  tween(dish).delay(FLIGHT).to(ARRIVAL, { x, opacity: 255 }, ease.sineOut).start();
}
