/*
 * Shows one of the great gifts in the choice list and whether it is marked. It holds no rule about
 * the choice: the panel sets the mark on each item and reads back the index to learn which was
 * tapped.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';

/** Gift among which the player chooses. */
export class SuccessionPaySuperRewardItemView extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _count = ref(Label, 'count');
  private _selected = ref(Node, 'selected');

  /**
   * Stays -1 before `init`, the value that the panel reads as no choice.
   */
  private _idx = -1;

  override init(reward: CostInfoData, isCurrent: boolean, index: number): void {
    this._idx = index;
    this.selected = isCurrent;
    fillCell(this._quality, this._icon, this._count, reward);
  }

  get idx(): number {
    return this._idx;
  }

  set selected(isSelected: boolean) {
    this._selected.active = isSelected;
  }
}
