/*
 * Fills a gift's cell with its picture, number and name, and registers the tips for its node. The
 * quality worked out from the reward decides both the cell's ground and the colour of the name.
 */
import { prizeQuality } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme/KitSprite';
import { QUALITY_INK } from '@/theme/text';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Gift of a day with its name; a tap shows its description. */
export class GiftItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _spr = ref(Sprite, 'spr');
  private _num = ref(Label, 'num');
  private _name = ref(Label, 'name');

  show(reward: CostInfoData): void {
    const quality = prizeQuality(reward);
    this._quality.part = `ui/kit/cells/${quality}`;
    showAsyncImage(this._spr, reward.icon);
    this._num.text = inShort(reward.num);
    this._name.text = reward.name;
    // A quality that has no ink of its own falls back to the first one.
    this._name.node.color = QUALITY_INK[quality] ?? QUALITY_INK[0];
    StaticDataUtil.registTipsByCostInfo(reward, this.node);
  }
}
