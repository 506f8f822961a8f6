import { Account, type AccountData } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { keys } from '@/config/settings';
import { VexaPath } from '@/config/VexaPath';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { ResManager } from '@/core/manager/ResManager';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { host, Prefab, TextAsset } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StringUtil } from '@/utils/StringUtil';
import { warn, warnOf } from '@/utils/warn';
import { AGREEMENT_KEY, agreementMark } from './agreementMark';
import type { ChannelLoginRet, ServerEntry } from './channels/ChannelTypes';
import { LoginAccountType } from './LoginAccountType';
import { md5Text } from './md5Text';
import { CommonLogin } from './pc/CommonLogin';
import { StorageMgr } from './StorageMgr';
import { waitForWeb } from './waitForWeb';

const CG_KEY = 'cg';
const NOTICE_KEY = 'notice_key2';
const NOTICE_SHOWN = 'notice';

/** Milliseconds without an answer after which a game server counts as unreachable. */
const SERVER_TIMEOUT = 10_000;

/** On the way into the game, and what tells the player of a lost link: then nothing can be fetched any more. */
const NEXT_SCREENS = [
  ViewModule.MAIN_VIEW,
  ViewModule.LOADING_RES_UI,
  ViewModule.MESSAGE_BOX_VIEW,
  ViewModule.RECONNECT_VIEW,
];

const LOGIN_RET_TAG = 'Login_onLoginRet';
const ENTER_GAME_TAG = 'Login_onEnterGameSuccess';

/** Values of `is_new` in a login result, besides "the role is entered". */
const NO_ROLE = 0;
const SEVERAL_ROLES = 2;

/** Ends the login names that an App Store account has at the web service only. */
const APPSTORE_SUFFIX = '@ios';

/** Leads from the first login screen to the moment at which the game server has accepted a role. */
export class Login {
  private static _instance: Login | null = null;

  static get instance(): Login {
    Login._instance ??= new Login();
    return Login._instance;
  }

  private _callback?: () => void;
  private _isStartScreenDue = false;
  private _answerTimer?: ReturnType<typeof setTimeout>;

  /** The server has accepted the login of a role; the end of the link makes that void. */
  get loginSuc(): boolean {
    return Connection.get().loginSuc;
  }
  set loginSuc(isAccepted: boolean) {
    Connection.get().loginSuc = isAccepted;
  }

  // The account

  /** The first step: agreement and notices where they are due, then the login screens. */
  showGameLogin(): void {
    this._playOpeningFilm();
    const isNoticeDue = this._isNoticeDue();
    if (!this._showAgreement()) {
      // In a browser a portal may have logged the player in: `gotoLogin` looks for that first.
      if (host.isPhone && !isNoticeDue) {
        this._autoLogin();
      }
      this.gotoLogin();
    }
    // Last, since the login screens take the place of all others.
    if (isNoticeDue) {
      UIManager.instance.open(ViewModule.NOTICE_UI);
      StorageMgr.instance.set(NOTICE_KEY, NOTICE_SHOWN);
    }
  }

  gotoLogin(): void {
    ResManager.instance.preLoadAsset(NEXT_SCREENS, Prefab);
    if (host.isPhone) {
      this._disposeNative();
    } else {
      this._disposePc();
    }
  }

  /** Takes the answer to a channel login: remembers the account and goes on to the start screen. */
  loginResult(res: ChannelLoginRet, loginType: LOGIN_TYPE): void {
    if (res.code !== ServerRetStatusEnum.SUCCESS) {
      this._showRefusal(res.msg ?? '');
      return;
    }
    const account = Account.get();
    const { loginName = '', accountUniqueId = '', userName = '' } = res;
    account.username = SDKMgr.instance.isTW() ? userName : loginName;
    account.loginname = loginName;
    account.accountUniqueId = accountUniqueId;
    StorageMgr.instance.set('loginName', loginName);
    StorageMgr.instance.set('accountUniqueId', accountUniqueId);

    const data = this._accountData(loginType);
    account.saveAccountData(data.uid, data);
    account.saveCurAccountData(data);
    this.showStartScreen();
  }

