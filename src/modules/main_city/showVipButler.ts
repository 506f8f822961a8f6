import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { host, storage } from '@/engine';

const SHOWN_KEY = 'login_time';
/** Days without the picture after it has been shown. */
const PAUSE = 3;

/** Shows the picture of the butler who looks after paying players, at most every few days and not below the guide. */
export function showVipButler(): void {
  const { activity, vipButler } = Account.get().role;
  const butlers = activity.getActivityInfo(ACTIVITY_TYPE.VIP_MANAGEMENT);
  if (!butlers || !vipButler || vipButler.gold < 0) {
    return;
  }
  const pictures = butlers[vipButler.gold] as Record<string, string> | undefined;
  const picture = pictures?.[`${host.system}ImgId`];
  if (picture && !NewGuideMgr.instance.isGuideStart && isDue()) {
    UIManager.instance.open(ViewModule.VIP_MANAGEMENT, picture, host.system);
  }
}

function isDue(): boolean {
  const now = KeepAlive.instance.serverUTCTime;
  const shown = storage.getItem(SHOWN_KEY);
  const days = Math.floor(Math.abs(now - Number(shown)) / CommonConfig.DAY);
  if (shown !== null && days < PAUSE) {
    return false;
  }
  storage.setItem(SHOWN_KEY, String(now));
  return true;
}
