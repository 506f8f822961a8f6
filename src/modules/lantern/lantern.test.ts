/*
 * Plays the lantern festival against a test server: what the boards say, a wish from its price to
 * the moon, a refused wish, and the wait between two calls for help. Before each test the activity
 * begins anew and the view is opened, with river as its node. The tests then feed in states with
 * tell, tap by node name, and check texts, requests and toasts. Motion advances through clock.run,
 * so heights and sizes can be checked at chosen moments.
 */
import { beginActivity } from '@test/beginActivity';
import { confirm, findDeep, opened } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, ProgressBar, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LaternInfo } from '@/network/protocol/ProtocolActivity';

/**
 * The second ordinary wish is the one made below, and orbase is what an ordinary wish brings in
 * any case.
 */
const OFFER = {
  ordinary: [
    [15, 0, 75],
    [12, 0, 7000],
  ],
  senior: [[16, 0, 45]],
  orbase: [[1, 0, 20_000]],
  sebase: [],
};
const { ORDINARY, SENIOR } = LaternEnum;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(150);
let river: Node;

beforeEach(async () => {
  // Month 1 is February, and the server's time is in seconds.
  const endTime = new Date(2027, 1, 21, 9, 5).getTime() / 1000;
  beginActivity(server, ACTIVITY_TYPE.LATERN, OFFER, { endTime });
  river = (await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.LATERN)).node;
  // Both arrays are emptied in place, since the tests hold these same arrays; what opening the
  // view has caused is gone then.
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * Fields that are not given keep the defaults of a fresh message, which stand for no wish at all.
 */
const tell = (info: Partial<Protocol_S2C_LaternInfo> = {}) =>
  server.answer(Protocol.S_2_C_LATERN_INFO, { ...new Protocol_S2C_LaternInfo(), ...info });
/**
 * Strips the colour tags, so that the plain words can be compared.
 */
const says = (name: string) =>
  findDeep(river, name)
    ?.getComponent(RichText)
    ?.text.replace(/<[^>]+>/g, '');
const isSeen = (name: string) => findDeep(river, name) !== undefined;
const touch = (name: string) => tap(findDeep(river, name)!);

test.each([
  [{}, ['免费许愿 1', '剩余花灯 4', '拥有花灯 0/1', '剩余花灯 1'], ['normal_btn', 'high_btn']],
  [
    { wish_num: 5, class_num: 1 },
    ['免费许愿 0', '剩余花灯 0', '拥有花灯 1/1', '剩余花灯 0'],
    ['high_btn'],
  ],
  [
    { wish_num: 1, wish_type: ORDINARY, use_class: 1 },
    ['免费许愿 0', '剩余花灯 3', '拥有花灯 0/1', '剩余花灯 1'],
    ['normal_btn'],
  ],
  [
    { wish_num: 1, wish_type: SENIOR, cd_time: 9, wish_point: 37 },
    ['免费许愿 0', '剩余花灯 3', '拥有花灯 0/1', '剩余花灯 1'],
    ['high_bar'],
  ],
])('with %j the boards say %j and offer %j', (info, counts, offered) => {
  // Before the first state arrives no wish is offered.
  expect(isSeen('normal_btn')).toBe(false);
  tell(info);
  expect(says('title')).toBe('截止：2027年2月21日 9:05');
  const names = [
    'normal_free_count',
    'normal_latern_count',
    'high_free_count',
    'high_latern_count',
  ];
  expect(names.map(says)).toEqual(counts);
  expect(['normal_btn', 'high_btn', 'normal_bar', 'high_bar'].filter(isSeen)).toEqual(offered);
});

test('a wish has its price, is written on the lantern and flies to the moon with it', async () => {
  // One less than the price of the second wish, which is 50.
  role.gold = 49;
  tell({ wish_num: 1 });
  touch('normal_btn');
  touch('high_btn');
  expect(toasts).toEqual(['黄金不足', '没有高级花灯。助人点灯五次，可得一盏']);
  role.gold = 50;
  touch('normal_btn');
  await confirm();
  const targets = await opened(ViewModule.LATERN_SELECT_VIEW);
  clock.run(0.5);
  tap(findDeep(targets, 'content')!.children[1]);
  tap(findDeep(targets, 'ok_btn')!);
  expect(server.sent(Protocol.C_2_S_LATERN_SELECT)).toEqual([{ select: ORDINARY, index: 1 }]);
  // The gains are told after the server has answered, not on the tap.
  expect(toasts.slice(2)).toEqual([]);
  const lantern = findDeep(river, 'normal_icon')!;
  const { y } = lantern;
  const rising = { wish_num: 2, wish_type: ORDINARY, cd_time: 1, reward_index: 1 };
  tell(rising);
  expect(toasts.slice(2)).toEqual(['心愿已写上花灯', '获得 银两*20000']);
  // Longer than the 0.5 seconds for the flame and the 1.2 seconds for the ascent together.
  clock.run(2, 0.05);
  expect(lantern.y - y).toBeCloseTo(44);
  expect(lantern.find('wish')?.getComponent(Label)?.text).toBe('将魂');
  // The height goes on past 100 points: 130 points add 78 to the 44 of the start, which makes 122,
  // while the bar stays at 1.
  tell({ ...rising, wish_point: 130 });
  clock.run(1, 0.05);
  expect(lantern.y - y).toBeCloseTo(122);
  expect(findDeep(river, 'normal_bar')?.getComponent(ProgressBar)?.progress).toBe(1);
  expect(findDeep(river, 'normal_bar_txt')?.getComponent(Label)?.text).toBe('130/100');
  tell({ wish_num: 2 });
  clock.run(1, 0.05);
  // The same state comes again in the middle of the flight, which lasts 2 seconds. After 1.9
  // seconds the lantern must be tiny; a flight begun anew here would leave it at more than half
  // its size.
  tell({ wish_num: 2 });
  clock.run(0.9, 0.05);
  expect(lantern.scale).toBeLessThan(0.2);
  clock.run(0.3, 0.05);
  // The flight is over after 2.2 seconds, and an unlit lantern stands at the old place again.
  expect([lantern.y, lantern.scale, lantern.find('lit')?.active]).toEqual([y, 1, false]);
});

test('a wish that the server does not grant is taken back', async () => {
  tell();
  touch('normal_btn');
  const targets = await opened(ViewModule.LATERN_SELECT_VIEW);
  tap(findDeep(targets, 'ok_btn')!);
  // A state without a rising wish as the answer to the choice means a refusal.
  tell();
  expect(toasts).toEqual(['灯没点着，这一愿不算，黄金也还在']);
  await settle();
  expect(UIManager.instance.getView(ViewModule.LATERN_SELECT_VIEW)).toBeFalsy();
});

test('the world can be called every ten seconds, also by who has closed the window meanwhile', async () => {
  touch('help_btn');
  // Of the ten seconds 3.2 have passed, which count as 3 and leave the 7 in the toast.
  clock.run(3.2, 0.1);
  UIManager.instance.hideAll();
  river = (await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.LATERN)).node;
  touch('help_btn');
  expect(toasts).toEqual(['方才已喊过一声，7秒后再求助']);
  expect(server.sent(Protocol.C_2_S_LATERN_ASSIST_REQ)).toHaveLength(1);
  // Makes 10.2 seconds since the first call, so the next one goes out.
  clock.run(7, 0.1);
  touch('help_btn');
  expect(server.sent(Protocol.C_2_S_LATERN_ASSIST_REQ)).toHaveLength(2);
  // From here on the view knows that no wish is rising, so the third call brings a hint; the
  // earlier ones came before any state and brought none.
  tell();
  clock.run(10, 0.1);
  touch('help_btn');
  expect(toasts.slice(1)).toEqual(['先放一盏花灯，旁人才好添火']);
});
