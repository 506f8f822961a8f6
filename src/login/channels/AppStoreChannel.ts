/*
 * Base of the App Store channels, to which a subclass adds the configuration, the product table,
 * the flag and the handling of receipts. For a login, a form is built from the configuration and
 * the caller's data, passed through `signed` with the names of some fields, sent, and its answer
 * read by `finishLogin` or, after a WeChat or QQ login, by `_openLogin`. Purchases start in `pay`,
 * which hands orders to the SDK; the SDK's result arrives as text in `sdkLoginResult`, from where
 * a paid one goes on to `ipaPay`.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { AppStoreSDKConfig } from '@/core/config/AppStoreSDKConfig';
import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { warnOf } from '@/utils/warn';
import { type HttpFields, HttpRequest } from '../HttpRequest';
import { md5Text } from '../md5Text';
import {
  enterAccount,
  finishLogin,
  keepPassword,
  type OutsideAccount,
  readRegistration,
} from './accounts';
import type { AppStoreProducts } from './appStoreProducts';
import { ChannelBase } from './ChannelBase';
import {
  type AccountRole,
  type ChannelLoginRet,
  type Notice,
  type RechargeRow,
  SDKRetCode,
  type ServerEntry,
  type ServerListData,
  type WebAccount,
  type WebAnswer,
} from './ChannelTypes';
import { OUTSIDE_LOGIN_SUCCESS, qqForm, wxForm } from './publisherLogins';
import { reportOldReceipts, reportReceipt } from './receipts';
import { logInOutside, readSdkResult, showLoginFailure, showPayment } from './sdkResults';
import { failEmpty, get, getList, now, post, signed, whenAnswered } from './webForms';

const { SUCCESS } = ServerRetStatusEnum;

/** The publisher's editions in the App Store, which sells what players buy. */
export abstract class AppStoreChannel extends ChannelBase {
  protected abstract readonly _config: typeof AppStoreSDKConfig;
  protected abstract readonly _products: AppStoreProducts;

  constructor() {
    super();
    // Fields that a subclass initialises, `_config` and `_products` among them, are set only after
    // this constructor has ended, so nothing called here may read them from the instance.
    reportOldReceipts();
  }

  /** Tells the web services which kind of account asks. */
  abstract get flag(): string;

  /** First fields of all forms, in this order. */
  protected get _params() {
    return { ...this._config.SERVER_PARAMS, flag: this.flag };
  }

  // Servers

  getServerList(): Promise<ServerListData> {
    const { APP_ID: appid, GAME_ID: gameid, SERVER_URL } = this._config;
    const username = Account.get().loginname;
    const form = { username, flag: this.flag, appid, gameid, time: now() };
    return this._listServers(SERVER_URL, signed(form, 'appid gameid username time'));
  }

  enterServer({ id = '' }: Partial<ServerEntry>): void {
    const { APP_ID: appid, GAME_ID: gameid, ENTER_SERVER_URL } = this._config;
    const { username } = Account.get();
    const form = { username, serverid: id, time: now(), flag: this.flag, appid, gameid };
    // Nobody waits for this answer: the method returns at once, and entering the server does not
    // depend on the result.
    whenAnswered(get(ENTER_SERVER_URL, signed(form, 'appid gameid username serverid time')));
    reportOldReceipts();
  }

  /**
   * Null stands for "no request made", so a caller has to test for it before it waits for an
   * answer.
   */
  getServerRoles(_server: ServerEntry): Promise<WebAnswer<AccountRole[]>> | null {
    return null;
  }

  override getNotice(channel: ChannelEnum): Promise<Notice[]> {
    const form = { ...this._config.SERVER_PARAMS, time: now(), channel };
    return getList(this._config.NOTICE_URL, form);
  }

  /** An empty answer is a no. */
  override async isShowGuestOrAccount(flag = 'daskios'): Promise<boolean> {
    const version = SDKMgr.instance.getAppVersion();
    const form = { ...this._params, flag, time: now(), version };
    const answer = await HttpRequest.instance
      .get<WebAnswer>(this._config.CHECK_RAND_USER_URL, signed(form, 'appid gameid time'))
      .catch((): never => {
        // A failed request rejects with `false` in place of the error, so callers still have to
        // catch; `Login` does so and leaves its switch off.
        throw false;
      });
    return answer?.status === SUCCESS;
  }

