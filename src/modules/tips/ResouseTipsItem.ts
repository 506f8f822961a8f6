/*
 * Draws the tip of a resource or of other goods from what init has stored. getIsRes makes the main
 * choice: it decides what getCostInfo is asked with and whether the player's holding is written.
 * Picture, name and description are filled in both cases.
 */
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, RichText, ref } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { itemOf } from '@/static_data/itemOf';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { getResourceNum } from '@/utils/holdings';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { TipPicture } from './TipPicture';

/** The tip of a resource: what it is good for, and how much of it the player has. Things without a tip have it, too. */
export class ResouseTipsItem extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _iconCount = ref(Label, 'head/cell/num');
  private _resName = ref(Label, 'head/lines/res_name');
  private _count = ref(Label, 'head/lines/count');
  private _des = ref(RichText, 'des');

  private _costType = REWARD_GOODS_TYPE.EMPTY;
  private _ident = 0;
  private _num = 0;

  override init(costType: REWARD_GOODS_TYPE, ident: number, num = 0): void {
    this._costType = costType;
    this._ident = ident;
    this._num = num;
  }

  override onLoad(): void {
    const { _costType: type, _ident: ident, _num: num } = this;
    const isRes = StaticDataUtil.getIsRes(type);
    // For a resource the second argument is the amount, for other goods the id.
    const { name, icon } = getCostInfo(type, isRes ? num : ident);
    this._resName.text = name;
    this._picture.show(icon, itemOf(type, ident)?.qualityType);
    this._iconCount.text = num > 0 ? num : '';
    // Read once while the tip loads, so a later change of the holding does not reach an open tip.
    this._count.text = isRes ? getText('dialog.attStone.text2') + holdingOf(type) : '';
    // With || an empty description falls back to the name as well, not only a missing one.
    this._des.text = StaticData.instance.types.getCostTypeById(type)?.desc || name;
  }
}

function holdingOf(type: REWARD_GOODS_TYPE): string {
  return inShort(getResourceNum(type));
}
