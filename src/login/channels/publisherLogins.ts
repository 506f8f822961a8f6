import { DaSkSDKConfig } from '@/core/config/DaSkSDKConfig';
import { now } from './webForms';

/** Answer of the publisher to successful logins of outside accounts; all others are refusals. */
export const OUTSIDE_LOGIN_SUCCESS = 1;

/** The ad id of all players who come through QQ. */
const QQ_AID = '108014';

/** The login of a WeChat account, which is known by its union id. */
export function wxForm(unionid: string, openid: string, wxAppId: string) {
  return {
    appid: DaSkSDKConfig.APP_ID,
    openid: unionid,
    opentype: 'wx',
    time: now(),
    txappid: wxAppId,
    txopenid: openid,
  };
}

/** The login of a QQ account, which is known by its open id. */
export function qqForm(unionid: string, openid: string, qqAppId: string) {
  return {
    appid: DaSkSDKConfig.APP_ID,
    openid,
    opentype: 'qq',
    time: now(),
    adi: QQ_AID,
    openusername: unionid,
    txappid: qqAppId,
    txopenid: openid,
  };
}
