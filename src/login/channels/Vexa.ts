/*
 * Implements each way to log in at the maker's own edition, and the addresses of its pay pages.
 * Logins by password, phone or as a guest run through finishLogin, which converts the answer and
 * keeps the password's digest. Logins through WeChat, QQ and Weibo share _logInOutside; the first
 * two continue in Login, Weibo's enters the game directly. The pay methods read names, role and
 * server from the shared Account, so they need a finished login and a chosen server. Address and
 * sign must be made from the same moment.
 */
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';
import { warnOf } from '@/utils/warn';
import type { HttpFields } from '../HttpRequest';
import { Login } from '../Login';
import { StorageMgr } from '../StorageMgr';
import {
  enterAccount,
  finishLogin,
  keepPassword,
  type OutsideAccount,
  readRegistration,
} from './accounts';
import { type ChannelLoginRet, SDKRetCode, type WebAccount } from './ChannelTypes';
import { MakerAccounts } from './MakerAccounts';
import { escapeSegment, writeSegments } from './payAddress';
import { logInOutside, readSdkResult, showLoginFailure } from './sdkResults';
import { advertisingTag } from './settings';
import { failEmpty, get, now, post, signed, signOf, whenAnswered } from './webForms';

const { SUCCESS } = ServerRetStatusEnum;

/** The maker's own edition. */
export class Vexa extends MakerAccounts {
  /** The game at the pay pages. */
  private readonly _gameid = 'zol';

  protected get _source() {
    // Everything that is not the Android app, a browser included, asks for the iOS list.
    return { flag: host.system === 'Android' ? 'vexa,android' : 'vexa,iosnew1', agent: 'vexa' };
  }

  // Logins

  override register(mobile: string, psw: string, code: string): Promise<ChannelLoginRet> {
    // readRegistration replaces the usual reader, since a new account has to report an empty list
    // of last servers.
    return whenAnswered(finishLogin(this._register(mobile, psw, code), readRegistration));
  }

  login(username: string, passwd: string): Promise<ChannelLoginRet> {
    return whenAnswered(finishLogin(this._login(username, passwd)));
  }

  override loginByOneKey(phoneNumber: string): Promise<ChannelLoginRet> {
    const form = { ...phoneParams(), time: now(), mobile: phoneNumber, aid: '0' };
    const request = get<WebAccount>(
      VexaSDKConfig.MOBILE_LOGIN_URL,
      signed(form, 'appid mobile gameid time'),
    );
    // A failed request makes this promise reject with an empty value, so the caller gets an end to
    // the wait and can offer the login again.
    return finishLogin(request).catch(failEmpty);
  }

  override loginBySMS(phoneNumber: string, smsCode: string): Promise<ChannelLoginRet> {
    const form = {
      ...phoneParams(),
      mobile: phoneNumber,
      mobilecode: smsCode,
      time: now(),
      aid: '0',
    };
    const request = get<WebAccount>(
      VexaSDKConfig.SMS_LOGIN_URL,
      signed(form, 'appid mobile mobilecode gameid time'),
    );
    return finishLogin(request).catch(failEmpty);
  }

  override guestLogin(): Promise<ChannelLoginRet> {
    const form = { ...phoneParams(), time: now() };
    const request = get<WebAccount>(VexaSDKConfig.RAND_USER_URL, signed(form, 'appid gameid time'));
    return finishLogin(request).catch(failEmpty);
  }

  override wxLogin(unionid: string, openid: string, wxAppId: string): void {
    const form = {
      uid: unionid,
      agent: 'wx',
      time: now(),
      txappid: wxAppId,
      txopenid: openid,
      adskey: isOnAndroid() ? 'vexa' : advertisingTag,
    };
    this._openLogin(form, LOGIN_TYPE.WX);
  }

  override qqLogin(unionid: string, openid: string, qqAppId: string): void {
    // QQ's players are known by their openid, where WeChat's go by the unionid. The unionid still
    // travels along as openusername.
    const form = {
      uid: openid,
      agent: 'qq',
      time: now(),
      txappid: qqAppId,
      txopenid: openid,
      adskey: isOnAndroid() ? 'vexa' : advertisingTag,
      openusername: unionid,
    };
    this._openLogin(form, LOGIN_TYPE.QQ);
  }

  /** Weibo's players are not kept among the saved accounts. */
  override async sinaLogin(userid: string): Promise<void> {
    const form = { uid: userid, agent: 'sina', time: now(), adskey: advertisingTag };
    const account = await this._logInOutside(form);
    // No account means a refusal that the player has been told about, so there is nothing left to
    // do.
    if (account) {
      enterAccount(account);
    }
  }

