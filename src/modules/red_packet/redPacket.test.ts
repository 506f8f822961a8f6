/*
 * Plays the red packet window against a test server, at times that the tests set by hand. Each
 * test begins with open, which fixes the time and announces the packets, then feeds answers
 * through tell and tellGrabs, taps, and compares what the window shows or has sent. The stage is
 * shared by the tests, so open also points view at the new window. To let time pass, setSystemTime
 * moves the date and clock.run then lets the window notice it.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { RED_BAG_GET_TIME } from '@/rules/redPackets';

const START = Date.UTC(2027, 0, 1) / 1000;

const { server, toasts } = await openTestStage();
let view: Node;

/**
 * Opens the window some seconds after the start of the first packet; the second follows 600 s after
 * the first.
 */
async function open(seconds: number, hasNext = true): Promise<void> {
  vi.setSystemTime((START + seconds) * 1000);
  const packets = { [START]: [Kind.GOLD, 100, 5], [START + 600]: [Kind.COIN, 9000, 3] };
  if (!hasNext) {
    delete packets[START + 600];
  }
  beginActivity(server, ACTIVITY_TYPE.HONGBAO, packets);
  view = (await openView(ViewModule.RED_BAG_POP_VIEW)).node;
  // Whatever the opening itself sent or said would spoil the exact lists compared later. The
  // arrays are emptied in place, since the stage's own arrays are read.
  server.requests.length = 0;
  toasts.length = 0;
}
/**
 * Each number tells how many shares of a packet are gone, in the order of the packets: tell(2, 3)
 * leaves 3 of 5 in the first and none of 3 in the second.
 */
const tell = (...taken: number[]) =>
  server.answer(Protocol.S_2_C_RED_PACKETS_INFO, { packets: taken.map((num) => ({ num })) });
const tellGrabs = (...values: number[]) =>
  server.answer(Protocol.S_2_C_RED_PACKETS_REWARD_INFO, {
    rewards: values.map((value, index) => ({ index, costType: Kind.GOLD, value })),
  });
/**
 * Lists whichever of the four status nodes are shown, so a match with one name also proves the
 * other three hidden.
 */
const state = () =>
  ['nodeWill', 'nodeGet', 'nodeGot', 'nodeOver'].filter(
    (name) => view.find(`statusNode/${name}`)?.active,
  );
const countdown = () => view.find('statusNode/downCDNode/lbDes')?.getComponent(Label)?.text;
const grab = () => tap(view.find('statusNode/nodeGet/btnGet')!);
const sent = () => server.requests.map(([id]) => id);
const popUp = () => UIManager.instance.getView(ViewModule.RED_BAG_REWARD_POP_VIEW);

test('a packet can be grabbed for a while, and then the next one is awaited', async () => {
  await open(RED_BAG_GET_TIME);
  tell(2);
  // The second packet starts at 600 s and 00:09:00 is 540 s, so the time for grabbing is 60 s. Its
  // last second still counts; one later the state is nodeWill.
  expect([state(), countdown()]).toEqual([['nodeGet'], '00:09:00']);
  vi.setSystemTime((START + RED_BAG_GET_TIME + 1) * 1000);
  clock.run(1);
  expect([state(), countdown()]).toEqual([['nodeWill'], '00:08:59']);
  vi.setSystemTime((START + 601) * 1000);
  clock.run(1);
  // The second packet has begun, so the window asks for fresh counts. Nothing follows that packet,
  // hence the dashes below instead of a countdown.
  expect(sent()).toEqual([Protocol.C_2_S_RED_PACKETS_INFO]);
  tell(2);
  expect([state(), countdown()]).toEqual([['nodeGet'], '--:--:--']);
  tell(2, 3);
  expect(state()).toEqual(['nodeOver']);
});

