/*
 * Talks to the publisher's web services about servers, logins, accounts and payments. A typical
 * request takes its form from DaSkSDKConfig and the current Account, signs the fields named in a
 * list, and returns the answer through the helpers of webForms. Password, SMS, one-key and guest
 * logins return their result to the caller, while WeChat and QQ logins hand theirs to Login. Pay
 * addresses are built from the login name and server in Account and the password in StorageMgr, so
 * a login and a choice of server have to come first.
 */
import { Account } from '@/cache/account/Account';
import { DaSkSDKConfig } from '@/core/config/DaSkSDKConfig';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';
import { warnOf } from '@/utils/warn';
import type { HttpFields } from '../HttpRequest';
import { Login } from '../Login';
import { md5Text } from '../md5Text';
import { StorageMgr } from '../StorageMgr';
import { finishLogin, keepPassword, readRegistration } from './accounts';
import { ChannelBase } from './ChannelBase';
import type {
  ChannelLoginRet,
  Notice,
  ServerEntry,
  ServerListData,
  WebAccount,
  WebAnswer,
} from './ChannelTypes';
import { escapeSegment, writeSegments } from './payAddress';
import { OUTSIDE_LOGIN_SUCCESS, qqForm, wxForm } from './publisherLogins';
import { logInOutside, readSdkResult, showLoginFailure } from './sdkResults';
import { failEmpty, get, getList, now, post, signed, signOf, whenAnswered } from './webForms';

const { SUCCESS } = ServerRetStatusEnum;

/** Editions with lists of servers of their own. */
const SERVER_FLAGS: Partial<Record<ChannelEnum, string>> = {
  [ChannelEnum.DASK99]: 'dasksarvek1-99',
  [ChannelEnum.DASK133499]: 'dasksarvek1-99',
  [ChannelEnum.TEST]: '',
  [ChannelEnum.DASK1344]: '',
  [ChannelEnum.CORVEL_TAPTAP]: '',
  [ChannelEnum.DASKTRY]: '',
};

/** The publisher's web and Android editions, and every browser build. */
export class Dask extends ChannelBase {
  // Servers

  async getServerList(): Promise<ServerListData> {
    const username = Account.get().loginname;
    // The flag selects the list but is not among the signed names, unlike the time and the login
    // name.
    const form = { ...DaSkSDKConfig.SERVER_PARAMS, flag: serverFlag(), username, time: now() };
    const answer = await get<ServerListData>(
      DaSkSDKConfig.SERVER_URL,
      signed(form, 'appid gameid username time'),
    ).catch(failEmpty);
    // Another status, or a success without data, gives an empty object, so callers must expect
    // `servers` to be undefined.
    return (answer.status === SUCCESS && answer.data) || {};
  }

  /**
   * An entry without an id is reported with an empty `serverid`. Nothing waits for the answer, so
   * entering the server is not held up by it.
   */
  enterServer({ id = '' }: Partial<ServerEntry>): void {
    const username = Account.get().loginname;
    const form = { ...DaSkSDKConfig.SERVER_PARAMS, username, serverid: id, time: now() };
    whenAnswered(
      get(DaSkSDKConfig.ENTER_SERVER_URL, {
        ...signed(form, 'appid gameid username serverid time'),
        aid: DaSkSDKConfig.AID,
      }),
    );
  }

  /** Accounts have one login name for all servers. */
  getServerRoles(): null {
    return null;
  }

  override getNotice(channel: ChannelEnum): Promise<Notice[]> {
    const form = { ...DaSkSDKConfig.SERVER_PARAMS, flag: 'release', time: now(), channel };
    return getList(DaSkSDKConfig.NOTICE_URL, form);
  }

  // Logins

  login(username: string, passwd: string): Promise<ChannelLoginRet> {
    const form = { appid: DaSkSDKConfig.APP_ID, username, password: passwd, time: now() };
    const request = post<WebAccount>(
      DaSkSDKConfig.LOGIN_URL,
      signed(form, 'appid username password time'),
    );
    // No regReport follows here, in contrast to the SMS, guest and registration logins.
    return whenAnswered(finishLogin(request));
  }

