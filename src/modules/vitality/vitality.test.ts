/*
 * Drives the vitality page through a simulated server and checks what it shows, requests and
 * toasts. The stage is opened once and shared by the tests, while the page is opened anew before
 * each of them. A test usually sets the state with `tell`, taps or lets the clock run, and then
 * compares `server.requests` and `toasts`. Both arrays are shared and keep growing until `tell`
 * empties them.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, ProgressBar, screen, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { getText } from '@/utils/getText';
import { nameOfReward } from './livenessRewards';

const { role, server, toasts } = await openTestStage();
let page: Node;

// Gold is set back to 100 because the role outlives a single test, and one of them lowers it to
// 19.
beforeEach(async () => {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_VITALITY);
  await settle();
  page = node.find(`container/${MOUDLE_TYPE.MODULE_VITALITY}`)!;
  role.gold = 100;
});

/**
 * Fields left out of `info` fall back to those of a new message, so `tell()` stands for a day with
 * nothing done.
 */
async function tell(info = {}): Promise<void> {
  server.answer(Protocol.S_2_C_VITALITY_INFO, { ...new Protocol_S2C_VitalityInfo(), ...info });
  await settle();
  // The arrays are emptied in place after the page has settled, so requests made while opening or
  // answering don't count in the test.
  server.requests.length = 0;
  toasts.length = 0;
}

const chest = (place: number) => page.find(`uiRoot/chests/item${place}`)!;
/**
 * Gives the names of the active parts of a chest, which should be exactly one of the three.
 */
const parts = (place: number) =>
  ['close', 'getStatus', 'open'].filter((name) => chest(place).find(name)?.active);
const rows = () => page.find('uiRoot/content/ScrollView/view/content')!.children;
const oneKey = () => tap(page.find('uiRoot/oneKey')!);

test('vitality fills the bar step by step and opens the chests', async () => {
  await tell({ credit: 50, rewardTaken: 1 });
  // Credit 50 fills two of six equal steps and half of the third, hence 2.5 / 6.
  expect(page.find('uiRoot/chests/bar')?.getComponent(ProgressBar)?.progress).toBeCloseTo(2.5 / 6);
  const points = [0, 1, 2, 3].map((place) => page.find(`uiRoot/chests/spPoint${place}`)?.active);
  expect(points).toEqual([true, true, false, false]);
  // `rewardTaken` 1 sets bit 0, so chest 0 is open; chest 1 is reached at 40 and waits; chest 2
  // needs more than 50.
  expect([0, 1, 2].map(parts)).toEqual([['open'], ['getStatus'], ['close']]);

  tap(chest(1).find('getStatus')!);
  expect(toasts).toHaveLength(2);
  // The request names the chest by the credit it needs, 40, and not by its place, 1.
  expect(server.requests).toEqual([[Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit: 40 }]]);
  // A new day, with the window open
  await tell();
  expect(parts(0)).toEqual(['close']);
});

test('asks anew when the player comes back from a task', async () => {
  await tell();
  UIManager.instance.getView(ViewModule.COMMON_VIEW)?.onRestart();
  expect(server.requests).toEqual([[Protocol.C_2_S_VITALITY_LOAD, undefined]]);
});

test('asks once when the day ends or a reward is announced, whatever comes with the answer', async () => {
  // `splice(0)` empties the list as it reads it, so each call counts only the loads since the
  // previous one.
  const loads = () =>
    server.requests.splice(0).filter(([id]) => id === Protocol.C_2_S_VITALITY_LOAD).length;
  // `resetTime` is in seconds while `Date.now()` is in milliseconds. Three seconds ahead keeps the
  // end out of reach of the first run of 2.5.
  const end = Math.floor(Date.now() / 1000) + 3;
  await tell({ resetTime: end });
  clock.run(2.5, 0.5);
  expect(loads()).toBe(0);
  // With the system time moved to the end, several ticks follow in the next run, yet they may ask
  // just once.
  vi.setSystemTime(end * 1000);
  clock.run(3, 0.5);
  expect(loads()).toBe(1);
  for (const resetTime of [30_000, 29_999]) {
    await tell({ resetTime });
    // 30,000 seconds are 8 hours and 20 minutes, and 29,999 are one second less.
    expect(page.find('uiRoot/reftTime')?.getComponent(Label)?.text).toMatch(/^08:(20:00|19:59)$/);
    clock.run(2.5, 0.5);
    expect(loads()).toBe(0);
  }
  // Three reminders in a row with no answer between them must merge into one load.
  for (let times = 0; times < 3; times++) {
    server.answer(Protocol.S_2_C_VITALITY_REWARD_REMIND, { state: 1 });
  }
  expect(loads()).toBe(1);
});

test('what lies in a chest shows while a finger is on it', async () => {
  await tell();
  const preview = page.find('uiRoot/chests/rewordInfo')!;
  // The preview lasts from touch start to touch end, so a plain tap would hide it again before it
  // could be checked.
  screen.input.touchStart(0, middleOf(chest(5).find('close')!));
  expect([preview.active, preview.children.length]).toEqual([true, 2]);
  screen.input.touchEnd(0, middleOf(chest(5).find('close')!));
  expect(preview.active).toBe(false);
});

