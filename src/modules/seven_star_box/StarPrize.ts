import { UIItem } from '@/core/common/UIItem';
import { ease, Label, ref, Sprite, stopTweens, tween } from '@/engine';
import { fillCell } from '@/modules/activity/com/fillCell';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';

const GREATEST = 1.15;

/** A place with one of the ten prizes; without a prize it is not seen. */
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

  /** It is won. */
  grow(): void {
    const { node } = this;
    stopTweens(node);
    node.scale = 1;
    tween(node)
      .to(0.1, { scale: GREATEST }, ease.sineOut)
      .to(0.1, { scale: 1 }, ease.sineIn)
      .start();
  }
}
