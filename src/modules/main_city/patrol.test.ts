/*
 * Tests the patrol screen against answers fed in by hand: whom it shows, which requests its
 * buttons send, which rewards it announces and when it refuses. Each test opens the view anew,
 * then resets the choice and clears requests and messages, so that what the opening itself sent is
 * not counted.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NoticeUtil } from '@/utils/NoticeUtil';

const { role, server, toasts } = await openTestStage();
let panel: Node;

beforeEach(async () => {
  panel = (await openView(ViewModule.PATROL_VIEW)).node.find('container')!;
  // The choice is kept in the role's data and not in the view, so reopening the screen alone does
  // not reset it.
  role.patrol.chooseIndex = 1;
  server.requests.length = 0;
  toasts.length = 0;
});

const textOf = (name: string) => panel.find(name)!.getComponentInChildren(Label)!.text;
const requests = () => server.requests.map(([id]) => id);

test('the rewards are those of the offender who was in view, and the next one follows him', () => {
  const notices = vi.spyOn(NoticeUtil, 'showReward').mockImplementation(() => {});
  // News of the tower makes the screen ask for the patrol again, which is the first of the two
  // requests counted further down.
  server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, { curMaxLayerNo: 40 });
  expect(requests()).toEqual([Protocol.C_2_S_PATROL_INFO]);
  server.answer(Protocol.S_2_C_PATROL_INFO, { quality: 1, refreshCount: 0, atkCount: 0 });
  expect(textOf('offender/personName')).toBe('采花大盗');
  tap(panel.find('choose/left')!);
  tap(panel.find('choose/left')!);
  tap(panel.find('punish')!);
  // From index 1, two taps to the left must end at 2, and the request carries that index.
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_PATROL_OK, { index: 2 }]);
  // Another punishment that he looks at meanwhile is not the one chosen.
  tap(panel.find('choose/left')!);

  server.answer(Protocol.S_2_C_PATROL_ACK, { quality: 2, atkCount: 1, index: 2 });
  // The answer already names the next offender with quality 2, yet the rewards must be those for
  // the one of quality 1 punished with index 2.
  expect(notices.mock.calls).toEqual([
    [REWARD_GOODS_TYPE.GOLD, 0, 6],
    [REWARD_GOODS_TYPE.EQUIPMENT, 505, 1],
  ]);
  // After 0.4 seconds the old offender is still in view and the buttons must do nothing, so the
  // count stays at two requests. After 2 more seconds the next one has taken his place.
  clock.run(0.4, 0.1);
  for (const button of ['punish', 'refresh', 'choose/left']) {
    tap(panel.find(button)!);
  }
  expect(requests()).toHaveLength(2);
  expect(textOf('offender/personName')).toBe('采花大盗');
  clock.run(2, 0.1);
  expect(textOf('offender/personName')).toBe('敌国细作');
});

test.each([
  ['punish', { quality: 0, refreshCount: 0, atkCount: 6 }, '今日次数已用完'],
  ['refresh', { quality: 0, refreshCount: 10, atkCount: 0 }, '今日次数已用完'],
  ['refresh', { quality: 2, refreshCount: 0, atkCount: 0 }, '已是最高悬赏，无需刷新'],
])('"%s" asks for nothing at %j', (button, info, toast) => {
  server.answer(Protocol.S_2_C_PATROL_INFO, info);
  tap(panel.find(button)!);
  // The refusal has to come from the client itself, before anything is sent.
  expect(requests()).toEqual([]);
  expect(toasts[0]).toBe(toast);
});

test('a refused refresh leaves the offender and names what is lacking', () => {
  server.answer(Protocol.S_2_C_PATROL_INFO, { quality: 1, refreshCount: 3, atkCount: 0 });
  const name = textOf('offender/personName');
  tap(panel.find('refresh')!);
  // This answer repeats quality 1 and count 3, so nothing was refreshed and the player is told
  // what he lacks. The next one, with quality 2 and count 4, does change the offender.
  server.answer(Protocol.S_2_C_PATROL_REFRESH, { quality: 1, refresCount: 3 });
  expect([toasts, textOf('offender/personName')]).toEqual([['银两不足'], name]);
  server.answer(Protocol.S_2_C_PATROL_REFRESH, { quality: 2, refresCount: 4 });
  expect(textOf('offender/personName')).not.toBe(name);
});
