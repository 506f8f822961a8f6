/*
 * Trades goods and equipment for other goods, with a limit per exchange and run. The client names
 * the exchange and the ids of the items it hands in; `canPay` checks all costs before anything
 * changes. After that the use is counted, the client is told, the costs are taken and the gifts
 * are added, in this order. Equipment travels by item id, other goods by amount, so the two are
 * checked and taken separately.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { findItem, isLoose, takeItem } from '../equipment/items';
import type { Player } from '../Player';
import { festival, type Gift, rewardOf } from './festivals';

const { COIN, GOLD, EXPLOIT, EQUIPMENT, MATERIAL, SEAFOOD, SKILL_CARD, ORANGE_JADE } = Kind;
const [PRAWN, ABALONE, GOLDFIN] = [40, 41, 42];

/**
 * Costs and gifts of one exchange; its place in the list plus 1 is the number used in messages,
 * limits and offer.
 */
interface Exchange {
  readonly require: readonly Gift[];
  readonly gifts: readonly Gift[];
  /** Number of times that each player can make the exchange. */
  readonly count: number;
}

/** Exchanges, which the client numbers from 1. */
const EXCHANGES: readonly Exchange[] = [
  {
    require: [[SEAFOOD, PRAWN, 5]],
    gifts: [
      [COIN, 0, 100_000],
      [EQUIPMENT, 1221, 1],
    ],
    count: 10,
  },
  {
    require: [
      [SEAFOOD, PRAWN, 10],
      [SEAFOOD, ABALONE, 5],
    ],
    gifts: [[SKILL_CARD, 3, 2]],
    count: 5,
  },
  {
    require: [
      [SEAFOOD, ABALONE, 10],
      [GOLD, 0, 100],
    ],
    gifts: [[SKILL_CARD, 17, 1]],
    count: 5,
  },
  {
    require: [
      [SEAFOOD, GOLDFIN, 5],
      [EXPLOIT, 0, 2000],
    ],
    gifts: [[ORANGE_JADE, 0, 30]],
    count: 5,
  },
  {
    require: [
      [SEAFOOD, ABALONE, 20],
      [SEAFOOD, GOLDFIN, 15],
    ],
    gifts: [[EQUIPMENT, 1491, 1]],
    count: 1,
  },
  { require: [[EQUIPMENT, 1221, 5]], gifts: [[EQUIPMENT, 1222, 1]], count: 5 },
  {
    require: [
      [EQUIPMENT, 1222, 5],
      [GOLD, 0, 200],
    ],
    gifts: [[EQUIPMENT, 1223, 1]],
    count: 3,
  },
  { require: [[SKILL_CARD, 1, 10]], gifts: [[SKILL_CARD, 17, 1]], count: 3 },
];

/** Exchanges of goods from sea trade for treasures. */
export default festival(ACTIVITY_TYPE.SEA_EXCHANGE, '珍宝兑换', (player, service) => {
  const { claim, gain, pay, send } = service;
  // Exchanges made in this run, by number; those not yet used have no entry.
  const times = new Map<number, number>();
  const tell = () => {
    const sea_fest = [...times].map(([ident, num]) => ({ ident, num }));
    send(Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, { sea_fest });
  };

  claim(Protocol.C_2_S_SEA_FEST_EXCHANGE_GIFT, ({ index, ep_id: ids }) => {
    // Number 0 or one beyond the list gives undefined, which is refused below with index 0.
    const exchange = EXCHANGES[index - 1];
    const made = times.get(index) ?? 0;
    if (!exchange || made >= exchange.count || !canPay(player, exchange.require, ids)) {
      send(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 0 });
      return;
    }
    times.set(index, made + 1);
    tell();
    // The client subtracts the costs by itself at this message, so the real amounts follow it.
    send(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index });
    // `canPay` has found every id, so the lookup cannot fail here. An id that occurs several times
    // is taken once for each occurrence.
    for (const id of ids) takeItem(player, findItem(player, id)!);
    // Equipment is left out, as it was just taken by id. The seventh exchange thus takes five
    // items above and 200 gold here.
    pay(...exchange.require.filter(([kind]) => kind !== EQUIPMENT).map(rewardOf));
    gain(...exchange.gifts.map(rewardOf));
  });

  return {
    offer: () => Object.fromEntries(EXCHANGES.map((one, place) => [place + 1, describe(one)])),
    tell,
    begin: () => times.clear(),
  };
});

/** Whether the player has all goods of an exchange; items are handed in one by one. */
function canPay(player: Player, require: readonly Gift[], ids: readonly number[]): boolean {
  // Keeps the order and length of `ids`, with undefined for unknown ones, so that places match
  // below.
  const pieces = ids.map((id) => findItem(player, id));
  // Each item must exist and be loose. Stacked items repeat their id: five times the same id needs
  // a count of at least 5.
  const areHis = ids.every((id, place) => {
    const item = pieces[place];
    return item && isLoose(player, item) && ids.filter((one) => one === id).length <= item.count;
  });
  // The number of ids must equal the sum of the asked items, so that no surplus item is handed in
  // and lost. The kinds are then matched one by one. Other goods are compared by amount, with
  // seafood looked up as `MATERIAL`.
  const asked = require.filter(([kind]) => kind === EQUIPMENT);
  return (
    areHis &&
    ids.length === asked.reduce((sum, [, , num]) => sum + num, 0) &&
    require.every(([kind, id, num]) =>
      kind === EQUIPMENT
        ? pieces.filter((item) => item?.kind === id).length === num
        : player.goods.get(kind === SEAFOOD ? MATERIAL : kind, id) >= num,
    )
  );
}

/** Exchange in the client's format: amounts, items with counts, and single items. */
function describe({ require, gifts, count }: Exchange) {
  // The kind becomes the key of the reward, so the gifts of one exchange need different kinds; a
  // second one of the same kind would replace the first.
  const reward = Object.fromEntries(
    gifts.map(([kind, id, num]) => {
      if (kind === EQUIPMENT) return [kind, Array.from({ length: num }, () => ({ id }))];
      // Two skill cards with id 3 become [[3, 2]], while 100,000 coins, which have id 0, become
      // [100000, 0].
      return [kind, id ? [[id, num]] : [num, 0]];
    }),
  );
  return { require: require.map((one) => [...one, 0]), reward, count };
}
