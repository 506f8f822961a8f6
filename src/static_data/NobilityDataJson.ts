/*
 * Reads the nobility levels, adds up their experience and describes the rewards of one level.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { describeRewards } from './describeRewards';
import type { RewardRow } from './RewardRow';
import { toInt } from './toInt';

export interface NobilityLevelRow {
  ident: number;
  needExp: number;
  Reward: RewardRow[];
}

/** The nobility levels and the experience that each needs. */
export class NobilityDataJson extends BaseStaticDataJson<NobilityLevelRow> {
  static readonly FILE_NAME = 'NobilityData';
  protected readonly topKey = 'Levels.0.Level';

  getTotalExp(): number {
    // Each needExp passes through toInt first, because a string would make + join text instead of
    // adding.
    return Object.values(this.json).reduce((total, row) => total + toInt(row.needExp), 0);
  }

  /**
   * A level without a row describes an empty list.
   */
  getLevelReward(level: number) {
    return describeRewards(this.getItemById(level)?.Reward ?? []);
  }
}
