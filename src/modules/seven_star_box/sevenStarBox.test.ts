/*
 * Plays the box, the dial and the shop through their real views, with a test server whose answers
 * each test sends itself. A test opens a page, taps buttons, lets the clock run and then compares
 * the requests, the toasts and what is displayed. The stage and the role are shared by all tests,
 * so the role is reset before each one, and goBack empties the recorded requests and toasts once
 * the page is ready. Counts in a test therefore start from that point.
 */
import { beginActivity } from '@test/beginActivity';
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import type { StarActivity } from '@/cache/seven_star_box/StarBox';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ActivityRotaryDrawThirdLoad as State } from '@/network/protocol/ProtocolActivity';
import { keysFor } from '@/rules/sevenStars';
import { getText } from '@/utils/getText';

const { SEVENSTAR_BOX: BOX, SEVENSTAR_SPIN: DIAL, SEVENSTAR_EXCHANGE: SHOP } = ACTIVITY_TYPE;
const DRAW = Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD;
const INFO = Protocol.C_2_S_SEVENSTAR_SHOP_INFO;
const NO_KEY = '没有钥匙，星门不开';
/**
 * Keys cost 10 gold, then 10 more each time up to 50. The chests open at 100, 200 and 300 gold
 * spent. Nine slots offer three prizes to choose from, and the last has a single one, which the
 * test about changing prizes relies on.
 */
const OFFER = {
  ...{ cost_golden: 10, cost_golden_increase: 10, costlimit: 50 },
  expend_num: [
    [11, 100],
    [22, 200],
    [33, 300],
  ],
  rewards: Array.from({ length: 10 }, (_, slot) => [
    [1, 0, slot + 1],
    [1, 0, 100 + slot],
    [2, 0, 7],
  ]).with(9, [[1, 0, 10]]),
};

const { role, server, toasts } = await openTestStage();
let panel: Node;

beforeEach(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.resetVars();
  role.gold = 500;
});

/**
 * Sends the state of an activity. Later spreads win, so a test names just the values it is about;
 * otherwise there are 5 keys and the first choice in every slot.
 */
const tell = (activityType: number, values: Partial<State> = {}) =>
  server.answer(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, {
    ...new State(),
    ...{ activityType, times: 5, cfgList: Array(10).fill(0) },
    ...values,
  });

async function open(type = BOX, values: Partial<State> = {}): Promise<void> {
  beginActivity(server, type, OFFER);
  await goBack(type, values);
}

/**
 * Opens the page without beginning the activity anew, so a test can also use it to return after
 * closing the window.
 */
async function goBack(type = BOX, values: Partial<State> = {}): Promise<void> {
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, type);
  // The container can hold several pages, and the visible one is taken.
  panel = node.find('container/rightView')!.children.find(({ active }) => active)!;
  tell(type, values);
  await settle();
  clock.run(1, 0.1);
  // Both arrays are emptied in place, as the server and the stage keep using the same ones. What
  // opening the page has caused is not counted in the tests.
  server.requests.length = 0;
  toasts.length = 0;
}

/**
 * The first index is the slot and the second the choice within it: win(2, 1) is [1, 0, 102], so
 * the prize line ends in ×102.
 */
const win = (index1: number, index2 = 0) =>
  server.answer(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, { index1, index2, integral: 30 });
const press = (name: string) => tap(findDeep(panel, name)!);
const says = (name: string) => findDeep(panel, name)?.getComponent(Label)?.text;
const canOpen = () => findDeep(panel, 'boxBtn')!.getComponent(Button)!.interactable;
/**
 * Counts draws since the requests were last cleared, not since the test began.
 */
const draws = () => server.sent(DRAW).length;
const box = (type: StarActivity = BOX) => role.activity.sevenStarBox.of(type);
const view = (id: ViewModule) => UIManager.instance.getView(id)!.node;

/** Starts `count` automatic draws. */
async function runFor(count: number): Promise<void> {
  press('autoOpenBtn');
  await settle();
  const chooser = view(ViewModule.SEVENSTAR_GET_KEY_PANEL);
  clock.run(1, 0.1);
  // The chooser starts at 1, so runFor(3) taps the plus button twice.
  for (let one = 1; one < count; one++) {
    tap(findDeep(chooser, 'btnAdd')!);
  }
  tap(findDeep(chooser, 'btnSure')!);
  await settle();
}

