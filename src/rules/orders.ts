import { CommonConfig } from '@/core/config/CommonConfig';

/** Military orders that every lord can hold, and those that a point in the skill for them adds. */
const CAP = 100;
const CAP_OF_POINT = 3;

/** Orders in a purchase. */
export const ORDERS_AT_ONCE = 20;
/** The first purchase is free, and comes on top of the others. */
const FREE_PURCHASES = 1;
const PURCHASES_WITHOUT_VIP = 2;

export const capOfOrders = (points: number): number =>
  Math.min(CAP + CAP_OF_POINT * points, CommonConfig.MAX_MILITY);

/** Price of the next orders in gold, by the number of purchases. */
export const priceOfOrders = (purchases: number): number =>
  purchases ? Math.min(50 + 50 * Math.floor((purchases - 1) / 3), 500) : 0;

/** Whether there is one more purchase today; `ofVip` is what the player's VIP level allows. */
export const mayBuyOrders = (purchases: number, ofVip = PURCHASES_WITHOUT_VIP): boolean =>
  purchases < ofVip + FREE_PURCHASES;
