/*
 * Puts a row of the event hit table into words: its events, its effect and its goods. Event places
 * that hold 0 are left out, so short chains get no stray plus signs.
 */
import { CHILD_AWAKE_EVENT_TYPE as What } from '@/core/enum/ChildEnum';
import { AwakeCostData } from '@/static_data/AwakeCostData';
import type { EventHitRow } from '@/static_data/EventHitJson';
import { StaticData } from '@/static_data/StaticData';
import { describe } from './costs';

/** Kinds of the events in a chain, by name. */
export const eventsOf = ({ event1, event2, event3, event4, event5 }: EventHitRow): string =>
  [event1, event2, event3, event4, event5]
    .filter((event) => event > 0)
    .map((event) => StaticData.instance.types.getEventTypeName(event))
    .join('+');

/** Effect of a completed chain, apart from its goods. */
export function effectOf({ eventRewardType, eventRewardValue }: EventHitRow): string {
  const name = StaticData.instance.types.getEventTypeRewardName(eventRewardType);
  switch (eventRewardType) {
    case What.COST_REDUCE:
      // A share of 0.07 times 100 is 7.000000000000001 in floating point; rounding to six places
      // and converting back gives 7.
      return `${name}${Number((100 * eventRewardValue).toFixed(6))}%`;
    case What.TAIN_TIMES:
      // Drops a fraction, so 2.5 would show as +2.
      return `${name}+${Math.trunc(eventRewardValue)}`;
    default:
      return name;
  }
}

/** Goods for a completed chain. */
export const goodsOf = ({ Reward = [] }: EventHitRow): string[] =>
  Reward.map((row) => {
    const reward = new AwakeCostData();
    // Fills the empty cost from the row, so it has to come before `describe` reads it.
    reward.prase(row);
    return describe(reward);
  });
