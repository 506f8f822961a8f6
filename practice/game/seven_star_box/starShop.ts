import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_SevenStarShopItem } from '@/network/protocol/ProtocolShopItem';
import { priceOfRenewal, RENEWALS } from '@/rules/sevenStars';
import { festival, rewardOf, runOf } from '../activity/festivals';
import { draw } from '../dice';
import type { Feature } from '../feature';
import { lastOf } from '../time';
import { GOODS } from './offer';
import type { Holder } from './starActivity';

/** So many of all goods lie there at a time. */
const SHOWN = 8;
/** Counts the calls for other goods. */
const CALLS = 'star goods';

/** What the points of the dial buy: other goods some times a day, and whenever the player pays for them. */
export const starShop = (holder: Holder): Feature =>
  festival(
    ACTIVITY_TYPE.SEVENSTAR_EXCHANGE,
    '七星商店',
    (player, { claim, send, gain }) => {
      let items: Protocol_SevenStarShopItem[] = [];
      let stockedAt = 0;

      const stock = () => {
        stockedAt = lastOf(RENEWALS);
        const numbers = GOODS.map((_, index) => index + 1);
        items = draw(numbers, SHOWN)
          .sort((one, other) => one - other)
          .map((id) => ({ id, value: 0, isBuy: 0 }));
      };
      const tell = () => {
        if (stockedAt !== lastOf(RENEWALS)) stock();
        const buyTimes = player.today.get(CALLS);
        send(Protocol.S_2_C_SEVENSTAR_SHOP_INFO, { buyTimes, integral: holder.box.points, items });
      };
      const pay = (points: number): boolean => {
        const { box } = holder;
        if (box.points < points) return false;
        box.points -= points;
        return true;
      };

      claim(Protocol.C_2_S_SEVENSTAR_SHOP_INFO, tell);
      claim(Protocol.C_2_S_SEVENSTAR_SHOP_REFRESH, () => {
        if (pay(priceOfRenewal(player.today.get(CALLS)))) {
          player.today.add(CALLS);
          stock();
        }
        tell();
      });
      claim(Protocol.C_2_S_SEVENSTAR_SHOP_BUY, ({ id }) => {
        const item = items.find((one) => one.id === id && one.isBuy === 0);
        if (!item || stockedAt !== lastOf(RENEWALS) || !pay(GOODS[id - 1].price)) return tell();
        item.isBuy = 1;
        gain(rewardOf(GOODS[id - 1].gift));
        send(Protocol.S_2_C_SEVENSTAR_SHOP_BUY, { id });
      });

      return {
        offer: () =>
          Object.fromEntries(
            GOODS.map(({ price, gift }, index) => [index + 1, [0, price, ...gift]]),
          ),
        begin: stock,
      };
    },
    () => runOf(ACTIVITY_TYPE.SEVENSTAR_SPIN),
  );
