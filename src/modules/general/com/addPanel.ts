import type { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { instantiate, type Node, type PrefabElement } from '@/engine';
import { GeneralInfoUI } from './GeneralInfoUI';
import { GeneralListPanel } from './GeneralListPanel';

/** Adds a panel to a tab of the generals' window. The strip of heads and who is described beside it share a list. */
export function addPanel(prefab: PrefabElement, place: Node, list: HEAD_MODULE_TYPE): void {
  const panel = instantiate(prefab);
  place.addChild(panel);
  const part = panel.getComponent(GeneralListPanel) ?? panel.getComponent(GeneralInfoUI);
  if (part) {
    part.moduleType = list;
  }
}
