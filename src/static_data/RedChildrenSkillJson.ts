/*
 * Finds the series of a country's skill by scanning the table's rows; subclasses can supply a
 * wider row type.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface LateChildSkillRow {
  ident: number;
  countryId: number;
  skillId: number;
  seriesId: number;
}

/** The skills that children learn in a city. */
export class RedChildrenSkillJson<
  Row extends LateChildSkillRow = LateChildSkillRow,
> extends BaseStaticDataJson<Row> {
  static readonly FILE_NAME: string = 'RedChildrenSkill';
  protected readonly topKey = 'Skill';

  getSeriesByCountryAndSkill(countryId: number, skillId: number): number | null {
    const isWanted = (row: Row) => row.countryId === countryId && row.skillId === skillId;
    // The first matching row wins; null means that no row pairs both ids.
    return Object.values(this.json).find(isWanted)?.seriesId ?? null;
  }
}
