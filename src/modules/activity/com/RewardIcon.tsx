/*
 * Draws one reward in a cell, and holds the template from which rows and drop lists make their
 * icons. `show` fills picture, quality and number, then ties the tips to the node.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { ItemFrame, KitSprite } from '@/theme';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** A reward, or what an exchange costs. A tap explains it. */
export class RewardIcon extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _img = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  override onLoad(): void {
    super.onLoad();
    // Long numbers shrink to stay inside the cell: a node 72 wide leaves them 70.
    this._num.shrink = true;
    this._num.maxWidth = this.node.width - 2;
  }

  show(reward: CostInfoData): void {
    fillCell(this._quality, this._img, this._num, reward);
    StaticDataUtil.registTipsByCostInfo(reward, this.node);
  }
}

export const rewardIcon = (
  <ItemFrame name="reward" size={72}>
    <RewardIcon />
  </ItemFrame>
);
