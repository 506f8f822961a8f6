import type { Toggle } from '@/engine';
import { INK } from '@/theme';

/** A choice that the player doesn't have: off, and its words are grey. */
export function shut(toggle: Toggle | undefined): void {
  if (!toggle) {
    return;
  }
  toggle.setSilently(false);
  toggle.interactable = false;
  const label = toggle.node.find('label');
  if (label) {
    label.color = INK.dim;
  }
}
