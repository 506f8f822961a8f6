import { VexaPath } from '@/config/VexaPath';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { CostInfoData } from './CostInfoData';
import { parseColor } from './color';
import { handedIn } from './handedIn';
import { ETCHED_KINDS, ITEM_KINDS, itemOf, MATERIAL_KINDS } from './itemOf';

/** Resources whose amount may be meant for each level of the player. */
const LEVEL_KINDS: ReadonlySet<Kind> = new Set([
  Kind.COIN,
  Kind.GOLD,
  Kind.MILITARY,
  Kind.PRESTIGE,
  Kind.FOOD,
  Kind.SOULWILL,
  Kind.TRIEDTO,
  Kind.ORDERS,
  Kind.PURPLE_JADE,
  Kind.ORANGE_JADE,
  Kind.BUN,
  Kind.MEAT,
  Kind.WINE,
  Kind.EXPLOIT,
  Kind.KAOSHANG,
  Kind.ARMYSOUL,
  Kind.ARMYFOOD,
  Kind.PEARL,
  Kind.JADE,
  Kind.CENSER,
  Kind.MONEYSTRING,
]);

/** Kinds whose items have no picture in common. */
const PICTURED_KINDS: ReadonlySet<Kind> = new Set([
  Kind.EQUIPMENT,
  Kind.WEAPON,
  Kind.GENERAL,
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.REINFORCED,
  Kind.SEAFOOD,
  Kind.RARE,
  Kind.ATTSTONE,
]);

/** Resources that `getCostInfoNew` can count for each level of the player. */
const SCALED_KINDS: ReadonlySet<Kind> = new Set([
  Kind.COIN,
  Kind.GOLD,
  Kind.MILITARY,
  Kind.PRESTIGE,
  Kind.FOOD,
  Kind.SOULWILL,
  Kind.ARMYSOUL,
  Kind.CASH_GIFT,
]);

/** The texts of stamps by their kind: of plain ones, and of etched ones. */
const STAMP_TEXTS: Partial<Record<number, [plain: string, etched: string]>> = {
  [Kind.ATTACK]: ['etched.text6', 'etched.text9'],
  [Kind.DEFENSE]: ['etched.text7', 'etched.text10'],
  [Kind.PRIVATES]: ['etched.text8', 'etched.text11'],
  53: ['etched.text9', 'etched.text9'],
  54: ['etched.text10', 'etched.text10'],
  55: ['etched.text11', 'etched.text11'],
};
const ETCHED = 2;

/**
 * Describes a cost or reward. For an item kind the value is its id and the rate its count; for a
 * resource the value is the amount, multiplied by the rate and, on demand, by the player's level.
 * The picture is that of the very thing.
 */
export function getCostInfo(
  kind: Kind,
  value: number,
  rate = 1,
  _level = 1,
  isLvEff = false,
): CostInfoData {
  const { types } = handedIn.tables();
  const costType = types.getCostTypeById(kind);
  const isItem = isItemKind(kind);
  const item = isItem ? itemOf(kind, value) : null;
  const isStamp = ETCHED_KINDS.has(kind);

  const info = new CostInfoData();
  info.type = kind;
  info.ident = value;
  info.name = isStamp ? getEtchName(kind, value) : (item?.name ?? costType?.name ?? '');
  info.num = isItem ? rate : value * rate * (isLvEff ? handedIn.player().level : 1);
  info.color = item?.qualityType
    ? types.getQualityColor(item.qualityType)
    : parseColor(costType?.color);
  info.originColor = `#${info.color.toString(16).padStart(6, '0')}`;
  info.icon = item ? VexaPath.IMAGES_UI + item.icon : getIconFile(kind, value);
  info.desc = `${info.name}*${info.num}`;
  if (!isItem) {
    info.content = costType?.desc;
  }
  return info;
}

/** Describes a cost or reward whose count stands by itself, as the tables have it. */
export function getCostInfoNew(
  kind: Kind,
  ident: number,
  num: number,
  rate = 1,
  level = 1,
  isLvEff = false,
): CostInfoData {
  const info = getCostInfo(kind, ident, rate, level, isLvEff);
  info.ident = ident;
  let count = kind === Kind.EQUIPMENT && num === 0 ? 1 : num;
  if (isLvEff && SCALED_KINDS.has(kind)) {
    count *= handedIn.player().level * rate;
  }
  if (count > 0 && count !== info.num) {
    info.num = count;
    info.desc = `${info.name}*${count}`;
  }
  return info;
}

/**
 * Describes a reward of an activity: kind, item id, count. A resource has no id; there a second
 * value other than 0 means the count for each level of the player.
 */
export function getActivityCostData([kind, id, count]: readonly number[]): CostInfoData {
  const info = getCostInfo(kind, id);
  info.num = id && LEVEL_KINDS.has(kind) ? count * handedIn.player().level : count;
  return info;
}

/**
 * Picture, name and count of a reward; the count of an item is empty, since the caller has it. Then,
 * on demand, "1" for an item or "0" for an amount, and the description.
 */
export function getRewardIconPathAndNameAndCount(
  kind: Kind,
  value: number,
  withKind = false,
  withDesc = false,
): string[] {
  const isItem = isItemKind(kind);
  const { icon, name, content } = getCostInfo(kind, value);
  const parts = [icon, name, isItem ? '' : String(value)];
  if (withKind) {
    parts.push(isItem ? '1' : '0');
  }
  if (withDesc) {
    parts.push(content ?? describe(kind, value));
  }
  return parts;
}

/** The picture of a kind, or of one of its items if they have none in common. */
export function getIconFile(kind: Kind, value = 1): string {
  const costType = handedIn.tables().types.getCostTypeById(kind);
  if (!costType) {
    return '';
  }
  if (ETCHED_KINDS.has(kind)) {
    const stamp = handedIn.tables().etched.getEtchedByType(kind, value);
    return stamp ? VexaPath.ITEMS_UI + stamp.icon : '';
  }
  const icon = PICTURED_KINDS.has(kind)
    ? itemOf(kind, value)?.icon
    : costType.icon || costType.icon1;
  return icon ? VexaPath.IMAGES_UI + icon : '';
}

/** The level and name of a stamp. */
export function getEtchName(kind: number, level: number): string {
  const stamp = level ? handedIn.tables().etched.getEtchedByType(kind, level) : null;
  const texts = STAMP_TEXTS[kind];
  if (!level || !texts) {
    return '';
  }
  const key = texts[stamp?.quality === ETCHED ? 1 : 0];
  return (stamp?.level ?? level) + handedIn.tables().localText.getLangByKey(key);
}

/** The row of a material, card, stone or token as an object. */
export function getSimpleData(kind: Kind, id: number) {
  const { material, skillCard, attrStone, token } = handedIn.tables();
  if (MATERIAL_KINDS.has(kind)) {
    return material.getSimpleDataById(id) ?? null;
  }
  if (kind === Kind.SKILL_CARD) {
    return skillCard.getSimpleDataById(id) ?? null;
  }
  if (kind === Kind.ATTSTONE) {
    return attrStone.getSimpleDataById(id) ?? null;
  }
  return kind === Kind.TOKEN ? (token.getSimpleDataById(id) ?? null) : null;
}

/** Drawings count as resources, yet their value names one of them. */
const isItemKind = (kind: Kind) => ITEM_KINDS.has(kind) || kind === Kind.EX_DRAWING;

function describe(kind: Kind, id: number): string {
  if (kind === Kind.EQUIPMENT) {
    return handedIn.tables().equipment.getItemById(id)?.Content[0]?.content ?? '';
  }
  return getSimpleData(kind, id)?.desc ?? '';
}
