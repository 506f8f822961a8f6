/*
 * Lets the client and the practice server raise children together, from birth to the last stage,
 * and checks that both agree. begin() logs in a lord without children; bear() waits for a birth,
 * Parent takes the next step for a child, and compare() holds the client's records against the
 * server's. The account's role is shared by all tests in here, so begin() resets it first. Loops
 * have an upper limit of steps in most places, and the stage is checked afterwards.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { Parent } from '@test/Parent';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ChildRecord } from '@/cache/child/ChildRecord';
import { EventCenter } from '@/cache/EventCenter';
import {
  CHILD_REBUILD_TYPE as Anew,
  CHILD_STUDY_CHOICE as Choice,
  CHILD_SECTION as Section,
} from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import { armyOf } from '../../battle/armies';
import { Dice } from '../../battle/Dice';
import talks from '../confidant/confidantTalks.feature';
import marriage from '../confidant/marriage.feature';
import formations from '../formation/formations.feature';
import generals from '../general/generals.feature';
import { powerOf } from '../power';
import awakening from './awakening.feature';
import { expectChild } from './births';
import city from './childCity.feature';
import digs from './childDigs.feature';
import rebuild from './childRebuild.feature';
import children from './children.feature';
import purple from './purpleLine.feature';
import study from './study.feature';
import { recordOf } from './tell';

/**
 * The client's side of the game. Its lists are what the player would see, while player.children
 * belongs to the server.
 */
const { role } = Account.get();
const family = [talks, marriage, children, study, awakening, city, digs, rebuild, purple];
/** Goods that the education needs. */
const COSTS = [
  Kind.GOLD,
  Kind.AMBER,
  Kind.SAPPHIRE,
  Kind.LANGYA_JADE,
  Kind.SNOW_LOTUS,
  Kind.GANODERMA,
  Kind.POLYGONUM_MULTIFLORUM,
];

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
// The client would open windows and show texts in reply to messages; both are silenced.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(UIManager.instance, 'open').mockImplementation(() => {});
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Logs in a married lord without children; equal seeds give equal results. */
function begin(seed: number) {
  // The dice replace Math.random before the account is made, so that the setup depends on the seed
  // as well.
  const dice = new Dice(seed);
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  const practice = joinPractice([generals, formations, ...family], true);
  const { player, settle } = practice;
  role.resetVars();
  role.countryId = player.info.country_id;
  // The generals of the veteran's children are the last in the list, and as many are cut off as
  // children have one. This must come before the children are removed, and at least one must have
  // a general, since splice(-0) would empty the list.
  player.generals.splice(-player.children.filter(({ general }) => general).length);
  player.children.length = 0;
  for (const kind of COSTS) player.goods.add(kind, 10_000_000);
  const parent = new Parent(practice);
  practice.logIn();
  parent.ask(Protocol.C_2_S_ALLGENERAL_INFO);
  parent.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);

  /** Waits for the birth of the next child. */
  const bear = (): ChildData => {
    // One millisecond past the time of birth, so that the birth is surely due.
    vi.advanceTimersByTime(player.birthAt - Date.now() + 1);
    settle();
    return role.child.childDataArr.at(-1)!;
  };
  /** Expects the client's record of each child to equal the server's. */
  const compare = () => {
    for (const child of role.child.childDataArr) {
      parent.look(child);
      // An empty record provides the names of the fields to compare. trainProgress is taken out
      // and so left unchecked.
      const { trainProgress, ...told } = new ChildRecord();
      const known = new ChildRecord();
      known.read(recordOf(player.children[child.pos - 1]));
      for (const field of Object.keys(told)) {
        // The field's name is part of both pairs, so that a failure tells which field differs.
        expect([field, child[field as keyof ChildRecord]]).toEqual([
          field,
          known[field as keyof ChildRecord],
        ]);
      }
    }
  };
  return { practice, player, parent, bear, compare };
}

