import { type LateChildSkillRow, RedChildrenSkillJson } from './RedChildrenSkillJson';
import type { JsonFile } from './StaticDataInfo';

export interface PurpleSkillRow extends LateChildSkillRow {
  /** Whether the dig hides the skill; above 0 for yes. */
  random: number;
  /** The exclusive weapons that go with the skill, joined by ",". */
  weapon?: string;
}

/** The skills of the purple line. */
export class PurpleChildrenSkillJson extends RedChildrenSkillJson<PurpleSkillRow> {
  static override readonly FILE_NAME = 'PurpleChildrenSkill';

  /** Country to its rows by skill id. */
  readonly skillMap = new Map<number, Map<number, PurpleSkillRow>>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      const skills = this.skillMap.get(row.countryId) ?? new Map<number, PurpleSkillRow>();
      this.skillMap.set(row.countryId, skills.set(row.skillId, row));
    }
  }

  /** Skills of a country, of every series. */
  getAllSkillsBySeriesAndCountry(_seriesId: number, countryId: number): number[] {
    return [...(this.skillMap.get(countryId)?.keys() ?? [])];
  }
}
