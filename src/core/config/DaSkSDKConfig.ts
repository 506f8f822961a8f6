/*
 * Builds the publisher's service addresses on one root; the shared set is spread first, so a key
 * written after it wins over one of the same name.
 */
import { webRoots } from '@/config/settings';
import { packageAid } from './packageAid';
import { publisherServices } from './publisherServices';

const root = webRoots.publisher;

/** The publisher's services for his own accounts. */
export const DaSkSDKConfig = {
  ...publisherServices(root),
  REGISTER_REPORT_URL: `${root}/mobileapi/equipmentreg`,
  EQUIPINFO_URL: `${root}/mobileapi/equipment`,
  UPDATE_ACCOUNT: `${root}/zolh5/updateaccount`,
  UPDATE_PASSWORD: `${root}/zolh5/updatepassword`,
  MOBILE_PAY_URL: `${root}/mobileapi/pay/`,
  PCPAY_URL: `${root}/pay/index/`,
  COMMENT: 'corvel,android',
  // Computed at each read, not when the module loads.
  get AID(): string {
    return packageAid('112846');
  },
};
