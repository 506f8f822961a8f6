import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface PurpleAchievementRow {
  ident: number;
  /** Skill whose series alone can make the find; 0 for all. */
  skillId: number;
  name: string;
  desc: string;
  icon: string;
}

/** The achievements of the purple dig. */
export class PurpleAchievementJson extends BaseStaticDataJson<PurpleAchievementRow> {
  static readonly FILE_NAME = 'PurpleAchievement';
  protected readonly topKey = 'Achievement';
}
