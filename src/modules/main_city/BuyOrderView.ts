/*
 * Shows the player's military orders against his limit, the purchase count, and what one purchase
 * brings and costs, then hands the purchase itself to CCUtil. One refresh reads every number anew
 * from the account's role. It runs at start, on each resource update and after a purchase, so the
 * view keeps no figures of its own.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref } from '@/engine';
import { ORDERS_AT_ONCE } from '@/rules/orders';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { writePrice } from '@/utils/writePrice';

/** Sells military orders for gold. */
export class BuyOrderView extends View {
  private _held = ref(Label, 'panel/held');
  private _times = ref(Label, 'panel/times');
  private _gain = ref(Label, 'panel/gain');
  private _cost = ref(Label, 'panel/cost/num');

  override start(): void {
    super.start();
    this._refresh();
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._refresh);
  }

  onBuy(): void {
    const onBought = () => {
      // The callback can come after the view is gone, when its labels must no longer be written.
      if (this.isValid) {
        this._refresh();
      }
    };
    CCUtil.showBuyOrder(onBought, '', getText('playerinfo.buyorder.ask'));
  }

  private _refresh(): void {
    const { role } = Account.get();
    // Without charInfo the count is shown as 0.
    const times = role.charInfo?.buy_military_times ?? 0;
    this._held.text = `${role.militaryOrder}/${role.master.maxOrders}`;
    this._times.text = getText('playerinfo.buyorder.times', times);
    const gain = role.getFestivalAddValue(FS_INCOME_TYPE.FS_ADD_ORDER, ORDERS_AT_ONCE);
    // The value with the festival's share can be a fraction and is rounded down: 12.5 is shown as
    // 12.
    this._gain.text = getText('playerinfo.buyorder.gain', Math.floor(gain));
    this._cost.text = writePrice(role.orderPrice);
  }
}
