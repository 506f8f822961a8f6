import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface CoexistRow {
  ident: number;
  /** Skill ids, joined by ",". */
  skill: string;
}

/** The skills that only one of a player's children can have. */
export class CoexistJson extends BaseStaticDataJson<CoexistRow> {
  static readonly FILE_NAME = 'Coexist';
  protected readonly topKey = 'Coexist';

  private _skillIds?: number[];

  getAllSkillIds(): readonly number[] {
    this._skillIds ??= Object.values(this.json).flatMap((row) => row.skill.split(',').map(Number));
    return this._skillIds;
  }
}
