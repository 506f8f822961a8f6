import { Account } from './Account';

const PERCENT = 100;

/** Lets the player's prices follow the activity of discounts, which tells what is left of them, by `DISCOUNT_TYPE`. */
export function applyDiscounts(percents: Readonly<Record<string, unknown>> = {}): void {
  const { discountInfo } = Account.get().role;
  discountInfo.clear();
  for (const [type, percent] of Object.entries(percents)) {
    if (typeof percent === 'number' && percent >= 0 && percent <= PERCENT) {
      discountInfo.set(Number(type), percent / PERCENT);
    }
  }
}
