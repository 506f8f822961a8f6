import { Account } from '@/cache/account/Account';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

interface Discount {
  /** Price in gold during the activity. */
  readonly gold: number;
  /** Returned share in percent. */
  readonly percent: number;
  /** The gold that the player must have paid and spent meanwhile. */
  readonly paygold: number;
  readonly costgold: number;
}

/** On what terms the activity demotes a general. The share stands in the first offer for him, the price in the last one. */
export function discountOf(generalId: number): Discount {
  const { activity } = Account.get().role;
  const info = activity.getActivityInfo(ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT) ?? {};
  const { generallist, paygold, costgold } = info;
  const offers = (Array.isArray(generallist) ? generallist : [])
    .filter((offer: unknown) => Object.hasOwn(Object(offer), generalId))
    .map((offer: Record<number, unknown>) => offer[generalId])
    .filter((offer): offer is unknown[] => Array.isArray(offer));
  return {
    gold: Number(offers.at(-1)?.[0] ?? 0),
    percent: Number(offers[0]?.[1] ?? 100),
    paygold: Number(paygold ?? 0),
    costgold: Number(costgold ?? 0),
  };
}
