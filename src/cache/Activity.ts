import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ActivityInfo } from '@/network/protocol/ProtocolActivity';
import { Model } from './Model';

/** What an activity offers, as the server has written it down. */
export type ActivityInfo = Record<string, unknown>;

/** All activities: what they offer, and how far the player is. */
export class Activity extends Model {
  private readonly _infos = new Map<ACTIVITY_TYPE, ActivityInfo>();
  /** Pieces of descriptions that are still on their way. */
  private readonly _pieces = new Map<ACTIVITY_TYPE, string>();

  constructor() {
    super('Activity');
    this.hear(Protocol.S_2_C_ACTIVITY_INFO, this._onActivityInfo);
  }

  getActivityInfo(type: ACTIVITY_TYPE): ActivityInfo | undefined {
    return this._infos.get(type);
  }

  /** Counts again which gifts the first payments have earned. */
  updateFirstPayReward(): void {}

  /** A long description comes in pieces, the last of which has the number 0. */
  private _onActivityInfo({ index, activityType, activityInfo }: Protocol_S2C_ActivityInfo): void {
    const text = (this._pieces.get(activityType) ?? '') + activityInfo;
    if (index !== 0) {
      this._pieces.set(activityType, text);
      return;
    }
    this._pieces.delete(activityType);
    try {
      this._infos.set(activityType, JSON.parse(text));
    } catch {
      console.error('The description of an activity cannot be read:', activityType);
    }
  }
}
