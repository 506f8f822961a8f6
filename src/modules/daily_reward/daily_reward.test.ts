/*
 * Tests the monthly sign-in, the reward dialog, the login reward and both seven-day views against
 * a fake server. A test usually starts an activity or answers with protocol messages, opens a
 * view, taps in it, and compares texts, button states, toasts and sent requests. All tests share
 * one stage, so the player's figures, the clock, the toasts and the recorded requests are put back
 * before each of them. What the server told the role earlier is not cleared here, so a test has to
 * send the state that it relies on.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import {
  ACTIVITY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  REWARD_DIALOG_TYPE,
  SEVEN_LOGIN_REWARD,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { RewardData } from '@/static_data/RewardData';
import { OfferState } from '@/theme';
import { type DialogReward, describeDialogReward } from './describeDialogReward';

const { ONCE, ONLINE, OFFLINE, LOGIN } = REWARD_DIALOG_TYPE;
/**
 * In seconds, as the activities count time; the system clock below takes milliseconds. It falls in
 * November 2023, while the calendar tests play in September, so the month must come from the
 * server's answer and not from the clock.
 */
const START = 1_700_000_000;

const { role, server, toasts } = await openTestStage();
const hasPaid = { level: 30, vip: 3, gold: 1000 };

// The getters read `hasPaid` at each access, so a test can change the player halfway without
// mocking anew.
beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => hasPaid.level);
  vi.spyOn(role, 'gold', 'get').mockImplementation(() => hasPaid.gold);
  Object.defineProperty(role, 'vipLevel', { get: () => hasPaid.vip });
});

beforeEach(() => {
  // The object is refilled and not replaced, because the getters above hold on to this very one.
  Object.assign(hasPaid, { level: 30, vip: 3, gold: 1000 });
  vi.setSystemTime(START * 1000);
  // The arrays are emptied in place: the stage goes on writing to the same ones, and a new array
  // would stay empty.
  toasts.length = 0;
  server.requests.length = 0;
});

/**
 * The activity runs for one day from START, and the clock stands at START, so it is open during
 * the test.
 */
const offer = (type: ACTIVITY_TYPE, info: unknown) =>
  beginActivity(server, type, info, { startTime: START, endTime: START + 86_400 });
const textOf = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
/**
 * The question comes up only after pending work has settled. With none open this throws, so call
 * it only where a question is expected.
 */
const confirm = async () => {
  await settle();
  question()!.onConfirm();
};

