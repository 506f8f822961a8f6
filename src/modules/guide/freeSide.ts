import type { View } from '@/core/common/View';
import { type Box, boxesOverlap, Label, type Node, RichText, screen } from '@/engine';
import { NewsPlace } from '@/theme';

/** Place beside a button, and the rotation that points at it. */
export interface Side {
  x: number;
  y: number;
  angle: number;
}

const ABOVE: Side = { x: 0, y: 1, angle: 0 };
const SIDES: readonly Side[] = [
  ABOVE,
  { x: 0, y: -1, angle: 180 },
  { x: -1, y: 0, angle: 90 },
  { x: 1, y: 0, angle: -90 },
];

/**
 * Side of a button where a hint of this size covers neither a text, such as its price, nor the
 * window's edge, and is not covered by the bar at the head.
 */
export function freeSide(target: Node, room: number): Side {
  const taken = boxesAround(target);
  const isFree = (side: Side) => {
    const box = boxBeside(target.worldBox, side, room);
    return isOnScreen(box) && !taken.some((other) => boxesOverlap(other, box));
  };
  return SIDES.find(isFree) ?? ABOVE;
}

/** The texts of the screen that the button belongs to, and its bars with news. */
function boxesAround(target: Node): Box[] {
  let top = target;
  for (let node: Node | null = target; node; node = node.parent) {
    top = node.getComponent<View>('View') ? node : top;
  }
  const texts = [...top.getComponentsInChildren(Label), ...top.getComponentsInChildren(RichText)]
    .filter(({ node, text }) => text !== '' && node.activeInScene)
    .map(({ node }) => node)
    .filter((node) => node !== target && !node.isBelow(target));
  const bars = top.getComponentsInChildren(NewsPlace).flatMap(({ node }) => node.parent ?? []);
  return [...texts, ...bars].map((node) => node.worldBox);
}

function boxBeside({ x, y, width, height }: Box, side: Side, room: number): Box {
  const middle = {
    x: x + width / 2 + (side.x * (width + room)) / 2,
    y: y + height / 2 + (side.y * (height + room)) / 2,
  };
  return { x: middle.x - room / 2, y: middle.y - room / 2, width: room, height: room };
}

function isOnScreen({ x, y, width, height }: Box): boolean {
  const window = screen.visibleSize;
  return x >= 0 && y >= 0 && x + width <= window.width && y + height <= window.height;
}
