import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import type { Node } from '@/engine';
import type { EnchantEffectRow } from '@/static_data/EnchantJson';
import { getText } from '@/utils/getText';

/**
 * Attributes from refining: one or two, alone or beside the offer that can replace the unlocked
 * one. Each of the four cases has its own node.
 */
export class RefineAttributes extends UIItem {
  show(item: EquipmentData, effects: ReadonlyMap<number, EnchantEffectRow>): void {
    const { attrId1, attrId2, attrType1, attrType2, replaceId, replaceType, lockAttr } = item;
    const [first, second, offered] = [attrId1, attrId2, replaceId].map(
      (id) => effects.get(id)?.name ?? getText('equip.refine.4'),
    );
    const isOffered = Number(replaceType !== 0);
    const kind = attrType2 === 0 ? 'single' : 'double';
    const shown = attrType1 === 0 ? '' : `${kind}Node${isOffered}`;
    for (const node of this.node.children) {
      node.active = node.name === shown;
      if (!node.active) {
        continue;
      }
      if (shown === 'doubleNode1') {
        showChange(node, lockAttr === 1, [first, second, offered]);
      } else {
        writeText(node, 'lb0', first);
        writeText(node, 'lb1', kind === 'double' ? second : offered);
        setLock(node.find('sp0'), lockAttr === 1);
        setLock(node.find('sp1'), lockAttr === 2);
      }
    }
  }
}

/** The locked attribute keeps its place; the other one stands beside what is offered for it. */
function showChange(parent: Node, isFirstLocked: boolean, names: readonly string[]): void {
  const [first, second, offered] = names;
  const [kept, changed] = isFirstLocked ? ['node0', 'node2'] : ['node1', 'node3'];
  for (const node of parent.children) {
    node.active = node.name === kept || node.name === changed;
    writeText(node, 'lb', isFirstLocked ? first : second);
    writeText(node, 'lb0', isFirstLocked ? second : first);
    writeText(node, 'lb1', offered);
    setLock(node.find('sp'), node.name === kept);
  }
}

function setLock(icon: Node | null, isLocked: boolean): void {
  for (const state of icon?.children ?? []) {
    state.active = (state.name === 'lock') === isLocked;
  }
}
