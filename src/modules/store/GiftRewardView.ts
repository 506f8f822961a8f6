/*
 * Shows a single reward passed to `init`: `groundOf` chooses the ground behind it, the picture is
 * loaded asynchronously, and the amount is written just as the data holds it, without formatting.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Content of a chest with its picture and amount. */
export class GiftRewardView extends UIView {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  override init(goods: CostInfoData): void {
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
    this._num.text = goods.num;
  }
}
