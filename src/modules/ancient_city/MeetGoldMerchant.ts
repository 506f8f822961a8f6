/*
 * Trades for gold: a single purchase and the purchase of all that is left both pass through a
 * question that names the price, and the request goes out from its callback. The list of goods and
 * the count of what is left come from MerchantView.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { goldGoods } from '@/cache/ancient_city/merchantGoods';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { priceOfGoods } from '@/rules/ancientCity';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { getCostInfoNew } from '@/static_data/costInfo';
import { askForGold } from '@/utils/askForGold';
import { MerchantView } from './MerchantView';

const { WITHOUT } = ConsumeTipEnum;

/** The merchant who takes gold. */
export class MeetGoldMerchant extends MerchantView {
  protected readonly _offer = goldGoods();

  /**
   * The description and the price are worked out for the same count that the request carries, so
   * the player agrees to exactly what is sent.
   */
  protected _buy(good: AncientGoodsRow, count: number): void {
    const { msg } = AncientCity.instance;
    const { desc } = getCostInfoNew(good.costType, good.value, count);
    const price = priceOfGoods(good, count);
    const buy = () => msg.exchangeReq(good.ident, count);
    askForGold('ancientCity.merchant.ask', price, WITHOUT, buy, desc);
  }

  /**
   * One request covers all goods, unlike the jade merchant's one per good. With nothing left the
   * sum is 0 and no question appears.
   */
  onExchangeAllClick(): void {
    const price = this._left.reduce((sum, { row, count }) => sum + priceOfGoods(row, count), 0);
    if (price > 0) {
      askForGold('ancientCity.merchant.ask.all', price, WITHOUT, () =>
        AncientCity.instance.msg.goldBuyAllReq(),
      );
    }
  }
}
