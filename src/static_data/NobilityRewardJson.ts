/*
 * Finds the row of a nobility level and passes its rewards to describeRewards.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { describeRewards } from './describeRewards';
import type { RewardRow } from './RewardRow';

export interface NobilityRewardRow {
  ident: number;
  Reward: RewardRow[];
}

/** Rewards of the nobility levels. */
export class NobilityRewardJson extends BaseStaticDataJson<NobilityRewardRow> {
  static readonly FILE_NAME = 'NobilityReward';
  protected readonly topKey = 'NobilityReward';

  /**
   * A level without a row, or a row without rewards, passes an empty list.
   */
  getLevelReward(level: number) {
    return describeRewards(this.getItemById(level)?.Reward ?? []);
  }
}
