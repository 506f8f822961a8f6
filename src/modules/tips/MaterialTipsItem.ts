import { StaticData } from '@/static_data/StaticData';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of a material. One without a description is described by its name. */
export class MaterialTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods();
    const row = StaticData.instance.material.getItemById(this._ident);
    this._des.text = row?.Content?.[0]?.content || this._resName.text;
  }
}
