/*
 * Sends requests of the child features to a practice player and checks the answers, the child's
 * state, its general and the player's goods. Before each test a fresh veteran account is made,
 * whose seven children stand at different stages. Many tests write a stage, a quarter or an offer
 * straight into a child to skip the way there, and then send the request that matters. The
 * variables player and ask are replaced before each test, so the helpers read them when they are
 * called and must not keep an old player.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_REBUILD_TYPE as Anew,
  CHILD_STUDY_CHOICE as Choice,
  CHILD_SECTION as Section,
} from '@/core/enum/ChildEnum';
import { GeneralPosTypeEnum } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import { AFFAIRS } from '@/rules/childCity';
import weapons from '../equipment/exclusiveWeapons.feature';
import formations from '../formation/formations.feature';
import appointmentStage from '../general/appointmentStage.feature';
import generals from '../general/generals.feature';
import { powerOf } from '../power';
import awakening from './awakening.feature';
import city from './childCity.feature';
import digs from './childDigs.feature';
import rebuild from './childRebuild.feature';
import children from './children.feature';
import purple from './purpleLine.feature';
import { citySkills } from './skills';
import study from './study.feature';

/**
 * The exclusive weapons are left out here and added in beforeEach; the test of the appointment
 * stage builds its account without them.
 */
const features = [generals, formations, children, study, awakening, city, digs, rebuild, purple];
/** Numbers of the veteran's children, each at another stage. */
const [PURPLE, AWAKENING, GOVERNOR, SKILLS, ATTRIBUTES, , NEWBORN] = [1, 2, 3, 4, 5, 6, 7];
/**
 * A day of the game in milliseconds, a sixtieth of a real one: 1,440,000 ms, or 24 minutes.
 */
const DAY = 86_400_000 / 60;

/**
 * This first account has no features. It gives the two variables their types, and beforeEach
 * replaces it before a test runs.
 */
let { player, ask } = play([]);
/**
 * Numbers of children start at 1, places in the array at 0.
 */
const childOf = (pos: number) => player.children[pos - 1];
const gold = () => player.goods.get(Kind.GOLD);

// The fake clock has to be there before the account is made, so that times and timers set up by
// play() already follow it.
beforeEach(() => {
  vi.useFakeTimers();
  ({ player, ask } = play([...features, weapons], true));
  // Adding the difference brings the gold to exactly 1,000,000, whatever the veteran starts with.
  // Later checks compare with this sum.
  player.goods.add(Kind.GOLD, 1_000_000 - gold());
});
// Also takes back the spies on Math.random, which would otherwise fix the dice of the tests that
// follow.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Looks up one answer by its id and gives it the type that belongs to the id. The result is
 * undefined if the request brought no such answer.
 */
const read = <Answer extends object>(answers: ReturnType<typeof ask>, id: AnswerId<Answer>) =>
  answers.get(id) as Answer | undefined;

describe('what cannot be', () => {
  // Each case names the request, the number of the child that sends it and the remaining fields.
  // The child is chosen so that its stage, or the value sent, rules the request out.
  const cases: [what: string, id: RequestId<{ pos: number }>, pos: number, values: object][] = [
    [
      'a project that is gone',
      Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN,
      ATTRIBUTES,
      { projectPos: 9 },
    ],
    [
      'a project for a grown child',
      Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN,
      PURPLE,
      { projectPos: 0 },
    ],
    [
      'a lesson that nobody gives',
      Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4,
      SKILLS,
      { ident: 99 },
    ],
    [
      'a lesson of another series',
      Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4,
      SKILLS,
      { ident: 1 },
    ],
    [
      'a child as a teacher',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER,
      ATTRIBUTES,
      { teacherId: 706 },
    ],
    ['a general too early', Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, SKILLS, { choose: 0 }],
    [
      'an event that is not offered',
      Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
      AWAKENING,
      { index: 7 },
    ],
    [
      'an event for who does not awake',
      Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
      GOVERNOR,
      { index: 0 },
    ],
    [
      'a skill too early',
      Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE,
      AWAKENING,
      { skillId: 7 },
    ],
    [
      'a city for who has one',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
      GOVERNOR,
      { cityId: 1 },
    ],
    [
      'an affair that no city has',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
      GOVERNOR,
      { affairType: 99 },
    ],
    [
      'a treasure in a strange way',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
      GOVERNOR,
      { status: 9 },
    ],
    [
      'to come home too early',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
      GOVERNOR,
      { skillId: 7 },
    ],
    [
      'a drill after the last',
      Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL,
      PURPLE,
      { teacherId: 5, attriType: 1 },
    ],
    [
      'a weapon that nobody has forged',
      Protocol.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON,
      PURPLE,
      { weaponId: 9 },
    ],
    [
      'to begin anew what has not begun',
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
      GOVERNOR,
      { bAttri: Anew.AWAKE },
    ],
    ['to give up what is done', Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, PURPLE, {}],
  ];
  test.each(cases)('%s is refused, and changes nothing', (_what, id, pos, values) => {
    // A deep copy, since a plain reference would change together with the child and the comparison
    // would always succeed.
    const state = () => structuredClone({ ...childOf(pos) });
    const before = state();
    const answers = ask(id, { pos, ...values });
    // A refusal is an answer of its own and names the child. For a child that does not exist,
    // further below, not even this tip is sent.
    expect(read(answers, Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP)).toEqual({ pos });
    expect(state()).toEqual(before);
    expect(gold()).toBe(1_000_000);
    // A child with this number does not exist.
    expect(ask(id, { pos: 99, ...values }).size).toBe(0);
  });
});

