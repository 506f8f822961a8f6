/*
 * Drives the world views on a test stage: a test opens a view, feeds it server answers by hand,
 * taps buttons and then looks at nodes, toasts and sent requests. Role, server and toasts come
 * from one stage that all tests share, so tests clear the requests or toasts they don't want to
 * count. Time moves through the engine's clock, and settle is awaited where views or pictures need
 * to finish loading. The last tests ask the static map and the rules directly, without a view.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { isResting } from '@/core/common/ask';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE, DEV_STRENGTH } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Button, clock, Label, type Node, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_WorldAreaInfo, WorldData } from '@/network/protocol/ProtocolWorld';
import { canDevelop } from '@/rules/development';
import { yieldOfPoint } from '@/rules/worldResources';
import { StaticData } from '@/static_data/StaticData';

/** 成都 and 秣陵 of two countries, 襄阳 and 洛阳, which belong to nobody by themselves, and 太行银场. */
const [CHENGDU, MOLING, XIANGYANG, LUOYANG, MINE] = [11, 12, 32, 34, 63];
/**
 * None of these gets world data in the tests, so they show how each type behaves while unopened:
 * the tower stays, the ruins are hidden, and the raid depends on the level.
 */
const [TOWER, RUINS, RAID] = [71, 72, 73];
const OWN_CORPS = 7;

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // Set anew before each test, because a successful move changes the home.
  role.worldAreaId = CHENGDU;
});

/**
 * The assertion holds for the ids used here; an unknown id would fail later, where the row is
 * read.
 */
const rowOf = (id: number) => StaticData.instance.worldMap.getItemById(id)!;

/**
 * Opens the map first and gives it the areas afterwards, as the server would. The result searches
 * the tree at each call, because the map destroys and rebuilds its places when areas change, and a
 * node kept from before would be stale.
 */
async function openMap(...areas: Partial<WorldData>[]): Promise<(id: number) => Node> {
  const { node } = await openView(ViewModule.WORLD_MAP_VIEW);
  const world_data = areas.map((area) => Object.assign(new WorldData(), area));
  server.answer(Protocol.S_2_C_WORLD_AREA_OPENED, { world_data });
  await settle();
  return (id) => node.find(`map/places/${id}`)!;
}

test('the map shows what is open, and who holds it', async () => {
  const { WEI, SHU } = COUNTRY_TYPE;
  const place = await openMap(
    { world_area_id: CHENGDU, countroy: WEI, can_move_in: 1 },
    { world_area_id: XIANGYANG, countroy: WEI, can_move_in: 1 },
    { world_area_id: LUOYANG, countroy: SHU },
    { world_area_id: MINE, flag_len: 3, flag: '虎' },
  );
  // Besides the named places this looks at 33 and 61, which have no data at first and should
  // therefore be hidden.
  const seen = () =>
    [CHENGDU, XIANGYANG, 33, MINE, 61, TOWER, RUINS].filter((id) => place(id).active);
  expect(seen()).toEqual([CHENGDU, XIANGYANG, MINE, TOWER]);

  const flagOf = (id: number) => place(id).find('name_bg')!.getComponent(Sprite)!.spriteFrame?.name;
  // The data gives 成都 to WEI, but its flag stays shu, because its own row names a country. 襄阳 and
  // 洛阳 are neutral and take the country from the data.
  expect([CHENGDU, XIANGYANG, LUOYANG].map(flagOf)).toEqual(['shu', 'wei', 'shu']);
  const ringOf = (id: number) => place(id).find('ring')!.getComponent(Animator)!.currentClip?.name;
  // 成都 may be moved into as well, yet it shows the ring of the home, which comes first. 洛阳 can't
  // be entered and starts no ring.
  expect([CHENGDU, XIANGYANG, LUOYANG].map(ringOf)).toEqual(['self_ring', 'ring', undefined]);
  expect(place(MINE).find('flag')!.active).toBe(true);

  // This answer names 33 alone. The places opened before must remain, so an answer adds to what is
  // known and doesn't replace it.
  const opened = Object.assign(new WorldData(), { world_area_id: 33 });
  server.answer(Protocol.S_2_C_WORLD_AREA_OPENED, { world_data: [opened] });
  await settle();
  expect(seen()).toEqual([CHENGDU, XIANGYANG, 33, MINE, TOWER]);
});

