/*
 * Courts ladies, marries, and brings up the player's children step by step. The children's habit
 * refreshes their data, then calls `raise` repeatedly for one child after another. `raise` picks
 * the handler for the child's present stage from `LIFE`, and the handler sends its requests and
 * returns a result that is empty when nothing could be done. Handlers read `player` and `child`
 * afresh at each step, so they rely on these objects being kept up to date by the answers.
 * `choose` and `enrol` keep siblings from competing for the same skill or using a sibling's
 * general as teacher.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { CONFIDANT_BREAK_TYPE } from '@/core/enum/ConfidantEnum';
import { REWARD_GOODS_TYPE as Kind, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS } from '@/rules/childCity';
import { ChildTrainSeriesJson } from '@/static_data/ChildTrainSeriesJson';
import type { Child } from '../../../practice/game/child/Child';
import { looksFor } from '../../../practice/game/child/looks';
import { isTaken, purpleSkills, weaponsFor } from '../../../practice/game/child/skills';
import { table } from '../../../practice/game/table';
import { type Habits, type Lord, repeat } from './Habit';

const lessons = Object.values(table(ChildTrainSeriesJson).json);
/** Largest number of a child's actions at a visit. */
const STEPS = 60;
/**
 * Handed to `ask` as a fourth argument by the drills alone; the other requests here leave it out.
 */
const GOLD_OF_DRILL = 70;

/** Habits for confidants, his wife and his children. */
export const familyHabits: Habits = {
  confidants: {
    from: CommonConfig.CONFIDANT_LIMIT,
    keep({ player, ask }) {
      const { courtship, confidants, goods, defaultFormation: formation_id } = player;
      const { C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, S_2_C_CONFIDANT_FAMOUS_DEAL_WITH } = Protocol;
      const op = CONFIDANT_BREAK_TYPE.BE_CONFIDANT;
      // `filter` builds a separate list before the first request, so a lady who becomes a
      // confidant during the loop does not disturb it.
      for (const { row } of courtship.ladies.filter(
        ({ row: { ident } }) => !confidants.has(ident),
      )) {
        const request = { npcId: row.ident, op };
        ask(C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, request, S_2_C_CONFIDANT_FAMOUS_DEAL_WITH);
      }
      // Sorts a copy, highest `dearLv` first, and leaves the order of `ladies` alone. On a tie the
      // lady who stands earlier wins; without ladies, `dearest` is undefined.
      const [dearest] = courtship.ladies.toSorted((one, other) => other.dearLv - one.dearLv);
      // The empty list for a missing `dearest` keeps `dearest.row` from being read. Otherwise each
      // kind of rare thing goes to her as one gift of the whole stack.
      for (const [ident, num] of dearest ? goods.thingsOf(Kind.RARE) : []) {
        const request = { npcId: dearest.row.ident, ident, num };
        if (num > 0) ask(Protocol.C_2_S_CONFIDANT_TALK, request, Protocol.S_2_C_CONFIDANT_TALK);
      }
      // Read after the gifts, so a promise that arises from them can be answered in the same
      // visit.
      if (courtship.promise) {
        ask(Protocol.C_2_S_CONFIDANT_MARRY, { ret: 1 }, Protocol.S_2_C_CONFIDANT_MARRY);
      }
      const { C_2_S_AUTO_BOSOM_FRIEND_BATTLE, S_2_C_BOSOM_FRIEND_BATTLE } = Protocol;
      ask(C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id }, S_2_C_BOSOM_FRIEND_BATTLE);
    },
  },

  children: {
    from: CommonConfig.CONFIDANT_LIMIT,
    keep(lord) {
      const { C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, S_2_C_GENERAL_SCHOOL_CHILDREN_INFO } = Protocol;
      // Must come before the loop, which reads `player.children`.
      lord.look(C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, {}, S_2_C_GENERAL_SCHOOL_CHILDREN_INFO);
      // The limit of 60 applies to each child by itself. As the stage is looked up again at each
      // step, a child can pass through several stages in one visit.
      for (const child of lord.player.children) repeat(() => raise(lord, child), STEPS);
    },
  },
};

/** Lets a child perform one action of its stage of life, if it costs no gold. */
const raise = (lord: Lord, child: Child): unknown => LIFE[child.stage]?.(lord, child);

/**
 * Changes nothing by itself; it serves the stages where the habit has no choice to make and just
 * fetches the child's present state.
 */
