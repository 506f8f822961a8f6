/*
 * Decides what an automatic awakening does next: take an event, ask for a new offer or stop.
 * `start` copies the settings, `next` judges the current offer by them, and `count` uses up one of
 * the `num` events. Whether a run is active is stored in the account's child data, while the
 * settings and the remaining number live here.
 */
import { Account } from '@/cache/account/Account';
import { ChildAwakeAutoData } from '@/cache/child/ChildAwakeAutoData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_AUTO_AWAKE_TYPE as Filter,
  CHILD_AWAKE_EFFECT_VALUE as Rank,
  CHILD_AWAKE_EVENT_TYPE as What,
} from '@/core/enum/ChildEnum';
import type { AwakeData } from '@/static_data/AwakeData';
import { MathUtil } from '@/utils/MathUtil';
import type { Awakening } from './Awakening';
import { FOURTH, priceOfSkill } from './AwakeOffer';
import { canPay, hasGold } from './costs';

/** Highest rank of normal events that each setting skips. */
const BELOW: Readonly<Record<Filter, number>> = {
  [Filter.ALL]: 0,
  [Filter.BLUE]: Rank.ONE,
  [Filter.PURPLE]: Rank.TWO,
};

/** Next step of an automatic awakening. */
export type AutoStep = AwakeData | 'refresh' | 'stop';

/** Automatic awakening by the player's settings. */
export class AutoAwakening {
  private _data = new ChildAwakeAutoData();

  get isRunning(): boolean {
    return Account.get().role.child.isAutoAwake;
  }

  /** Last settings. */
  get data(): ChildAwakeAutoData {
    return this._data;
  }

  /** Whether the result of a special event is shown without a dialogue. */
  get isBrief(): boolean {
    // `lastSpeEvent` keeps this true for the final event, when `num` has already dropped to 0.
    return this._data.num > 1 || this._data.lastSpeEvent;
  }

  start(data: ChildAwakeAutoData): void {
    // A copy, so that counting down does not change the caller's object. The mark of an earlier
    // run is cleared.
    this._data = Object.assign(new ChildAwakeAutoData(), data, { lastSpeEvent: false });
    Account.get().role.child.isAutoAwake = true;
  }

  stop(): void {
    // With `num` at 0, `next` also answers 'stop'.
    this._data.num = 0;
    Account.get().role.child.isAutoAwake = false;
  }

  /** Counts an event that has been requested. */
  count(): void {
    const { num, isSpeEvent } = this._data;
    // Must use the number from before the decrease: with `num` 1 and `isSpeEvent` on, the mark
    // becomes true and `num` becomes 0.
    this._data.lastSpeEvent = num === 1 && isSpeEvent;
    this._data.num = Math.max(0, num - 1);
  }

  next(awakening: Awakening): AutoStep {
    const { offer } = awakening;
    const { isSpeSkill, isSpeEvent } = this._data;
    // Checked before the offer, so a spent number or too little gold for the awakening itself ends
    // the run whatever is on offer.
    if (this._data.num < 1 || !hasGold(awakening.awakeTimeCost)) {
      return 'stop';
    }
    if (isSpeSkill && offer.skillId > 0) {
      if (!hasGold(priceOfSkill(offer.skillId))) {
        return 'stop';
      }
      // If `getOtherHasSkill` returns true, the skill is passed over. As its id is positive, the
      // next branch does not apply and a normal event is chosen.
      if (!Account.get().role.child.getOtherHasSkill(offer.skillId)) {
        return offer.at(FOURTH) ?? 'stop';
      }
    }
    if (isSpeEvent && offer.skillId < 0) {
      const { CHILD_AWAKE_SPECIAL_COST: price } = CommonConfig;
      // Both too little gold and a missing fourth event end in 'stop'.
      return (hasGold(price) && offer.at(FOURTH)) || 'stop';
    }
    return this._chooseNormal(offer.events.filter(({ eventType }) => eventType === What.EVENT));
  }

  /** Random event among the suitable ones. */
  private _chooseNormal(events: readonly AwakeData[]): AutoStep {
    // An empty list yields no event, which stops the run.
    const event = events[MathUtil.randomRangeInt(0, events.length - 1)];
    if (!event) {
      return 'stop';
    }
    // The limit is inclusive and applies to the drawn event: with `Filter.PURPLE`, a rank of
    // `Rank.TWO` still gives 'refresh'.
    if (event.effectValue <= BELOW[this._data.effectValue]) {
      return 'refresh';
    }
    // An event that cannot be paid for ends the run instead of causing a refresh.
    return canPay(event) ? event : 'stop';
  }
}
