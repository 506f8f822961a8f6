import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { StaticData } from '@/static_data/StaticData';

const isFree = (vipLevel: number): boolean =>
  StaticData.instance.vipFunc.getVipPowerCountByLevel(VipFuncEnum.AUTOMATIC_TOWER, vipLevel) > 0;

/** Whether the player's men go up the tower without his word. */
export const climbsAlone = (): boolean => isFree(Account.get().role.vipLevel);

/** The first VIP level that lets them. */
export function levelToClimbAlone(): number {
  let level = 1;
  while (level < CommonConfig.MAX_VIP_LEVEL && !isFree(level)) {
    level++;
  }
  return level;
}
