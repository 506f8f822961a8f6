/*
 * Trades food on two markets and reports the price. Ordinary buying and selling are answered with
 * the cumulated trade number, the illegal market with a bare ret. The load answer gives price,
 * trade number and tendency together.
 */
import { char, double, ppclass, uint } from './ProtocolBase';

// The food market.

export class Protocol_C2S_BuyFood extends ppclass('C_2_S_BUY_FOOD') {
  food_count = uint();
}

export class Protocol_C2S_SaleFood extends ppclass('C_2_S_SALE_FOOD') {
  food_count = uint();
}

export class Protocol_C2S_BuyIllegalMarketFood extends ppclass('C_2_S_BUY_ILLEGALMARK_FOOD') {
  food_count = uint();
}

export class Protocol_C2S_SaleIllegalMarketFood extends ppclass('C_2_S_SALE_ILLEGALMARK_FOOD') {
  food_count = uint();
}

export class Protocol_C2S_LoadMarketInfo extends ppclass('C_2_S_LOAD_MARKET_INFO') {}

export class Protocol_S2C_LoadMarketInfo extends ppclass('S_2_C_LOAD_MARKET_INFO') {
  current_food_price = double();
  cumulate_trade_num = uint();
  grade_flag = char(); // price tendency, 1 rising, 0 falling
}

export class Protocol_S2C_BuyFood extends ppclass('S_2_C_BUY_FOOD') {
  cumulate_trade_num = uint();
}

export class Protocol_S2C_SaleFood extends ppclass('S_2_C_SALE_FOOD') {
  cumulate_trade_num = uint();
}

/**
 * Brings no trade number, so cumulate_trade_num cannot be updated from an illegal-market answer.
 */
export class Protocol_S2C_BuyIllegalMarketFood extends ppclass('S_2_C_BUY_ILLEGALMARK_FOOD') {
  ret = char();
}

export class Protocol_S2C_SaleIllegalMarketFood extends ppclass('S_2_C_SALE_ILLEGALMARK_FOOD') {
  ret = char();
}

/**
 * Repeats the price and tendency of the load answer without cumulate_trade_num; a receiver has to
 * keep the number it already holds.
 */
export class Protocol_S2C_UpdateCurFoodPrice extends ppclass('S_2_C_UPDATE_CUR_FOOD_PRICE') {
  current_food_price = double();
  grade_flag = char();
}
