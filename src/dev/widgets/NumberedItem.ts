import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, ref } from '@/engine';

/** A numbered row of lists that keep an item for each. */
export class NumberedItem extends SuperListItem {
  private _label = ref(Label);

  override setData(row: number): void {
    this._label.text = row;
  }
}