test.each([
  [219, false],
  [220, true],
])('at level %i the raid can be seen: %s', async (level, isSeen) => {
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(level);
  // No areas are given, so the raid has no data and the level alone decides. 219 and 220 are the
  // two sides of the limit.
  expect((await openMap())(RAID).active).toBe(isSeen);
});

test('who is led to the map from the map itself finds the menu there, even if its file was lost', async () => {
  await openMap();
  const { instance: screens } = UIManager;
  const menu = () => screens.getView(ViewModule.MENU_VIEW);
  const former = menu();
  // Swallows a single call of open, which leaves the map without a menu as if its file had not
  // arrived. Calls after it work as usual.
  vi.spyOn(screens, 'open').mockImplementationOnce(() => {});
  screens.show(ViewModule.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
  await settle();
  // Proves that the old menu was really destroyed and none took its place, so the one found later
  // must be new.
  expect([former?.isValid, menu()]).toEqual([false, null]);
  // Gives the keeper of the menu three seconds to notice the gap and open the menu again.
  clock.run(3);
  await settle();
  expect(menu()).not.toBeNull();
});

/**
 * Opens a city and answers its question with filled-in values. What a test passes in more is
 * spread last and so overrides the defaults. The result finds a button by its number.
 */
async function openCity(id: number, more: object = {}): Promise<(button: number) => Button> {
  const { node } = await openView(ViewModule.WORLD_AREA_CITY, rowOf(id));
  const info = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [1, 2, 3], ...more };
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, info);
  return (button) => node.find(`bg/btns/btn_${button}`)!.getComponent(Button)!;
}

// Up to level 80 the tap opens the guide and asks nothing. From 81 on the chapter decides:
// unpassed it brings a message, passed it brings the request.
test.each([
  { level: 80, isPassed: false, opens: true, says: [], asks: 0 },
  { level: 81, isPassed: false, opens: false, says: ['通关白马'], asks: 0 },
  { level: 81, isPassed: true, opens: false, says: [], asks: 1 },
])('moving in at level $level, the chapter passed: $isPassed', async (step) => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(step.level);
  vi.spyOn(role.campaign, 'isPassInstance').mockReturnValue(step.isPassed);
  const button = await openCity(XIANGYANG);
  tap(button(2).node);
  await settle();
  expect(UIManager.instance.getView(ViewModule.MOVE_CITY_GUIDE_VIEW) !== null).toBe(step.opens);
  expect(toasts).toEqual(step.says);
  expect(server.sent(Protocol.C_2_S_AREA_MOVECITY)).toHaveLength(step.asks);
});

// Home is 成都, so the first case is a move to where the player already lives, and the second a city
// of another country.
test.each([
  [CHENGDU, '主城已在此城中'],
  [MOLING, '他国之城，不可迁入'],
])('city %i does not take the player in, and says: %s', async (id, why) => {
  const button = await openCity(id);
  tap(button(2).node);
  expect(toasts).toEqual([why]);
});

