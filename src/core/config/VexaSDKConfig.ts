import { keys, webRoots } from '@/config/settings';

const root = webRoots.maker;
const APP_ID = '1';
const GAME_ID = '1';

/** The maker's services for accounts and payments. */
export const VexaSDKConfig = {
  /** Closes the texts whose digests sign the requests. */
  APP_KEY: keys.app,
  /** Closes the texts of pay pages. */
  MOBILE_PAY_KEY: keys.mobilePay,
  BASE_URL: root,
  SERVER_URL: `${root}/zolh5/servers`,
  ENTER_SERVER_URL: `${root}/zolh5/history`,
  SMSCODE_URL: `${root}/zolh5/getSmsCode`,
  REGISTER_URL: `${root}/zolh5/register`,
  LOGIN_URL: `${root}/zolh5/login`,
  MOBILE_PAY_URL: `${root}/Mobpay/index/`,
  PCPAY_URL: `${root}/pay/index/`,
  OPEN_LOGIN_URL: `${root}/User3part/loginMobCallback`,
  RAND_USER_URL: `${root}/zolh5/RandUser`,
  NOTICE_URL: `${root}/zolh5/notice`,
  EQUIPINFO_URL: `${root}/mobileapi/equipment`,
  MOBILE_LOGIN_URL: `${root}/zolh5/mobileLogin`,
  SMS_LOGIN_URL: `${root}/zolh5/smsLogin`,
  GET_LOGIN_NAME: `${root}/zolh5/getLoginNameByServerid`,
  CHECK_THIRD_USER: `${root}/zolh5/checkThirdUser`,
  IPA_PAY_URL: `${root}/mobilepay/order`,
  GAME_ID,
  APP_ID,
  SERVER_PARAMS: { appid: APP_ID, gameid: GAME_ID, flag: 'h5' },
};
