/**
 * Price in gold for the end of a countdown: one piece for each started span of `minutes`, 0 without
 * a span.
 */
export const priceOfTime = (seconds: number, minutes = 0): number =>
  minutes && seconds > 0 ? Math.ceil(seconds / (minutes * 60)) : 0;

/** Price of a countdown's end with a discount, which never makes it free. */
export const reducedPriceOfTime = (price: number, discount: number): number =>
  Math.max(1, Math.trunc(price * discount));