const seeTo = ({ ask }: Lord, { pos }: Child) =>
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos }, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO);

/** Skill that the child has found and that no other has; by default its own. */
const choose = ({ player }: Lord, child: Child, found: readonly number[]): number =>
  found.find((skill) => !isTaken(player, child, skill)) ?? child.life.skill;

/**
 * A stage without an entry makes `raise` return undefined and send nothing. `wake`, `govern` and
 * `drill` can be named here before their definitions because function declarations are hoisted; as
 * `const` arrows further down they would throw when this table is built.
 */
const LIFE: Partial<Record<Section, (lord: Lord, child: Child) => unknown>> = {
  [Section.ZERO]: seeTo,

  [Section.ONE]({ ask }, { pos }) {
    // The position makes the names of siblings differ: the child at 2 becomes 小戟2.
    const name = `小戟${pos}`;
    const { C_2_S_GENERAL_SCHOOL_CHILD_CREATE, S_2_C_GENERAL_SCHOOL_CHILD_CREATE } = Protocol;
    const request = { pos, nameLen: 0, name };
    return ask(C_2_S_GENERAL_SCHOOL_CHILD_CREATE, request, S_2_C_GENERAL_SCHOOL_CHILD_CREATE);
  },

  [Section.TWO](lord, child) {
    const { ask, player } = lord;
    const { pos, sex, teacherId } = child;
    // A child with a teacher trains. One without gets a look and a teacher first, so the next step
    // can take this branch.
    if (teacherId > 0) {
      const { C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN } = Protocol;
      const request = { pos, projectPos: 0 };
      return ask(C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, request, S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN);
    }
    // First look for the child's sex that none of the player's children has; 0 is sent when they
    // are all in use.
    const ident = looksFor(sex).find((look) => !player.children.some((one) => one.look === look));
    const { C_2_S_GENERAL_SCHOOL_CHILD_HEAD, S_2_C_GENERAL_SCHOOL_CHILD_HEAD } = Protocol;
    ask(
      C_2_S_GENERAL_SCHOOL_CHILD_HEAD,
      { pos, ident: ident ?? 0 },
      S_2_C_GENERAL_SCHOOL_CHILD_HEAD,
    );
    // The result of the look request is dropped: whether the step counts as done depends on the
    // enrolment.
    return enrol(lord, child);
  },

  [Section.THREE]: seeTo,

  [Section.FOUR]({ ask }, { pos }) {
    // Spreads the children over series 1 to 3 by position: 1 takes series 2, 2 takes series 3, 3
    // takes series 1. The first lesson of the series is used, so the table must hold one for each,
    // or the destructuring throws.
    const [{ ident }] = lessons.filter(({ serid }) => serid === 1 + (pos % 3));
    return ask(
      Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4,
      { pos, ident },
      Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
    );
  },

  [Section.FIVE]: ({ ask }, { pos }) =>
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL,
      { pos, choose: 0 },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
    ),

  [Section.SIX]: wake,

  [Section.SEVEN](lord, child) {
    const { pos, awakening } = child;
    // Starts at the first key of the offer, or at 0 when there is no awakening or the offer is
    // empty.
    const [index = 0] = (awakening?.offer ?? []).keys();
    const { C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN } = Protocol;
    const train = (place: number) =>
      lord.ask(
        C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
        { pos, index: place },
        S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN,
      );
    // Tries up to three neighbouring places, for example 0, 1, 2. `??` moves on when there was no
    // answer, so one step trains at most once.
    return train(index) ?? train(index + 1) ?? train(index + 2);
  },

  [Section.EIGHT](lord, child) {
    const skillId = choose(lord, child, child.awakening?.skills ?? []);
    return lord.ask(
      Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE,
      { pos: child.pos, skillId },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
    );
  },

  [Section.NINE]: ({ ask }, { pos }) =>
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH,
      { pos },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO,
    ),

  [Section.TEN]({ ask }, { pos, city }) {
    const { C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE } =
      Protocol;
    // Takes the first city on offer; 0 stands in when there is none.
    const request = { pos, cityId: city?.offer[0] ?? 0 };
    const answer = S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE;
    return ask(C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, request, answer);
  },

  [Section.ELEVEN]: govern,
  [Section.TWELVE]: drill,
  [Section.THIRTEEN]: drill,
};

