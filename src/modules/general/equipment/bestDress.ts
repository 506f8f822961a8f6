/*
 * Finds the strongest usable item of each type among what a general wears and what lies in the
 * bag, and returns only those that he does not wear yet.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EQUIP_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';

/** Best items for a general; quality counts before level. Of the bag's equal ones the first is taken. */
export function bestDress(generalId: number): EquipmentData[] {
  const { level, equipment } = Account.get().role;
  const worn = equipment.getEquipsByGeneralID(generalId);
  const carriesFlags = level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL;
  const best = new Map<ITEM_TYPE, EquipmentData>();
  // Worn items go in first, so one from the bag must be truly better; a tie changes nothing.
  for (const type of EQUIP_TYPE) {
    const item = worn?.get(type);
    if (item) {
      best.set(type, item);
    }
  }
  for (const item of equipment.equipBagList.values()) {
    const isOpen = carriesFlags || item.type !== ITEM_TYPE.ITEM_FLAG;
    // Items with an expiry time above 0 are passed over.
    const isUsable = isOpen && item.expireTime <= 0 && item.needLvl <= level;
    if (isUsable && isBetter(item, best.get(item.type))) {
      best.set(item.type, item);
    }
  }
  return [...best.values()].filter((item) => worn?.get(item.type) !== item);
}

/**
 * Quality 4 at level 1 beats quality 3 at level 50.
 */
function isBetter(item: EquipmentData, other: EquipmentData | undefined): boolean {
  return (
    !other ||
    item.qualityType > other.qualityType ||
    (item.qualityType === other.qualityType && item.level > other.level)
  );
}
