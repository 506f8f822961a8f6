/*
 * Fills a scrolling list with one item per package, taken from the given rows or, when these are
 * null or left out, from the default ones. An empty list is used as it is and shows nothing. Each
 * item looks after its own count and purchase.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { RechargeRow } from '@/login/channels/ChannelTypes';
import { RechargeItem } from './RechargeItem';
import { DEFAULT_ROWS } from './rechargeRows';

/** Sells packages of gold, several of one kind at once. */
export class RechargeView extends UIView {
  _itemPrefab = prefabRef();

  private _content = ref(Node, 'panel/svListView/view/content');

  override init(rows?: readonly RechargeRow[] | null): void {
    for (const row of rows ?? DEFAULT_ROWS) {
      const item = instantiate(this._itemPrefab);
      item.getComponent(RechargeItem)?.refresh(row);
      this._content.addChild(item);
    }
  }

  onClickClose(): void {
    this.disposeSelf();
  }
}
