/*
 * Tests the area map, the panel of a city on it, and the ways that lead to other lords. One test
 * stage is shared by all tests: they change the same role, play the server's answers by hand and
 * then read nodes, sent requests and toasts. openMap and openCity clear the requests first, so
 * that a test counts only what followed. State put on the role or mocked on it stays for the next
 * test unless it is restored, which is why the tests set the values they depend on themselves.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { CDManager } from '@/cache/role/CDManager';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { AreaInfo } from '@/network/protocol/ProtocolArea';
import { StaticData } from '@/static_data/StaticData';
import { forwardToUI } from '@/utils/forwardToUI';
import type { AreaLayout } from './AreaView';

/** 汉中, for levels up to 40, and 长安, for those up to 60. */
const [HOME, AWAY, HOLDERS] = [29, 33, 9];
const PEACEFUL = 11;
/** The nearest area in which lords of another country are as strong as those at home. */
const ENEMIES = 31;

const { role, server, toasts } = await openTestStage();

const city = (seq_no: number, playerName: string, more: Partial<AreaInfo> = {}): AreaInfo =>
  Object.assign(new AreaInfo(), { seq_no, playerName, country_type: role.countryId, ...more });

const text = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

/** Opens the map on a page of an area that has some. */
async function openMap(page: number, pages: number, cities: AreaInfo[] = []) {
  // Cleared before the view opens, so that the requests of the opening itself are still counted.
  server.requests.length = 0;
  const map = await openView(ViewModule.AREA_MAP_VIEW, HOME, page);
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { world_area_id: HOME, legion_id: HOLDERS });
  server.answer(Protocol.S_2_C_AREA_MAXSEQNO, { area_id: HOME, city_seq_no: pages });
  const loaded = { area_id: HOME, part_id: page, areaInfos: cities };
  server.answer(Protocol.S_2_C_AREA_REQUEST_PARTLOAD, loaded);
  await settle();
  const slots = map.node.find('map')!.children;
  /** The owners by their slots. */
  const owners = () =>
    slots.flatMap((slot, index) => (slot.active ? [`${index} ${text(slot, 'plate/name')}`] : []));
  return { map, slots, owners };
}

// The columns are the page asked for, the number of pages, whether the arrows back and forward
// show, and the page number displayed. With no pages at all, page 3 falls back to 1.
test.each([
  ['the first of three', 1, 3, [false, true], 1],
  ['the last of three', 3, 3, [true, false], 3],
  ['the third of an empty area', 3, 0, [false, false], 1],
])('the map opens on %s pages', async (_, page, pages, arrows, shown) => {
  const { map } = await openMap(page, pages);
  const { node } = map;
  expect(['front_page', 'next_page'].map((name) => node.find(name)!.active)).toEqual(arrows);
  expect(text(node, 'title/page_num')).toBe(String(shown));
  // An area without pages has nothing to load, so no request for a part may go out.
  expect(server.sent(Protocol.C_2_S_AREA_PARTLOAD)).toEqual(
    pages ? [{ area_id: HOME, part_id: page }] : [],
  );
});

test('cities stand in their slots and follow what the server tells of this page', async () => {
  // Two records share slot 3. The first one, 乙, is shown, and 丙 has to wait until 乙 is deleted
  // further down.
  const { map, slots, owners } = await openMap(2, 3, [city(0, '甲'), city(3, '乙'), city(3, '丙')]);
  expect(owners()).toEqual(['0 甲', '3 乙']);
  // Position in the table's plane of 1000 × 600; the picture is twice as large.
  const { x, y } = (StaticData.instance.getByName('DQ2')!.json as AreaLayout).City[1];
  // Slot 0 takes entry 1 of the table. The origin moves to the middle of the picture and y turns
  // upwards: (0, 0) in the table becomes (-1000, 600), and (500, 300) becomes (0, 0).
  expect(slots[0].position).toEqual({ x: 2 * x - 1000, y: 600 - 2 * y });

  const change = (area_id: number, area_page: number, area_info: AreaInfo) =>
    server.answer(Protocol.S_2_C_AREA_ZONE_ADD, { area_id, area_page, area_info });
  // Of these three changes only the last shows: slot 5 does not appear among the owners, page 1 is
  // not the open page, and 己 replaces 甲 in slot 0 of page 2.
  change(HOME, 2, city(5, '丁'));
  change(HOME, 1, city(0, '戊'));
  change(HOME, 2, city(0, '己'));
  expect(owners()).toEqual(['0 己', '3 乙']);
  server.answer(Protocol.S_2_C_AREA_PLAYER_DEL, { area_id: HOME, page_id: 2, seq_no: 3 });
  // The slot and the page fit, but the area is another one, so 己 must stay.
  server.answer(Protocol.S_2_C_AREA_PLAYER_DEL, { area_id: AWAY, page_id: 2, seq_no: 0 });
  expect(owners()).toEqual(['0 己', '3 丙']);

  tap(map.node.find('next_page')!);
  expect(server.sent(Protocol.C_2_S_AREA_PARTLOAD).at(-1)).toEqual({ area_id: HOME, part_id: 3 });
});