  override sdkLoginResult(data: string): void {
    const result = readSdkResult(data);
    showLoginFailure(result);
    // Leads WeChat and QQ results back to wxLogin and qqLogin of this channel. Weibo's code is
    // handled separately below.
    logInOutside(this, result);
    if (result.code === SDKRetCode.CODE_LOGIN_SINA_SUCCESS) {
      this.sinaLogin(result.userid ?? '');
    }
  }

  private async _openLogin(form: OutsideForm, type: LOGIN_TYPE): Promise<void> {
    const account = await this._logInOutside(form);
    if (!account) {
      return;
    }
    const { username } = account;
    StorageMgr.instance.set('username', username);
    // An account from outside has no uid, so its username also serves as the unique id.
    const result = { code: SUCCESS, loginName: username, accountUniqueId: username };
    Login.instance.loginResult(result, type);
  }

  /** Gives no account when the web service refuses, which tells the player why. */
  private async _logInOutside(form: OutsideForm): Promise<OutsideAccount | null> {
    const { status, info } = await whenAnswered(
      post<unknown, OutsideAccount | string>(
        VexaSDKConfig.OPEN_LOGIN_URL,
        signed(form, 'uid agent', keys.openLogin),
      ),
    );
    // On success info holds the account, on refusal a text with the reason. The type is checked
    // besides the status, so that a text is never taken for an account.
    if (status !== SUCCESS || typeof info === 'string') {
      warnOf(String(info));
      return null;
    }
    keepPassword(info.password);
    return info;
  }

  // Payments

  /** The address of the pay page or, for the small client app around the page, all that it needs to open it. */
  getPayUrl(extent_string = ''): string {
    const { server, serverId, username, loginname } = Account.get();
    // Whole seconds, taken once: the same number goes into the sign and beside it, and the two
    // would not match if it were read twice.
    const time = Math.round(Date.now() / 1000);
    if (server.isSmallEndpoint) {
      // The result is JSON and no address here. buy hands it unchanged to the client app, so it
      // must not be opened as a page.
      return JSON.stringify({
        password: StorageMgr.instance.get('userPassword'),
        url: VexaSDKConfig.MOBILE_PAY_URL,
        serverid: serverId,
        gameid: this._gameid,
        username,
        login_name: loginname,
        role_name: roleName(),
        agent: 'vexa',
        client: 'ios',
        time,
        sign: this.getPayMd5(time),
        extent_string,
        key: VexaSDKConfig.MOBILE_PAY_KEY,
      });
    }
    switch (host.system) {
      case 'Browser':
        return `${VexaSDKConfig.PCPAY_URL}game/${this._gameid}/s/${serverId}/loginname/${escapeSegment(loginname)}${extent_string}`;
      case 'Android':
        return this._phonePage(SDKMgr.instance.getPlatform(), 'android', time) + extent_string;
      case 'iOS':
        return this._phonePage('vexa', 'ios', time) + extent_string;
      // Without a page buy turns to the payment of the app.
      default:
        return '';
    }
  }

  private _phonePage(agent: string, client: string, time: number): string {
    // Names are escaped for the address only. getPayMd5 reads the account again and signs the
    // values without escapeSegment, so the two forms must not be mixed.
    const { serverId, username, loginname } = Account.get();
    return (
      VexaSDKConfig.MOBILE_PAY_URL +
      writeSegments({
        serverid: serverId,
        gameid: this._gameid,
        username: escapeSegment(username),
        login_name: escapeSegment(loginname),
        role_name: escapeSegment(roleName()),
        agent,
        client,
        time,
        sign: this.getPayMd5(time),
      })
    );
  }

  override getPayMd5(timestamp: number): string {
    const { serverId, username, loginname, role } = Account.get();
    // The order is part of the sign. Android signs both names, the raw role name, server, time and
    // platform; elsewhere loginname stands twice, the role name is encoded and the game's code is
    // added. For server 7 the second kind ends in "zol71700000000vexaios" before the key.
    const values = isOnAndroid()
      ? [username, loginname, role.accName, serverId, timestamp, SDKMgr.instance.getPlatform()]
      : [loginname, loginname, roleName(), this._gameid, serverId, timestamp, 'vexa', 'ios'];
    return signOf(VexaSDKConfig.MOBILE_PAY_KEY, ...values);
  }
}

interface OutsideForm extends HttpFields {
  uid: string;
  agent: string;
}

const phoneParams = () => ({ ...VexaSDKConfig.SERVER_PARAMS, flag: 'vexaios' });

/** The role's name as pay pages read it. */
function roleName(): string {
  // encodeURI leaves "/" as it is, so an address also needs escapeSegment, which makes it %2F.
  return encodeURI(Account.get().role.accName);
}

/** Whether the device runs Android, also in a browser. */
function isOnAndroid(): boolean {
  // In a browser host.system says "Browser" on any device, so the user agent has to tell.
  return host.isNative ? host.system === 'Android' : /android/i.test(navigator.userAgent);
}
