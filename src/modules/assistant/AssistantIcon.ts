/*
 * Draws one reward as the picture of its goods with a shortened count.
 */
import { UIItem } from '@/core/common/UIItem';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** Goods with their number. */
export class AssistantIcon extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'lbNum');

  initData(type: REWARD_GOODS_TYPE, num = 0, value = 1): void {
    showAsyncImage(this._icon, getCostInfo(type, value).icon);
    // A positive num wins, otherwise value is the count: num 0 and value 5 show 5. A count of 1 or
    // less leaves the label blank.
    const count = num > 0 ? num : value;
    this._num.text = count > 1 ? inShort(count) : '';
  }
}
