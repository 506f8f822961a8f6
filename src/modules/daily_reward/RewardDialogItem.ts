import { UIItem } from '@/core/common/UIItem';
import type { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { type DialogReward, describeDialogReward } from './describeDialogReward';

/** A reward that the player is about to get: its picture, and how much of it. */
export class RewardDialogItem extends UIItem {
  private _spIcon = ref(Sprite, 'spIcon');
  private _lbDesc = ref(Label, 'lbDesc');

  /** The rate multiplies the reward for logging in. */
  initItem(reward: DialogReward, type: REWARD_DIALOG_TYPE, rate = 1): void {
    const info = describeDialogReward(reward, type, rate);
    showAsyncImage(this._spIcon, info.icon);
    StaticDataUtil.registTipsByCostInfo(info, this.node);
    this._lbDesc.node.color = info.color;
    this._lbDesc.text = info.desc;
  }
}
