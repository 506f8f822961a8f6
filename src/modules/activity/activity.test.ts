/*
 * Drives the activity windows through a played server: tests send messages, open a window, tap
 * nodes and then compare rows, requests and toasts. One stage serves the whole run, so role,
 * server and toasts are shared and are put back before each test. Most tests first tell the day
 * record, which says whether an activity is on, and then its offer, and read the result as short
 * texts made by the helpers below. The clock is set by hand, and panels that refresh by time or
 * later in a frame need it to be moved on.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { ACTIVITY_TYPE, DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { parseDayRewards, parseRewards } from './com/rewardTexts';

const { MAIN_CITY_LEVEL, LOGIN_REWARD, CONSUME_NEW, SEA_EXCHANGE, FESTIVAL } = ACTIVITY_TYPE;
/**
 * In seconds, as the messages have it; `vi.setSystemTime` takes milliseconds, hence the factor
 * 1000 wherever the two meet.
 */
const START = Date.UTC(2027, 0, 1) / 1000;
/**
 * 99 days, which is 8,553,600 seconds and the number of days that the countdown test expects at
 * the start.
 */
const MONTHS = 99 * 86_400;
const SPAN = { startTime: START, endTime: START + MONTHS };

// Only the two state constants exist. The object is no constructor, so an attempt to open a real
// connection would throw.
vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  vi.setSystemTime(START * 1000);
  // The steps of the main city are measured against this level: 30 and 50 are reached, 80 is not.
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.resetVars();
  // Emptied in place, because the stage keeps adding to this same array.
  toasts.length = 0;
});

/**
 * The meaning of `value` depends on the activity, such as days logged in or the row that may be
 * drawn; -1 closes it. The name is the enum's own key, which the list test reads back from the
 * buttons.
 */
const tellDay = (activityType: ACTIVITY_TYPE, value = 0) =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, {
    ...{ ...SPAN, activityType, value },
    activityName: ACTIVITY_TYPE[activityType],
  });
/**
 * The offer travels as JSON text inside the message, so the parsing is part of what the tests
 * cover.
 */
const offer = (activityType: ACTIVITY_TYPE, info: unknown) => {
  const activityInfo = JSON.stringify(info);
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { ...SPAN, activityType, index: 0, activityInfo });
};
/**
 * Each step gives as many coins as its own number, so a toast tells which step has paid.
 * Whole-number keys are listed in ascending order, so `gifts(80, 30, 50)` yields the steps 30, 50,
 * 80.
 */
const gifts = (...steps: number[]) =>
  Object.fromEntries(steps.map((step) => [step, [`${Kind.COIN}x0x${step}`]]));

/** Opens the window at an activity, whose panel is then filled. */
async function open(type: ACTIVITY_TYPE) {
  const window = await openView(ViewModule.COMMON_ACTIVITY_VIEW, type);
  const panelOf = (name: string) => window.node.find(`container/right_empty/${name}`);
  // The first child is the panel that was made first, or undefined if none was. After a change of
  // tabs use `panelOf`.
  return { window, panelOf, panel: window.node.find('container/right_empty')!.children[0] };
}

/**
 * The list makes nodes just for the rows in view, and their order among the children need not be
 * that on the screen. They are sorted by height, topmost first, in a copy.
 */
const rowsOf = (panel: Node) =>
  panel
    .find('reward/body')!
    .getComponent(ScrollView)!
    .content!.children.toSorted((one, other) => other.y - one.y);
const textOf = (node: Node | null) => node!.getComponent(Label)!.text;
/** The title of a row, and what can be seen of its button, "in progress" and the stamp. */
const lookOf = (row: Node) => {
  // Several visible names would be joined by commas. With nothing visible the text ends in a
  // blank, which the tower tests rely on.
  const seen = row.find('operation')!.children.filter(({ active }) => active);
  return `${textOf(row.find('title'))} ${seen.map(({ name }) => name)}`;
};
const labelOf = (row: Node) => row.find('label')!.getComponent(RichText)!.text;
/** Opens an activity that offers gifts for these steps, by its day record. */
async function openSteps(type: ACTIVITY_TYPE, steps: number[], value = 0) {
  tellDay(type, value);
  offer(type, gifts(...steps));
  const { panel } = await open(type);
  // A function, so that each call reads the rows as they are at that moment.
  const looks = () => rowsOf(panel).map(lookOf);
  return { panel, looks };
}

