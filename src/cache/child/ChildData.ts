import { Account } from '@/cache/account/Account';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import type { REQUIREMENT_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { cityValue } from '@/rules/childDigs';
import { PURPLE_ATTRIBUTE, PURPLE_GROWTH, PURPLE_SOLDIERS } from '@/rules/purpleChild';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ChildPurpleData } from './ChildPurpleData';
import { ChildRecord } from './ChildRecord';

/** Bits of `rebuildSign`. */
const BE_AWAKE = 4;
const RE_AWAKE = 8;
const RED_OUT = 16;

/** How those look who do not know yet whom they will resemble. */
const DAUGHTER_HEAD = 'General/SJ004.png';
const SON_HEAD = 'General/SJ003.png';

/** What comes anew with every record. */
const TOLD = Object.keys(new ChildRecord());

/** One of the player's children. Screens hold this very object: new records are read into it. */
export class ChildData extends ChildRecord {
  /** The picture of its head. */
  headFile = '';
  /** Skills that its awakening has brought. */
  hasSkillIds: readonly number[] = [];

  // Its city

  /** How often it has been offered other cities. */
  refreshCityNum = 0;
  /** Those that it is offered, or the one that it governs. */
  cityList: readonly number[] = [];
  /** The city that it governs, 0 for none ... */
  selectedCityId = 0;
  /** ... and the same after its last quarter, until it is a red child. */
  governedCityId = 0;
  /** Its quarter there, counted from 0. */
  quarter = 0;
  /** What the affairs of the city were worth before it came. */
  baseCount = 0;
  /** The values of the city, by `REQUIREMENT_TYPE`. */
  readonly affairMap = new Map<number, number>();
  /** What has happened there, by incident; each id maps to itself. */
  readonly eventMap = new Map<number, number>();
  /** The achievements that it has brought home, in the same way. */
  readonly accomplishMap = new Map<number, number>();
  /** The skills that it has found there. */
  redSkills: number[] = [];

  /** Absent until the server has told of its purple line. */
  purpleData?: ChildPurpleData;

  /** Reads the server's record. Who becomes another general takes the place of the former one. */
  parseByMsg(child: GeneralSchoolChild): void {
    const { generalId } = this;
    if (generalId > 0 && child.generalId > 0 && child.generalId !== generalId) {
      Account.get().role.general.changeGeneral(generalId, child.generalId);
    }
    this.read(child);
    const general = StaticData.instance.general.getGeneralById(this.generalId);
    if (general) {
      this.headFile = picturePath(general.icon);
    } else if (this.section < CHILD_SECTION.FOUR || !this.headFile) {
      this.headFile = picturePath(this._isGirl ? DAUGHTER_HEAD : SON_HEAD);
    }
  }

  /** Takes over a newer record of the same child, and keeps what only its city and the purple line tell. */
  takeOver(record: ChildData): void {
    const { headFile } = record;
    const told = Object.entries(record).filter(([key]) => TOLD.includes(key));
    Object.assign(this, Object.fromEntries(told), { headFile });
  }

  // Who it is

  get sexName(): string {
    return getText(this._isGirl ? 'wifeandson.girl' : 'wifeandson.boy');
  }

  /** Such as "the second son". */
  get relateName(): string {
    return getText(`wifeandson.${this._isGirl ? 'daughter' : 'son'}${this.pos}`);
  }

  get characterName(): string {
    return StaticData.instance.types.getWomanTemperaTypeName(this.characterId);
  }

  /** How that shows. */
  get characterPlus(): string {
    return getText('child.character').split('\n')[this.characterId - 1] ?? '';
  }

  get hobbyName(): string {
    return StaticData.instance.types.getHobbyName(this.hobbyId);
  }

  /** That of the general whom it has become, 0 before. */
  get quality(): number {
    return StaticData.instance.general.getGeneralById(this.generalId)?.qualityType ?? 0;
  }

  get skillName(): string {
    return StaticData.instance.skill.getSkillNameById(this.skillId);
  }

  /** The series of its skill; absent without one. */
  get seriesType(): number | undefined {
    return Account.get().role.child.getSkillSeriesBySkillid(this.skillId);
  }

  /** What it has become, on demand with the soldiers that it leads. */
  getProfessionName(withSoldiers = false): string {
    const name = StaticData.instance.types.getOccupation(this.occId)?.name;
    const soldiers = withSoldiers ? this.getSoldierTypeDesc() : '';
    if (!name) {
      return getText('childskillitem.soldier0');
    }
    return soldiers ? `${name}(${soldiers})` : name;
  }

