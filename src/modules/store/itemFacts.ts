/*
 * Turns the data of an item into titled lines of text, which a view can show one below the other.
 * Equipment and other goods have builders of their own, which share the helpers for the needed
 * level and the main attribute, so these read alike in both. Nothing is kept between calls, so
 * after a change of the item the lines have to be made again.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { withCommas } from '@/engine';
import { getCostInfoNew } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { isUpLevelBox, isWearable } from './itemRules';

/** A line about an item; the value may have markup. */
export interface ItemFact {
  title: string;
  value: string;
  /**
   * Left undefined, it lets the row that shows the line use its default colour.
   */
  color?: number;
}

const RED = 0xe03535;
const CHESTS: readonly ITEM_TYPE[] = [
  ITEM_TYPE.ITEM_BOX,
  ITEM_TYPE.ITEM_LUCKY_BAG,
  ITEM_TYPE.ITEM_COLLECTED_GENERAL_BOX,
  ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX,
  ITEM_TYPE.ITEM_ROLE_GENERAL_BOX,
];

/** Facts about equipment. Rates above 0 have the colour of a gain. */
export function wearableFacts(item: EquipmentData, gain: number, none?: number): ItemFact[] {
  // A rate of 0 takes the colour `none`; where the caller gives none, it stays undefined.
  const rate = (title: string, value: number): ItemFact => ({
    title: getText(title),
    value: getText('secondMedal.label.addInfo2', value),
    color: value > 0 ? gain : none,
  });
  return [
    { title: getText('eq2'), value: String(item.level) },
    limitOf(item),
    mainAttribute(item),
    { title: getText('eq5'), value: withCommas(item.epSoldierNum) },
    rate('eq6', item.critRateVal),
    rate('eq7', item.beatBackRateVal),
    rate('eq8', item.decInjureRateVal),
  ];
}

/** Facts about other goods, besides their description. */
export function goodsFacts(item: EquipmentData): ItemFact[] {
  const { type, leftNum, qualityType } = item;
  const grade = gradeOf(item);
  // Shows at least `least`: with a `leftNum` of 0, `count(1)` gives 1 and `count(0)` gives 0.
  const count = (least: number) => ({
    title: getText('cailiao1.text2'),
    value: withCommas(Math.max(least, leftNum)),
  });
  if (CHESTS.includes(type)) {
    // Keeps the title of the grade but replaces its value by a text about the quality. Chests that
    // open from a level on show that level instead.
    const quality = { ...grade, value: getText('general.handbook.text8', qualityType) };
    return [isUpLevelBox(item) ? limitOf(item) : quality, count(0)];
  }
  switch (type) {
    case ITEM_TYPE.ITEM_HIDDEN_WEAPON:
    case ITEM_TYPE.ITEM_ARTIFACT:
    case ITEM_TYPE.ITEM_ARMOUR:
      return [grade, count(1), mainAttribute(item), useOf('jq4', 'jq.limit')];
    case ITEM_TYPE.ITEM_CAST_MATERIALS:
      return [grade, useOf('cailiao.text3', 'cailiao.limit')];
    case ITEM_TYPE.ITEM_CAST_TOKEN:
      return [grade];
    default:
      return [];
  }
}

/** Contents of a chest, or its possible contents. */
export function contentsOf({ rewards }: EquipmentData): ItemFact[] {
  // A `num` other than 0 wins and gets a `*`. Otherwise the limits count: 5 and 9 give `5~9`,
  // while 5 and 5 give just `5`.
  return rewards.map(({ costType, value, num, minValue, maxValue }) => {
    const { name, color } = getCostInfoNew(costType, value, num);
    const amount =
      minValue === maxValue
        ? withCommas(maxValue)
        : `${withCommas(minValue)}~${withCommas(maxValue)}`;
    return { title: name, value: num ? `*${withCommas(num)}` : amount, color };
  });
}

export const gradeOf = ({ jsonLevel }: EquipmentData): ItemFact => ({
  title: getText('cailiao.text2'),
  value: String(jsonLevel),
});

const limitOf = ({ needLvl }: EquipmentData): ItemFact => ({
  title: getText('eq3'),
  value: getText('lvl.gift.text8', needLvl),
});

const useOf = (title: string, value: string): ItemFact => ({
  title: getText(title),
  value: getText(value),
  color: RED,
});

/** The attribute that an item is made for: what it gives now or, for things that never change, by the table. */
function mainAttribute(item: EquipmentData): ItemFact {
  const { type, effectType, effectName, effectCurVal, effectJsonVal } = item;
  const grows = isWearable(item) || type === ITEM_TYPE.ITEM_FLAG;
  const format = getText(`warehouse.item.attr.text${effectType}`);
  const value = withCommas(grows ? effectCurVal : effectJsonVal);
  // Where the text for this effect type is empty, the value stays empty and nothing is formatted.
  return { title: getText('eq4'), value: format && StringUtil.format(format, effectName, value) };
}
