import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface PurpleAchievementRow {
  ident: number;
  /** Above 0: only for children of that skill's series. */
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
