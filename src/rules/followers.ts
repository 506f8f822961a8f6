/** Largest number of a lord's followers. */
export const MOST_FOLLOWERS = 3;
/** Daily orders that a liege has to use before his followers are rewarded. */
export const NEEDED_ORDERS = 60;
export const NEEDED_VITALITY = 100;

/** Percent that a liege's VIP level adds to the rewards of his followers. */
export const bonusOfLiege = (vipLevel: number): number => 5 * vipLevel;

/** The rewards by the `drawType` of their messages. */
export enum MajestyReward {
  ORDERS = 0,
  VITALITY = 1,
}
