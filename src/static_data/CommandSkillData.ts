import type { EliteForceRow } from './EliteForceJson';
import { picturePath } from './picturePath';
import type { SkillRow } from './SkillJson';
import { StaticData } from './StaticData';
import { toInt } from './toInt';

/** The columns of each slot, and its top level: that of the last skill in the list. */
const SLOTS = [
  { ids: 'skillId1', icon: 'skillIcon1', top: 5 },
  { ids: 'skillId2', icon: 'skillIcon2', top: 4 },
  { ids: 'skillId3', icon: 'skillIcon3', top: 4 },
] as const;

/** A skill of an elite force as it is at one level, 0 when it has not been learned. */
export class CommandSkillData {
  readonly icon: string;
  /** What has not been learned shows what it will be. */
  readonly skillJson: SkillRow | null;

  constructor(
    private readonly _force: EliteForceRow,
    readonly pos: number,
    readonly skillLvl: number,
  ) {
    const { ids, icon, top } = SLOTS[pos];
    const skills = _force[ids].split('|');
    const index = skills.length - 1 - top + skillLvl;
    this.icon = picturePath(_force[icon]);
    this.skillJson = StaticData.instance.skill.getSkillById(toInt(skills[Math.max(0, index)]));
  }

  /** The same skill a level higher, nothing at the top. */
  get next(): CommandSkillData | null {
    const { _force: force, pos, skillLvl } = this;
    return skillLvl < SLOTS[pos].top ? new CommandSkillData(force, pos, skillLvl + 1) : null;
  }
}
