import { Account } from '@/cache/account/Account';

const PERCENT = 100;

/** Whether the server has written a price down that makes sense: what is left of it in percent. */
export const isDiscount = (percent: unknown): percent is number =>
  typeof percent === 'number' && percent >= 0 && percent <= PERCENT;

/** Lets the player's prices follow the activity of discounts, which names them by `DISCOUNT_TYPE`. */
export function applyDiscounts(percents: Readonly<Record<string, unknown>> = {}): void {
  const { discountInfo } = Account.get().role;
  discountInfo.clear();
  for (const [type, percent] of Object.entries(percents)) {
    if (isDiscount(percent)) {
      discountInfo.set(Number(type), percent / PERCENT);
    }
  }
}
