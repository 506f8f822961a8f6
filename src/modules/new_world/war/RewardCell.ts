import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';

/** Cell with a reward of the war. */
export class RewardCell extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  /** Shows a reward; without a number the cell is hidden. */
  show(kind: REWARD_GOODS_TYPE, value: number, num?: number): void {
    this.node.active = num !== undefined;
    if (num !== undefined) {
      const goods = Object.assign(getCostInfo(kind, value), { num });
      fillCell(this._quality, this._icon, this._num, goods);
    }
  }
}
