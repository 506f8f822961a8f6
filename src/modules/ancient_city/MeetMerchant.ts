import { Account } from '@/cache/Account';
import { AncientCity } from '@/cache/AncientCity';
import { priceOfGoods } from '@/rules/ancientCity';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { warn } from '@/utils/warn';
import { MerchantView } from './MerchantView';
import { jadeGoods } from './merchantGoods';

/** The merchant who takes orange jade. */
export class MeetMerchant extends MerchantView {
  protected readonly _offer = jadeGoods();

  private get _jade(): number {
    return Account.get().role.jade.orangeJade;
  }

  protected _buy(good: AncientGoodsRow, count: number): void {
    if (this._jade < priceOfGoods(good, count)) {
      warn('etched.zhuzao.text12');
    } else {
      AncientCity.instance.msg.exchangeReq(good.ident, count);
    }
  }

  /** One after another, as far as the jade goes. */
  onExchangeAllClick(): void {
    let jade = this._jade;
    for (const { row, count } of this._left) {
      jade -= priceOfGoods(row, count);
      if (jade < 0) {
        warn('etched.zhuzao.text12');
        return;
      }
      AncientCity.instance.msg.exchangeReq(row.ident, count);
    }
  }
}
