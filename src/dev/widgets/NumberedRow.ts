import { TableViewCell } from '@/core/common/TableViewCell';
import { Label, ref } from '@/engine';

/** A row that shows its number. */
export class NumberedRow extends TableViewCell {
  private _label = ref(Label);

  override init(index: number): void {
    this._label.text = `第 ${index + 1} 行`;
  }
}
