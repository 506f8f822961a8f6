/*
 * Ties one settings row to a label and a toggle. The list fills the item through setData, and a
 * tap then writes the new state to the row and to the role's tipSetting.
 */
import { Account } from '@/cache/account/Account';
import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, ref, Toggle } from '@/engine';
import type { SettingData } from '@/static_data/SettingData';
import { StringUtil } from '@/utils/StringUtil';

/** The most bytes of a name that fit into the row. */
const NAME_BYTES = 30;

/** Switch for a question before spending. */
export class SettingConsumeItemView extends SuperListItem {
  private _label = ref(Label, 'label');
  private _toggle = ref(Toggle, 'toggle');

  private _row: SettingData | null = null;

  override setData(row: SettingData): void {
    this._row = row;
    this._label.text = StringUtil.strEllipsis(row.name, NAME_BYTES);
    this._toggle.setSilently(row.isChecked);
  }

  /**
   * Before the first setData there is no row, so a change is dropped.
   */
  onToggle({ isChecked }: Toggle): void {
    if (this._row) {
      this._row.isChecked = isChecked;
      Account.get().role.tipSetting.setResult(this._row.ident, isChecked);
    }
  }
}
