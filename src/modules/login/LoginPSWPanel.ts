import { Account } from '@/cache/account/Account';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Node, ref, sendPasswordForm } from '@/engine';
import { warn } from '@/utils/warn';
import { logIn } from './askWeb';
import { LoginPanel } from './LoginPanel';

/** Logs in with a name and a password. */
export class LoginPSWPanel extends LoginPanel {
  private _editboxAccount = ref(EditBox);
  private _editboxPassword = ref(EditBox);
  private _btnLogin = ref(Node);
  private _btnRegister = ref(Node);

  override start(): void {
    super.start();
    // After a change of the password the name stands there already.
    this._editboxAccount.text = Account.get().loginname;
    // Accounts of the regional edition are made elsewhere.
    if (!Account.get().server.channelHandler.register) {
      this._btnRegister.active = false;
      this._btnLogin.x = 0;
    }
  }

  onRegister(): void {
    UIManager.instance.open(ViewModule.REGISTER_VIEW);
  }

  /** The return key is no tap on the button: it says nothing of terms that are still to be ticked. */
  onReturn(): void {
    if (this._layoutAgreement.isChooseAgreement()) {
      this.onLogin();
    }
  }

  async onLogin(): Promise<void> {
    const { text: name } = this._editboxAccount;
    const { text: password } = this._editboxPassword;
    if (!name || !password) {
      warn(name ? 'server.login.text11' : 'server.login.text10');
      return;
    }
    if (
      this._layoutAgreement.checkAgreement() &&
      this._touchGapMap.accepts(this._btnLogin, name, password)
    ) {
      sendPasswordForm(name);
      const { channelHandler } = Account.get().server;
      await logIn(this, channelHandler.login(name, password), LOGIN_TYPE.ACCOUNT);
    }
  }
}
