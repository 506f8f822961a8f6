/*
 * Draws the tip of a stamp from the table of stamps instead of calling _showGoods. The kind picks
 * the text for the attribute, and the stamp's row gives icon and value. The level line is left
 * alone.
 */
import { VexaPath } from '@/config/VexaPath';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import { getEtchName } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { GoodsTipsItem } from './GoodsTipsItem';
import { richValue } from './richValue';

/** Attributes of stamps by kind. */
const ATTRIBUTES: Partial<Record<REWARD_GOODS_TYPE, string>> = {
  [REWARD_GOODS_TYPE.ATTACK]: 'etched.text3',
  [REWARD_GOODS_TYPE.DEFENSE]: 'etched.text4',
  [REWARD_GOODS_TYPE.PRIVATES]: 'etched.text5',
};

/** The tip of a stamp. */
export class EtchedsTipsItem extends GoodsTipsItem {
  protected override _initUI(): void {
    const stamp = StaticData.instance.etched.getEtchedByType(this._type, this._ident);
    const attribute = ATTRIBUTES[this._type];
    // Both lookups must succeed before anything is written, so an unknown id such as 999 changes
    // no label.
    if (!stamp || !attribute) {
      return;
    }
    this._resName.text = getEtchName(this._type, this._ident);
    this._picture.show(VexaPath.ITEMS_UI + stamp.icon);
    this._des.text = getText(attribute) + richValue(`:  +${withCommas(stamp.value)}`);
  }
}
