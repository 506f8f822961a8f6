import type { PointerInput, ScrollView } from '@/engine';

/** Keeps a list still while a finger drags something out of it. */
export function scrollOnlyInside(list: ScrollView): void {
  const { node } = list;
  node.on('touch-move', ({ location }: PointerInput) => {
    list.vertical = node.contains(node.toLocal(location));
  });
  const letScroll = () => {
    list.vertical = true;
  };
  node.on('touch-end', letScroll);
  node.on('touch-cancel', letScroll);
}
