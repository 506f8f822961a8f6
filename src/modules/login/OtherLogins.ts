import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { host } from '@/engine';
import { LoginAccountType } from '@/login/LoginAccountType';
import { hasOutsideLogin } from './hasOutsideLogin';
import { showAccountLogin, showPasswordLogin } from './loginScreens';

/** A row of buttons for the ways to log in. Those that the edition does not offer are hidden. */
export class OtherLogins extends UIItem {
  override onLoad(): void {
    super.onLoad();
    const isRegional = SDKMgr.instance.isTW();
    const offers: Record<string, boolean> = {
      btnPhone: !isRegional,
      btnGuest: !isRegional,
      btnQQ: hasOutsideLogin(),
      btnWX: hasOutsideLogin(),
      btnFacebook: isRegional && host.isPhone,
    };
    for (const button of this.node.children) {
      button.active = offers[button.name] ?? true;
    }
  }

  onPhone(): void {
    showAccountLogin(LoginAccountType.SMS);
  }

  onAccount(): void {
    showPasswordLogin();
  }

  onGuest(): void {
    // A guest's account is the edition's own, whatever kind the player had before.
    Account.get().loginType = undefined;
    UIManager.instance.open(ViewModule.LOGIN_GUEST_TIPS_VIEW);
  }

  // The app reports the outcome of these to the channel.

  onQQ(): void {
    SDKMgr.instance.qqLogin();
  }

  onWX(): void {
    SDKMgr.instance.wxLogin();
  }

  onFacebook(): void {
    SDKMgr.instance.sdkLogin();
  }

  onHelp(): void {
    UIManager.instance.open(ViewModule.LOGIN_HELP_VIEW);
  }
}
