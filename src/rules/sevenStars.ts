/** Largest number of keys bought at once, even if they are free. */
export const MAX_KEY_VAL = 999;

/** Prices of keys: of the first one, the increase for each further one, and the upper limit. */
export interface KeyPrices {
  readonly baseGold: number;
  readonly addGold: number;
  readonly maxGold: number;
}

/** Price of a key by the number of bought ones. */
const priceOfKey = ({ baseGold, addGold, maxGold }: KeyPrices, bought: number): number =>
  Math.min(baseGold + bought * addGold, maxGold);

export function costOfKeys(prices: KeyPrices, bought: number, count: number): number {
  let cost = 0;
  for (let key = 0; key < count; key++) {
    cost += priceOfKey(prices, bought + key);
  }
  return cost;
}

/** Number of keys that some gold can buy. */
export function keysFor(gold: number, prices: KeyPrices, bought: number): number {
  let left = gold;
  for (let count = 0; count < MAX_KEY_VAL; count++) {
    left -= priceOfKey(prices, bought + count);
    if (left < 0) {
      return count;
    }
  }
  return MAX_KEY_VAL;
}

/** When the shop for points gets other goods, in seconds of the day. */
export const RENEWALS = [34_200, 45_000, 68_400, 75_600] as const;

const FIRST_COST = 10;
/** Other goods out of turn never cost more points. */
const MAX_COST = 100;

/** Price of other goods in points, by the number of renewals. */
export const priceOfRenewal = (times: number): number =>
  Math.min(FIRST_COST * (times + 1), MAX_COST);