  getSoldierTypeDesc(): string {
    const { types, soldier } = StaticData.instance;
    const { soldierId1 = 0, soldierId2 = 0 } = types.getOccupation(this.occId) ?? {};
    if (!soldierId1 || !soldierId2) {
      return '';
    }
    return [soldierId1, soldierId2].map((id) => soldier.getSoldierById(id)?.name ?? '').join('、');
  }

  private get _isGirl(): boolean {
    return this.sex === CHILD_SEX_TYPE.FEMALE;
  }

  // What it has behind it

  /** It has awakened. */
  get beAwake(): boolean {
    return (this.rebuildSign & BE_AWAKE) !== 0;
  }

  /** It has awakened anew. */
  get reAwake(): boolean {
    return (this.rebuildSign & RE_AWAKE) !== 0;
  }

  /** It is a red child since an earlier city, and stays one. */
  get redOut(): boolean {
    return (this.rebuildSign & RED_OUT) !== 0;
  }

  // Its city

  getAffairVal(type: REQUIREMENT_TYPE): number {
    return cityValue(this.affairMap, type, this.baseCount);
  }

  /** Forgets the city. What it has achieved there stays. */
  resetRedChildData(): void {
    this.cityList = [];
    this.refreshCityNum = 0;
    this.selectedCityId = 0;
    this.governedCityId = 0;
    this.quarter = 0;
    this.baseCount = 0;
    this.redSkills = [];
    this.affairMap.clear();
    this.eventMap.clear();
  }

  // The purple line

  loadPurpleData(info: Answers['S_2_C_PURPLE_CHILD_POLITICS_INFO']): void {
    if (info.pos !== this.pos) {
      return;
    }
    const purple = this.purpleData ?? new ChildPurpleData();
    const { stage, weaponId, skillId: skillIds } = info;
    const told = Object.entries(info).filter(([key]) => key in purple);
    this.purpleData = Object.assign(purple, Object.fromEntries(told), { skillIds });
    this.section = stage;
    this.weaponId = weaponId;
  }

  /** It has begun the line and not left it yet. */
  get isPurpleState(): boolean {
    const drills = this.purpleData?.trainTotalNum ?? 0;
    return this.section === CHILD_SECTION.THIRTEEN && drills > 0;
  }

  get purpleCurLeader(): number {
    return this.purpleData?.leader ?? this.leader;
  }
  get purpleMaxLeader(): number {
    return (this.purpleData?.redLeader ?? this.leader) + PURPLE_ATTRIBUTE;
  }

  get purpleCurLeaderInc(): number {
    return this.purpleData?.leaderIncrease ?? this.leaderInc;
  }
  get purpleMaxLeaderInc(): number {
    return mostGrowth(this.purpleData?.redLeaderIncrease ?? this.leaderInc);
  }

  get purpleCurAttack(): number {
    return this.purpleData?.attack ?? this.strength;
  }
  get purpleMaxAttack(): number {
    return (this.purpleData?.redAttack ?? this.strength) + PURPLE_ATTRIBUTE;
  }

  get purpleCurAttackInc(): number {
    return this.purpleData?.attackIncrease ?? this.strengthInc;
  }
  get purpleMaxAttackInc(): number {
    return mostGrowth(this.purpleData?.redAttackIncrease ?? this.strengthInc);
  }

  get purpleCurMental(): number {
    return this.purpleData?.mentality ?? this.intellect;
  }
  get purpleMaxMental(): number {
    return (this.purpleData?.redMentality ?? this.intellect) + PURPLE_ATTRIBUTE;
  }

  get purpleCurMentalInc(): number {
    return this.purpleData?.mentalityIncrease ?? this.intellInc;
  }
  get purpleMaxMentalInc(): number {
    return mostGrowth(this.purpleData?.redMentalityIncrease ?? this.intellInc);
  }

  get purpleCurSolider(): number {
    return this.purpleData?.soldierNum ?? this.awakeSoldierNum;
  }
  get purpleMaxSolider(): number {
    return (this.purpleData?.redSoldierNum ?? this.awakeSoldierNum) + PURPLE_SOLDIERS;
  }
}

/** Sums of tenths are not quite tenths. */
const mostGrowth = (growth: number): number => Number((growth + PURPLE_GROWTH).toFixed(2));
