import { StaticData } from '@/static_data/StaticData';
import { inform, informOf } from '@/utils/inform';
import type { ChannelBase } from './ChannelBase';
import { SDKRetCode } from './ChannelTypes';

/** Result of a login or a payment in the app; the code decides which fields are set. */
export interface SdkResult {
  code: SDKRetCode;
  token?: string;
  unionid?: string;
  openid?: string;
  wxAppId?: string | null;
  qqAppId?: string | null;
  userid?: string;
  facebookId?: string;
  receipt?: string;
  ext?: string;
  /** The account, the server and its host that the player has chosen on the regional platform. */
  MantoroID?: string;
  ServerID?: string;
  serverDomain?: string;
}

export function readSdkResult(text: string): SdkResult {
  return JSON.parse(text);
}

const LOGIN_FAILURES: Partial<Record<SDKRetCode, string>> = {
  [SDKRetCode.CODE_LOGIN_FAILE]: 'sdk.login.lbl.tips0',
  [SDKRetCode.CODE_LOGIN_CANCEL]: 'sdk.login.lbl.tips1',
  [SDKRetCode.CODE_LOGIN_DENIED]: 'sdk.login.lbl.tips2',
};

const PAYMENTS: Partial<Record<SDKRetCode, string>> = {
  [SDKRetCode.CODE_PAY_SUCCESS]: 'sdk.pay.lbl.tips1',
  [SDKRetCode.CODE_PAY_FAILE]: 'sdk.pay.lbl.tips2',
  [SDKRetCode.CODE_PAY_CANCEL]: 'sdk.pay.lbl.tips3',
};

/** Tells the player of a login that came to nothing. */
export function showLoginFailure({ code }: SdkResult): void {
  const key = LOGIN_FAILURES[code];
  if (key) {
    informOf(StaticData.instance.preLoaded.getLangByKey(key));
  }
}

/** Tells the player how a payment has ended. */
export function showPayment({ code }: SdkResult): void {
  const key = PAYMENTS[code];
  if (key) {
    inform(key);
  }
}

/** Goes on with a login through WeChat or QQ. A WeChat account may be known through both. */
export function logInOutside(channel: ChannelBase, result: SdkResult): void {
  const { code, unionid = '', openid = '', wxAppId = null, qqAppId = null } = result;
  if (code === SDKRetCode.CODE_LOGIN_QQ_SUCCESS) {
    channel.qqLogin?.(unionid, openid, qqAppId ?? '');
  } else if (code === SDKRetCode.CODE_LOGIN_WECHAT_SUCCESS) {
    if (wxAppId !== null) {
      channel.wxLogin?.(unionid, openid, wxAppId);
    }
    if (qqAppId !== null) {
      channel.qqLogin?.(unionid, openid, qqAppId);
    }
  }
}