test('a refused move changes nothing, one that is made leads to the new home', async () => {
  await openMap();
  await openCity(XIANGYANG);
  // Drops the questions asked while the views opened, so that the count below starts with the
  // answer.
  server.requests.length = 0;
  const answer = { area_id: XIANGYANG, area_page: 4 };
  server.answer(Protocol.S_2_C_MOVEIN_RES, { ...answer, res: 1 });
  // Reading with splice also empties the list, so the length of 1 checked further down belongs to
  // the successful move alone.
  expect([role.worldAreaId, toasts.splice(0)]).toEqual([CHENGDU, ['此城暂不可迁入']]);
  // Even a refusal makes the game load the world data again, exactly once.
  expect(server.sent(Protocol.C_2_S_WORLD_DATA)).toHaveLength(1);
  server.answer(Protocol.S_2_C_MOVEIN_RES, { ...answer, res: 0 });
  await settle();
  expect([role.worldAreaId, role.areaPage, toasts.length]).toEqual([XIANGYANG, 4, 1]);
  expect(UIManager.instance.getView(ViewModule.AREA_MAP_VIEW)?.areaId).toBe(XIANGYANG);
});

/**
 * The default state also applies when undefined is passed, so table rows without a state describe
 * a member of the corps.
 */
const join = (positionId: CropsPositionEnum, cropsState = CropsStateEnum.CROPS) =>
  Object.assign(role.crops, { cropsState, cropsId: OWN_CORPS, positionId });

test('the leader of the corps that holds a city turns its gate, and fights for others', async () => {
  join(CropsPositionEnum.LEADER);
  let button = await openCity(XIANGYANG, { legion_id: OWN_CORPS, is_open: 1 });
  expect([4, 5].map((number) => button(number).node.active)).toEqual([false, true]);
  tap(button(5).node);
  // The gate is open, and the request carries the 1 that was given as is_open.
  expect(server.sent(Protocol.C_2_S_CITY_DOOR)).toEqual([{ world_area_id: XIANGYANG, opType: 1 }]);
  const name = () => button(5).node.find('label')!.getComponent(Label)!.text;
  // A ret of 1 is a refusal and the label still offers to close the gate; 0 means done, and it
  // then offers to open it.
  const names = [1, 0].map((ret) => {
    server.answer(Protocol.S_2_C_CITY_DOOR, { ret });
    return name();
  });
  expect(names).toEqual(['关门', '开门']);

  // Closes the city of the own corps, since the second part needs the same city held by corps 8.
  UIManager.instance.hideAll();
  button = await openCity(XIANGYANG, { legion_id: 8 });
  // The same button is tapped after each count of battles, and together the two taps bring one
  // toast and one request.
  for (const battles of [2, 1]) {
    const declared = { world_area_id: XIANGYANG, battle_count: battles, corp_battles: [] };
    server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, declared);
    tap(button(4).node);
  }
  expect(toasts).toHaveLength(1);
  expect(server.sent(Protocol.C_2_S_REQUEST_MUTI_BATTLE_PVP)).toHaveLength(1);
  // The date alone is an answer, too.
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id: XIANGYANG, corp_battles: [] });
  clock.run(0.5);
  // The request sent above put the button to rest. An answer without battle_count must release it
  // too, or the player couldn't tap it again.
  expect(isResting(button(4).node)).toBe(false);
});

// Post 0 leads and 7 doesn't. Eight harvests are the full number, so nothing is left to collect.
// The former leader still has post 0, but his state of 0 makes him no member, and he may do
// nothing.
test.each([
  { who: 'leader of the holders', post: 0, holder: OWN_CORPS, taken: 0, can: '征收 放弃' },
  { who: 'leader who has taken all', post: 0, holder: OWN_CORPS, taken: 8, can: '放弃' },
  { who: 'member of the holders', post: 7, holder: OWN_CORPS, taken: 0, can: '征收' },
  { who: 'leader of others', post: 0, holder: 8, taken: 0, can: '攻打' },
  { who: 'former leader', post: 0, holder: 0, taken: 0, state: 0, can: '' },
])('a resource point lets a $who do: $can', async ({ post, holder, taken, state, can }) => {
  join(post, state);
  const { node } = await openView(ViewModule.WORLD_AREA_RES, rowOf(MINE));
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { legion_id: holder, legion_lvl: 0 });
  server.answer(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, { cur_gain_nums: taken });
  // A button counts when it is both shown and enabled, so one that is merely greyed out is left
  // out of the list.
  const open = node
    .find('bg/btns')!
    .children.filter((one) => one.active && one.getComponent(Button)!.interactable);
  expect(open.map((one) => one.find('label')!.getComponent(Label)!.text).join(' ')).toBe(can);
});

