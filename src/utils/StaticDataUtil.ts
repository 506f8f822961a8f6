import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { CommonTips } from '@/core/common/CommonTips';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { getBundleName } from '@/core/manager/helpers/getBundleName';
import { UIManager } from '@/core/manager/UIManager';
import { type Component, Node, setGrey, storage } from '@/engine';
import { CostInfoData } from '@/static_data/CostInfoData';
import { parseColor } from '@/static_data/color';
import { ETCHED_KINDS, ITEM_KINDS, itemOf, MATERIAL_KINDS } from '@/static_data/itemOf';
import { StaticData } from '@/static_data/StaticData';
import {
  clearAsyncImage,
  playAsyncAni,
  playPlistAsyncAni,
  showAniWithLoadRes,
  showAsyncImage,
} from './asyncPictures';
import { forwardToUI } from './forwardToUI';
import { getMaterialNumById, getResourceNum, getResTypeValue } from './holdings';

export { CostInfoData };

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

/** Items with a picture of their own; all others share the picture of their kind. */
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

/** Kinds without a tip. */
const SILENT_KINDS: ReadonlySet<Kind> = new Set([
  Kind.TOKEN,
  Kind.ELITE_CARD,
  Kind.CITYFACADE,
  Kind.SUPER_GENERAL,
  Kind.GENERAL_SKIN,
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

/** Folders of the main city's pictures, by season. */
const SEASON = ['spring', 'summer', 'autumn', 'winter'] as const;

/** The tips that explain rewards. Others belong to their screen, and stay as they are. */
const rewardTips = new WeakSet<CommonTips>();

/** Milliseconds of a pause between two parts of a long list. */
const FRAME_PAUSE = 60;

/** Shows what tables name: costs and rewards, pictures, animations, and the way to more. */
export class StaticDataUtil {
  static readonly SEASON = SEASON;

  static readonly showAsyncImage = showAsyncImage;
  static readonly clearAsyncImage = clearAsyncImage;
  static readonly playAsyncAni = playAsyncAni;
  static readonly playPlistAsyncAni = playPlistAsyncAni;
  static readonly showAniWithLoadRes = showAniWithLoadRes;
  static readonly getBundleName = getBundleName;
  static readonly forwardToUI = forwardToUI;
  static readonly getResourceNum = getResourceNum;
  static readonly getMaterialNumById = getMaterialNumById;
  static readonly getResTypeValue = getResTypeValue;
  static readonly strToColor = parseColor;

  // Costs and rewards

  /**
   * Describes a cost or reward. For an item kind the value is its id and the rate its count; for a
   * resource the value is the amount, multiplied by the rate and, on demand, by the player's level.
   */
  static getCostInfo(
    kind: Kind,
    value: number,
    rate = 1,
    _level = 1,
    isLvEff = false,
  ): CostInfoData {
    const { types } = StaticData.instance;
    const costType = types.getCostTypeById(kind);
    const isItem = isItemKind(kind);
    const item = isItem ? itemOf(kind, value) : null;
    const isStamp = ETCHED_KINDS.has(kind);

    const info = new CostInfoData();
    info.type = kind;
    info.ident = value;
    info.name = isStamp
      ? StaticDataUtil.getEtchName(kind, value)
      : (item?.name ?? costType?.name ?? '');
    info.num = isItem ? rate : value * rate * (isLvEff ? Account.get().role.level : 1);
    info.color = item?.qualityType
      ? types.getQualityColor(item.qualityType)
      : parseColor(costType?.color);
    info.originColor = `#${info.color.toString(16).padStart(6, '0')}`;
    info.icon = StaticDataUtil.getIconFile(kind, value);
    info.desc = `${info.name}*${info.num}`;
    if (!isItem) info.content = costType?.desc;
    return info;
  }

  /** The same with the count by itself, as the tables have it. */
  static getCostInfoNew(
    kind: Kind,
    ident: number,
    num: number,
    rate = 1,
    level = 1,
    isLvEff = false,
  ): CostInfoData {
    const info = StaticDataUtil.getCostInfo(kind, ident, rate, level, isLvEff);
    info.ident = ident;
    let count = kind === Kind.EQUIPMENT && num === 0 ? 1 : num;
    if (isLvEff && SCALED_KINDS.has(kind)) count *= Account.get().role.level * rate;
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
  static getActivityCostData([kind, id, count]: readonly number[]): CostInfoData {
    const info = StaticDataUtil.getCostInfo(kind, id);
    info.num = id && LEVEL_KINDS.has(kind) ? count * Account.get().role.level : count;
    return info;
  }

  /**
   * Picture, name and count of a reward; the count of an item is empty, since the caller has it. Then,
   * on demand, "1" for an item or "0" for an amount, and the description.
   */
  static getRewardIconPathAndNameAndCount(
    kind: Kind,
    value: number,
    withKind = false,
    withDesc = false,
  ): string[] {
    const isItem = isItemKind(kind);
    const { name, content } = StaticDataUtil.getCostInfo(kind, value);
    const parts = [StaticDataUtil.getIconFile(kind, value), name, isItem ? '' : String(value)];
    if (withKind) parts.push(isItem ? '1' : '0');
    if (withDesc) parts.push(content ?? describe(kind, value));
    return parts;
  }

  static getIconFile(kind: Kind, value = 1): string {
    const costType = StaticData.instance.types.getCostTypeById(kind);
    if (!costType) return '';
    if (ETCHED_KINDS.has(kind)) {
      const stamp = StaticData.instance.etched.getEtchedByType(kind, value);
      return stamp ? VexaPath.ITEMS_UI + stamp.icon : '';
    }
    const icon = PICTURED_KINDS.has(kind)
      ? itemOf(kind, value)?.icon
      : costType.icon || costType.icon1;
    return icon ? VexaPath.IMAGES_UI + icon : '';
  }

  /** The level and name of a stamp. */
  static getEtchName(kind: number, level: number): string {
    const stamp = level ? StaticData.instance.etched.getEtchedByType(kind, level) : null;
    const texts = STAMP_TEXTS[kind];
    if (!level || !texts) return '';
    const key = texts[stamp?.quality === ETCHED ? 1 : 0];
    return (stamp?.level ?? level) + StaticData.instance.localText.getLangByKey(key);
  }

  /** The row of a material, card, stone or token as an object. */
  static getSimpleData(kind: Kind, id: number) {
    const { material, skillCard, attrStone, token } = StaticData.instance;
    if (MATERIAL_KINDS.has(kind)) return material.getSimpleDataById(id) ?? null;
    if (kind === Kind.SKILL_CARD) return skillCard.getSimpleDataById(id) ?? null;
    if (kind === Kind.ATTSTONE) return attrStone.getSimpleDataById(id) ?? null;
    return kind === Kind.TOKEN ? (token.getSimpleDataById(id) ?? null) : null;
  }

  static getIsRes(kind: Kind): boolean {
    return !ITEM_KINDS.has(kind);
  }

  static getIsMaterial(kind: Kind): boolean {
    return MATERIAL_KINDS.has(kind);
  }

  // Tips

  /** The prefab of the tip that explains a reward, if it has one. */
  static getTipsPfb(kind: Kind, id: number): TIPS_PATH | null {
    if (kind === Kind.EQUIPMENT) return equipmentTip(id);
    if (SILENT_KINDS.has(kind)) return null;
    if (MATERIAL_KINDS.has(kind)) return TIPS_PATH.MATERIAL;
    if (ETCHED_KINDS.has(kind)) return TIPS_PATH.ETCHED;
    if (kind === Kind.RARE) return TIPS_PATH.RARE;
    if (kind === Kind.EX_DRAWING) return TIPS_PATH.EX_DRAWING;
    if (kind === Kind.ATTSTONE) return TIPS_PATH.ATTSTONE;
    return kind === Kind.SKILL_CARD ? TIPS_PATH.SKILLCARD : TIPS_PATH.RES;
  }

  /** Lets a node explain a reward when it is tapped, in place of the one it showed before. */
  static registTipsByCostInfo(info: CostInfoData, node: Node): void {
    const path = StaticDataUtil.getTipsPfb(info.type, info.ident);
    const known = node.getComponent(CommonTips);
    if (known ? !rewardTips.has(known) : !path) return;
    const tips = known ?? node.addComponent(CommonTips);
    rewardTips.add(tips);
    tips.pfbFun = () => path;
    tips.paramFun = () => [info.type, info.ident, info.num];
  }

  // Screens and nodes

  /** Opens what a building stands for; false when it stands for nothing. */
  static _gotoKey(building: BuildEnum): boolean {
    const module = BUILDING_MODULES[building];
    if (!module) return false;
    UIManager.instance.showMoudle(module);
    return true;
  }

  /**
   * A pause in the building of a long list. It gives the milliseconds, or nothing when the node is
   * gone and the list need not go on.
   */
  static sleepForFrame(node: Node, milliseconds = FRAME_PAUSE): Promise<number | undefined> {
    return new Promise((resolve) => {
      setTimeout(() => resolve(node?.isValid ? milliseconds : undefined), milliseconds);
    });
  }

  /** Draws a node, and all below it, without colours, or again with them. */
  static setGray(node: Node | null | undefined, grey = true, deep = true): void {
    if (node instanceof Node) setGrey(node, grey, deep);
  }

  static _setRenderGray(component: Component, grey: boolean): void {
    setGrey(component.node, grey, false);
  }

  static getLocalStorage(key: string): string | null {
    return storage.getItem(key);
  }

  static setLocalStorage(key: string, value: string | number): void {
    storage.setItem(key, String(value));
  }
}

/** The modules that buildings of the main city open. */
const BUILDING_MODULES: Partial<Record<BuildEnum, MOUDLE_TYPE>> = {
  [BuildEnum.BARN]: MOUDLE_TYPE.MOUDLE_MARKET,
  [BuildEnum.WORK_SHOP]: MOUDLE_TYPE.MODULE_WORK_SHOP,
};

/** Drawings count as resources, yet their value names one of them. */
const isItemKind = (kind: Kind) => ITEM_KINDS.has(kind) || kind === Kind.EX_DRAWING;

function describe(kind: Kind, id: number): string {
  return StaticDataUtil.getSimpleData(kind, id)?.desc ?? '';
}

function equipmentTip(id: number): TIPS_PATH | null {
  const type = StaticData.instance.equipment.getItemById(id)?.type;
  if (type === undefined) return null;
  if (type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY) return TIPS_PATH.EQUIP;
  if (type > ITEM_TYPE.ITEM_JEWELRY && type <= ITEM_TYPE.ITEM_ARMOUR) return TIPS_PATH.JIANGQI;
  if (type === ITEM_TYPE.ITEM_FLAG) return TIPS_PATH.FLAG;
  if (type >= ITEM_TYPE.ITEM_BOX && type < ITEM_TYPE.END) return TIPS_PATH.BOX;
  console.log('未知类型', id);
  return null;
}