describe('the month', () => {
  // Three special gifts and 27 of food make 30, one for each day of September. The third number of
  // the first three is the VIP level from which the amount doubles.
  const gifts = [
    [Kind.COIN, 500, 99],
    [Kind.EQUIPMENT, 1221, 3],
    [Kind.GOLD, 50, 5],
    ...Array.from({ length: 27 }, () => [Kind.FOOD, 100, 0]),
  ];

  // The gifts are offered before the view opens, under a key of year and month, and the signed
  // days follow as an answer. Bit 0 of `sign_info` is day 1. At most `sginDay` days, here 3, can
  // be made up.
  async function open(day: number, sign_info: number, last_sign_day: number): Promise<Node> {
    offer(ACTIVITY_TYPE.NEW_SIGN, { 202309: gifts, vipLv: 2, vipGold: 20, sginDay: 3 });
    const { node } = await openView(ViewModule.MONTH_SIGN_IN_VIEW);
    const date = { year: 2023, month: 9, day, last_sign_day };
    server.answer(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, { ...date, sign_info });
    await settle();
    return node;
  }

  // On day 6 with nothing signed, five earlier days are missing, but the limit leaves 3. 0b101101
  // has days 1, 3, 4 and 6 signed, so days 2 and 5 remain; and as day 6 was the last one signed,
  // the button for today is gone.
  it.each([
    { day: 1, signed: 0, last: 0, makeUp: '补签0天', shown: [false, true] },
    { day: 6, signed: 0, last: 0, makeUp: '补签3天', shown: [true, true] },
    { day: 6, signed: 0b101101, last: 6, makeUp: '补签2天', shown: [true, false] },
    // A day beyond the end of the month does not count.
    { day: 2, signed: -(2 ** 31), last: 0, makeUp: '补签1天', shown: [true, true] },
  ])('on day $day of which $signed are signed', async ({ day, signed, last, makeUp, shown }) => {
    const node = await open(day, signed, last);
    expect(textOf(node, 'lb_title')).toBe('九月签到');
    expect(textOf(node, 'btn_signin_before/name')).toBe(makeUp);
    const buttons = ['btn_signin_before', 'btn_signin'].map((name) => node.find(name)!.active);
    expect(buttons).toEqual(shown);
    expect(node.find('svg_list/view/content')!.children).toHaveLength(30);
  });

  it('gives twice as much from the VIP level of a day on, and things one by one', async () => {
    const node = await open(6, 0, 0);
    tap(node.find('btn_signin_before')!);
    await confirm();
    expect(server.sent(Protocol.C_2_S_ACTIVITY_SIGN_IN)).toEqual([{ is_resign: 1 }]);
    // Three new bits are days 1 to 3. The player has VIP 3: the coins would need 99 and stay at
    // 500, the chest needs 3 and comes twice, the gold needs 5 and stays at 50.
    server.answer(Protocol.S_2_C_ACTIVITY_SIGN_IN, { is_resign: 1, sign_info: 0b111 });
    expect(toasts).toEqual(['补签成功', '获得银两*500', '获得青铜宝箱*2', '获得黄金*50']);
    expect(textOf(node, 'signed/lb_tips')).toBe('本月已签到3天');
    // Days 4 and 5 are still unsigned, but the three days that the limit allows are used up.
    expect(node.find('btn_signin_before')!.active).toBe(false);
  });

  // Three days at 20 gold each cost 60, so 59 is just too little.
  it.each([
    [{ vip: 1 }, 'VIP2方可补签'],
    [{ gold: 59 }, '黄金不足，无法补签'],
  ])('does not let %o make up for anything', async (lord, warning) => {
    Object.assign(hasPaid, lord);
    const node = await open(6, 0, 0);
    tap(node.find('btn_signin_before')!);
    // A lack of VIP is told at the tap, with no question to confirm. A lack of gold is told only
    // after the question has been confirmed.
    if (hasPaid.vip > 1) {
      await confirm();
    }
    expect([toasts, server.sent(Protocol.C_2_S_ACTIVITY_SIGN_IN)]).toEqual([[warning], []]);
  });

  it('lets a new day be signed, and asks for the gifts of a new month', async () => {
    const node = await open(30, 0b1, 29);
    // Signing for today hides the second button. The make-up answer after it hides the first,
    // though most of the month is still unsigned.
    server.answer(Protocol.S_2_C_ACTIVITY_SIGN_IN, { is_resign: 0, sign_info: 0b11 });
    server.answer(Protocol.S_2_C_ACTIVITY_SIGN_IN, { is_resign: 1, sign_info: 0b11111 });
    const buttons = () =>
      ['btn_signin_before', 'btn_signin'].map((name) => node.find(name)!.active);
    expect(buttons()).toEqual([false, false]);
    // The offer has gifts for 202309 only, so an answer for October makes the client ask for the
    // activity again.
    const date = { year: 2023, month: 10, day: 2, last_sign_day: 0 };
    server.answer(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, { ...date, sign_info: 0 });
    const activityType = ACTIVITY_TYPE.NEW_SIGN;
    expect(server.sent(Protocol.C_2_S_ACTIVITY_INFO).at(-1)).toEqual({ activityType });
    offer(activityType, { 202310: gifts, vipLv: 2, vipGold: 20, sginDay: 3 });
    await settle();
    // On 2 October day 1 can be made up and day 2 signed, so both buttons return.
    expect(buttons()).toEqual([true, true]);
    // The list has a row for each gift offered and not for each day: 30, although October has 31.
    // The rows of September are replaced, not added to.
    expect(node.find('svg_list/view/content')!.children).toHaveLength(30);
  });

  it('calls the player until he has signed', () => {
    const info = { day: 3, last_sign_day: 2 };
    server.answer(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, info);
    // Read three times: before anything, after making up for a missed day, and after signing for
    // today. Only the last ends the call.
    const isDue = [role.monthSign.isDue];
    for (const is_resign of [1, 0]) {
      server.answer(Protocol.S_2_C_ACTIVITY_SIGN_IN, { is_resign });
      isDue.push(role.monthSign.isDue);
    }
    expect(isDue).toEqual([true, true, false]);
  });
});

