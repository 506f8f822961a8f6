import { type Node, type Point, screen } from '@/engine';

/** Puts a panel at the upper corner of its owner on the side, and to the side, where the screen has room. */
export function placeBeside(panel: Node, owner: Node): void {
  const { left, right, middle } = cornersOf(owner, panel);
  panel.position =
    putCorner(panel, right, { isRight: false }) ??
    putCorner(panel, left, { isRight: true }) ??
    middle;
}

/** Lets a panel cover its owner from the right edge; without room it stands at the height of a fixed point. */
export function placeInside(panel: Node, owner: Node, fallback: Point): void {
  const { right } = cornersOf(owner, panel);
  panel.position = putCorner(panel, right, { isRight: true }) ?? {
    x: fallback.x,
    y: fallback.y + panel.box.height * (panel.anchorY - 0.5),
  };
}

/** The upper corners and the anchor of the owner, in the space of the panel's layer. */
function cornersOf(owner: Node, panel: Node): Record<'left' | 'right' | 'middle', Point> {
  const middle = panel.parent?.toLocal(owner.toWorld()) ?? owner.toWorld();
  const { width, height } = owner.box;
  const top = middle.y + height * (1 - owner.anchorY);
  return {
    middle,
    left: { x: middle.x - width * owner.anchorX, y: top },
    right: { x: middle.x + width * (1 - owner.anchorX), y: top },
  };
}

/**
 * Position of a panel with a corner at the point, below it if possible, otherwise above; null
 * without room.
 */
function putCorner(panel: Node, point: Point, { isRight }: { isRight: boolean }): Point | null {
  const { width, height } = panel.box;
  const { anchorX, anchorY } = panel;
  const { width: windowWidth, height: windowHeight } = screen.visibleSize;
  const hasSide = isRight ? point.x - width > -windowWidth / 2 : point.x + width < windowWidth / 2;
  const hangs = point.y - height > -windowHeight / 2;
  const rises = point.y + height < windowHeight / 2;
  if (!hasSide || !(hangs || rises)) {
    return null;
  }
  return {
    x: isRight ? point.x - width * (1 - anchorX) : point.x + width * anchorX,
    y: hangs ? point.y - height * (1 - anchorY) : point.y + height * anchorY,
  };
}
