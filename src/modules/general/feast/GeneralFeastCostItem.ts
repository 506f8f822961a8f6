/*
 * Shows one cost of an army level with its name, amount and picture. `initItem` has to run before
 * `markStock`, which compares the stock with the amount kept in `costData`.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

/** Treasure that an army level costs. */
export class GeneralFeastCostItem extends UIItem {
  /**
   * With an amount of 0 a stock of 0 still counts as enough.
   */
  costData = { val: 0, type: 0 };

  private _spIcon = ref(Sprite, 'spIcon');
  private _name = ref(Label, 'name');
  private _lbCount = ref(Label, 'lbCount');

  initItem({ costType, value }: RewardRow): void {
    const { types } = StaticData.instance;
    this.costData = { val: value, type: costType };
    this._name.text = types.getCostTypeAttrById(costType, 'name');
    this._lbCount.text = value;
    const icon = types.getCostTypeById(costType)?.icon96;
    showAsyncImage(this._spIcon, picturePath(icon));
  }

  /** The player can see at once of what he has too little. */
  markStock(stock: number): void {
    // Having exactly the amount is enough: 5 of 5 is gold, 4 of 5 has the colour of a loss.
    this._lbCount.node.color = stock < this.costData.val ? INK.loss : INK.gold;
  }

  clearData(): void {
    this._name.text = '';
    this._lbCount.text = '';
    clearAsyncImage(this._spIcon);
  }
}
