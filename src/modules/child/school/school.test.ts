/*
 * Plays through the school's views against a test server and checks what the player sees and which
 * requests go out. One stage is opened for the whole run, so tests share its children and gold,
 * and those that bend the pupil's record put it back. A test opens a view, taps nodes by path,
 * lets some seconds pass and then looks at panels, toasts or counted requests. Two sides of the
 * same child appear throughout: the server's record in stage.player and the client's model in
 * stage.role.
 */
import { openFamilyStage } from '@test/familyStage';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_PANEL_TYPE, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Label, type Node } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { ConfidantData } from '@/static_data/ConfidantData';
import { getText } from '@/utils/getText';
import { growthText } from './ChildFacts';

const { C_2_S_GENERAL_SCHOOL_CHILD_REBUILD: REBUILD, S_2_C_GENERAL_SCHOOL_PROJECT_INFO: LESSONS } =
  Protocol;
const {
  CHILD_SCHOOL_VIEW: SCHOOL,
  CHILD_STEP_UP_VIEW: WAYS,
  CHILD_CHANGE_NAME_VIEW: NAMING,
  CHILD_TEACHER_VIEW: TEACHERS,
  MESSAGE_BOX_VIEW: QUESTION,
} = ViewModule;
/**
 * Positions count from 1, while the server's array counts from 0, so the pupil at position 5 is
 * children[4].
 */
const ELDEST = 1;
const PUPIL = 5;
const NEWBORN = 7;

let stage: Awaited<ReturnType<typeof openFamilyStage>>;

// Runs once for all tests, so whatever a test changes in the stage is still there for the next
// one.
beforeAll(async () => {
  stage = await openFamilyStage();
  Connection.get().send(Protocol.C_2_S_ALLGENERAL_INFO);
  // Gives the answer about the generals time to arrive before the first test starts.
  await stage.pass(1);
});
// Toasts and requests are emptied in place, so that each test counts only its own.
beforeEach(() => {
  stage.toasts.length = 0;
  stage.server.requests.length = 0;
});
afterEach(() => UIManager.instance.hideAll());

/**
 * Looks the child up at each call. The assertion on the result means that the position must be
 * taken, or the test fails on the next access.
 */
const childAt = (pos: number): ChildData => stage.role.child.getChildByPos(pos)!;
const find = (view: ViewModule, path: string): Node =>
  UIManager.instance.getView(view)!.node.find(path)!;
const textAt = (view: ViewModule, path: string) => find(view, path).getComponent(Label)!.text;
/**
 * The seconds passed after the tap let answers and animations finish. Steps that must look at a
 * state in between pass a smaller number.
 */
const press = async (view: ViewModule, path: string, seconds = 2) => {
  tap(find(view, path));
  await stage.pass(seconds);
};
/** Panels on the school's board. */
const panels = () =>
  find(SCHOOL, 'bg/rightView')
    .children.filter(({ active }) => active)
    .map(({ name }) => name);

/** Lets the models load their state anew. */
const reconnect = () => {
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  return stage.pass(2);
};

test('a talk that ends before its panel has arrived is not shown any more', async () => {
  await openView(SCHOOL, childAt(PUPIL));
  await stage.pass(2);
  const talk = (panel: { data: ConfidantData } | { isShow: false }) =>
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, {
      type: CHILD_PANEL_TYPE.TALK_PANEL,
      ...panel,
    });
  // Both events go out with no waiting between them, so the request to hide comes before the panel
  // had time to load.
  talk({ data: new ConfidantData() });
  talk({ isShow: false });
  await stage.pass(1);
  expect(panels()).toEqual(['ChildSectionInfoPanel']);
});

