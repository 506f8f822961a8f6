/*
 * Drives the draft page against a test server: it taps nodes by path, plays the server's answers
 * and reads texts, toasts and requests. Before each test the food and the room are set to the same
 * values and the two logs, which the tests share, are emptied. The tests of the page begin with
 * open(), which brings it to its filled state.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { campCapacity } from '@/rules/battleSoldiers';
import { DraftSoldierUI } from './DraftSoldierUI';

const CAMP_LEVEL = 3;
const ROOM = 25_000;

const { role, server, toasts } = await openTestStage();
// Fixes the camp at level 3, so that campCapacity(CAMP_LEVEL) is also the capacity the page
// reckons with.
vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation((id) =>
  id === BuildEnum.CAMP ? CAMP_LEVEL : 1,
);

beforeEach(() => {
  role.food = 864_000;
  // Leaves room for exactly 25,000, which is no multiple of the step of 10,000, so that plus has
  // to stop short.
  role.charInfo!.soldier_num = campCapacity(CAMP_LEVEL) - ROOM;
  server.requests.length = 0;
  toasts.length = 0;
});

/** The page, filled by the server. */
async function open(): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_DRAFT);
  const page = node.getComponentInChildren(DraftSoldierUI)!.node;
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_DRAFT_INFO, undefined]);
  tap(page.find('top_bg/btn_add')!);
  // Before the answer the page knows of no room, so plus stays at 0; the answer below is what
  // fills it.
  expect(chosen(page)).toBe('0');
  server.answer(Protocol.S_2_C_DRAFT_INFO, { free_num: 2 });
  return page;
}

const chosen = (page: Node) => page.find('top_bg/num_bg_1/value')!.getComponent(Label)!.text;
const cost = (page: Node) => page.find('top_bg/num_bg_3/value')!.getComponent(RichText)!.text;
const press = (page: Node, ...buttons: string[]) => {
  for (const button of buttons) {
    tap(page.find(`top_bg/${button}`)!);
  }
};
const drafts = () => server.sent(Protocol.C_2_S_DRAFT_SOLDIER);

// Three times plus would be 30,000 and ends at 25,000; plus and two times minus would be -10,000
// and ends at 0. In the last case food is the tighter bound: 7,000 against 25,000.
test.each<[string, number, string[], string]>([
  ['plus stops at the room', 864_000, ['btn_add', 'btn_add', 'btn_add'], '25,000'],
  ['minus stops at none', 864_000, ['btn_add', 'btn_reduce', 'btn_reduce'], '0'],
  ['the most is what the camp holds', 864_000, ['btn_1'], '25,000'],
  ['the most is what the food is good for', 7_000, ['btn_1'], '7,000'],
])('%s', async (_, food, buttons, num) => {
  role.food = food;
  const page = await open();
  press(page, ...buttons);
  expect(chosen(page)).toBe(num);
});

// One step costs 10,000 food here. With 9,999 the cost turns red, nothing is sent and a toast
// tells of the lack.
test.each([
  ['just enough', 10_000, '<color=#20ef4c>1万</c>/1万', [{ num: 10_000 }]],
  ['too little', 9_999, '<color=#e03535>1万</c>/9,999', []],
])('with %s food', async (_, food, shown, requests) => {
  role.food = food;
  const page = await open();
  press(page, 'btn_add', 'btn_2');
  expect([cost(page), drafts()]).toEqual([shown, requests]);
  expect(toasts).toEqual(requests.length ? [] : ['粮草不足']);
});

test('a draft starts the choice anew, a refusal leaves it and says so', async () => {
  const page = await open();
  press(page, 'btn_add');
  // Result 1 is the refusal, which keeps the choice; result 0 below is the success that clears it.
  server.answer(Protocol.S_2_C_DRAFT_SOLDIER, { result: 1, num: 10_000 });
  expect([chosen(page), toasts.length]).toEqual(['10,000', 1]);
  server.answer(Protocol.S_2_C_DRAFT_SOLDIER, { result: 0, num: 10_000 });
  expect([chosen(page), toasts.slice(1)]).toEqual(['0', ['新兵入营，军势更盛！']]);
});

test('food that the server takes only behind its answer shows at once', async () => {
  const page = await open();
  server.answer(Protocol.S_2_C_DRAFT_SOLDIER, { result: 0, num: 10_000 });
  // The new food comes after the draft answer, so the page must redraw on this message as well to
  // show 850,000 as 85万.
  server.answer(Protocol.S_2_C_UPDATE_BENEFIT, { money: 0, goldenCoins: 0, food: 850_000 });
  expect(cost(page)).toBe('<color=#20ef4c>0</c>/85万');
});

test('free drafts go on until there are none, and promise no more than the camp can hold', async () => {
  const page = await open();
  const free = page.find('bottom_bg/btn_3')!.getComponent(Button)!;
  const promise = page.find('bottom_bg/num_bg_4/value')!.getComponent(Label)!;
  expect(promise.text).toBe('4,500');
  // Room for 300 is less than the 4,500 of one free draft, so the promise falls to 300.
  role.charInfo!.soldier_num = campCapacity(CAMP_LEVEL) - 300;
  server.answer(Protocol.S_2_C_DRAFT_INFO, { free_num: 2 });
  expect(promise.text).toBe('300');
  expect(free.interactable).toBe(true);
  server.answer(Protocol.S_2_C_DRAFT_FREE, { result: 0, free_num: 0 });
  expect(free.interactable).toBe(false);
});

test.each([
  [1, true],
  [2, false],
])('flipped %i times, the switch of the assistant is saved: %s', async (times, isSaved) => {
  const wasOpen = role.assistant.getSettingInfoById(ASSISTANT_TYPE.FREEDRAFT)!.isOpen;
  const page = await open();
  for (let flip = 0; flip < times; flip++) {
    press(page, 'auto_tog');
  }
  // Closing the page runs its onDestroy, where the switch is saved; two flips end where they began
  // and send nothing.
  UIManager.instance.hideAll();
  expect(server.sent(Protocol.C_2_S_ASSISTANT_SETTING)).toHaveLength(isSaved ? 1 : 0);
  const { isOpen } = role.assistant.getSettingInfoById(ASSISTANT_TYPE.FREEDRAFT)!;
  expect(isOpen !== wasOpen).toBe(isSaved);
});
