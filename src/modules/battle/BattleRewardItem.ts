/*
 * Fills one cell of the spoils with icon, amount and name, and colours it by quality.
 */
import { prizeQuality } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { INK, KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { BattleReward } from '@/utils/BattleReport';
import { inShort } from '@/utils/inShort';

/** Reward of a battle. */
export class BattleRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');
  private _name = ref(Label, 'name');

  override init({ type, id, num }: BattleReward): void {
    // A reward without an id is looked up by its amount instead.
    const cost = getCostInfo(type, id || num);
    showAsyncImage(this._icon, cost.icon);
    // A single piece shows no number.
    this._num.text = num > 1 ? inShort(num) : '';
    const quality = prizeQuality(cost);
    this._quality.part = `ui/kit/cells/${quality}`;
    this._name.text = cost.name;
    // A quality without an ink of its own falls back to cream.
    this._name.node.color = QUALITY_INK[quality] ?? INK.cream;
  }
}
