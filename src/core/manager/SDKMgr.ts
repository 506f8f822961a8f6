import { Account } from '@/cache/account/Account';
import { browserLogin } from '@/config/settings';
import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { UrlConfig } from '@/core/config/UrlConfig';
import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Asset, copyText, host, NativeStandIn, openPage } from '@/engine';
import { editions } from '@/login/channels/editions';
import { playApp } from '@/login/channels/playApp';
import { StorageMgr } from '@/login/StorageMgr';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { appEdition, callApp } from './helpers/app';
import { ResManager } from './ResManager';
import { UIManager } from './UIManager';

/** Ad ids by which packages of one edition differ. */
const PERMISSIONS_FIRST_AID = '112898';
const WITHOUT_ADS_AID = '108014';

/** Kind of the report that `sendExtInfoToServer` sends. */
const ACCOUNT_REPORT = 0;

declare global {
  interface Navigator {
    /** Known in some browsers only. */
    readonly connection?: { readonly type?: string };
  }
}

/** The way to the app around the game, and what sets the distribution editions apart. */
export class SDKMgr {
  private static _instance: SDKMgr | null = null;
  /** Opens the login screens, which ask this class; `Login` hands it in. */
  static gotoLogin: () => void;

  static get instance(): SDKMgr {
    SDKMgr._instance ??= new SDKMgr();
    return SDKMgr._instance;
  }

  private constructor() {
    if (host.isNative) {
      // Global name under which the app calls `sdkLoginResult`, `nativeExchangeAccount` and
      // `getAppleStoreProducts`.
      Object.assign(globalThis, { SDKMgr });
    }
    if (host.native instanceof NativeStandIn) {
      playApp(host.native, SDKMgr);
    }
  }

  // Functions that the app calls

  /** The outcome of a login or a payment that the app ran. */
  static sdkLoginResult(data: string): void {
    Account.get().server.channelHandler.sdkLoginResult(data);
  }

  /** The player has left his account in the app's own dialogs. */
  static nativeExchangeAccount(): void {
    const connection = Connection.get();
    if (connection.connected) {
      // The end of the link is no loss now; not every server brings it about.
      connection.closeCB = undefined;
      connection.send(Protocol.C_2_S_LOGOUT);
      connection.closeSocket();
    }
    Account.get().forgetLogin();
    SDKMgr.gotoLogin();
  }

  /** The ids of all that the App Store sells, as JSON. */
  static getAppleStoreProducts(): string {
    const { channelHandler } = Account.get().server;
    return isAppStoreApp() ? JSON.stringify(channelHandler.getProducts?.() ?? []) : '';
  }

  // The edition

  /** The edition of the app; browsers play the publisher's. */
  getPlatform(): ChannelEnum {
    return appEdition();
  }

  /** Whether accounts log in through the app, and not on the game's own screens. */
  isFromSdk(): boolean {
    return !editions.ownAccounts.has(Account.get().server.platform);
  }

  isDask(): boolean {
    return editions.publisher.has(Account.get().server.platform);
  }

  isTW(): boolean {
    return editions.regional.has(Account.get().server.platform);
  }

  isAppStore(): boolean {
    return editions.appStore.has(this.getPlatform());
  }

  needSDKSwitchAccount(): boolean {
    return host.system === 'iOS' && editions.channelFirms.has(this.getPlatform());
  }

  /** Whether the player is asked for his agreement before anything leaves the phone. */
  needPrivacy(): boolean {
    return host.isPhone && !editions.regional.has(this.getPlatform());
  }

  /** Whether the app asks for its permissions right after that. */
  needPrivacyFirst(): boolean {
    return editions.permissionsFirst.has(this.getPlatform()) || this._hasAid(PERMISSIONS_FIRST_AID);
  }

  hasOnekeyRegister(): boolean {
    return editions.oneKeyRegister.has(Account.get().server.platform);
  }

  checkAge18(): boolean {
    return editions.adults.has(Account.get().server.platform);
  }

  /** Whether the package may show advertisements. */
  checkIsAdPack(): boolean {
    return (
      host.system === 'Android' &&
      editions.adPackages.has(this.getPlatform()) &&
      this.getCorvelAid() !== WITHOUT_ADS_AID
    );
  }

  checkPackAid(): boolean {
    return host.system === 'Android' && this._hasAid(PERMISSIONS_FIRST_AID);
  }

  /** The ad id of the package. */
  getCorvelAid(): string {
    return host.system === 'Android' ? callApp('getCorvelAid') : '';
  }

  /** Flag by which the maker's web service selects the server list. */
  getServerFlag(): string {
    return 'release';
  }

  private _hasAid(aid: string): boolean {
    return editions.packages.has(this.getPlatform()) && this.getCorvelAid() === aid;
  }

  // The device and its account

  /** The account that the app has logged in on Android, once it has. */
  getLoginName(): string {
    if (!host.isNative) {
      return browserLogin;
    }
    return host.system === 'Android' ? callApp('getLoginName') : '';
  }

  getGameVersionName(): string {
    switch (host.system) {
      case 'Android':
        return callApp('getGameVersionName');
      case 'iOS':
        return this.getAppVersion();
      default:
        return CommonConfig.GAME_VERSION;
    }
  }

  getAppVersion(): string {
    return host.system === 'iOS' ? callApp('getAppVersion') : '';
  }

  getEquipmentId(): string {
    return host.system === 'Android' ? callApp('getEquipmentId') : '';
  }

  getPhoneNumber(): string {
    return host.system === 'Android' ? callApp('getNativePhoneNumber') : '';
  }

