import { instantiate, type Node, type Point, type PrefabElement } from '@/engine';
import { FormationItem, type FormationSlot } from './FormationItem';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Distance of two places, and their number in a rank. */
const STEP = 112;
const RANK = 3;

/** Adds the nine places of an army round a node. Two that meet turn their front ranks, 1 to 3, to each other. */
export function addSlots(
  prefab: PrefabElement,
  parent: Node,
  side: 'left' | 'right',
  onTap?: () => void,
): FormationItem[] {
  return SLOTS.flatMap((slot) => {
    const node = instantiate(prefab);
    const { x, y } = placeOf(slot);
    node.setPosition(side === 'left' ? x : -x, y);
    parent.addChild(node);
    const item = node.getComponent(FormationItem);
    item?.init(slot, onTap);
    return item ?? [];
  });
}

/** Offset of a place from the middle one, in an army that faces right. */
function placeOf(slot: number): Point {
  const rank = Math.floor((slot - 1) / RANK) - 1;
  const file = ((slot - 1) % RANK) - 1;
  return { x: -rank * STEP, y: -file * STEP };
}

/** Shows who stands where. Of two who claim the same place, the first one is seen. */
export function showSlots(items: readonly FormationItem[], slots: readonly FormationSlot[]): void {
  for (const item of items) {
    item.refresh(slots.find(({ index }) => index === item.index));
  }
}