/** Enrols a child with his best general as teacher. */
function enrol({ ask, player }: Lord, { pos }: Child): unknown {
  // Generals who are the player's own grown children are passed over as teachers. Children who are
  // not yet generals add undefined here, which matches no id.
  const grown = player.children.map(({ general }) => general?.id);
  // `filter` returns a new array, so sorting it does not reorder `player.generals`. The highest
  // `quality_type` comes first; with nobody left, teacher 0 is sent.
  const [teacher] = player.generals
    .filter(({ id }) => !grown.includes(id))
    .sort((one, other) => other.quality_type - one.quality_type);
  return ask(
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER,
    { pos, teacherId: teacher?.id ?? 0 },
    Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
  );
}

function wake({ ask }: Lord, { pos }: Child): unknown {
  const { C_2_S_GENERAL_SCHOOL_AWAKE_INFO, S_2_C_GENERAL_SCHOOL_AWAKE_INFO } = Protocol;
  return ask(C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 }, S_2_C_GENERAL_SCHOOL_AWAKE_INFO);
}

/**
 * Does the first thing that applies: choose a skill when the city is over, search for treasure,
 * handle an affair, or move on to the next quarter. The check for the end comes first so that a
 * finished city is not played further. Without a city it returns undefined.
 */
function govern(lord: Lord, child: Child): unknown {
  const { ask } = lord;
  const { pos, city } = child;
  if (!city) return undefined;
  if (city.isOver) {
    return ask(
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
      { pos, skillId: choose(lord, child, city.skills) },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
    );
  }
  if (city.valueOf(Value.LEFT_TREASURE_TIME) > 0) {
    const { C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO } =
      Protocol;
    const answer = S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO;
    return ask(C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, { pos, status: 0 }, answer);
  }
  // First kind of affair that still has room. It is undefined when none has, which is why the next
  // condition tests it as well as the actions left.
  const affairType = AFFAIRS.find((affair) => city.roomFor(affair) > 0);
  if (city.valueOf(Value.ACTION) > 0 && affairType) {
    const { C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR } =
      Protocol;
    const answer = S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR;
    return ask(C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, { pos, affairType }, answer);
  }
  // Reached when no treasure search is left and either the actions are used up or no affair has
  // room.
  return ask(
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
    { pos },
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
  );
}

/** Drills a child; the drills of the red line cost some gold, which he pays. */
function drill(lord: Lord, child: Child): unknown {
  const { ask, player } = lord;
  const { pos, purple } = child;
  const { PURPLE_CHILD_OPEN_LV, MAX_PURPLE_TRAIN_TIMES } = CommonConfig;
  if (player.level < PURPLE_CHILD_OPEN_LV) return undefined;
  const { C_2_S_PURPLE_CHILD_DIG, S_2_C_PURPLE_CHILD_POLITICS_INFO: answer } = Protocol;
  // Digging is tried at each step, and its answer is kept as the result in case nothing else
  // succeeds.
  const hasDug = ask(C_2_S_PURPLE_CHILD_DIG, { pos }, answer);
  if ((purple?.drills ?? 0) < MAX_PURPLE_TRAIN_TIMES) {
    // Pairs each general with the three kinds of drill: two generals give six pairs, the first
    // general's three in front.
    const masters = player.generals.flatMap(({ id }) =>
      [Drill.LEADER, Drill.STRENGTH, Drill.INTELLECT].map((kind) => [id, kind] as const),
    );
    // `some` stops at the first pair that gets an answer, so a step makes at most one drill,
    // though it may send several requests to find it.
    const isDrilled = masters.some(([teacherId, attriType]) => {
      const request = { pos, teacherId, attriType };
      return ask(Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL, request, answer, GOLD_OF_DRILL);
    });
    return isDrilled || hasDug;
  }
  // Once the drills are used up, the child picks a skill: its own or a purple one. The first row
  // of `purpleSkills` that it knows and that is not taken decides, together with the first weapon
  // fitting that row.
  const known = [child.life.skill, ...(purple?.skills ?? [])];
  const arms = purpleSkills(player).find(
    (row) => known.includes(row.skillId) && !isTaken(player, child, row.skillId),
  );
  if (!arms) return hasDug;
  const request = { pos, skillId: arms.skillId, weaponId: weaponsFor(arms)[0] };
  return ask(Protocol.C_2_S_PURPLE_CHILD_SELECT_SKILL, request, answer);
}
