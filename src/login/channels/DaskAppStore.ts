/*
 * Serves three kinds of login in one app, told apart by the `loginType` in Account. For accounts
 * of the maker it sends server lists, logins and receipts to the addresses in VexaSDKConfig; the
 * other kinds go through AppStoreChannel. The type is read anew at each call, so it has to be set
 * before a login and must stay the same until the purchases are reported, or they go to the wrong
 * service.
 */
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { DaSkSDKConfig } from '@/core/config/DaSkSDKConfig';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import { APPSTORE_LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { AppStoreChannel } from './AppStoreChannel';
import { AppStorePlatform } from './AppStorePlatform';
import { finishLogin } from './accounts';
import { type AppStoreProducts, appStoreProducts, productIds } from './appStoreProducts';
import type {
  AccountRole,
  ChannelLoginRet,
  ServerEntry,
  ServerListData,
  WebAccount,
  WebAnswer,
} from './ChannelTypes';
import { findMakerRoles } from './makerRoles';
import { reportOldReceipts, reportReceipt } from './receipts';
import { get, now, post, signed, signOf, whenAnswered } from './webForms';

/** The App Store editions, in which players may use accounts of the publisher and of the maker, too. */
export class DaskAppStore extends AppStoreChannel {
  static getAppStorePayConfig(): AppStoreProducts {
    return appStoreProducts(
      '150018017',
      '15001801730',
      '15001801768',
      '150018017128',
      '150018017328',
      '150018017648',
    );
  }

  static getProducts(): string[] {
    return productIds(DaskAppStore.getAppStorePayConfig());
  }

  protected readonly _config = DaSkSDKConfig;

  protected get _products(): AppStoreProducts {
    return DaskAppStore.getAppStorePayConfig();
  }

  get flag(): string {
    switch (Account.get().loginType) {
      case APPSTORE_LOGIN_TYPE.DASK:
        return 'daskaccount';
      case APPSTORE_LOGIN_TYPE.VEXA:
        return 'vexa,iosnew1';
      // Also covers a login type that has not been set yet.
      default:
        return 'daskios';
    }
  }

  private get _isOfMaker(): boolean {
    return Account.get().loginType === APPSTORE_LOGIN_TYPE.VEXA;
  }

  /** Products that the app loads from the store: those of all editions. */
  override getProducts(): string[] {
    // The inner call is to the static method of this class, so it does not come back here. The Set
    // drops ids that both lists share and keeps the first place of each.
    return [...new Set([...AppStorePlatform.getProducts(), ...DaskAppStore.getProducts()])];
  }

  // The maker's web services serve his accounts

  override getServerList(): Promise<ServerListData> {
    if (!this._isOfMaker) {
      return super.getServerList();
    }
    const { APP_ID: appid, GAME_ID: gameid, SERVER_URL } = VexaSDKConfig;
    const username = Account.get().loginname;
    const form = { username, flag: this.flag, appid, gameid, agent: 'vexa', time: now() };
    // Only the game, the login name and the time are signed; `flag`, `appid` and `agent` go along
    // unsigned.
    return this._listServers(SERVER_URL, signed(form, 'gameid username time'));
  }

  override enterServer(server: Partial<ServerEntry>): void {
    if (!this._isOfMaker) {
      super.enterServer(server);
      return;
    }
    const { APP_ID: appid, GAME_ID: gameid, ENTER_SERVER_URL } = VexaSDKConfig;
    // The maker is told the account's `username` here, while the server list above is asked for by
    // `loginname`.
    const { username } = Account.get();
    const form = {
      username,
      serverid: server.id ?? '',
      time: now(),
      flag: this.flag,
      appid,
      gameid,
    };
    whenAnswered(get(ENTER_SERVER_URL, signed(form, 'gameid serverid username time')));
    // Starts without waiting for the answer about the server.
    reportOldReceipts();
  }

  override getServerRoles(server: ServerEntry): Promise<WebAnswer<AccountRole[]>> {
    // Does not look at the login type, so roles are searched in the maker's way for every account.
    return findMakerRoles(Account.get().username, server);
  }

  override login(username: string, passwd: string): Promise<ChannelLoginRet> {
    if (!this._isOfMaker) {
      return super.login(username, passwd);
    }
    const { APP_ID: appid, LOGIN_URL } = VexaSDKConfig;
    const form = { appid, username, password: passwd, time: now(), flag: this.flag };
    const request = post<WebAccount>(LOGIN_URL, signed(form, 'username password time'));
    return whenAnswered(finishLogin(request));
  }

  override ipaPay(receipt: string, ext: string): void {
    const { loginType } = Account.get();
    if (this._isOfMaker) {
      this._reportToMaker(receipt, ext);
    } else {
      // Publisher accounts pay as 'appledask' and the edition's own accounts as 'apple'; those of
      // the maker never get here.
      const isOwn = loginType === APPSTORE_LOGIN_TYPE.DASK;
      this._reportPurchase(receipt, ext, 'zol', isOwn ? 'appledask' : 'apple');
    }
  }

  private _reportToMaker(receipt: string, ext: string): void {
    const { serverId, username, loginname, role } = Account.get();
    // The values are signed in the order in which they are written here, followed by the payment
    // type and the receipt. Adding, removing or moving a field therefore changes the signature,
    // and even the empty `trade_no` is passed as a value.
    const order = {
      agent: 'vexa',
      game: 'zol',
      server_id: serverId,
      username,
      login_name: loginname,
      trade_no: '',
    };
    const paytype = 'apple3';
    // The receipt travels in `privatefield`, and the caller's `ext` in `lbid`, while the field
    // named `ext` stays empty. Fields such as the role name and the time are sent unsigned.
    reportReceipt(VexaSDKConfig.IPA_PAY_URL, {
      ...order,
      privatefield: receipt,
      sign: signOf(keys.paySigning, ...Object.values(order), paytype, receipt),
      guestuser: 0,
      client: 'iphone',
      paytype,
      role_name: role.accName,
      ext: '',
      lbid: ext,
      appid: VexaSDKConfig.APP_ID,
      gameid: VexaSDKConfig.GAME_ID,
      time: now(),
      flag: this.flag,
    });
  }
}
