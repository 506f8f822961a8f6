/*
 * Runs the chapter tasks, main tasks, daily doors and targets against a test server. The tests
 * follow one pattern: open a window, let the server answer, tap, then compare the texts shown and
 * the requests sent. Role, server and toasts are created once and shared by all tests, so a test
 * that changes the role or spies on a method has to leave things fit for the next one.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { NewTaskTips } from './NewTaskTips';

const { role, server, toasts } = await openTestStage();

/**
 * Reads the labels of that name which are really visible. Hidden rows are kept in the list with
 * their old texts and would otherwise be counted.
 */
const textsOf = (node: Node, name: string): string[] =>
  node
    .getComponentsInChildren(Label)
    .filter((label) => label.node.name === name && label.node.activeInScene)
    .map(({ text }) => text);

/** The tasks of a chapter in the states in which they are told: 0 open, 1 done, 2 drawn. */
function tellChapter(chapter_id: number, states: number[], chapter_status = 0): void {
  // Ids follow from the chapter: the second task of chapter 1 is 102. Drawn tasks count as
  // finished too, so the states 1, 0, 2, 1 give a `finish_num` of 3.
  server.answer(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO, {
    chapter_id,
    chapter_status,
    finish_num: states.filter((state) => state > 0).length,
    task_ary: states.map((reward_status, index) => {
      return { task_id: 100 * chapter_id + index + 1, progress: 0, reward_status };
    }),
  });
}

/**
 * Without a tip this gives three undefined values, so the case of no tip is checked on the method
 * itself.
 */
const tip = () => {
  const { taskTitle, taskReward, chapter_finish } = role.newTask.getTaskInfoShowTips() ?? {};
  return [taskTitle, taskReward, chapter_finish];
};

// The states 1, 0, 2, 1 belong to 101 to 104. The finished 101 and 104 move to the front, the open
// 102 follows and the drawn 103 comes last. With chapter status 1 the tip names the chapter and
// its reward, and with status 2 there is no tip.
test('what can be fetched comes first, and the tip names it', () => {
  tellChapter(1, [1, 0, 2, 1]);
  expect(role.newTask.taskInfo?.task_ary.map(({ task_id }) => task_id)).toEqual([
    101, 104, 102, 103,
  ]);
  expect(tip()).toEqual(['击败黄巾力士', '银两*200     粮草*1000', false]);
  tellChapter(1, [2, 2, 2, 2, 2, 2], 1);
  expect(tip()).toEqual(['第一章·乱世初行', '银两*1200     黄金*30...', true]);
  tellChapter(1, [2, 2, 2, 2, 2, 2], 2);
  expect(role.newTask.getTaskInfoShowTips()).toBeNull();
  expect([10, 15, 20].map((chapter) => role.newTask._getNumCn(chapter))).toEqual([
    '第一十章',
    '第一十五章',
    '第二十章',
  ]);
});

// In the last chapter, status 1 announces the finished chapter and status 2 leaves the general
// title. A hidden button would put `false` into the list and fail the comparison.
test('the way to the tasks stays when all chapters are done', async () => {
  const { node } = await openView(ViewModule.MENU_VIEW);
  const button = node.getComponentInChildren(NewTaskTips)!.node;
  const last = StaticData.instance.taskSection.maxChapter;
  const titles = [1, 2].map((chapterStatus) => {
    tellChapter(last, [2, 2, 2, 2, 2, 2], chapterStatus);
    return button.activeInScene && button.find('title')?.getComponent(Label)?.text;
  });
  expect(titles).toEqual([expect.stringMatching(/^已完成：第一十二章/), '主线任务']);
});

// Both targets are reported as complete, but just the open task 101 changes, from 0 to 1. Task 102
// stays at 2, so a drawn reward cannot be offered again.
test('a target that is done finishes the chapter task of its id, unless its reward is drawn', () => {
  tellChapter(1, [0, 2]);
  const tasks = [101, 102].map((task_id) => ({ task_id, is_complete: 1 }));
  server.answer(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary: tasks });
  const states = role.newTask.taskInfo?.task_ary.map(({ reward_status }) => reward_status);
  expect([states, role.targetTask?.new_task_info_ary]).toEqual([[1, 2], tasks]);
});