test('a newborn is presented once, and gets a name that no other child has', () => {
  // Asks for the child's info and returns the stage that the answer tells, not the one that the
  // child has afterwards.
  const look = () =>
    read(
      ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: NEWBORN }),
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
    )?.child.stage;
  // The first look is answered with ZERO and itself moves the child on, so the same request tells
  // ONE the second time.
  expect([look(), look()]).toEqual([Section.ZERO, Section.ONE]);
  const proposal = ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_NAME, { pos: NEWBORN });
  const { name = '' } = read(proposal, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME) ?? {};
  // Sends the names one after another and notes the child's name after each, so that the list
  // shows which attempt took effect.
  const call = (id: typeof Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, ...names: string[]) =>
    names.map((one) => {
      // The length is sent as 0 for all names, also for those that are accepted.
      ask(id, { pos: NEWBORN, nameLen: 0, name: one });
      return childOf(NEWBORN).name;
    });
  const { C_2_S_GENERAL_SCHOOL_CHILD_CREATE: create, C_2_S_GENERAL_SCHOOL_CHILD_RENAME: rename } =
    Protocol;
  // Before the child has its first name, renaming does nothing.
  expect(call(rename, '阿斗')).toEqual(['']);
  // Refused are an empty name, the name of the eldest child and one of 20 characters. The name
  // that the server itself has proposed is accepted.
  expect(call(create, '', '云岸', '长'.repeat(20), name)).toEqual(['', '', '', name]);
  expect(childOf(NEWBORN).stage).toBe(Section.TWO);
  // Creating works once; from then on a name changes by renaming, which still refuses the name of
  // a sibling.
  expect(call(create, '阿斗')).toEqual([name]);
  expect(call(rename, '云岸', '阿斗')).toEqual([name, '阿斗']);
});

test('trainings are free, then dearer and dearer, and bring what a child likes more surely', () => {
  // Trains the child once and returns what it cost, measured as the difference in gold.
  const train = (pos: number) => {
    const before = gold();
    ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos, projectPos: 0 });
    return before - gold();
  };
  // The family gives child 6 four trainings at the start, so 56 more make 60. Those four do not
  // count against the free ones: places 0 to 29 of the list cost nothing, place 30 is the first at
  // 20 gold, place 42 the first at 30.
  const prices = Array.from({ length: 60 - 4 }, () => train(6));
  expect([0, 29, 30, 41, 42, 55].map((at) => prices[at])).toEqual([0, 0, 20, 20, 30, 40]);
  // The last of the 60 trainings ends this part of school.
  expect(childOf(6).stage).toBe(Section.THREE);
  // Each child has its own free trainings.
  expect(train(ATTRIBUTES)).toBe(0);
  // Asking for the info moves the child on from THREE to FOUR and sets its count of trainings back
  // to 0 for the lessons.
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: 6 });
  expect(childOf(6)).toMatchObject({ stage: Section.FOUR, school: { trainings: 0 } });
});

