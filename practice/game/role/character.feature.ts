/*
 * Gathers the character's record from three places: the player's info, the day's counts and the
 * stock of goods. A purchase is counted as paid gold, then put into the stock unless it is a gift,
 * and told to the client.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { neighbours, settle } from '../homes';
import { harvestsLeft, orderPurchases } from '../main_city/dailyCounts';
import { tellAccount } from '../messages';
import { addPaidGold } from '../recharge/paidGold';

/** Character record, the first message after the login, and bought gold. */
export default feature((player, service) => {
  const { on, send, atLogin, gain, onPurchase } = service;
  const { info, goods } = player;

  addPaidGold(player, 0);
  atLogin(() => tellAccount(player, send));
  on(Protocol.C_2_S_LOAD_CHAR_INFO, () => {
    // Runs before `info` is spread into the answer, since the spread copies the values of that
    // moment.
    settle(player, neighbours(service));
    // Fields named after the spread win over those of the same name in `info`, so the amounts come
    // from `goods`.
    send(Protocol.S_2_C_LOAD_CHAR_INFO, {
      ...info,
      accid: player.id,
      farmland_harvest_num: harvestsLeft(player),
      buy_military_times: orderPurchases(player),
      money: goods.get(Kind.COIN),
      golden_coins: goods.get(Kind.GOLD),
      city_defense_battle_credit: goods.get(Kind.EXPLOIT),
      military_order: goods.get(Kind.ORDERS),
      prestige: goods.get(Kind.PRESTIGE),
      soul: goods.get(Kind.SOULWILL),
      food: goods.get(Kind.FOOD),
      geste: goods.get(Kind.MILITARY),
      insignia_num: goods.get(Kind.ARMYSOUL),
    });
  });

  onPurchase(({ gold, gift }) => {
    addPaidGold(player, gold);
    if (!gift) gain({ costType: Kind.GOLD, value: gold });
    tellAccount(player, send);
  });
});
