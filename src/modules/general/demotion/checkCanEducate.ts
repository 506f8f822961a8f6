import { Account } from '@/cache/account/Account';
import { hasRoomForItemsOf } from '@/cache/equipment/hasRoomForItemsOf';
import { warn } from '@/utils/warn';

/** Whether a general may be given up: he is not the last one, and all that he wears finds room. It says why not. */
export function checkCanEducate(generalId: number): boolean {
  const { general } = Account.get().role;
  if (general.generalList.size === 1) {
    warn('inherit.text16');
    return false;
  }
  if (general.inheritCellGenerals.has(generalId)) {
    warn('generalAppoint.error.demote');
    return false;
  }
  if (!hasRoomForItemsOf(generalId)) {
    warn('inherit.text17');
    return false;
  }
  return true;
}
