/*
 * Serves two layouts: init fills icon and label for goods, write fills title and value for a
 * property. The references are optional, so a call whose nodes are absent leaves the row as it is.
 */
import { UIView } from '@/core/common/UIView';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, optionalRef, RichText, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** A row of goods that come back or, in the choice of a general, a title with its value. */
export class DemotionTokenItemView extends UIView {
  /**
   * A layout needs only the pair of nodes that its method fills; both nodes of a pair must exist.
   */
  private _icon = optionalRef(Sprite, 'icon');
  private _label = optionalRef(RichText, 'label');
  private _title = optionalRef(Label, 'title');
  private _value = optionalRef(Label, 'value');

  override init(type: REWARD_GOODS_TYPE, amount: number, ident: number): void {
    const goods = getCostInfo(type, ident);
    if (this._icon && this._label) {
      showAsyncImage(this._icon, goods.icon);
      this._label.text = getText('dialog.decompose.text25', goods.name, amount);
    }
  }

  write(title: string, value: string | number): void {
    if (this._title && this._value) {
      this._title.text = title;
      this._value.text = value;
    }
  }
}
