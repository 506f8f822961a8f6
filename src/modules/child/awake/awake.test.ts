/*
 * Plays the awakening panel against a simulated server: the tests tap lanterns, confirm questions,
 * move the clock and then count the requests to take an event. They share one stage, so `goToLake`
 * resets the offer, chain, progress and holdings on the server before it opens the panel. Time
 * passes with `stage.pass`, or with `clock.run` followed by `stage.settle` where the answer has to
 * come late. The last test needs no stage and checks `AwakeOffer` alone.
 */
import { openFamilyStage } from '@test/familyStage';
import { tap } from '@test/scene';
import { openView, question, settle } from '@test/testStage';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ChildAwakeAutoData } from '@/cache/child/ChildAwakeAutoData';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { AwakeOffer } from './AwakeOffer';
import { ChildAwakeFinishPanel } from './ChildAwakeFinishPanel';
import type { ChildAwakePanel } from './ChildAwakePanel';

const { C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN: TAKE } = Protocol;
/** Number of the child that awakens. */
const POS = 2;
/** A skill that it can find, and events of all ranks. */
const SKILL = 131;
/**
 * These take the places 0 to 2 on the lake; the event in `fourth` has place 3.
 */
const OFFER = [9, 22, 36];
const COSTS = [Kind.GOLD, Kind.BUN, Kind.MEAT, Kind.WINE, Kind.PEARL, Kind.JADE, Kind.CENSER];

let stage: Awaited<ReturnType<typeof openFamilyStage>>;

beforeAll(async () => {
  stage = await openFamilyStage();
});
// Closes the views but keeps the stage, so the next test opens its own panel.
afterEach(() => UIManager.instance.hideAll());
afterAll(() => vi.restoreAllMocks());

/** Awakening on the server. */
const awakening = () => stage.player.children[POS - 1].awakening!;
const child = () => stage.role.child.getChildByPos(POS)!;

async function goToLake(offer = {}): Promise<ChildAwakePanel> {
  // Fields in `offer` override these defaults. Found skills are not reset, so a test that depends
  // on them has to pass them.
  Object.assign(awakening(), { offer: OFFER, fourth: 0, chain: [], progress: 100, ...offer });
  for (const kind of COSTS) {
    stage.player.goods.add(kind, 1e5);
  }
  stage.role.gold = 1e5;
  const view = await openView(ViewModule.CHILD_AWAKE_PANEL, child());
  await stage.pass(1);
  // Drops what was requested while the panel opened, so that `taken` counts only what the test
  // itself causes.
  stage.server.requests.length = 0;
  return view;
}

/** Events that the client has requested. */
const taken = () => stage.server.sent(TAKE);

/** Agrees to all questions about an event. */
async function agree(): Promise<void> {
  // A confirmed question may lead to another one, so this goes on until none is open after
  // settling.
  for (await settle(); question(); await settle()) {
    question()!.onConfirm();
  }
}

/** Spends all gold and goods on the server. */
function spendAll(): void {
  const { player, role } = stage;
  for (const kind of COSTS) {
    // Adding the negative of the amount held brings it to zero.
    player.goods.add(kind, -player.goods.get(kind));
  }
  role.gold = 0;
}

const runAlone = (wishes: Partial<ChildAwakeAutoData>) =>
  EventCenter.instance.emit(
    EventEnum.CHILD_AWAKE_START_AUTO,
    Object.assign(new ChildAwakeAutoData(), wishes),
  );

test('one lantern rises at a time, and becomes an event when it has arrived', async () => {
  const { _eventItems: lanterns } = await goToLake();
  tap(lanterns[0].node);
  tap(lanterns[1].node);
  await agree();
  clock.run(0.3);
  tap(lanterns[2].node);
  // The lantern is still rising after 0.3 seconds, so no event may have been requested yet.
  expect(taken().length).toBe(0);
  clock.run(3);
  tap(lanterns[2].node);
  clock.run(3);
  // Only the first tap counts, although lantern 2 was tapped both before and after the three
  // seconds in which the first one arrived.
  expect(taken()).toEqual([{ pos: POS, index: 0 }]);
});

test('an event that is gone before the player has decided is not taken', async () => {
  const { _eventItems: lanterns } = await goToLake({ fourth: SKILL });
  tap(lanterns[3].node);
  await settle();
  // The event disappears on the server while the question is still open, and the client hears of
  // it before `agree` confirms.
  awakening().fourth = 0;
  Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos: POS, refresh: 0 });
  stage.settle();
  await agree();
  await stage.pass(2);
  expect(taken().length).toBe(0);
  // The dropped event must not block the panel, so another lantern can still be taken.
  tap(lanterns[0].node);
  await agree();
  await stage.pass(2);
  expect(taken().length).toBe(1);
});

test('after a refusal the lantern is back, even if its news are lost', async () => {
  const { _eventItems: lanterns } = await goToLake();
  // With nothing on offer the server refuses the request.
  Object.assign(awakening(), { offer: [] });
  const answer = stage.server.answer.bind(stage.server);
  // Passes on all answers except the awakening info, which could otherwise bring the lantern back.
  const silence = vi.spyOn(stage.server, 'answer').mockImplementation((id, ...values) => {
    if (id !== Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO) {
      answer(id, ...values);
    }
  });
  // The second round is the proof: a second request can go out only if the lantern is there to be
  // tapped again.
  for (const tries of [1, 2]) {
    tap(lanterns[0].node);
    await agree();
    await stage.pass(5);
    expect(taken().length).toBe(tries);
  }
  // The server is shared, so later tests would get no awakening info without this.
  silence.mockRestore();
});

