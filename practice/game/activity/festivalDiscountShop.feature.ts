/*
 * Sells packages for gold, with a limit for each player and, for some, a stock that all lords
 * share. The player's own purchases live in `bought`, the shared ones in `sales`, and both are
 * indexed by the place of a package in `PACKS`. A purchase passes the checks, takes the gold,
 * hands out the goods and then tells everyone the new total. Keep-alive messages also let
 * simulated lords buy, so that limited stock shrinks over time.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Player } from '../Player';
import { festival, type Gift, rewardOf, runOf } from './festivals';

const { COIN, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } = Kind;

/**
 * Terms and contents of a package. Its place in the list is its id in the messages, so the order
 * of the offer and of the counts must be the same.
 */
interface Pack {
  /**
   * Gold that is really charged. `discount` is just passed on in the offer: 50 at 5 tenths stands
   * for a full price of 100.
   */
  readonly price: number;
  /** Price in tenths of the full one. */
  readonly discount: number;
  /**
   * Lowest VIP level and lord level of a buyer; when absent, everybody qualifies.
   */
  readonly viplevel?: number;
  readonly level?: number;
  /** Stock for all lords together, and limit for each of them. */
  readonly count?: number;
  readonly limitNum?: number;
  readonly bag: number;
  readonly gifts: readonly Gift[];
}

/** Packages from cheap to expensive. */
const PACKS: readonly Pack[] = [
  {
    ...{ price: 50, discount: 5, limitNum: 5, bag: 0 },
    gifts: [
      [COIN, 0, 200_000],
      [FOOD, 0, 200_000],
    ],
  },
  { ...{ price: 90, discount: 6, limitNum: 3, bag: 1 }, gifts: [[ORDERS, 0, 30]] },
  {
    ...{ price: 150, discount: 5, limitNum: 3, count: 300, bag: 2 },
    gifts: [
      [SKILL_CARD, 2, 5],
      [ATTSTONE, 2, 3],
    ],
  },
  { ...{ price: 180, discount: 6, limitNum: 5, bag: 3 }, gifts: [[PURPLE_JADE, 0, 60]] },
  {
    ...{ price: 240, discount: 4, limitNum: 2, count: 200, bag: 1 },
    gifts: [[EQUIPMENT, 1222, 2]],
  },
  {
    ...{ price: 300, discount: 3, limitNum: 1, count: 60, bag: 3 },
    gifts: [
      [SKILL_CARD, 3, 3],
      [ATTSTONE, 13, 2],
      [COIN, 0, 500_000],
    ],
  },
  {
    ...{ price: 480, discount: 6, level: 60, limitNum: 3, bag: 2 },
    gifts: [
      [ATTSTONE, 13, 5],
      [ORDERS, 0, 50],
    ],
  },
  {
    ...{ price: 600, discount: 5, viplevel: 2, limitNum: 2, count: 100, bag: 3 },
    gifts: [
      [ORANGE_JADE, 0, 60],
      [PURPLE_JADE, 0, 100],
    ],
  },
  {
    ...{ price: 880, discount: 5, viplevel: 3, level: 80, limitNum: 2, count: 80, bag: 1 },
    gifts: [
      [EQUIPMENT, 1223, 2],
      [SKILL_CARD, 17, 1],
    ],
  },
  {
    ...{ price: 1280, discount: 4, viplevel: 5, level: 80, limitNum: 1, count: 40, bag: 2 },
    gifts: [
      [SKILL_CARD, 17, 3],
      [ATTSTONE, 23, 2],
    ],
  },
  {
    ...{ price: 1980, discount: 5, viplevel: 6, level: 100, limitNum: 1, count: 20, bag: 3 },
    gifts: [
      [ORANGE_JADE, 0, 200],
      [EQUIPMENT, 1462, 1],
    ],
  },
  {
    ...{ price: 2880, discount: 4, viplevel: 8, level: 120, limitNum: 1, count: 10, bag: 0 },
    gifts: [
      [EQUIPMENT, 1491, 1],
      [EQUIPMENT, 1462, 2],
      [SKILL_CARD, 17, 5],
    ],
  },
];

