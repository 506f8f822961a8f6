/*
 * Sends a code to the account's phone and submits it with the new password. Both buttons pass
 * through the same TouchGap before anything is sent. A confirmed change leaves the server, and the
 * callback of that step forgets the stored login and opens the login screen in password mode.
 */
import { Account } from '@/cache/account/Account';
import { CdItem } from '@/core/common/CdItem';
import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Node, ref, sendPasswordForm } from '@/engine';
import { Login } from '@/login/Login';
import { LoginAccountType } from '@/login/LoginAccountType';
import { warn } from '@/utils/warn';
import { askWeb } from './askWeb';
import { NewPasswordFields } from './NewPasswordFields';
import { sendSmsCode } from './PhoneFields';
import { TouchGap } from './TouchGap';

/** The status with which channels answer a changed password; all their other calls succeed with 0. */
const CHANGED = 1;

/** Changes the account's password with a code sent to its phone. The player then has to log in again. */
export class AccountChangePwdPanel extends UIView {
  private _btnGetSMS = ref(CdItem);
  private _btnSure = ref(Node);
  private _passwords = ref(NewPasswordFields, '.');
  private _editboxSMS = ref(EditBox);

  private readonly _touchGapMap = new TouchGap();

  onGetSMS(): void {
    if (!this._touchGapMap.accepts(this._btnGetSMS.node)) {
      return;
    }
    // The code goes to the login name, which serves as the phone number here, so an account
    // without a phone gets a warning instead.
    const account = Account.get();
    if (account.isMobile) {
      sendSmsCode(this, account.loginname, this._btnGetSMS);
    } else {
      warn('account.changepwd.needPhone');
    }
  }

  async onSure(): Promise<void> {
    const { text: code } = this._editboxSMS;
    const { password } = this._passwords;
    // A fault in the password comes before a missing code, so the player sees one warning at a
    // time.
    const fault = this._passwords.fault || (code ? '' : 'register.lbl.tips1');
    // Asked before the warning, so a touch that is turned down shows no warning either.
    if (!this._touchGapMap.accepts(this._btnSure, fault, password, code)) {
      return;
    }
    if (fault) {
      warn(fault);
      return;
    }
    const { getChannel } = Account.get().server;
    sendPasswordForm(Account.get().loginname);
    const answer = await askWeb(this, getChannel.updatepassword(password, code));
    // With no answer or another status the panel stays open and the login is kept.
    if (answer?.status === CHANGED) {
      Login.instance.leaveServer(backToPassword);
    }
  }
}

/**
 * Runs as the callback of leaveServer. The login is forgotten before the login screen replaces all
 * others.
 */
function backToPassword(): void {
  Account.get().forgetLogin();
  const mode = LoginAccountType.PWD;
  UIManager.instance.show(ViewModule.LOGIN_BY_ACCOUNT_VIEW, ViewShowType.REPLACE_ALL, null, mode);
}
