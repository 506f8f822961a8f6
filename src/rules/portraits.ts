/** The gold for any of the lord's portraits that are for sale. */
export const PRICE_OF_PORTRAIT = 500;
