import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface QxMatchRewardRow {
  ident: number;
  /** 0: battles fought, 1: battles won. */
  matchType: number;
  matchNum: number;
  Reward: RewardRow[];
}

/** Daily rewards for fights and victories in the tournament. */
export class QxMatchRewardJson extends BaseStaticDataJson<QxMatchRewardRow> {
  static readonly FILE_NAME = 'QxMatchReward';
  protected readonly topKey = 'Rewards';
}
