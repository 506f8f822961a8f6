/*
 * Checks that buttons of the child windows send their messages. Each row of the table at the end
 * names a button, a function that opens its window and the expected message. The openers share one
 * path: `childAt` makes a record, `raise` feeds it to the model as the server's answer, and
 * `openView` shows the window. Further answers or taps then bring the window to the state in which
 * the button works. Records, answers and lookups agree on position 1.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { LEADER, loadLeader } from '@test/generals';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_PANEL_TYPE, CHILD_SECTION } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';

/** Record of a child at a stage. */
const childAt = (stage: CHILD_SECTION, teacherId = 0): GeneralSchoolChild => {
  // A child at stage `ONE` stays nameless, which makes the name window show its birth scene; from
  // the next stage on it shows the dialog for another name.
  const name = stage > CHILD_SECTION.ONE ? '阿斗' : '';
  return Object.assign(new GeneralSchoolChild(), { name, pos: 1, sex: 1, stage, teacherId });
};

/** Makes it the player's only child. */
function raise(child: GeneralSchoolChild): ChildData {
  // Gold, level and open functions are set here so that a lack of them does not hold back the
  // tested buttons.
  role.gold = 1e5;
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // The record goes through the answer handler, so the windows get a `ChildData` made by the model
  // and not a bare record.
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs: [child] });
  return role.child.getChildByPos(1)!;
}

async function openNaming(): Promise<Node> {
  const newborn = raise(childAt(CHILD_SECTION.ONE));
  const { node } = await openView(ViewModule.CHILD_CHANGE_NAME_VIEW, newborn, true);
  // Plays the server's proposal. It fills the field and thereby enables the confirm button, which
  // stays disabled for an empty name.
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME, { pos: 1, name: '阿斗' });
  // The lock is animated.
  clock.run(1, 0.1);
  return node;
}

/**
 * The child already has a name, so the lock fills its field from the record and needs no proposal.
 */
async function openRenaming(): Promise<Node> {
  const pupil = raise(childAt(CHILD_SECTION.TWO));
  const { node } = await openView(ViewModule.CHILD_CHANGE_NAME_VIEW, pupil, false);
  clock.run(1, 0.1);
  return node;
}

async function openTeachers(): Promise<Node> {
  // Loaded before the window opens, because the event below needs the leader among the player's
  // generals.
  loadLeader(101, 201);
  const pupil = raise(childAt(CHILD_SECTION.TWO, 1));
  const { node } = await openView(ViewModule.CHILD_TEACHER_VIEW, pupil);
  // Stands in for the player's choice in the list of teachers, so that there is a teacher to
  // confirm.
  EventCenter.instance.emit(
    EventEnum.CHILD_TEACHER_SELECT_EVENT,
    role.general.getGeneralById(LEADER)!,
  );
  return node;
}

/**
 * Returns an opener instead of opening at once, so the table can hold the same scene for several
 * stages and panels.
 */
const openSchool =
  (stage: CHILD_SECTION, type: CHILD_PANEL_TYPE.CHOOSE_HEAD | CHILD_PANEL_TYPE.CHILD_INFO) =>
  async () => {
    const child = childAt(stage);
    const data = raise(child);
    const { node } = await openView(ViewModule.CHILD_SCHOOL_VIEW, data);
    // The full record arrives before the event picks the panel, and `settle` lets pending work
    // finish before the node is handed over.
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child });
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data });
    await settle();
    return node;
  };

/**
 * One window at stage `NINE` serves two rows, one for each way of going on.
 */
const openWays = async () =>
  (await openView(ViewModule.CHILD_STEP_UP_VIEW, raise(childAt(CHILD_SECTION.NINE)))).node;