describe('the list', () => {
  it('holds what is on, and each panel is made once', async () => {
    tellDay(MAIN_CITY_LEVEL);
    tellDay(LOGIN_REWARD, 1);
    for (const type of [MAIN_CITY_LEVEL, LOGIN_REWARD]) {
      offer(type, gifts(1));
    }
    const { window, panelOf } = await open(LOGIN_REWARD);
    const [levels, logins] = window.node.find('container/left/list/view/content')!.children;
    expect([levels, logins].map((button) => textOf(button.find('name')))).toEqual([
      'MAIN_CITY_LEVEL',
      'LOGIN_REWARD',
    ]);
    const first = panelOf('login_activity')!;
    tap(levels);
    await settle();
    expect([first.active, panelOf('level_up_activity')?.active]).toEqual([false, true]);
    tap(logins);
    await settle();
    // `toBe` compares identity: the panel must be the very node that was hidden before, not a new
    // one that looks the same.
    expect(panelOf('login_activity')).toBe(first);
    expect([first.active, panelOf('level_up_activity')?.active]).toEqual([true, false]);
  });

  it('leaves out what is closed', async () => {
    tellDay(MAIN_CITY_LEVEL, -1);
    const { window, panel } = await open(MAIN_CITY_LEVEL);
    // No panel was made at all, and the other half of the window is shown in its place.
    expect(panel).toBeUndefined();
    expect(window.node.find('container/right')?.active).toBe(true);
  });

  it('opens no empty panel for what has ended meanwhile, and the player reads why', async () => {
    for (const type of [MAIN_CITY_LEVEL, LOGIN_REWARD]) {
      tellDay(type);
    }
    const { window, panel } = await open(MAIN_CITY_LEVEL);
    // Comes after the list was drawn, so the button for the ended activity can still be tapped.
    tellDay(LOGIN_REWARD, -1);
    tap(window.node.find('container/left/list/view/content')!.children[1]);
    await settle();
    // The panel that was open remains the only one and stays visible.
    expect(window.node.find('container/right_empty')!.children).toEqual([panel]);
    expect([panel.active, toasts]).toEqual([true, ['活动已经结束，下次请早']]);
  });
});

describe('a step', () => {
  beforeEach(() => {
    tellDay(MAIN_CITY_LEVEL);
    offer(MAIN_CITY_LEVEL, gifts(80, 30, 50));
    // The one bit that is set, 256 as a number, belongs to the first row: the tests find step 30
    // claimed and the others not.
    const status = { status_info: 1 << 8, activity_type: MAIN_CITY_LEVEL };
    server.answer(Protocol.S_2_C_ACTIVITY_STATUS_INFO, status);
  });

  it('can be claimed once it is reached', async () => {
    const { panel } = await open(MAIN_CITY_LEVEL);
    const looks = () => rowsOf(panel).map(lookOf);
    expect(looks()).toEqual(['主城30级 got', '主城50级 btn', '主城80级 ing']);
    server.requests.length = 0;
    const button = rowsOf(panel)[1].find('operation/btn')!;
    tap(button);
    tap(button);
    // Two taps before any answer make a single request. Its index counts rows from 0, so 1 is the
    // step of level 50.
    expect(server.sent(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD)).toEqual([{ index: 1 }]);
    const drawn = (ident: number, activity_type: ACTIVITY_TYPE) =>
      server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, { ident, activity_type });
    // The same index from another activity must leave this row alone.
    drawn(1, LOGIN_REWARD);
    expect(looks()[1]).toBe('主城50级 btn');
    drawn(1, MAIN_CITY_LEVEL);
    expect([looks()[1], toasts.flat()]).toEqual(['主城50级 got', ['银两*50']]);
    // No row has this index, so nothing is celebrated and the number of toasts stays at one.
    drawn(77, MAIN_CITY_LEVEL);
    expect(toasts).toHaveLength(1);
  });

  it('cannot be claimed in the second in which the activity ends, and the player reads why', async () => {
    const { panel } = await open(MAIN_CITY_LEVEL);
    server.requests.length = 0;
    // Exactly `endTime`: the end no longer belongs to the activity. The row still shows its
    // button, so the check has to happen at the tap.
    vi.setSystemTime((START + MONTHS) * 1000);
    tap(rowsOf(panel)[1].find('operation/btn')!);
    expect(server.sent(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD)).toEqual([]);
    tellDay(MAIN_CITY_LEVEL, -1);
    // Two toasts in all, after the tap and after the message that closes the activity.
    expect(toasts).toEqual(['活动已经结束，下次请早', '活动已经结束，下次请早']);
  });
});

