import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { priceOfTry } from '@/rules/awakening';
import { reduced } from '../reduced';

/** Prices in gold, with the player's discounts. */

/** Price of another event, after `bought` ones today. */
export const tryPrice = (bought: number): number =>
  reduced(priceOfTry(bought), DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST);

export const specialPrice = (): number =>
  reduced(CommonConfig.CHILD_AWAKE_SPECIAL_COST, DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL);

/** Price of other events, beyond the free ones of the day. */
export const refreshPrice = (): number =>
  reduced(CommonConfig.CHILD_AWAKE_REFRESH_COST, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH);

/** Price of a skill, which may be a fraction, rounded against floating-point errors. */
export const skillPrice = (cost: number): number => Number((cost * skillDiscount()).toFixed(6));

export const skillDiscount = (): number =>
  Account.get().role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_SKILL);
export const specialDiscount = (): number =>
  Account.get().role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL);
