/*
 * Shows one text of the log as rich text, so markup in it takes effect.
 */
import { UIItem } from '@/core/common/UIItem';
import { RichText, ref } from '@/engine';

/** Log entry of a voyage. */
export class BorrowArrowLogItem extends UIItem {
  private _rich = ref(RichText, 'rich');

  override init(text: string): void {
    this._rich.text = text;
  }
}
