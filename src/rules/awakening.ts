/** Events that a child can take each day. */
export const AWAKENINGS_A_DAY = 10;
const [FIRST_PRICE, STEP, MOST] = [10, 5, 50];

/** Price of an additional event in gold, by the number of bought ones today. */
export const priceOfTry = (bought: number): number => Math.min(FIRST_PRICE + STEP * bought, MOST);