// The last column lists the places allowed for the first event. A wish for a skill or something
// special must lead to place 3 at once; without a wish, one of the places 0 to 2 comes first, even
// though a skill is on offer.
test.each<[wish: string, Partial<ChildAwakeAutoData>, fourth: number, first: number[]]>([
  ['a skill', { num: 2, isSpeSkill: true }, SKILL, [3]],
  ['something special', { num: 3, isSpeEvent: true }, -1, [3]],
  ['neither', { num: 3 }, SKILL, [0, 1, 2]],
])(
  'by itself an awakening takes so many events, one after the other, of which %s',
  async (_, wishes, fourth, first) => {
    await goToLake({ fourth });
    runAlone(wishes);
    for (let round = 1; round < 12; round++) {
      // The server answers late.
      clock.run(4);
      // The answer is held back until the end of the round, so each round may add one request at
      // most: no more than three after round 3.
      expect(taken().length).toBeLessThanOrEqual(round);
      stage.settle();
      await settle();
    }
    expect(taken().length).toBe(wishes.num);
    expect(first).toContain(taken()[0].index);
    expect(stage.role.child.isAutoAwake).toBe(false);
  },
);

test.each([
  [1, false],
  [2, true],
  [3, false],
])(
  'of %i special events taken by themselves, the first one is told as a story: %s',
  async (num, isStory) => {
    await openView(ViewModule.CHILD_SCHOOL_VIEW, child());
    await goToLake({ fourth: -1 });
    runAlone({ num, isSpeEvent: true });
    // Looks every 0.4 seconds, for up to 3.6 seconds, so that the check for the story comes soon
    // after the first request and not after later ones.
    for (let waited = 0; waited < 9 && taken().length === 0; waited++) {
      await stage.pass(0.4);
    }
    await stage.pass(0.4);
    expect(UIManager.instance.isOpenOrDue(ViewModule.CONFIDANT_TALK_VIEW)).toBe(isStory);
    await stage.pass(12);
    expect(taken().length).toBe(num);
  },
);

test.each<[string, (view: ChildAwakePanel) => void]>([
  ['its button is tapped', ({ node }) => tap(node.find('btnAutoAwake')!)],
  ['the screen closes', (view) => view.disposeSelf()],
  ['the link was lost', () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS)],
  ['the server refuses', () => Object.assign(awakening(), { offer: [] })],
  ['something is missing', spendAll],
])('an awakening by itself ends when %s', async (_, end) => {
  const view = await goToLake();
  runAlone({ num: 40 });
  await stage.pass(5);
  // Makes sure that the run has really gone on by itself before it is ended.
  expect(taken().length).toBeGreaterThan(1);
  end(view);
  await stage.pass(1);
  // Counted a second after the end, which leaves room for a request already under way; the next
  // twelve seconds must add none.
  const { length } = taken();
  await stage.pass(12);
  expect(taken().length).toBe(length);
  expect(stage.role.child.isAutoAwake).toBe(false);
});

test('under the full moon a child goes home with a skill of its choice', async () => {
  const { node: school } = await openView(ViewModule.CHILD_SCHOOL_VIEW, child());
  await stage.pass(0.5);
  const { CHILD_AWAKE_MAX_PROGRESS: whole } = CommonConfig;
  // One short of the maximum, so a single event has to fill the moon and close the panel.
  const view = await goToLake({ progress: whole - 1, skills: [SKILL] });
  tap(view._eventItems[0].node);
  await agree();
  await stage.pass(6);
  expect(view.isValid).toBe(false);
  const { node: panel } = school.getComponentInChildren(ChildAwakeFinishPanel)!;
  // Nothing is chosen yet, so this tap must leave the panel open for the choice that follows.
  tap(panel.find('btnOK')!);
  tap(panel.find('chooseSkillList/view/content')!.children[0]);
  // A server may refuse without a word.
  const { skills } = awakening();
  // The server no longer knows the skill and its tip is lost, yet the player must still see a
  // message.
  Object.assign(awakening(), { skills: [] });
  stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP);
  tap(panel.find('btnOK')!);
  await stage.pass(1);
  expect(stage.toasts).toContain(getText('child.purple.rule22'));

  // Puts the skills back and lets the client load them, so that the same choice can succeed.
  Object.assign(awakening(), { skills });
  Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos: POS, refresh: 0 });
  await stage.pass(1);
  stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
  tap(panel.find('btnOK')!);
  await stage.pass(1);
  // The child info was lost too, but the client must still show the new section and skill. The
  // shared child stays in this state, as nothing here sets it back.
  expect(child()).toMatchObject({ section: Section.NINE, skillId: SKILL });
});

// `count` limits the ordinary places, so 1 leaves only place 0 of three. A `skillId` other than 0,
// even -1, adds place 3, also when `count` is 0.
test.each([
  [{ count: 3, project: OFFER, skillId: 0 }, [0, 1, 2]],
  [{ count: 1, project: OFFER, skillId: -1 }, [0, 3]],
  [{ count: 0, project: [], skillId: SKILL }, [3]],
])('%o offers events at %o', (offer, places) => {
  const { events } = new AwakeOffer(offer, []);
  expect(events.map(({ index }) => index)).toEqual(places);
});
