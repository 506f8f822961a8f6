import { cloneNode, type Ease, type Node, tween } from '@/engine';

const SECONDS = 0.4;

/** Lets a copy of a head fly to the middle of the strip of those who serve the player. */
export function flyToStrip(head: Node, strip: Node): void {
  const layer = strip.parent;
  const button = head.find('btn');
  if (!layer || !button) {
    return;
  }
  const flying = cloneNode(button);
  flying.position = layer.toLocal(button.toWorld());
  layer.addChild(flying);
  tween(flying)
    .to(SECONDS, { x: strip.x, y: strip.y }, quartOut)
    .to(SECONDS / 2, { opacity: 0, scale: 1.2 })
    .call(() => flying.destroy())
    .start();
}

const quartOut: Ease = (share) => 1 - (1 - share) ** 4;
