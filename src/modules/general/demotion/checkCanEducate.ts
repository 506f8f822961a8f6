import { Account } from '@/cache/account/Account';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Formula } from '@/utils/Formula';
import { warn } from '@/utils/warn';

/** Whether a general may be given up: he is not the last one, and all that he wears finds room. It says why not. */
export function checkCanEducate(generalId: number): boolean {
  const { general, equipment, remainWareHouse } = Account.get().role;
  if (general.generalList.size === 1) {
    warn('inherit.text16');
    return false;
  }
  if (general.inheritCellGenerals.has(generalId)) {
    warn('generalAppoint.error.demote');
    return false;
  }
  const worn = equipment.getEquipsByGeneralID(generalId);
  const hasFlag = worn?.has(ITEM_TYPE.ITEM_FLAG) ?? false;
  const others = (worn?.size ?? 0) - (hasFlag ? 1 : 0);
  const isFlagBagFull = equipment.flagsBagList.size >= Formula.maxFlagNum();
  if ((hasFlag && isFlagBagFull) || others > Math.max(0, remainWareHouse)) {
    warn('inherit.text17');
    return false;
  }
  return true;
}
