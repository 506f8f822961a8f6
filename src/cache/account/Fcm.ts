import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { host } from '@/engine';
import { Account } from './Account';

/** Ways to verify a player's identity. */
export enum FcmVerifyMode {
  NONE = 0,
  /** Login by the channel's SDK in the app. */
  SDK = 1,
  /** On the game's own screen. */
  GAME = 2,
}

/** Keeps to the rules against addiction: asks a player once who he is, when he stands in his city. */
export class Fcm extends Model {
  constructor() {
    super('Fcm');
    this.on(EventEnum.MAINCITY_LOAD, this._onMainCityLoad);
  }

  get verifyMode(): FcmVerifyMode {
    return host.isPhone ? FcmVerifyMode.SDK : FcmVerifyMode.NONE;
  }

  private _onMainCityLoad(): void {
    const account = Account.get();
    if (account.fcm) {
      return;
    }
    switch (this.verifyMode) {
      case FcmVerifyMode.SDK:
        account.fcm = 1;
        SDKMgr.instance.sdkRealNameAuth();
        break;
      case FcmVerifyMode.GAME:
        UIManager.instance.open(ViewModule.FCM_VERIFY_VIEW);
        break;
    }
  }
}