  override loginByOneKey(phoneNumber: string): Promise<ChannelLoginRet> {
    const form = {
      ...DaSkSDKConfig.SERVER_PARAMS,
      flag: 'release',
      time: now(),
      mobile: phoneNumber,
      aid: DaSkSDKConfig.AID,
    };
    // The device's fields join the form after the signing, so they are sent without being part of
    // the signature.
    const request = get<WebAccount>(
      DaSkSDKConfig.MOBILE_LOGIN_URL,
      addEquipParam(signed(form, 'appid mobile gameid time')),
    );
    // A failed request becomes the result of failEmpty, where the other logins leave failures to
    // whenAnswered.
    return finishLogin(request).catch(failEmpty);
  }

  override loginBySMS(phoneNumber: string, smsCode: string): Promise<ChannelLoginRet> {
    const form = {
      appid: DaSkSDKConfig.APP_ID,
      gameid: DaSkSDKConfig.GAME_ID,
      mobile: phoneNumber,
      mobilecode: smsCode,
      time: now(),
      aid: DaSkSDKConfig.AID,
    };
    const request = get<WebAccount>(
      DaSkSDKConfig.SMS_LOGIN_URL,
      addEquipParam(signed(form, 'appid mobile mobilecode gameid time')),
    );
    // The device report depends only on a login name in the result, not on whether this login
    // created the account.
    return whenAnswered(this._reportNew(finishLogin(request)));
  }

  override guestLogin(): Promise<ChannelLoginRet> {
    // The partner is recognized by the platform of the server settings, not by the edition that
    // the app reports: CORVEL_TOUTIAO asks for a guest under 'daskdy', any other platform under
    // 'release'.
    const isPartner = Account.get().server.platform === ChannelEnum.CORVEL_TOUTIAO;
    const flag = isPartner ? 'daskdy' : 'release';
    const form = { ...DaSkSDKConfig.SERVER_PARAMS, flag, time: now() };
    const request = get<WebAccount>(
      DaSkSDKConfig.RAND_USER_URL,
      addEquipParam(signed(form, 'appid gameid time')),
    );
    return whenAnswered(this._reportNew(finishLogin(request)));
  }

  override wxLogin(unionid: string, openid: string, wxAppId: string): void {
    // The promise is not awaited, so the caller learns nothing of the outcome; _openLogin passes
    // it to Login or warns.
    this._openLogin(wxForm(unionid, openid, wxAppId), LOGIN_TYPE.WX);
  }

  override qqLogin(unionid: string, openid: string, qqAppId: string): void {
    this._openLogin(qqForm(unionid, openid, qqAppId), LOGIN_TYPE.QQ);
  }

  override sdkLoginResult(data: string): void {
    const result = readSdkResult(data);
    showLoginFailure(result);
    // Passes itself along so that the helper can reach the login methods of this channel.
    logInOutside(this, result);
  }

  private async _openLogin(form: ReturnType<typeof wxForm>, type: LOGIN_TYPE): Promise<void> {
    const { status, info, data } = await whenAnswered(
      get<WebAccount>(
        DaSkSDKConfig.OPEN_LOGIN_URL,
        addEquipParam(signed(form, 'appid openid opentype time')),
      ),
    );
    // This service has a success status of its own. A refusal ends with the warning, and Login is
    // not told of it.
    if (status !== OUTSIDE_LOGIN_SUCCESS || !data) {
      warnOf(info);
      return;
    }
    const { username, uid, password } = data;
    // Kept before Login carries on, since the pay address and its signature read the stored
    // password later.
    keepPassword(password);
    // Login gets SUCCESS in place of the service's own status, the code that a ChannelLoginRet
    // uses for success.
    const result = { code: SUCCESS, loginName: username, accountUniqueId: uid };
    Login.instance.loginResult(result, type);
    this.regReport(username);
  }

  // Accounts

