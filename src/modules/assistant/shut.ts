import type { Toggle } from '@/engine';
import { INK } from '@/theme';

/** A choice that the player doesn't have now: it stays as it is, with grey words. */
export function shut(toggle: Toggle): void {
  toggle.interactable = false;
  const label = toggle.node.find('label');
  if (label) {
    label.color = INK.dim;
  }
}
