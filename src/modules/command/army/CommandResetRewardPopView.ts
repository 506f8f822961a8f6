/*
 * Lists the materials handed in, one copy of the item prefab for each.
 */
import { UIView } from '@/core/common/UIView';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { DispatchRewardItem } from '@/network/protocol/ProtocolCommand';
import { CommandMaterialItem } from '../CommandMaterialItem';

/** Returns for a force that is reset. */
export class CommandResetRewardPopView extends UIView {
  _itemPrefab = prefabRef();

  private _layout = ref(Node, 'container/layout');

  override init(items: readonly DispatchRewardItem[]): void {
    // Clears the layout first, so that the new items do not line up behind those already in it.
    this._layout.destroyChildren();
    for (const item of items) {
      addCopy(this._layout, this._itemPrefab, CommandMaterialItem).initItem(item);
    }
  }
}
