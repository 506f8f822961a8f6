import { UIItem } from '@/core/common/UIItem';
import { RichText, ref } from '@/engine';

/** How one voyage has ended, in the log. */
export class BorrowArrowLogItem extends UIItem {
  private _rich = ref(RichText, 'rich');

  override init(text: string): void {
    this._rich.text = text;
  }
}
