/*
 * Tests the views of a city: its card with the orders, the quarters with their houses, and the
 * card of a single house. One stage with role, server and list of toasts serves the whole file,
 * and beforeEach brings it back to a known state. The helpers answer in the server's name before
 * or after a view is opened; the tests then read texts, visible buttons, toasts and the requests
 * sent.
 */
import { confirm, findDeep } from '@test/buttons';
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import {
  NEW_WORLD_LEGION_POS as Post,
  CountryWarStateEnum as State,
} from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarCityLegion,
  NationalWarCityMember,
  Protocol_S2C_NewWorldLegionDetailInfo,
} from '@/network/protocol/ProtocolNewWorld';

const { SHU, WU } = COUNTRY_TYPE;
const { NONE, COUNTRY_WAR_READY: READY, COUNTRY_WAR_FIGHT: FIGHT } = State;
const {
  NEW_WORLD_CITY_INFO_VIEW: CITY,
  NEW_WORLD_AREA_VIEW: AREA,
  NEW_WORLD_BUILDING_INFO_VIEW: HOUSE,
} = ViewModule;
const HANZHONG = 102;
const JIANYE = 201;

const { role, server, toasts } = await openTestStage();
// Fixes the player's server, so a record with his name and 's101' is his own house and one with
// 's102' is a namesake's.
vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue('s101');

beforeEach(() => {
  // Replaces just the date and performance, so timers such as setTimeout still run. The date
  // stands still until a test moves it, which makes remaining times exact.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  furnish(role);
  // Set after furnish, so that these values hold whatever the sample player brings.
  Object.assign(role, { countryId: SHU });
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.NEW_WORLD;
  role.newWorld.myLegionId = 7;
  role.newWorld.legionPosition = Post.LEADER;
  role.newWorld.myCityId = 101;
  // Emptied in place, because the stage and the tests share these two arrays; a new array would be
  // seen by one side alone.
  toasts.length = 0;
  server.requests.length = 0;
});

/**
 * Whole seconds of the server's time, to which the tests add remaining seconds.
 */
const now = () => Math.floor(KeepAlive.instance.serverUTCTime);
/**
 * Reads a plain label or, failing that, a rich text; a missing node makes the test fail here.
 */
const textOf = (page: Node, name: string) => {
  const node = findDeep(page, name)!;
  return (node.getComponent(Label) ?? node.getComponent(RichText))!.text;
};

/**
 * The server's list and the state of the war come before the view is opened, so the first filling
 * already uses this record and not the one from the static table.
 */
async function openCity(city_id: number, country_id: number, state = NONE): Promise<Node> {
  const city = { city_id, country_id, defense: 6000, protect_time: 0 };
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, { city_ary: [city] });
  role.newWorld.countryWarState = state;
  return (await openView(CITY, city_id)).node.find('panel')!;
}

/** Visible buttons; disabled ones are in brackets. */
function ordersIn(panel: Node): string {
  const buttons = panel.find('orders')!.getComponentsInChildren(Button);
  const names = buttons
    .filter(({ node }) => node.active)
    .map(({ node, enabled, interactable }) => {
      const name = node.name.replace('Btn', '');
      // Brackets appear if either flag is off: an active moveInBtn reads "moveIn" when it can be
      // used and "(moveIn)" when it cannot.
      return enabled && interactable ? name : `(${name})`;
    });
  return names.join(' ');
}

// In the player's own city he patrols and defends, elsewhere he spies and attacks. A city without
// an owner, country 0, is treated like a foreign one. Defending and attacking open with the
// fighting, while moving is closed from the preparation on.
test.each([
  [SHU, NONE, '(watch) toCity moveIn patrol (transport) (defend)'],
  [SHU, READY, '(watch) assemble (toCity) (moveIn) (patrol) (transport) (defend)'],
  [SHU, FIGHT, 'watch assemble (toCity) (moveIn) (patrol) (transport) defend'],
  [WU, NONE, '(watch) toCity (moveIn) spy (transport) (attack)'],
  [0, FIGHT, 'watch assemble (toCity) (moveIn) (spy) (transport) attack'],
])('a city of country %i in state %i offers %s', async (country, state, expected) => {
  expect(ordersIn(await openCity(HANZHONG, country, state))).toBe(expected);
});

