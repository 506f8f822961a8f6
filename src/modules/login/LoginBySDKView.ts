import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host, Node, ref } from '@/engine';
import { Login } from '@/login/Login';

/** Waits while the app logs the player in through its store or channel. */
export class LoginBySDKView extends UIView {
  private _mainBg = ref(Node, 'mainBg');

  override start(): void {
    super.start();
    NewGuideMgr.instance.resetGuide();
    if (host.system === 'iOS') {
      // The channel hears the outcome and opens the start screen.
      SDKMgr.instance.sdkLogin();
    } else if (host.system === 'Android') {
      this._PlatformLogin();
      if (SDKMgr.instance.getPlatform() === ChannelEnum.VAZURURERO) {
        this._mainBg.on('touch-start', this._onTouch, this);
      }
    }
  }

  private _PlatformLogin(): void {
    if (SDKMgr.instance.getPlatform() === ChannelEnum.ZIDIZIRUD) {
      SDKMgr.instance.sdkLogin();
    } else {
      this.schedule(this._checkLoginName);
    }
  }

  /** Android tells nobody when the login is done. */
  private readonly _checkLoginName = (): void => {
    const name = SDKMgr.instance.getLoginName();
    if (name === '') {
      return;
    }
    this.unschedule(this._checkLoginName);
    const account = Account.get();
    account.loginname = name;
    account.username = name;
    account.accountUniqueId = name;
    Login.instance.showStartScreen();
    if (SDKMgr.instance.getPlatform() === ChannelEnum.REZORURIZUV) {
      account.server.channelHandler.checkThirdUser?.();
    }
  };

  /** A player who has closed the login dialog of the app opens it again by a touch. */
  private _onTouch(): void {
    if (SDKMgr.instance.getLoginName() === '') {
      SDKMgr.instance.sdkLogin();
    }
  }
}