const row = (fields: object) => ({ costType: Kind.COIN, value: 10, ...fields });

// The player has level 30. A `multiplyLv` of 1 turns 50 into 50 * 30 = 1500, while 2 leaves it
// alone. Equipment keeps its `num` of 3 in spite of a `maxValue`. In a login reward, level 1 makes
// coins grow to 100 * 30 = 3000, but not gold; equipment has its id there and multiplies its
// count, 5 * 2 = 10.
test.each<[string, DialogReward, REWARD_DIALOG_TYPE, rate: number]>([
  ['银两*45', row({ value: 3 }), OFFLINE, 1],
  ['银两*0', row({ value: 0 }), OFFLINE, 1],
  ['银两*10', row({}), ONLINE, 1],
  ['银两*50', row({ maxValue: 50 }), ONLINE, 1],
  ['银两*1500', row({ maxValue: 50, multiplyLv: 1 }), ONLINE, 1],
  ['银两*50', row({ maxValue: 50, multiplyLv: 2 }), ONLINE, 1],
  ['青铜宝箱*3', row({ costType: Kind.EQUIPMENT, value: 1221, num: 3, maxValue: 9 }), ONLINE, 1],
  ['银两*3000', new RewardData(Kind.COIN, 100, 1), LOGIN, 1],
  ['银两*200', new RewardData(Kind.COIN, 100, 0), LOGIN, 2],
  ['黄金*5', new RewardData(Kind.GOLD, 5, 1), LOGIN, 1],
  ['青铜宝箱*10', new RewardData(Kind.EQUIPMENT, 5, 1221), LOGIN, 2],
])('a line reads "%s"', (text, reward, type, rate) => {
  // Only the OFFLINE rows use this time: 3 * 100 * 30 / 200 = 45.
  const record = { rewardType: OFFLINE, ident: 1, leaveTime: 100 };
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, record);
  expect(describeDialogReward(reward, type, rate).desc).toBe(text);
});

test('what has gathered while the player stays can be taken once its time is over', async () => {
  const record = { rewardType: ONLINE, ident: 1, leaveTime: 3 };
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, record);
  const { node } = await openView(ViewModule.REWARD_DIALOG_VIEW, ONLINE);
  const button = node.find('btnGet')!;
  expect(textOf(button, 'label')).toBe('00:03');
  // This tap comes too early and must send nothing; the single request expected below belongs to
  // the second tap.
  tap(button);
  clock.run(4, 0.5);
  tap(button);
  expect(server.sent(Protocol.C_2_S_ONLINE_REWARD)).toEqual([{ rewardType: ONLINE }]);
  // An answer for another type of reward must leave this dialog open.
  server.answer(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType: OFFLINE, ident: 1 });
  expect(node.isValid).toBe(true);
  server.answer(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType: ONLINE, ident: 1 });
  expect(node.isValid).toBe(false);
});

test('several times over, the gift for logging in costs gold', async () => {
  const reward = { 0: [[Kind.COIN, 100, 0]] };
  // Each rate has its price in gold and the VIP level it needs: twice costs 20 gold, nine times
  // needs VIP 9. The player has VIP 3.
  offer(ACTIVITY_TYPE.LOGIN, { limit: { 1: [0, 0], 2: [20, 0], 9: [0, 9] }, reward });
  const { node } = await openView(ViewModule.LOGIN_REWARD_VIEW);
  const rows = node.find('list/view/content')!.children;
  const states = rows.map((each) => each.getComponent(OfferState)?.state);
  expect(states).toEqual(['ready', 'waiting', 'waiting']);
  tap(rows[2].find('btnDraw')!);
  expect(toasts).toEqual(['VIP9方可领取']);
  tap(rows[1].find('btnDraw')!);
  // Nothing may be sent before the player has agreed to the price.
  expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW)).toEqual([]);
  await confirm();
  expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW)).toEqual([{ rate: 2 }]);
  server.answer(Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, { rate: 2 });
  expect(node.isValid).toBe(false);
});