test('the way to other lords leads the player to those whom he may attack, from any area', async () => {
  Object.assign(role, { worldAreaId: HOME, areaPage: 2 });
  // The map already stands open on a different area, so the jump has to replace what it shows and
  // start from the player's home, not from here.
  await openView(ViewModule.AREA_MAP_VIEW, AWAY, 1);
  forwardToUI(36);
  await settle();
  expect(UIManager.instance.getView(ViewModule.AREA_MAP_VIEW)?.areaId).toBe(ENEMIES);
});

test('who lives in a peaceful area is told where to move to for other lords', async () => {
  role.worldAreaId = PEACEFUL;
  // The country decides which area the message names; the mock is restored at the end because
  // later tests build their cities from role.countryId.
  const country = vi.spyOn(role, 'countryId', 'get').mockReturnValue(COUNTRY_TYPE.SHU);
  forwardToUI(36);
  await settle();
  expect(UIManager.instance.getView(ViewModule.WORLD_MAP_VIEW)).not.toBeNull();
  expect(toasts).toEqual(['成都诸侯不相攻，请先将主城迁入汉中']);
  country.mockRestore();
});

test('who is in the new world finds other lords there', () => {
  // The mock keeps the real entry from running; the test only needs to know that it was called.
  const enter = vi.spyOn(role.newWorld, 'enterNewWorld').mockReturnValue();
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.NEW_WORLD;
  forwardToUI(36);
  expect(enter).toHaveBeenCalled();
  // The role is shared, and in this status the later tests would still count as being in the new
  // world.
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.OLD_WORLD;
});

/** The panel of a city, with what the server knows about its lord. */
async function openCity(record: AreaInfo, charac_lvl: number, majesty_name = '', area = HOME) {
  // Requests and toasts are both emptied, so a test can compare the whole list of either with what
  // its own tap caused.
  server.requests.length = 0;
  toasts.length = 0;
  const panel = await openView(ViewModule.AREA_CITY_VIEW, record, area, 1);
  // Five places with gaps between the names: the panel has to skip the empty ones and show '赵、钱'.
  const master_name_infos = ['赵', '', '钱', '', ''].map((feudatory_name) => {
    return { feudatory_name_len: 0, feudatory_name };
  });
  const master_info = { majesty_name_len: 0, majesty_name, master_name_infos };
  server.answer(Protocol.S_2_C_AREA_ZONE_INFO, { charac_lvl, master_info, img_type: 1, img_id: 5 });
  return panel.node;
}

/**
 * Gives the labels of the visible buttons in their order, and adds ' off' to one that is shown but
 * cannot be pressed, as in '征服 off'.
 */
const buttonsOf = (panel: Node) =>
  panel
    .find('rightBtns')!
    .children.filter(({ active }) => active)
    .map((node) => text(node, 'label') + (node.getComponent(Button)!.interactable ? '' : ' off'));

