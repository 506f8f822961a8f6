import { Label, type Node } from '@/engine';
import type { MedalEffect } from '@/static_data/MedalEffect';
import { INK } from '@/theme';
import { isPercent, shortNameOf, valueTextOf } from './sealTexts';

const PERCENT_GREEN = 0x00ff6c;

/** Fills the rows "node0" to "node3" with what a seal gives, and hides those that are left over. */
export function showEffects(
  rows: Node,
  effects: readonly MedalEffect[],
  textOf: (effect: MedalEffect) => string = valueTextOf,
): void {
  for (const [index, row] of rows.children.entries()) {
    const effect = effects[index];
    row.active = effect !== undefined;
    const [name, value] = row.getComponentsInChildren(Label);
    if (effect && name && value) {
      name.text = shortNameOf(effect);
      value.text = textOf(effect);
      value.node.color = isPercent(effect.effectType) ? PERCENT_GREEN : INK.cream;
    }
  }
}
