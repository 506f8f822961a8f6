/*
 * Writes the head with a coloured name, then the favour from the row in green: an effect of 10
 * becomes +10. Without a row the description stays as the prefab has it.
 */
import { ColorConfig } from '@/core/config/ColorConfig';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of a famous gift: the favour that it wins. */
export class FamousTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods(true);
    const row = StaticData.instance.famous.getItemById(this._ident);
    if (row) {
      const favour = StringUtil.rich(`  +${row.effect}`, ColorConfig.GREEN);
      this._des.text = getText('athletics.exchange.text8') + favour;
    }
  }
}
