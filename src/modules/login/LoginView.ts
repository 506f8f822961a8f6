/*
 * Takes a player from the login form to the start screen, or in a browser straight into a test
 * server. On start the route is chosen first: a phone build that runs through an SDK goes to the
 * SDK's own view, and otherwise the form is set up and an app may skip it with a stored account. A
 * press on the login button checks the fields, asks the channel handler and passes a success to
 * `_enter`. That method fills the shared `Account` before it moves on, and in apps stores the two
 * values that `_useStoredAccount` looks for at the next start.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { ResManager } from '@/core/manager/ResManager';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, host, Node, Prefab, ref, sendPasswordForm, TextAsset } from '@/engine';
import type { ChannelLoginRet } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { warn, warnOf } from '@/utils/warn';
import { askWeb, withReason } from './askWeb';
import { hasOutsideLogin } from './hasOutsideLogin';
import { backToLogin } from './loginScreens';
import { TouchGap } from './TouchGap';

/** The server behind an address that a tester types. */
const TEST_SERVER = { id: '2005', port: 9890, state: 0, name: 'H5测试区' };

/** Logs in with a name and a password; in browsers also straight into a test server. */
export class LoginView extends UIView {
  btnLogin = ref(Button);
  btnLoginWX = ref(Button);
  btnLoginQQ = ref(Button);
  btnLoginSina = ref(Button);
  btnLoginGuest = ref(Button);
  loginTips = ref(Node);

  private _container = ref(Node, 'container');
  private _name = ref(EditBox, 'container/account/account_text');
  private _password = ref(EditBox, 'container/password/password_text');
  private _addressRow = ref(Node, 'container/address');
  private _address = ref(EditBox, 'container/address/account_text');
  private readonly _touchGapMap = new TouchGap();

  override init(): void {
    ResManager.instance.preLoadAsset([ViewModule.MAIN_VIEW, ViewModule.LOADING_RES_UI], Prefab);
    ResManager.instance.preLoadAsset(`${VexaPath.STATIC_DATA}words`, TextAsset);
  }

  override start(): void {
    super.start();
    NewGuideMgr.instance.resetGuide();
    if (host.isPhone && SDKMgr.instance.isFromSdk()) {
      // The form is hidden and the method ends here, so neither the buttons nor a stored account
      // can bring up a second route beside the SDK's view.
      this._container.active = false;
      UIManager.instance.show(ViewModule.LOGIN_BY_SDK_VIEW, ViewShowType.REPLACE_ALL);
      return;
    }
    this._showWays();
    this._useStoredAccount();
  }

  onRegister(): void {
    UIManager.instance.open(ViewModule.REGISTER_VIEW);
  }

  onGuest(): void {
    UIManager.instance.open(ViewModule.LOGIN_GUEST_TIPS_VIEW);
  }

  onWX(): void {
    SDKMgr.instance.wxLogin();
  }

  onQQ(): void {
    SDKMgr.instance.qqLogin();
  }

  onBack(): void {
    backToLogin();
  }

  async _onLogin(): Promise<void> {
    // A press that the touch gap turns down ends here, before the fields are read or the server is
    // asked.
    if (!this._touchGapMap.accepts(this.btnLogin.node)) {
      return;
    }
    const { text: name } = this._name;
    const { text: password } = this._password;
    if (!name || !password) {
      // The name is checked first: with both fields empty the player gets text10, and text11 comes
      // only when a name is there without a password.
      warn(name ? 'server.login.text11' : 'server.login.text10');
      return;
    }
    sendPasswordForm(name);
    const result = await askWeb(this, Account.get().server.channelHandler.login(name, password));
    // An empty result matches none of the three branches, so this method then shows nothing. A
    // refusal opens a help view in the App Store edition and elsewhere shows the server's reason.
    if (result?.code === ServerRetStatusEnum.SUCCESS) {
      this._enter(result);
    } else if (result && SDKMgr.instance.isAppStore()) {
      UIManager.instance.open(ViewModule.LOGIN_ERROR_TIPS_VIEW);
    } else if (result) {
      warnOf(withReason(result).msg);
    }
  }

  /** Shows the login methods of the edition, without the closed one of Weibo. */
  private _showWays(): void {
    const isAppStorePhone = host.isPhone && SDKMgr.instance.isAppStore();
    this.btnLoginGuest.node.active = isAppStorePhone;
    this.loginTips.active = isAppStorePhone;
    this.btnLoginWX.node.active = hasOutsideLogin();
    this.btnLoginQQ.node.active = hasOutsideLogin();
    this.btnLoginSina.node.active = false;
    this._addressRow.active = !host.isNative;
  }

  /** Apps take the account in again that has logged in last. */
  private _useStoredAccount(): void {
    const loginName = StorageMgr.instance.get('loginName');
    const accountUniqueId = StorageMgr.instance.get('accountUniqueId');
    // Both values must be there, as an empty string counts as absent. `_enter` stores just these
    // two, so the user name falls back to the login name.
    if (host.isNative && loginName && accountUniqueId) {
      const account = Account.get();
      account.loginname = loginName;
      account.accountUniqueId = accountUniqueId;
      account.username = StorageMgr.instance.get('username') || loginName;
      Login.instance.showStartScreen();
    }
  }

  /**
   * Fields that the answer lacks become empty strings. The account is filled before either way
   * onward is taken, since both lead to code that may read it.
   */
  private _enter({ loginName = '', accountUniqueId = '' }: ChannelLoginRet): void {
    const account = Account.get();
    account.username = loginName;
    account.loginname = loginName;
    account.accountUniqueId = accountUniqueId;
    if (host.isNative) {
      StorageMgr.instance.set('loginName', loginName);
      StorageMgr.instance.set('accountUniqueId', accountUniqueId);
    }
    const { text: address } = this._address;
    if (address && !host.isNative) {
      // The spread makes a new object, so the typed address is joined to the test server's fields
      // without changing the constant.
      account.server.entryServer({ ...TEST_SERVER, address });
    } else {
      Login.instance.showStartScreen();
    }
  }
}
