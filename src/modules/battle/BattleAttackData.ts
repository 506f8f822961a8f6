import {
  BattleAtkTypeEnum,
  BattleFullEnum,
  BattleSkillExtraEnum,
  type BattleSkillIconEnum,
} from '@/core/enum/BattleEnum';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { effectNameOf } from './effects';

/** Animation that belongs to a skill. */
export class BattleEffectVo {
  /** -1: the skill has no such effect. */
  readonly skill_frame_num: number;
  /** `FULL` for an effect that covers the whole field. */
  readonly is_full: BattleFullEnum | 0;

  /** @param skill_name the effect's asset, "" for none */
  constructor(readonly skill_name: string) {
    this.skill_frame_num = skill_name ? 1 : -1;
    this.is_full = skill_name.includes(BattleSkillExtraEnum.FULL) ? BattleFullEnum.FULL : 0;
  }
}

/** The attack that the battle shows right now. */
export class BattleAttackData {
  private _skillId = 0;
  private _skillInfo: SkillRow | null = null;

  get skillId(): number {
    return this._skillId;
  }

  /** Row of the used skill; null for common attacks and unknown skills. */
  get skillInfo(): SkillRow | null {
    return this._skillInfo;
  }

  get type(): BattleAtkTypeEnum {
    return this._skillInfo?.type ?? BattleAtkTypeEnum.COMMON;
  }

  setSkill(skillId: number): void {
    this._skillId = skillId;
    this._skillInfo = skillId > 0 ? StaticData.instance.skill.getSkillById(skillId) : null;
  }

  getBattleEffectVo(kind: BattleSkillIconEnum): BattleEffectVo | null {
    const name = effectNameOf(this._skillInfo?.[kind]);
    return name ? new BattleEffectVo(name) : null;
  }

  clear(): void {
    this.setSkill(0);
  }
}
