import { qualityOf } from '@/core/common/goods';
import { UIItem } from '@/core/common/UIItem';
import { ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Quality of the ground behind resources. */
const RESOURCE = 4;

/** A picture of something that can be won. */
export class EightMatrixRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');

  show(reward: CostInfoData): void {
    this._quality.part = `ui/kit/cells/${qualityOf(reward) ?? RESOURCE}`;
    showAsyncImage(this._icon, reward.icon);
  }
}