test('the chapter is shown as the server tells it; a task without a row gets no line', async () => {
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  // The order counts as well, since the whole list of requests is compared.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO, undefined],
    [Protocol.C_2_S_LOAD_MAIN_TASK, undefined],
    [Protocol.C_2_S_VITALITY_LOAD, undefined],
  ]);
  // The seventh task, 107, has no static row: six lines appear, and the title counts 3 of 6
  // although seven tasks were sent.
  tellChapter(1, [1, 0, 2, 1, 0, 0, 0]);
  expect(textsOf(node.find('task_list')!, 'task_name')).toHaveLength(6);
  expect(textsOf(node, 'task_count')).toEqual(['3/6']);
  // The rows have labels of this name too; the first one found is that of the title. It holds the
  // first and the third reward of the chapter.
  expect(textsOf(node, 'reward_value_0')[0]).toBe('银两*1200\n驽马*1\n');
  // Going from six rows to two shows that the surplus ones are hidden.
  tellChapter(2, [0, 0]);
  expect(textsOf(node.find('task_list')!, 'task_name')).toEqual(['击败裴元绍', '麾下拥有3名武将']);
});

// Chapter 4 completed plays the opening of chapter 5 at speed 0.5. Chapter 12 is the last, so it
// is drawn without an opening. In state 0 the tap neither plays nor asks for anything.
test.each([
  [4, 1, ['effect/ui/task/task_5', 0.5]],
  [12, 1, null],
  [4, 0, undefined],
])('chapter %i in state %i opens the next one', async (chapter, state, opening) => {
  // The animation is replaced by a call of its callback, so the request for the reward is sent
  // within the tap itself.
  const play = vi
    .spyOn(UIManager.instance, 'showScreenAnim')
    .mockImplementation((_, begun) => begun());
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  tellChapter(chapter, [2, 2, 2, 2, 2, 2], state);
  // Drops the requests made on opening, so that what the tap sends stands alone.
  server.requests.length = 0;
  tap(node.find('task_title/task_bg_btn')!);
  const played = play.mock.calls.map(([path, , speed]) => [path, speed]);
  expect(played).toEqual(opening ? [opening] : []);
  const draw = [Protocol.C_2_S_CHAPTER_TASK_DRAW_REWARD, { chapter_id: chapter, task_id: -1 }];
  expect(server.requests).toEqual(state ? [draw] : []);
  // A server may answer with the rewards only.
  server.requests.length = 0;
  // The answer does not contain the chapter, so it has to be followed by a request for the
  // chapter's current state.
  server.answer(Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD, { task_id: -1, reward_ary: [] });
  expect(server.requests).toEqual([[Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO, undefined]]);
  play.mockRestore();
});

/**
 * The page is found by its module type inside the common window, and is there after things have
 * settled.
 */
const openMainTasks = async () => {
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_MAIN_TASK);
  await settle();
  return window.node.find(`container/${MOUDLE_TYPE.MOUDLE_MAIN_TASK}`)!;
};
/**
 * State 1 is a task not taken on yet, 2 one that is. Completion is told separately, so a task can
 * be complete before it is taken on.
 */
const info = (task_id: number, state: number, is_complete: number) => ({
  task_id,
  state,
  is_complete,
});
const button = (page: Node) => page.find('task_detail_ui/btn')!.getComponentInChildren(Label)!.text;

// The three answers reach the same window in turn, so the second also shows that a lit dot goes
// out again.
test('a red dot leads to main tasks that are done, also to those not taken on yet', async () => {
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  const isMarked = (...task_info_ary: ReturnType<typeof info>[]) => {
    server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary });
    return node.find('main_point')!.active;
  };
  const open = info(22, 2, 0);
  expect([isMarked(open, info(1, 1, 1)), isMarked(open), isMarked(info(1, 2, 1))]).toEqual([
    true,
    false,
    true,
  ]);
});