const beginAnew = (pos: number, bAttri: Anew) =>
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, { pos, bAttri });

// Goes through three ways to study anew and returns to the former life after each, so that the
// next round starts from the same state.
test('who studies anew leaves service, and can stay what it was', () => {
  const child = childOf(PURPLE);
  const { general, life } = child;
  const service = { skill: life.skill, weapon: life.weapon, talents: child.talents };
  // Looks for the very object that served before. A new general with equal values would not count.
  const isServing = () => player.generals.includes(general!);
  for (const kind of [Anew.EDUCATE, Anew.ATTR, Anew.SKILL]) {
    expect(isServing()).toBe(true);
    beginAnew(PURPLE, kind);
    // A new choice of skill leads back to the lessons at FOUR, the two others to the trainings at
    // TWO.
    expect([isServing(), child.stage]).toEqual([
      false,
      kind === Anew.SKILL ? Section.FOUR : Section.TWO,
    ]);
    // While the child studies, the server still knows the talents from before and tells them on
    // request.
    const old = ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_OLD_INFO, { pos: PURPLE });
    expect(read(old, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_OLD_INFO)).toMatchObject(service.talents);
    // Skips the schooling, as the request below is refused at an earlier stage.
    child.stage = Section.FIVE;
    ask(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos: PURPLE, choose: Choice.FORMER });
    expect({ ...child.life, talents: child.talents }).toMatchObject(service);
    expect(child.stage).toBe(Section.FOURTEEN);
  }
  // New attributes leave a purple child purple; a whole new education does not.
  beginAnew(PURPLE, Anew.ATTR);
  // Nothing was trained since the new start, so choosing the new life leaves the attack lower than
  // before, while stage and weapon stay.
  child.stage = Section.FIVE;
  ask(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos: PURPLE, choose: Choice.NEW });
  expect(child).toMatchObject({ stage: Section.FOURTEEN, life: { weapon: service.weapon } });
  expect(child.talents.attack).toBeLessThan(service.talents.attack);
  beginAnew(PURPLE, Anew.EDUCATE);
  // Schooling would have set the occupation and the skill; as it is skipped, both are filled in by
  // hand.
  Object.assign(child.life, { stage: Section.FIVE, occupation: 1, skill: 7 });
  ask(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos: PURPLE, choose: Choice.NEW });
  // A whole new education drops all that came after school: the child is back at SIX, without a
  // weapon and at quality 3.
  expect(child).toMatchObject({ stage: Section.SIX, life: { weapon: 0, quality: 3 } });
  expect(isServing()).toBe(true);
});

test('a locked child begins nothing anew, and is free three days after it has been unlocked', () => {
  const child = childOf(PURPLE);
  // The same request locks and unlocks. It returns the lock time that the answer tells.
  const turn = () => {
    const answers = ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_BIND, { pos: PURPLE });
    return read(answers, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO)?.child.lockTime;
  };
  // -1 stands for a lock without an end. The second turn starts the waiting time, told in seconds:
  // 3 × 1,440,000 / 1000 = 4320.
  expect(turn()).toBe(-1);
  // This attempt meets the lock, so the stage must stay as it is.
  beginAnew(PURPLE, Anew.SKILL);
  expect(child.stage).toBe(Section.FOURTEEN);
  expect(turn()).toBe((3 * DAY) / 1000);
  // Moves the fake clock to the end of the waiting time; after that the same request as above
  // succeeds.
  vi.advanceTimersByTime(3 * DAY);
  expect(child.lockTime).toBe(0);
  beginAnew(PURPLE, Anew.SKILL);
  expect(child.stage).toBe(Section.FOUR);
});

test('who comes home too early brings back a part of what its city has cost', () => {
  const amber = player.goods.get(Kind.AMBER);
  // The family has let two quarters pass in this city, so the child leaves in its third.
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos: GOVERNOR });
  expect(childOf(GOVERNOR)).toMatchObject({ stage: Section.NINE, city: undefined });
  // Quality 2, third quarter: 750 × 2 × 13 %
  expect(player.goods.get(Kind.AMBER) - amber).toBe(195);
});