test('a share is shown once, whatever comes first and however often', async () => {
  await open(5);
  tell(2, 0);
  grab();
  grab();
  expect(server.requests).toEqual([[Protocol.C_2_S_RED_PACKETS_GRAB, { index: 0 }]]);
  const got = { index: 0, costType: Kind.GOLD, value: 37 };
  server.answer(Protocol.S_2_C_RED_PACKETS_GRAB, got);
  await settle();
  expect(state()).toEqual(['nodeGot']);
  expect(popUp()?.node.find('lb1')?.getComponent(Label)?.text).toBe('37黄金');
  // Closed first, so that a second pop-up from the repeated answer would be noticed.
  tap(popUp()!.node.find('spMask')!);
  server.answer(Protocol.S_2_C_RED_PACKETS_GRAB, got);
  await settle();
  expect(popUp()).toBeFalsy();

  // After a refresh the packets are made anew.
  tap(view.find('statusNode/buttons/btnRefesh')!);
  // The rewards arrive before the counts here, the other way round than in the test of the lost
  // answer.
  tellGrabs(37);
  tell(3, 0);
  expect(state()).toEqual(['nodeGot']);
  tap(view.find('statusNode/buttons/btnRefesh')!);
  expect(toasts).toEqual(['已刷新', '刷新太快了，请稍候']);
});

test('a packet can be grabbed, and its share is shown, while the packets are asked for again', async () => {
  await open(600);
  tell(2, 0);
  vi.setSystemTime((START + 601) * 1000);
  clock.run(1);
  grab();
  expect(sent()).toEqual([Protocol.C_2_S_RED_PACKETS_INFO, Protocol.C_2_S_RED_PACKETS_GRAB]);
  server.answer(Protocol.S_2_C_RED_PACKETS_GRAB, { index: 1, costType: Kind.COIN, value: 400 });
  await settle();
  expect(popUp()?.node.find('lb1')?.getComponent(Label)?.text).toBe('400银两');
});

test.each([
  ['others have emptied it', 5, '手慢了，红包已被抢光'],
  ['its time was up', RED_BAG_GET_TIME + 1, '此刻没有可抢的红包'],
])('a hand that comes too late hears why: %s', async (_, later, reason) => {
  await open(4);
  tell(4, 0);
  grab();
  vi.setSystemTime((START + later) * 1000);
  tellGrabs();
  // At 61 s one of 5 shares is still left, so the time is to blame; at 5 s all 5 are gone. The
  // second tell must not repeat the toast.
  tell(later > RED_BAG_GET_TIME ? 4 : 5, 0);
  tell(5, 0);
  expect([toasts, state()]).toEqual([[reason], ['nodeWill']]);
});

test('a hand that hears nothing asks how the packets stand', async () => {
  await open(4);
  tell(4, 0);
  grab();
  server.requests.length = 0;
  clock.run(6, 0.5);
  expect(sent()).toContain(Protocol.C_2_S_RED_PACKETS_INFO);
  tell(5, 0);
  expect(toasts).toEqual(['手慢了，红包已被抢光']);
});

test('a lost answer is found again with the link', async () => {
  await open(4);
  tell(4, 0);
  grab();
  await open(9);
  tell(5, 0);
  tellGrabs(12);
  tap(view.find('statusNode/buttons/btnCheck')!);
  const [first] = view.find('listNode/sv/view/content')!.children;
  const texts = ['kind', 'total', 'left', 'mine'].map(
    (name) => first.find(name)?.getComponent(Label)?.text,
  );
  expect(texts).toEqual(['黄金', '100', '0/5', '12']);
  expect([first.find('sp0')?.active, first.find('sp1')?.active]).toEqual([false, true]);
});

test('the window closes with the activity, and the player reads why', async () => {
  await open(4);
  const { HONGBAO, EIGHT_MATRIX } = ACTIVITY_TYPE;
  const isOpen = () => Boolean(UIManager.instance.getView(ViewModule.RED_BAG_POP_VIEW));
  // The end of another activity must leave the window open.
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { activityType: EIGHT_MATRIX, value: -1 });
  expect(isOpen()).toBe(true);
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { activityType: HONGBAO, value: -1 });
  expect([isOpen(), toasts]).toEqual([false, ['活动已经结束，下次请早']]);
});
