/*
 * Shows the icon, amount and tip of one kind of goods, with or without its name. Both ways of
 * filling it share one lookup, whose result also supplies the name.
 */
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Goods of a reward. */
export class TournamentRewardItemView extends UIView {
  private _icon = ref(Sprite, 'icon');
  private _count = ref(Label, 'count');
  private _name = ref(Label, 'name');

  override init(costType: number, id: number, count: number): void {
    this._name.text = this._show(costType, id, count).name;
  }

  /** Shows a thing without its name. */
  init2(costType: number, id: number, count: number): void {
    this._show(costType, id, count);
    this._name.node.active = false;
  }

  private _show(costType: number, id: number, count: number): CostInfoData {
    const info = getCostInfoNew(costType, id, count);
    showAsyncImage(this._icon, info.icon);
    // The amount is read from the looked-up info, not from the count parameter, so a change made
    // by the lookup would show here.
    this._count.text = inShort(info.num, 1);
    StaticDataUtil.registTipsByCostInfo(info, this.node);
    return info;
  }
}