test('what one child alone can know, the others do not find and cannot choose', () => {
  const RARE = 801;
  const [governor, other] = [childOf(GOVERNOR), childOf(AWAKENING)];
  other.life.skill = RARE;
  // Quarter 8 lets the governor come home, and the rare skill counts as found. What still stands
  // in the way is the sibling that has it.
  Object.assign(governor.city!, { quarter: 8, skills: [RARE] });
  // Tries to come home with the skill and returns the stage: ELEVEN means refused, TWELVE means
  // done.
  const choose = (skillId: number) => {
    ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos: GOVERNOR, skillId });
    return governor.stage;
  };
  expect(choose(RARE)).toBe(Section.ELEVEN);
  // A child may keep a skill that it already has.
  governor.life.skill = RARE;
  // The sibling still has the skill at this point, so it is the governor's own possession that
  // makes the difference.
  expect(choose(RARE)).toBe(Section.TWELVE);
});

test('a governor digs for no skill that a sibling has', () => {
  // Has to be read before the sibling gets the skill, while it is still among those that can be
  // found.
  const [known] = citySkills(player);
  childOf(AWAKENING).life.skill = known;
  // With the dice fixed at 0 the dig has the same result in each run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const answers = ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, {
    pos: GOVERNOR,
    status: 0,
  });
  const found = read(answers, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL);
  // Two checks in one: the dig must find a skill, as undefined is ruled out, and it must not be
  // the sibling's.
  expect([undefined, known]).not.toContain(found?.skillId);
});

test('a red child that gives up a further city is a red child again', () => {
  const child = childOf(PURPLE);
  // A further city costs the child its weapon and starts with a choice among the cities on offer.
  beginAnew(PURPLE, Anew.PRACTICE);
  expect(child).toMatchObject({ stage: Section.TEN, life: { weapon: 0 } });
  const [cityId] = child.city!.offer;
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos: PURPLE, cityId });
  expect(child.stage).toBe(Section.ELEVEN);
  // The client sends both requests.
  expect(beginAnew(PURPLE, Anew.PRACTICE).size).toBe(0);
  // Giving up leads to TWELVE with quality 5, not to the stage before the first city.
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos: PURPLE });
  expect(child).toMatchObject({ stage: Section.TWELVE, life: { quality: 5 } });
});

test('whoever leaves the purple line has the skill of his last city again', () => {
  const child = childOf(PURPLE);
  const { skill, weapon } = child.life;
  const OF_CITY = 131;
  // The first departure only serves to give the child a known city skill. Then the purple line is
  // finished again with the old skill and weapon, and the second departure must bring back 131
  // instead of that skill.
  beginAnew(PURPLE, Anew.LEADERSHIP);
  child.life.skill = OF_CITY;
  child.finishPurpleLine(skill, weapon);
  beginAnew(PURPLE, Anew.LEADERSHIP);
  expect(child.life).toMatchObject({ stage: Section.TWELVE, skill: OF_CITY, weapon: 0 });
});

test('to give up an awakening costs gold, and the child is what it was', () => {
  const child = childOf(AWAKENING);
  // The training picks from the events on offer, so the info is asked for first.
  ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos: AWAKENING, refresh: 0 });
  ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos: AWAKENING, index: 0 });
  // The family starts this awakening at 396, so a higher value proves that the training has
  // counted.
  expect(child.awakening?.progress).toBeGreaterThan(396);
  ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos: AWAKENING });
  // Attack 90 is what school gave. The 25 that the awakening had added are gone with it.
  expect(child).toMatchObject({
    stage: Section.SIX,
    awakening: undefined,
    talents: { attack: 90 },
  });
  // The price is the whole difference, so neither the info nor the training has cost gold.
  expect(gold()).toBe(1_000_000 - CommonConfig.CHILD_STOP_AWAKE_COST);
});