  override getSmsCode(mobile: string): Promise<WebAnswer> {
    const form = {
      ...DaSkSDKConfig.SERVER_PARAMS,
      flag: '',
      time: now(),
      mobile,
      aid: DaSkSDKConfig.AID,
    };
    // Here `aid` is one of the signed fields, so it has to be in the form before the signing.
    return whenAnswered(get(DaSkSDKConfig.SMSCODE_URL, signed(form, 'appid aid mobile time')));
  }

  override register(mobile: string, psw: string, code: string): Promise<ChannelLoginRet> {
    // The form already holds the hash when it is signed, so the signature covers the hash and not
    // the typed password. The device's fields are added first here but are not named for signing
    // either.
    const form = addEquipParam({
      ...DaSkSDKConfig.SERVER_PARAMS,
      flag: '',
      time: now(),
      mobile,
      password: md5Text(psw),
      mobilecode: code,
      aid: DaSkSDKConfig.AID,
    });
    const request = get<WebAccount>(
      DaSkSDKConfig.REGISTER_URL,
      signed(form, 'appid mobile mobilecode password time'),
    );
    // Registrations are answered in another form than logins, hence the separate reader.
    return whenAnswered(this._reportNew(finishLogin(request, readRegistration)));
  }

  override updateAccount(mobile: string, smsCode: string): Promise<WebAnswer> {
    const { loginname, server } = Account.get();
    const form = {
      ...DaSkSDKConfig.SERVER_PARAMS,
      username: loginname,
      serverid: server.ident,
      mobile,
      mobilecode: smsCode,
      time: now(),
      aid: DaSkSDKConfig.AID,
    };
    return this._change(
      DaSkSDKConfig.UPDATE_ACCOUNT,
      signed(form, 'appid username serverid mobile mobilecode gameid time'),
    );
  }

  override updatepassword(password: string, smsCode: string): Promise<WebAnswer> {
    const form = {
      ...DaSkSDKConfig.SERVER_PARAMS,
      username: Account.get().loginname,
      mobilecode: smsCode,
      time: now(),
      newpwd: password,
    };
    return this._change(
      DaSkSDKConfig.UPDATE_PASSWORD,
      signed(form, 'appid username mobilecode newpwd time'),
    );
  }

  /**
   * Passes the service's text to warnOf whatever the status, so callers need not show it again. A
   * request that fails outright rejects to the caller without a warning.
   */
  private async _change(address: string, form: HttpFields): Promise<WebAnswer> {
    const answer = await get(address, form);
    warnOf(answer.info);
    return answer;
  }

  // Reports

  override sendEquipmentInfo(): void {
    // The game id and app type are fixed here instead of coming from the settings, and neither is
    // signed.
    const form = {
      eq_num: SDKMgr.instance.getEquipmentId(),
      ip: SDKMgr.instance.getLocalIp(),
      gameid: 9,
      apptype: 'android',
      ad_id: DaSkSDKConfig.AID,
    };
    whenAnswered(get(DaSkSDKConfig.EQUIPINFO_URL, addEquipParam(signed(form, 'eq_num ip ad_id'))));
  }

  /** Reports the device of a new account, to the publisher and to the store. */
  regReport(account: string): void {
    // The advertising id comes from the app, where the other requests send the AID of the
    // settings.
    const form = {
      ...DaSkSDKConfig.SERVER_PARAMS,
      account,
      eq_num: SDKMgr.instance.getEquipmentId(),
      ad_id: SDKMgr.instance.getCorvelAid(),
    };
    const report = addEquipParam(signed(form, 'account eq_num ad_id'));
    whenAnswered(get(DaSkSDKConfig.REGISTER_REPORT_URL, report)).then(
      ({ status }) => void console.log('regReport', status),
    );
    // Runs at once, without waiting for the publisher's answer to the report above.
    SDKMgr.instance.sendExtInfoToServer(0);
  }

  /**
   * Returns the login's result unchanged and does not wait for the report. A failed login has no
   * login name and so reports nothing; a rejected one passes straight through.
   */
  private async _reportNew(login: Promise<ChannelLoginRet>): Promise<ChannelLoginRet> {
    const result = await login;
    if (result.loginName) {
      this.regReport(result.loginName);
    }
    return result;
  }

