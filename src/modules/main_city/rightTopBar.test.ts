/*
 * Plays the server against the menu at the top right of the city and reads back which buttons, red
 * dots and lights it shows. A test sets up the role, the storage or a running activity, opens the
 * view, sends answers or events, and looks at the nodes. What is prepared before the opening
 * checks how the bar starts; what comes afterwards checks how it follows. The last test turns to
 * the view of missed incomes.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, storage } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const LIGHT = 'getRewardEff';

const { role, server, toasts } = await openTestStage();
const due = vi.fn();

beforeAll(() => {
  vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
  EventCenter.instance.on(EventEnum.SET_ONLINE_BTN_STATUS, due, 'test');
});

beforeEach(() => {
  due.mockClear();
});

async function openBar(): Promise<Node> {
  const { node } = await openView(ViewModule.RIGHT_TOP_BAR_VIEW);
  return node.find('topMenuMask/gridLayout')!;
}

test('what comes while the player looks at the city shows at once', async () => {
  const bar = await openBar();
  const shown = () =>
    ['btnOffline', 'btnEightTroops', 'btnActive/red_point'].filter(
      (path) => bar.find(path)!.active,
    );
  expect(shown()).toEqual([]);
  const offline = { rewardType: REWARD_DIALOG_TYPE.OFFLINE, ident: 1, leaveTime: 600 };
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, offline);
  beginActivity(server, ACTIVITY_TYPE.EIGHT_TROOPS);
  server.answer(Protocol.S_2_C_NEW_MAIL, {});
  await settle();
  expect(shown()).toEqual(['btnOffline', 'btnEightTroops', 'btnActive/red_point']);
});

test('the gifts of the first days call for the player until he has all, however late he comes', async () => {
  const once = { rewardType: REWARD_DIALOG_TYPE.ONCE, ident: 7, leaveTime: 0 };
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, once);
  const button = (await openBar()).find('btnSevenDayReward')!;
  // Reports days 1 to drawn as collected while the login day stays at 9, past the seven gifts.
  // With 6 days one gift is open and the dot shows; with 7 none is left.
  const isCalling = (drawn: number) => {
    const days = Array.from({ length: drawn }, (_, index) => index + 1);
    server.answer(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay: 9, days });
    return button.find('red_point')!.active;
  };
  expect([6, 7].map(isCalling)).toEqual([true, false]);
});

test('on a new day the city asks what waits, as some servers tell nothing but the date', async () => {
  const once = { rewardType: REWARD_DIALOG_TYPE.ONCE, ident: 1, leaveTime: 0 };
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, once);
  beginActivity(server, ACTIVITY_TYPE.EIGHT_MATRIX);
  await openBar();
  // Emptying the array in place drops what the opening itself asked, so the counts below cover the
  // new day alone.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 300, season: 1 });
  clock.tick();
  expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO)).toHaveLength(1);
  expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO)).toHaveLength(1);
});

test('an activity that the server ends early takes its button along', async () => {
  const { EIGHT_TROOPS, PASSPORT } = ACTIVITY_TYPE;
  for (const type of [EIGHT_TROOPS, PASSPORT]) {
    beginActivity(server, type);
  }
  const bar = await openBar();
  const shown = () =>
    ['btnEightTroops', 'btnEmperorEdict'].filter((name) => bar.find(name)!.active).length;
  expect(shown()).toBe(2);
  for (const activityType of [EIGHT_TROOPS, PASSPORT]) {
    // The end is told by the value -1; endTime still carries a large number, so the buttons must
    // not wait for it.
    server.answer(Protocol.S_2_C_ACTIVITY_DAY, { activityType, value: -1, endTime: 2 ** 31 });
  }
  expect(shown()).toBe(0);
});

test('the online reward is due after what is left of its time, also after a fresh start', async () => {
  Object.assign(role.activity, { getOnlineRewardIndexData: () => ({ leaveTime: 300 }) });
  // The remainder kept in storage has to win over the 300 seconds from the role: 120 - 20 leaves
  // 100, shown as 01:40, where 300 would give 04:40.
  storage.setItem(`${role.accId}online_leavetime`, '120');
  const button = (await openBar()).find('btnOnline')!;
  const text = () => button.find('time_down')!.getComponent(Label)!.text;
  clock.run(20, 1);
  expect([text(), button.find(LIGHT)]).toEqual(['01:40', null]);
  // Now 130 seconds have passed, 10 more than were left. The text is empty, the light is there,
  // and the event has come once in spite of the extra seconds.
  clock.run(110, 1);
  await settle();
  expect([text(), button.find(LIGHT) !== null, due.mock.calls.length]).toEqual(['', true, 1]);
});

test('a light that arrives after the reason for it has gone is not lit', async () => {
  Object.assign(role, { vipLevel: 8 });
  role.charInfo!.vip_reward_level = 7;
  const button = (await openBar()).find('btnVipReward')!;
  expect(button.find(LIGHT)).not.toBeNull();
  role.charInfo!.vip_reward_level = 8;
  EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
  expect([button.active, button.find(LIGHT)]).toEqual([false, null]);
  // The reason returns and goes again with no await between, so a light requested by the first
  // event can arrive only when the button no longer wants it. Settling gives it the time to do so.
  role.charInfo!.vip_reward_level = 7;
  EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
  role.charInfo!.vip_reward_level = 8;
  EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
  await settle();
  expect(button.find(LIGHT)).toBeNull();
});

test('of all that waits only the first sign shines, and then the next', async () => {
  Object.assign(role.activity, { getOnlineRewardIndexData: () => undefined });
  Object.assign(role, { vipLevel: 8 });
  role.charInfo!.vip_reward_level = 7;
  const bar = await openBar();
  const shining = async (status: number) => {
    EventCenter.instance.emit(EventEnum.RED_BAG_STATUS_EVENT, { status });
    await settle();
    return bar.children.filter((sign) => sign.find(LIGHT)?.active).map(({ name }) => name);
  };
  // The calls run one after the other on the same bar. Status 2 gives the light to the red
  // packets; status 1 keeps their button visible, as the next test shows, but hands the light on
  // to the VIP reward.
  expect([await shining(2), await shining(1)]).toEqual([['btnRedBag'], ['btnVipReward']]);
});

test('the button of the red packets follows their status, as far as it is known', async () => {
  const button = (await openBar()).find('btnRedBag')!;
  const after = (status: number) => {
    EventCenter.instance.emit(EventEnum.RED_BAG_STATUS_EVENT, { status });
    return button.active;
  };
  // Status 7 is unknown to the bar and leaves the button as it was: visible after 1, hidden after
  // 0. The order of the list therefore matters.
  expect([1, 7, 0, 7, 2].map(after)).toEqual([true, true, false, false, true]);
});

test('a compensation comes unasked, tells of what it holds, and its button goes', async () => {
  const button = (await openBar()).find('btnCompensation')!;
  expect(button.active).toBe(false);
  server.answer(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO, { deadline: 2 ** 31 - 1 });
  expect(button.active).toBe(true);
  server.answer(Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW, { silver: 500, gold: 0, wine: 3 });
  expect(button.active).toBe(false);
  // The first message is left out of the comparison. Gold came as 0 and gets no line.
  expect(toasts.slice(1)).toEqual(['银两*500', '美酒*3']);
});

test('the gift for everybody is there once a day; what has come or why not is told', async () => {
  beginActivity(server, ACTIVITY_TYPE.COLLECT_REWARD);
  const button = (await openBar()).find('btnCollectReward')!;
  const after = (ret: number) => {
    server.answer(Protocol.S_2_C_COLLECT_REWARD_GET_REWARD, { ret });
    return button.active;
  };
  expect([button.active, after(1)]).toEqual([true, true]);
  tap(button);
  // The answer carries nothing but ret, so the 5 in the last message has to come from this rise,
  // made between the tap and the answer.
  role.militaryOrder += 5;
  expect(after(0)).toBe(false);
  expect(toasts).toEqual(['未能领取，请稍后再试', '领取成功', '军令*5']);
});

test('the player reads that a missed income stays lost', async () => {
  role.charInfo = { income_find_state: 1 } as typeof role.charInfo;
  vi.spyOn(role, '_isCouldFind').mockReturnValue(true);
  const { node } = await openView(ViewModule.INCOME_FIND_VIEW);
  const answer = (incomeStatus: number) => {
    tap(node.find('panel/list/view/content')!.children[0].find('half_btn')!);
    server.answer(Protocol.S_2_C_INCOME_FIND, { incomeStatus });
  };
  toasts.length = 0;
  answer(1);
  expect(toasts).toHaveLength(1);
  // The list of messages is not emptied in between, so a length of 1 means that this answer added
  // none.
  answer(-1);
  expect(toasts).toHaveLength(1);
});
