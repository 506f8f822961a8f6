/*
 * Shows one reward of an elite chapter as a picture, its ground and a text. The reward may be set
 * before or after start, so both call _show, which waits until it has a reward and the item has
 * started. Setting another reward later draws the item again.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { EliteCardRewardRow } from '@/static_data/EliteCardJson';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Reward of an elite chapter. */
export class EliteDropItem extends UIItem {
  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');
  private _text = ref(Label, 'txt');

  private _reward: EliteCardRewardRow | null = null;
  private _isStart = false;

  set reward(reward: EliteCardRewardRow) {
    this._reward = reward;
    this._show();
  }

  override start(): void {
    this._isStart = true;
    this._show();
  }

  private _show(): void {
    const { _reward: reward } = this;
    if (!this._isStart || !reward) {
      return;
    }
    const amount = StaticData.instance.eliteCard.getRewardAmount(reward);
    const { costType, value } = reward;
    // A reinforced item needs its value to be found and takes the amount beside it. For the other
    // kinds the amount itself stands in the place of the value.
    const goods =
      costType === REWARD_GOODS_TYPE.REINFORCED
        ? getCostInfo(costType, value, amount)
        : getCostInfo(costType, amount);
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
    this._text.text = goods.desc;
  }
}
