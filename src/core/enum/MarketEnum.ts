/** The trades of the food market: the normal ones, then those of the black market. */
export enum MarketItemTypeEnum {
  BUY = 0,
  SELL = 1,
  BACK_MARK = 2,
  BACK_MARK_SELL = 3,
}

/** Direction of the food price. */
export enum MarketPriceFlagEnum {
  DOWN = 0,
  UP = 1,
}
