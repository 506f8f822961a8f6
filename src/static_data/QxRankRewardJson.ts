import { BaseStaticDataJson } from './BaseStaticDataJson';
import { QxRewardItem } from './QxRewardItem';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

export interface QxRankRow {
  ident: number;
  /** The last rank of the tier; it begins after the limit of the tier before. */
  rewardRankLimit: number;
  name: string;
  Reward: RewardRow[];
}

/** Weekly rewards for ranks in the tournament. */
export class QxRankRewardJson extends BaseStaticDataJson<QxRankRow> {
  static readonly FILE_NAME = 'QxRankReward';
  protected readonly topKey = 'Rewards';

  /** The tiers, best ranks first. */
  private readonly _rewards: readonly QxRankRow[];

  constructor(file: JsonFile) {
    super(file);
    this._rewards = Object.values(this.json).sort(
      (a, b) => toInt(a.rewardRankLimit) - toInt(b.rewardRankLimit),
    );
  }

  /** Rank 0 is that of players who have none yet. */
  getReward(rank: number): QxRewardItem[] {
    const tier = this._rewards.find((row) => rank > 0 && toInt(row.rewardRankLimit) >= rank);
    return (tier?.Reward ?? []).map((row) => new QxRewardItem(row));
  }
}
