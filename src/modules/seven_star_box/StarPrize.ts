import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';

/** Place for a prize, one of ten; hidden while it is empty. */
export class StarPrize extends UIItem {
  private _ground = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  show(prize: CostInfoData | undefined): void {
    this.node.active = prize !== undefined;
    if (prize) {
      fillCell(this._ground, this._icon, this._num, prize);
    }
  }
}
