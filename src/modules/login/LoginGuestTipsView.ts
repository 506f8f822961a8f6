import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { logIn } from './askWeb';

/** Warns that a guest's account lives on this device only, and lets the player in as one. */
export class LoginGuestTipsView extends UIView {
  async onOK(): Promise<void> {
    SDKMgr.instance.getIDFA();
    await logIn(this, Account.get().server.getChannel.guestLogin(), LOGIN_TYPE.GUEST);
  }

  onHelp(): void {
    UIManager.instance.open(ViewModule.LOGIN_HELP_VIEW);
  }
}
