/*
 * Trades for orange jade and keeps the purse on the panel up to date. The amount is read afresh
 * from the account at each use, so the purse and the checks before a purchase share one source. A
 * single good is bought without a question, while buying all asks once for the total and then
 * sends one request per good.
 */
import { Account } from '@/cache/account/Account';
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { jadeGoods } from '@/cache/ancient_city/merchantGoods';
import { countTo } from '@/core/common/countTo';
import { Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfGoods } from '@/rules/ancientCity';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { MerchantView } from './MerchantView';

/** The merchant who takes orange jade. */
export class MeetMerchant extends MerchantView {
  protected readonly _offer = jadeGoods();

  private _purse = ref(Label, 'panel/jade');

  override onLoad(): void {
    super.onLoad();
    // The first amount is shown by hand, as the listener below acts only when a message comes.
    this._showPurse();
    this.hear(Protocol.S_2_C_SHOW_JADES_NUM, this._showPurse);
  }

  private _showPurse(): void {
    countTo(this._purse, this._jade);
  }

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

  /** Buys all goods in turn, as far as the jade lasts. */
  onExchangeAllClick(): void {
    // Goods are taken in the order of the list up to the first that is too dear; later ones are
    // not tried. With 100 jade and prices of 40, 50, 30 and 5, the first two are bought for 90,
    // since 120 would exceed the purse.
    const deals: typeof this._left = [];
    let price = 0;
    for (const deal of this._left) {
      const more = priceOfGoods(deal.row, deal.count);
      if (price + more > this._jade) {
        break;
      }
      price += more;
      deals.push(deal);
    }
    // The question names the price of the chosen deals, and the same deals are sent on consent.
    // The warning is for goods that remain when even the first is too dear; if all is sold,
    // nothing happens.
    if (deals.length > 0) {
      MessageBox.Show(getText('ancientCity.merchant.ask.jade', price), '', () => exchange(deals));
    } else if (this._left.length > 0) {
      warn('etched.zhuzao.text12');
    }
  }
}

function exchange(deals: readonly { row: AncientGoodsRow; count: number }[]): void {
  for (const { row, count } of deals) {
    AncientCity.instance.msg.exchangeReq(row.ident, count);
  }
}
