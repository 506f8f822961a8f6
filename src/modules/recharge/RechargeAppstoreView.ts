/*
 * Spreads the packages over the slots already present in the list, by position, with init choosing
 * the rows and refresh filling the slots.
 */
import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';
import type { RechargeRow } from '@/login/channels/ChannelTypes';
import { RechargeAppstoreItem } from './RechargeAppstoreItem';
import { DEFAULT_ROWS } from './rechargeRows';

/** Sells the packages of gold that the App Store has. */
export class RechargeAppstoreView extends UIView {
  private _content = ref(Node, 'panel/svListView/view/content');

  private _rows = DEFAULT_ROWS;

  override init(rows?: readonly RechargeRow[] | null): void {
    // Null or no rows bring the default ones, while an empty list is kept and hides every slot.
    this._rows = rows ?? DEFAULT_ROWS;
    this.refresh();
  }

  /** Slots without a package are hidden. */
  refresh(): void {
    // No slots are added, so rows beyond the last slot are not shown.
    this._content.children.forEach((slot, index) => {
      const row = this._rows[index];
      slot.active = row !== undefined;
      if (row) {
        slot.getComponent(RechargeAppstoreItem)?.refresh(row);
      }
    });
  }

  onClickClose(): void {
    this.disposeSelf();
  }
}