  getOaid(): string {
    return host.system === 'Android' ? tryApp('getOaid') : '';
  }

  getAndroidVersion(): string {
    return host.system === 'Android' ? tryApp('getAndroidVersion') : '';
  }

  getLocalIp(): string {
    return callApp('getLocalIp');
  }

  /** The advertising id of the device. */
  getIDFA(): string {
    return isAppStoreApp() ? callApp('getIDFA') : '';
  }

  /** Source of the installation from the App Store, as JSON with `ads` and `ad_sign`. */
  getAppleAdsData(): string {
    return isAppStoreApp() ? callApp('getAppleADS') : '';
  }

  // Logins and payments in the app; their outcome arrives at `sdkLoginResult`

  init(): void {
    if (isAppStoreApp()) {
      callApp('init');
    }
  }

  sdkLogin(): void {
    callApp('sdkLogin');
  }

  wxLogin(): void {
    callApp('wxLogin');
  }

  qqLogin(): void {
    callApp('qqLogin');
  }

  sinaLogin(): void {
    callApp('sinaLogin');
  }

  sdkSwitchAccount(): void {
    callApp('sdkSwitchAccount');
  }

  sdkRealNameAuth(): void {
    callApp('sdkRealNameAuth');
  }

  /** @param order as JSON */
  sdkPay(order: string): void {
    callApp('sdkPay', order);
  }

  payFromSdk(tag = 0, money = 0, extra = ''): void {
    if (host.system !== 'Android') {
      return;
    }
    const { loginname, role, server } = Account.get();
    const purchase = {
      username: loginname,
      serverid: String(server.ident),
      loginname,
      roleName: role.accName,
      payTypeTag: tag,
      payNum: money,
      exStr: extra,
    };
    callApp('payFromSdk', JSON.stringify(purchase));
  }

  /** Tells the store of an account (0), or of a role: created (1), loaded (2). */
  sendExtInfoToServer(acType: number): void {
    if (host.system === 'Android') {
      const report = acType === ACCOUNT_REPORT ? accountReport() : roleReport(acType);
      callApp('sendExtInfoToServer', JSON.stringify(report));
    }
  }

  /** @param text the report as JSON; false where nobody takes it */
  sdkSubmitError(text: string): boolean {
    if (!host.isPhone) {
      return false;
    }
    callApp('submitError', text);
    return true;
  }

  // Pages, films, clipboard, permissions

  toUrl(url: string): void {
    if (host.system === 'Android') {
      callApp('toUrl', url);
    } else if (host.system === 'Browser' || host.system === 'iOS') {
      openPage(url);
    }
  }

  getPrivacy(): string {
    return UrlConfig.getPrivacy();
  }

  getAgreement(): string {
    return UrlConfig.getAgreement();
  }

  showPrivacy(): void {
    this._showPage(this.getPrivacy(), 'game.privacy');
  }

  showAgreement(): void {
    this._showPage(this.getAgreement(), 'game.agreement');
  }

  private _showPage(url: string, title: string): void {
    if (!this.isAppStore()) {
      this.toUrl(url);
      return;
    }
    UIManager.instance.open(ViewModule.AGREEMENT_SHOW_VIEW, {
      url,
      title: StaticData.instance.preLoaded.getLangByKey(title),
    });
  }

  /** The opening film, played by the app. */
  playCG(): void {
    if (host.system === 'iOS') {
      StorageMgr.instance.set('cg', '1');
      callApp('palyCG');
    } else if (host.system === 'Android') {
      ResManager.instance.loadAsset(`${VexaPath.VIDEO}opening_1`, Asset, null, (_error, film) => {
        if (film) {
          callApp('playVideo', film.url);
        }
      });
    }
  }

  copyToClipBoard(text: string): void {
    if (this._copy(text)) {
      inform('dialog.gift.text8');
    }
  }

  private _copy(text: string): boolean {
    switch (host.system) {
      case 'Browser':
        return copyText(text);
      case 'Android':
        return callApp('copyStringToClipboard', text) === '1';
      case 'iOS':
        callApp('copyToClipBoard', text);
        return true;
      default:
        return false;
    }
  }

  /** Warns before a download that would cost the player money. */
  checkWifiState(): void {
    if (isNetworkFree()) {
      return;
    }
    UIManager.instance.open(
      ViewModule.MESSAGE_BOX_VIEW,
      StaticData.instance.preLoaded.getLangByKey('force_update.wifi.tip'),
      '',
      () => this.gotoWifiSetting(),
    );
  }

  gotoWifiSetting(): void {
    callApp('gotoWifiSetting');
  }

  checkPermission(): void {
    callApp('checkPermission');
  }
}

/** For what some devices do not know. */
function tryApp(method: string): string {
  try {
    return callApp(method);
  } catch (error) {
    console.log(method, error);
    return '';
  }
}

function isAppStoreApp(): boolean {
  return host.system === 'iOS' && SDKMgr.instance.isAppStore();
}

/** Browsers that cannot tell count as connected by cable. */
function isNetworkFree(): boolean {
  const kind = navigator.connection?.type;
  return !kind || kind === 'ethernet' || kind === 'wifi';
}

function accountReport() {
  return { username: Account.get().loginname, acType: ACCOUNT_REPORT };
}

function roleReport(acType: number) {
  const { role, server } = Account.get();
  return {
    roleId: role.accId,
    zoneId: String(server.ident),
    zoneName: server.name,
    roleName: role.accName,
    rolelvl: role.level,
    crTime: role.account?.create_time,
    vipLv: role.vipLevel,
    acType,
  };
}
