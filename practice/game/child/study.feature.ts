/*
 * Runs a child's school up to the day it becomes a general. In stage TWO each training tries one
 * of the offered projects to raise a talent; in stage FOUR lessons of one series decide skill and
 * occupation; in FIVE the child leaves and serve makes it a general. Two counts run side by side:
 * school.trainings moves the child to the next stage, while the daily counter in today sets the
 * price. Handlers ignore an unknown child and test their other conditions before payment.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_STUDY_CHOICE as Choice, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import {
  DISCOUNT_TYPE as Discount,
  EFFECT_TYPE as Effect,
  GOLD_PAY_TYPE,
  REWARD_GOODS_TYPE as Kind,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_PROJECTS, priceOfTraining } from '@/rules/childStudy';
import { HobbyJson, type HobbyRow } from '@/static_data/HobbyJson';
import { feature } from '../feature';
import { skillShareOf } from '../main_city/cityFigures';
import type { Player } from '../Player';
import { table, typeValue } from '../table';
import type { Child } from './Child';
import { looksFor } from './looks';
import { doingOf } from './School';
import { serve, tellService } from './service';
import { learn, lessonOf } from './skills';
import type { Talent } from './talents';
import { PROJECTS, recordOf, refuse, TRAININGS, tellChild, tellProjects } from './tell';

const projects = table(HobbyJson);
const { CHILD_TRAIN_RANK1: TRAININGS_OF_STAGE } = CommonConfig;

/** Probability of success, by the project's grade from 1. */
const CHANCES = [0, 0.75, 0.65, 0.55];
/** Additional probability for a favourite activity, and for each grade of the teacher. */
const CHANCE_OF_LIKING = 0.15;
const CHANCE_OF_QUALITY = 0.02;
/** Gain of a training by the project's grade, and the limit of what school can teach. */
const POINTS = { gains: [0, 1.5, 2.5, 4], most: 110 };
const GROWTH = { gains: [0, 0.06, 0.1, 0.16], most: 3 };
/**
 * The talent that an effect raises, with its gains by grade and its limit. teach reads this
 * without a check, so the effectType of each project needs an entry.
 */
const TAUGHT: Readonly<Record<number, [talent: Talent, teaching: typeof POINTS]>> = {
  [Effect.LEADER]: ['leader', POINTS],
  [Effect.ATTACK]: ['attack', POINTS],
  [Effect.MENTAL]: ['mentality', POINTS],
  [Effect.LEADER_GROWTH_RATE]: ['leaderIncrease', GROWTH],
  [Effect.ATTACK_GROWTH_RATE]: ['attackIncrease', GROWTH],
  [Effect.MENTAL_GROWTH_RATE]: ['mentalityIncrease', GROWTH],
};

/** Favourite activities, by the child's hobby. */
const LIKES: Readonly<Record<number, readonly number[]>> = {
  1: [2, 5, 8],
  2: [3, 6],
  3: [1, 4],
  4: [10, 11],
  5: [7, 12],
  6: [1, 7],
  7: [9, 12],
  8: [4, 6],
};

