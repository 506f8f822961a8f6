/*
 * Builds the seven children of a veteran account, each brought directly to its stage without any
 * requests. raiseFamily creates them in the order of the list and lets each one grow. The steps
 * build on one another: the eldest first governs a city, a governor first leaves school, and
 * leaving school begins with going there. A step therefore overwrites the stage that the one
 * before it has set, and their order must be kept.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SEX_TYPE as Sex, CHILD_SECTION as Stage } from '@/core/enum/ChildEnum';
import { AFFAIRS } from '@/rules/childCity';
import { makeVeteran } from '../general/generals';
import type { Player } from '../Player';
import { Awakening } from './Awakening';
import { bornWith } from './births';
import { Child } from './Child';
import { City } from './City';
import { looksFor } from './looks';
import { PurpleLine } from './PurpleLine';
import { serve } from './service';
import { learn, lessonOf, purpleSkills, weaponsFor } from './skills';
import { makeTalents, type Talents } from './talents';

/**
 * What a child is born with. A child without grow stays a newborn, and an empty name means that it
 * has none yet.
 */
interface Member {
  readonly name: string;
  readonly sex: Sex;
  readonly character: number;
  readonly hobby: number;
  /** Brings the child to its present stage. */
  readonly grow?: (player: Player, child: Child) => void;
}

const LEVEL = 120;
/** City achievements of the eldest child. */
const MEDALS = [101, 103, 108];
/**
 * Serves both as the number of trainings and as the number of times that the final lesson was
 * taken.
 */
const ALL_LESSONS = 60;

/** Children of a veteran account, the eldest first. */
const FAMILY: readonly Member[] = [
  { name: '云岸', sex: Sex.MALE, character: 3, hobby: 2, grow: leavePurpleLine },
  { name: '云舒', sex: Sex.FEMALE, character: 4, hobby: 3, grow: beginToAwake },
  { name: '云澜', sex: Sex.MALE, character: 2, hobby: 1, grow: govern },
  {
    name: '云舟',
    sex: Sex.MALE,
    character: 1,
    hobby: 7,
    // The stage is set after goToSchool, which would put it back to TWO.
    grow(player, child) {
      goToSchool(player, child, 21);
      child.stage = Stage.FOUR;
      child.life.talents.school = talents(80, 2.1);
      takeLessons(player, child, 9, 21);
    },
  },
  {
    name: '云霁',
    sex: Sex.FEMALE,
    character: 2,
    hobby: 4,
    grow(player, child) {
      goToSchool(player, child, 37);
      child.life.talents.school = talents(48, 1.3);
    },
  },
  {
    name: '云禾',
    sex: Sex.MALE,
    character: 3,
    hobby: 5,
    grow: (player, child) => goToSchool(player, child, 4),
  },
  { name: '', sex: Sex.FEMALE, character: 1, hobby: 8 },
];

/**
 * A child's number is the length of the list plus one, so each must be added before the next is
 * made. Starting from an empty list they get 1 to 7, the numbers that the tests rely on.
 */
export function raiseFamily(player: Player): void {
  for (const { name, sex, character, hobby, grow } of FAMILY) {
    const child = new Child(player.children.length + 1, sex, character, hobby, bornWith());
    child.name = name;
    player.children.push(child);
    grow?.(player, child);
  }
}

/** Equal values for all talents. */
const talents = (attribute: number, growth: number): Talents =>
  makeTalents((talent) => (talent.endsWith('Increase') ? growth : attribute));

/**
 * The player needs at least one general, as the first one becomes the teacher. The child gets the
 * first look for its sex that no child of the player has, or 0 if all are taken.
 */
function goToSchool({ generals, children }: Player, child: Child, trainings: number): void {
  child.stage = Stage.TWO;
  child.teacherId = generals[0].id;
  child.school.trainings = trainings;
  const isFree = (look: number) => !children.some((other) => other.look === look);
  child.look = looksFor(child.sex).find(isFree) ?? 0;
}

/**
 * Notes how often the lesson was taken and copies what it brings into the child's life. The lesson
 * must exist.
 */
function takeLessons(player: Player, { school, life }: Child, lesson: number, times: number): void {
  school.lessons.set(lesson, times);
  Object.assign(life, learn(player, lessonOf(lesson)!, times));
}

/**
 * Serving comes last, once the talents, the stage and the general are there.
 */
function leaveSchool(player: Player, child: Child, lesson: number): void {
  goToSchool(player, child, ALL_LESSONS);
  takeLessons(player, child, lesson, ALL_LESSONS);
  child.life.talents.school = talents(90, 2.4);
  child.stage = Stage.SIX;
  child.general = makeVeteran(child.generalId, LEVEL);
  serve(player, child);
}

/**
 * Stops in the middle of the awakening, so its talents come on top of those from school.
 */
function beginToAwake(player: Player, child: Child): void {
  leaveSchool(player, child, 7);
  child.begin('awakening', Stage.SEVEN, talents(25, 0.15));
  child.awakening = new Awakening();
  child.awakening.progress = 396;
}

/**
 * Completes the awakening with the skill that the child already has, then lets two quarters pass,
 * which leaves the city in its third. The city is returned so that the eldest can go on with it.
 */
function govern(player: Player, child: Child): City {
  leaveSchool(player, child, 4);
  child.begin('awakening', Stage.SEVEN, talents(60, 0.35));
  child.finishAwakening(child.life.skill);
  serve(player, child);
  child.begin('city', Stage.ELEVEN);
  const city = new City();
  city.take(4);
  for (const _quarter of [0, 1]) passQuarter(city);
  child.city = city;
  return city;
}

/**
 * Handles each affair once before the quarter ends.
 */
function passQuarter(city: City): void {
  for (const affair of AFFAIRS) city.govern(affair);
  city.nextQuarter();
}

/**
 * Carries on with the city from govern until it is over, then runs through the purple line. The
 * drills are set to their maximum, so a further one is refused. At least one purple skill must be
 * open to the player; the first is taken, with the first weapon that suits it.
 */
function leavePurpleLine(player: Player, child: Child): void {
  const city = govern(player, child);
  while (!city.isOver) passQuarter(city);
  child.finishCity(city, child.life.skill);
  for (const medal of MEDALS) child.achievements.add(medal);
  const [skill] = purpleSkills(player);
  child.purple = new PurpleLine();
  child.purple.drills = CommonConfig.MAX_PURPLE_TRAIN_TIMES;
  child.purple.skills.push(skill.skillId);
  child.life.talents.purple = talents(60, 0.6);
  child.finishPurpleLine(skill.skillId, weaponsFor(skill)[0]);
  serve(player, child);
}
