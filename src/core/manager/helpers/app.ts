import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { host } from '@/engine';

/** The classes of the app that the client calls. */
const ANDROID_CLASS = 'NativeTools';
const IOS_CLASS = 'SDKInterface';

/** The code that the packages of the publisher's partner report; they are the publisher's edition. */
const PARTNER_CODE = 'CORVEL';

/** The edition of each app on Android, which is asked once. */
const editionOf = new WeakMap<object, ChannelEnum>();

/** Calls a method of the app around the game. Elsewhere than on phones nothing is called, and the answer is empty. */
export function callApp(method: string, ...values: string[]): string {
  switch (host.system) {
    case 'Android':
      return host.native?.call(ANDROID_CLASS, method, ...values) || '';
    case 'iOS':
    case 'OS X':
      return (
        host.native?.call(IOS_CLASS, values.length > 0 ? `${method}:` : method, ...values) || ''
      );
    default:
      return '';
  }
}

/** The edition of the app; browsers play the publisher's. */
export function appEdition(): ChannelEnum {
  if (host.system === 'iOS' || host.system === 'OS X') {
    return callApp('getPlatform') as ChannelEnum;
  }
  if (host.system !== 'Android' || !host.native) {
    return ChannelEnum.DASK;
  }
  const known = editionOf.get(host.native);
  if (known) {
    return known;
  }
  const code = callApp('getChannelPlatform');
  const edition = code === PARTNER_CODE ? ChannelEnum.DASK : (code as ChannelEnum);
  editionOf.set(host.native, edition);
  return edition;
}
