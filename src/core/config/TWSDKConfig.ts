import { webRoots } from '@/config/settings';
import { regionalEdition } from '@/login/channels/settings';

const root = webRoots.regional;
const APP_ID = '1';
const GAME_ID = '1';

/** The services of the regional publisher. */
export const TWSDKConfig = {
  BASE_URL: root,
  SERVER_URL: `${root}/zol/listserver.do`,
  LOGIN_URL: `${root}/zol/login.do`,
  OPEN_LOGIN_URL: `${root}/zol/login_partner.do`,
  NOTICE_URL: `${root}/zolh5/notice`,
  MOBILE_PAY_URL: regionalEdition.payPage,
  GAME_ID,
  APP_ID,
  SERVER_PARAMS: { appid: APP_ID, gameid: GAME_ID, flag: 'h5' },
  SSL_HOST: regionalEdition.gateway,
};
