import { StaticData } from '@/static_data/StaticData';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of a drawing for an exclusive weapon. */
export class ExWeaponDrawingTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods(true);
    this._des.text =
      StaticData.instance.exclusiveWeaponDrawing.getItemById(this._ident)?.desc ?? '';
  }
}
