/*
 * Builds one item for each group of functions in the static data, in the order given there.
 */
import { PopView } from '@/core/common/PopView';
import { addCopy, Layout, prefabRef } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { OpenLevelFuncItem } from './OpenLevelFuncItem';

/** Lists what opens at which level. */
export class OpenLevelFuncView extends PopView {
  _itemPrefab = prefabRef();

  override start(): void {
    super.start();
    const list = this.node.getComponentInChildren(Layout)?.node;
    for (const group of StaticData.instance.levelFunction.getLevelFunctions()) {
      const item = addCopy(list, this._itemPrefab, OpenLevelFuncItem);
      item.levelFuncObj = group;
      // Comes after the group is set, because it measures the lines which that setter creates.
      item.updateHeight();
    }
  }
}
