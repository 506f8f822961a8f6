/*
 * Draws one effect of a bond: its condition as the title, the name of what it raises, and the
 * amount. isActive picks the inks and the background, while titleOf builds the title as rich text
 * because its name and value may differ in colour.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Label, Node, RichText, ref, withCommas } from '@/engine';
import type { GeneralLinkDataRow } from '@/static_data/GeneralLinkDataJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

type BondEffect = GeneralLinkDataRow['Effect'][number];

/** The kind of condition that asks for a quality. */
const QUALITY = 1;
/** Inks on paper. */
const DARK = 0x150a06;
const GREEN = 0x02693f;
const GREY = 0x806c65;

/** Condition and bonus of a bond; grey until the condition is met. */
export class GeneralSwornPropertyItem extends UIItem {
  private _title = ref(RichText, 'title');
  private _value = ref(Label, 'value');
  private _add = ref(Label, 'add');
  private _bg1 = ref(Node, 'bg1');
  private _bg2 = ref(Node, 'bg2');

  override init(effect: BondEffect, isActive: boolean): void {
    this._title.text = titleOf(effect, isActive);
    this._value.text = StaticData.instance.types.getEffectTypeName(effect.effectType);
    this._value.node.color = isActive ? DARK : GREY;
    this._add.text = `+${withCommas(effect.value)}`;
    this._add.node.color = isActive ? GREEN : GREY;
    // The two backgrounds exclude each other: bg1 shows while the condition is unmet, bg2 once it
    // is met.
    this._bg1.active = !isActive;
    this._bg2.active = isActive;
  }
}

function titleOf({ condition, conditionValue = 0 }: BondEffect, isActive: boolean): string {
  const name = StaticData.instance.types.getGeneralLinkTypeNameById(condition);
  const isQuality = condition === QUALITY;
  // A quality is worded through a text key, 3 giving general.sworn.tip.3; other conditions print
  // the bare number, or 0 if none is set.
  const value = isQuality ? getText(`general.sworn.tip.${conditionValue}`) : String(conditionValue);
  if (!isActive) {
    return StringUtil.rich(name + value, GREY);
  }
  // Qualities count from 1 but the colours from 0, so quality 3 takes GENERAL_COLOR[2].
  const color = isQuality ? ColorConfig.GENERAL_COLOR[conditionValue - 1] : GREEN;
  return StringUtil.rich(name, DARK) + StringUtil.rich(value, color);
}