/** Opens a lesson that is free today and certain to succeed. */
const openLesson = (stage: CHILD_SECTION.TWO | CHILD_SECTION.FOUR) => async (): Promise<Node> => {
  const pupil = raise(childAt(stage, 1));
  // The stage decides the window: `FOUR` opens the training of skills, `TWO` that of attributes.
  const isSkill = stage === CHILD_SECTION.FOUR;
  const { node } = isSkill
    ? await openView(ViewModule.CHILD_REBUILD_SKILL_VIEW, pupil)
    : await openView(ViewModule.CHILD_REBUILD_ATTR_VIEW, pupil);
  const today = { refreshNum: 0, tainNum: 0, useGodBless: 1 };
  const projects = [1, 2, 3, 4];
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, { pos: 1, projects, ...today });
  // The attribute window needs a chosen lesson before its buttons apply; the skill window has a
  // button for each choice.
  if (!isSkill) {
    tap(findDeep(node, 'lesson0')!);
  }
  return node;
};

async function openLake(): Promise<Node> {
  const { node } = await openView(
    ViewModule.CHILD_AWAKE_PANEL,
    raise(childAt(CHILD_SECTION.SEVEN)),
  );
  // An offer of three projects with no hits so far, on a day without training, purchases or
  // refreshes.
  const offer = { count: 3, project: [1, 2, 3], skillId: 0, hitNum: 0, hitIndex: [] };
  const today = { awakeValue: 0, tainNum: 0, buyNum: 0, refreshNum: 0 };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, {
    pos: 1,
    hadSkill: [],
    ...offer,
    ...today,
  });
  return node;
}

/** Opens the choice of a skill after school or after the awakening. */
const openEnd = (stage: CHILD_SECTION.FIVE | CHILD_SECTION.EIGHT) => async (): Promise<Node> => {
  // The same record is given to the model and to the later answer, so both carry the skill.
  const child = Object.assign(childAt(stage), { skillId: 131 });
  const { node } = await openView(ViewModule.CHILD_SCHOOL_VIEW, raise(child));
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child });
  await settle();
  // The item is looked up without being required, since the opener serves two stages; where it
  // exists, it must be tapped to choose the skill.
  const skill = findDeep(node, 'ChildAwakeSkillItem');
  if (skill) {
    tap(skill);
  }
  return node;
};

// The same button name may occur in several rows, as `confirm` does, because each row opens its
// own window. The object after the rows gives the reason why a message has no row.
testButtons(
  [
    ['confirm', openNaming, 'C_2_S_GENERAL_SCHOOL_CHILD_CREATE'],
    ['confirm', openTeachers, 'C_2_S_GENERAL_SCHOOL_CHILD_TEACHER'],
    [
      'confirm',
      openSchool(CHILD_SECTION.TWO, CHILD_PANEL_TYPE.CHOOSE_HEAD),
      'C_2_S_GENERAL_SCHOOL_CHILD_HEAD',
    ],
    [
      'lock',
      openSchool(CHILD_SECTION.SIX, CHILD_PANEL_TYPE.CHILD_INFO),
      'C_2_S_GENERAL_SCHOOL_CHILD_BIND',
    ],
    ['btnWakeStudy', openWays, 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
    ['btnPracticeStudy', openWays, 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH'],
    ['btnTrain', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN'],
    ['btnRefresh', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH'],
    ['btnReStudy', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
    ['btn_1', openLesson(CHILD_SECTION.FOUR), 'C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4'],
    ['btn_2', openLesson(CHILD_SECTION.FOUR), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
    ['confirm', openEnd(CHILD_SECTION.FIVE), 'C_2_S_GENERAL_SCHOOL_MAKE_GENERAL'],
    ['btnRefresh', openLake, 'C_2_S_GENERAL_SCHOOL_AWAKE_INFO'],
    ['btnStop', openLake, 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP'],
    ['btnOK', openEnd(CHILD_SECTION.EIGHT), 'C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE'],
    ['confirm', openRenaming, 'C_2_S_GENERAL_SCHOOL_CHILD_RENAME'],
    ['god_tog', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS'],
  ],
  {
    C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN:
      'follows when a lantern has risen; until then all of them rest',
  },
);
