import { BaseStaticDataJson } from './BaseStaticDataJson';
import { WorldBossAchieveRewardItem, type WorldBossAchieveRow } from './WorldBossAchieveRewardItem';

/** What damage to the world boss brings. */
export class WorldBossAchieveReward extends BaseStaticDataJson<WorldBossAchieveRow> {
  static readonly FILE_NAME = 'WorldBossAchieveReward';
  protected readonly topKey = 'AchieveReward';

  private _achieveRewards?: WorldBossAchieveRewardItem[];

  /** One list for all: the panel keeps each item's state on it. */
  get achieveRewards(): readonly WorldBossAchieveRewardItem[] {
    this._achieveRewards ??= Object.values(this.json).map(
      (row) => new WorldBossAchieveRewardItem(row),
    );
    return this._achieveRewards;
  }
}
