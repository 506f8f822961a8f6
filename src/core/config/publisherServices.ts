import { keys } from '@/config/settings';

const APP_ID = '1';
const GAME_ID = '9';

/** The account and payment services of the publisher below one root. */
export function publisherServices(root: string) {
  return {
    /** Closes the texts whose digests sign the requests. */
    APP_KEY: keys.app,
    BASE_URL: root,
    SERVER_URL: `${root}/zolh5/servers`,
    ENTER_SERVER_URL: `${root}/zolh5/history`,
    SMSCODE_URL: `${root}/zolh5/sendsms`,
    REGISTER_URL: `${root}/zolh5/register`,
    LOGIN_URL: `${root}/zolh5/login`,
    OPEN_LOGIN_URL: `${root}/mobileapi/openlogin`,
    RAND_USER_URL: `${root}/zolh5/RandUser`,
    NOTICE_URL: `${root}/zolh5/notice`,
    MOBILE_LOGIN_URL: `${root}/zolh5/mobileLogin`,
    SMS_LOGIN_URL: `${root}/zolh5/smsLogin`,
    IPA_PAY_URL: `${root}/mobilepay/order`,
    CHECK_RAND_USER_URL: `${root}/zolh5/checkRandUser`,
    GAME_ID,
    APP_ID,
    SERVER_PARAMS: { appid: APP_ID, gameid: GAME_ID, flag: 'h5' },
  };
}
