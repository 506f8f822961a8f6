/** Largest number of knights against a boss. */
export const MOST_KNIGHTS = 8;
/** Strikes of each knight that cost nothing. */
export const FREE_STRIKES = 3;
/** Seconds for which a fight lasts at most, and for which a knight rides to the boss. */
export const FIGHT_SECONDS = 180;
export const RIDE_SECONDS = 6.1;

/** The gold for a strike, counted from 1: each further one costs more, up to a limit. */
export const priceOfStrike = (strike: number): number =>
  Math.min(5 * Math.max(0, strike - FREE_STRIKES), 20);

/** The soldiers of the last boss, who grows with the difficulty without an end. */
export const soldiersOfLastBoss = (difficulty: number): number => 10_000_000 * (difficulty - 200);