test.each([
  [ViewModule.WORLD_AREA_CITY, XIANGYANG, Protocol.C_2_S_WORLD_AREA_INFO],
  [ViewModule.WORLD_AREA_RES, MINE, Protocol.C_2_S_LOAD_RES_BENEFIT_INFO],
] as const)('%s asks again after a lost link and with a new day', async (view, place, question) => {
  await openView(view, rowOf(place));
  server.requests.length = 0;
  // One event follows a new login, the other a change of the game's time. The tick after each lets
  // its question go out before the next event comes.
  for (const event of [EventEnum.ROLE_LOAD, EventEnum.UPDATE_GAMETIME]) {
    EventCenter.instance.emit(event);
    clock.tick();
  }
  expect(server.sent(question)).toEqual([{ world_area_id: place }, { world_area_id: place }]);
});

test('a resource point is described also when the server tells its yield first', async () => {
  const { node } = await openView(ViewModule.WORLD_AREA_RES, rowOf(MINE));
  // The reverse of the order used in the other tests. The view must cope with both, because two
  // answers may arrive in either order.
  server.answer(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, { cur_gain_nums: 0 });
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { legion_id: 8, legion_lvl: 1 });
  expect(node.find('bg/info/infoBg_1')!.active).toBe(true);
});

test('the map is loaded anew once a resource point is given up', async () => {
  await openView(ViewModule.WORLD_AREA_RES, rowOf(MINE));
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { world_area_id: MINE, legion_id: OWN_CORPS });
  server.requests.length = 0;
  // A ret of 1 means the point was not given up, so nothing may be loaded; the 0 that follows
  // causes the single request.
  server.answer(Protocol.S_2_C_GIVEUP_WORLD_RES, { ret: 1 });
  expect(server.sent(Protocol.C_2_S_WORLD_DATA)).toHaveLength(0);
  server.answer(Protocol.S_2_C_GIVEUP_WORLD_RES, { ret: 0 });
  expect(server.sent(Protocol.C_2_S_WORLD_DATA)).toHaveLength(1);
});

test('a harvest counts only when the server has made it', async () => {
  join(CropsPositionEnum.LEADER);
  const { node } = await openView(ViewModule.WORLD_AREA_RES, rowOf(MINE));
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { legion_id: OWN_CORPS, legion_lvl: 1 });
  server.answer(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, { cur_gain_nums: 0 });
  const left = () => node.find('bg/info/infoBg_4/rightLabel')!.getComponent(Label)!.text;
  const area_type = WorldObjectType.SILVER;
  const counts = [1, 0].map((ret) => {
    server.answer(Protocol.S_2_C_GAIN_WORLD_RES_BENEFIT, { ret, area_type, gain_benefit: 9 });
    return left();
  });
  // After the refusal all 8 harvests are left, and after the success 7. A count made at the tap
  // would already be wrong in the first entry.
  expect(counts).toEqual(['8/8', '7/8']);
  expect(toasts).toEqual(['征收失败，请稍后再试', expect.stringContaining('银两*9')]);
});

// The first two rows differ in type alone, so silver and farmland must be reckoned differently: 8
// against 7. The last one covers a corps of level 0, which still gets something.
test.each([
  [WorldObjectType.SILVER, 1500, 3, 8],
  [WorldObjectType.FARMLAND, 1500, 3, 7],
  [WorldObjectType.FARMLAND, 1000, 0, 2],
])(
  'a point of type %i and rate %i yields a corps of level %i %i',
  (type, resourceRate, level, gain) => {
    expect(yieldOfPoint({ type, resourceRate }, level)).toBe(gain);
  },
);