test('the time left is that of the server, also after the device has slept', async () => {
  tellDay(LOGIN_REWARD);
  offer(LOGIN_REWARD, gifts(1));
  const { panel } = await open(LOGIN_REWARD);
  const left = () => textOf(panel.find('desc/left/time'));
  expect(left()).toBe('活动剩余：99天0时0分0秒');
  // Forty days pass with one second of the clock. The panel has to subtract times, 99 - 40 = 59;
  // counting down its ticks would leave it near 99.
  vi.setSystemTime((START + 40 * 86_400) * 1000);
  clock.run(1);
  expect(left()).toBe('活动剩余：59天0时0分0秒');
  // 198 days after the start is far past the end, and the time left stops at zero instead of going
  // negative.
  vi.setSystemTime((START + 2 * MONTHS) * 1000);
  clock.run(1);
  expect(left()).toBe('活动剩余：0天0时0分0秒');
});

test('an offer that comes late fills the panel, and so does that of a new day', async () => {
  // Muted while the broken offer is read, and restored before the good ones, whose errors should
  // be seen.
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  tellDay(LOGIN_REWARD, 2);
  // The text breaks off in the middle, so it cannot be parsed. The panel must open all the same,
  // with no rows and a note in their place.
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, {
    ...{ ...SPAN, activityType: LOGIN_REWARD, index: 0, activityInfo: '{"1":' },
  });
  const { panel } = await open(LOGIN_REWARD);
  const missing = panel.find('reward/missing')!;
  expect([missing.active, rowsOf(panel)]).toEqual([true, []]);
  error.mockRestore();
  // The second offer replaces the first: one row for day 3, with nothing left of days 1 and 2.
  for (const steps of [[1, 2], [3]]) {
    offer(LOGIN_REWARD, gifts(...steps));
    await settle();
    const titles = rowsOf(panel).map((row) => textOf(row.find('title')));
    expect(titles).toEqual(steps.map((step) => `登录${step}天`));
  }
  expect(missing.active).toBe(false);
});

test('a panel whose activity ends under the eyes of the player says that it is over', async () => {
  const { panel } = await openSteps(LOGIN_REWARD, [1, 2]);
  tellDay(LOGIN_REWARD, -1);
  // Any other news lets the panel look at its offer again.
  offer(MAIN_CITY_LEVEL, gifts(10));
  // The message was about another activity, yet the panel finds its own closed and swaps its rows
  // for the note.
  await settle();
  expect(rowsOf(panel)).toEqual([]);
  expect(textOf(panel.find('reward/missing'))).toBe('活动已经结束，下次请早');
});

test('a long list stays where the player has claimed something', async () => {
  const steps = Array.from({ length: 200 }, (_, index) => index + 1);
  // With 200 days logged in every step is reached, so each row in view can be claimed.
  tellDay(LOGIN_REWARD, 200);
  offer(LOGIN_REWARD, gifts(...steps));
  const { panel } = await open(LOGIN_REWARD);
  const list = panel.find('reward/body')!.getComponent(ScrollView)!;
  list.scrollToOffset({ y: 9_600 });
  // Rows count from 0 and the days from 1, so index 101 is the row of day 102.
  const drawn = { ident: 101, activity_type: LOGIN_REWARD };
  server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, drawn);
  // Claiming redraws the whole list, which must not throw the player back to the top.
  expect(list.offset.y).toBe(9_600);
  expect(rowsOf(panel).map(lookOf)).toContain('登录102天 got');
  // Of 200 steps fewer than ten have a node, so a row outside the view cannot be found here.
  expect(rowsOf(panel).length).toBeLessThan(10);
});

