/** The gold that ends a countdown: one for every started span of so many minutes, none without a span. */
export const priceOfTime = (seconds: number, minutes = 0): number =>
  minutes && seconds > 0 ? Math.ceil(seconds / (minutes * 60)) : 0;