describe('a draw', () => {
  it('takes a key of its own box, and the player reads at once what he has won', async () => {
    await open();
    // Makes the dial the last activity that the server has spoken of. The box must then load its
    // own state before it draws, which the two expected requests show.
    tell(DIAL, { times: 3 });
    press('boxBtn');
    expect(canOpen()).toBe(false);
    // The server has told about the dial last.
    expect(server.requests.map(([id]) => id)).toEqual([
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
      DRAW,
    ]);
    tell(BOX);
    win(2, 1);
    // The box had 5 keys and uses one, while the dial keeps its 3. The button is free again as
    // soon as the answer is there.
    expect([box().keyNum, box(DIAL).keyNum, canOpen()]).toEqual([4, 3, true]);
    expect(toasts).toHaveLength(1);
    expect(role.activity.sevenStarBox.rewardHintsList[0]).toMatch(/×102$/);
  });

  it('of a great prize brings that onto the stage, and an automatic run waits meanwhile', async () => {
    await open();
    await runFor(2);
    win(9);
    clock.run(1, 0.1);
    await settle();
    clock.run(1, 0.1);
    // Two seconds after the win the run has still not drawn again, because the view with the prize
    // is open. Hiding that view lets the second draw go out.
    expect(draws()).toBe(1);
    UIManager.instance.hide(ViewModule.WON_VIEW);
    clock.run(1, 0.1);
    expect(draws()).toBe(2);
  });

  it('turns the pointer for five seconds before anybody reads it', async () => {
    await open(DIAL);
    press('boxBtn');
    win(3);
    // Stops just short of the five seconds of the turn; the next 0.3 seconds pass its end.
    clock.run(4.9, 0.1);
    expect([toasts.length, canOpen()]).toEqual([0, false]);
    clock.run(0.3, 0.1);
    expect([toasts.length, canOpen()]).toEqual([1, true]);
    // Slot 3 lies at 3 times -36 degrees. The turn itself goes to -828, which is two full circles
    // more.
    expect(Math.round(findDeep(panel, 'effNode')!.angle) % 360).toBe(-108);
  });

  it.each([BOX, DIAL])(
    'of activity %i is also told when its window closes meanwhile',
    async (type) => {
      await open(type);
      press('boxBtn');
      // The dial gets its answer before the window closes, so closing interrupts a turning
      // pointer. The box gets it afterwards, when no page is there to display it. Either way one
      // toast and one line in the record are expected.
      if (type === DIAL) {
        win(3);
      }
      UIManager.instance.hideAll();
      if (type === BOX) {
        win(3);
      }
      expect(toasts).toHaveLength(1);
      expect(role.activity.sevenStarBox.rewardHintsList).toHaveLength(1);
    },
  );

  it('that a lost link has taken away can be made again', async () => {
    await open();
    await runFor(3);
    // Stands for a new login while a draw is unanswered: the button is released, the run is ended
    // and no further draw is sent.
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    expect([canOpen(), box().isSevenStarBoxAuto, draws()]).toEqual([true, false, 1]);
    // The login has asked about both activities, so the server is told again which one is meant.
    press('boxBtn');
    expect(server.requests.slice(-2).map(([id]) => id)).toEqual([
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD,
    ]);
  });
});

describe('the automatic run', () => {
  it('opens the box as often as was chosen', async () => {
    await open();
    await runFor(2);
    for (let draw = 1; draw <= 2; draw++) {
      // Checked before the answer is sent, so a draw sent too early or too late fails in its own
      // round. The second win must not start a third draw.
      expect([draws(), says('label')]).toEqual([draw, expect.anything()]);
      win(0);
      clock.run(1, 0.1);
    }
    expect([draws(), canOpen(), box().isSevenStarBoxAuto]).toEqual([2, true, false]);
  });

  it('ends with the last key, and says why', async () => {
    await open(BOX, { times: 1 });
    await runFor(1);
    win(0);
    clock.run(1, 0.1);
    expect([draws(), toasts.at(-1), canOpen()]).toEqual([1, NO_KEY, true]);
    expect(findDeep(panel, 'autoOpenBtn')!.find('label')!.getComponent(Label)!.text).toBe(
      '自动开启',
    );
    // Without keys both buttons just repeat the message, and the number of draws stays at 1.
    press('autoOpenBtn');
    press('boxBtn');
    expect([draws(), toasts.slice(-2)]).toEqual([1, [NO_KEY, NO_KEY]]);
  });

  it('rests while its window is closed, and goes on behind the next tap', async () => {
    await open();
    await runFor(3);
    UIManager.instance.hideAll();
    // The first draw is answered while the page is closed. The run must not go on by itself,
    // neither now nor in the two seconds after the return.
    win(0);
    clock.run(2, 0.1);
    await goBack(BOX, { times: 4 });
    clock.run(2, 0.1);
    expect(draws()).toBe(0);
    // This tap sends one draw and its answer leads to the next, hence 2 since the return.
    press('boxBtn');
    win(0);
    clock.run(1, 0.1);
    expect(draws()).toBe(2);
  });
});

