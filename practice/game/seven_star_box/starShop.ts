/*
 * Sells a random selection of goods for the points in the holder's box, the same points that the
 * activity sharing this holder reports. The stock is renewed lazily: no timer runs, but `tell`
 * compares the time of the stock with the latest fixed hour and draws new goods when they differ.
 * Refused requests also end in `tell`, so the client sees the current goods.
 */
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

/** Number of goods on sale at a time. */
const SHOWN = 8;
/** Name of the daily counter for paid refreshes. */
const REFRESHES = 'star goods';

/**
 * Shop for the points of the dial. Its goods change at fixed hours, and whenever the player pays
 * for it.
 */
export const starShop = (holder: Holder): Feature =>
  festival(
    ACTIVITY_TYPE.SEVENSTAR_EXCHANGE,
    '七星商店',
    (player, { claim, send, gain }) => {
      let items: Protocol_SevenStarShopItem[] = [];
      // The 0 differs from any real renewal time, so the first `tell` fills the shop.
      let stockedAt = 0;

      const stock = () => {
        stockedAt = lastOf(RENEWALS);
        // Ids count from 1, so id 1 is `GOODS[0]`; every lookup by id subtracts 1.
        const numbers = GOODS.map((_, index) => index + 1);
        items = draw(numbers, SHOWN)
          .sort((one, other) => one - other)
          .map((id) => ({ id, value: 0, isBuy: 0 }));
      };
      const tell = () => {
        if (stockedAt !== lastOf(RENEWALS)) stock();
        const buyTimes = player.today.get(REFRESHES);
        send(Protocol.S_2_C_SEVENSTAR_SHOP_INFO, { buyTimes, integral: holder.box.points, items });
      };
      // Takes the points only if there are enough; otherwise it changes nothing.
      const pay = (points: number): boolean => {
        const { box } = holder;
        if (box.points < points) return false;
        box.points -= points;
        return true;
      };

      claim(Protocol.C_2_S_SEVENSTAR_SHOP_INFO, tell);
      claim(Protocol.C_2_S_SEVENSTAR_SHOP_REFRESH, () => {
        // The price goes by the refreshes already made today, so the counter rises only after
        // payment.
        if (pay(priceOfRenewal(player.today.get(REFRESHES)))) {
          player.today.add(REFRESHES);
          stock();
        }
        tell();
      });
      claim(Protocol.C_2_S_SEVENSTAR_SHOP_BUY, ({ id }) => {
        const item = items.find((one) => one.id === id && one.isBuy === 0);
        // Payment comes last in the condition, so goods that are sold, unknown or out of date cost
        // no points.
        if (!item || stockedAt !== lastOf(RENEWALS) || !pay(GOODS[id - 1].price)) return tell();
        // Marks the entry in the list that `tell` sends, which keeps it sold until the next stock.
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