describe('rewards', () => {
  // An entry is kind, id and number, joined by "x". Those with two or four fields are dropped
  // without harm to their neighbours, as are entries whose item or kind is unknown.
  it.each([
    ['', []],
    [`${Kind.COIN}x0x500`, ['银两*500']],
    [`${Kind.EQUIPMENT}x1221x2,1x2,1x0x0x3,${Kind.GOLD}x0x7`, ['青铜宝箱*2', '黄金*7']],
    // Unknown ids.
    [`${Kind.EQUIPMENT}x99999x1,999x1x1`, []],
  ])('"%s"', (text, descriptions) => {
    expect(parseRewards(text).map(({ desc }) => desc)).toEqual(descriptions);
  });

  it('of steps come in the order of the server, in two fields or three', () => {
    // Here two fields are allowed: "1x5" is five coins, while "6x1221" is one piece of item 1221.
    // JavaScript lists whole-number keys first and ascending, so 2 and 10 come before "a", however
    // the object was written.
    const steps = { a: ['1x5'], 10: ['6x1221'], 2: ['6x1221x3', '1x0x9'] };
    const described = parseDayRewards(steps).map(({ key, reward_list }) => [
      key,
      ...reward_list.map(({ desc }) => desc),
    ]);
    expect(described).toEqual([
      ['2', '青铜宝箱*3', '银两*9'],
      ['10', '青铜宝箱*1'],
      ['a', '银两*5'],
    ]);
  });
});

describe('gold that is spent', () => {
  const tell = (cost: number, ...drawn: number[]) =>
    server.answer(Protocol.S_2_C_LOAD_CONSUME_REWARD, {
      cost,
      consumes: [50, 20, 10].map((gold) => ({ gold, ret: drawn.includes(gold) ? 1 : 0 })),
    });
  // In a reply `ret` 0 means that the claim has succeeded; in the list above, 1 marks a step
  // already drawn.
  const reply = (gold: number, ret = 0) =>
    server.answer(Protocol.S_2_C_GET_CONSUME_REWARD_REPLY, { gold, ret });

  it('opens the steps that it has reached, and a refusal takes nothing away', async () => {
    const { panel, looks } = await openSteps(CONSUME_NEW, [10, 20, 50]);
    // 20 gold are spent and step 10 is drawn: step 20 is just reached, and step 50 shows a button
    // that cannot be pressed.
    tell(20, 10);
    const canDraw = () =>
      rowsOf(panel).map((row) => row.find('operation/btn')!.getComponent(Button)!.interactable);
    expect(looks()).toEqual(['满10黄金 got', '满20黄金 btn', '满50黄金 btn']);
    expect(canDraw().slice(1)).toEqual([true, false]);
    server.requests.length = 0;
    tap(rowsOf(panel)[1].find('operation/btn')!);
    // The claim names the step by its gold, not by its row.
    expect(server.requests.map(([, values]) => values)).toEqual([
      { activity_type: CONSUME_NEW, gold: 20 },
    ]);
    // The refusal leaves the button and gives one toast. The reply for 77, a step that does not
    // exist, adds none.
    reply(20, 1);
    reply(77);
    expect([looks()[1], toasts]).toEqual(['满20黄金 btn', ['未能办成，请稍后再试']]);
    reply(20);
    reply(20);
    expect([looks()[1], toasts.length]).toEqual(['满20黄金 got', 3]);
    // 49 is one short of the last step, whose button must stay off.
    tell(49, 10, 20);
    expect([looks()[1], canDraw()[2]]).toEqual(['满20黄金 got', false]);
  });

  it('is asked for once, though each answer leads back to the question', async () => {
    await openSteps(CONSUME_NEW, [10]);
    // Without its day record the panel has a reason to ask for the activity at each answer. If it
    // did so every time, question and answer would chase each other without end.
    role.activity.delActivityDayInfo(CONSUME_NEW);
    server.requests.length = 0;
    for (let answer = 0; answer < 3; answer++) {
      tell(5);
    }
    expect(server.sent(Protocol.C_2_S_ACTIVITY_INFO)).toEqual([]);
  });
});

describe('discounts', () => {
  it('lower the prices for as long as they last, and tell so', async () => {
    tellDay(ACTIVITY_TYPE.DISCOUNTS);
    // The numbers are the percentage of the price that remains. Only 10, 12 and 13 are usable; the
    // others are an unknown type, a text, a negative number and a field that is no type at all.
    offer(ACTIVITY_TYPE.DISCOUNTS, { img: 7, 13: 75, 12: 100, 10: 0, 999: 50, 14: 'x', 15: -5 });
    const { panel } = await open(ACTIVITY_TYPE.DISCOUNTS);
    const percents = rowsOf(panel).map((row) => labelOf(row).match(/\d+%/)?.[0]);
    // The label tells the reduction, 100 minus the number: 0 gives 100%, 100 gives 0% and 75 gives
    // 25%.
    expect(percents).toEqual(['100%', '0%', '25%']);
    expect(panel.find('arrow')?.active).toBe(false);
    // The price factor is the number divided by 100. Whatever has no valid entry, such as 14, 15
    // and 6, keeps the full price, factor 1.
    expect([10, 12, 13, 14, 15, 6].map((type) => role.getDiscountById(type))).toEqual([
      0, 1, 0.75, 1, 1, 1,
    ]);
    // The end of the activity takes the discount away at once, though the offer was never
    // withdrawn.
    tellDay(ACTIVITY_TYPE.DISCOUNTS, -1);
    expect(role.getDiscountById(13)).toBe(1);
  });
});

