import { BaseStaticDataJson } from './BaseStaticDataJson';
import { handedIn } from './handedIn';

export interface ChildAwakeSkillRow {
  ident: number;
  countryId: number;
  skillId: number;
  seriesId: number;
  /** The price in gold, 0 for free. */
  cost: number;
}

/** The skills that an awakening offers. */
export class ChildAwakeSkillJson extends BaseStaticDataJson<ChildAwakeSkillRow> {
  static readonly FILE_NAME = 'ChildAwakeSkill';
  protected readonly topKey = 'Skill';

  /** The row of the player's own country. */
  getSkillById(skillId: number): ChildAwakeSkillRow | null {
    const { countryId } = handedIn.player();
    const isWanted = (row: ChildAwakeSkillRow) =>
      row.countryId === countryId && row.skillId === skillId;
    return Object.values(this.json).find(isWanted) ?? null;
  }
}
