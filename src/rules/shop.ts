import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';

const { COIN, FOOD, MILITARY, ATTACK, DEFENSE, PRIVATES } = Kind;

/** When the item shop gets new goods, in seconds of the day. */
export const DELIVERIES = [34_200, 45_000, 68_400] as const;

const FIRST_COST = 10;
const MAX_COST = 100;

/** Price of new goods in gold, by the number of earlier renewals. */
export const priceOfNewGoods = (times: number): number =>
  Math.min(MAX_COST, FIRST_COST * (times + 1));

/** A price after a fraction has been taken off. */
export const reducedPrice = (price: number, discount: number): number =>
  Math.floor((1 - discount) * price);

/** Amount of goods; for simple resources it is multiplied by the lord's level. */
export const amountOfGoods = (kind: Kind, value: number, level: number): number =>
  kind === COIN || kind === FOOD || kind === MILITARY ? value * level : value;

/** Stamps are named by their value, and sold one at a time. */
export const isStamp = (kind: Kind): boolean =>
  kind === ATTACK || kind === DEFENSE || kind === PRIVATES;
