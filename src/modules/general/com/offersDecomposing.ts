import { Account } from '@/cache/account/Account';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/** The `value` of an activity's day that is over. */
const CLOSED = -1;

/** Whether an activity offers to demote a general at a discount. It does so once for each. */
export function offersDecomposing(generalId: number): boolean {
  const { activity } = Account.get().role;
  const type = ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT;
  const day = activity.getActivityDayInfo(type);
  if (!day || day.value === CLOSED) {
    return false;
  }
  const { generalId: demoted = [] } = activity.getActivityDecomposeData() ?? {};
  const offers = activity.getActivityInfo(type)?.generallist;
  return (
    !demoted.includes(generalId) &&
    Array.isArray(offers) &&
    offers.some((offer: unknown) => Object.hasOwn(Object(offer), generalId))
  );
}
