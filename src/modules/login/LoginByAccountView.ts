import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { APPSTORE_LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Node, ref, Toggle } from '@/engine';
import { LoginAccountType } from '@/login/LoginAccountType';
import { LoginOnekeyRegisterPanel } from './LoginOnekeyRegisterPanel';
import { LoginPSWPanel } from './LoginPSWPanel';
import { LoginSMSPanel } from './LoginSMSPanel';
import { backToLogin } from './loginScreens';
import { NodeAgreement } from './NodeAgreement';

/** Logs in by a code on the phone, with a password, or with an account made on the spot: a tab for each. */
export class LoginByAccountView extends UIView {
  private _agreement = ref(NodeAgreement, 'container/layout3/NodeAgreement');
  /** Tabs, named by the numbers of their login modes. */
  private _tabs = ref(Node, 'container/New ToggleContainer');
  private _nodeSMSLogin = ref(LoginSMSPanel);
  private _nodePSWLogin = ref(LoginPSWPanel);
  private _nodeOnekeyRegister = ref(LoginOnekeyRegisterPanel);
  private _layoutLoginType = ref(Node);

  private _mode = LoginAccountType.SMS;

  override init(mode = LoginAccountType.SMS): void {
    // Accounts of the regional edition have passwords only.
    this._mode = SDKMgr.instance.isTW() ? LoginAccountType.PWD : mode;
  }

  override onLoad(): void {
    super.onLoad();
    const { instance: sdk } = SDKMgr;
    for (const panel of [this._nodeSMSLogin, this._nodePSWLogin, this._nodeOnekeyRegister]) {
      panel._layoutAgreement = this._agreement;
    }
    this._tabs.active = !sdk.isTW();
    this._layoutLoginType.active = sdk.isAppStore();
    if (sdk.isAppStore()) {
      this._showLoginType();
    }
    this._tabs.find(`toggle${this._mode}`)?.getComponent(Toggle)?.setSilently(true);
    this._showPanel();
  }

  onMode({ node }: Toggle): void {
    this._mode = Number(node.name.replace('toggle', ''));
    this._showPanel();
  }

  /** Selects the kind of account, which only the App Store's editions offer. */
  onLoginType(_toggle: Toggle, type: string): void {
    Account.get().loginType = APPSTORE_LOGIN_TYPE[type as keyof typeof APPSTORE_LOGIN_TYPE];
  }

  onHelp(): void {
    UIManager.instance.open(ViewModule.LOGIN_HELP_VIEW);
  }

  onBack(): void {
    backToLogin();
  }

  /** The kind chosen before. The buttons lie in the order of the kinds, which count from 1. */
  private _showLoginType(): void {
    const account = Account.get();
    account.loginType ??= APPSTORE_LOGIN_TYPE.APPSTORE;
    const kinds = this._layoutLoginType.getComponentsInChildren(Toggle);
    kinds[account.loginType - 1]?.setSilently(true);
  }

  private _showPanel(): void {
    this._nodeSMSLogin.node.active = this._mode === LoginAccountType.SMS;
    this._nodePSWLogin.node.active = this._mode === LoginAccountType.PWD;
    this._nodeOnekeyRegister.node.active = this._mode === LoginAccountType.ONEKEYREGISTER;
  }
}
