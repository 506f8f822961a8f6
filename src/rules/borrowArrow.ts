/** Sails of each day that need not be bought. */
export const FREE_SAILS = 3;

/** Prices in gold: of the first voyage, the increase for each further one, and the limit. */
const PRICE = { first: 10, more: 5, most: 30 } as const;
/** Number of voyages below the highest price. */
export const CHEAP_SAILS = (PRICE.most - PRICE.first) / PRICE.more + 1;

/** Zhuge Liang's prices in gold: for a forecast of the fog, and for steering the boat. */
export const DIVINATION_PRICE = 2;
export const HELM_PRICE = 5;

/** The most sails that are bought at once. */
export const MOST_SAILS = 9999;

/** Price of a sail by the number of bought ones. */
export const sailPrice = (bought: number): number =>
  Math.min(PRICE.first + PRICE.more * bought, PRICE.most);

/** Price of a number of additional sails. */
export function costOfSails(bought: number, count: number): number {
  const cheap = Math.max(0, Math.min(count, CHEAP_SAILS - bought));
  let cost = PRICE.most * Math.max(0, count - cheap);
  for (let one = 0; one < cheap; one++) {
    cost += sailPrice(bought + one);
  }
  return cost;
}

/** The arrows that wait in the three banks of fog when there is no wind, from the fewest to the most. */
export const FOGS = [10_000, 20_000, 50_000] as const;

/** A boat comes back full from this part of its load on; one that has taken too much tips over. */
export const FULL_LOAD = 0.8;

/** A forecast says for each bank, in a digit, which of the `FOGS` it is: 312 is the most, the fewest, the middle. */
export const forecastOf = (banks: readonly number[]): number =>
  Number(banks.map((fog) => fog + 1).join(''));

/** Index in `FOGS` for each bank. An empty forecast gives them in their order. */
export function banksOf(forecast: number): number[] {
  const banks = [...String(forecast)].map((digit) => Number(digit) - 1);
  const isWhole = banks.length === FOGS.length && FOGS.every((_, fog) => banks.includes(fog));
  return isWhole ? banks : FOGS.map((_, fog) => fog);
}

/** Level of a boat by its experience: the number of levels whose needs it has reached. */
export function boatLevel(needs: readonly number[], exp: number): number {
  const next = needs.findIndex((need) => need > exp);
  return next < 0 ? needs.length : Math.max(1, next);
}
