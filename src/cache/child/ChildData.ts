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

/** Default pictures of children whose looks are not chosen yet. */
const DAUGHTER_HEAD = 'General/SJ004.png';
const SON_HEAD = 'General/SJ003.png';

/** Fields that every record of the server replaces. */
const TOLD = Object.keys(new ChildRecord());

/** A child of the player. Screens hold this very object, so new records are copied into it. */
export class ChildData extends ChildRecord {
  /** Path of the head's picture. */
  headFile = '';
  /** Stage at which the school last decided on the child's looks, whether or not it took them. */
  lookStage = CHILD_SECTION.ZERO;
  /** Skills found in the awakening. */
  hasSkillIds: readonly number[] = [];

  // City

  /** Number of times that other cities were offered. */
  refreshCityNum = 0;
  /** Offered cities, or the governed one. */
  cityList: readonly number[] = [];
  /** City that the child governs; 0 for none. */
  selectedCityId = 0;
  /** City of the last quarter, until the child has chosen its skill. */
  governedCityId = 0;
  /** Index of the present quarter. */
  quarter = 0;
  /** Values of the affairs before the child came. */
  baseCount = 0;
  /** Values of the affairs, by `REQUIREMENT_TYPE`. */
  readonly affairMap = new Map<number, number>();
  /** Incidents that have happened; each id maps to itself. */
  readonly eventMap = new Map<number, number>();
  /** Achievements; each id maps to itself. */
  readonly accomplishMap = new Map<number, number>();
  /** Skills found in the city. */
  redSkills: number[] = [];

  /** State on the purple line; undefined until the server has sent it. */
  purpleData?: ChildPurpleData;

  /** Reads a record of the server. A new general replaces the former one. */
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

  /** Copies a newer record of this child, but keeps the data of its city and the purple line. */
  takeOver(record: ChildData): void {
    const { headFile } = record;
    const told = Object.entries(record).filter(([key]) => TOLD.includes(key));
    Object.assign(this, Object.fromEntries(told), { headFile });
  }

  // Identity

  get sexName(): string {
    return getText(this._isGirl ? 'wifeandson.girl' : 'wifeandson.boy');
  }

  /** Relation to the player, such as "the second son". */
  get relateName(): string {
    return getText(`wifeandson.${this._isGirl ? 'daughter' : 'son'}${this.pos}`);
  }

  get characterName(): string {
    return StaticData.instance.types.getWomanTemperaTypeName(this.characterId);
  }

  /** Effect of the child's character. */
  get characterPlus(): string {
    return getText('child.character').split('\n')[this.characterId - 1] ?? '';
  }

  get hobbyName(): string {
    return StaticData.instance.types.getHobbyName(this.hobbyId);
  }

  /** Quality of the child's general; 0 without one. */
  get quality(): number {
    return StaticData.instance.general.getGeneralById(this.generalId)?.qualityType ?? 0;
  }

  get skillName(): string {
    return StaticData.instance.skill.getSkillNameById(this.skillId);
  }

  /** Series of the child's skill; undefined without one. */
  get seriesType(): number | undefined {
    return Account.get().role.child.getSkillSeriesBySkillid(this.skillId);
  }

  /** Name of the child's profession, optionally with its soldiers. */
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

  // Milestones

  /** Whether the child has awakened. */
  get beAwake(): boolean {
    return (this.rebuildSign & BE_AWAKE) !== 0;
  }

  /** Whether it has awakened a second time. */
  get reAwake(): boolean {
    return (this.rebuildSign & RE_AWAKE) !== 0;
  }

  /** Whether it has governed a city before, which makes it a red child for good. */
  get redOut(): boolean {
    return (this.rebuildSign & RED_OUT) !== 0;
  }

  // City

  getAffairVal(type: REQUIREMENT_TYPE): number {
    return cityValue(this.affairMap, type, this.baseCount);
  }

  /** Clears the data of the city, except for the achievements. */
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

  /** Whether the child is on the purple line at present. */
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

/** Growth limit, rounded to hundredths against floating-point errors. */
const mostGrowth = (growth: number): number => Number((growth + PURPLE_GROWTH).toFixed(2));
