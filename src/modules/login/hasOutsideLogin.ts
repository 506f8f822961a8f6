import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';

/** A package of the publisher's that offers only its own accounts. */
const OWN_ACCOUNTS_AID = '112357';

/** Whether players may come with an account of WeChat or QQ, for which only an app can ask. */
export function hasOutsideLogin(): boolean {
  const { instance: sdk } = SDKMgr;
  if (!host.isPhone || sdk.isAppStore() || sdk.isTW()) {
    return false;
  }
  const platform = sdk.getPlatform();
  const isOwnOnly =
    platform === ChannelEnum.DASK1344 ||
    platform === ChannelEnum.DASK1344Pre ||
    (platform === ChannelEnum.DASK && sdk.getCorvelAid() === OWN_ACCOUNTS_AID);
  return host.system !== 'Android' || !isOwnOnly;
}