test('orders follow a war that begins while the city is looked at', async () => {
  const panel = await openCity(HANZHONG, WU);
  // Nothing but the state changes here, so the open card has to redraw itself.
  role.newWorld.countryWarState = FIGHT;
  // The leading space matters: a disabled order would read " (attack)" and not match.
  expect(ordersIn(panel)).toContain(' attack');
  expect([panel.find('warTipsLb')!.active, panel.find('defendArmyLb')!.active]).toEqual([
    false,
    true,
  ]);
});

test('members cannot call the legion together, and officers only after a rest', async () => {
  // 75 seconds less the one that passes below leaves 74, shown as 01:14 both on the button and in
  // the toast.
  role.newWorld.assembleCd = now() + 75;
  const panel = await openCity(HANZHONG, WU, FIGHT);
  vi.setSystemTime(Date.now() + 1000);
  clock.tick(1);
  expect(textOf(panel, 'timeCount')).toBe('01:14');
  tap(findDeep(panel, 'assembleBtn')!);
  expect(toasts).toEqual(['号手还在喘气，01:14之后再吹']);
  role.newWorld.legionPosition = Post.COMMON;
  role.newWorld.countryWarState = FIGHT;
  expect(findDeep(panel, 'assembleBtn')).toBeUndefined();
});

test('a legion that may not move stays, and its commander reads so', async () => {
  const panel = await openCity(HANZHONG, SHU);
  tap(findDeep(panel, 'moveInBtn')!);
  await confirm();
  // The answer names city 103 instead of the 102 asked for, which means that the legion has not
  // moved.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY, { city_id: HANZHONG + 1 });
  expect(toasts).toEqual(['大军仍在原处，此刻搬不得']);
  // A move_time 60 seconds ahead closes the order to move in until then.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, {
    ...new Protocol_S2C_NewWorldLegionDetailInfo(),
    ...{ id: role.newWorld.myLegionId, move_time: now() + 60 },
  });
  expect(ordersIn(panel)).toContain('(moveIn)');
});

test('the legion with the greatest share names the city, of equal ones the first', async () => {
  const panel = await openCity(HANZHONG, SHU, FIGHT);
  // The answer gives WU 8 men and SHU 3, so the garrison's text shows which country's number was
  // taken.
  const tell = (city_id: number, country_id: number, ...shares: [string, number][]) =>
    server.answer(Protocol.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY, {
      ...{ city_id, country_id, legion_num: shares.length, shu_num: 3, wu_num: 8, wei_num: 0 },
      city_legion_ary: shares.map(([legion_name, integral]) =>
        Object.assign(new NationalWarCityLegion(), { legion_name, integral }),
      ),
    });
  const facts = () => [textOf(panel, 'armyNameLb'), textOf(panel, 'defendArmyLb')];
  // The shares add up to 11, and two legions have 5 each. The one sent earlier leads, although a
  // smaller legion stands before it in the list.
  tell(HANZHONG, WU, ['锦帆营', 1], ['解烦军', 5], ['水师', 5]);
  expect(facts()).toEqual(['解烦军', '驻军 8人']);
  // An answer about another city must leave the open card alone, in spite of its greater share.
  tell(JIANYE, SHU, ['别处', 9]);
  expect(facts()).toEqual(['解烦军', '驻军 8人']);
  const { legionsList } = role.newWorld.getCityInfo(HANZHONG)!;
  const shares = await openView(ViewModule.NEW_WORLD_OCCUPANCY_UI, legionsList);
  const rows = shares.node.find('panel/scrollview/view/content')!.children;
  // 5 of 11 is 45.45 and 1 of 11 is 9.09, rounded to one decimal; the sum may therefore differ a
  // little from 100.
  expect(rows.map((row) => textOf(row, 'name') + textOf(row, 'percent'))).toEqual([
    '解烦军45.5%',
    '水师45.5%',
    '锦帆营9.1%',
  ]);
  // With no shares sent, the legion known before keeps its name on the card as long as the city
  // has an owner.
  tell(HANZHONG, WU);
  expect(facts()[0]).toBe('解烦军');
  tell(HANZHONG, 0);
  expect(facts()).toEqual(['无主', '驻军 0人']);
});

