/*
 * Fills one cell with a day's gift by handing its border, icon and count to the shared `fillCell`.
 * Tooltips are left to the code that creates the cell.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';

/** A reward of a day on which the player pays. */
export class SuccessionPayBoxRewardView extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _count = ref(Label, 'count');

  override init(reward: CostInfoData): void {
    fillCell(this._quality, this._icon, this._count, reward);
  }
}