/** Share of the stock that simulated lords leave to the players. */
const LEFT_OVER = 0.2;
/**
 * Chance that a simulated lord buys the limited package picked at a keep-alive.
 */
const EAGERNESS = 0.4;

/** Number of sold packages in a run, by package. */
interface Sales {
  readonly run: number;
  readonly counts: number[];
}
/**
 * Keyed by the list of lords, so players of the same world share one stock, and the counts go away
 * together with the list.
 */
const sales = new WeakMap<readonly Player[], Sales>();

/**
 * Returns the live array, which `sell` increases in place. The first call in a new run finds
 * another run number and starts from zeros, so no player's `begin` has to reset the shared stock.
 */
function countsOf(lords: readonly Player[]): number[] {
  const run = runOf(ACTIVITY_TYPE.REBATE_SHOP)?.number ?? 0;
  const known = sales.get(lords);
  if (known?.run === run) return known.counts;
  const counts = PACKS.map(() => 0);
  sales.set(lords, { run, counts });
  return counts;
}

/** Packages for less gold than usual, some of them in limited numbers. */
export default festival(ACTIVITY_TYPE.REBATE_SHOP, '返利集市', (player, service) => {
  const { on, claim, send, pay, gain, lords, everyone, today } = service;
  const bought = PACKS.map(() => 0);

  const tell = () => {
    const listed = (counts: readonly number[]) => counts.map((buyNum, id) => ({ id, buyNum }));
    send(Protocol.S_2_C_DISCOUNT_SHOP_INFO, { gift: listed(bought) });
    // The client creates its list when this message comes.
    send(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, { gift: listed(countsOf(lords())) });
  };
  // Counts one sale of the shared stock and tells it to everyone. It checks nothing, so callers
  // must see to the stock first.
  const sell = (index: number): number => {
    const buyTotalNum = ++countsOf(lords())[index];
    for (const seat of everyone()) {
      seat.send(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM, { index, buyTotalNum });
    }
    return buyTotalNum;
  };
  // A missing `count` or `limitNum` becomes 0 and means no limit. With a limit of 5, the fifth
  // purchase passes as 4 < 5 and the sixth fails. `ident` must be a valid place in `PACKS`.
  const canBuy = (ident: number): boolean => {
    const { viplevel = 0, level = 0, count = 0, limitNum = 0 } = PACKS[ident];
    return (
      player.info.vip_level >= viplevel &&
      player.level >= level &&
      (count === 0 || countsOf(lords())[ident] < count) &&
      (limitNum === 0 || bought[ident] < limitNum)
    );
  };

  claim(Protocol.C_2_S_DISCOUNT_SHOP_INFO, tell);
  claim(Protocol.C_2_S_DISCOUNT_SHOP_GIFT_BUY, ({ ident }) => {
    const pack = PACKS[ident];
    // Payment stands last, so that gold is taken just when the package exists and all terms are
    // met.
    const isSold = pack && canBuy(ident) && pay({ costType: Kind.GOLD, value: pack.price });
    // A late buyer gets the present stock.
    if (!isSold) return tell();
    gain(...pack.gifts.map(rewardOf));
    const buyNum = ++bought[ident];
    const buyTotalNum = sell(ident);
    send(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY, { index: ident, buyNum, buyTotalNum });
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // The simulated lords pick among all packages, so a keep-alive often has no effect.
    const index = Math.floor(Math.random() * PACKS.length);
    const { count = 0 } = PACKS[index];
    // Of a stock of 300 they buy while fewer than 300 * 0.8 = 240 are sold. Packages without a
    // stock have count 0, and as 0 < 0 is false, they are left alone.
    const isLeft = countsOf(lords())[index] < count * (1 - LEFT_OVER);
    if (today() > 0 && isLeft && Math.random() < EAGERNESS) sell(index);
  });

  return {
    offer: () =>
      PACKS.map(({ gifts, ...terms }) => ({
        ...terms,
        reward: gifts.map((gift) => gift.join('x')),
      })),
    // Resets the player's own limits; the shared counts follow the run number instead.
    begin: () => bought.fill(0),
  };
});
