import { webRoots } from '@/config/settings';
import { packageAid } from './packageAid';
import { publisherServices } from './publisherServices';

/** The publisher's services for accounts of the App Store editions. */
export const AppStoreSDKConfig = {
  ...publisherServices(webRoots.appStore),
  get AID(): string {
    return packageAid('112916');
  },
};
