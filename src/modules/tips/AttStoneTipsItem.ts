import { StaticData } from '@/static_data/StaticData';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of a stone that improves an attribute. */
export class AttStoneTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods();
    this._des.text = StaticData.instance.attrStone.getItemById(this._ident)?.tip ?? '';
  }
}
