import type { AwakeCostRow } from './AwakeCostData';
import { AwakeData } from './AwakeData';
import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface EventHitRow {
  ident: number;
  /** The awakening events that follow each other; 0 ends the row. */
  event1: number;
  event2: number;
  event3: number;
  event4: number;
  event5: number;
  /** A `CHILD_AWAKE_EVENT_TYPE`, and how much of it. */
  eventRewardType: number;
  eventRewardValue: number;
  Reward?: AwakeCostRow[];
}

/** The rows of awakening events that earn more than the events alone. */
export class EventHitJson extends BaseStaticDataJson<EventHitRow> {
  static readonly FILE_NAME = 'EventHit';
  protected readonly topKey = 'EventHit';

  /** The kinds of event that would go on with a double hit after these; each maps to 1. */
  getNextHitEffectTypes(kinds: readonly number[]): Map<number, number> {
    const next = new Map<number, number>();
    if (!kinds.length) {
      return next;
    }
    for (const row of Object.values(this.json)) {
      const events = [row.event1, row.event2, row.event3, row.event4, row.event5];
      if (kinds.length >= events.length) {
        continue;
      }
      const follows = kinds.every(
        (kind, place) => events[place] && getKind(events[place]) === kind,
      );
      if (follows) {
        next.set(getKind(events[kinds.length]), 1);
      }
    }
    return next;
  }
}

/** 0 for an event that does not exist. */
function getKind(eventId: number): number {
  const event = new AwakeData();
  event.praseById(eventId);
  return event.effectType;
}
