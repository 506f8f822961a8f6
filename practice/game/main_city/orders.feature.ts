import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { capOfOrders, mayBuyOrders, priceOfOrders } from '@/rules/orders';
import { VipFunc } from '@/static_data/VipFunc';
import { feature } from '../feature';
import { table } from '../table';
import { endOf } from '../time';

const BOUGHT_AT_ONCE = 20;
/** Seconds until the next order comes by itself. */
const PAUSE = 1800;

const vip = table(VipFunc);

/** Military orders, which attacks use up: they come back slowly, or at once for gold. */
export default feature((player, { on, send, pay, gain }) => {
  const { goods, info, skillPoints } = player;
  const add = (value: number) => gain({ costType: Kind.ORDERS, value });
  let nextAt = endOf(PAUSE);

  on(Protocol.C_2_S_BUY_MILITARY_ORDERS, () => {
    const ofVip = info.vip_level
      ? vip.getVipPowerCountByLevel(VipFuncEnum.BUY_MILITARY, info.vip_level)
      : undefined;
    const price = priceOfOrders(info.buy_military_times);
    const isSold =
      mayBuyOrders(info.buy_military_times, ofVip) && pay({ costType: Kind.GOLD, value: price });
    if (isSold) {
      info.buy_military_times++;
      add(player.withBonus(FS_INCOME_TYPE.FS_ADD_ORDER, BOUGHT_AT_ONCE));
      player.deeds.add('orders');
    }
    send(Protocol.S_2_C_BUY_MILITYORDER_RES, {
      result: isSold ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
      buy_times: info.buy_military_times,
    });
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const points = skillPoints.get(EFFECT_TYPE.MILITARY_ORDERS_LIMIT) ?? 0;
    if (Date.now() < nextAt || goods.get(Kind.ORDERS) >= capOfOrders(points)) return;
    nextAt = endOf(PAUSE);
    add(1);
  });
});
