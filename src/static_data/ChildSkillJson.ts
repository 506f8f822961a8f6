import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ChildSkillRow {
  ident: number;
  countryId: number;
  /** The project that teaches it: its ident is its `seriesType` as well. */
  seriesId: number;
  skillId: number;
  /** Career that the skill is limited to; 0 for all. */
  limitCareer: number;
}

/** The skills that the school teaches, by country and project. */
export class ChildSkillJson extends BaseStaticDataJson<ChildSkillRow> {
  static readonly FILE_NAME = 'ChildSkill';
  protected readonly topKey = 'Skill';

  getSkillByCountryAndSeries(countryId: number, seriesId: number): ChildSkillRow[] {
    return Object.values(this.json).filter(
      (row) => row.countryId === countryId && row.seriesId === seriesId,
    );
  }

  getSeriesByCountryAndSkill(countryId: number, skillId: number): ChildSkillRow[] {
    return Object.values(this.json).filter(
      (row) => row.countryId === countryId && row.skillId === skillId,
    );
  }
}
