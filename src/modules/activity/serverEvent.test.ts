/*
 * Plays the server to the activity page: `tell` feeds in an activity with its remaining time and
 * counts, and the tests read labels, rows, requests and toasts from the opened scene. All tests
 * share one stage, so the view is opened afresh and both logs are emptied before each of them.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, expect, it, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { BUILTIN_TASK_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const ALL_DOUBLED = 5;

const { role, server, toasts } = await openTestStage();
let page: Node;

beforeEach(async () => {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_ACTIVITY);
  page = node.find(`container/${MOUDLE_TYPE.MODULE_ACTIVITY}`)!;
  server.requests.length = 0;
  toasts.length = 0;
});

const tell = (activityType: number, remainTime: number, counts: Record<number, number> = {}) => {
  // Object keys are strings, so the idents are turned back into numbers: `{ 2: 4 }` becomes `[{
  // ident: 2, count: 4 }]`.
  const times = Object.entries(counts).map(([ident, count]) => ({ ident: Number(ident), count }));
  server.answer(Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, { activityType, remainTime, times });
};
const textOf = (path: string) => page.find(path)?.getComponent(Label)?.text;
const rows = () => page.find('mainBg/rightBar/scrollview/view/content')!.children;
const numOf = (row: Node) => row.find('numLb')?.getComponent(Label)?.text;

it('tells what is doubled, and how long', () => {
  tell(ALL_DOUBLED, 2);
  expect(textOf('mainBg/leftBar/barItem1/rewardDesc')).toBe('酒馆战功*2\n攻打他人*2');
  const bars = [1, 2, 3].map((place) => page.find(`mainBg/leftBar/barItem${place}`)!.active);
  expect(bars).toEqual([true, true, false]);
  expect(role.activity.isBuiltInExit(BUILTIN_TASK_TYPE.ATTACK_OTHER)).toBe(true);
  // The device has slept.
  vi.setSystemTime(Date.now() + 4000);
  // Two seconds were left and four have gone by, so the label has to stop at zero instead of going
  // below it.
  clock.run(1, 1);
  expect(textOf('mainBg/rightBar/timeLb')).toBe('活动剩余  0天0时0分0秒');
});

it('counts an exchange when the server has made it', () => {
  tell(1, 60, { 2: 4, 3: 5 });
  clock.tick();
  // Rows show what is left of a limit: 4 of 5 used gives 1/5, and 5 of 5 used gives 0/5.
  expect(rows().map(numOf)).toEqual(['10/10', '1/5', '0/5', '2/2', '1/1']);
  const button = rows()[1].find('exchange_btn')!;
  tap(button);
  tap(rows()[2].find('exchange_btn')!);
  // The row with 0/5 was tapped as well, yet sends nothing.
  expect(server.requests).toEqual([[Protocol.C_2_S_DRAW_ACTIVITY_REWARD, { ident: 2 }]]);
  // An ident of -1 is a refusal: the count stays at 1/5 and a toast gives the reason.
  server.answer(Protocol.S_2_C_DRAW_ACTIVITY_REWARD, { ident: -1 });
  expect([numOf(rows()[1]), toasts]).toEqual(['1/5', ['战功不足']]);
  for (const ident of [2, 99]) {
    server.answer(Protocol.S_2_C_DRAW_ACTIVITY_REWARD, { ident });
  }
  // Of the two answers just one adds a toast, and the count falls by a single step.
  expect([numOf(rows()[1]), toasts.length]).toEqual(['0/5', 2]);
  tell(2, 60);
  expect(rows().map(numOf)).toEqual(['10/10', '5/5', '5/5', '1/1']);
  const gift = rows()[0].find('goods/icon/value');
  // 万 is ten thousand, so this label stands for 25,000.
  expect(gift?.getComponent(Label)?.text).toBe('2.5万');
});

it('names the whole price of an exchange', () => {
  tell(ALL_DOUBLED, 60);
  expect(rows()[1].find('costLb')?.getComponent(Label)?.text).toBe('消耗战功*1.5万');
});
