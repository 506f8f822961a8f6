import { UIItem } from '@/core/common/UIItem';
import { Label, RichText, ref } from '@/engine';
import { getText } from '@/utils/getText';

interface Discount {
  text: string;
  /** Remaining share of the price. */
  percent: number;
}

/** Action that costs less for a while. */
export class DiscountItem extends UIItem {
  private _label = ref(RichText, 'label');
  private _off = ref(Label, 'off');

  show({ text, percent }: Discount): void {
    this._label.text = text;
    this._off.text = getText('activity.discount.off', percent / 10);
  }
}
