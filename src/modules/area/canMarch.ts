/*
 * Checks in turn the military cooldown, the orders and the soldiers, and stops at the first
 * obstacle. Each refusal shows its own message or dialog, so a caller has nothing to add when it
 * gets false.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Whether the army can march now. Without soldiers to fill its ranks the player decides, and it marches at once. */
export function canMarch(march: () => void): boolean {
  const { militaryOrder, level, charInfo } = Account.get().role;
  if (CDManager.instance.getCDTime(CDTimeEnum.MILITARY) > 0) {
    warn('battle.inCoolTime');
    return false;
  }
  if (militaryOrder <= 0) {
    CCUtil.showBuyOrder();
    return false;
  }
  // Lords below the limit march without soldiers; a missing charInfo counts as none.
  if (level >= CommonConfig.SOLDIER_LIMIT_LEVEL && (charInfo?.soldier_num ?? 0) <= 0) {
    const tip = ConsumeTipEnum.NOT_ENOUGH_SOLDIER;
    // The dialog gets march itself, so the caller must not run it after false.
    MessageBox.Show(getText('lk.attack.error4'), '', march, null, '', '', tip);
    return false;
  }
  return true;
}
