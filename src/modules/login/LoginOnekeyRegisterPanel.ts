/*
 * Obtains a guest account from the channel, or takes up the one made earlier on this device, and
 * shows its name and password before any login. `start` reads the stored account and makes one
 * only if there is none. The button then logs in with the account in `_loginRet`, or tries again
 * to make one if no answer was kept.
 */
import { Account } from '@/cache/account/Account';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, ref } from '@/engine';
import { keepPassword } from '@/login/channels/accounts';
import type { ChannelLoginRet } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { askWeb, withReason } from './askWeb';
import { LoginPanel } from './LoginPanel';

const RANDOM_ACCOUNT_KEY = 'randAccountRet';
const IS_USED_KEY = 'useRandAccount';

/** Makes an account on the spot, shows its name and password, and logs in with it. */
export class LoginOnekeyRegisterPanel extends LoginPanel {
  private _btnOnekeyRegister = ref(Button);
  private _labelAccount = ref(Label, 'labelAccount');
  private _labelPassword = ref(Label, 'labelPwd');

  /**
   * Answer that the button logs in with; null sends `onRegister` to make an account first.
   */
  private _loginRet: ChannelLoginRet | null = null;

  override start(): void {
    super.start();
    const made = StorageMgr.instance.get<ChannelLoginRet>(RANDOM_ACCOUNT_KEY);
    if (!made) {
      this._makeAccount();
      return;
    }
    this._show(made);
    // The account has been used for a login before, so the button gets another caption.
    if (StorageMgr.instance.get<number>(IS_USED_KEY) === 1) {
      CCUtil.btnName(this._btnOnekeyRegister, getText('login.lbl.tips8'));
    }
  }

  onRegister(): void {
    if (!this._layoutAgreement.checkAgreement()) {
      return;
    }
    if (this._loginRet) {
      // Another account may have logged in since this one was made.
      keepPassword(this._loginRet.data?.password);
      StorageMgr.instance.set(IS_USED_KEY, 1);
      Login.instance.loginResult(withReason(this._loginRet), LOGIN_TYPE.GUEST);
    } else {
      this._makeAccount();
    }
  }

  private async _makeAccount(): Promise<void> {
    // Shares the gap check with the button, so calls from `start` and from taps are both held to
    // it.
    if (!this._touchGapMap.accepts(this._btnOnekeyRegister.node)) {
      return;
    }
    const account = await askWeb(this, Account.get().server.getChannel.guestLogin());
    this._loginRet = account;
    if (account?.code === ServerRetStatusEnum.SUCCESS) {
      this._show(account);
      // Only a successful answer is stored, so a failed attempt is made afresh at the next start.
      StorageMgr.instance.set(RANDOM_ACCOUNT_KEY, account);
    }
  }

  private _show(account: ChannelLoginRet): void {
    // Needed for an account from storage, which reaches `_loginRet` only here.
    this._loginRet = account;
    this._labelAccount.text = account.loginName ?? '';
    this._labelPassword.text = account.data?.password ?? '';
  }
}