test('every price that an event reduces is named', () => {
  const { BUILD_TEAM_CD, CHILD_ATTR_RESTUDY, CHILD_SKILL_RESTUDY, CHILD_EDUCATE_AWAKE } =
    DISCOUNT_TYPE;
  // The client asks no gold for these.
  const others = [BUILD_TEAM_CD, CHILD_ATTR_RESTUDY, CHILD_SKILL_RESTUDY, CHILD_EDUCATE_AWAKE];
  const reduced = Object.values(DISCOUNT_TYPE)
    .filter((type) => typeof type === 'number')
    .filter((type) => !others.includes(type));
  expect(reduced.filter((type) => !getText(`activity.label.discount.${type}.1`, 30))).toEqual([]);
});

test('what drops is listed in order, without what nobody knows', async () => {
  tellDay(ACTIVITY_TYPE.EX_DROP);
  const known = [Kind.COIN, 0, 5];
  // Type 1 has a malformed list and keeps a row without goods; type 3 loses its unknown item and
  // keeps the coins. `img` and 99 make no row.
  offer(ACTIVITY_TYPE.EX_DROP, { 3: [known, [Kind.EQUIPMENT, 99999, 1]], img: 1, 1: 'x', 99: [] });
  const { panel } = await open(ACTIVITY_TYPE.EX_DROP);
  // The first character is the running number of the row, so type 3 is shown as 2.
  const lines = rowsOf(panel).map((row) => [labelOf(row)[0], row.find('goods')!.children.length]);
  expect(lines).toEqual([
    ['1', 0],
    ['2', 1],
  ]);
});

describe('the festival', () => {
  const tell = (info: object) => server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, info);

  it('gives all gifts for one tap, and tells its bonuses', async () => {
    server.answer(Protocol.S_2_C_FESTIVAL_STAT, { state: 0 });
    const { panel } = await open(FESTIVAL);
    // Zeros are left out and the rest is numbered without gaps. 0.29 is a deliberate trap: times
    // 100 it is slightly below 29 in floating point, so cutting off instead of rounding would show
    // 28%.
    const add = [0, 0.2, 0, 0.29];
    tell({ current_gift_count: 3, current_integral: 70, remain_time: 90, add });
    const layout = panel.find('reward/body/view/content/layout')!;
    const lines = layout.children.flatMap((node) => node.getComponent(RichText)?.text ?? []);
    expect(lines.slice(1, 3)).toEqual(['1、征战所得战功增加20%', '2、购得的军令增加29%']);
    const button = layout.find('festival_reward/draw')!;
    const left = () => textOf(layout.find('festival_reward/gifts/value'));
    tap(button);
    const seen = [3, 2, 1].map((count) => {
      // One tap has sent one request, and each answer must send the next: with 3, 2 and 1 gifts
      // left the total is 1, 2 and 3.
      expect(server.sent(Protocol.C_2_S_DRAW_FESTIVAL_GIFT)).toHaveLength(4 - count);
      const gift = { ret: 0, gift_type: 2, gift_value: 5 };
      server.answer(Protocol.S_2_C_DRAW_FESTIVAL_GIFT, gift);
      return left();
    });
    expect([seen, toasts]).toEqual([['2', '1', '0'], Array(3).fill('银两*5')]);
    // The count has come down to zero, which ends the chain and switches the button off.
    expect(button.getComponent(Button)!.interactable).toBe(false);
    expect(textOf(panel.find('reward/header/timer'))).toBe('剩余：0天0时1分30秒');
  });
});