  /** Shows the start screen as soon as the servers are known, unless a server is entered before. */
  async showStartScreen(): Promise<void> {
    this._isStartScreenDue = true;
    try {
      await waitForWeb(Account.get().server.isFirstLogin());
    } catch (error) {
      console.error('no server list', error);
      // The screen that waits for the app has no button to try again. The start screen has.
      if (!SDKMgr.instance.isFromSdk()) {
        return;
      }
    }
    if (this._isStartScreenDue) {
      this._isStartScreenDue = false;
      this._showStart();
    }
  }

  private _showStart(): void {
    UIManager.instance.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
  }

  /** On iOS it opens the very first start. */
  private _playOpeningFilm(): void {
    if (host.system === 'iOS' && !StorageMgr.instance.get(CG_KEY)) {
      StorageMgr.instance.set(CG_KEY, '1');
      SDKMgr.instance.playCG();
    }
  }

  /** Once a day; the login screens wait for the player's answer. */
  private _showAgreement(): boolean {
    const mark = agreementMark();
    if (!SDKMgr.instance.needPrivacy() || StorageMgr.instance.get(AGREEMENT_KEY) === mark) {
      return false;
    }
    const onAccept = () => this.gotoLogin();
    UIManager.instance.open(ViewModule.LOGIN_AGREEMENT_VIEW, onAccept);
    StorageMgr.instance.set(AGREEMENT_KEY, mark);
    return true;
  }

  /** Once on every device. */
  private _isNoticeDue(): boolean {
    return !SDKMgr.instance.isAppStore() && StorageMgr.instance.get(NOTICE_KEY) !== NOTICE_SHOWN;
  }

  private _disposeNative(): void {
    const { instance: ui } = UIManager;
    ResManager.instance.preLoadAsset(`${VexaPath.STATIC_DATA}words`, TextAsset);
    if (SDKMgr.instance.isFromSdk()) {
      ui.show(ViewModule.LOGIN_BY_SDK_VIEW, ViewShowType.REPLACE_ALL);
    } else if (Account.get().getLoginAccountList().length > 0) {
      ui.show(ViewModule.LOGIN_ACCOUNT_LIST_VIEW, ViewShowType.REPLACE_ALL);
    } else if (SDKMgr.instance.hasOnekeyRegister()) {
      const mode = LoginAccountType.ONEKEYREGISTER;
      ui.show(ViewModule.LOGIN_BY_ACCOUNT_VIEW, ViewShowType.PUSH, null, mode);
    } else {
      ui.show(ViewModule.LOGIN_FIRST_VIEW, ViewShowType.REPLACE_ALL);
    }
  }

  /** A web portal has logged the player in already, and may have chosen a server, too. */
  private _disposePc(): void {
    const enter = (server: Partial<ServerEntry>) => {
      if (server.address) {
        Account.get().server.entryServer(server);
      } else {
        UIManager.instance.open(ViewModule.MAIN_VIEW);
      }
    };
    CommonLogin.instance.checkParams(enter, () => {
      this._autoLogin();
      const hasSaved = Account.get().getLoginAccountList().length > 0;
      UIManager.instance.show(
        hasSaved ? ViewModule.LOGIN_ACCOUNT_LIST_VIEW : ViewModule.LOGIN_FIRST_VIEW,
        ViewShowType.REPLACE_ALL,
      );
    });
  }

  /** Logs the last account in again, but not right after the player has left it. */
  private _autoLogin(): void {
    const account = Account.get();
    if (SDKMgr.instance.isFromSdk()) {
      return;
    }
    if (!account.needAutoLogin) {
      account.needAutoLogin = true;
      return;
    }
    const saved = account.getCurAccountData();
    const needsPassword = host.isPhone && saved?.type === LOGIN_TYPE.ACCOUNT;
    if (saved?.loginName && saved.uid && (!needsPassword || SDKMgr.instance.isAppStore())) {
      this.useSavedAccount(saved);
    }
  }

  /** Lets the player in again with an account that has logged in on this device. */
  useSavedAccount(saved: AccountData): void {
    const account = Account.get();
    account.loginType = saved.appstore;
    if (host.isPhone && saved.type === LOGIN_TYPE.ACCOUNT && SDKMgr.instance.isAppStore()) {
      this._loginAppStoreAgain(saved);
      return;
    }
    account.loginname = saved.loginName;
    account.accountUniqueId = saved.uid;
    account.username = saved.userName || saved.loginName;
    // Pay pages ask for it, and another account may have logged in since.
    StorageMgr.instance.set('userPassword', saved.password);
    this.showStartScreen();
  }

