/*
 * Turns the goods of a cell into the lines of text that the two exchange shops show about them.
 * For arena points the thing itself decides which facts are given, for merit the category does.
 * Both ways build their lines with fact and look up names and effects in the static tables at the
 * time of the call. Nothing is stored, and a row missing in a table leads to a plain substitute
 * such as 0 or an empty text.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import { itemOf } from '@/static_data/itemOf';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import { ArenaShopCategoryView as Category } from './ArenaShopCategoryView';
import type { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';
import type { ExchangeGoods } from './exchangeGoods';

/** A line about goods: the key of its title, and what it says. */
export interface Fact {
  /**
   * A key for getText, whereas value is shown as it is and has to be translated beforehand.
   */
  readonly title: string;
  readonly value: string | number;
  readonly color: number;
}

const CREAM = 0xf7e9c6;
const GOLDEN = 0xd78e0f;
const GREEN = INK.gain;
const LIGHT_GREEN = 0x00ff6c;
const PALE = 0xffffb0;

const fact = (title: string, value: string | number, color = CREAM): Fact => {
  return { title, value, color };
};
/**
 * Goods without a known quality, such as a piece missing in the table, take the ink at index 0.
 */
const qualityColor = (quality = 0): number => QUALITY_INK[quality];

/** The names of stamps and of what they raise, by their kind. */
const STAMPS: Partial<Record<Kind, readonly [name: string, effect: string]>> = {
  [Kind.ATTACK]: ['etched.text6', 'etched.text3'],
  [Kind.DEFENSE]: ['etched.text7', 'etched.text4'],
  [Kind.PRIVATES]: ['etched.text8', 'etched.text5'],
};

/** Facts about goods for arena points. */
export function factsOfArenaGoods(cell: ArenaShopGoodsItemView): Fact[] {
  const { general, resource, resourceNum, resourceType } = cell;
  // A general gets his own four lines; the number of pieces is left out for him.
  if (general) {
    return [
      fact('general.info.label1', general.name, qualityColor(general.qualityType)),
      fact('general.info.label2', general.leader, GREEN),
      fact('general.info.label3', general.strength, GREEN),
      fact('general.info.label4', general.intellect, GREEN),
    ];
  }
  const facts = [
    fact('cailiao1.text1', resource.name, GOLDEN),
    fact('cailiao1.text2', resourceNum, CREAM),
  ];
  // Only gifts of this kind have an effect to look up in the table of famous things.
  if (resourceType === Kind.RARE) {
    facts.push(charmOf(cell.goods));
  }
  return facts;
}

/** Facts about goods for merit. */
export function factsOfArmyGoods({ goods, armyResourceType }: ArenaShopGoodsItemView): Fact[] {
  const name = nameOfGoods(goods, armyResourceType);
  switch (armyResourceType) {
    case Category.ITEM_TYPE: {
      const item = StaticData.instance.equipment.getItemById(goods.id);
      return [
        fact('jq1', name, qualityColor(item?.qualityType)),
        fact('jq2', item?.level ?? 0, GREEN),
        fact('cailiao.text3', getText('cailiao.limit'), LIGHT_GREEN),
      ];
    }
    case Category.RESOURCE_TYPE:
      return [
        fact('cailiao1.text1', name),
        fact('cities.battle.text80', `${withCommas(goods.price)}:${withCommas(goods.num)}`),
      ];
    case Category.ETCHED_TYPE:
      return [fact('cailiao1.text1', name, PALE), fact('cailiao1.textExt', effectOf(goods), PALE)];
    default:
      return [fact('cailiao1.text1', name), charmOf(goods)];
  }
}

/** A sentence about what merit buys; "" for whatever needs none. */
export function contentOfArmyGoods({ goods, armyResourceType }: ArenaShopGoodsItemView): string {
  if (armyResourceType === Category.ETCHED_TYPE) {
    return getText('etched.limit');
  }
  // Only the first entry of Content is used; a missing piece or an empty list gives "".
  return armyResourceType === Category.ITEM_TYPE
    ? (StaticData.instance.equipment.getItemById(goods.id)?.Content[0]?.content ?? '')
    : '';
}

/** Resources have names of their own in the table of the shop. */
export function nameOfGoods({ kind, id }: ExchangeGoods, category: number): string {
  const { cityFightExchange, types } = StaticData.instance;
  // Kinds without a stamp fall back to an empty list, which leaves stamp undefined and lets the
  // search go on.
  const [stamp] = STAMPS[kind] ?? [];
  if (stamp) {
    // The id of a stamp is its quality and stands before the name, so quality 1 gives "1" followed
    // by the text.
    return id + getText(stamp);
  }
  if (category === Category.RESOURCE_TYPE) {
    // An amount has the id 0, so the row is found by its kind, held in refId.
    const rows = Object.values(cityFightExchange.getResource());
    return rows.find(({ refId }) => refId === kind)?.label ?? '';
  }
  // A thing found by kind and id comes first; otherwise the name of the kind itself serves.
  return (itemOf(kind, id) ?? types.getCostTypeById(kind))?.name ?? '';
}

/** Effect of a famous gift on confidants. */
const charmOf = ({ id }: ExchangeGoods): Fact =>
  fact('athletics.exchange.text8', StaticData.instance.famous.getItemById(id)?.effect ?? 0);

function effectOf({ kind, id }: ExchangeGoods): string {
  const stamp = StaticData.instance.etched.getEtchedByType(kind, id);
  const [, effect = ''] = STAMPS[kind] ?? [];
  // A stamp of value 15 reads as the name of what it raises, then "+15". Without a row the bare
  // quality is shown.
  return stamp ? `${getText(effect)}+${stamp.value}` : String(id);
}
