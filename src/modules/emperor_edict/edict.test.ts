/*
 * Plays the season pass against a test server and checks requests, toasts and visible nodes. The
 * stage and its role are shared by the tests, so each one sets the state it depends on with tell
 * or a server answer. open then shows the screen and empties the recorded requests and toasts,
 * which leaves those of the player's later actions to be counted. The clock is moved by hand where
 * frames or the season's end matter.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';

/**
 * Ten described levels with 100 of the same goods each, so a sum reveals how many levels were
 * counted.
 */
const offer = {
  limitLevel: Array.from({ length: 10 }, (_, index) => ({
    level: index + 1,
    ordinaryReward: [[2, 0, 100]],
    specialRewards: [[6, 1221, 1]],
  })),
};
/**
 * Times are in seconds; the last test multiplies the end by 1000 to set the system time.
 */
const SEASON = { startTime: 0, endTime: 2_000_000_000 };

const { role, server, toasts } = await openTestStage();
let view: Node;

beforeEach(() => beginActivity(server, ACTIVITY_TYPE.PASSPORT, offer, SEASON));
afterEach(() => {
  // Unanswered requests run out.
  clock.run(6);
});

const tell = (level: number, drawLevel: number, senior = 0) =>
  server.answer(Protocol.S_2_C_PASSPORT_INFO, {
    ...{ level, drawLevel, senior, curExp: 0, buyLevel: 0, taskPoint: 0 },
  });
/**
 * Hidden nodes count as absent, which lets the tests check visibility by comparing with undefined.
 */
const at = (name: string) => findDeep(view, name);
const press = async (name: string) => {
  tap(at(name)!);
  await settle();
};

async function open(): Promise<void> {
  view = (await openView(ViewModule.EMPEROR_EDICT_VIEW)).node;
  await settle();
  // Opening the screen requests the state itself; without this reset the counts below would
  // include that request.
  server.requests.length = 0;
  toasts.length = 0;
}

// At level 12, the mark 24 leaves nothing for the ordinary rank but something for the higher one,
// which is finished at 25. Level 13 has a free reward open beyond the mark 24.
test.each([
  { level: 12, drawLevel: 24, senior: 0, asks: 0 },
  { level: 12, drawLevel: 25, senior: 1, asks: 0 },
  { level: 12, drawLevel: 24, senior: 1, asks: 1 },
  { level: 13, drawLevel: 24, senior: 0, asks: 1 },
])(
  'level $level with the mark $drawLevel and the rank $senior claims $asks times',
  async (state) => {
    tell(state.level, state.drawLevel, state.senior);
    await open();
    await press('btn_onekey_reward');
    expect(server.sent(Protocol.C_2_S_PASSPORT_GET_LEVEL_REWARD)).toHaveLength(state.asks);
    expect(toasts).toEqual(state.asks ? [] : [getText('passport.text35')]);
  },
);

test('what several levels have brought is told in one sum, up to the last level described', async () => {
  tell(12, 17);
  await open();
  server.answer(Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD, { drawLevel: 25 });
  // Mark 17 covers the free reward of level 8. Up to mark 25 the levels 9 and 10 are described,
  // giving 2 * 100 in a single toast.
  expect(toasts).toEqual([getText('passport.text34'), '获得 黄金*200']);
  expect([
    role.emperorEdict.passportInfo.drawLevel,
    server.sent(Protocol.C_2_S_PASSPORT_INFO).length,
  ]).toEqual([25, 1]);
});

test('what is left to claim is asked for also when the edict was closed before the answer', async () => {
  tell(13, 24);
  await open();
  await press('btn_onekey_reward');
  // The screen's own listener is gone before the answer comes, so the one request expected below
  // has to come from the callback of the claim.
  UIManager.instance.hideAll();
  server.answer(Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD, { drawLevel: 26 });
  expect(server.sent(Protocol.C_2_S_PASSPORT_INFO)).toHaveLength(1);
});

