/*
 * Describes each way to educate a child again as a plain record with its kind, the questions to
 * ask, the army rule and a function for the price. Because the price is a function, it is worked
 * out when someone asks and not while the module loads. Three records take their price from the
 * static data by payment type, awakening starts from a configured cost, and practice is built on
 * demand because its question varies.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_REBUILD_TYPE as Anew } from '@/core/enum/ChildEnum';
import { DISCOUNT_TYPE as Discount, GOLD_PAY_TYPE as Pay } from '@/core/enum/TypeEnum';
import { PRICE_OF_PRACTICE } from '@/rules/childCity';
import { StaticData } from '@/static_data/StaticData';
import { reduced } from '../reduced';

/** Kind of re-education. */
export interface Restudy {
  readonly kind: Anew;
  /** Question for the player, and a second one for a purple child, who loses more. */
  readonly question: string;
  readonly lastQuestion?: string;
  /** Whether the child's general leaves the army meanwhile. */
  readonly isAtSchool: boolean;
  price(): number;
}

export const ATTRIBUTES: Restudy = {
  kind: Anew.ATTR,
  question: 'wifeandson.restudyAttrtips2',
  isAtSchool: true,
  price: () => priceOf(Pay.CHILD_ATTR_RESTUDY, Discount.CHILD_ATTR_RESTUDY),
};
export const SKILL: Restudy = {
  kind: Anew.SKILL,
  question: 'wifeandson.restudySkilltips2_1',
  lastQuestion: 'child.stepup.hin4',
  isAtSchool: true,
  price: () => priceOf(Pay.CHILD_SKILL_RESTUDY, Discount.CHILD_SKILL_RESTUDY),
};
export const EDUCATION: Restudy = {
  kind: Anew.EDUCATE,
  question: 'wifeandson.restudytips2_1',
  lastQuestion: 'child.stepup.hin3',
  isAtSchool: true,
  price: () => priceOf(Pay.CHILD_EDUCATE_RESTUDY, Discount.CHILD_EDUCATE_RESTUDY),
};
export const AWAKENING: Restudy = {
  kind: Anew.AWAKE,
  question: 'wifeandson.restudytips.awake2',
  lastQuestion: 'child.stepup.hin2',
  isAtSchool: false,
  price: () => reduced(CommonConfig.CHILD_AWAKE_COST, Discount.CHILD_EDUCATE_AWAKE),
};
/** Re-education as governor; the question differs after a second awakening. */
export const practice = (isAwakeAgain: boolean): Restudy => ({
  kind: Anew.PRACTICE,
  question: `wifeandson.advance.text24${isAwakeAgain ? '' : '_1'}`,
  lastQuestion: 'child.stepup.hin1',
  isAtSchool: false,
  // Returned as it stands: unlike the other kinds, this price does not pass through a discount.
  price: () => PRICE_OF_PRACTICE,
});

/**
 * Declared below the records that use it, which works because their price functions run only after
 * the module has been evaluated.
 */
const priceOf = (pay: Pay, discount: Discount): number =>
  reduced(StaticData.instance.types.getGoldPayValByType(pay), discount);
