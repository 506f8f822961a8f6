import { Account } from '@/cache/account/Account';
import type { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';

/** A price in whole gold, with the discount that the player has for it. */
export const reduced = (price: number, discount: DISCOUNT_TYPE): number =>
  Math.trunc(price * Account.get().role.getDiscountById(discount));
