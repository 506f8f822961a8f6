import type { Box, Node, Point } from '@/engine';

/** Hides the children of a list that lie outside a box on the screen. They keep their place and cost no drawing. */
export function showWithin(content: Node, box: Box): void {
  const inside = mapBox(box, (corner) => content.toLocal(corner));
  for (const child of content.children) {
    if (!isSeen(child, inside)) {
      child.opacity = 0;
    } else if (child.opacity === 0) {
      child.opacity = 255;
    }
  }
}

/** Whether a node, or something below it, reaches into a box of its parent's space. */
function isSeen(node: Node, box: Box): boolean {
  if (overlap(node.box, box)) {
    return true;
  }
  const inside = mapBox(box, (corner) => node.fromParent(corner));
  return node.children.some((child) => child.active && isSeen(child, inside));
}

function overlap(a: Box, b: Box): boolean {
  return (
    a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height
  );
}

function mapBox(box: Box, map: (corner: Point) => Point): Box {
  const a = map(box);
  const b = map({ x: box.x + box.width, y: box.y + box.height });
  return {
    x: Math.min(a.x, b.x),
    y: Math.min(a.y, b.y),
    width: Math.abs(a.x - b.x),
    height: Math.abs(a.y - b.y),
  };
}
