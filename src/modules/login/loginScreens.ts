import { Account } from '@/cache/account/Account';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Login } from '@/login/Login';
import { LoginAccountType } from '@/login/LoginAccountType';

/** The first screen of the login, in place of all others. */
export function backToLogin(): void {
  const hasSaved = Account.get().getLoginAccountList().length > 0;
  UIManager.instance.show(
    hasSaved ? ViewModule.LOGIN_ACCOUNT_LIST_VIEW : ViewModule.LOGIN_FIRST_VIEW,
    ViewShowType.REPLACE_ALL,
  );
}

export function showAccountLogin(mode: LoginAccountType): void {
  UIManager.instance.open(ViewModule.LOGIN_BY_ACCOUNT_VIEW, mode);
}

/** Asks for a name and a password. Testers are asked for a server's address, too. */
export function showPasswordLogin(): void {
  const { platform } = Account.get().server;
  if (platform === ChannelEnum.TEST || platform === ChannelEnum.LOCAL_TEST) {
    UIManager.instance.open(ViewModule.LOGIN_BY_ONE_KEY_VIEW);
  } else {
    showAccountLogin(LoginAccountType.PWD);
  }
}

/** Leaves the game server for the start screen, where the player may choose another one. */
export function leaveToStart(): void {
  Login.instance.leaveServer(() => {
    UIManager.instance.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
  });
}