// Each case changes one thing in a record that asks for nothing. Both chest cases have
// `rewardTaken` 1 and differ in the credit: 40 lights the dot, 20 does not.
test.each([
  ['nothing', {}, false],
  ['the check-in', { needCheckin: 1 }, true],
  ['a task that is done', { VitalityItem: [{ id: 1, num: 1 }] }, true],
  ['a task whose reward is taken', { VitalityItem: [{ id: 1, num: 255 }] }, false],
  ['a chest', { credit: 40, rewardTaken: 1 }, true],
  ['an empty chest', { credit: 20, rewardTaken: 1 }, false],
])('a red dot leads to the daily rewards: %s', async (_, change, isMarked) => {
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  // `needCheckin` is set to 0 ahead of the change, so the check-in lights the dot in its own case
  // alone.
  const record = { ...new Protocol_S2C_VitalityInfo(), needCheckin: 0, ...change };
  server.answer(Protocol.S_2_C_VITALITY_INFO, record);
  expect(node.find('sign_point')!.active).toBe(isMarked);
});

test('main tasks are taken on, given up and drawn', async () => {
  const page = await openMainTasks();
  // The open task 22 is sent first but listed last, behind the two complete ones.
  const task_info_ary = [info(22, 2, 0), info(1, 1, 1), info(41, 2, 1)];
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary });
  await settle();
  expect(textsOf(page.find('task_list_ui')!, 'task_name')).toEqual([
    '初试锋芒',
    '招贤纳士',
    '草创基业',
  ]);

  expect(textsOf(page.find('adviser')!, 'talk')).toEqual([getText('maintask.talk4')]);
  const says = [button(page)];
  // The first tap takes the task on, and as it is already complete the button offers the reward at
  // once. The second tap asks for that reward, and the text stays until the server answers. The
  // 0.4 seconds in between keep the second tap from being ignored as a double one.
  for (let times = 0; times < 2; times++) {
    tap(page.find('task_detail_ui/btn')!);
    says.push(button(page));
    clock.tick(0.4);
  }
  expect(says).toEqual(['接受任务', '领取奖励', '领取奖励']);
  server.answer(Protocol.S_2_C_DRAW_MAIN_TASK_REWARD, {
    task_id: 1,
    task_info_ary: [info(2, 1, 0)],
  });
  // The answer for task 1 shows its reward as a toast and brings task 2 into the list.
  expect(toasts).toEqual(['银两*400  粮草*1000']);
  expect(textsOf(page, 'task_name')).toContain('贼将授首');
  // Leaves out the first request, which was made before the taps.
  expect(server.requests.slice(1)).toEqual([
    [Protocol.C_2_S_ACCEPT_MAIN_TASK, { task_id: 1 }],
    [Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, { task_id: 1 }],
  ]);

  // With an empty list there is nothing to describe, so the details disappear.
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: [] });
  expect(page.find('task_detail_ui')!.active).toBe(false);
});

// Once the task is taken on, the same button would give it up. The second tap comes 0.1 seconds
// after the first and must send nothing.
test('two quick taps take a task on, and do not give it up again', async () => {
  const page = await openMainTasks();
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: [info(1, 1, 0)] });
  await settle();
  server.requests.length = 0;
  for (let taps = 0; taps < 2; taps++) {
    tap(page.find('task_detail_ui/btn')!);
    clock.tick(0.1);
  }
  expect(server.requests).toEqual([[Protocol.C_2_S_ACCEPT_MAIN_TASK, { task_id: 1 }]]);
});

test('whoever comes back from a main task sees how far it is now', async () => {
  const page = await openMainTasks();
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: [info(1, 1, 0), info(22, 2, 0)] });
  await settle();
  // Selects task 22, the second in the list, so that the default choice cannot pass for a kept
  // one.
  tap(page.find('task_list_ui/view/content')!.children[1]);
  server.requests.length = 0;
  // Coming back asks for the list again. The selection survives the new answer, and the button of
  // task 22 now offers the reward.
  UIManager.instance.getView(ViewModule.COMMON_VIEW)?.onRestart();
  expect(server.requests).toEqual([[Protocol.C_2_S_LOAD_MAIN_TASK, undefined]]);
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: [info(1, 1, 0), info(22, 2, 1)] });
  expect([textsOf(page.find('task_detail_ui')!, 'task_name'), button(page)]).toEqual([
    ['草创基业'],
    '领取奖励',
  ]);
});

