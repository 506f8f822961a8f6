/*
 * Sells goods for arena points and tells the client its points and exchanges of the day. A request
 * is checked first, then paid, then counted and handed over, so a refusal changes nothing. The
 * daily counter lies with the player, whereas the set of bought generals lives only as long as
 * this instance of the feature.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { maxExchanges } from '@/rules/arenaShop';
import { ArenaShopJson } from '@/static_data/ArenaShopJson';
import { hasRoomFor } from '../equipment/items';
import { feature } from '../feature';
import { isMet } from '../general/generals';
import { table } from '../table';

/** Name of the daily counter. */
const EXCHANGED = 'arena exchanges';
const goods = table(ArenaShopJson);

/** Shop for arena points: a few goods each day, each of which can be bought once. */
export default feature((player, { on, send, pay, gain }) => {
  // Makes a general count as known from his purchase on, whatever isMet says.
  const bought = new Set<number>();
  const isKnown = (id: number) => bought.has(id) || isMet(player, id);

  const tellPoints = () =>
    send(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL, {
      integral: player.goods.get(Kind.ARENA_INTEGRAL),
      exchange_times: player.today.get(EXCHANGED),
    });

  on(Protocol.C_2_S_ATHLETICS_GET_INTEGRAL, tellPoints);
  on(Protocol.C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL, () => {
    const generals = Object.values(goods.json).filter(({ costType }) => costType === Kind.GENERAL);
    const ids = generals.map(({ value }) => value).filter(isKnown);
    send(Protocol.S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL, { ids });
  });

  on(Protocol.C_2_S_ATHLETICS_EXCHANGE_ITEM, ({ item_id, shop_type }) => {
    const row = goods.getItemById(item_id);
    // The null check must come first, since the others read the row. Payment is tried only after
    // all of them, because it takes the points.
    const isOffered =
      row !== null &&
      row.openLevel <= player.level &&
      player.today.get(EXCHANGED) < maxExchanges(player.info.vip_level) &&
      (row.costType !== Kind.GENERAL || !isKnown(row.value)) &&
      (row.costType !== Kind.EQUIPMENT || hasRoomFor(player, row.value));
    // An impossible request comes from outdated data.
    if (!isOffered || !pay({ costType: Kind.ARENA_INTEGRAL, value: row.price })) {
      // The refusal is answered with the true points and counter, which replace the client's
      // outdated ones.
      tellPoints();
      return;
    }
    player.today.add(EXCHANGED);
    if (row.costType === Kind.GENERAL) bought.add(row.value);
    gain({ costType: row.costType, value: row.value, num: row.num });
    const integral = player.goods.get(Kind.ARENA_INTEGRAL);
    send(Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM, { integral, shop_type });
  });
});
