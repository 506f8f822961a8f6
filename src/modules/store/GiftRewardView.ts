import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Content of a chest with its picture and amount. */
export class GiftRewardView extends UIView {
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  override init({ icon, num }: CostInfoData): void {
    showAsyncImage(this._icon, icon);
    this._num.text = num;
  }
}
