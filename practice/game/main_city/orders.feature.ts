/*
 * Sells military orders for gold and adds free ones as time passes. The price and the permission
 * to buy depend on the purchases already made today. Free orders are worked out on keep-alive
 * requests from the time since the last one, and stop at a cap that skill points influence; a
 * purchase does not look at that cap.
 */
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE, EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { capOfOrders, mayBuyOrders, ORDERS_AT_ONCE, priceOfOrders } from '@/rules/orders';
import { VipFunc } from '@/static_data/VipFunc';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, secondsSince } from '../time';
import { noteOrderPurchase, orderPurchases } from './dailyCounts';

/** Seconds until the next free order. */
const PAUSE = 1800;

const vip = table(VipFunc);

/** Military orders, which attacks use up. They return over time, or for gold. */
export default feature((player, { on, send, pay, gain }) => {
  const { goods, info, skillPoints } = player;
  const add = (value: number) => gain({ costType: Kind.ORDERS, value });
  /** Time of the last free order. */
  let lastAt = Date.now();

  on(Protocol.C_2_S_BUY_MILITARY_ORDERS, () => {
    const ofVip = info.vip_level
      ? vip.getVipPowerCountByLevel(VipFuncEnum.BUY_MILITARY, info.vip_level)
      : undefined;
    const purchases = orderPurchases(player);
    const discount = player.discountOn(DISCOUNT_TYPE.BUILD_CD);
    const price = Math.floor(priceOfOrders(purchases) * discount);
    const isSold = mayBuyOrders(purchases, ofVip) && pay({ costType: Kind.GOLD, value: price });
    if (isSold) {
      // Noted only after the price was taken from the old count; the answer below then reads the
      // new one.
      noteOrderPurchase(player);
      add(player.withBonus(FS_INCOME_TYPE.FS_ADD_ORDER, ORDERS_AT_ONCE));
      player.deeds.add('orders');
    }
    send(Protocol.S_2_C_BUY_MILITYORDER_RES, {
      result: isSold ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
      buy_times: orderPurchases(player),
    });
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const points = skillPoints.get(EFFECT_TYPE.MILITARY_ORDERS_LIMIT) ?? 0;
    const room = capOfOrders(points) - goods.get(Kind.ORDERS);
    // Orders also return while the player is away.
    const seconds = secondsSince(lastAt);
    if (seconds < PAUSE) return;
    // The unfinished part of a pause is kept: after 4000 seconds two orders are due and the time
    // is set to 400 seconds ago, so the next one needs 1400 more.
    lastAt = endOf(-(seconds % PAUSE));
    // At the cap, or above it after purchases, the elapsed pauses are dropped and not saved up for
    // later.
    if (room > 0) add(Math.min(Math.floor(seconds / PAUSE), room));
  });
});
