import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { isLockable } from '@/rules/items';

/** The `boxType` of chests that open from a level of the player on. */
const LEVEL_BOX = 1;
/** Single items that can be locked whatever they are, by their own ids. */
const LOCKABLE_IDS: readonly number[] = [700, 703, 704, 705, 707, 708, 713];

export const isWearable = ({ type }: EquipmentData): boolean =>
  type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY;

/** Whether an item waits outside the bag, and will be gone. */
export const isTemporary = ({ expireTime }: EquipmentData): boolean => expireTime > 0;

/** Whether an item outside the bag can still be drawn. One whose time is over would be refused, and hold up all others. */
export const isDrawable = (item: EquipmentData): boolean =>
  isTemporary(item) && item.expireDate > KeepAlive.instance.serverUTCTime;

export const isUpLevelBox = ({ type, boxType }: EquipmentData): boolean =>
  type === ITEM_TYPE.ITEM_BOX && boxType === LEVEL_BOX;

/** Whether anybody pays for an item. What else may speak against its sale the player is told when he tries. */
export const canSale = (item: EquipmentData): boolean =>
  !isUpLevelBox(item) && item.getSellReward().num > 0;

export const canDownLevel = (item: EquipmentData): boolean =>
  isWearable(item) && item.level > 1 && !isTemporary(item);

/** Whether the player can lock an item from the bag; flags are locked where they stand. */
export const canLock = (item: EquipmentData): boolean =>
  LOCKABLE_IDS.includes(item.dbId) || (item.type !== ITEM_TYPE.ITEM_FLAG && isLockable(item));

/** Present lock of an item, which may have opened unnoticed. */
export function lockOf(item: EquipmentData): EQUIPMENT_LOCK_TYPE {
  const isOver = item.leaveTime <= KeepAlive.instance.serverUTCTime;
  if (item.leaveType === EQUIPMENT_LOCK_TYPE.LOCKING && isOver) {
    item.finishUnlocking();
  }
  return item.leaveType;
}

/** Offers to lock an item, or to open its lock. */
export function openLock(item: EquipmentData): void {
  if (canLock(item)) {
    const bound = { equip_id: item.dbId, lock_type: lockOf(item) };
    UIManager.instance.open(ViewModule.GENERAL_LOCK_VIEW, bound);
  }
}
