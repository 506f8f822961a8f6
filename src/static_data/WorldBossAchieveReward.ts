import { BaseStaticDataJson } from './BaseStaticDataJson';
import { WorldBossAchieveRewardItem, type WorldBossAchieveRow } from './WorldBossAchieveRewardItem';

/** Rewards for damage to the world boss. */
export class WorldBossAchieveReward extends BaseStaticDataJson<WorldBossAchieveRow> {
  static readonly FILE_NAME = 'WorldBossAchieveReward';
  protected readonly topKey = 'AchieveReward';

  private _achieveRewards?: WorldBossAchieveRewardItem[];

  /** Achievements, shared by all screens, which keep their states on these records. */
  get achieveRewards(): readonly WorldBossAchieveRewardItem[] {
    this._achieveRewards ??= Object.values(this.json).map(
      (row) => new WorldBossAchieveRewardItem(row),
    );
    return this._achieveRewards;
  }
}
