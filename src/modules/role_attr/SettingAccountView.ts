/*
 * Decides at the start which account buttons fit the platform and the server, and leads the player
 * to another server or another login. Changing the account takes one of two ways: a message to the
 * surrounding app, or leaving the server and then running `logInAnew`.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { host, Label, Node, ref } from '@/engine';
import { tellMiniClient } from '@/login/channels/miniClient';
import { Login } from '@/login/Login';

/** Changes the account or the server, and shows what the player has agreed to. */
export class SettingAccountView extends UIView {
  private _loginName = ref(Label, 'body/account_bind/login_name');
  private _accountChange = ref(Node, 'body/account_change');
  private _chooseServer = ref(Node, 'body/choose_server');
  private _agreement = ref(Node, 'btn_agreement');
  private _privacy = ref(Node, 'btn_privacy');

  override start(): void {
    super.start();
    const { server, username, loginname } = Account.get();
    const { instance: sdk } = SDKMgr;
    // An empty user name also falls back to the login name, which `??` would not do.
    this._loginName.text = username || loginname;
    // Shown in native apps and on small endpoints, but the second condition overrules both: on
    // Android with an SDK login the button stays hidden.
    this._accountChange.active =
      (host.isNative || server.isSmallEndpoint) && !(host.system === 'Android' && sdk.isFromSdk());
    this._chooseServer.active = server.platform !== ChannelEnum.ZIDIZIRUD;
    this._agreement.active = !sdk.isTW();
    this._privacy.active = !sdk.isTW();
  }

  showAgreement(): void {
    SDKMgr.instance.showAgreement();
  }

  showPrivacy(): void {
    SDKMgr.instance.showPrivacy();
  }

  onChooseServer(): void {
    // A server screen that is already open is not opened a second time.
    if (!UIManager.instance.getView(ViewModule.SERVER_VIEW)) {
      UIManager.instance.open(ViewModule.SERVER_VIEW);
    }
  }

  /** Logs out first. An app around the page changes the account by itself. */
  onChangeAccount(): void {
    if (Account.get().server.isSmallEndpoint) {
      tellMiniClient('miniClientSwitchAccount');
    } else {
      Login.instance.leaveServer(logInAnew);
    }
  }
}

function logInAnew(): void {
  const account = Account.get();
  // The stored login and the automatic login are both dropped before the login screen opens, so
  // that the player can enter another account there.
  account.forgetLogin();
  account.needAutoLogin = false;
  Login.instance.gotoLogin();
}