// Bit n of openIndex marks a chest that is reached but unopened. With 250 gold and the value 1,
// the first chest waits, the second at 200 is reached without a bit and so already opened, and the
// third lacks 50. The value 5 sets bits 0 and 2.
test.each([
  { exp: 250, openIndex: 1, states: ['open me', 'opened', 'shut'], missing: 50 },
  { exp: 300, openIndex: 5, states: ['open me', 'opened', 'open me'], missing: 0 },
  { exp: 40, openIndex: 0, states: ['shut', 'shut', 'shut'], missing: 60 },
])('with $exp gold spent the chests are $states', async ({ exp, openIndex, states, missing }) => {
  await open(BOX, { exp, openIndex });
  const chests = panel.find('leftbg/chestsNode/view/content')!.children.map((chest) => {
    // A waiting chest is still closed and differs from a shut one by its visible select node.
    const isShut = chest.find('close')!.active;
    return isShut ? (chest.find('select')!.active ? 'open me' : 'shut') : 'opened';
  });
  expect(chests).toEqual(states);
  // The missing gold is coloured with tags, which are removed so that just the words are compared.
  const hint = findDeep(panel, 'costHintLb')!
    .getComponent(RichText)!
    .text.replace(/<[^>]*>/g, '');
  expect(hint).toBe(missing ? `再花费${missing}黄金购买钥匙，可开启下一宝箱` : '');
});

test('new keys and opened chests are asked for, since neither has an answer of its own', async () => {
  await open(BOX, { exp: 100, openIndex: 1 });
  tap(panel.find('leftbg/chestsNode/view/content')!.children[0].find('close/btn')!);
  press('buyBtn');
  await settle();
  tap(findDeep(view(ViewModule.SEVENSTAR_GET_KEY_PANEL), 'btnSure')!);
  await confirm();
  const load = Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD;
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST,
    load,
    Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES,
    load,
  ]);
  // Nothing is announced on sending; both messages depend on the state that comes back.
  expect(toasts).toEqual([]);
  // The first answer is about the chest, the second one tells of no new key.
  for (let answer = 0; answer < 2; answer++) {
    // Both answers carry 5 keys, as many as at the opening, so the purchase is reported as
    // refused.
    tell(BOX, { exp: 100 });
  }
  expect(toasts).toEqual([expect.stringContaining('宝箱开启'), getText('activity.refused')]);
});

// Four keys cost 10 + 20 + 30 + 40 = 100 gold. With 130 the remaining 30 do not pay for the fifth
// at 50, with 150 they do. At a price of 0 gold sets no limit, and 999 is expected.
test.each([
  [100, 0, 10, 4],
  [130, 0, 10, 4],
  [150, 0, 10, 5],
  [5, 0, 10, 0],
  [0, 0, 0, 999],
])('%i gold buys behind %i keys, from %i gold on, %i more', (gold, bought, first, count) => {
  expect(keysFor(gold, { baseGold: first, addGold: first, maxGold: 50 }, bought)).toBe(count);
});

// One key is already bought, so the next costs 20: three make 20 + 30 + 40 = 90. From "1a2" the
// digits give 12, which is cut to the maximum of 5, and 20 + 30 + 40 + 50 + 50 = 190. An automatic
// run names no price, and input without digits gives no text.
test.each<[StarActivity, boolean, string, string]>([
  [BOX, false, '3', '花费90黄金，购买3把钥匙'],
  [DIAL, false, '1a2', '花费190黄金，购买5把钥匙。每开一次，另得积分'],
  [BOX, true, '2', '自动开启2次'],
  [BOX, false, 'ab', ''],
])('the chooser for %i (automatic: %s) says behind "%s": %s', async (type, isAuto, typed, tip) => {
  const prices = { baseGold: 10, addGold: 10, maxGold: 50, curBuyTimes: 1 };
  const choice = { maxVal: 5, ...prices };
  const { node } = await openView(ViewModule.SEVENSTAR_GET_KEY_PANEL, choice, isAuto, type);
  findDeep(node, 'editbox')!.getComponent(EditBox)!.type(typed);
  expect(findDeep(node, 'addLb')!.getComponent(RichText)!.text).toBe(tip);
});

