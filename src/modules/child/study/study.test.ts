/*
 * Drives the lesson screens against a test server and compares the state of both sides.
 * `stage.player` is what the server holds and `stage.role` what the client holds, so a test
 * prepares one or both, taps, and lets time pass for the answers to arrive. A single stage serves
 * all tests. What one test leaves in a child is still there for the next, and the helpers
 * therefore set the lesson state again.
 */
import { openFamilyStage } from '@test/familyStage';
import { tap } from '@test/scene';
import { openView, question, settle } from '@test/testStage';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_TRAIN_EFFECT, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { ConfidantTalkPanel } from '@/modules/confidant/talk/ConfidantTalkPanel';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { ChildSectionInfoPanel } from '../school/ChildSectionInfoPanel';
import { ChildChooseSkillPanel } from './ChildChooseSkillPanel';
import type { ChildRebuildAttrView } from './ChildRebuildAttrView';
import { Training } from './Training';

const { C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN: TRAIN, S_2_C_GENERAL_SCHOOL_PROJECT_INFO: LESSONS } =
  Protocol;
/** Number of the child that learns attributes. */
const POS = 6;

let stage: Awaited<ReturnType<typeof openFamilyStage>>;

beforeAll(async () => {
  stage = await openFamilyStage();
});
// The stage outlives each test, so its open views are closed here before the next one looks up
// views by name.
afterEach(() => UIManager.instance.hideAll());
afterAll(() => vi.restoreAllMocks());

/** Child on the server, and on the client. */
const pupil = () => stage.player.children[POS - 1];
/**
 * The client finds a child by position, counted from one. The server's array starts at zero, so
 * `POS` 6 is index 5 there.
 */
const child = () => stage.role.child.getChildByPos(POS)!;

/**
 * Prepares both sides, since the stage and lessons live on the server while gold is held on each.
 * The server's gold grows by 100,000 with a call; the client's is set to that amount.
 */
function beAtSchool(trainings: number): void {
  pupil().stage = Section.TWO;
  pupil().school.trainings = trainings;
  stage.player.goods.add(Kind.GOLD, 1e5);
  stage.role.gold = 1e5;
}

test('after its last lesson a child comes home, and goes on with its skills', async () => {
  // One training short of the limit, so the single lesson below finishes the school.
  beAtSchool(CommonConfig.CHILD_TRAIN_RANK1 - 1);
  pupil().school.isBlessed = true;
  const { node: school } = await openView(ViewModule.CHILD_SCHOOL_VIEW, child());
  await stage.pass(0.5);
  tap(school.getComponentInChildren(ChildSectionInfoPanel)!.node.find('confirm')!);
  await stage.pass(0.5);
  const view = UIManager.instance.getView(ViewModule.CHILD_REBUILD_ATTR_VIEW)!;
  tap(view._lessons[2].node);
  tap(view.node.find('btnTrain')!);
  await stage.pass(0.5);
  // The words have to show while the view is still open. The 4 seconds after this leave time for
  // the view to close and the dialogue to appear in the school.
  expect(view.node.find('childproNode/words')!.active).toBe(true);
  await stage.pass(4);
  expect(child().section).toBe(Section.FOUR);
  expect(view.isValid).toBe(false);
  expect(school.getComponentInChildren(ConfidantTalkPanel)).not.toBeNull();
});

test.each([
  ['confirm', Section.SIX],
  ['remain', Section.FOURTEEN],
])(
  'after a second school "%s" gives up one of two states only after a question',
  async (button, stageAfter) => {
    const [general] = stage.player.children;
    const child = stage.role.child.getChildByPos(1)!;
    // The former life is a deep copy with its own stage, so the two states share no nested objects
    // and "remain" can be told from "confirm" by the stage alone.
    general.former = { ...structuredClone(general.life), stage: Section.FOURTEEN };
    general.stage = Section.FIVE;
    const { node: school } = await openView(ViewModule.CHILD_SCHOOL_VIEW, child);
    await stage.pass(0.5);
    tap(school.getComponentInChildren(ChildChooseSkillPanel)!.node.find(button)!);
    await stage.pass(0.5);
    // The tap alone must change nothing on the server; the stage may move only after `onConfirm`
    // of the question.
    expect(general.stage).toBe(Section.FIVE);
    // Not every server tells the new state by itself.
    stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
    question()!.onConfirm();
    await stage.pass(0.5);
    expect(child.section).toBe(stageAfter);
  },
);

/** Runs an automatic training of some lessons. */
async function learnAlone(lessons: number): Promise<ChildRebuildAttrView> {
  beAtSchool(4);
  const view = await openView(ViewModule.CHILD_REBUILD_ATTR_VIEW, child());
  view['_training'].childInfoReq();
  await stage.pass(0.5);
  tap(view.node.find('run/btnAutoTrain')!);
  await settle();
  const picker = UIManager.instance.getView(ViewModule.ADJUST_NUM_UI1)!;
  // Goes to the minimum and then adds one per wanted lesson. `learnAlone(3)` adds three times and
  // its test expects three lessons, so the minimum stands for none.
  picker.onMin();
  for (let count = 0; count < lessons; count++) {
    picker.onAdd();
  }
  // Forgets the requests made while setting up, so that later counts cover this run alone.
  stage.server.requests.length = 0;
  picker.confirm();
  return view;
}

