/*
 * Shows how much of a food the general has eaten against what the step takes, and tells the
 * insight panel whether that is enough.
 */
import { VexaPath } from '@/config/VexaPath';
import { Label, ref, Sprite } from '@/engine';
import type { InsightFood } from '@/static_data/InsightConfig';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { InsightFoodItem } from './InsightFoodItem';

const HUNGRY = 'general/b41';

/** Amount of a food that the general has eaten. */
export class InsightMaterialProgressLogic extends InsightFoodItem {
  private _spBg = ref(Sprite, 'bg');
  private _spIcon = ref(Sprite, 'icon');
  private _lbCount = ref(Label, 'count');

  /** Neither less nor more than he needs. */
  get isEnough(): boolean {
    return this.fed === this.resource?.cost;
  }

  protected override show({ icon, cost, bg }: InsightFood): void {
    showAsyncImage(this._spIcon, picturePath(icon));
    // With 20 eaten of 30 the count reads 20/30 on the HUNGRY ground; at exactly 30 the food's own
    // bg is shown.
    showAsyncImage(this._spBg, VexaPath.UI + (this.isEnough ? bg : HUNGRY));
    this._lbCount.text = `${this.fed}/${cost}`;
  }
}