  protected async _listServers(address: string, form: HttpFields): Promise<ServerListData> {
    const version = SDKMgr.instance.getAppVersion();
    // The version joins the form after `signed` has run, so it is no part of what was signed.
    // Three outcomes follow: a status other than success gives an empty object, success with
    // `servers` gives the data, and success without them ends in `failEmpty`, as a failed request
    // does.
    const answer = await get<ServerListData>(address, { ...form, version }).catch(failEmpty);
    if (answer.status !== SUCCESS) {
      return {};
    }
    return answer.data?.servers ? answer.data : failEmpty();
  }

  // Logins

  login(username: string, passwd: string): Promise<ChannelLoginRet> {
    // `passwd` goes out just as it is given, whereas `register` digests its password itself.
    // `Login` passes in the password saved with the account.
    const { APP_ID: appid, LOGIN_URL } = this._config;
    const form = { appid, username, password: passwd, time: now(), flag: this.flag };
    const request = post<WebAccount>(LOGIN_URL, signed(form, 'appid username password time'));
    return whenAnswered(finishLogin(request));
  }

  override loginByOneKey(phoneNumber: string): Promise<ChannelLoginRet> {
    const { AID: aid, MOBILE_LOGIN_URL } = this._config;
    const form = { ...this._params, time: now(), mobile: phoneNumber, aid };
    const request = get<WebAccount>(MOBILE_LOGIN_URL, signed(form, 'appid mobile gameid time'));
    return finishLogin(request).catch(failEmpty);
  }

  override loginBySMS(phoneNumber: string, smsCode: string): Promise<ChannelLoginRet> {
    const { APP_ID: appid, GAME_ID: gameid, AID: aid, SMS_LOGIN_URL } = this._config;
    const form = {
      appid,
      gameid,
      mobile: phoneNumber,
      mobilecode: smsCode,
      time: now(),
      aid,
      flag: this.flag,
      ...searchAds(),
      idfa: SDKMgr.instance.getIDFA(),
    };
    const request = get<WebAccount>(
      SMS_LOGIN_URL,
      signed(form, 'appid mobile mobilecode gameid time'),
    );
    return whenAnswered(finishLogin(request));
  }

  override guestLogin(): Promise<ChannelLoginRet> {
    const { AID: aid, RAND_USER_URL } = this._config;
    // Only these fields go through `signed`; those about the device are added to the finished form
    // below.
    const form = signed({ ...this._params, time: now() }, 'appid gameid time');
    const device = { aid, ...searchAds(), idfa: SDKMgr.instance.getIDFA() };
    return finishLogin(get<WebAccount>(RAND_USER_URL, { ...form, ...device })).catch(failEmpty);
  }

  override wxLogin(unionid: string, openid: string, wxAppId: string): void {
    this._openLogin(wxForm(unionid, openid, wxAppId));
  }

  override qqLogin(unionid: string, openid: string, qqAppId: string): void {
    this._openLogin(qqForm(unionid, openid, qqAppId));
  }

  private async _openLogin(form: ReturnType<typeof wxForm>): Promise<void> {
    const { status, info, data } = await whenAnswered(
      get<OutsideAccount & { uid: string }>(
        this._config.OPEN_LOGIN_URL,
        signed({ ...form, flag: this.flag }, 'appid openid opentype time'),
      ),
    );
    // This service has a success value of its own, not the `SUCCESS` used elsewhere in the class.
    // Success without data counts as a failure too, and the player then sees `info`.
    if (status !== OUTSIDE_LOGIN_SUCCESS || !data) {
      warnOf(info);
      return;
    }
    keepPassword(data.password);
    enterAccount(data, data.uid);
  }

  /**
   * Logins and payments both report here, so the result is offered to each helper in turn. A paid
   * receipt goes to `ipaPay` first, then the payment is shown, and the event comes last. As
   * `ipaPay` returns nothing to wait for, the event means that the SDK reported success, not that
   * the order service has answered.
   */
  override sdkLoginResult(data: string): void {
    const result = readSdkResult(data);
    showLoginFailure(result);
    logInOutside(this, result);
    if (result.code === SDKRetCode.CODE_PAY_SUCCESS) {
      this.ipaPay(result.receipt ?? '', result.ext ?? '');
    }
    showPayment(result);
    if (result.code === SDKRetCode.CODE_PAY_SUCCESS) {
      EventCenter.instance.emit(EventEnum.EMPEROR_EDICT_ADVANCE_BUY_STATUS);
    }
  }

