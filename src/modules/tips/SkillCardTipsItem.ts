import { StaticData } from '@/static_data/StaticData';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of a card that raises skills. */
export class SkillCardTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods();
    this._des.text = StaticData.instance.skillCard.getItemById(this._ident)?.desc ?? '';
  }
}
