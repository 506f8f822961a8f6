/*
 * Fills one gift cell of the daily panel with its border, picture, tooltip and number. The panel
 * makes a fresh copy for each gift and calls `init` once on it.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const ICON = 96;

/** Gift of a day. */
export class EveryDayActivityRewardItemView extends UIView {
  override isStopEvent = false;

  private _quality = ref(KitSprite, 'border');
  private _icon = ref(Sprite, 'border/icon');
  private _title = ref(Label, 'title');

  override init(reward: CostInfoData): void {
    const { node } = this._icon;
    this._quality.part = groundOf(reward);
    // The size is set in the callback, so that it is applied to the picture that has been put in.
    showAsyncImage(this._icon, reward.icon, () => node.setSize(ICON, ICON));
    StaticDataUtil.registTipsByCostInfo(reward, this.node);
    this._title.text = reward.num;
  }
}
