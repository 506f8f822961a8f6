/** Events that a child can take each day. */
export const AWAKENINGS_A_DAY = 10;
const [FIRST_PRICE, STEP, MOST] = [10, 5, 50];

/** The gold for one more event, after so many have been bought today. */
export const priceOfTry = (bought: number): number => Math.min(FIRST_PRICE + STEP * bought, MOST);
