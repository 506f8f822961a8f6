import { MarketItemTypeEnum as Trade } from '@/core/enum/MarketEnum';

/** Amount of food whose multiples can be traded. */
export const MIN_BUY_STEP = 1000;

/** Increase of the market's daily limit for each further level, by ranges of levels. */
const MARKET_STEPS = [
  [0, 4_000],
  [100, 20_000],
  [200, 200_000],
] as const;
const MARKET_MAX_LEVEL = 250;

/** The food and silver that may be traded in a day. */
export function marketLimit(level: number): number {
  const counted = Math.min(level, MARKET_MAX_LEVEL);
  return MARKET_STEPS.reduce((limit, [from, rate], index) => {
    const to = MARKET_STEPS[index + 1]?.[0] ?? MARKET_MAX_LEVEL;
    return limit + Math.max(0, Math.min(counted, to) - from) * rate;
  }, 0);
}

export const isSale = (trade: Trade): boolean =>
  trade === Trade.SELL || trade === Trade.BACK_MARK_SELL;

/** The black market knows no limit, and takes its share of every price. */
export const isBlackMarket = (trade: Trade): boolean => trade > Trade.SELL;

/** The silver for one unit of food, by the market's price. */
export function priceOfFood(trade: Trade, price: number): number {
  if (!isBlackMarket(trade)) {
    return price;
  }
  return isSale(trade) ? price / 2 : price * 2;
}

/** Price of an amount of food in silver, rounded in favour of the merchant. */
export function silverForFood(trade: Trade, price: number, food: number): number {
  const silver = Number((priceOfFood(trade, price) * food).toFixed(4));
  return isSale(trade) ? Math.floor(silver) : Math.ceil(silver);
}
