import { type Box, Layout, type Node, type Point, type ScrollView } from '@/engine';

interface Margin {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

/** Hides what a list has scrolled out of view, a margin around it included. It keeps its place and costs no drawing. */
export function showInView(
  { node, content }: ScrollView,
  { left = 0, right = 0, top = 0, bottom = 0 }: Margin,
): void {
  if (!content) {
    return;
  }
  content.getComponent(Layout)?.settle();
  const { x, y } = node.parent?.toWorld(node.box) ?? node.box;
  const view = {
    x: x - left,
    y: y - bottom,
    width: left + node.width + right,
    height: bottom + node.height + top,
  };
  const inside = mapBox(view, (corner) => content.toLocal(corner));
  for (const child of content.children) {
    if (isFar(child, inside) || !isSeen(child, inside)) {
      child.opacity = 0;
    } else if (child.opacity === 0) {
      child.opacity = 255;
    }
  }
}

/** Whether a node lies farther outside than its own size. */
function isFar({ box }: Node, inside: Box): boolean {
  const reach = Math.max(box.width, box.height);
  const around = {
    x: box.x - reach,
    y: box.y - reach,
    width: box.width + 2 * reach,
    height: box.height + 2 * reach,
  };
  return reach > 0 && !overlap(around, inside);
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