test.each([
  ['on the march', { to_city_id: JIANYE, seconds: 30 }, '大军还在路上，抵达之后再作安排'],
  ['in the city', { to_city_id: HANZHONG, seconds: 0 }, 'the scene of the war'],
  ['elsewhere', { to_city_id: JIANYE, seconds: 0 }, 'a march'],
])('who attacks while his troop is %s gets %s', async (_, { to_city_id, seconds }, result) => {
  const panel = await openCity(HANZHONG, WU, FIGHT);
  const march = vi.spyOn(role.newWorld, 'moveToCity').mockReturnValue();
  // The spy keeps the war scene from being opened; the test reads from its calls which view was
  // asked for.
  const open = vi.spyOn(UIManager.instance, 'open').mockReturnValue();
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
    ...{ status: 1, from_city_id: 101, to_city_id, life: 20, cur_integral: 0 },
    move_end_time: seconds && now() + seconds,
  });
  tap(panel.find('orders/attackBtn')!);
  // Read before mockRestore, which also clears the recorded calls.
  const scene = open.mock.calls.some(([view]) => view === ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW);
  open.mockRestore();
  const came = march.mock.calls.length ? 'a march' : toasts[0];
  // The second value checks that the city's card has closed in all three cases.
  expect([scene ? 'the scene of the war' : came, UIManager.instance.getView(CITY)]).toEqual([
    result,
    null,
  ]);
});

// Quarters of a legion

const member = (name: string, values = {}) =>
  Object.assign(new NationalWarCityMember(), {
    ...{ member_id: 1, acc_id: 5, name, level: 210, server_id: 's101', server_name: '一区' },
    ...values,
  });

/**
 * Sends a quarter as the server does, the houses first and then the closing message. values
 * replaces fields of the closing message, for example its result.
 */
function tellArea(names: readonly string[], values = {}): void {
  const city_legion_ary = names.map((name, index) => member(name, { acc_id: index }));
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN, { city_legion_ary });
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, {
    ...{ result: 0, legion_id: 7, flag: 1, country_id: SHU, area_index: 2, legion_name: '虎步' },
    ...values,
  });
}

test('ten houses stand on a page, and a refusal leaves them there', async () => {
  const { node } = await openView(AREA, HANZHONG);
  // 21 houses make pages of 10, 10 and 1, so two taps on the right button lead to the last one.
  const names = Array.from({ length: 21 }, (_, index) => `主公${index}`);
  const map = node.find('map')!;
  const houses = () => map.children.filter(({ active }) => active).length;
  const pages = () => ['btnLeft', 'btnRight'].filter((name) => node.find(name)!.active);
  tellArea(names);
  expect([houses(), pages()]).toEqual([10, ['btnRight']]);
  for (const _ of [1, 2]) {
    clock.run(0.5);
    tap(node.find('btnRight')!);
  }
  expect([houses(), pages()]).toEqual([1, ['btnLeft']]);
  // Result 2 refuses the move: the house sent with it is dropped, and the page with its single
  // house stays.
  tellArea(['不速之客'], { result: 2 });
  expect([houses(), toasts]).toEqual([1, ['再往外便是荒野，没有营帐了']]);
  tellArea([]);
  expect([houses(), pages(), node.find('nobody')!.active]).toEqual([0, [], true]);
  server.requests.length = 0;
  tap(node.find('bottomBar/leftArea')!);
  // A move of -1 asks for the area to the left of the given one.
  expect(server.requests.at(-1)![1]).toEqual({ city_id: HANZHONG, area_index: 2, move: -1 });
  tellArea([], { result: 1 });
  // After result 1 the view asks again for the same area, with a move of 0.
  expect(server.requests.at(-1)![1]).toEqual({ city_id: HANZHONG, area_index: 2, move: 0 });
});