test('a newborn is greeted, named, and has a teacher and its own looks before its first lesson', async () => {
  const child = stage.player.children[NEWBORN - 1];
  await openView(SCHOOL);
  await stage.pass(3);
  await press(SCHOOL, 'bg/rightView/confidant_appear_event_panel');
  await stage.pass(2);
  // Read before confirming, so the test expects whichever name the view proposes and depends on no
  // fixed one.
  const name = UIManager.instance.getView(NAMING)!.node.getComponentInChildren(EditBox)!.text;
  await press(NAMING, 'birth/nameLock/confirm', 9);
  expect(child).toMatchObject({ name, stage: Section.TWO });
  // The dialogue stays until the player goes on.
  expect(panels()).toContain('confidant_talk_view');
  await press(SCHOOL, 'bg/rightView/ChildSectionInfoPanel/board/confirm');
  expect(panels()).toEqual(['ChildChooseTeacherPanel']);
  await press(SCHOOL, 'bg/rightView/ChildChooseTeacherPanel/board/choose');
  await press(TEACHERS, 'strip/teachers/view/content/ChildTeacherToggle');
  await press(TEACHERS, 'strip/confirm');
  expect(panels()).toEqual(['child_choose_head_panel']);
  // Loading the state anew in the middle of the choice must not take the panel away, as the next
  // tap needs it.
  await reconnect();
  await press(SCHOOL, 'bg/rightView/child_choose_head_panel/board/confirm');
  expect(child.teacherId).toBeGreaterThan(0);
  expect(child.look).toBeGreaterThan(0);
  await press(SCHOOL, 'bg/rightView/ChildSectionInfoPanel/board/confirm');
  expect(UIManager.instance.getView(ViewModule.CHILD_REBUILD_ATTR_VIEW)).not.toBeNull();
});

// The teacher view is open while the models reload, and must survive the news that this brings.
test('news of the lessons end no choice of another teacher', async () => {
  await openView(SCHOOL, childAt(PUPIL));
  await stage.pass(2);
  await openView(TEACHERS, childAt(PUPIL));
  await reconnect();
  expect(UIManager.instance.getView(TEACHERS)).not.toBeNull();
});

test('a child learns also where nobody tells yet which general it will be', async () => {
  const pupil = stage.player.children[PUPIL - 1];
  const { look } = pupil;
  // Without looks the client knows no general for the child, which the check for generalId 0
  // confirms before the lesson is opened.
  pupil.look = 0;
  await openView(SCHOOL, childAt(PUPIL));
  await stage.pass(2);
  expect(childAt(PUPIL).generalId).toBe(0);
  await press(SCHOOL, 'bg/rightView/ChildSectionInfoPanel/board/confirm');
  expect(UIManager.instance.getView(ViewModule.CHILD_REBUILD_ATTR_VIEW)).not.toBeNull();
  // The record is shared with the later tests, so the looks are put back.
  pupil.look = look;
});

test('a school that refuses looks before the first lesson, and asks for them before skills, teaches all the same', async () => {
  const board = 'bg/rightView/';
  const goOn = () => press(SCHOOL, `${board}ChildSectionInfoPanel/board/confirm`);
  const confirmLooks = () => press(SCHOOL, `${board}child_choose_head_panel/board/confirm`);
  const pupil = stage.player.children[PUPIL - 1];
  const child = childAt(PUPIL);
  // The pupil's stage is renamed because the module already has a variable of that name, which is
  // still needed below.
  const { look, stage: before } = pupil;
  await openView(SCHOOL, child);
  await stage.pass(2);
  // Writes the values straight into the client's child and has the board choose its panel again,
  // so the client can be at another section than the server's record.
  const enter = (values: Partial<ChildData>) => {
    Object.assign(child, values);
    stage.role.child.showChildPanelBySection(child);
  };

  // A grown child gets no other looks.
  pupil.stage = Section.SIX;
  // This message names no teacher; the teacher is then written into the client's child together
  // with the section.
  stage.server.answer(LESSONS, { pos: PUPIL, teacherId: 0 });
  enter({ section: Section.TWO, generalId: 0, trainProgress: 0, teacherId: pupil.teacherId });
  await goOn();
  await confirmLooks();
  await goOn();
  const { CHILD_REBUILD_ATTR_VIEW, CHILD_REBUILD_SKILL_VIEW } = ViewModule;
  expect(UIManager.instance.getView(CHILD_REBUILD_ATTR_VIEW)).not.toBeNull();

  UIManager.instance.hide(CHILD_REBUILD_ATTR_VIEW);
  // The server is already at section four while the client is set to three. Confirming the looks
  // has to bring the client up to four, and only then does the button lead to the skills.
  pupil.stage = Section.FOUR;
  enter({ section: Section.THREE, teacherId: pupil.teacherId });
  await goOn();
  await confirmLooks();
  expect(child.section).toBe(Section.FOUR);
  await goOn();
  expect(UIManager.instance.getView(CHILD_REBUILD_SKILL_VIEW)).not.toBeNull();
  Object.assign(pupil, { look, stage: before });
});