describe('an exchange', () => {
  const CHEST = 1221;
  /** Puts chests into the bag, a number for each id. */
  const lay = (...counts: number[]) => {
    // The bag belongs to the shared role, so stacks from an earlier case must go first.
    role.equipment.storeItemsList.clear();
    for (const [index, count] of counts.entries()) {
      giveItem(server, CHEST, { id: 9000 + index, count });
    }
  };
  const chests = () => [...role.equipment.storeItemsList.values()].map(({ leftNum }) => leftNum);
  const open3 = async () => {
    tellDay(SEA_EXCHANGE);
    const require = [
      [Kind.EQUIPMENT, CHEST, 3],
      [Kind.GOLD, 0, 5],
    ];
    // One exchange out of five is usable. The others have an unknown reward, are null, ask for
    // something malformed, or lack a reward and a proper count; none of them may get a row or
    // break the first.
    offer(SEA_EXCHANGE, {
      1: { require, reward: { [Kind.COIN]: [500, 0] }, count: 2 },
      2: { require, reward: { [Kind.EQUIPMENT]: [{ id: 99999 }] }, count: 1 },
      3: null,
      4: { require: [7], reward: { [Kind.COIN]: [500, 0] }, count: 1 },
      5: { reward: null, count: 'x' },
    });
    // With this setting one tap is enough to send the request.
    vi.spyOn(role.tipSetting, 'getResult').mockReturnValue(true);
    const { panel } = await open(SEA_EXCHANGE);
    expect(rowsOf(panel)).toHaveLength(1);
    return rowsOf(panel)[0].find('operation/btn')!;
  };

  // `ep_id` names the stack of each piece taken, so a stack is repeated for every piece that it
  // gives. From two stacks of 2 the first gives both and vanishes, and the second gives one and
  // keeps 1. A stack with count 0 is still worth one piece.
  it.each([
    ['one stack', [5], [9000, 9000, 9000], [2]],
    ['two stacks', [2, 2], [9000, 9000, 9001], [1]],
    ['single pieces', [1, 1, 1, 1, 1], [9000, 9001, 9002], [1, 1]],
    ['single pieces that count as no stack', [0, 0, 0, 0], [9000, 9001, 9002], [0]],
  ])('takes three pieces from %s', async (_case, counts, ep_id, rest) => {
    role.gold = 7;
    lay(...counts);
    const button = await open3();
    server.requests.length = 0;
    tap(button);
    expect(server.requests.map(([, values]) => values)).toEqual([{ index: 1, num: 3, ep_id }]);
    // Index 0 is a refusal: bag and gold stay as they were.
    server.answer(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 0 });
    expect([chests(), role.gold]).toEqual([counts, 7]);
    server.answer(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 1 });
    expect([chests(), role.gold, toasts]).toEqual([rest, 2, ['未能办成，请稍后再试', '银两*500']]);
    // Two exchanges are allowed, but 7 - 5 leaves 2 gold, too little for another.
    expect(button.getComponent(Button)!.interactable).toBe(false);
  });

  it('takes the pieces also when the window was closed before the answer', async () => {
    role.gold = 7;
    lay(5);
    tap(await open3());
    // The cost is booked by whoever waits for the answer, so that must not depend on a panel that
    // is still open.
    UIManager.instance.hideAll();
    server.answer(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 1 });
    expect([chests(), toasts]).toEqual([[2], ['银两*500']]);
  });

  it('takes nothing off that the server has told before its answer', async () => {
    role.gold = 7;
    lay(5);
    tap(await open3());
    // The server's own news of the gold arrives first. Taking the price off again would give -3,
    // so the gold must stay at 2, while the chests, of which nothing was told, still go from 5 to
    // 2.
    role.gold = 2;
    server.answer(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 1 });
    expect([chests(), role.gold]).toEqual([[2], 2]);
  });

  it('has its limit, whenever the server tells that it is reached', async () => {
    // Plenty of both materials, so that the limit alone can switch the button off.
    role.gold = 100;
    lay(50);
    const tell = (num: number) => {
      const sea_fest = [{ ident: 1, num }];
      server.answer(Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, { sea_fest });
      // The panel takes the news with the next frame, not at once.
      clock.tick();
    };
    tell(1);
    const button = (await open3()).getComponent(Button)!;
    expect(button.interactable).toBe(true);
    // The exchange may be made twice; one use leaves the button on, the second reaches the limit.
    tell(2);
    expect(button.interactable).toBe(false);
  });

  it('can be made as soon as the player has what it asks for', async () => {
    role.gold = 7;
    lay(2);
    const button = (await open3()).getComponent(Button)!;
    expect(button.interactable).toBe(false);
    // The third chest completes the requirement of three, though it lies in a stack of its own.
    giveItem(server, CHEST, { id: 9001, count: 1 });
    clock.tick();
    expect(button.interactable).toBe(true);
  });

  it('takes merit from the head bar too', async () => {
    role.merit = 50;
    tellDay(SEA_EXCHANGE);
    const require = [[Kind.EXPLOIT, 0, 20]];
    offer(SEA_EXCHANGE, { 1: { require, reward: { [Kind.COIN]: [500, 0] }, count: 9 } });
    await open(SEA_EXCHANGE);
    server.answer(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: 1 });
    // Merit can be read in two places, on the role and among its materials, and both must fall
    // from 50 to 30.
    expect([role.merit, role.material.getResourceCount(Kind.EXPLOIT)]).toEqual([30, 30]);
  });
});

