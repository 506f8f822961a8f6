/*
 * Fills one cell of the spoils with name, amount, quality frame, icon and tip, all drawn from a
 * single cost record built from the reward row.
 */
import { prizeQuality } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { INK, KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Spoil of a beaten enemy. */
export class SpoilItem extends UIItem {
  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');
  private _key = ref(Label, 'key');
  private _value = ref(Label, 'value');

  /**
   * The factor scales ordinary goods alone: 200 with a factor of 1.5 is shown as 300 before
   * shortening. A prize shows its plain amount, and equipment shows a text about chance without
   * any number.
   */
  override init({ costType, value, num = 1 }: RewardRow, factor: number, isPrize = false): void {
    const info = getCostInfo(costType, value, num);
    this._key.text = info.name;
    const quality = prizeQuality(info);
    // A quality without an ink of its own falls back to cream.
    this._key.node.color = QUALITY_INK[quality] ?? INK.cream;
    // Items lie with him only now and then, but the prize of the first victory is sure.
    if (isPrize) {
      // Tested before the type, so equipment given as a prize shows its amount and not the chance.
      this._value.text = getText('prefight.prize', inShort(info.num));
    } else if (costType === REWARD_GOODS_TYPE.EQUIPMENT) {
      this._value.text = getText('prefight.chance');
    } else {
      this._value.text = inShort(info.num * factor);
    }
    this._quality.part = `ui/kit/cells/${quality}`;
    showAsyncImage(this._icon, info.icon);
    StaticDataUtil.registTipsByCostInfo(info, this.node);
  }
}
