/** Pairs of a general and a confidant that every player may bind; more are for sale. */
export const FREE_BONDS = 3;
export const MOST_BONDS_FOR_SALE = 7;

/** The gold for one more pair. */
export const priceOfBond = (bought: number): number => 100 * (bought + 1);
