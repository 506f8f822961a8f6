/*
 * Draws a general's tip from his row: picture, name, country and occupation in the head, then four
 * values below. init stores the id, and onLoad does the rest. Each value becomes a copy of the
 * template row, appended by _createRow, so the order of the calls is the order on the screen.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { cloneNode, Label, Layout, RichText, ref } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';
import { TipPicture } from './TipPicture';

/** The tip of a general, as his table has him. */
export class GeneralTipsItem extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _resName = ref(Label, 'head/lines/res_name');
  private _calling = ref(Label, 'head/lines/calling');
  private _layout = ref(Layout, 'rows');
  /** Template of the rows, which is never shown itself. */
  private _richPfb = ref(RichText, 'rows/row');

  private _ident = 0;

  /**
   * The type is not kept, because onLoad asks for GENERAL itself. It stays in the signature so
   * that the id is the second argument, as in the tips of goods.
   */
  override init(_type: REWARD_GOODS_TYPE, ident: number): void {
    this._ident = ident;
  }

  override onLoad(): void {
    const { types, general } = StaticData.instance;
    const row = general.getItemById(this._ident);
    if (!row) {
      return;
    }
    const { name, icon, color } = getCostInfo(REWARD_GOODS_TYPE.GENERAL, row.ident);
    this._picture.show(icon, row.qualityType);
    this._resName.text = name;
    this._resName.node.color = color;
    // The country is read through GeneralJsonData, which wraps the row, while the occupation comes
    // straight from the row's own field.
    const country = types.getCountryTypeById(new GeneralJsonData(row).country)?.name;
    this._calling.text = `${country}  ${types.getOccupation(row.occupationType)?.name}`;

    this._createRow(types.getEffectTypeName(EFFECT_TYPE.LEADER), row.leader);
    this._createRow(types.getEffectTypeName(EFFECT_TYPE.ATTACK), row.strength);
    this._createRow(types.getEffectTypeName(EFFECT_TYPE.MENTAL), row.intellect);
    this._createRow(types.getEffectTypeName(EFFECT_TYPE.MILITARY_STRENGTH), row.soldierNum);
  }

  private _createRow(
    title: string,
    value: string | number,
    color: number = ColorConfig.WHITE,
  ): void {
    const row = cloneNode(this._richPfb.node);
    // The template is never shown, so the copy is switched on explicitly instead of relying on the
    // state it was cloned with.
    row.active = true;
    this._layout.node.addChild(row);
    const text = row.getComponent(RichText);
    if (text) {
      // Only the value is coloured, white unless the caller passes something else; the title keeps
      // the label's own colour.
      text.text = `${title}        ${StringUtil.rich(value, color)}`;
    }
  }
}
