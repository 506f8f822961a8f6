import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, type Point, ScrollView, screen } from '@/engine';

/**
 * Place of a node's middle on the page. `way` is its path on an open screen, or the end of it. Of
 * several nodes with that path, such as rows of a list, the first one that can be touched counts;
 * if there is none, the list scrolls.
 */
export function placeOf(view: string, way: string): Point {
  const root = UIManager.instance.getView(ViewModule[view as keyof typeof ViewModule])?.node;
  const nodes = root ? findAll(root, way) : [];
  const node = nodes.find(canBeTouched) ?? nodes[0];
  if (!node) {
    throw new Error(`The screen ${view} shows no "${way}"`);
  }
  if (!canBeTouched(node)) {
    scrollTo(node);
  }
  const stage = screen.canvas?.parentElement;
  const turn = new DOMMatrix(stage ? getComputedStyle(stage).transform : '');
  const { x, y } = turn.transformPoint(screen.toPage(node.toWorld(node.middle)));
  return { x, y };
}

/** Active nodes whose path ends like this. */
export function findAll(node: Node, way: string, above = ''): Node[] {
  const path = `${above}/${node.name}`;
  const below = node.children.filter((child) => child.active);
  const found = below.flatMap((child) => findAll(child, way, path));
  return path.endsWith(`/${way}`) ? [node, ...found] : found;
}

/** Whether a finger on it reaches the node, or the button that it belongs to. */
function canBeTouched(node: Node): boolean {
  let owner: Node | null = node;
  while (owner && !owner.hears('touch-end')) {
    owner = owner.parent;
  }
  const [target] = screen.input.targetsAt(node.toWorld(node.middle), 'touch').slice(-1);
  return owner !== null && (target === owner || target?.isBelow(owner) === true);
}

/** Brings it to the middle of the lists in which it lies. */
function scrollTo(node: Node): void {
  for (let { parent } = node; parent; { parent } = parent) {
    const list = parent.getComponent(ScrollView);
    const content = list?.content;
    if (list && content?.parent) {
      const { width, height } = content.parent;
      const place = content.toLocal(node.toWorld(node.middle));
      list.scrollToOffset({
        x: place.x + content.width * content.anchorX - width / 2,
        y: content.height * (1 - content.anchorY) - place.y - height / 2,
      });
    }
  }
}