// The columns are changes to the city's record, the player's level, the area, the overlord's name
// and the expected buttons. Level 119 lacks the conquest that 130 offers. The enemy bears the
// player's own name on purpose: with country_type 9 the name alone must not make the city his.
test.each<[string, Partial<AreaInfo>, number, number, string, string[]]>([
  ['his own', { playerName: '本人' }, 130, HOME, '', ['城貌', '旗号', '进入', '属臣']],
  ['an ally', {}, 130, HOME, '', ['驱逐', '传书', '征服']],
  ['his vassal', {}, 130, HOME, '本人', ['驱逐', '传书', '征服 off']],
  ['an ally, below level 120', {}, 119, HOME, '', ['驱逐', '传书']],
  ['an ally elsewhere', {}, 130, AWAY, '', ['驱逐', '传书']],
  ['an enemy', { country_type: 9, playerName: '本人' }, 130, HOME, '', ['攻打']],
  ['an enemy in a peaceful area', { country_type: 9 }, 130, 20, '', []],
])('the panel of %s offers what can be done', async (_, more, level, area, overlord, buttons) => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  Object.assign(role, { accName: '本人', worldAreaId: HOME });
  const post = CropsPositionEnum.DEPUTY_LEADER;
  Object.assign(role.crops, {
    cropsId: HOLDERS,
    positionId: post,
    cropsState: CropsStateEnum.CROPS,
  });
  // The map's answer names HOLDERS as the legion of the area, the same id as the player's corps;
  // 驱逐 depends on it.
  await openMap(1, 1);
  const panel = await openCity(city(1, '邻人', more), 130, overlord, area);
  expect(buttonsOf(panel)).toEqual(buttons);
  expect(text(panel, 'mid_parent/shuchens_parent/sc_1')).toBe('赵、钱');
});

test('the panel stays with its lord when another one moves into his place', async () => {
  const enemy = city(1, '邻人', { country_type: 9 });
  await openMap(1, 1, [enemy]);
  const panel = await openCity(enemy, 130);
  const state = () => text(panel, 'mid_parent/top_info/infoLayout/state/rightLabel');
  const change = (playerName: string, attackVal: number) => {
    const area_info = city(1, playerName, { country_type: 9, attackVal });
    server.answer(Protocol.S_2_C_AREA_ZONE_ADD, { area_id: HOME, area_page: 1, area_info });
    return [text(panel, 'mid_parent/top_info/infoLayout/name/rightLabel'), state()];
  };
  // The first change sets a known state and the second a beaten one. Only if the two texts differ
  // does the last check prove anything: the newcomer has the same seq_no and attackVal 0, yet name
  // and state must remain.
  const [, calm] = change('邻人', 0);
  const [, beaten] = change('邻人', 9);
  expect(beaten).not.toBe(calm);
  expect(change('新客', 0)).toEqual(['邻人', beaten]);
});

test('who has left his corps sends nobody away', async () => {
  // Without a corps the player's id is 0, and so is the legion_id of an area that nobody holds.
  // The two being equal must not give him the right to send lords away. The answer below is needed
  // because openMap has just named HOLDERS.
  Object.assign(role.crops, { cropsId: 0, cropsState: CropsStateEnum.NONE });
  await openMap(1, 1);
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { world_area_id: HOME, legion_id: 0 });
  expect(buttonsOf(await openCity(city(1, '邻人'), 130))).not.toContain('驱逐');
});

const { C_2_S_REQUEST_BATLE_PVP: ATTACK, C_2_S_CONQUER_CHARAC: CONQUEST } = Protocol;

/**
 * What a row of the table below changes; a field left out takes the default with which the march
 * succeeds.
 */
interface March {
  level?: number;
  orders?: number;
  soldiers?: number;
  tired?: boolean;
  theirs?: number;
  protectTime?: number;
  area?: number;
}