test('a child that rises on the appointment stage keeps its post, and leaves it as it is', () => {
  // Replaces the account from beforeEach, because the appointment stage must be among its features
  // from the start.
  ({ player, ask } = play([...features, appointmentStage], true));
  const child = childOf(AWAKENING);
  // The veteran has seated her.
  const post = { type: GeneralPosTypeEnum.ADVISER, pos: 0 };
  // Without this precondition the test would prove nothing about keeping a post.
  expect(player.seated.has(child.generalId)).toBe(true);
  // As main general the child must be announced anew when it rises, which the first answer is
  // checked for.
  player.mainGeneral = child.generalId;
  // The skill is chosen at EIGHT; the child's own skill is a choice that it may always make here.
  child.stage = Section.EIGHT;
  const risen = ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, {
    pos: AWAKENING,
    skillId: child.life.skill,
  });
  const main = read(risen, Protocol.S_2_C_SET_MAIN_GENERAL);
  expect(main).toMatchObject({ general_id: child.generalId });
  const stage = ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {});
  const { inherit_cell = [] } =
    read(stage, Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY) ?? {};
  expect(inherit_cell).toContainEqual(
    expect.objectContaining({ ...post, general_id: child.generalId }),
  );
  const left = ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, post);
  // The general that comes back from the post must show the quality that the child has now.
  expect(read(left, Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN)).toMatchObject({
    general_info: { id: child.generalId, quality_type: child.life.quality },
  });
});

test('events that belong together earn a reward, and the last one costs less', () => {
  const own = childOf(AWAKENING).awakening!;
  // Puts the event in the first place of the offer and picks it. The filter drops the empty places
  // of the chain, and an eventId of 0 means that no chain was completed.
  const take = (event: number) => {
    own.offer = [event, 1, 1];
    const answers = ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos: AWAKENING, index: 0 });
    const { hitIndex = [] } = read(answers, Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO) ?? {};
    const { eventId } = read(answers, Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN)!;
    return { eventId, chain: hitIndex.filter((event) => event > 0) };
  };
  // Chain of two events, which begins longer ones; an event that does not fit starts a new chain.
  expect(take(2)).toEqual({ eventId: 0, chain: [2] });
  // Event 5 does not follow 2, so the chain is [5] and not [2, 5]. The next 2 starts over in the
  // same way.
  expect(take(5)).toEqual({ eventId: 0, chain: [5] });
  expect(take(2).chain).toEqual([2]);
  const buns = () => player.goods.get(Kind.BUN);
  // Read just before the last event, so that the difference of 10 is the price of this one alone.
  const before = buns();
  expect(take(3)).toEqual({ eventId: 1, chain: [2, 3] });
  expect(before - buns()).toBe(10);
});

test('a governor spends his actions, and digs for what his city is worth', () => {
  const { city: own } = childOf(GOVERNOR);
  // Returns the gain of one affair, or undefined if the request was refused.
  const govern = (affairType: Value) =>
    read(
      ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, { pos: GOVERNOR, affairType }),
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
    )?.affairAdd;
  // Goes round the affairs until 11 requests are sent. Ten are granted and one is refused, which
  // matches the actions left: 0.
  const gains = Array.from({ length: 11 }, (_, at) => govern(AFFAIRS[at % AFFAIRS.length]));
  // Incidents in the city change the affair as well.
  expect(own!.events.size).toBeGreaterThan(0);
  expect(gains.filter((gain) => gain === undefined)).toHaveLength(1);
  expect(own!.valueOf(Value.ACTION)).toBe(0);
  const dig = (status: number) =>
    ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, { pos: GOVERNOR, status });
  // Digs until no attempt of this kind is left; one more is then refused.
  while (own!.valueOf(Value.LEFT_TREASURE_TIME) > 0) dig(0);
  expect(dig(0).has(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP)).toBe(true);
  // Each further training costs more gold: 20, then 30.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // A negative amount takes gold away. From 49 the first training leaves 29, one less than the 30
  // that the second costs.
  player.goods.add(Kind.GOLD, 49 - gold());
  expect(dig(1).has(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD)).toBe(true);
  expect(gold()).toBe(29);
  expect(dig(1).has(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP)).toBe(true);
});

test('the weapon of a purple child can be forged, and counts in its power', () => {
  const { general } = childOf(PURPLE);
  const { id: general_id } = general!;
  const before = powerOf(player, general!);
  // Ample material, so that the upgrade cannot fail for want of it.
  for (const kind of [Kind.EW_STONE, Kind.EX_DRAWING]) player.goods.add(kind, 100_000, 0);
  ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, { general_id, rank: 0, level: 0 });
  // Weapons are kept by the general's id, not by the child's number.
  expect(player.weapons.get(general_id)?.ex_rank).toBe(1);
  expect(powerOf(player, general!)).toBeGreaterThan(before);
});
