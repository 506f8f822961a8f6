/*
 * Looks up reward steps by id in three separate groups of one table. Each lookup reads the first
 * entry of its group, so an empty group throws rather than counting as a missing step.
 */
import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

export interface RewardStepRow {
  ident: number;
  Reward: RewardRow[];
}

interface OnlineRewards {
  /** The days of the once-only rewards. */
  OnceRewards: Group<'Once', KeyedRows<RewardStepRow>>;
  OnlineRewards: Group<'Online', KeyedRows<RewardStepRow>>;
  OfflineRewards: Group<'Offline', KeyedRows<RewardStepRow>>;
}

/** Rewards for time online, for an absence, and for the first days. */
export class OnlineRewardJson extends StaticDataInfo<OnlineRewards> {
  static readonly FILE_NAME = 'OnlineReward';

  /**
   * Gives undefined for an unknown id, unlike getOnlineInfoById, which gives null.
   */
  getOfflineRewardsById(id: number): RewardRow[] | undefined {
    return rowOf(this._data.OfflineRewards[0].Offline, id)?.Reward;
  }

  getOnlineInfoById(id: number): RewardStepRow | null {
    return rowOf(this._data.OnlineRewards[0].Online, id);
  }

  getOnlineRewardsById(id: number): RewardRow[] | undefined {
    return this.getOnlineInfoById(id)?.Reward;
  }

  /**
   * Hands out the table's own object, so a change by the caller changes the table.
   */
  getAllSevenDayData(): KeyedRows<RewardStepRow> {
    return this._data.OnceRewards[0].Once;
  }
}