  private async _loginAppStoreAgain(saved: AccountData): Promise<void> {
    const account = Account.get();
    if (!saved.appstore || !(saved.appstore in APPSTORE_LOGIN_TYPE)) {
      account.loginType = APPSTORE_LOGIN_TYPE.APPSTORE;
      return;
    }
    const suffix = saved.loginName.lastIndexOf(APPSTORE_SUFFIX);
    const name = suffix < 0 ? saved.loginName : saved.loginName.slice(0, suffix);
    const res = await waitForWeb(account.server.channelHandler.login(name, saved.password));
    if (res) {
      this.loginResult(res, LOGIN_TYPE.ACCOUNT);
    }
  }

  private _showRefusal(message: string): void {
    const isAppStoreAccount = Account.get().loginType === APPSTORE_LOGIN_TYPE.APPSTORE;
    if (SDKMgr.instance.isAppStore() && isAppStoreAccount) {
      UIManager.instance.open(ViewModule.LOGIN_ERROR_TIPS_VIEW);
    } else {
      warnOf(message);
    }
  }

  private _accountData(type: LOGIN_TYPE): AccountData {
    const { loginname, username, accountUniqueId, loginType } = Account.get();
    const now = new Date();
    return {
      type,
      uid: String(accountUniqueId),
      loginName: loginname,
      userName: username,
      password: StorageMgr.instance.get('userPassword') ?? '',
      time: now.getTime(),
      time2: `${now.getMonth()}-${now.getDay()} ${now.getHours()}:${now.getMinutes()}:${now.getSeconds()}`,
      appstore: loginType,
    };
  }

  // The game server

  /** Opens the link to a server; `callback` runs once the player is in its main city. */
  start(
    name: string,
    serverId: string | number = '0',
    fcm = 0,
    target: { server: string; port: number },
    callback?: () => void,
  ): void {
    const account = Account.get();
    const { server } = account;
    this._isStartScreenDue = false;
    this._callback = callback;
    server.platform ||= ChannelEnum.DASK;
    server.host = target.server;
    server.port = target.port;

    // Other servers are announced right behind the first login result.
    PeerList.get();
    const connection = Connection.get();
    connection.openCB = () => this.onConnectOpen();
    connection.closeCB = () => this._onUnreachable();
    connection.connect(this._address());
    this._waitForServer();
    this._listenToLogin();
    connection.on(Protocol.S_2_C_ENTER_GAME, this._onEnterGameSuccess, ENTER_GAME_TAG);

    account.loginname = name;
    account.reportAddr = target.server;
    account.serverId = String(serverId);
    account.fcm = fcm;
    account.lastLoginRoleName = '';
    account.role.isRelogin = false;
    NewGuideMgr.instance.resetGuide();
    this.loginSuc = false;
    this._askAppStoreSwitch();
  }

  /** Shows the loading ring until the loading screen has replaced all others. */
  private _waitForServer(): void {
    UIManager.instance.showLoadingRing();
    clearTimeout(this._answerTimer);
    this._answerTimer = setTimeout(() => {
      UIManager.instance.hideLoadingRing();
      if (Connection.get().isConnecting) {
        Connection.get().closeSocket();
      }
    }, SERVER_TIMEOUT);
  }

  /** The player may have left another server for this one: then no screen is open. */
  private _onUnreachable(): void {
    clearTimeout(this._answerTimer);
    UIManager.instance.hideLoadingRing();
    this._showStart();
    warn('login.server.unreachable', Account.get().server.name);
  }

  onConnectOpen(): void {
    Account.get().role.clearFightLastRoleValue();
    KeepAlive.instance.setSocketClose();
    UIManager.instance.show(
      ViewModule.LOADING_RES_UI,
      ViewShowType.NO_LOADING_REPLACE,
      null,
      this._callback,
    );
  }

