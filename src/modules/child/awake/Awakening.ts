import type { ChildData } from '@/cache/child/ChildData';
import { CommonConfig } from '@/core/config/CommonConfig';
import type { Answers } from '@/network/protocol/Protocol';
import { AWAKENINGS_A_DAY } from '@/rules/awakening';
import { AwakeOffer } from './AwakeOffer';
import { refreshPrice, tryPrice } from './awakePrices';

const NOTHING = { count: 0, project: [], skillId: 0 };

/** Progress of a child's awakening, as sent last. */
export class Awakening {
  value = 0;
  /** Events of the present chain, the oldest first. */
  chain: readonly number[] = [];
  offer = new AwakeOffer(NOTHING, []);

  private _bought = 0;
  /** Free events and free refreshes left today. */
  private _remainUseTimes = 0;
  private _refreshTimes = 0;

  constructor(readonly child: ChildData) {}

  read(info: Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO']): void {
    this.value = info.awakeValue;
    this.chain = info.hitIndex.slice(0, Math.min(info.hitNum, CommonConfig.CHILD_AWAKE_HIT_MAX));
    this.offer = new AwakeOffer(info, this.chain);
    this._bought = info.buyNum;
    this._remainUseTimes = Math.max(0, AWAKENINGS_A_DAY - info.tainNum);
    this._refreshTimes = Math.max(0, 1 - info.refreshNum);
  }

  get isComplete(): boolean {
    return this.value >= CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
  }

  /** Whether one more event can complete the awakening. */
  get isNearlyComplete(): boolean {
    const { CHILD_AWAKE_MAX_PROGRESS, CHILD_AWAKE_PER_VALUE } = CommonConfig;
    return this.value >= CHILD_AWAKE_MAX_PROGRESS - CHILD_AWAKE_PER_VALUE;
  }

  get remainUseTimes(): number {
    return this._remainUseTimes;
  }

  /** Gold for the next try, in addition to the event's own price. */
  get awakeTimeCost(): number {
    return this._remainUseTimes > 0 ? 0 : tryPrice(this._bought);
  }

  get refreshCost(): number {
    return this._refreshTimes > 0 ? 0 : refreshPrice();
  }
}