test.each([
  [50, '青铜宝箱*1'],
  [70, '白银宝箱*1'],
  [320, '黄金宝箱*1'],
])('the last reward grows with the player: level %i', (level, name) => {
  // One mocked read is enough, because `describeReward` reads the level once and uses that value
  // throughout.
  vi.spyOn(role, 'level', 'get').mockReturnValueOnce(level);
  expect(nameOfReward(70)).toBe(name);
});

test.each([
  [0, '粮草*5,000'],
  [1, '粮草*1万'],
])(
  'tasks that can be claimed come first; a claimed one says so (%i)',
  async (selectDouble, won) => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(60);
    // Maps task id to count. Tasks 4 and 12 can be claimed and lead the list; 3 and 8 cannot, so
    // task 1, for which no count is sent, comes third.
    const counts = { 3: 4, 4: 2, 8: -1, 12: 1 };
    const VitalityItem = Object.entries(counts).map(([id, num]) => ({ id: Number(id), num }));
    await tell({ selectDouble, VitalityItem });
    const names = rows().map(({ name }) => name);
    expect(names.slice(0, 3)).toEqual(['4', '12', '1']);
    const row = rows()[0];
    tap(row.find('get')!);
    expect(server.requests).toEqual([[Protocol.C_2_S_VITALITY_TASK_REWARD, { ident: 4 }]]);
    server.answer(Protocol.S_2_C_VITALITY_TASK_REWARD, { ident: 4 });
    // The row changes on the answer to the claim, without new info from the server.
    expect([row.find('get')?.active, row.find('goto')?.getComponent(Button)?.interactable]).toEqual(
      [false, false],
    );
    // `selectDouble` doubles the goods from 5,000 to 10,000, written 1万, but leaves the 15 points
    // of activity as they are.
    expect(toasts).toEqual([`获得 ${won} 活跃度*15`]);
  },
);

test('one key claims all once, and a later tap on the same chest nothing', async () => {
  const waiting = { needCheckin: 1, credit: 20, VitalityItem: [{ id: 1, num: 1 }] };
  await tell(waiting);
  oneKey();
  // The order matters to the comparison: check-in, task, chest, and a load at the end to fetch the
  // new state.
  const all = [
    [Protocol.C_2_S_VITALITY_CHECKIN, {}],
    [Protocol.C_2_S_VITALITY_TASK_REWARD, { ident: 1 }],
    [Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit: 20 }],
    [Protocol.C_2_S_VITALITY_LOAD, undefined],
  ];
  expect(server.requests).toEqual(all);
  // No answer has come yet, so these taps show that the page itself remembers what it has already
  // claimed.
  tap(chest(0).find('getStatus')!);
  tap(page.find('uiRoot/sign/signBoxBG2')!);
  expect([server.requests, toasts]).toEqual([all, []]);

  // A server that gives nothing tells how things are.
  await tell(waiting);
  // The same info again means that nothing was granted; after a wait the player gets one refusal
  // for all the claims together.
  clock.run(6);
  expect(toasts).toEqual([getText('activity.refused')]);

  // With the double reward on, 19 gold is too little, and then not even the free claims are sent.
  role.gold = 19;
  await tell({ ...waiting, selectDouble: 1 });
  oneKey();
  expect([server.requests, toasts]).toEqual([[], [getText('goldNotEnough')]]);
});

test('the double reward is ticked as long as the server counts it', async () => {
  await tell({ selectDouble: 1 });
  const box = page.find('uiRoot/checkBox')!;
  const isTicked = () => box.getComponent(Toggle)!.isChecked;
  tap(box);
  // Ident 0 asks to switch the double reward off. The tick stays until the answer with
  // `select_double` 0 arrives.
  expect(server.requests).toEqual([[Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD, { ident: 0 }]]);
  expect(isTicked()).toBe(true);
  server.answer(Protocol.S_2_C_TASK_SELECT_DOUBLE_REWARD, { select_double: 0 });
  expect(isTicked()).toBe(false);
});

test('the check-in counts at once, and its box shows today and tomorrow', async () => {
  // Six days with six rewards taken leave no earlier prize, so the check-in is the only request.
  await tell({ needCheckin: 1, checkinDays: 6, checkinRewardTaken: 6 });
  for (let taps = 0; taps < 2; taps++) {
    tap(page.find('uiRoot/sign')!);
    // The box is hidden by hand so that the second tap reaches `sign` again; that tap must not
    // check in twice.
    page.find('uiRoot/sign/signBox')!.active = false;
  }
  expect(server.requests).toEqual([[Protocol.C_2_S_VITALITY_CHECKIN, {}]]);
  expect(toasts).toEqual(['获得黄金*20', '获得黄金宝箱*1']);
  // Day 7 is counted in the role's own info before any answer from the server.
  expect([role.vitailtyInfo?.checkinDays, role.vitailtyInfo?.needCheckin]).toEqual([7, 0]);
});

test.each(['sign', 'oneKey'])('a check-in by %s leaves no earlier prize behind', async (button) => {
  // Thirteen days with twelve rewards taken leave the prize of day 13, which must be fetched
  // before the check-in moves on to the next day.
  await tell({ needCheckin: 1, checkinDays: 13, checkinRewardTaken: 12 });
  tap(page.find(`uiRoot/${button}`)!);
  // Only the first two requests are compared, since `oneKey` may send more after them.
  expect(server.requests.slice(0, 2)).toEqual([
    [Protocol.C_2_S_VITALITY_TAKE_CHECKIN_REWARD, { days: 13 }],
    [Protocol.C_2_S_VITALITY_CHECKIN, {}],
  ]);
});
