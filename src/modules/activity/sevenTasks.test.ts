/*
 * Checks the window of the seven days' tasks, and its entrance in the top bar, against answers
 * from a simulated server. `tell` sends the day, the progress by task and the chests already
 * drawn; the tests then tap tabs, tasks and chests and compare the scene with the requests sent.
 * Time is set by hand to a fixed start, from which the end of the activity is counted.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, expect, it, vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const NOW = 1_700_000_000;
const [SIGN_IN, CITY, WAR, BUILD] = [11, 12, 13, 14];

const { role, server, toasts } = await openTestStage();
let node: Node;

/** The server sends the chests behind the tasks. */
const tell = (day: number, progress: Record<number, number>, ...drawTaskNum: number[]) => {
  const SevenTask = Object.entries(progress).map(([id, value]) => ({ id: Number(id), value }));
  // 86,461 seconds are one day, one minute and one second, which the countdown test reads back
  // from the label.
  server.answer(Protocol.S_2_C_SEVEN_TASK_INFO, { endTime: NOW + 86_461, day, SevenTask });
  server.answer(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, { drawTaskNum });
};

beforeEach(async () => {
  // `NOW` is in seconds and the system clock in milliseconds. It is set before each test because
  // some tests move it past the end.
  vi.setSystemTime(NOW * 1000);
  ({ node } = await openView(ViewModule.DRAW_SEVEN_VIEW));
  server.requests.length = 0;
});

const textOf = (root: Node | null, path: string) => root?.find(path)?.getComponent(Label)?.text;
const rows = () => node.find('day_task_list/view/content')!.children;
/** Visible state of each task. */
const states = () =>
  rows().map((row) => {
    // The four nodes share the row, so a row with two of them active would yield two names and
    // fail the comparison.
    const seen = ['not_open', 'geted', 'get', 'goto'].filter((name) => row.find(name)?.active);
    return `${textOf(row, 'name')}${textOf(row, 'progress')} ${seen}`;
  });

it('lists the tasks of the day, those to be drawn first and the drawn ones last', () => {
  // A progress of -1 marks a drawn task, which reads 1/1 and sinks to the end. 7 of 5 can be
  // drawn, while 4 of 5 still leads the player on.
  tell(1, { [SIGN_IN]: -1, [CITY]: 7, [WAR]: 4 });
  expect(states().slice(0, 2)).toEqual(['雄踞一方(7/5) get', '虎牢鏖兵(4/5) goto']);
  expect(states().at(-1)).toBe('天天相见(1/1) geted');
  tell(1, { [SIGN_IN]: -1, [CITY]: -1 });
  // Nothing is counted twice.
  expect(textOf(node, 'left_title')).toBe('完成任务：2/42');
});

it('keeps later days closed, and leads back to today with each record', () => {
  tell(2, { 31: 3, [CITY]: 5 });
  clock.tick();
  const tabs = () => node.find('side/btn_list')!;
  tap(tabs().find('3')!);
  // The set folds all rows into one entry, so a single open task on day 3 would show up here.
  expect(new Set(states().map((state) => state.split(' ')[1]))).toEqual(new Set(['not_open']));
  tap(tabs().find('1')!);
  clock.tick();
  expect(states()[0]).toBe('雄踞一方(5/5) get');
  tap(rows()[0].find('get')!);
  // A tap sends the draw and then asks for the whole record again; the order of the two is part of
  // the check.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_DRAW_SEVEN_REWARD, { day: 1, taskId: CITY }],
    [Protocol.C_2_S_SEVEN_TASK_INFO, undefined],
  ]);
  // The row turns to drawn before the server has answered; the toast comes only with the answer.
  expect(states()[0]).toBe('雄踞一方(5/5) geted');
  server.answer(Protocol.S_2_C_DRAW_SEVEN_REWARD, { day: 1, taskId: CITY });
  expect(toasts).toEqual(['获得 银两*3000']);
  tell(2, { [CITY]: -1 });
  expect(states()[0]).toBe('天天相见(0/2) goto');
});

it('opens a chest once enough tasks are finished, and shows what is in it', () => {
  tell(1, { [SIGN_IN]: 1, [CITY]: 5, [WAR]: 5 });
  const box = () => node.find('svg_task_list/view/content')!.children[0];
  const tips = node.find('reward_tips')!;
  clock.tick();
  tap(box());
  // Three tasks are finished and the first chest needs four, so the tap asks for nothing and shows
  // the two rewards instead.
  expect([server.requests, tips.active, tips.children.length]).toEqual([[], true, 2]);
  clock.run(2.1, 0.1);
  expect(tips.active).toBe(false);
  tell(1, { [SIGN_IN]: 1, [CITY]: 5, [WAR]: 5, [BUILD]: 3 });
  expect(role.sevenTasks.hasAnyReward()).toBe(true);
  clock.tick();
  // The second tap comes before any answer and must not send a second request.
  tap(box());
  tap(box());
  expect(server.sent(Protocol.C_2_S_DRAW_SEVEN_TASK_NUM_REWARD)).toEqual([{ taskNum: 4 }]);
  server.answer(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD, { taskNum: 4 });
  server.answer(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD, { taskNum: 5 });
  expect(toasts).toEqual(['获得 黄金*60 青铜宝箱*3 ']);
});

it('learns which tasks a new day opens, and loses its entrance with the last one', async () => {
  const bar = await openView(ViewModule.RIGHT_TOP_BAR_VIEW);
  // Moves the game time on by a season and returns the number of task requests sent so far, not
  // just those of this step, with the state of the entrance.
  const pass = (season: number) => {
    server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season });
    clock.tick();
    const { active } = bar.node.find('topMenuMask/gridLayout/btnSevenDayTask')!;
    return [server.sent(Protocol.C_2_S_SEVEN_TASK_INFO).length, active];
  };
  tell(2, {});
  // The open window asks as well, whatever the bar knows.
  expect(pass(1)).toEqual([2, true]);
  // 100,000 seconds lie beyond the 86,461 of the activity, so the entrance has to go.
  vi.setSystemTime((NOW + 100_000) * 1000);
  expect(pass(2)).toEqual([3, false]);
});

it('counts down to the end, and no further', () => {
  tell(7, {});
  clock.run(1);
  expect(textOf(node, 'time/time_down')).toBe('活动剩余：1天0时1分1秒');
  vi.setSystemTime((NOW + 100_000) * 1000);
  clock.run(1);
  // Past the end the label keeps its last text rather than counting into negative time.
  expect(textOf(node, 'time/time_down')).toBe('活动剩余：1天0时1分1秒');
  expect(role.sevenTasks.isOn).toBe(false);
});