test('a development pays, counts and rests; gold is for great lords with a rank', async () => {
  // Each of the first two pairs fails on one side: level 180 is too low even with rank 15, and
  // rank 7 is too low at level 181. Both conditions must hold.
  const great = [
    [180, 15],
    [181, 7],
    [181, 8],
  ].map(([level, vip]) => canDevelop(DEV_STRENGTH.GOLD, level, vip));
  expect(great).toEqual([false, false, true]);

  const info = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [10, 20, 30] };
  const { node } = await openView(ViewModule.WORLD_DEV, info);
  const develop = node.find('panel/btn_develop')!;
  // Without money the tap ends in a toast. The later list of requests has a single entry, which
  // shows that this first tap sent none.
  role.money = 0;
  tap(develop);
  expect(toasts).toHaveLength(1);
  role.money = 1000;
  tap(node.find('panel/btn_direct')!);
  // The third option has index 2, and that is the dev_type expected in the request. The strength
  // was not touched and stays at silver.
  tap(node.find('dev_type/bg/layout')!.children[2]);
  await settle();
  tap(develop);
  expect(server.sent(Protocol.C_2_S_WORLD_INVEST)).toEqual([
    { world_area_id: CHENGDU, dev_type: 2, invest_type: DEV_STRENGTH.SILVER },
  ]);
  const cur_invest_val = [10, 20, 90];
  const answer = { world_area_id: CHENGDU, cool_time: 9, cur_invest_val, prosperity: 120 };
  server.answer(Protocol.S_2_C_INVEST_RES, answer);
  // The answer must reach the role's data as well as the view, and its cool_time of 9 locks the
  // button at once.
  expect(role.world.devValues).toEqual(cur_invest_val);
  expect(develop.getComponent(Button)!.interactable).toBe(false);
});

test('the panel of the own city counts the seconds until its next development', async () => {
  const { node } = await openView(ViewModule.WORLD_AREA_CITY, rowOf(CHENGDU));
  const rest = node.find('bg/cool_down')!;
  const answer = { world_area_id: CHENGDU, cool_time: 9, cur_invest_val: [1, 2, 3], prosperity: 1 };
  server.answer(Protocol.S_2_C_INVEST_RES, answer);
  clock.run(2);
  expect(rest.active).toBe(true);
  // After two of nine seconds either 7 or 8 may be shown, depending on when the label was last
  // redrawn.
  expect(rest.getComponent(Label)!.text).toMatch(/00:00:0[78]$/);
  // Eleven seconds have passed by now, more than the nine of the rest, so the label has to be
  // gone.
  clock.run(9);
  expect(rest.active).toBe(false);
});

test('lords of other countries are nearest in the next city of the same band, or at home', () => {
  const { worldMap } = StaticData.instance;
  const nameOf = (id: number) => worldMap.getWorldName(id);
  // 30 and 31 lead to another city, while 襄阳 finds none and gives back itself.
  const targets = [30, 31, XIANGYANG].map((home) => nameOf(worldMap.getRaidTarget(home)));
  expect(targets).toEqual(['许昌', '柴桑', '襄阳']);
});

test('the next cities are those of the next band that take the player in', () => {
  const { worldMap } = StaticData.instance;
  // Fixes the country, because cities of other countries don't take the player in and would drop
  // out of the lists.
  vi.spyOn(role, 'countryId', 'get').mockReturnValue(COUNTRY_TYPE.SHU);
  const next = (band: number) => worldMap.getNextCityInfosByMaxLevel(band).map(({ name }) => name);
  expect([10, 20, 40].map(next)).toEqual([['梓潼', '长沙'], ['汉中'], ['长安']]);
  // An id without a row gives an empty path and doesn't throw.
  expect([worldMap.getAreaBattlebg(CHENGDU), worldMap.getAreaBattlebg(999)]).toEqual([
    'battle_bg/plain.jpg',
    '',
  ]);
});
