import { Account } from '@/cache/account/Account';
import type { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, host, openPage } from '@/engine';
import { tellMiniClient } from './miniClient';
import { writeSegments } from './payAddress';

/** Seconds after a purchase in which no other begins, since the page or the store's question takes a while to come up. */
const PAUSE = 2;

let restsUntil = 0;

/** A gift or pass that is paid for with money. */
export interface PaidGift {
  id: string;
  kind: PAY_ACTIVITY_TYPE;
}

/**
 * Sells gold or a gift in the way of the edition: through its channel, on its pay page or in the store of the
 * phone. Page and store let the player choose where the amount is 0.
 */
export function buy(money: number, gift?: PaidGift): void {
  if (clock.now < restsUntil) {
    return;
  }
  restsUntil = clock.now + PAUSE * 1000;
  const { channelHandler: channel } = Account.get().server;
  if (channel.pay) {
    channel.pay(money, ...(gift ? [gift.id] : []));
    return;
  }
  const page = gift
    ? channel.getOrderUrl(writeSegments({ lbid: gift.id, ext: 'passport', price: money }))
    : channel.getPayUrl();
  if (page) {
    openPayPage(page);
  } else {
    SDKMgr.instance.payFromSdk(gift?.kind, money, gift?.id);
  }
}

function openPayPage(page: string): void {
  if (Account.get().server.isSmallEndpoint) {
    tellMiniClient('miniClientPay', page);
  } else if (host.isPhone) {
    UIManager.instance.open(ViewModule.PAY_WEB_VIEW, page);
  } else {
    openPage(page);
  }
}
