import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface SkillGrowthLevel {
  level: number;
  value1: number;
  value2: number;
}

/** Growth of a skill's effect: the steps at level 1 and at level 10. */
export interface SkillGrowth {
  effectId: number;
  Level: SkillGrowthLevel[];
}

export interface SkillUpgradeRow {
  skillId: number;
  /** The skill card that raises the skill. */
  type: number;
  toolTip: string;
  Effect: SkillGrowth[];
}

/** The skills that can be raised, and how they grow. */
export class SkillUpgradeJson extends BaseStaticDataJson<SkillUpgradeRow> {
  static readonly FILE_NAME = 'SkillUpgrade';
  protected readonly topKey = 'Skill';

  private readonly _skillUpgrade = new Map<number, SkillUpgradeRow>();

  init(): void {
    for (const row of Object.values(this.json)) {
      this._skillUpgrade.set(row.skillId, row);
    }
  }

  /** The row of a skill, by the skill's id. */
  override getItemById(skillId: number | string): SkillUpgradeRow | null {
    return this._skillUpgrade.get(Number(skillId)) ?? null;
  }

  canUpLevel(skillId: number): boolean {
    return this._skillUpgrade.has(skillId);
  }

  getSkillEffectById(row: SkillUpgradeRow, effectId: number): SkillGrowth | null {
    return row.Effect.find((effect) => effect.effectId === effectId) ?? null;
  }

  getSkillEffectLevel(effect: SkillGrowth, level: number): SkillGrowthLevel | null {
    return effect.Level.find((row) => row.level === level) ?? null;
  }
}
