/*
 * Builds and sends the messages about a child at school. recordOf turns a child into the record
 * for the client, tellChild sends it and adds the projects while the child is at school, and
 * refuse answers a rejected request. The two counter names are exported so that the handlers raise
 * the same counters that tellProjects reports.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import type { Child } from './Child';

type Send = PracticeLink['send'];

/** Name of the daily counter for trainings, followed by the child's number. */
export const TRAININGS = 'trainings of child';
/**
 * Daily counter for exchanges of projects, also followed by the child's number.
 */
export const PROJECTS = 'projects of child';

/**
 * A child without a former life is sent with 0 as its old occupation and skill.
 */
export function recordOf(child: Child): GeneralSchoolChild {
  const { life, former, school } = child;
  return Object.assign(new GeneralSchoolChild(), child.talents, {
    pos: child.pos,
    name: child.name,
    sex: child.sex,
    characterId: child.characterId,
    hobbyId: child.hobbyId,
    teacherId: child.teacherId,
    trainNum: school.trainings,
    stage: life.stage,
    generalId: child.generalId,
    occupationId: life.occupation,
    skillId: life.skill,
    oldOccupationId: former?.occupation ?? 0,
    oldSkillId: former?.skill ?? 0,
    lockTime: child.lockTime,
    awakeSoldierNums: life.soldiers,
    weaponId: life.weapon,
    rebuildSign: life.signs,
  });
}

/**
 * Sends a child's record; a child at school also gets its projects, which the client never
 * requests.
 */
export function tellChild(player: Player, child: Child, send: Send): void {
  send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child: recordOf(child) });
  if (isAtSchool(child)) tellProjects(player, child, send);
}

/**
 * Both ends count, and the test relies on the order of the stage numbers.
 */
export const isAtSchool = ({ stage }: Child): boolean =>
  stage >= CHILD_SECTION.TWO && stage <= CHILD_SECTION.FOUR;

/**
 * teachNum is what remains of BASE_TRAIN_NUM today, held at 0 once the trainings go beyond it.
 */
export function tellProjects({ today }: Player, child: Child, send: Send): void {
  const { pos, teacherId, school } = child;
  const trainings = today.get(TRAININGS + pos);
  send(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, {
    teacherId,
    refreshNum: today.get(PROJECTS + pos),
    teachNum: Math.max(0, CommonConfig.BASE_TRAIN_NUM - trainings),
    tainNum: trainings,
    pos,
    useGodBless: Number(school.isBlessed),
    count: school.projects.length,
    projects: school.projects,
  });
}

/** Answer to a request that cannot be granted. */
export const refuse = ({ pos }: Child, send: Send): void =>
  send(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP, { pos });