test('prestige counts from the step itself on', async () => {
  role.prestige = 50;
  const { looks } = await openSteps(ACTIVITY_TYPE.PRESTIGE, [50, 51]);
  // A step equal to the player's prestige counts as reached; one point more does not.
  expect(looks()).toEqual(['声望50 btn', '声望51 ing']);
});

// The day record has value 2, so row index 1 is the one to draw. The server's `ident` may count
// from 0 or from 1, and both numbers must lead to that same row.
test.each([1, 2])('the tower pays once for rank 2, counted as %i', async (ident) => {
  const { panel, looks } = await openSteps(ACTIVITY_TYPE.TOWER_RANK, [1, 2], 2);
  expect(looks()).toEqual(['排名1 ', '排名2 btn']);
  tap(rowsOf(panel)[1].find('operation/btn')!);
  const drawn = { ident, activity_type: ACTIVITY_TYPE.TOWER_RANK };
  server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, drawn);
  // After the claim the button is gone altogether, with no stamp in its place, hence the blank at
  // the end.
  expect([looks()[1], toasts]).toEqual(['排名2 ', ['银两*2']]);
});

test('the tower has paid, also when its window closes before the answer', async () => {
  const type = ACTIVITY_TYPE.TOWER_RANK;
  const { panel } = await openSteps(type, [1, 2], 2);
  tap(rowsOf(panel)[1].find('operation/btn')!);
  UIManager.instance.hideAll();
  server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, { ident: 1, activity_type: type });
  // With the window closed, the handler of the request itself has to clear the record; otherwise
  // the reward would be offered again.
  expect(role.activity.getActivityDayInfo(type)?.value).toBe(0);
});

test('insights open their steps, and what is drawn stays so', async () => {
  const { looks } = await openSteps(ACTIVITY_TYPE.EPIPHANY, [1, 2, 3], 2);
  // The day value 2 opens steps 1 and 2, and this list marks the first as drawn.
  const steps = [{ ident: 1, ret: 1 }];
  server.answer(Protocol.S_2_C_LOAD_EPIPHANY_INFO, { epiphany_reward_info: steps });
  expect(looks()).toEqual(['顿悟1次 got', '顿悟2次 btn', '顿悟3次 ing']);
  server.answer(Protocol.S_2_C_GET_EPIPHANY_REWARD, { id: 2 });
  expect([looks()[1], toasts]).toEqual(['顿悟2次 got', ['银两*2']]);
});

