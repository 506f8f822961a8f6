import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { endOf, secondsUntil } from '../time';
import type { Awakening } from './Awakening';
import { City } from './City';
import type { PurpleLine } from './PurpleLine';
import { School } from './School';
import { noTalents, sumOf, type Talents } from './talents';

/** Places of education; a child that starts again at one loses what it has learnt there. */
export type Place = 'school' | 'awakening' | 'city' | 'purple';

/** Skills and values of a child. */
export interface Life {
  stage: CHILD_SECTION;
  readonly talents: Record<Place, Talents>;
  occupation: number;
  skill: number;
  soldiers: number;
  /** The exclusive weapon, 0 for none. */
  weapon: number;
  /** Quality of the child as a general. */
  quality: QUALITY_TYPE;
  /** Combined `SIGN` bits. */
  signs: number;
}

/** Permanent milestones of a child. */
export enum SIGN {
  AWAKE = 4,
  AWAKE_AGAIN = 8,
  RED = 16,
}

const FOR_EVER = -1;
/** Seconds from the player's request until a locked child is unlocked. */
const UNLOCKING = 3 * 86_400;

/** Child of the player. */
export class Child {
  name = '';
  teacherId = 0;
  /** Hero whose looks the child has as a general, see `looks.ts`; 0 before the choice. */
  look = 0;
  life: Life;
  /** State before the present re-education, to which the child can return. */
  former?: Life;

  school = new School();
  awakening?: Awakening;
  city?: City;
  purple?: PurpleLine;
  /** Achievements as governor of a city. */
  readonly achievements = new Set<number>();
  /** Great finds of its digs. */
  readonly finds = new Set<number>();

  /** The child's general, kept while it is back at school. */
  general?: GeneralInfo;
  /** End of the unlocking in milliseconds since 1970; below 0 while locked. */
  private _lockedUntil = 0;

  constructor(
    readonly pos: number,
    readonly sex: number,
    readonly characterId: number,
    readonly hobbyId: number,
    born: Talents,
  ) {
    this.life = beginLife(born);
  }

  get stage(): CHILD_SECTION {
    return this.life.stage;
  }
  set stage(stage: CHILD_SECTION) {
    this.life.stage = stage;
  }

  get talents(): Talents {
    return this._withAchievements(Object.values(this.life.talents));
  }

  /** Talents before the purple line. */
  get redTalents(): Talents {
    const { school, awakening, city } = this.life.talents;
    return this._withAchievements([school, awakening, city]);
  }

  /** Talents before the present re-education. */
  get formerTalents(): Talents {
    return this._withAchievements(Object.values((this.former ?? this.life).talents));
  }

  /** Adds the permanent talents from the achievements. */
  private _withAchievements(talents: Talents[]): Talents {
    return sumOf([...talents, ...[...this.achievements].map(City.talentsOfAchievement)]);
  }

  /** Soldiers in addition to those of the general's table row. */
  get soldiers(): number {
    const { stage, soldiers } = this.life;
    const drilled = stage === CHILD_SECTION.FOURTEEN ? this.purple?.soldiers : 0;
    return soldiers + (drilled ?? 0);
  }

  /** Table row of the general; 0 before the looks are chosen. */
  get generalId(): number {
    return this.look && this.look + this.life.quality;
  }

  has(sign: SIGN): boolean {
    return (this.life.signs & sign) !== 0;
  }

  // Re-education

  /** Restarts the education; name, looks and achievements stay. */
  goBackToSchool(born: Talents): void {
    if (this.stage >= CHILD_SECTION.SIX) this.former = structuredClone(this.life);
    this.life = { ...beginLife(born), stage: CHILD_SECTION.TWO };
    this.school = new School();
  }

  /** Ends school: as a new general, or with the state before the re-education. */
  leaveSchool(asBefore: boolean): void {
    const { former, school } = this;
    if (asBefore && former) {
      this.giveUp();
    } else {
      this.stage = school.returnsTo ?? CHILD_SECTION.SIX;
      if (!school.returnsTo) this.purple = undefined;
    }
  }

  /**
   * Restarts the education at one place; until it ends, the child can return to its former state.
   */
  begin(place: Place, stage: CHILD_SECTION, talents = noTalents()): void {
    this.former = structuredClone(this.life);
    this.life.talents[place] = talents;
    this.life.stage = stage;
  }

  giveUp(): void {
    this.life = structuredClone(this.former ?? this.life);
  }

  /** Returns the child to the state before the purple line, except for its finds. */
  leavePurpleLine(canHave = (_skill: number): boolean => true): void {
    const { life, purple } = this;
    if (life.stage === CHILD_SECTION.FOURTEEN && purple && canHave(purple.redSkill)) {
      life.skill = purple.redSkill;
    }
    if (purple) purple.drills = 0;
    life.talents.purple = noTalents();
    life.weapon = 0;
    life.quality = Math.min(life.quality, QUALITY_TYPE.QUALITY_5);
    life.stage = CHILD_SECTION.TWELVE;
  }

  // Graduation

  /**
   * Ends the awakening with one skill. A child that has already governed a city skips that stage.
   */
  finishAwakening(skill: number): void {
    const { life } = this;
    life.skill = skill;
    life.signs |= this.has(SIGN.AWAKE) ? SIGN.AWAKE_AGAIN : SIGN.AWAKE;
    life.stage = this.has(SIGN.RED) ? CHILD_SECTION.TWELVE : CHILD_SECTION.NINE;
    life.quality = Math.max(life.quality, QUALITY_TYPE.QUALITY_4);
    this.awakening = undefined;
  }

  /** Ends the time as governor: the child keeps the city's lessons and achievements. */
  finishCity(city: City, skill: number): void {
    const { life, achievements } = this;
    life.talents.city = city.lessons;
    life.skill = skill;
    life.signs |= SIGN.RED;
    life.stage = CHILD_SECTION.TWELVE;
    life.quality = Math.max(life.quality, QUALITY_TYPE.QUALITY_5);
    for (const id of city.achieved) achievements.add(id);
    this.city = undefined;
  }

  /** Ends the purple line with a skill and a weapon. */
  finishPurpleLine(skill: number, weapon: number): void {
    const quality = QUALITY_TYPE.QUALITY_6;
    if (this.purple) this.purple.redSkill = this.life.skill;
    Object.assign(this.life, { skill, weapon, quality, stage: CHILD_SECTION.FOURTEEN });
  }

  // Lock

  /** 0 if unlocked, below 0 if locked, otherwise the seconds until it is unlocked. */
  get lockTime(): number {
    return this._lockedUntil < 0 ? FOR_EVER : secondsUntil(this._lockedUntil);
  }

  /** Locks the child, or starts unlocking a locked one. */
  toggleLock(): void {
    this._lockedUntil = this.lockTime < 0 ? endOf(UNLOCKING) : FOR_EVER;
  }
}

const beginLife = (born: Talents): Life => ({
  stage: CHILD_SECTION.ZERO,
  talents: { school: born, awakening: noTalents(), city: noTalents(), purple: noTalents() },
  occupation: 0,
  skill: 0,
  soldiers: 0,
  weapon: 0,
  quality: QUALITY_TYPE.QUALITY_3,
  signs: 0,
});
