import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { DispatchRewardItem } from '@/network/protocol/ProtocolCommand';
import { CommandMaterialItem } from '../CommandMaterialItem';

/** What comes back from a force that begins anew. */
export class CommandResetRewardPopView extends UIView {
  _itemPrefab = prefabRef();

  private _layout = ref(Node, 'container/layout');

  override init(items: readonly DispatchRewardItem[]): void {
    this._layout.destroyChildren();
    for (const item of items) {
      const cell = instantiate(this._itemPrefab);
      this._layout.addChild(cell);
      cell.getComponent(CommandMaterialItem)?.initItem(item);
    }
  }
}