test('payments open their steps, all together or each by itself', async () => {
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_STATE, { state: 0 });
  const all = await open(ACTIVITY_TYPE.ACCUMULATE);
  const steps = [60, 300, 980].map((gold) => ({
    gold,
    is_draw: +(gold === 60),
    reward_info_len: 3,
    reward_info: '1x5',
  }));
  // A total of 300 reaches the step of 300 exactly, and the one of 980 stays in progress.
  const info = { total_gold: 300, end_time: START + MONTHS, pay_activity_info: steps };
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_LOAD, info);
  expect(rowsOf(all.panel).map(lookOf)).toEqual([
    '累充60黄金 got',
    '累充300黄金 btn',
    '累充980黄金 ing',
  ]);
  // With `ret` 1 the claim is refused and the button stays; the same answer with 0 marks the step
  // as got.
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD, { gold: 300, ret: 1 });
  expect(lookOf(rowsOf(all.panel)[1])).toBe('累充300黄金 btn');
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD, { gold: 300, ret: 0 });
  expect(lookOf(rowsOf(all.panel)[1])).toBe('累充300黄金 got');
  // A lost link may have taken an answer with it.
  server.requests.length = 0;
  // The activity was on already, yet being told so once more makes the panel load its steps again,
  // and just once.
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_STATE, { state: 0 });
  expect(server.sent(Protocol.C_2_S_PAY_ACTIVITY_LOAD)).toHaveLength(1);
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_STATE, { state: 1 });
  expect(toasts).toEqual(['未能办成，请稍后再试', '活动已经结束，下次请早']);

  UIManager.instance.hideAll();
  tellDay(ACTIVITY_TYPE.SINGLE_PAY);
  const { panel } = await open(ACTIVITY_TYPE.SINGLE_PAY);
  const reward_info = '60:1x0x5;300:garbage;980:1x0x9';
  // There are two states for three steps, and the missing one counts as in progress. The rewards
  // of the second step cannot be read, but it keeps its row, as otherwise the states would slip
  // onto the wrong steps.
  server.answer(Protocol.S_2_C_ACTIVITY_PAY_REWARD, { reward_info, receive_info: '2,0' });
  expect(rowsOf(panel).map(lookOf)).toEqual([
    '单笔60黄金 got',
    '单笔300黄金 btn',
    '单笔980黄金 ing',
  ]);
  // A new answer replaces all states: the first step, shown as got before, falls back to in
  // progress.
  server.answer(Protocol.S_2_C_ACTIVITY_PAY_REWARD, { reward_info, receive_info: '' });
  expect(lookOf(rowsOf(panel)[0])).toBe('单笔60黄金 ing');
});

test('meals are served from their hour on, and each is eaten once', async () => {
  const type = ACTIVITY_TYPE.TIMING_SALARY;
  // Local hours, as the meals are tied to the time of day.
  const at = (hour: number) => vi.setSystemTime(new Date(2027, 0, 2, hour));
  at(9);
  tellDay(type);
  offer(type, gifts(1, 2));
  const { panel } = await open(type);
  const looks = () => {
    // The panel refreshes once a second, so a change of the clock shows only after this.
    clock.run(1);
    return ['lunch', 'dinner'].map((meal) => {
      const looks = ['empty', 'full', 'closed'];
      return looks.filter((look) => panel.find(`${meal}/${look}`)!.active).join();
    });
  };
  expect(looks()).toEqual(['closed', 'closed']);
  at(12);
  expect(looks()).toEqual(['full', 'closed']);
  tap(panel.find('confirm_lunch')!);
  server.answer(Protocol.S_2_C_TIMEING_SALARY, { lastDailyGift: 0, dailyGift: 1 });
  at(20);
  // Lunch stays empty through the evening, while dinner has opened with its hour.
  expect(looks()).toEqual(['empty', 'full']);
  tap(panel.find('confirm_dinner')!);
  // The state is still 1, lunch alone, so dinner was not given, and the player is told that it is
  // too early.
  server.answer(Protocol.S_2_C_TIMEING_SALARY, { lastDailyGift: 1, dailyGift: 1 });
  expect(toasts.at(-1)).toBe('尚未到用膳的时辰，请稍候');
});

test('a meal told before the window opens, or once more, is no news, and counts for that day', async () => {
  const type = ACTIVITY_TYPE.TIMING_SALARY;
  vi.setSystemTime(new Date(2027, 0, 2, 12));
  const tellMeals = () =>
    server.answer(Protocol.S_2_C_TIMEING_SALARY, { lastDailyGift: 0, dailyGift: 1 });
  // Told before there is a panel. When it opens it takes this state as known, so lunch is shown as
  // eaten without a toast.
  tellMeals();
  tellDay(type, 1);
  offer(type, gifts(1, 2));
  const { panel } = await open(type);
  const isEaten = () => panel.find('lunch/empty')!.active;
  expect(isEaten()).toBe(true);
  // The same state again adds nothing to what is known, and so gives no reward toast.
  tellMeals();
  expect(toasts).toEqual([]);
  // On the next day yesterday's meal no longer counts. The refresh also forgets it as known, so
  // the very message that was no news before now is, and brings one toast.
  vi.setSystemTime(new Date(2027, 0, 3, 12));
  clock.run(1);
  expect(isEaten()).toBe(false);
  tellMeals();
  expect([isEaten(), toasts.length]).toEqual([true, 1]);
});