  // Accounts

  override getSmsCode(mobile: string): Promise<WebAnswer> {
    const { AID: aid, SMSCODE_URL } = this._config;
    const form = { ...this._params, time: now(), mobile, aid };
    return whenAnswered(get(SMSCODE_URL, signed(form, 'appid aid mobile time')));
  }

  override register(mobile: string, psw: string, code: string): Promise<ChannelLoginRet> {
    const { AID: aid, REGISTER_URL } = this._config;
    const form = {
      ...this._params,
      time: now(),
      mobile,
      password: md5Text(psw),
      mobilecode: code,
      aid,
      idfa: SDKMgr.instance.getIDFA(),
      ...searchAds(),
    };
    const request = get<WebAccount>(
      REGISTER_URL,
      signed(form, 'appid mobile mobilecode password time'),
    );
    // `readRegistration` takes the place of the reader that `finishLogin` uses for the other
    // logins.
    return whenAnswered(finishLogin(request, readRegistration));
  }

  // Payments

  /** Asks the App Store for gold of that price, or for a gift. What is not for sale is not asked for. */
  override pay(data: number, ext: string | number = ''): void {
    // Only an empty `ext` means gold. The number 0 becomes "0" and is looked up as a gift.
    const giftid = String(ext);
    const orders = giftid === '' ? this._ordersOfGold(data) : this._ordersOfGift(giftid);
    // Every matching product leads to a payment call of its own; without a match the loop does
    // nothing and the player gets no message from here.
    for (const order of orders) {
      SDKMgr.instance.sdkPay(JSON.stringify(order));
    }
  }

  private _ordersOfGold(price: number) {
    // `num / rate` is the price of a row, compared with the price without its fraction: a row with
    // num 60 and rate 10 costs 6 and matches both 6 and 6.5. The order keeps the price as it was
    // given, so 6.5 stays 6.5.
    return this._products.recharge
      .filter(({ num, rate }) => num / rate === Math.trunc(price))
      .map(({ product }) => ({ num: price, giftid: '', product }));
  }

  /**
   * Gifts are found by their id alone, hence the 0 for `num`. Passports come before gifts, and an
   * id listed in both gives two orders.
   */
  private _ordersOfGift(giftid: string) {
    const { passport, gift } = this._products;
    return [...passport, ...gift]
      .filter(({ giftIds }) => giftIds.includes(giftid))
      .map(({ product }) => ({ num: 0, giftid, product }));
  }

  override payConfig(): RechargeRow[] {
    // The same rows serve `_ordersOfGold`, so a price worked out from this table finds its product
    // there.
    return this._products.recharge;
  }

  /** Empty, since the App Store takes all payments. */
  getPayUrl(): string {
    return '';
  }

  override getPayMd5(): string {
    return '';
  }

  /**
   * Called once for each payment that the SDK reports as successful, with "" for a missing receipt
   * or `ext`. `_reportPurchase` can do the sending, but needs `game` and `paytype` from the
   * subclass.
   */
  abstract override ipaPay(receipt: string, ext: string): void;

  /** The order service finds out from the receipt what has been bought. */
  protected _reportPurchase(receipt: string, ext: string, game: string, paytype: string): void {
    // Read at the time of the report: server and role are those of the moment, not those noted
    // when the order was placed.
    const { serverId, username, loginname, role } = Account.get();
    reportReceipt(this._config.IPA_PAY_URL, {
      ...this._params,
      agent: 'vexa',
      game,
      server_id: serverId,
      username,
      login_name: loginname,
      trade_no: '',
      amount: '1',
      describe: 'apple2',
      mobile: '',
      privatefield: receipt,
      version: '1.0.0',
      ios: '',
      sign: '',
      client: 'iphone',
      guestuser: 0,
      mac_addr: '',
      paytype,
      role_name: role.accName,
      ext: '',
      lbid: ext,
      time: now(),
    });
  }
}

/** Source of the installation from the App Store. */
function searchAds() {
  // Without text both fields become "", as does either one that the text leaves out. Any other
  // text has to be JSON, since `JSON.parse` throws before the login form is complete.
  const text = SDKMgr.instance.getAppleAdsData();
  const { ads = '', ad_sign = '' } = text ? JSON.parse(text) : {};
  return { apple_data: ads, ad_sign };
}
