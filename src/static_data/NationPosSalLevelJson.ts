import { BaseStaticDataJson } from './BaseStaticDataJson';

/** A step of the salary and, by its id, the cap of the offices of that salary level. */
export interface NationSalaryRow {
  ident: number;
  /** The achievement from which the salary applies. */
  achievement: number;
  salary: number;
}

/** Salaries of the nation's offices. */
export class NationPosSalLevelJson extends BaseStaticDataJson<NationSalaryRow> {
  static readonly FILE_NAME = 'NationPosSalLevel';
  protected readonly topKey = 'Type';

  getAttrById<Column extends keyof NationSalaryRow>(
    ident: number,
    column: Column,
  ): NationSalaryRow[Column] | undefined {
    return this.getItemById(ident)?.[column];
  }

  getSalaryVal(achievement: number, salaryLevel: number): number {
    const reached = Object.values(this.json).filter((row) => row.achievement <= achievement);
    const best = Math.max(0, ...reached.map((row) => row.salary));
    return Math.min(best, this.getAttrById(salaryLevel, 'salary') ?? 0);
  }

  /** The next achievement within the cap that raises the salary, 0 when there is none. */
  getNextAchievementStr(salaryLevel: number, achievement: number): number {
    const cap = this.getAttrById(salaryLevel, 'salary');
    if (!cap) {
      return 0;
    }
    const next = Object.values(this.json).find(
      (row) => row.salary <= cap && row.achievement >= achievement,
    );
    return next?.achievement ?? 0;
  }
}
