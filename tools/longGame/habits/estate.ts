/*
 * Manages a lord's property: opens chests, trades food, silver, gold, jade and points, explores
 * ancient cities and keeps horses. Static tables of goods and horses are loaded once, and the
 * entries compare their prices with what `player` holds at that moment. Purchases for gold go
 * through `spare`, which protects a reserve, and pass an upper amount to `ask`; a sweep of an
 * ancient city passes its fixed price instead. Many requests are sent without checking whether
 * they will succeed, and a missing answer just ends the attempt.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { SupremacyRewardType } from '@/core/enum/SupremacyEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_SWEEP } from '@/rules/ancientCity';
import { PURPLE_FOR_ORANGE } from '@/rules/businessman';
import { INSIGHT_FOODS } from '@/rules/insight';
import { MIN_BUY_STEP, marketLimit } from '@/rules/market';
import { priceOfOrders } from '@/rules/orders';
import { nextSlot } from '@/rules/seals';
import { positionsWith, priceOfPosition } from '@/rules/stable';
import { ArenaShopJson } from '@/static_data/ArenaShopJson';
import type { ExchangeEtchedRow } from '@/static_data/CityFightExchangeJson';
import type { HorseRow } from '@/static_data/HorseData';
import { ShopItemJson } from '@/static_data/ShopItemJson';
import { isWon, openCities } from '../../../practice/game/ancient_city/explorations';
import { rowOf } from '../../../practice/game/equipment/items';
import { orderPurchases } from '../../../practice/game/main_city/dailyCounts';
import { table } from '../../../practice/game/table';
import { rowsOf } from '../../../practice/tables';
import { type Habits, type Lord, repeat } from './Habit';

/**
 * Looked up by the id of an item in the shop's list.
 */
const wares = table(ShopItemJson).json;
/**
 * Looked up by `ident`; a row gives the level of the horse and its `blood`, by which training and
 * feeding are requested.
 */
const horses = rowsOf<HorseRow>('Horse', 'Horse');
/**
 * Reversed, so that the last rows of the table are traded first while exploits last.
 */
const stamps = Object.values(
  rowsOf<ExchangeEtchedRow>('CityFightExchange', 'Etched.3.Item'),
).reverse();
const honours = Object.values(table(ArenaShopJson).json);
/**
 * Food for his soldiers, food from which on he sells some at the black market, and gold for lasting
 * goods.
 */
const [FOOD_KEPT, FOOD_TO_SELL, GOLD_KEPT] = [600_000, 2_000_000, 1500];
/** Purple jade that is kept for other purposes. */
const JADE_KEPT = 1000;
/**
 * A stamp is traded only if his exploits would pay for three of it, which keeps one purchase from
 * using them up.
 */
const STAMPS_AT_ONCE = 3;
/**
 * Rewards are requested for the stages 1 to 6.
 */
const STAGES = 6;
/**
 * Most sweeps in one visit, once no open city is left to win.
 */
const MOST_SWEEPS = 5;
/**
 * Largest part of his present silver that a single item may cost.
 */
const PART_FOR_WARES = 0.4;
/**
 * Goods worth buying in the item shop; others are passed over even if they are cheap.
 */
const NEEDED: readonly Kind[] = [
  ...INSIGHT_FOODS.map(({ kind }) => kind),
  Kind.ORANGE_JADE,
  Kind.IRON_VOUCHER,
  Kind.EW_STONE,
  Kind.EX_DRAWING,
];
/**
 * Types of items that are opened by the whole stack, without a choice.
 */
const CHESTS: readonly ITEM_TYPE[] = [ITEM_TYPE.ITEM_BOX, ITEM_TYPE.ITEM_LUCKY_BAG];

/**
 * Gold above the reserve: 2000 gives 500, and 1000 gives -500, which no price can meet. It is
 * computed at each call, so earlier purchases of the visit count.
 */
const spare = ({ player }: Lord): number => player.goods.get(Kind.GOLD) - GOLD_KEPT;

