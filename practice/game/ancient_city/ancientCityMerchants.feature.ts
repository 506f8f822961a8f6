/*
 * Sells the goods of the two merchants, one paid in gold and the other in orange jade. Both
 * requests check that the right merchant is present and then go through `sell`, which takes the
 * price, notes the amounts and hands over the goods. The amounts sold are kept in the exploration,
 * so stock limits hold for one exploration.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfGoods } from '@/rules/ancientCity';
import { AncientGoldTradeJson } from '@/static_data/AncientGoldTradeJson';
import { type AncientGoodsRow, AncientTradeJson } from '@/static_data/AncientTradeJson';
import { feature } from '../feature';
import { table } from '../table';
import type { Exploration } from './Exploration';

const jadeWares = table(AncientTradeJson);
const goldWares = table(AncientGoldTradeJson);

/** Merchants in the ancient cities, who take orange jade or gold. */
export default feature((player, { on, send, pay, gain }) => {
  const isOffered = ({ levelLimit }: AncientGoodsRow) => player.level >= levelLimit;
  // The merchant is part of the key because both tables may use the same ident: "goldMerchant 2"
  // and "jadeMerchant 2" are counted apart.
  const soldOf = ({ sold, present }: Exploration, ident: number) =>
    sold.get(`${present} ${ident}`) ?? 0;

  /** Sells the whole amount or nothing. */
  const sell = (
    way: Exploration,
    paidIn: Kind,
    deals: [good: AncientGoodsRow, count: number][],
  ) => {
    const price = deals.reduce((sum, [good, count]) => sum + priceOfGoods(good, count), 0);
    // One payment covers all deals, and nothing is noted or handed over before it succeeds.
    if (!pay({ costType: paidIn, value: price })) return false;
    for (const [{ ident, costType, value }, count] of deals) {
      way.sold.set(`${way.present} ${ident}`, soldOf(way, ident) + count);
      // Goods with a `value` are items, where `value` is the id and `num` the count; for the
      // others the count itself is the amount.
      gain(value ? { costType, value, num: count } : { costType, value: count });
    }
    return true;
  };

  on(Protocol.C_2_S_ANCIENT_CITY_EXCHANGE, ({ id, num }) => {
    const way = player.exploration;
    const isGold = way?.present === 'goldMerchant';
    if (!way || (!isGold && way.present !== 'jadeMerchant')) return;
    const good = (isGold ? goldWares : jadeWares).getItemById(id);
    if (!good || !isOffered(good) || num <= 0) return;
    // Earlier purchases count: with a limit of 50 and 30 sold, 20 still pass and 21 do not.
    const isLeft = soldOf(way, id) + num <= good.qtyLimit;
    if (!isLeft || !sell(way, isGold ? Kind.GOLD : Kind.ORANGE_JADE, [[good, num]])) return;
    // The answer carries the total sold so far, not the amount of this purchase.
    send(Protocol.S_2_C_ANCIENT_CITY_EXCHANGE, { id, num: soldOf(way, id) });
  });
  on(Protocol.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, () => {
    const way = player.exploration;
    if (way?.present !== 'goldMerchant') return;
    const left = Object.values(goldWares.json)
      .filter(isOffered)
      .map((good): [AncientGoodsRow, number] => [good, good.qtyLimit - soldOf(way, good.ident)]);
    if (sell(way, Kind.GOLD, left)) {
      send(Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, {});
    }
  });
});