test('coins that the store cannot take are not drawn', async () => {
  const page = await openMainTasks();
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: [info(1, 2, 1)] });
  await settle();
  // Task 1 gives 400 coins. With room for 399 the tap ends in a toast; one coin less in the store
  // makes the reward fit exactly, and the request goes out.
  role.money = Formula.getMaxCoin() - 399;
  tap(page.find('task_detail_ui/btn')!);
  expect(toasts).toEqual([getText('dialog.maintask.error1')]);
  role.money--;
  tap(page.find('task_detail_ui/btn')!);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, { task_id: 1 }]);
  // The role is shared, so the nearly full store is emptied again for the tests that follow.
  role.money = 0;
});

/** Opens the targets and taps the first. */
async function tapTarget(task_id: number, is_complete: number): Promise<Node> {
  // The target is told before the window opens, so its item is there to be tapped.
  server.answer(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary: [{ task_id, is_complete }] });
  const { node } = await openView(ViewModule.TARGET_TASK_VIEW);
  clock.run(0.2, 0.1);
  tap(node.find('panel/h_layout/target_task_item_0')!);
  return node;
}

// Three outcomes of the jump: 5025 gives a reason and keeps the window, 5013 closes it without a
// call of `open`, and 5010 leads to the arena.
test('a target leads to where it is worked on, or says why not', async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(10);
  const open = vi.spyOn(UIManager.instance, 'open').mockName('open');
  const corps = await tapTarget(5025, 0);
  tap(corps.find('panel/jump/btn')!);
  expect([toasts, corps.isValid]).toEqual([[getText('targettask.tips11')], true]);
  UIManager.instance.hideAll();

  const fame = await tapTarget(5013, 0);
  // Forgets the calls made up to here, so that those of the jump alone are compared.
  open.mockClear();
  tap(fame.find('panel/jump/btn')!);
  expect([open.mock.calls, fame.isValid]).toEqual([[], false]);

  const duels = await tapTarget(5010, 0);
  // Keeps the arena from really opening; the call itself is still recorded.
  open.mockReturnValueOnce();
  tap(duels.find('panel/jump/btn')!);
  expect(open).toHaveBeenLastCalledWith(ViewModule.ARENA_VIEW);
  vi.restoreAllMocks();
});

// The two nodes exclude each other: without targets `empty` shows, with one the `hint`.
test('while no target is left the window says so', async () => {
  const { node } = await openView(ViewModule.TARGET_TASK_VIEW);
  const isEmpty = (...new_task_info_ary: { task_id: number; is_complete: number }[]) => {
    server.answer(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary });
    return ['empty', 'hint'].map((name) => node.find(`panel/h_layout/${name}`)!.active);
  };
  expect([isEmpty(), isEmpty({ task_id: 5001, is_complete: 0 })]).toEqual([
    [true, false],
    [false, true],
  ]);
});

test('a target that is done is drawn, as far as the stores have room', async () => {
  // With the food store full, the tap inside `tapTarget` sends nothing. After the store is
  // emptied, a tap on the same item asks for the reward.
  role.food = Formula.foodUpLimit();
  const node = await tapTarget(5001, 1);
  expect(server.requests).toEqual([]);
  role.food = 0;
  tap(node.find('panel/h_layout/target_task_item_0')!);
  expect(server.requests).toEqual([[Protocol.C_2_S_DRAW_NEW_TASK_REWARD, { task_id: 5001 }]]);
});

// Level 10 is the border: at 9 the text names the level needed and the tap opens nothing, at 10
// the door works.
test.each([
  [9, '每日要务·10级', false],
  [10, '每日要务', true],
])('at level %i the daily missions are told as "%s"', async (level, text, isOpen) => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  const door = node.find('daily_btn')!;
  expect(door.getComponentInChildren(Label)!.text).toBe(text);
  // Spied on after the window has opened, so its own opening is not among the calls.
  const open = vi.spyOn(UIManager.instance, 'open');
  tap(door);
  expect(open.mock.calls).toEqual(isOpen ? [[ViewModule.DAILY_ACTIVITY_VIEW]] : []);
  vi.restoreAllMocks();
});