test.each([1, 2, 3, 4, 5])(
  'a child lives from its birth to a weapon of its own, seed %i',
  (seed) => {
    const { player, parent, bear } = begin(seed);
    expect(role.child.childDataArr).toEqual([]);
    expect(role.child.isWifePregnant).toBe(true);
    const child = bear();
    expect(role.child.isWifePregnant).toBe(false);

    const stages = [child.section];
    const powers: number[] = [];
    // The limit ends the loop if the child gets stuck; the list of stages is then too short and
    // the test fails.
    for (let step = 0; step < 1000 && child.section < Section.FOURTEEN; step++) {
      parent.raise(child);
      // Goes on only when the stage has changed, so stages and powers get one entry per change.
      if (stages.at(-1) === child.section) continue;
      stages.push(child.section);
      const general = role.general.getGeneralById(child.generalId);
      // Before the child has become a general there is nothing to compare.
      if (!general) continue;
      expect(general).toMatchObject({ name: child.name, skill_id: child.skillId, isChild: true });
      powers.push(powerOf(player, player.children[0].general!));
    }
    const { ZERO, THREE, FOURTEEN } = Section;
    // All stages from 0 to FOURTEEN in order. THREE may pass within a single step and is expected
    // only if it was seen.
    const all = Array.from({ length: FOURTEEN + 1 }, (_, section) => section);
    // A newborn child is named, and moves from attributes to skills by itself.
    expect(stages).toEqual(all.filter((section) => section !== THREE || stages.includes(THREE)));
    expect(stages[0]).toBe(ZERO);
    expect(parent.refusals).toBe(0);
    // Equal to its sorted copy, so power never falls from one stage to the next.
    expect(powers).toEqual([...powers].sort((one, other) => one - other));
    expect(powers.at(-1)).toBeGreaterThan(2 * powers[0]);

    // The general fights with everything that the child has learnt.
    const { generals: places } = player.formations.get(player.defaultFormation)!;
    // Puts the child into the first place of the default formation, as armyOf takes its units from
    // there.
    places.set([...places.keys()][0], child.generalId);
    const general = player.children[0].general!;
    expect(armyOf(player).units.map(({ skillId }) => skillId)).toContain(general.skill_id);

    // Back at school, the child remains a general.
    const isServing = () => role.general.generalList.has(general.id);
    const { pos } = child;
    expect(isServing()).toBe(true);
    parent.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, { pos, bAttri: Anew.SKILL });
    expect([isServing(), child.section]).toEqual([false, Section.FOUR]);
    while (child.section < Section.FIVE) parent.raise(child);
    parent.ask(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos, choose: Choice.FORMER });
    expect([isServing(), child.section]).toEqual([true, Section.FOURTEEN]);
    // The general that returns must not stand beside a second one for the same child.
    expect([...role.general.generalList.values()].filter(({ isChild }) => isChild)).toHaveLength(1);
  },
);

test('children at different stages never mix', () => {
  const { player, parent, bear, compare } = begin(6);
  const siblings = [bear()];
  // A function, because the siblings and their stages change while the loop runs.
  const growing = () => siblings.filter(({ section }) => section < Section.FOURTEEN);
  for (let step = 1; growing().length > 0 && step < 3000; step++) {
    if (step % 150 === 0) compare();
    // A sibling joins at steps 150, 300 and 450, so that the four are at different stages.
    if (step % 150 === 0 && siblings.length < 4) {
      expectChild(player, () => {}, 0);
      // The client hears of the new child by asking for the list again.
      parent.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
      siblings.push(role.child.childDataArr.at(-1)!);
    }
    // The choice comes from the seeded dice and is the same in each run.
    parent.raise(growing()[Math.floor(Math.random() * growing().length)]);
  }
  compare();
  expect(siblings.map(({ section }) => section)).toEqual(Array(4).fill(Section.FOURTEEN));
  expect(siblings.map(({ pos }) => pos)).toEqual([1, 2, 3, 4]);
  // Four names and four general ids; a set of the same size proves that all eight differ.
  const own = siblings.flatMap(({ name, generalId }) => [name, generalId]);
  expect(new Set(own).size).toBe(own.length);
  expect(parent.refusals).toBe(0);
});

test('whatever the link loses, life goes on from what the server knows', () => {
  const { practice, parent, bear, compare } = begin(7);
  const child = bear();
  for (let step = 1; child.section < Section.FOURTEEN && step < 1500; step++) {
    // Six steps go through as usual, the seventh is taken while the link loses messages.
    if (step % 7 > 0) {
      parent.raise(child);
      continue;
    }
    // Set by hand, to see that logging in again switches it off.
    role.child.isAutoAwake = true;
    practice.lose(() => parent.raise(child));
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    expect(role.child.isAutoAwake).toBe(false);
    // After the new login the client asks for generals and children again, and must then match the
    // server, whichever message was lost.
    parent.ask(Protocol.C_2_S_ALLGENERAL_INFO);
    parent.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
    compare();
  }
  expect(child.section).toBe(Section.FOURTEEN);
  // No refusal means that the client did not act on an outdated state after any of the losses.
  expect(parent.refusals).toBe(0);
});