test('another prize is laid out with all choices; one that is gone is not seen until then', async () => {
  // Slot 1 has its third choice. Slot 2 names a choice 5 that its three prizes do not have, so
  // item3 is hidden.
  await open(BOX, { cfgList: [0, 2, 5, 0, 0, 0, 0, 0, 0, 0] });
  expect([1, 2, 3].map((slot) => panel.find(`midBar/item${slot}`)!.active)).toEqual([
    true,
    true,
    false,
  ]);
  press('item10');
  expect(toasts).toEqual(['这一格别无他选']);
  press('item2');
  await settle();
  const change = view(ViewModule.SEVENSTAR_CHANGE_VIEW);
  clock.run(1, 0.1);
  tap(findDeep(change, 'btnSure')!);
  expect(toasts.at(-1)).toBe('请先选定一件');
  const { children } = findDeep(change, 'layout')!;
  // The current prize is left out, so choices 0 and 1 remain and the second child is choice 1.
  expect(children).toHaveLength(2);
  tap(children[1]);
  tap(findDeep(change, 'btnSure')!);
  // All ten slots are sent together. The choice 5 that does not exist goes out as 0, which is why
  // item3 appears at the end.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, { posInfo: [0, 1, 0, 0, 0, 0, 0, 0, 0, 0] }],
    // Whatever the server has made of it is shown.
    [Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType: BOX }],
  ]);
  expect(panel.find('midBar/item3')!.active).toBe(true);
});

describe('the shop', () => {
  const at = (hour: number, minute = 0, second = 0) =>
    vi.setSystemTime(new Date(2027, 0, 1, hour, minute, second));
  // Builds new entries for every answer, because the shop marks a sold one in the object it was
  // given.
  const items = () => [1, 2].map((id) => ({ id, value: 0, isBuy: 0 }));
  const stock = (integral: number) =>
    server.answer(Protocol.S_2_C_SEVENSTAR_SHOP_INFO, { buyTimes: 0, integral, items: items() });

  beforeEach(async () => {
    // The second value is the price: 50 points for the first goods and 60 for the second.
    beginActivity(server, SHOP, { 1: [0, 50, 1, 0, 5], 2: [0, 60, 1, 0, 6] });
  });

  // The goods change at 9:30 and 12:30, among other times. Opened exactly at 9:30, the shop counts
  // to the following renewal, and in the evening it counts to the next morning.
  it.each([
    [8, '01:30:00'],
    [9.5, '03:00:00'],
    [21, '12:30:00'],
    [22, '11:30:00'],
  ])('opened at %f h has other goods in %s', async (hour, left) => {
    at(Math.floor(hour), (hour % 1) * 60);
    const { node } = await openView(ViewModule.SEVENSTAR_SHOP_VIEW);
    expect(findDeep(node, 'timeDown')!.getComponent(RichText)!.text).toContain(left);
  });

  it('asks for them just before they come and once more when they are there', async () => {
    at(9, 29, 57);
    const { node } = await openView(ViewModule.SEVENSTAR_SHOP_VIEW);
    server.requests.length = 0;
    const asked = [0, 1, 2, 3, 4, 5, 6].map(() => {
      // The date and the engine's clock have to advance together: the ticks follow the clock, but
      // the time left is computed from the date.
      vi.setSystemTime(Date.now() + 1000);
      clock.run(1, 0.5);
      // Takes the requests out of the record, so each second is counted on its own. The two hits
      // are 9:29:59 and 9:30:02.
      return server.requests.splice(0).filter(([id]) => id === INFO).length;
    });
    expect(asked).toEqual([0, 1, 0, 0, 1, 0, 0]);
    expect(findDeep(node, 'timeDown')!.getComponent(RichText)!.text).toContain('02:59:');
  });

  it('asks for the points that the dial has won behind it', async () => {
    await openView(ViewModule.SEVENSTAR_SHOP_VIEW);
    // Drops the request made on opening, so the one that remains was caused by the draw.
    server.requests.length = 0;
    server.answer(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, {
      index1: 0,
      index2: 0,
      integral: 10,
    });
    expect(server.requests.map(([id]) => id)).toEqual([INFO]);
  });

  it('sells what the points are enough for, once', async () => {
    const { node } = await openView(ViewModule.SEVENSTAR_SHOP_VIEW);
    stock(50);
    await settle();
    const buy = async (place: number) => {
      tap(findDeep(node, 'goods')!.children[place]);
      tap(findDeep(node, 'btnSure')!);
      await confirm();
    };
    server.requests.length = 0;
    toasts.length = 0;
    // The second goods cost 60 and there are 50 points, so no question reaches the server. The
    // first cost exactly 50 and can be bought.
    await buy(1);
    expect([server.requests.length, toasts]).toEqual([0, ['积分不足']]);
    await buy(0);
    expect(server.requests).toEqual([[Protocol.C_2_S_SEVENSTAR_SHOP_BUY, { id: 1 }]]);
    server.answer(Protocol.S_2_C_SEVENSTAR_SHOP_BUY, { id: 1 });
    clock.run(1, 0.1);
    // Drops the request for the remaining points that follows a sale. The sold goods can no longer
    // be picked, so the last attempt has to send nothing.
    server.requests.length = 0;
    await buy(0);
    expect(server.requests).toEqual([]);
  });
});
