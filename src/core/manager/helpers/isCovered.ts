import { ScaleDrag } from '@/core/common/ScaleDrag';
import { type Node, screen } from '@/engine';

/** Whether another screen lies over a button of this one or, if no button is meant, over its middle. */
export function isCovered(view: Node, button: Node | null): boolean {
  const { width, height } = screen.visibleSize;
  const isFixed = button !== null && !isOnMap(button);
  const box = isFixed ? button.worldBox : { x: 0, y: 0, width, height };
  const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const hit = screen.input.targetsAt(middle, 'touch').at(-1);
  return hit !== undefined && hit !== view && !hit.isBelow(view);
}

/** Whether a button stands on a map, which can move it to the middle of the window. */
function isOnMap(button: Node): boolean {
  for (let node: Node | null = button; node; node = node.parent) {
    if (node.getComponent(ScaleDrag)) {
      return true;
    }
  }
  return false;
}
