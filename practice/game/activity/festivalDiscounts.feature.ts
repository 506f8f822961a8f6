/*
 * Writes a fixed set of reduced price factors into the player's `discounts` while the activity has
 * a run, and empties them otherwise.
 */
import { ACTIVITY_TYPE, DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { festival, runOf } from './festivals';

/** Discounted prices in percent of the usual ones. */
const PERCENTS: Partial<Record<DISCOUNT_TYPE, number>> = {
  [DISCOUNT_TYPE.DRILL_GOLD]: 80,
  [DISCOUNT_TYPE.SOLDIER_REBUILD]: 70,
  [DISCOUNT_TYPE.TAVERN]: 75,
  [DISCOUNT_TYPE.TRAVEL_REFRESH]: 60,
  [DISCOUNT_TYPE.TRAVEL_DISPATCH]: 80,
};

/** Discounts on prices in gold. */
export default festival(ACTIVITY_TYPE.DISCOUNTS, '限时折扣', ({ discounts }) => ({
  offer: () => PERCENTS,
  begin() {
    // Clearing comes before the check, so that old discounts vanish when there is no run.
    discounts.clear();
    if (!runOf(ACTIVITY_TYPE.DISCOUNTS)) return;
    for (const [type, percent] of Object.entries(PERCENTS)) {
      // The keys come back as strings and must be numbers again; 80 percent is stored as the
      // factor 0.8.
      discounts.set(Number(type), percent / 100);
    }
  },
}));
