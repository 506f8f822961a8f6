import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** Point of a skill. */
export interface MajestySkillPointRow {
  ident: number;
  /** The lord's level that the point needs. */
  levelLimit?: number;
  costPoint: number;
  /** The battle skill that the point gives, for strategy skills. */
  gSkillId?: number;
}

export interface MajestySkillRow {
  ident: number;
  name: string;
  desc: string;
  icon: string;
  effectType: number;
  levelLimit: number;
  LvlSkill: KeyedRows<MajestySkillPointRow>;
}

interface MajestySkillTypeRow {
  /** A `MajestySkillTypeEnum`; the list holds the types in their order. */
  id: number;
  name: string;
  Skill: KeyedRows<MajestySkillRow>;
}

/** The skill tree of the lord. */
export class MajestySkill extends StaticDataInfo<{ SkillType: MajestySkillTypeRow[] }> {
  static readonly FILE_NAME = 'MajestySkill';

  getSkillTypeName(skillType: number): string {
    return this._data.SkillType.find((type) => type.id === skillType)?.name ?? '';
  }

  getMajestySkillInfoById(skillType: number, id: number): MajestySkillRow | undefined {
    return this._data.SkillType.filter((type) => type.id === skillType)
      .flatMap((type) => Object.values(type.Skill))
      .find((skill) => skill.ident === id);
  }

  /** Id of the battle effect for a lord's skill: the key of the strategy that gives it. */
  getMasterSkillEffectId(masterSkill: number): string {
    const strategies = this._data.SkillType[MajestySkillTypeEnum.STRATEGY - 1].Skill;
    const found = Object.entries(strategies).find(([, skill]) =>
      Object.values(skill.LvlSkill).some((point) => point.gSkillId === masterSkill),
    );
    return found ? found[0] : '1';
  }

  /** The lord's level that the first point of a strategy needs. */
  getStrategyMinLimitLevel(id: number): number {
    const skill = this.getMajestySkillInfoById(MajestySkillTypeEnum.STRATEGY, id);
    return (skill && rowOf(skill.LvlSkill, 1)?.levelLimit) || 0;
  }

  getStrategySkillInfoByPoint(
    skill: MajestySkillRow,
    point: number,
  ): MajestySkillPointRow | undefined {
    return Object.values(skill.LvlSkill).find((row) => row.ident === point);
  }

  getStrategySkillCount(skill: MajestySkillRow): number {
    return Object.keys(skill.LvlSkill).length;
  }
}