/** School: children learn attributes first, then a skill. */
export default feature((player, { on, send, pay }) => {
  const { children, today } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  const payGold = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });
  const trainingsOf = ({ pos }: Child) => today.get(TRAININGS + pos);
  /** Whether a child can train at this stage, which needs a teacher. */
  const mayLearn = (child: Child, stage: Section) => child.stage === stage && child.teacherId > 0;

  on(Protocol.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS, ({ pos, bUse }) => {
    const child = find(pos);
    if (!child) return;
    // Only a flag: the gold is taken with each project training while it is set.
    child.school.isBlessed = bUse === 1;
    tellProjects(player, child, send);
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const price = Math.floor(PRICE_OF_PROJECTS * player.discountOn(Discount.CHILD_AWAKE_REFRESH));
    // The first exchange of a day is free, as the counter is raised only after this check.
    if (child.stage !== Section.TWO || !payGold(today.get(PROJECTS + pos) > 0 ? price : 0)) {
      refuse(child, send);
      return;
    }
    today.add(PROJECTS + pos);
    child.school.exchange();
    tellProjects(player, child, send);
  });

  on(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, ({ pos, projectPos }) => {
    const child = find(pos);
    // The child may still be undefined here, hence the optional access; the check follows on the
    // next line.
    const project = projects.getItemById(child?.school.projects[projectPos] ?? 0);
    if (!child) return;
    const { school, teacherId } = child;
    const price = Math.trunc(
      priceOfTraining(trainingsOf(child)) * player.discountOn(Discount.CHILD_AWAKE_TIME_COST),
    );
    // Price and blessing go into one payment, which is taken whether or not the training succeeds.
    const blessing = school.isBlessed ? priceOfBlessing(player) : 0;
    if (!project || !mayLearn(child, Section.TWO) || !payGold(price + blessing)) {
      refuse(child, send);
      return;
    }
    const isSuccess = Math.random() < chanceOf(player, child, project);
    if (isSuccess) teach(child, project);
    // A failed training also uses up the project and counts for the day and the stage.
    school.replace(projectPos);
    today.add(TRAININGS + pos);
    if (++school.trainings >= TRAININGS_OF_STAGE) child.stage = Section.THREE;
    send(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, {
      ret: Number(isSuccess),
      teacherId,
      stage: child.stage,
      pos,
    });
    tellProjects(player, child, send);
  });

  on(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, ({ pos, ident }) => {
    const child = find(pos);
    const lesson = lessonOf(ident);
    if (!child) return;
    const { school, life } = child;
    // The first lesson sets the series for the later ones: without a favourite yet, the lesson is
    // compared with itself. An ident that names no lesson would pass that comparison, so !lesson
    // is tested on its own.
    const [begun] = school.favourite ?? [ident];
    const isOfSeries = lesson?.serid === lessonOf(begun)?.serid;
    if (
      !lesson ||
      !isOfSeries ||
      !mayLearn(child, Section.FOUR) ||
      !payGold(priceOfTraining(trainingsOf(child)))
    ) {
      refuse(child, send);
      return;
    }
    school.lessons.set(ident, (school.lessons.get(ident) ?? 0) + 1);
    const [favourite, times] = school.favourite!;
    const before = life.skill;
    // Worked out anew after each lesson: 29 lessons of the favourite give the plain skill, 30 the
    // one with a limitCareer above 0, if there is one.
    Object.assign(life, learn(player, lessonOf(favourite)!, times));
    today.add(TRAININGS + pos);
    if (++school.trainings >= TRAININGS_OF_STAGE) child.stage = Section.FIVE;
    // Answers the training; a new skill is sent in addition.
    tellProjects(player, child, send);
    if (life.skill !== before) {
      send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child: recordOf(child) });
    }
  });

  /** Ends school and makes the child a general, with its new or its former state. */
  on(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, ({ pos, choose }) => {
    const child = find(pos);
    if (!child) return;
    if (child.stage !== Section.FIVE) {
      refuse(child, send);
      return;
    }
    child.leaveSchool(choose === Choice.FORMER);
    // A child keeps a look it already has; otherwise it gets the first one that none of the
    // player's children has.
    child.look ||= looksFor(child.sex).find((look) => !children.some((one) => one.look === look))!;
    serve(player, child);
    tellChild(player, child, send);
    tellService(player, child, send);
  });
});

const priceOfBlessing = (player: Player): number =>
  Math.trunc(typeValue('GoldPay', GOLD_PAY_TYPE.CHILD_GOD) * player.discountOn(Discount.CHILD_GOD));

/**
 * Adds up the chance from grade, hobby, teacher and the player's own share: a liked project of
 * grade 2 under a teacher of quality 3 has 0.65 + 0.15 + 0.06 = 0.86 before that share. A sum
 * above 1 simply means certain success, since the random number stays below 1.
 */
function chanceOf(player: Player, child: Child, { ident, effectValue }: HobbyRow): number {
  const { hobbyId, teacherId, school } = child;
  if (school.isBlessed) return 1;
  const isLiked = LIKES[hobbyId]?.includes(doingOf(ident));
  const teacher = player.generals.find(({ id }) => id === teacherId);
  const quality = teacher?.quality_type ?? 0;
  const ofLord = skillShareOf(player, Effect.CHILD);
  return (
    CHANCES[effectValue] + (isLiked ? CHANCE_OF_LIKING : 0) + CHANCE_OF_QUALITY * quality + ofLord
  );
}

/**
 * Raises only the school part of the talents, up to the limit: leader at 109 with a gain of 2.5
 * ends at 110.
 */
function teach({ life }: Child, { effectType, effectValue }: HobbyRow): void {
  const [talent, { gains, most }] = TAUGHT[effectType];
  const { school } = life.talents;
  school[talent] = Math.min(school[talent] + gains[effectValue], most);
}