  loginServer(): void {
    const { loginname, username, accountUniqueId } = Account.get();
    const name = host.isPhone && SDKMgr.instance.isTW() ? username : loginname;
    const acc_id = 0;
    const server_id = '0';
    const fcm = 1;
    const timestamp = Math.floor(Date.now() / 1000);
    const ticket = md5Text(`${acc_id}${name}${server_id}${timestamp}${fcm}${keys.ticketSalt}`);
    clearTimeout(this._answerTimer);
    // After a role was created nobody listens any more, but a lost link logs in again.
    this._listenToLogin();
    Connection.get().send(Protocol.C_2_S_LOGIN, {
      acc_id,
      loginname: name,
      server_id,
      source: '',
      timestamp,
      unique_id: String(accountUniqueId) || name,
      fcm,
      ticket: StringUtil.stringToBytes(ticket),
      version: 0,
    });
  }

  /** Leaves the server; what comes next waits for the end of the link. */
  leaveServer(next: () => void): void {
    const connection = Connection.get();
    const leave = () => {
      // The link is closed on purpose.
      connection.closeCB = undefined;
      next();
    };
    if (connection.readyState !== WebSocket.OPEN) {
      leave();
      return;
    }
    connection.closeCB = leave;
    connection.send(Protocol.C_2_S_LOGOUT);
    // Some servers do not close the link by themselves.
    connection.closeSocket();
  }

  disposeSelf(): void {
    Connection.get().off(Protocol.S_2_C_LOGIN_RESULT, LOGIN_RET_TAG);
  }

  private _address(): string {
    const { host: address, port, isSsl, channelHandler } = Account.get().server;
    if (!isSsl) {
      return `ws://${address}:${port}`;
    }
    const gateway = channelHandler.getSslHost();
    return `wss://${gateway}:${port}?VEXA_INTERNAL_HOST=${address}`;
  }

  private _listenToLogin(): void {
    Connection.get().on(Protocol.S_2_C_LOGIN_RESULT, this._onLoginRet, LOGIN_RET_TAG);
  }

  private async _askAppStoreSwitch(): Promise<void> {
    const account = Account.get();
    account.isAppStoreSwitch = false;
    if (!SDKMgr.instance.isAppStore()) {
      return;
    }
    try {
      account.isAppStoreSwitch = (await account.server.getChannel.isShowGuestOrAccount()) === true;
    } catch (error) {
      console.error('isShowGuestOrAccount', error);
    }
  }

  private readonly _onLoginRet = ({
    result,
    is_new,
    name,
  }: Answers['S_2_C_LOGIN_RESULT']): void => {
    const account = Account.get();
    const { isRelogin } = account.role;
    account.role.isRelogin = false;
    if (result !== 0) {
      this._loginServerFail();
    } else if (is_new === NO_ROLE) {
      account.randName = name;
      UIManager.instance.open(ViewModule.NEW_ROLE_VIEW);
      this.disposeSelf();
    } else if (is_new === SEVERAL_ROLES) {
      this._enterOneRole(isRelogin);
    } else if (isRelogin) {
      Connection.get().send(Protocol.C_2_S_LOAD_CHAR_INFO);
      EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    } else {
      this.loginSuc = true;
    }
  };

  /** A lost link leads back to the role that was played; else the player chooses. */
  private _enterOneRole(isRelogin: boolean): void {
    const { lastLoginRoleName } = Account.get();
    if (isRelogin && lastLoginRoleName) {
      Connection.get().send(Protocol.C_2_S_ENTER_GAME, { name: lastLoginRoleName });
    } else {
      UIManager.instance.open(ViewModule.CHOOSE_ACCOUNT_VIEW);
    }
    if (isRelogin) {
      EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    }
  }

  private readonly _onEnterGameSuccess = ({ ret }: Answers['S_2_C_ENTER_GAME']): void => {
    if (ret === ServerRetEnum.SUCCESS) {
      this.loginSuc = true;
      // The loading screen asks by itself; after a lost link there is none.
      if (!UIManager.instance.getView(ViewModule.LOADING_RES_UI)) {
        Connection.get().send(Protocol.C_2_S_LOAD_CHAR_INFO);
      }
    } else if (!this.loginSuc) {
      // A server that lets a new role in by itself may refuse to do so again.
      this._loginServerFail();
    }
  };

  private _loginServerFail(): void {
    KeepAlive.instance.lostLink.trouble = 'server.login.fail';
  }
}

SDKMgr.gotoLogin = () => Login.instance.gotoLogin();
