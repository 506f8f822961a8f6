import type { EquipmentRow } from '@/static_data/EquipmentJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { GoodsTipsItem } from './GoodsTipsItem';

/** The tip of chests, keys, tokens and other goods of the bag. */
export class BoxTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods(true);
    const row = StaticData.instance.equipment.getItemById(this._ident);
    if (row) {
      this._level.text = levelOf(row);
      this._des.text = row.Content?.[0]?.content ?? '';
    }
  }
}

/** The level of an item, or the one that a chest asks for. */
function levelOf({ boxType, level, needLevel }: EquipmentRow): string {
  if (Number(boxType) === 0) {
    return level > 0 ? `${getText('jq2')}  ${level}` : '';
  }
  return needLevel > 1
    ? `${getText('baoxiang.text5')}  ${getText('lvl.gift.text8', needLevel)}`
    : '';
}
