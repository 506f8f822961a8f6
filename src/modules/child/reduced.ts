import { Account } from '@/cache/account/Account';
import type { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';

/** Price in whole gold after the player's discount. */
export const reduced = (price: number, discount: DISCOUNT_TYPE): number =>
  Math.trunc(price * Account.get().role.getDiscountById(discount));