// The last columns are the toasts and whether the request is sent. A lack of orders or soldiers
// brings no toast, because canMarch opens a dialog for it. At level 15 missing soldiers do not
// matter, and a conquest needs a lord of level 120, so 119 is refused.
test.each<[string, March, RequestId<object>, (string | RegExp)[], boolean]>([
  ['an attack', {}, ATTACK, [], true],
  ['an attack on the protected', { protectTime: 9 }, ATTACK, ['免战保护'], false],
  ['an attack by a tired army', { tired: true }, ATTACK, ['将士正在休整，稍后再战'], false],
  ['an attack without orders', { orders: 0 }, ATTACK, [], false],
  ['an attack without soldiers', { soldiers: 0 }, ATTACK, [], false],
  ['a beginner’s attack without soldiers', { soldiers: 0, level: 15 }, ATTACK, [], true],
  ['an attack in another band', { area: AWAY }, ATTACK, [/同级/], false],
  ['a conquest', { theirs: 120 }, CONQUEST, [], true],
  ['a conquest of the weak', { theirs: 119 }, CONQUEST, [/120级/], false],
])('%s is sent only when nothing stands against it', async (_, march, request, said, isSent) => {
  const { level = 130, orders = 5, soldiers = 100, theirs = 130, area = HOME } = march;
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  // Only the military cooldown runs; the other ones answer 0, so a refusal can come from no other
  // timer.
  vi.spyOn(CDManager.instance, 'getCDTime').mockImplementation((key) =>
    march.tired && key === CDTimeEnum.MILITARY ? 60 : 0,
  );
  Object.assign(role, { accName: '本人', worldAreaId: HOME, militaryOrder: orders });
  role.charInfo = Object.assign(role.charInfo ?? {}, { soldier_num: soldiers }) as never;
  // The country decides which button the panel offers: foreigners can be attacked through btn_3,
  // countrymen conquered through btn_4.
  const country_type = request === ATTACK ? 9 : role.countryId;
  const { protectTime = 0 } = march;
  const panel = await openCity(city(1, '邻人', { country_type, protectTime }), theirs, '', area);
  tap(panel.find(`rightBtns/${request === ATTACK ? 'btn_3' : 'btn_4'}`)!);
  expect(server.sent(request)).toHaveLength(isSent ? 1 : 0);
  // The lengths are compared too, so an empty list means that no toast appeared at all.
  expect(toasts).toEqual(said.map((line) => expect.stringMatching(line)));
});

// A ret of 0 is a success. Its message must wait until the fight is over, a failure with a fight
// says nothing, and a failure without one is told while the test waits for a fight that never
// comes.
test.each([
  { ret: 0, hasFight: true, during: [], after: ['此城已经归附，城主成为属臣'] },
  { ret: 1, hasFight: true, during: [], after: [] },
  { ret: 1, hasFight: false, during: ['此城眼下不可征服'], after: [] },
])('the outcome $ret of a conquest comes before its fight: $hasFight', async (conquest) => {
  let isFighting = false;
  vi.spyOn(role.battle, 'isAwaited', 'get').mockImplementation(() => isFighting);
  await openMap(1, 1);
  toasts.length = 0;
  server.answer(Protocol.S_2_C_CONQUER_RES, { ret: conquest.ret });
  // The answer arrives a moment before the battle is known, so the view cannot conclude from
  // isAwaited being false that there will be none.
  clock.run(0.1, 0.05);
  isFighting = conquest.hasFight;
  clock.run(1, 0.05);
  // Taking the toasts out leaves the list empty, and the check at the end sees only what came
  // after the fight.
  expect(toasts.splice(0)).toEqual(conquest.during);
  isFighting = false;
  clock.run(0.1, 0.05);
  expect(toasts).toEqual(conquest.after);
});

test('protection counts from when the map learned of it, and ends at zero', async () => {
  const record = city(2, '邻人', { country_type: 9, protectTime: 10 });
  await openMap(1, 1, [record]);
  // The record comes with 10 seconds. After 6.5 only whole seconds are taken off, 10 - 6 = 4, and
  // the half second is kept for the next count. Opening views may use up time too, hence the loose
  // bound below.
  clock.run(6.5, 0.5);
  const panel = await openCity(record, 50);
  const time = () => text(panel, 'mid_parent/top_info/infoLayout/protect/rightLabel');
  expect(time()).toMatch('00:00:0');
  const first = record.protectTime;
  expect(first).toBeLessThan(5);
  // Ten small steps must cost one second together: fractions may neither be lost nor counted
  // twice.
  clock.run(1, 0.1);
  expect(record.protectTime).toBe(first - 1);
  // This is longer than what is left, so the time has to stop at zero instead of going below it.
  clock.run(9, 0.5);
  expect(time()).toBe('00:00:00');
});
