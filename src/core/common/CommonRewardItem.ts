import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { UIView } from './UIView';

/** Reward in the reward window. */
export class CommonRewardItem extends UIView {
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  loadData({ icon, num }: CostInfoData): void {
    showAsyncImage(this._icon, icon);
    this._num.text = num > 1 ? inShort(num) : '';
  }
}
