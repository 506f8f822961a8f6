/*
 * Shows the picture of a food beside how much of it the player has, an amount that comes from the
 * panel's latest server info and is 0 before any has arrived.
 */
import { Label, ref, Sprite } from '@/engine';
import type { InsightFood } from '@/static_data/InsightConfig';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { InsightFoodItem } from './InsightFoodItem';

/** Player's amount of a food. */
export class InsightMaterialCountLogic extends InsightFoodItem {
  private _lbCount = ref(Label, 'count');
  private _spIcon = ref(Sprite, 'icon');

  protected override show({ icon }: InsightFood): void {
    showAsyncImage(this._spIcon, picturePath(icon));
    this._lbCount.text = this.stock;
  }
}
