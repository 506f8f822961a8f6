import { webRoots } from '@/config/settings';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { SDKMgr } from '@/core/manager/SDKMgr';
import { copyText, type NativeStandIn, openPage } from '@/engine';
import { HttpRequest } from '../HttpRequest';
import { SDKRetCode } from './ChannelTypes';
import { pageEdition } from './pageEdition';
import type { SdkResult } from './sdkResults';

const PLAYER = 'practice';
/** Milliseconds that logins and payments take. */
const MOMENT = 600;
/** Price of a purchase in the whole shop, in units of money. */
const USUAL_PURCHASE = 6;

/** Answers for the app when there is none, so that a page can play any edition on any phone. */
export function playApp(app: NativeStandIn, client: typeof SDKMgr): void {
  const report = (result: SdkResult) => later(() => client.sdkLoginResult(JSON.stringify(result)));
  const outside = { unionid: PLAYER, openid: PLAYER };
  let loggedInAt = 0;
  const answers: typeof app.answers = {
    getChannelPlatform: pageEdition(),
    getPlatform: pageEdition(),
    getGameVersionName: CommonConfig.GAME_VERSION,
    getAppVersion: CommonConfig.GAME_VERSION,
    getEquipmentId: PLAYER,

    getLoginName() {
      loggedInAt ||= Date.now() + MOMENT;
      return Date.now() < loggedInAt ? '' : PLAYER;
    },
    sdkLogin: () => report(loginResult()),
    wxLogin: () =>
      report({ code: SDKRetCode.CODE_LOGIN_WECHAT_SUCCESS, wxAppId: 'wx', ...outside }),
    qqLogin: () => report({ code: SDKRetCode.CODE_LOGIN_QQ_SUCCESS, qqAppId: 'qq', ...outside }),
    sinaLogin: () => report({ code: SDKRetCode.CODE_LOGIN_SINA_SUCCESS, userid: PLAYER }),
    sdkSwitchAccount: () => later(() => client.nativeExchangeAccount()),

    'sdkPay:': (order) => {
      // The order service may have refused.
      const { product, giftid, status } = JSON.parse(order);
      const code = status ? SDKRetCode.CODE_PAY_FAILE : SDKRetCode.CODE_PAY_SUCCESS;
      return report({ code, receipt: product, ext: giftid });
    },
    payFromSdk: (purchase) => later(() => sellInStore(JSON.parse(purchase))),

    toUrl(url) {
      openPage(url);
      return '';
    },
    copyStringToClipboard: (text) => (copyText(text) ? '1' : ''),
  };
  Object.assign(app.answers, { ...answers, ...app.answers });
}

function loginResult(): SdkResult {
  switch (pageEdition()) {
    case ChannelEnum.TW:
      return { code: SDKRetCode.CODE_LOGIN_FACEBOOK_SUCCESS, facebookId: PLAYER };
    case ChannelEnum.ZIDIZIRUD:
      return {
        code: SDKRetCode.CODE_LOGIN_ROSTIDE_SUCCESS,
        MantoroID: PLAYER,
        ServerID: '1',
        serverDomain: location.hostname,
      };
    default:
      return { code: SDKRetCode.CODE_LOGIN_SUCCESS, token: PLAYER };
  }
}

/** The stores for Android tell the game server by themselves what somebody has bought. */
async function sellInStore(purchase: Record<string, string | number>): Promise<void> {
  const { username, serverid, payNum, exStr } = purchase;
  await HttpRequest.instance.post(`${webRoots.maker}/practice/store`, {
    username,
    serverid,
    payNum: payNum || USUAL_PURCHASE,
    exStr,
  });
}

/** The app gives its answer at once, but the outcome takes a while. */
function later(action: () => void): string {
  setTimeout(action, MOMENT);
  return '';
}
