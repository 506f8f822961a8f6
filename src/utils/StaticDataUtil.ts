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
import {
  getActivityCostData,
  getCostInfo,
  getCostInfoNew,
  getEtchName,
  getIconFile,
  getRewardIconPathAndNameAndCount,
  getSimpleData,
} from '@/static_data/costInfo';
import { ETCHED_KINDS, ITEM_KINDS, MATERIAL_KINDS } from '@/static_data/itemOf';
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

/** Kinds without a tip. */
const SILENT_KINDS: ReadonlySet<Kind> = new Set([
  Kind.TOKEN,
  Kind.ELITE_CARD,
  Kind.CITYFACADE,
  Kind.SUPER_GENERAL,
  Kind.GENERAL_SKIN,
]);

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
  static readonly getCostInfo = getCostInfo;
  static readonly getCostInfoNew = getCostInfoNew;
  static readonly getActivityCostData = getActivityCostData;
  static readonly getRewardIconPathAndNameAndCount = getRewardIconPathAndNameAndCount;
  static readonly getIconFile = getIconFile;
  static readonly getEtchName = getEtchName;
  static readonly getSimpleData = getSimpleData;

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
