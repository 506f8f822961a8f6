/*
 * Keeps the list of saved accounts in step with the stored data: choosing or deleting an account
 * changes the store first, then the list is drawn again from it. The events come with the account
 * they concern. When no account is left, the view gives way to the login screen.
 */
import { Account, type AccountData } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ref } from '@/engine';
import { Login } from '@/login/Login';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { backToLogin } from './loginScreens';
import { NodeAccountList } from './NodeAccountList';

/** Lets a player in again with one of the accounts that have logged in on this device. */
export class LoginAccountListView extends UIView {
  private _nodeAccountList = ref(NodeAccountList);

  override start(): void {
    super.start();
    this.on(EventEnum.LOGIN_CHOOSE_ACCOUNT_ITEM, this._onChoose);
    this.on(EventEnum.LOGIN_DEL_ACCOUNT_ITEM, this._onDelete);
    this._showAccounts();
  }

  onLogin(): void {
    const chosen = this._chosen;
    if (chosen) {
      // The chosen account may be only the fallback from the list, so it is saved as the current
      // one before it is used.
      Account.get().saveCurAccountData(chosen);
      Login.instance.useSavedAccount(chosen);
    }
  }

  /** The account used last, unless it has been deleted. */
  private get _chosen(): AccountData | undefined {
    // Falls back to the first in the list; undefined for an empty list, which `_showAccounts`
    // takes as the sign to leave.
    return Account.get().getCurAccountData() ?? Account.get().getLoginAccountList()[0];
  }

  private _showAccounts(): void {
    if (this._chosen) {
      this._nodeAccountList.show(Account.get().getLoginAccountList(), this._chosen);
    } else {
      backToLogin();
    }
  }

  private _onChoose(account: AccountData): void {
    Account.get().saveCurAccountData(account);
    this._showAccounts();
  }

  private _onDelete({ loginName, uid }: AccountData): void {
    MessageBox.Show(getText('login.account.delete', loginName), '', () => {
      Account.get().removeAccountData(uid);
      // The player may confirm after this screen has gone. The account is removed all the same,
      // but there is nothing left to draw.
      if (this.isValid) {
        this._showAccounts();
      }
    });
  }
}
