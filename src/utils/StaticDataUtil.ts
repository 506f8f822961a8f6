import { CommonTips } from '@/core/common/CommonTips';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Node, storage } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { ETCHED_KINDS, ITEM_KINDS, MATERIAL_KINDS } from '@/static_data/itemOf';
import { StaticData } from '@/static_data/StaticData';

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

/** Descriptions of rewards for texts and tips, and settings that are stored on the device. */
export class StaticDataUtil {
  static readonly SEASON = SEASON;

  static getIsRes(kind: Kind): boolean {
    return !ITEM_KINDS.has(kind);
  }

  static getIsMaterial(kind: Kind): boolean {
    return MATERIAL_KINDS.has(kind);
  }

  // Tips

  /** The prefab of the tip that explains a reward, if it has one. */
  static getTipsPfb(kind: Kind, id: number): TIPS_PATH | null {
    if (kind === Kind.EQUIPMENT) {
      return equipmentTip(id);
    }
    if (SILENT_KINDS.has(kind)) {
      return null;
    }
    if (MATERIAL_KINDS.has(kind)) {
      return TIPS_PATH.MATERIAL;
    }
    if (ETCHED_KINDS.has(kind)) {
      return TIPS_PATH.ETCHED;
    }
    if (kind === Kind.RARE) {
      return TIPS_PATH.RARE;
    }
    if (kind === Kind.EX_DRAWING) {
      return TIPS_PATH.EX_DRAWING;
    }
    if (kind === Kind.ATTSTONE) {
      return TIPS_PATH.ATTSTONE;
    }
    return kind === Kind.SKILL_CARD ? TIPS_PATH.SKILLCARD : TIPS_PATH.RES;
  }

  /** Lets a node explain a reward when it is tapped, in place of the one it showed before. */
  static registTipsByCostInfo(info: CostInfoData, node: Node): void {
    const path = StaticDataUtil.getTipsPfb(info.type, info.ident);
    const known = node.getComponent(CommonTips);
    if (known ? !rewardTips.has(known) : !path) {
      return;
    }
    const tips = known ?? node.addComponent(CommonTips);
    rewardTips.add(tips);
    tips.pfbFun = () => path;
    tips.paramFun = () => [info.type, info.ident, info.num];
  }

  // Storage

  static getLocalStorage(key: string): string | null {
    return storage.getItem(key);
  }

  static setLocalStorage(key: string, value: string | number): void {
    storage.setItem(key, String(value));
  }
}

function equipmentTip(id: number): TIPS_PATH | null {
  const type = StaticData.instance.equipment.getItemById(id)?.type;
  if (type === undefined) {
    return null;
  }
  if (type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY) {
    return TIPS_PATH.EQUIP;
  }
  if (type > ITEM_TYPE.ITEM_JEWELRY && type <= ITEM_TYPE.ITEM_ARMOUR) {
    return TIPS_PATH.JIANGQI;
  }
  if (type === ITEM_TYPE.ITEM_FLAG) {
    return TIPS_PATH.FLAG;
  }
  if (type >= ITEM_TYPE.ITEM_BOX && type < ITEM_TYPE.END) {
    return TIPS_PATH.BOX;
  }
  console.log('unknown kind', id);
  return null;
}
