/*
 * Checks the supremacy tab from outside: texts are compared with describeFunctions, and the views
 * are driven by pretended server answers and taps, then judged by which nodes are active. The
 * tests share one test stage and server, opened once at the top.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Label } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { describeFunctions } from './describeFunctions';
import { SupremacyStageItem } from './SupremacyStageItem';
import { SupremacyTaskItem } from './SupremacyTaskItem';

// A plain object with two state numbers is enough for code that reads these constants; it cannot
// be constructed as a socket.
vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
const { server } = await openTestStage();

const stage = (ident: number, ...types: number[]) => ({
  ident,
  name: '',
  Functions: [{ Function: types.map((type) => ({ type })) }] as [{ Function: { type: number }[] }],
  GlobalRewards: [{ conditionType: 0, Reward: [] }] as [{ conditionType: number; Reward: [] }],
});
const green = (text: string) => `<color=#00ff6c>${text}</c>`;

// Types 10 and 12 both need level 160, so one note follows the joined names; 2 and 3 need 30 and
// 40, so each has its own. Stage 11 is a late stage with the longer note, and no types give an
// empty text.
test.each([
  [stage(10, 10, 12), `红将顿悟、子嗣红将顿悟  ${green('（160级开放）')}`],
  [stage(10, 2, 3), `试炼塔${green('（30级开放）')}、困难副本${green('（40级开放）')}`],
  [stage(11, 2), `试炼塔  ${green('（30级且完成前置阶段后开放）')}`],
  [stage(1), ''],
])('functions of one level share a note', (row, text) => {
  expect(describeFunctions(row)).toBe(text);
});

test('more than three first players fill a list that a tap opens and closes', async () => {
  server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, {
    curStateId: 2,
    stateInfos: [1, 2].map((stateId) => ({
      stateId,
      endTime: 0,
      progress: 0,
      globalReward: 0,
      firstReward: 0,
    })),
  });
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_SUPREMACY);
  const panel = window.node.find(`container/${MOUDLE_TYPE.MODULE_SUPREMACY}`)!;
  const area = panel.find('task/detail/view/content/firstBlock/body/playersArea')!;
  const list = area.parent!.find('fullList')!;
  const tell = async (stateId: number, names: string[]) => {
    const players = names.map((name) => ({ nameLen: 0, name }));
    server.answer(Protocol.S_2_C_SUPREMACY_FIRST_INFO, { stateId, count: names.length, players });
    await settle();
  };
  // Stage 2 is the present one, so names told for stage 1 must not bring up the area.
  await tell(1, ['别人']);
  expect(area.active).toBe(false);
  // Three names still fit, so the tap opens nothing; the fourth name makes the same tap open the
  // list.
  await tell(2, ['甲', '乙', '丙']);
  tap(area);
  expect(list.active).toBe(false);
  await tell(2, ['甲', '乙', '丙', '丁']);
  tap(area);
  const names = list
    .find('view')!
    .getComponentsInChildren(Label)
    .map((label) => label.text);
  expect([list.active, names]).toEqual([true, ['甲', '乙', '丙', '丁']]);
  tap(area);
  expect(list.active).toBe(false);
});

test('the window goes along when a stage ends', async () => {
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_SUPREMACY);
  const panel = window.node.find(`container/${MOUDLE_TYPE.MODULE_SUPREMACY}`)!;
  const [first, second] = panel
    .find('list/view/content')!
    .getComponentsInChildren(SupremacyStageItem);
  const shown = () => [
    first.node.find('red_point')!.active,
    second.node.find('tied')!.active,
    panel.getComponentInChildren(SupremacyTaskItem)!._serverTake.interactable,
  ];
  const tell = (curStateId: number, endTime: number, globalReward: number) =>
    server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, {
      curStateId,
      stateInfos: [{ stateId: 1, endTime, progress: 0, globalReward, firstReward: 0 }],
    });
  // Stage 1 is still running without a reward: no red point, the second stage tied, the button
  // disabled.
  tell(1, 2 ** 31, 0);
  tap(first.node);
  expect(shown()).toEqual([false, true, false]);
  // No tap follows this message, so all three values have to turn by the message alone.
  tell(2, 1, 1);
  expect(shown()).toEqual([true, false, true]);
});