test('a new flag hangs at the own house, not at that of a namesake', async () => {
  const { node } = await openView(AREA, HANZHONG);
  const city_legion_ary = ['s102', 's101'].map((server_id) =>
    member(role.accName, { server_id, flag_name: '旧' }),
  );
  // tellArea below sends a second, empty list before the closing message, and both houses still
  // appear: the lists add up until the end is told.
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN, { city_legion_ary });
  tellArea([]);
  const { areaZoneAdd } = role.cityShape;
  const area_info = { playerName: role.accName, flagName: '新' };
  // Called directly in place of a server message; the cast allows an argument with just the two
  // fields used here.
  areaZoneAdd.call(role.cityShape, { area_info } as Parameters<typeof areaZoneAdd>[0]);
  const flags = node.find('map')!.children.map((house) => textOf(house, 'flag_name'));
  expect(flags).toEqual(['旧', '新']);
});

// The name is the player's in all rows, so country and server alone make the difference. The own
// house shows three of its four buttons, since the one for the message waits for the lord's
// information.
test.each([
  ['own', SHU, 's101', ['进入', '旗号', '城貌']],
  ['friendly', SHU, 's102', ['传书']],
  ['hostile', WU, 's101', ['攻打']],
  ['hostile', 0, 's101', ['攻打']],
])('a house is %s by country and server', async (_, country, server_id, expected) => {
  const { node } = await openView(HOUSE, member(role.accName, { server_id }), country);
  const buttons = node.find('panel/rightBtns')!.children.filter(({ active }) => active);
  expect(buttons.map((button) => textOf(button, 'label'))).toEqual(expected);
});

test('a new sign begins with the one on the flag', async () => {
  const { node } = await openView(HOUSE, member(role.accName, { flag_name: '赵' }), SHU);
  tap(findDeep(node, 'btn_3')!);
  await settle();
  const editor = UIManager.instance.getView(ViewModule.AREA_CITY_CHANGE_FLAG)!;
  expect(editor.node.getComponentInChildren(EditBox)!.text).toBe('赵');
});

// Protection lasts 2 seconds. The first tap gives a toast and no request; after 3 seconds the same
// button sends the attack.
test('nobody attacks a lord under protection, until it has ended', async () => {
  const lord = member('吴下阿蒙', { protect_time: now() + 2 });
  const { node } = await openView(HOUSE, lord, WU);
  const attack = () => {
    tap(findDeep(node, 'btn_1')!);
    return server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER);
  };
  expect([attack().length, toasts]).toEqual([0, ['对方处于保护时间内']]);
  // isProtect compares with the date, while the text of the countdown is brought up to date by
  // running the engine's clock, so both are moved.
  vi.setSystemTime(Date.now() + 3000);
  clock.run(3);
  expect(textOf(node.find('panel/leftBg/protect')!, 'desc')).toBe('可以攻打');
  expect(attack()).toHaveLength(1);
  const refusal = { error: 1, is_win: 0, report_id: '', add_ress: '' };
  server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, refusal);
  // The first toast came from the protection; this one comes from error 1 and has the lord's name
  // filled in.
  expect(toasts[1]).toContain('吴下阿蒙');
});

test('the own words are edited once they are known, and those of others are none of his', async () => {
  const { node } = await openView(HOUSE, member(role.accName), SHU);
  const card = { server_name: '一区', img_type: 0, img_id: 0 };
  const words = () => textOf(node.find('panel/leftBg/descNode')!, 'desc');
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, { ...card, name: '旁人', leave_msg: '路过' });
  // findDeep passes over hidden nodes: the words of another lord must not bring up the button for
  // the message.
  expect(findDeep(node, 'btn_2')).toBeUndefined();
  const own = { ...card, name: role.accName, leave_msg: '有狗' };
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, own);
  clock.run(0.1);
  tap(findDeep(node, 'btn_2')!);
  await settle();
  const editor = UIManager.instance.getView(ViewModule.CHANGE_LEAVE_MSG_UI)!;
  const box = findDeep(editor.node, 'editbox')!.getComponent(EditBox)!;
  expect(box.text).toBe('有狗');
  // A last character of two units that does not fit is left out, not cut.
  box.text = `${'长'.repeat(27)}😀完`;
  // The text has 27 + 2 + 1 = 30 units. The first 27 remain, and the last character goes with the
  // pair before it.
  editor.onEditEnd();
  tap(findDeep(editor.node, 'btnSure')!);
  // The card shows the new words without any answer from the server.
  expect(words()).toBe('长'.repeat(27));
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_CHANGE_LEAVE_MSG,
    { leave_msg: '长'.repeat(27) },
  ]);
});
