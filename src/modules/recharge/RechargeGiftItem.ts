/*
 * Fills one reward cell with the amount, name, quality background and picture of a reward. The
 * owner has to assign the cost data before the cell starts, since it is read once in start and a
 * later assignment changes nothing on screen. A cell without data stays as its prefab draws it.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** A reward of a gift for the first payments. */
export class RechargeGiftItem extends UIItem {
  /** Set before the cell starts. */
  costInfo: CostInfoData | null = null;

  private _icon = ref(Sprite);
  private _quality = ref(KitSprite, 'cell/quality');
  private _num = ref(Label, 'cell/num');
  private _itemName = ref(Label, 'item_name');

  override start(): void {
    if (this.costInfo) {
      this._num.text = inShort(this.costInfo.num);
      this._itemName.text = this.costInfo.name;
      this._quality.part = groundOf(this.costInfo);
      showAsyncImage(this._icon, this.costInfo.icon);
    }
  }
}
