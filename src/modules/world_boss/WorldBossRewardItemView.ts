/*
 * Draws one reward cell: fillCell puts a cost record into the quality, icon and count nodes, and
 * the whole node is then registered for the tips of that same record.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Reward of a rank or an achievement; a tap shows its description. */
export class WorldBossRewardItemView extends UIView {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _count = ref(Label, 'count');

  override init(reward: CostInfoData): void {
    fillCell(this._quality, this._icon, this._count, reward);
    StaticDataUtil.registTipsByCostInfo(reward, this.node);
  }
}
