import { BaseStaticDataJson } from './BaseStaticDataJson';
import { WorldBossRankRewardData, type WorldBossRankRow } from './WorldBossRankRewardData';

/** Rewards for ranks among the world boss's attackers. */
export class WorldBossReward extends BaseStaticDataJson<WorldBossRankRow> {
  static readonly FILE_NAME = 'WorldBossReward';
  protected readonly topKey = 'BossReward';

  private _rankRewards?: WorldBossRankRewardData[];

  /** Neighbouring ranges share the rank between them; it belongs to the better one. */
  get rankRewards(): readonly WorldBossRankRewardData[] {
    this._rankRewards ??= this._buildRankRewards();
    return this._rankRewards;
  }

  getReward(rank: number): WorldBossRankRewardData | undefined {
    return this.rankRewards.find((reward) => reward.checkRankStatisfied(rank));
  }

  private _buildRankRewards(): WorldBossRankRewardData[] {
    let rankMin = 1;
    return Object.values(this.json).map((row) => {
      const reward = new WorldBossRankRewardData(row, rankMin);
      rankMin = reward.rankLimit;
      return reward;
    });
  }
}
