import { Account } from '@/cache/Account';
import { Listening } from '@/core/common/Listening';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref } from '@/engine';
import { CCUtil } from '@/utils/CCUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';

/** Sells military orders for gold. */
export class BuyOrderView extends View {
  private _held = ref(Label, 'panel/held');
  private _times = ref(Label, 'panel/times');
  private _cost = ref(Label, 'panel/cost/num');

  private readonly _listening = new Listening(this);

  override start(): void {
    super.start();
    this._refresh();
    this._listening.on(EventEnum.CHARACTER_RES_UPDATE, this._refresh);
  }

  override onDestroy(): void {
    this._listening.end();
    super.onDestroy();
  }

  onBuy(): void {
    CCUtil.showBuyOrder(() => {
      if (this.isValid) {
        this._refresh();
      }
    });
  }

  private _refresh(): void {
    const { role } = Account.get();
    const times = role.charInfo?.buy_military_times ?? 0;
    const discount = role.getDiscountById(DISCOUNT_TYPE.BUILD_CD);
    this._held.text = `${role.militaryOrder}/${role.master.maxOrders}`;
    this._times.text = getText('playerinfo.buyorder.times', times);
    this._cost.text = Math.floor(Formula.getBuyOrderCost(times) * discount);
  }
}
