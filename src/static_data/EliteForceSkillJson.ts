import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';

export interface EliteForceSlotRow {
  ident: number;
  /** The skill slot, 0 to 2, and the level that it is raised to. */
  pos: number;
  level: number;
  /** The training level that the force needs for it. */
  needLevel: number;
  /** The skill materials that it takes. */
  Reward: RewardRow[];
}

/** Conditions for opening and raising the skill slots of elite forces. */
export class EliteForceSkillJson extends BaseStaticDataJson<EliteForceSlotRow> {
  static readonly FILE_NAME = 'EliteForceSkill';
  protected readonly topKey = 'Skill';

  /** Slot to its rows by level. */
  readonly skillMap = new Map<number, Map<number, EliteForceSlotRow>>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      const levels = this.skillMap.get(row.pos) ?? new Map<number, EliteForceSlotRow>();
      this.skillMap.set(row.pos, levels.set(row.level, row));
    }
  }
}
