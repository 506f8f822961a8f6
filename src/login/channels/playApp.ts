import { CommonConfig } from '@/core/config/CommonConfig';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { copyText, type NativeStandIn, openPage } from '@/engine';
import { SDKRetCode } from './ChannelTypes';
import { pageEdition } from './pageEdition';

const PLAYER = 'practice';

/** Answers for the app when there is none, so that a page can play any edition on any phone. */
export function playApp(app: NativeStandIn): void {
  const outside = { unionid: PLAYER, openid: PLAYER };
  const answers: typeof app.answers = {
    getChannelPlatform: pageEdition(),
    getPlatform: pageEdition(),
    getGameVersionName: CommonConfig.GAME_VERSION,
    getAppVersion: CommonConfig.GAME_VERSION,
    getLoginName: PLAYER,
    sdkLogin: reports({ code: SDKRetCode.CODE_LOGIN_SUCCESS, token: PLAYER }),
    wxLogin: reports({ code: SDKRetCode.CODE_LOGIN_WECHAT_SUCCESS, wxAppId: 'wx', ...outside }),
    qqLogin: reports({ code: SDKRetCode.CODE_LOGIN_QQ_SUCCESS, qqAppId: 'qq', ...outside }),
    sinaLogin: reports({ code: SDKRetCode.CODE_LOGIN_SINA_SUCCESS, userid: PLAYER }),
    'sdkPay:': reports({ code: SDKRetCode.CODE_PAY_SUCCESS, receipt: PLAYER, ext: '' }),
    toUrl(url) {
      openPage(url);
      return '';
    },
    copyStringToClipboard: (text) => (copyText(text) ? '1' : ''),
  };
  Object.assign(app.answers, { ...answers, ...app.answers });
}

/** Logins and payments end some time after the call that starts them. */
function reports(result: { code: SDKRetCode; [field: string]: unknown }): () => string {
  return () => {
    setTimeout(() => SDKMgr.sdkLoginResult(JSON.stringify(result)));
    return '';
  };
}
