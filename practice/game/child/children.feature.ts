/*
 * Answers the client's requests about a player's children outside the special stages: the list
 * with a pending birth, names, looks, teachers, locks and a preview of skills. Some requests that
 * read also move a child on. The list delivers a child that is due, and the info request starts
 * the lessons in skills at stage THREE. Naming a child opens its time at school, during which
 * looks and teachers can be chosen.
 */
import { limits } from '@/config/settings';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { textLength } from '@/network/text';
import { PRICE_OF_TEACHER } from '@/rules/childStudy';
import { isName } from '@/rules/names';
import { feature } from '../feature';
import { secondsSince } from '../time';
import { bear } from './births';
import type { Child } from './Child';
import { raiseFamily } from './family';
import { lookOf, looksFor } from './looks';
import { nameFor } from './names';
import { prospects } from './skills';
import { isAtSchool, recordOf, refuse, tellChild, tellProjects } from './tell';

/**
 * Fills the places of the preview that have no occupation.
 */
const NO_CALLING = -1;
const CALLINGS_SHOWN = 4;

/** Children of the player: names, looks, teachers and locks. */
export default feature((player, { on, send, pay }) => {
  const { children } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  // Runs as the feature is set up, before any request is handled.
  if (player.isVeteran) raiseFamily(player);

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, () => {
    // Makes sure that a child whose time has come is in the list even if the timer of the
    // pregnancy has not run yet. Bearing clears birthAt, so the two cannot create the same child
    // twice.
    bear(player);
    const childs = children.map(recordOf);
    if (player.birthAt > 0) {
      // The birth lies ahead, so the seconds since it are negative and the sign is turned.
      // Rounding up keeps a remainder such as 0.4 seconds from being shown as 0.
      const birthTime = Math.ceil(-secondsSince(player.birthAt));
      // The unborn child takes the position after the last one, the same that bear will give it.
      childs.push(Object.assign(new GeneralSchoolChild(), { pos: children.length + 1, birthTime }));
    }
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs });
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    // The change comes before the answer, so the client sees the new stage at once.
    if (child.stage === Section.THREE) beginSkills(child);
    tellChild(player, child, send);
    // A newborn child is announced only once.
    if (child.stage === Section.ZERO) child.stage = Section.ONE;
  });

  // Names

  const isFree = (name: string) =>
    isName(name) &&
    textLength(name) <= limits.MAX_ACCOUNT_NAME_LEN &&
    !children.some((child) => child.name === name);
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_NAME, ({ pos }) => {
    const child = find(pos);
    if (child) {
      // A suggestion only; the child is named when the client sends a create request.
      const name = nameFor(child.sex, children);
      send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME, { pos, name });
    }
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, ({ pos, name }) => {
    const child = find(pos);
    // First naming is for stages ZERO and ONE and moves the child to TWO. Renaming demands a later
    // stage, so exactly one of the two requests fits at a time.
    const isNamed = child && child.stage <= Section.ONE && isFree(name);
    if (isNamed) Object.assign(child, { name, stage: Section.TWO });
    const ret = isNamed ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, { ret, pos, name });
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_RENAME, ({ pos, name }) => {
    const child = find(pos);
    const isNamed = child && child.stage > Section.ONE && isFree(name);
    if (isNamed) {
      child.name = name;
      // The general carries a name of its own, which would otherwise keep the old one.
      if (child.general) child.general.name = name;
    }
    const ret = isNamed ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, { ret, pos });
  });

  // Looks, teacher and lock

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, ({ pos, ident }) => {
    const child = find(pos);
    if (!child) return;
    // A look must suit the child's sex and be unused by its siblings. The child itself is left out
    // of that comparison, so it may choose its present look again.
    const look = lookOf(ident);
    const isThere =
      looksFor(child.sex).includes(look) &&
      !children.some((other) => other !== child && other.look === look);
    // Looks can be changed from TWO to FIVE, before the awakening becomes possible at SIX.
    if (!isThere || child.stage < Section.TWO || child.stage > Section.FIVE) {
      refuse(child, send);
      return;
    }
    child.look = look;
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, { pos, stage: child.stage, ident });
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, ({ pos, teacherId }) => {
    const child = find(pos);
    if (!child) return;
    // A general who is one of the player's own children cannot teach.
    const isGrown = children.some(({ general }) => general?.id === teacherId);
    const isThere = player.generals.some(({ id }) => id === teacherId) && !isGrown;
    // The first teacher costs nothing, as teacherId is still 0, and neither does naming the
    // present one again. Only a change is paid for.
    const isNew = child.teacherId > 0 && child.teacherId !== teacherId;
    const price = { costType: Kind.GOLD, value: PRICE_OF_TEACHER };
    if (!isAtSchool(child) || !isThere || (isNew && !pay(price))) {
      refuse(child, send);
      return;
    }
    child.teacherId = teacherId;
    tellProjects(player, child, send);
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_BIND, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    child.toggleLock();
    tellChild(player, child, send);
  });

  // Former state, and possible skills

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_OLD_INFO, ({ pos }) => {
    const child = find(pos);
    if (child) {
      const { formerTalents } = child;
      send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_OLD_INFO, { pos, ...formerTalents });
    }
  });
  on(Protocol.C_2_S_REDCHILD_PREVIEW, ({ pos }) => {
    // The lesson taken most often steers the preview. Before the first lesson, or for an unknown
    // position, it is undefined and prospects is asked without one.
    const [lesson] = find(pos)?.school.favourite ?? [];
    const { skills, occupations } = prospects(player, lesson);
    // Brings the list to exactly four places: occupations 2 and 5 are sent as 2, 5, -1, -1, and a
    // fifth would be cut off.
    const places = Array.from({ length: CALLINGS_SHOWN }, (_, place) => occupations[place]);
    send(Protocol.S_2_C_RED_CHILD_PREVIEW_RETURN, {
      pos,
      occupationId: places.map((occupation) => occupation ?? NO_CALLING),
      skillId: skills,
    });
  });
});

/** Moves a child from attributes to skills, unless only the attributes were learnt anew. */
function beginSkills(child: Child): void {
  // With a stage to return to, a child at THREE came from the re-education of attributes, so it
  // skips FOUR, where learning skills anew begins, and goes straight to FIVE.
  child.stage = child.school.returnsTo ? Section.FIVE : Section.FOUR;
  // The count applies to the present subject, so trainings in attributes must not use up those in
  // skills.
  child.school.trainings = 0;
}
