import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import type { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';

/** What the server tells of a child each time. */
export class ChildRecord {
  /** Its place among the children, by which everything names it. */
  pos = 0;
  name = '';
  sex = CHILD_SEX_TYPE.FEMALE;
  characterId = 0;
  hobbyId = 0;
  /** The general who teaches it, 0 for nobody. */
  teacherId = 0;
  /** The stage of its life. */
  section = CHILD_SECTION.ZERO;
  /** Trainings of its whole time at school. */
  trainProgress = 0;
  /** Seconds until its birth; below 1 it is born. */
  birthTime = 0;

  leader = 0;
  strength = 0;
  intellect = 0;
  leaderInc = 0;
  strengthInc = 0;
  intellInc = 0;
  /** Soldiers that its awakening has brought. */
  awakeSoldierNum = 0;

  /** The general whom it becomes or has become, 0 while that is open. */
  generalId = 0;
  occId = 0;
  skillId = 0;
  /** Those before it has studied anew. */
  oldOccId = 0;
  oldSkill = 0;
  /** Its exclusive weapon, 0 for none. */
  weaponId = 0;
  rebuildSign = 0;

  private _lockTime = 0;
  private _lockedAt = 0;

  /** 0 when it is free, below 0 while it is locked for good, else the seconds until the lock ends. */
  get lockTime(): number {
    const passed = this._lockTime > 0 ? KeepAlive.instance.serverUTCTime - this._lockedAt : 0;
    return passed > 0 ? Math.max(0, Math.ceil(this._lockTime - passed)) : this._lockTime;
  }
  set lockTime(seconds: number) {
    this._lockTime = seconds;
    this._lockedAt = KeepAlive.instance.serverUTCTime;
  }

  read(child: GeneralSchoolChild): void {
    this.pos = child.pos;
    this.name = child.name;
    this.sex = child.sex;
    this.characterId = child.characterId;
    this.hobbyId = child.hobbyId;
    this.teacherId = child.teacherId;
    this.section = child.stage;
    this.trainProgress = child.trainNum;
    this.birthTime = child.birthTime;
    this.lockTime = child.lockTime;
    this.leader = child.leader;
    this.strength = child.attack;
    this.intellect = child.mentality;
    this.leaderInc = child.leaderIncrease;
    this.strengthInc = child.attackIncrease;
    this.intellInc = child.mentalityIncrease;
    this.awakeSoldierNum = child.awakeSoldierNums;
    this.generalId = child.generalId;
    this.occId = child.occupationId;
    this.skillId = child.skillId;
    this.oldOccId = child.oldOccupationId;
    this.oldSkill = child.oldSkillId;
    this.weaponId = child.weaponId;
    this.rebuildSign = child.rebuildSign;
  }
}
