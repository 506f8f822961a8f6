import { Account } from '@/cache/account/Account';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Formula } from '@/utils/Formula';

/** Whether all that a general wears would find room if he left; flags have a bag of their own. */
export function hasRoomForItemsOf(generalId: number): boolean {
  const { equipment, remainWareHouse } = Account.get().role;
  const worn = equipment.getEquipsByGeneralID(generalId);
  const hasFlag = worn?.has(ITEM_TYPE.ITEM_FLAG) ?? false;
  const others = (worn?.size ?? 0) - (hasFlag ? 1 : 0);
  const isFlagBagFull = equipment.flagsBagList.size >= Formula.maxFlagNum();
  return !(hasFlag && isFlagBagFull) && others <= Math.max(0, remainWareHouse);
}
