/*
 * Draws one reward as an icon on a ground: groundOf picks the ground, and showAsyncImage is given
 * the icon. The amount is left out.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A picture of something that can be won. */
export class EightMatrixRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');

  show(reward: CostInfoData): void {
    this._quality.part = groundOf(reward);
    showAsyncImage(this._icon, reward.icon);
  }
}