test('however quickly the player turns from child to child, the board shows the last one alone', async () => {
  await openView(SCHOOL, childAt(ELDEST));
  await stage.pass(2);
  const heads = find(SCHOOL, 'bg/list/listScroll/view/content').children;
  // Takes the heads at indexes 1, 3 and 4 of the list and skips the others.
  const [, awakening, , learning, small] = heads;
  // No time passes between these taps, so what they load overlaps. The last tap is on the learning
  // child, which was also tapped second, so an early answer for it must not confuse the board.
  for (const head of [small, learning, awakening, learning]) {
    tap(head);
  }
  await stage.pass(3);
  expect(textAt(SCHOOL, 'bg/infoNode/facts/name')).toBe('云舟');
  expect(panels()).toEqual(['ChildSectionInfoPanel']);
  // The record of another child comes late.
  const chosen = heads.map((head) => head.find('selIcon')!.active);
  // Compares the whole list, so a second head still marked as selected fails the test as well as a
  // missing mark.
  expect(chosen).toEqual(heads.map((head) => head === learning));
});

/** Loses the server's next news about a child. */
function missNews(): void {
  // Replaces the server's answer method until the first message about a child, which is dropped
  // and puts the former method back. Other messages pass through meanwhile. The method is bound
  // because it is called here without its object.
  const { server } = stage;
  const answer = server.answer.bind(server);
  server.answer = (id, ...message) => {
    if (id === Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO) {
      server.answer = answer;
    } else {
      answer(id, ...message);
    }
  };
}

/** Starts another awakening of the eldest child, which asks two questions. */
async function awakenAnew(): Promise<void> {
  await press(WAYS, 'ScrollviewSteps/view/content/wakeStep/step/buttons/btnWakeStudy', 1);
  await press(QUESTION, 'spBg/bottomBar/layout/confirm', 0.4);
  // After the first question nothing may have been sent yet; the request belongs to the second
  // one. The check needs an empty request list, so callers clear it before a repeated call.
  expect(stage.count(REBUILD)).toBe(0);
  await press(QUESTION, 'spBg/bottomBar/layout/confirm');
  expect(stage.count(REBUILD)).toBe(1);
}

test('whom the server does not let awaken anew is still what he was', async () => {
  const { goods } = stage.player;
  await openView(WAYS, childAt(ELDEST));
  const gold = goods.get(REWARD_GOODS_TYPE.GOLD);
  // Takes away exactly what is there, for example 500 and then -500, which leaves 0 and makes the
  // server refuse.
  goods.add(REWARD_GOODS_TYPE.GOLD, -gold);
  // Not every server says that it refuses.
  stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP);
  await awakenAnew();
  // The message with the refusal was dropped, so the player must be told even without it.
  expect(stage.toasts).toContain(getText('child.purple.rule22'));
  expect(childAt(ELDEST).section).toBe(Section.FOURTEEN);
  expect(UIManager.instance.getView(ViewModule.CHILD_AWAKE_PANEL)).toBeNull();

  goods.add(REWARD_GOODS_TYPE.GOLD, gold);
  // The refused attempt above already counted as one request, and awakenAnew expects to start from
  // none.
  stage.server.requests.length = 0;
  // This time the server agrees but its news of the child is lost, and the client must still reach
  // section seven.
  missNews();
  await awakenAnew();
  expect(childAt(ELDEST).section).toBe(Section.SEVEN);
  expect(UIManager.instance.getView(ViewModule.CHILD_AWAKE_PANEL)).not.toBeNull();
  expect(UIManager.instance.getView(WAYS)).toBeNull();
});

test('a child learns anew for all of the gold, but not for one less', async () => {
  const price = 20;
  const learn = async (gold: number) => {
    // Sets the section before each attempt, since the awakening above left the eldest child at
    // another one.
    Object.assign(childAt(ELDEST), { section: Section.TWELVE });
    stage.role.gold = gold;
    await openView(WAYS, childAt(ELDEST));
    await press(WAYS, 'ScrollviewSteps/view/content/studyStep/step/buttons/btnAttrStudy', 1);
    await press(QUESTION, 'spBg/bottomBar/layout/confirm', 1);
    UIManager.instance.hideAll();
    return stage.count(REBUILD);
  };
  // With 19 gold no request leaves the client, and with 20 exactly one does. The second count is 1
  // and not 2 because the first attempt sent nothing.
  expect(await learn(price - 1)).toBe(0);
  expect(await learn(price)).toBe(1);
});

// The tenths are not simply rounded, as 1.256 would give 1.3, nor simply cut, as 0.996 would give
// 0.9. A whole number keeps its decimal place.
test.each([
  [1.256, '1.2'],
  [0.996, '1.0'],
  [2, '2.0'],
])('a growth of %d is written as %s', (growth, text) => {
  expect(growthText(growth)).toBe(text);
});
