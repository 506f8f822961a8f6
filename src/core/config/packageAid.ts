import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';

const PAGE_AID = '108981';

/** The ad id of the package that the player has; that of the App Store editions is given. */
export function packageAid(appStoreAid: string): string {
  const { instance: sdk } = SDKMgr;
  if (host.system === 'Android') {
    return sdk.getCorvelAid();
  }
  return host.system === 'iOS' && sdk.isAppStore() ? appStoreAid : PAGE_AID;
}
