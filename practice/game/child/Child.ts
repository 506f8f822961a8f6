import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { endOf, secondsUntil } from '../time';
import type { Awakening } from './Awakening';
import { City } from './City';
import type { PurpleLine } from './PurpleLine';
import { School } from './School';
import { noTalents, sumOf, type Talents } from './talents';

/** What it has learnt at one place is lost when it begins there anew. */
export type Place = 'school' | 'awakening' | 'city' | 'purple';

/** What a child has become so far. */
export interface Life {
  stage: CHILD_SECTION;
  readonly talents: Record<Place, Talents>;
  occupation: number;
  skill: number;
  soldiers: number;
  /** The exclusive weapon, 0 for none. */
  weapon: number;
  /** Of the general that it is or will be. */
  quality: QUALITY_TYPE;
  /** `SIGN`s. */
  signs: number;
}

/** What a child has behind it for good. */
export enum SIGN {
  AWAKE = 4,
  AWAKE_AGAIN = 8,
  RED = 16,
}

const FOR_EVER = -1;
/** Seconds until a child that is to be unlocked is free. */
const UNLOCKING = 3 * 86_400;

/** One of the player's children. */
export class Child {
  name = '';
  teacherId = 0;
  /** Whom it will resemble, see `looks.ts`; 0 while that is open. */
  look = 0;
  life: Life;
  /** As it was before it began to learn anew. */
  former?: Life;

  school = new School();
  awakening?: Awakening;
  city?: City;
  purple?: PurpleLine;
  /** What it has achieved in its cities ... */
  readonly achievements = new Set<number>();
  /** ... and its great finds. */
  readonly finds = new Set<number>();

  /** The general that it is, or was before it went back to school. */
  general?: GeneralInfo;
  /** In milliseconds since 1970, or below 0. */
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
    return this._withHonours(Object.values(this.life.talents));
  }

  /** Those with which it has come to the purple line ... */
  get redTalents(): Talents {
    const { school, awakening, city } = this.life.talents;
    return this._withHonours([school, awakening, city]);
  }

  /** ... and those that it had before it began to learn anew. */
  get formerTalents(): Talents {
    return this._withHonours(Object.values((this.former ?? this.life).talents));
  }

  /** What it has achieved in its cities is its own for good. */
  private _withHonours(talents: Talents[]): Talents {
    return sumOf([...talents, ...[...this.achievements].map(City.honourOf)]);
  }

  /** Those that it leads beyond what its row says. */
  get soldiers(): number {
    const { stage, soldiers } = this.life;
    const drilled = stage === CHILD_SECTION.FOURTEEN ? this.purple?.soldiers : 0;
    return soldiers + (drilled ?? 0);
  }

  /** The row of the general that it is or will be, 0 while it resembles nobody. */
  get generalId(): number {
    return this.look && this.look + this.life.quality;
  }

  has(sign: SIGN): boolean {
    return (this.life.signs & sign) !== 0;
  }

  // Learning anew

  /** Forgets all that it has learnt, but not who it is. */
  goBackToSchool(born: Talents): void {
    if (this.stage >= CHILD_SECTION.SIX) this.former = structuredClone(this.life);
    this.life = { ...beginLife(born), stage: CHILD_SECTION.TWO };
    this.school = new School();
  }

  /** Goes on as a general: with what it has learnt now, or as the one that it was before. */
  leaveSchool(asBefore: boolean): void {
    const { former, school } = this;
    if (asBefore && former) {
      this.giveUp();
    } else {
      this.stage = school.returnsTo ?? CHILD_SECTION.SIX;
      if (!school.returnsTo) this.purple = undefined;
    }
  }

  /** Begins at a place from nothing; until it has done with it, it can go back to what it was. */
  begin(place: Place, stage: CHILD_SECTION, talents = noTalents()): void {
    this.former = structuredClone(this.life);
    this.life.talents[place] = talents;
    this.life.stage = stage;
  }

  giveUp(): void {
    this.life = structuredClone(this.former ?? this.life);
  }

  /** It is a red child again, as if it had never been drilled. What it has dug out stays its own. */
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

  // What it becomes

  /** Awake it keeps one skill. Who has been in a city before needs no other one. */
  awake(skill: number): void {
    const { life } = this;
    life.skill = skill;
    life.signs |= this.has(SIGN.AWAKE) ? SIGN.AWAKE_AGAIN : SIGN.AWAKE;
    life.stage = this.has(SIGN.RED) ? CHILD_SECTION.TWELVE : CHILD_SECTION.NINE;
    life.quality = Math.max(life.quality, QUALITY_TYPE.QUALITY_4);
    this.awakening = undefined;
  }

  /** What it has learnt in its city is its own from now on. */
  comeHome(city: City, skill: number): void {
    const { life, achievements } = this;
    life.talents.city = city.lessons;
    life.skill = skill;
    life.signs |= SIGN.RED;
    life.stage = CHILD_SECTION.TWELVE;
    life.quality = Math.max(life.quality, QUALITY_TYPE.QUALITY_5);
    for (const id of city.achieved) achievements.add(id);
    this.city = undefined;
  }

  /** It leaves the purple line with a skill and a weapon of its own. */
  takeArms(skill: number, weapon: number): void {
    const quality = QUALITY_TYPE.QUALITY_6;
    Object.assign(this.life, { skill, weapon, quality, stage: CHILD_SECTION.FOURTEEN });
  }

  // Its lock

  /** 0 free, below 0 locked, else the seconds until it is free. */
  get lockTime(): number {
    return this._lockedUntil < 0 ? FOR_EVER : secondsUntil(this._lockedUntil);
  }

  /** Locks a child that is free or about to be; one that is locked will be free after a while. */
  turnKey(): void {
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