/** Spends all gold on both sides. */
function spendAll(): void {
  // Adding the negative of the stock brings the server's gold to exactly zero, whatever earlier
  // tests left there.
  const { player, role } = stage;
  player.goods.add(Kind.GOLD, -player.goods.get(Kind.GOLD));
  role.gold = 0;
}

/** Offers lessons without the best grade. */
const dullLessons = () =>
  Object.values(StaticData.instance.hobby.json)
    .filter(({ effectValue }) => effectValue !== CHILD_TRAIN_EFFECT.HIGH)
    .slice(0, 4)
    .map(({ ident }) => ident);

test('by itself a child has as many lessons as wanted, all of the best, one after the other', async () => {
  // Starts unblessed and with four lessons below the best grade, so the result expected at the end
  // cannot come from this offer as it stands.
  Object.assign(pupil().school, { isBlessed: false, projects: dullLessons() });
  const frame = () => clock.run(0.05);
  // Listeners after the models may hear of the lessons a frame later.
  EventCenter.instance.on(EventEnum.CHILD_PROJECT_UPDATE, frame, 'test');
  // The view opens after the listener above is registered. Opening it first would change the order
  // of listeners that this test is about.
  const view = await learnAlone(3);
  const effects: (number | undefined)[] = [];
  // The limit of 99 rounds ends the test with a failed expectation, not an endless loop, if the
  // cover never goes away.
  for (let round = 0; round < 99 && view.node.find('run/cover')!.active; round++) {
    // The server answers late; no other lesson is requested meanwhile.
    clock.run(3);
    // `wishes` holds the lesson requests of the whole run and `effects` those already read. With
    // two read and three sent, `slice(2)` leaves the third.
    const wishes = stage.server.sent(TRAIN);
    const [wish] = wishes.slice(effects.length);
    if (wish) {
      // The grade is looked up before `stage.settle()`, while the server still has the offer that
      // the request's position refers to.
      const project = pupil().school.projects[wish.projectPos];
      effects.push(StaticData.instance.hobby.getItemById(project)?.effectValue);
    }
    // A round reads at most one request. If a second were sent before the answer, `wishes` would
    // be longer than `effects` and the test would fail here.
    expect(wishes.length).toBe(effects.length);
    stage.settle();
  }
  const { HIGH } = CHILD_TRAIN_EFFECT;
  // The event centre is shared by the tests, so the listener must go or it would run the clock in
  // later ones.
  EventCenter.instance.off(EventEnum.CHILD_PROJECT_UPDATE, frame, 'test');
  expect(effects).toEqual([HIGH, HIGH, HIGH]);
  // Four trainings from `learnAlone` and the three lessons of this run make 7.
  expect(pupil().school).toMatchObject({ trainings: 7, isBlessed: true });
});

// Each row holds a reason for the title and the action that should stop the run.
test.each<[string, (view: ChildRebuildAttrView) => void]>([
  ['its button is tapped', ({ node }) => tap(node.find('run/btnAutoTrain')!)],
  ['the screen closes', (view) => view.disposeSelf()],
  ['the link was lost', () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS)],
  ['there is no gold left', spendAll],
  ['the school refuses', () => Object.assign(pupil(), { teacherId: 0 })],
])('lessons by themselves end when %s', async (_, end) => {
  // Kept because the row with the refusal sets it to 0 on the shared child; the last line puts it
  // back.
  const { teacherId } = pupil();
  // Fifty lessons are far more than 4 seconds are expected to use up, so the run should stop
  // through `end` and not by reaching its number.
  const view = await learnAlone(50);
  await stage.pass(4);
  // Starting from 4, more than 5 means that at least two lessons went through, so the run has gone
  // on by itself.
  expect(pupil().school.trainings).toBeGreaterThan(5);
  end(view);
  await stage.pass(2);
  // The count is taken 2 seconds after the end, which lets a lesson already under way finish. The
  // next 12 seconds must then add none.
  const { trainings } = pupil().school;
  await stage.pass(12);
  expect(pupil().school.trainings).toBe(trainings);
  // In the row that closes the screen the view is no longer valid, so its nodes are not looked at.
  if (view.isValid) {
    expect(view.node.find('run/cover')!.active).toBe(false);
  }
  pupil().teacherId = teacherId;
});

test('lessons cost gold after the free ones of the day, less with a discount, and more with the god', () => {
  const { role, server } = stage;
  role.discountInfo.set(DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST, 0.99);
  const training = new Training(child());
  // No time passes between the answer and the reading, so the model has to apply an answer at
  // once. A `tainNum` of 29 is still free, 30 and 41 cost 19, 42 costs 29 and 999 costs 49; the
  // total is 10 higher in each pair.
  const prices = [29, 30, 41, 42, 999].map((tainNum) => {
    server.answer(LESSONS, { pos: POS, tainNum, projects: [1, 2, 3, 4], useGodBless: 1 });
    return [training.trainCost, training.trainCostTotal()];
  });
  expect(prices).toEqual([
    [0, 10],
    [19, 29],
    [19, 29],
    [29, 39],
    [49, 59],
  ]);
});
