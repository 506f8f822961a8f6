import { SKILL_MAX_LVLS, skillAt } from '@/rules/eliteForces';
import type { EliteForceRow } from './EliteForceJson';
import type { EliteForceSlotRow } from './EliteForceSkillJson';
import { picturePath } from './picturePath';
import type { SkillRow } from './SkillJson';
import { StaticData } from './StaticData';

/** The columns of each slot. */
const SLOTS = [
  { ids: 'skillId1', icon: 'skillIcon1' },
  { ids: 'skillId2', icon: 'skillIcon2' },
  { ids: 'skillId3', icon: 'skillIcon3' },
] as const;

/** A skill of an elite force as it is at one level, 0 when it has not been learned. */
export class CommandSkillData {
  readonly icon: string;
  readonly topLevel: number;
  /** Row of the skill; before it is learned that of its first level. */
  readonly skillJson: SkillRow | null;

  constructor(
    private readonly _force: EliteForceRow,
    readonly pos: number,
    readonly skillLvl: number,
  ) {
    const { ids, icon } = SLOTS[pos];
    this.topLevel = SKILL_MAX_LVLS[pos];
    this.icon = picturePath(_force[icon]);
    const id = skillAt(_force[ids], pos, skillLvl);
    this.skillJson = StaticData.instance.skill.getSkillById(id);
  }

  /** Condition of this level. */
  get skillOpenJson(): EliteForceSlotRow | undefined {
    return StaticData.instance.eliteForceSkill.skillMap.get(this.pos)?.get(this.skillLvl);
  }

  /** Whether it can rise no further. */
  get maxStatus(): boolean {
    return this.skillLvl >= this.topLevel;
  }

  /** Same skill at the next level; null at the highest. */
  get next(): CommandSkillData | null {
    const { _force: force, pos, skillLvl } = this;
    return this.maxStatus ? null : new CommandSkillData(force, pos, skillLvl + 1);
  }
}
