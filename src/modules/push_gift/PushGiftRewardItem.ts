/*
 * Fills one cell of the strip with the ground, icon and number of a reward.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Content of a gift; a tap shows its description. */
export class PushGiftRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  loadData(data: CostInfoData): void {
    this._quality.part = groundOf(data);
    showAsyncImage(this._icon, data.icon);
    // A single piece goes without a number: 1 gives an empty label, 2 and above the short form.
    this._num.text = data.num > 1 ? inShort(data.num) : '';
    // Cells are reused for other goods, so each load registers the description anew.
    StaticDataUtil.registTipsByCostInfo(data, this.node);
  }
}
