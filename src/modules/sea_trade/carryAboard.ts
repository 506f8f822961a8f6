import { cloneNode, ease, type Node, type Point, tween } from '@/engine';

/** Seconds from one hold to the next, and for the way over the side. */
const STEP = 0.14;
const CARRIED = 0.55;
const HEIGHT = 130;
const SMALL = 0.45;

/** Goods leave their crates and land on deck, a place of the screen. */
export function carryAboard(wares: readonly Node[], deck: Point, layer: Node): void {
  for (const [hold, ware] of wares.entries()) {
    const copy = cloneNode(ware);
    copy.position = layer.toLocal(ware.toWorld());
    layer.addChild(copy);
    const { x, y } = copy.position;
    const end = layer.toLocal(deck);
    const top = Math.max(y, end.y) + HEIGHT;
    tween(copy)
      .delay(hold * STEP)
      .parallel(
        tween(copy).bezier(CARRIED, [{ x, y: top }, { x: end.x, y: top }, end], ease.sineInOut),
        tween(copy).to(CARRIED, { scale: SMALL }),
      )
      .call(() => copy.destroy())
      .start();
  }
}
