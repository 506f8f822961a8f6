/** Purchases that a one-key exploration can make without asking. */
export enum BuyStrategy {
  BUY_TIMES = 0,
  ENTER_SECRET = 1,
  BUY_SECRET = 2,
  AGREE_CHALLENGE = 3,
  BUY_JADE_MERCHANT = 4,
  BUY_GOLD_MERCHANT = 5,
}

/** Choice for the multiple of the final reward. */
export enum SilkStrategy {
  NEVER = 0,
  ONCE20 = 1,
  ONCE100 = 2,
  ALWAYS = 3,
}

/** Settings of an automatic exploration. */
export class AncientCityOneKeyConfig {
  /** Explorations to run. */
  times = 1;
  silk = SilkStrategy.NEVER;
  readonly buy = new Map<BuyStrategy, boolean>();

  setBuyStrategy(key: BuyStrategy, value: boolean): void {
    this.buy.set(key, value);
  }

  getBuyStrategy(key: BuyStrategy): boolean {
    return this.buy.get(key) ?? false;
  }
}
