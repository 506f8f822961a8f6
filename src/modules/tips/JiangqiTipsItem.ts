/*
 * Writes the head with a coloured name, then level and main effect from the equipment table.
 * Without a row both texts stay as they are.
 */
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { GoodsTipsItem } from './GoodsTipsItem';
import { richValue } from './richValue';

/** The tip of hidden weapons, artifacts and armour. */
export class JiangqiTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    this._showGoods(true);
    const row = StaticData.instance.equipment.getItemById(this._ident);
    if (row) {
      const effect = StaticData.instance.types.getEffectTypeName(row.effectType);
      this._level.text = `${getText('jq2')}  ${row.level}`;
      // The plus sign stands outside richValue, so only the number is green.
      this._des.text = `${getText('jq3')}:  ${effect}  +${richValue(row.effectValue)}`;
    }
  }
}
