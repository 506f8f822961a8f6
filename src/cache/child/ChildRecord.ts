import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import type { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';

/** Fields that the server sends in every record of a child. */
export class ChildRecord {
  /** Number that identifies the child. */
  pos = 0;
  name = '';
  sex = CHILD_SEX_TYPE.FEMALE;
  characterId = 0;
  hobbyId = 0;
  /** General who teaches the child; 0 for none. */
  teacherId = 0;
  /** The stage of its life. */
  section = CHILD_SECTION.ZERO;
  /** Number of trainings at school. */
  trainProgress = 0;
  /** Seconds until the birth; below 1 for a born child. */
  birthTime = 0;

  leader = 0;
  strength = 0;
  intellect = 0;
  leaderInc = 0;
  strengthInc = 0;
  intellInc = 0;
  /** Soldiers gained in the awakening. */
  awakeSoldierNum = 0;

  /** Table row of the child's general; 0 before the looks are chosen. */
  generalId = 0;
  occId = 0;
  skillId = 0;
  /** Values before the last re-education. */
  oldOccId = 0;
  oldSkill = 0;
  /** Id of the exclusive weapon; 0 for none. */
  weaponId = 0;
  rebuildSign = 0;

  private _lockTime = 0;
  private _lockedAt = 0;

  /** 0 if unlocked, below 0 if locked, otherwise the seconds until it is unlocked. */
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
