/*
 * Fills one reward cell from a `CostInfoData`: ground by quality, picture and amount.
 */
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { groundOf } from './prizeQuality';
import { UIView } from './UIView';

/** Reward in the reward window. */
export class CommonRewardItem extends UIView {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  loadData(goods: CostInfoData): void {
    const { icon, num } = goods;
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, icon);
    // A single piece shows no number: 1 gives an empty text, while 2 gives `inShort(2)`.
    this._num.text = num > 1 ? inShort(num) : '';
  }
}
