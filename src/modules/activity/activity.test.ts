import { beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import type { Role } from '@/cache/Role';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { openTestStage, openView, settle } from '@/dev/testStage';
import { clock, Label, type Node, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GameServer } from '../../../test/gameServer';
import { tap } from '../../../test/scene';
import { parseDayRewards, parseRewards } from './com/rewardTexts';

const { MAIN_CITY_LEVEL, LOGIN_REWARD } = ACTIVITY_TYPE;
const START = Date.UTC(2027, 0, 1) / 1000;
const MONTHS = 99 * 86_400;
const SPAN = { startTime: START, endTime: START + MONTHS };

let role: Role;
let server: GameServer;
let toasts: string[];

beforeAll(async () => {
  vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
  ({ role, server, toasts } = await openTestStage());
});

beforeEach(() => {
  UIManager.instance.hideAll();
  vi.setSystemTime(START * 1000);
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.resetVars();
  toasts.length = 0;
});

const tellDay = (activityType: ACTIVITY_TYPE, value = 0) =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, {
    ...{ ...SPAN, activityType, value },
    activityName: ACTIVITY_TYPE[activityType],
  });
const offer = (activityType: ACTIVITY_TYPE, info: unknown) => {
  const activityInfo = JSON.stringify(info);
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { ...SPAN, activityType, index: 0, activityInfo });
};
const gifts = (...steps: number[]) =>
  Object.fromEntries(steps.map((step) => [step, [`${Kind.COIN}x0x${step}`]]));

/** Opens the window at an activity, whose panel is then filled. */
async function open(type: ACTIVITY_TYPE) {
  const window = await openView(ViewModule.COMMON_ACTIVITY_VIEW, type);
  const panelOf = (name: string) => window.node.find(`container/right_empty/${name}`);
  return { window, panelOf, panel: window.node.find('container/right_empty')!.children[0] };
}

const rowsOf = (panel: Node) =>
  panel
    .find('reward/body')!
    .getComponent(ScrollView)!
    .content!.children.toSorted((one, other) => other.y - one.y);
const textOf = (node: Node | null) => node!.getComponent(Label)!.text;
/** The title of a row, and what can be seen of its button, "in progress" and the stamp. */
const lookOf = (row: Node) => {
  const seen = row.find('operation')!.children.filter(({ active }) => active);
  return `${textOf(row.find('title'))} ${seen.map(({ name }) => name)}`;
};
const sent = (id: number) => server.requests.filter(([request]) => request === id);

describe('the list', () => {
  it('holds what is on, and each panel is made once', async () => {
    tellDay(MAIN_CITY_LEVEL);
    tellDay(LOGIN_REWARD, 1);
    for (const type of [MAIN_CITY_LEVEL, LOGIN_REWARD]) offer(type, gifts(1));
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
    expect(panelOf('login_activity')).toBe(first);
    expect([first.active, panelOf('level_up_activity')?.active]).toEqual([true, false]);
  });

  it('leaves out what is closed', async () => {
    tellDay(MAIN_CITY_LEVEL, -1);
    const { window, panel } = await open(MAIN_CITY_LEVEL);
    expect(panel).toBeUndefined();
    expect(window.node.find('container/right')?.active).toBe(true);
  });
});

describe('a step', () => {
  beforeEach(() => {
    tellDay(MAIN_CITY_LEVEL);
    offer(MAIN_CITY_LEVEL, gifts(80, 30, 50));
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
    const claims = sent(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD);
    expect(claims).toEqual([[Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index: 1 }]]);
    const drawn = (ident: number, activity_type: ACTIVITY_TYPE) =>
      server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, { ident, activity_type });
    drawn(1, LOGIN_REWARD);
    expect(looks()[1]).toBe('主城50级 btn');
    drawn(1, MAIN_CITY_LEVEL);
    expect([looks()[1], toasts.flat()]).toEqual(['主城50级 got', ['银两*50']]);
    drawn(77, MAIN_CITY_LEVEL);
    expect(toasts).toHaveLength(1);
  });

  it('cannot be claimed in the second in which the activity ends, and the player reads why', async () => {
    const { panel } = await open(MAIN_CITY_LEVEL);
    server.requests.length = 0;
    vi.setSystemTime((START + MONTHS) * 1000);
    tap(rowsOf(panel)[1].find('operation/btn')!);
    expect(sent(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD)).toEqual([]);
    tellDay(MAIN_CITY_LEVEL, -1);
    expect(toasts).toEqual(['活动已经结束，下次请早', '活动已经结束，下次请早']);
  });
});

test('the time left is that of the server, also after the device has slept', async () => {
  tellDay(LOGIN_REWARD);
  offer(LOGIN_REWARD, gifts(1));
  const { panel } = await open(LOGIN_REWARD);
  const left = () => textOf(panel.find('desc/left/time'));
  expect(left()).toBe('活动剩余：99天0时0分0秒');
  vi.setSystemTime((START + 40 * 86_400) * 1000);
  clock.run(1);
  expect(left()).toBe('活动剩余：59天0时0分0秒');
  vi.setSystemTime((START + 2 * MONTHS) * 1000);
  clock.run(1);
  expect(left()).toBe('活动剩余：0天0时0分0秒');
});

test('an offer that comes late fills the panel, and so does that of a new day', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  tellDay(LOGIN_REWARD, 2);
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, {
    ...{ ...SPAN, activityType: LOGIN_REWARD, index: 0, activityInfo: '{"1":' },
  });
  const { panel } = await open(LOGIN_REWARD);
  const missing = panel.find('reward/missing')!;
  expect([missing.active, rowsOf(panel)]).toEqual([true, []]);
  error.mockRestore();
  for (const steps of [[1, 2], [3]]) {
    offer(LOGIN_REWARD, gifts(...steps));
    await settle();
    const titles = rowsOf(panel).map((row) => textOf(row.find('title')));
    expect(titles).toEqual(steps.map((step) => `登录${step}天`));
  }
  expect(missing.active).toBe(false);
});

test('a long list stays where the player has claimed something', async () => {
  const steps = Array.from({ length: 200 }, (_, index) => index + 1);
  tellDay(LOGIN_REWARD, 200);
  offer(LOGIN_REWARD, gifts(...steps));
  const { panel } = await open(LOGIN_REWARD);
  const list = panel.find('reward/body')!.getComponent(ScrollView)!;
  list.scrollToOffset({ y: 9_600 });
  const drawn = { ident: 101, activity_type: LOGIN_REWARD };
  server.answer(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, drawn);
  expect(list.offset.y).toBe(9_600);
  expect(rowsOf(panel).map(lookOf)).toContain('登录102天 got');
  expect(rowsOf(panel).length).toBeLessThan(10);
});

describe('rewards', () => {
  it.each([
    ['', []],
    [`${Kind.COIN}x0x500`, ['银两*500']],
    [`${Kind.EQUIPMENT}x1221x2,1x2,1x0x0x3,${Kind.GOLD}x0x7`, ['青铜宝箱*2', '黄金*7']],
    // In no table any more
    [`${Kind.EQUIPMENT}x99999x1,999x1x1`, []],
  ])('"%s"', (text, descriptions) => {
    expect(parseRewards(text).map(({ desc }) => desc)).toEqual(descriptions);
  });

  it('of steps come in the order of the server, in two fields or three', () => {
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
