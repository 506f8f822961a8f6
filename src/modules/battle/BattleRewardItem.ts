import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { BattleReward } from '@/utils/BattleReport';
import { inShort } from '@/utils/inShort';

/** Something that a battle has brought. */
export class BattleRewardItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');
  private _name = ref(Label, 'name');

  override init({ type, id, num }: BattleReward): void {
    const cost = getCostInfo(type, id || num);
    showAsyncImage(this._icon, cost.icon);
    this._num.text = num > 1 ? inShort(num) : '';
    this._name.text = cost.name;
    this._name.node.color = cost.color;
  }
}
