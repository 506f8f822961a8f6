import { Account } from '@/cache/account/Account';
import { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { buy } from '@/login/channels/buy';
import { seniorPass } from '@/login/channels/settings';
import { Model } from './Model';

/** A gift that is offered for a while. */
interface PushGift {
  /** Price in units of money. */
  price: number;
  giftId: number | string;
}

/** Purchases for money. What was bought comes later, with the messages of the server. */
export class Pay extends Model {
  constructor() {
    super('Pay');
  }

  /** Buys a gift or the senior pass or, without either, lets the player choose how much gold he wants. */
  goToPay(type?: PAY_ACTIVITY_TYPE, gift?: PushGift): void {
    if (type === PAY_ACTIVITY_TYPE.PAY_PASSPORT) {
      buy(seniorPass.price, { id: seniorPass.id, kind: type });
    } else if (type === PAY_ACTIVITY_TYPE.PUSH_GIFT && gift) {
      buy(gift.price, { id: String(gift.giftId), kind: type });
    } else {
      this._chooseGold();
    }
  }

  private _chooseGold(): void {
    const packages = Account.get().server.channelHandler.payConfig();
    if (packages.length === 0) {
      buy(0);
      return;
    }
    const window = SDKMgr.instance.isAppStore()
      ? ViewModule.RECHARGE_APPSTORE_VIEW
      : ViewModule.RECHARGE_VIEW;
    UIManager.instance.open(window, packages);
  }
}