describe('seven days', () => {
  // A child without a cell yields undefined instead of failing, which is why the tests compare
  // only the first four.
  const statesOf = (node: Node) =>
    node.find('days')!.children.map((day) => day.find('cell')?.getComponent(OfferState)?.state);

  it('bring a gift each, in their order', async () => {
    // Days 1 to `drawn` count as taken: `tellDays(3, 1)` reports three days of login and `[1]`.
    const tellDays = (loginDay: number, drawn: number) => {
      const days = Array.from({ length: drawn }, (_, index) => index + 1);
      server.answer(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay, days });
    };
    const record = { rewardType: ONCE, ident: 2, leaveTime: 0 };
    server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, record);
    tellDays(3, 1);
    const { node } = await openView(ViewModule.SEVEN_DAY_REWARD_VIEW);
    // Day 3 has been reached but still waits, since the gift of day 2 comes first.
    expect(statesOf(node).slice(0, 4)).toEqual(['got', 'ready', 'waiting', 'waiting']);
    server.requests.length = 0;
    tap(node.find('btnGet')!);
    expect(server.requests).toEqual([[Protocol.C_2_S_ONLINE_REWARD, { rewardType: ONCE }]]);
    // A server that refuses may stay silent, and so may one that is late.
    clock.run(6, 0.5);
    expect(toasts).toEqual([]);
    // The new list of days moves the view on: day 2 is taken and day 3 becomes ready.
    tellDays(3, 2);
    expect(statesOf(node).slice(0, 4)).toEqual(['got', 'got', 'ready', 'waiting']);
    tap(node.find('days/day_7')!);
    const seen = ['btnGet', 'getShow', 'waiting'].map((name) => node.find(name)!.active);
    expect([seen, textOf(node, 'waiting')]).toEqual([[false, false, true], '第7天登录后可领']);
    // The server tells the days once more after each gift.
    tellDays(4, 2);
    expect(textOf(node, 'waiting')).toBe('第7天登录后可领');
    // Day 4 has now been reached, but day 3 is not taken, so the text names the earlier gift and
    // not the login.
    tap(node.find('days/day_4')!);
    expect(textOf(node, 'waiting')).toBe('先领前一天的好礼');
  });

  it('light a star each', async () => {
    const { GOT, READY, WAITING } = SEVEN_LOGIN_REWARD;
    offer(
      ACTIVITY_TYPE.SEVENSTAR_LOGIN,
      Array.from({ length: 7 }, (_, index) => [Kind.GOLD, 0, index + 1]),
    );
    const dayData = [GOT, READY, READY, WAITING].map((stat, index) => ({ day: index + 1, stat }));
    server.answer(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
    const { node } = await openView(ViewModule.SEVEN_DAY_REWARD_NEW_VIEW);
    // Day 2 is ready as well, yet day 3 can be taken before it: these days keep no order.
    tap(node.find('days/day_3')!);
    tap(node.find('btnGet')!);
    expect(server.sent(Protocol.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD)).toEqual([{ day: 3 }]);
    server.answer(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, { day: 3 });
    expect(statesOf(node).slice(0, 4)).toEqual(['got', 'ready', 'got', 'waiting']);
    expect(toasts).toHaveLength(1);
    // Whoever has missed a day reads so, and is led to the next one.
    dayData[1].stat = WAITING;
    // Day 2 waits although day 3 after it was reached, and that marks it as missed. The message
    // still calls day 3 ready, so its receipt is repeated; the view then moves on to day 4.
    server.answer(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
    server.answer(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, { day: 3 });
    expect(textOf(node, 'waiting')).toBe('第4天登录后可领');
    tap(node.find('days/day_2')!);
    expect(textOf(node, 'waiting')).toBe('那日未登录，已错过');
  });
});
