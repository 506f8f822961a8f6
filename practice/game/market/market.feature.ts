/*
 * Lets a player exchange food and silver at the current price, on the normal market or on the
 * black market. The four trade requests run through one function that checks the limits, takes one
 * side and gives the other; they differ only in how they answer. A daily counter holds the food
 * traded on the normal market, bought and sold together. The first time the market is loaded, a
 * repeating timer starts that reports price changes.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MarketItemTypeEnum as Trade } from '@/core/enum/MarketEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { isBlackMarket, isSale, MIN_BUY_STEP, marketLimit, silverForFood } from '@/rules/market';
import { capacityForFood, capacityForSilver } from '@/rules/stores';
import { later } from '../chat/chatVoices';
import { feature } from '../feature';
import { foodPrice, secondsToNextPrice } from './foodPrice';

/** Name of the daily counter for traded food, without the black market. */
const TRADED = 'food traded';

/** Trade of food and silver. */
export default feature((player, { on, send, pay, gain }) => {
  const { buildings, goods, today } = player;
  const levelOf = (building: BuildEnum) => buildings.get(building) ?? 0;

  // An amount that fills the store exactly still fits. Any kind other than food is measured
  // against the silver stores.
  const hasRoomFor = (kind: Kind, amount: number) => {
    const room =
      kind === Kind.FOOD
        ? capacityForFood(player.level, levelOf(BuildEnum.HAVEN))
        : capacityForSilver(levelOf(BuildEnum.COIN_STORE), levelOf(BuildEnum.CARGO_WHARF));
    return goods.get(kind) + amount <= room;
  };

  // Returns false without a change if the trade is refused. A count above what is left of the
  // day's limit is refused as a whole, not cut down: with 6000 already traded, at most the limit
  // minus 6000 can follow.
  const trade = (kind: Trade, food_count: number): boolean => {
    const isCounted = !isBlackMarket(kind);
    const left = marketLimit(levelOf(BuildEnum.MARKET)) - today.get(TRADED);
    if (food_count < MIN_BUY_STEP || (isCounted && food_count > left)) return false;
    const food = { costType: Kind.FOOD, value: food_count };
    const price = silverForFood(kind, foodPrice().current_food_price, food_count);
    const silver = { costType: Kind.COIN, value: price };
    const [given, taken] = isSale(kind) ? [food, silver] : [silver, food];
    // The room is checked first because pay already takes the goods; in the other order a full
    // store would cost the player his payment.
    if (!hasRoomFor(taken.costType, taken.value) || !pay(given)) return false;
    gain(taken);
    if (isCounted) today.add(TRADED, food_count);
    return true;
  };

  const tell = () =>
    send(Protocol.S_2_C_LOAD_MARKET_INFO, {
      ...foodPrice(),
      cumulate_trade_num: today.get(TRADED),
    });

  // Keeps a single timer running however often the client loads the market.
  let isWatched = false;
  const watchPrice = () => {
    if (isWatched) return;
    isWatched = true;
    later(secondsToNextPrice(), () => {
      // Must be reset before watchPrice is called again, or that call would return at once and no
      // later price would be sent.
      isWatched = false;
      send(Protocol.S_2_C_UPDATE_CUR_FOOD_PRICE, foodPrice());
      watchPrice();
    });
  };

  on(Protocol.C_2_S_LOAD_MARKET_INFO, () => {
    tell();
    watchPrice();
  });

  /** A refused request is answered with the present state. */
  on(Protocol.C_2_S_BUY_FOOD, ({ food_count }) => {
    if (!trade(Trade.BUY, food_count)) tell();
    else send(Protocol.S_2_C_BUY_FOOD, { cumulate_trade_num: today.get(TRADED) });
  });
  on(Protocol.C_2_S_SALE_FOOD, ({ food_count }) => {
    if (!trade(Trade.SELL, food_count)) tell();
    else send(Protocol.S_2_C_SALE_FOOD, { cumulate_trade_num: today.get(TRADED) });
  });

  const ret = (isDone: boolean) => ({
    ret: isDone ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
  });
  // The black market answers with a result code alone, so a refusal does not resend the market's
  // state.
  on(Protocol.C_2_S_BUY_ILLEGALMARK_FOOD, ({ food_count }) =>
    send(Protocol.S_2_C_BUY_ILLEGALMARK_FOOD, ret(trade(Trade.BACK_MARK, food_count))),
  );
  on(Protocol.C_2_S_SALE_ILLEGALMARK_FOOD, ({ food_count }) =>
    send(Protocol.S_2_C_SALE_ILLEGALMARK_FOOD, ret(trade(Trade.BACK_MARK_SELL, food_count))),
  );
});
