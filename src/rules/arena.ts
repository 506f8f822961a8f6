/** The challenges of a day. */
export const MAX_CHALLENGE_TIMES = 5;
/** The last rank with rewards of its own; all behind it get the same. */
export const LAST_RANK = 100;

/** Price increase of each further challenge in a day, and its limit. */
export const CLEAR_CD_TIME_COST = 10;
export const MAX_COST_BY_BUY = 50;

/** Seconds until the next challenge, and the number of them that a piece of gold skips. */
export const REST = 600;
const SECONDS_FOR_GOLD = 30;

/** Number of challenges to buy each day, by VIP level. */
const PURCHASES = [1, 1, 3, 3, 6, 6, 6];
const MOST_PURCHASES = 10;

export const maxPurchases = (vipLevel: number): number => PURCHASES[vipLevel] ?? MOST_PURCHASES;

export const priceOfChallenge = (bought: number): number =>
  Math.min((bought + 1) * CLEAR_CD_TIME_COST, MAX_COST_BY_BUY);

export const priceOfRest = (seconds: number): number => Math.ceil(seconds / SECONDS_FOR_GOLD);
