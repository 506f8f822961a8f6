import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { priceOfTry } from '@/rules/awakening';
import { reduced } from '../reduced';

/** Prices in gold, with the player's discounts. */

/** One more event, after so many have been bought today. */
export const tryPrice = (bought: number): number =>
  reduced(priceOfTry(bought), DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST);

export const specialPrice = (): number =>
  reduced(CommonConfig.CHILD_AWAKE_SPECIAL_COST, DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL);

/** Other events, beyond those that each day brings for nothing. */
export const refreshPrice = (): number =>
  reduced(CommonConfig.CHILD_AWAKE_REFRESH_COST, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH);

/** Skills cost fractions as well; what a product leaves behind the sixth decimal is noise. */
export const skillPrice = (cost: number): number => Number((cost * skillDiscount()).toFixed(6));

export const skillDiscount = (): number =>
  Account.get().role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_SKILL);
export const specialDiscount = (): number =>
  Account.get().role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL);