  // Payments

  /** The address of the pay page or, for the small client app around the page, all that it needs to open it. */
  getPayUrl(extent_string = ''): string {
    const { loginname, server } = Account.get();
    const { APP_ID, GAME_ID, COMMENT, APP_KEY, MOBILE_PAY_URL, PCPAY_URL, AID } = DaSkSDKConfig;
    // Whole seconds, rounded to the nearest: 1700000000600 ms gives 1700000001.
    const time = Math.round(Date.now() / 1000);
    const name = escapeSegment(loginname);
    // Asked before the browser check, so the small client gets JSON wherever it runs. Its login
    // name stays unescaped, since it is no part of a path.
    if (server.isSmallEndpoint) {
      return JSON.stringify({
        url: MOBILE_PAY_URL,
        appid: APP_ID,
        username: loginname,
        gameid: GAME_ID,
        serverid: server.ident,
        comment: COMMENT,
        time,
        extent_string,
        appkey: APP_KEY,
        password: storedPassword(),
      });
    }
    if (!host.isNative) {
      // `extent_string` is joined on as it is, so it has to begin with a slash: server 12, name
      // ann and '/money/50' end in '/s/12/loginname/ann/money/50'.
      return `${PCPAY_URL}game/${GAME_ID}/s/${server.ident}/loginname/${name}${extent_string}`;
    }
    // The signature must be made from the same `time` that the address carries, so it is read once
    // and passed on.
    const fields = writeSegments({
      appid: APP_ID,
      username: name,
      password: storedPassword(),
      gameid: GAME_ID,
      serverid: server.ident,
      comment: COMMENT,
      time,
      sign: this.getPayMd5(time),
    });
    const aid = host.system === 'Android' ? `/aid/${AID}` : '';
    // `slice(1)` drops the first character of the segments before they follow MOBILE_PAY_URL. The
    // extra text and `aid` come after the signature and are not covered by it.
    return MOBILE_PAY_URL + fields.slice(1) + extent_string + aid;
  }

  /**
   * The order of the values is part of the signature, so moving one changes the result. The login
   * name goes in unescaped, although the address shows it escaped.
   */
  override getPayMd5(timestamp: number): string {
    const { APP_ID, GAME_ID, APP_KEY } = DaSkSDKConfig;
    const { loginname, server } = Account.get();
    const account = [APP_ID, loginname, storedPassword()];
    return signOf(APP_KEY, ...account, GAME_ID, server.ident, timestamp);
  }
}

function storedPassword(): string {
  // Without a stored password the empty text stands in, so addresses never contain 'null'.
  return StorageMgr.instance.get('userPassword') ?? '';
}

/** Chooses among the lists of servers. */
function serverFlag(): string {
  // The first match wins: a non-empty flag in the server settings, for the DASK edition only, then
  // the partner platform, then the table, then the system.
  const { server } = Account.get();
  const edition = SDKMgr.instance.getPlatform();
  const own = server.getConfigByField('flag');
  if (edition === ChannelEnum.DASK && typeof own === 'string' && own !== '') {
    return own;
  }
  if (server.platform === ChannelEnum.CORVEL_TOUTIAO) {
    return 'daskdy';
  }
  // `??` keeps the empty flags of the table: TEST gives '' even on Android, where an edition
  // missing from the table gives 'release'.
  return SERVER_FLAGS[edition] ?? (host.system === 'Android' ? 'release' : '');
}

/** Adds the device's data, which one edition needs. */
function addEquipParam<Form extends HttpFields>(form: Form): Form {
  const { instance: sdk } = SDKMgr;
  if (host.system !== 'Android' || Account.get().server.platform !== ChannelEnum.DASKTRY) {
    return form;
  }
  // Returns a copy, so the caller's form stays as it was; in all other cases the same object comes
  // back.
  return {
    ...form,
    ptype: 2,
    imei: sdk.getEquipmentId(),
    oaid: sdk.getOaid(),
    androidVersion: sdk.getAndroidVersion(),
  };
}