/**
 * Sweeps one city that he has won and then collects the reward. It needs at least one won city, as
 * the remainder is taken by their number. The result is truthy only if both requests are answered,
 * which lets `repeat` stop at the first refusal.
 */
function sweepCity({ player, ask }: Lord): unknown {
  const won = openCities(player).filter(({ ident }) => isWon(player, ident));
  // The count of explorations selects the city in turn: with 3 won cities and a count of 7, it is
  // the one at index 1.
  const { ident: id } = won[player.deeds.ever('explore') % won.length];
  const { C_2_S_ANCIENT_CITY_SWEEP, S_2_C_ANCIENT_CITY_SWEEP } = Protocol;
  const request = { id, bAuto: 0 };
  const { C_2_S_ANCIENT_CITY_GET_REWARD, S_2_C_ANCIENT_CITY_GET_REWARD } = Protocol;
  return (
    ask(C_2_S_ANCIENT_CITY_SWEEP, request, S_2_C_ANCIENT_CITY_SWEEP, PRICE_OF_SWEEP) &&
    ask(C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 }, S_2_C_ANCIENT_CITY_GET_REWARD)
  );
}

/** Habits of property and trade. */
export const estateHabits: Habits = {
  letters: {
    from: 1,
    keep: ({ ask }) =>
      void ask(Protocol.C_2_S_MAIL_DRAW_ALL_REWARD, {}, Protocol.S_2_C_MAIL_DRAW_ALL_REWARD),
  },

  chests: {
    from: 1,
    keep({ player, ask }) {
      // `filter` makes a new list, so opening chests cannot disturb the loop if the items change
      // meanwhile.
      const chests = player.items.filter((item) => CHESTS.includes(rowOf(item).type));
      for (const { id: ep_db_id, count: num } of chests) {
        ask(Protocol.C_2_S_USE_CHEST, { ep_db_id, num }, Protocol.S_2_C_ACTIVITY_USE_CHEST);
      }
      // The first of several choices is taken.
      for (const { id: ep_db_id, count } of [...player.items]) {
        const { C_2_S_USE_SELECT_CHEST, S_2_C_USE_SELECT_CHEST } = Protocol;
        const request = { ep_db_id, index: 0 };
        // Opens one at a time, at most as many as the stack holds. An item that is refused costs a
        // single request, so the type need not be checked before.
        repeat(() => ask(C_2_S_USE_SELECT_CHEST, request, S_2_C_USE_SELECT_CHEST), count);
      }
      const { C_2_S_MILITARY_BOOK_BOX_USE, S_2_C_MILITARY_BOOK_BOX_USE } = Protocol;
      // Copied again, because the chests opened above may have changed his items.
      for (const { id: eqId, count: num } of [...player.items]) {
        const request = { eqId, num, index: 0 };
        ask(C_2_S_MILITARY_BOOK_BOX_USE, request, S_2_C_MILITARY_BOOK_BOX_USE);
      }
    },
  },

  market: {
    from: 20,
    keep({ player, ask }) {
      // Food above a reserve in whole lots, never below 0. If MIN_BUY_STEP were 1000, a stock of
      // 650,500 with 600,000 kept would give 50 lots, that is 50,000. `most` caps the surplus
      // before it is rounded down.
      const lotsAbove = (kept: number, most = Number.POSITIVE_INFINITY) => {
        const surplus = Math.min(player.goods.get(Kind.FOOD) - kept, most);
        return { food_count: MIN_BUY_STEP * Math.max(0, Math.floor(surplus / MIN_BUY_STEP)) };
      };
      // A lord without a market is treated as having one of level 0.
      const limit = marketLimit(player.buildings.get(BuildEnum.MARKET) ?? 0);
      ask(Protocol.C_2_S_SALE_FOOD, lotsAbove(FOOD_KEPT, limit), Protocol.S_2_C_SALE_FOOD);
      // Read after the sale. The lot is not the missing amount but as much as the limit allows, up
      // to FOOD_KEPT.
      if (player.goods.get(Kind.FOOD) < FOOD_KEPT) {
        const lot = {
          food_count: MIN_BUY_STEP * Math.floor(Math.min(limit, FOOD_KEPT) / MIN_BUY_STEP),
        };
        ask(Protocol.C_2_S_BUY_FOOD, lot, Protocol.S_2_C_BUY_FOOD);
      }
      const { C_2_S_SALE_ILLEGALMARK_FOOD, S_2_C_SALE_ILLEGALMARK_FOOD } = Protocol;
      // Comes last and has no limit from the market: whatever still lies above FOOD_TO_SELL goes
      // in one sale.
      ask(C_2_S_SALE_ILLEGALMARK_FOOD, lotsAbove(FOOD_TO_SELL), S_2_C_SALE_ILLEGALMARK_FOOD);
    },
  },

  /** Spends gold on lasting goods, then on orders, and the rest on draws of the army office. */
  gold: {
    from: 30,
    keep(lord) {
      const { player, ask } = lord;
      // The number of his positions for seals decides which one is next and what it costs.
      const { num = 0 } = ask(Protocol.C_2_S_MEDAL_INFO, {}, Protocol.S_2_C_MEDAL_INFO) ?? {};
      const slot = nextSlot(num);
      // All three must hold: there is a further position, his level permits it, and the price
      // leaves the reserve untouched.
      if (slot && slot.level <= player.level && slot.cost <= spare(lord)) {
        ask(Protocol.C_2_S_BUY_MEDAL_POS, {}, Protocol.S_2_C_BUY_MEDAL_POS, slot.cost);
      }
      // At most five purchases in a visit. The price is worked out anew each time, as it depends
      // on how many he has already bought, and any `result` other than 0 ends the series.
      repeat(() => {
        const price = priceOfOrders(orderPurchases(player));
        const { C_2_S_BUY_MILITARY_ORDERS, S_2_C_BUY_MILITYORDER_RES } = Protocol;
        const answer = S_2_C_BUY_MILITYORDER_RES;
        return (
          price <= spare(lord) && ask(C_2_S_BUY_MILITARY_ORDERS, {}, answer, price)?.result === 0
        );
      }, 5);
      for (const cost_type of [AppointType.BT_FINAL, AppointType.BT_GOLD]) {
        const request = { cost_type, is_auto: 0 };
        const { C_2_S_APPOINT_ITEM, S_2_C_APPOINT_ITEM } = Protocol;
        // The whole spare amount is the upper limit, since the price of a draw is not computed
        // here.
        const draw = () => ask(C_2_S_APPOINT_ITEM, request, S_2_C_APPOINT_ITEM, spare(lord));
        // Each kind of draw goes on until the reserve is reached, a draw brings no items, or 50
        // draws are made. BT_FINAL comes first, so BT_GOLD gets only what is left.
        repeat(() => spare(lord) > 0 && draw()?.items.length);
      }
    },
  },

  /**
   * Buys goods of the item shop that his generals need, if they cost a small share of his silver.
   */
  wares: {
    from: 100,
    keep({ player, ask }) {
      const { C_2_S_SHOP_ITEM_INFO, S_2_C_SHOP_ITEM_INFO } = Protocol;
      const { item_list = [] } = ask(C_2_S_SHOP_ITEM_INFO, {}, S_2_C_SHOP_ITEM_INFO) ?? {};
      for (const { id } of item_list) {
        const { buyType, buyCost, resourceType } = wares[id];
        // Compared with the silver he has now, so the bar sinks after each purchase: with 100,000
        // silver an item must cost less than 40,000, and with 70,000 left less than 28,000.
        const isCheap = buyCost < PART_FOR_WARES * player.goods.get(Kind.COIN);
        // Items sold for anything but silver are left alone, so this habit does not touch his
        // gold.
        if (buyType !== Kind.COIN || !NEEDED.includes(resourceType) || !isCheap) continue;
        ask(Protocol.C_2_S_SHOP_ITEM_BUY, { id }, Protocol.S_2_C_SHOP_ITEM_BUY);
      }
    },
  },

  /** Exchanges exploits for stamps, and purple jade for orange jade. */
  exchange: {
    from: CommonConfig.STAMP_OPEN_LEVEL,
    keep({ player, ask }) {
      const { goods } = player;
      // Chosen once, before the first trade: with 3000 exploits, stamps with a price of up to 1000
      // qualify. Each of them is then requested once.
      const affordable = stamps.filter(
        ({ price }) => STAMPS_AT_ONCE * price <= goods.get(Kind.EXPLOIT),
      );
      for (const { refId: etched_type, quality, price: credit_num } of affordable) {
        const request = { credit_num, etched_type, quality };
        const { C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED: TRADE } = Protocol;
        ask(TRADE, request, Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED_RES);
      }
      // Only jade above the reserve is exchanged, in whole units. If PURPLE_FOR_ORANGE were 5, a
      // stock of 1052 would give 10 orange jade and leave 1002.
      const exchangeNum = Math.floor((goods.get(Kind.PURPLE_JADE) - JADE_KEPT) / PURPLE_FOR_ORANGE);
      const { C_2_S_EXCHANGE_JADE_ORANGE, S_2_C_EXCHANGE_JADE_ORANGE } = Protocol;
      ask(C_2_S_EXCHANGE_JADE_ORANGE, { exchangeNum }, S_2_C_EXCHANGE_JADE_ORANGE);
    },
  },

  /** Buys the dearest goods for his points of the arena. */
  honour: {
    from: CommonConfig.ARENA_OPEN_LEVEL,
    keep({ player, ask }) {
      const { C_2_S_ATHLETICS_EXCHANGE_ITEM, S_2_C_ATHLETICS_EXCHANGE_ITEM } = Protocol;
      // `filter` returns a new array, so sorting does not reorder the shared `honours`.
      const choice = honours
        .filter(({ openLevel }) => openLevel <= player.level)
        .sort((one, other) => other.price - one.price);
      // Goes from the dearest to cheaper goods and stops at the first purchase that is answered,
      // so a visit buys one item at most.
      choice.some(({ ident: item_id, category: shop_type }) => {
        const request = { item_id, shop_type };
        return ask(C_2_S_ATHLETICS_EXCHANGE_ITEM, request, S_2_C_ATHLETICS_EXCHANGE_ITEM);
      });
    },
  },

  /**
   * Goes into the first ancient city that he has not won, and sends his generals into the others in
   * turn.
   */
  ancientCities: {
    from: CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL,
    keep(lord) {
      const { player, ask } = lord;
      const city = openCities(player).find(({ ident }) => !isWon(player, ident));
      // With no city left to win, the visit goes to sweeps instead, and none of the steps below
      // are taken.
      if (!city) return void repeat(() => sweepCity(lord), MOST_SWEEPS);
      const { C_2_S_ANCIENT_CITY_ENTER_SCENE, S_2_C_ANCIENT_CITY_ENTER_SCENE } = Protocol;
      const entry = { city_id: city.ident, layer: 1, force: 0 };
      ask(C_2_S_ANCIENT_CITY_ENTER_SCENE, entry, S_2_C_ANCIENT_CITY_ENTER_SCENE);
      const { C_2_S_ANCIENT_CITY_MOVE, S_2_C_ANCIENT_CITY_MOVE } = Protocol;
      const { C_2_S_ANCIENT_CITY_ATTACK, S_2_C_ANCIENT_CITY_BATTLE_RES } = Protocol;
      // Each round handles one step of the way, and 200 rounds bound the visit. It ends early when
      // the way is finished, his troops are beaten, or a move gets no answer.
      repeat(() => {
        // Read anew in each round, as the requests change his progress.
        const way = player.exploration;
        if (!way || way.isThrough || way.isBeaten) return false;
        // A troop blocks the present place, so it is attacked before the move. A defeat is noticed
        // through `isBeaten` at the start of the next round, if the move is not refused before.
        if (way.present === 'troop') {
          ask(C_2_S_ANCIENT_CITY_ATTACK, {}, S_2_C_ANCIENT_CITY_BATTLE_RES);
        }
        return ask(C_2_S_ANCIENT_CITY_MOVE, { has_secret_room: 0 }, S_2_C_ANCIENT_CITY_MOVE);
      }, 200);
      const { C_2_S_ANCIENT_CITY_GET_REWARD, S_2_C_ANCIENT_CITY_GET_REWARD } = Protocol;
      // Requested whether he came through or was beaten.
      ask(C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 }, S_2_C_ANCIENT_CITY_GET_REWARD);
      // Entering the gate again collects the finds.
      ask(Protocol.C_2_S_ANCIENT_CITY_ENTER, {}, Protocol.S_2_C_ANCIENT_CITY_ENTER);
      const { C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD } =
        Protocol;
      const answer = S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD;
      ask(C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, { id: city.ident }, answer);
    },
  },

  supremacy: {
    from: 1,
    keep({ ask }) {
      const { C_2_S_SUPREMACY_DRAW_REWARD, S_2_C_SUPREMACY_DRAW_REWARD } = Protocol;
      // All stages are tried at each visit, whether or not their reward is due.
      for (let stateId = 1; stateId <= STAGES; stateId++) {
        const request = { stateId, rewardType: SupremacyRewardType.SERVER };
        ask(C_2_S_SUPREMACY_DRAW_REWARD, request, S_2_C_SUPREMACY_DRAW_REWARD);
      }
    },
  },

  stable: {
    from: CommonConfig.STABLE_LIMIT,
    keep(lord) {
      const { player, ask } = lord;
      // Rows of level 0 are where horses start, so one request goes out for each of them,
      // including horses he already has.
      for (const { ident } of Object.values(horses).filter(({ level }) => level === 0)) {
        ask(Protocol.C_2_S_HORSE_UNLOCK, { ident }, Protocol.S_2_C_HORSE_UNLOCK);
      }
      // This picture of the stable serves all steps below and is not requested again. Without an
      // answer there are no horses and no positions bought.
      const { horseInfos = [], trainNum = 0 } =
        ask(Protocol.C_2_S_HORSE_INFO, {}, Protocol.S_2_C_HORSE_INFO) ?? {};
      const price = priceOfPosition(trainNum);
      // No price means that there is no further position to buy.
      if (price && price <= spare(lord)) {
        ask(Protocol.C_2_S_HORSE_BUY_TRAIN_NUM, {}, Protocol.S_2_C_HORSE_BUY_TRAIN_NUM, price);
      }
      for (const { ident } of horseInfos) {
        ask(Protocol.C_2_S_HORSE_LEVEL_UP, { ident }, Protocol.S_2_C_HORSE_LEVEL_UP);
      }
      const busy = horseInfos.filter(({ isTrain }) => isTrain).length;
      const idle = horseInfos.filter(({ isTrain }) => !isTrain);
      // With 3 positions and 1 horse in training, the first 2 idle horses are sent. `Math.max`
      // matters because a negative end would make `slice` count from the back. A position bought
      // above is not in `trainNum` yet, so it is filled at a later visit.
      for (const { ident } of idle.slice(0, Math.max(0, positionsWith(trainNum) - busy))) {
        const { blood } = horses[ident];
        ask(Protocol.C_2_S_HORSE_TRAIN, { blood }, Protocol.S_2_C_HORSE_TRAIN);
      }
      for (const { ident } of horseInfos) {
        // Offers all his forage to one horse after another. The stock is read again each time, so
        // a later horse is offered only what the earlier ones left.
        const request = { blood: horses[ident].blood, num: player.goods.get(Kind.FORAGE) };
        ask(Protocol.C_2_S_HORSE_FEED_FORAGE, request, Protocol.S_2_C_HORSE_FEED_FORAGE);
      }
    },
  },
};
