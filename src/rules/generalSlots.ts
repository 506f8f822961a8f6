/** Number of slots in a purchase, and the largest number of slots. */
export const SLOTS_AT_ONCE = 10;

/** The gold for more, by the slots that there are. */
const PRICES = new Map([
  [10, 1000],
  [20, 1000],
  [30, 3000],
  [40, 5000],
]);

export const priceOfSlots = (slots: number): number => PRICES.get(slots) ?? 0;
