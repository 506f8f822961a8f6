import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, ref } from '@/engine';

/** The same for lists that keep an item for every row. */
export class NumberedItem extends SuperListItem {
  private _label = ref(Label);

  override setData(row: number): void {
    this._label.text = row;
  }
}