test('news that come while the silk is still being filled are not lost', async () => {
  tell(1, 0);
  UIManager.instance.open(ViewModule.EMPEROR_EDICT_VIEW);
  // One frame starts the filling but does not finish it; the new state then arrives between two
  // frames.
  clock.tick();
  tell(5, 10);
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  await settle();
  view = UIManager.instance.getView(ViewModule.EMPEROR_EDICT_VIEW)!.node;
  const ticks = at('svg_level_list')!
    .find('view/content')!
    .children.map((strip) => strip.find('o_reward/ui_tick_1')!.active);
  // Mark 10 covers the free rewards of levels 1 to 5, whether their strips were made before or
  // after the news.
  expect(ticks.filter(Boolean)).toHaveLength(5);
});

test('a claimed task stays claimed from tab to tab; the other list has another task of that number', async () => {
  const tasks = { PassPortTaskInfo: [{ ident: 1, progress: 9 }] };
  // Each list gets its own copy, so that a claim stored in one task cannot show up in the other.
  server.answer(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, structuredClone(tasks));
  server.answer(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, structuredClone(tasks));
  await open();
  await press('btn_1');
  await press('btn_2');
  // The daily reward is answered while the weekly tab is open. The three states are therefore the
  // weekly tab, the levels and the daily tab, and only the last shows the claim.
  server.answer(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD, { bDayReward: 1, ident: 1 });
  const states = [at('sp_geted') !== undefined];
  for (const tab of ['btn_0', 'btn_1']) {
    await press(tab);
    states.push(at('sp_geted') !== undefined);
  }
  expect(states).toEqual([false, false, true]);
});

test('an order completes a task, and a refresh brings another, also where the list comes only with the state', async () => {
  const tasks = { PassPortTaskInfo: [{ ident: 2, progress: 0 }] };
  server.answer(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, tasks);
  tell(1, 2);
  role.gold = 100;
  await open();
  await press('btn_1');
  await press('btn_refresh');
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_PASSPORT_INFO)).toHaveLength(1);
  server.answer(Protocol.S_2_C_PASSPORT_USE_SECRETORDER, { taskId: 2, bDayTask: 1 });
  // The task had a progress of 0, so its claim button comes from the order's answer and not from
  // points earned.
  expect(at('btn_get')).toBeDefined();
});

test('who has no secret order, or not more than ten gold, only reads so', async () => {
  const tasks = { PassPortTaskInfo: [{ ident: 2, progress: 0 }] };
  server.answer(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, tasks);
  tell(1, 2);
  // Exactly ten is the largest amount that is still too little for a refresh.
  role.gold = 10;
  await open();
  await press('btn_1');
  await press('btn_refresh');
  await press('tog_useorder');
  await press('btn_one_key_finish');
  expect(toasts).toEqual([
    getText('train.auto.train.text4'),
    getText('passport.onekey.finish.lack'),
  ]);
  expect(question()).toBeFalsy();
});

// The gold suffices for the first button but not for the second. A purchase that is sent closes
// the window, a refused one leaves it open with a toast.
test.each([
  { button: 'lv1', asks: 1, isOpen: false },
  { button: 'lv5', asks: 0, isOpen: true },
])('with 1499 gold, "$button" asks $asks times', async ({ button, asks, isOpen }) => {
  role.gold = 1499;
  tell(5, 0);
  await open();
  await press('btn_buy_level');
  await press(button);
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_PASSPORT_BUY_LEVEL)).toHaveLength(asks);
  expect(server.sent(Protocol.C_2_S_PASSPORT_INFO)).toHaveLength(asks);
  expect(at('emperor_edict_buy_view') !== undefined).toBe(isOpen);
  // A newer state with a higher level follows, and it must not add a toast of its own.
  tell(6, 0);
  expect(toasts).toEqual(asks ? [] : [getText('goldNotEnough')]);
});

test('a season that ends before the eyes of the player takes its rewards with it, until the next begins', async () => {
  tell(5, 0);
  await open();
  const seen = () =>
    ['btn_onekey_reward', 'reward_layout', 'over'].map((name) => at(name) !== undefined);
  vi.setSystemTime(SEASON.endTime * 1000);
  // Gives the countdown time to notice that the end has passed, with no message from the server.
  clock.run(2);
  expect(seen()).toEqual([false, false, true]);
  beginActivity(server, ACTIVITY_TYPE.PASSPORT, offer, { endTime: SEASON.endTime + 100 });
  clock.run(1);
  expect(seen()).toEqual([true, true, false]);
});
