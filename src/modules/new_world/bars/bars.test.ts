/*
 * Drives the bars of the new world on a test stage, where the test plays the server and moves the
 * time by hand. State is mostly brought in through server answers, so that the events and their
 * listeners are tested along with the drawing. A test opens the menu over one of the screens, taps
 * or lets time pass, and then compares visible nodes, label texts, messages to the player or sent
 * requests. Stage, player and server are shared by all tests, and beforeEach restores what they
 * rely on.
 */
import { confirm, findDeep } from '@test/buttons';
import { openOver } from '@test/openOver';
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Picture, Toggle } from '@/engine';
import { NewWorldView } from '@/modules/new_world/map/NewWorldView';
import { Protocol } from '@/network/protocol/Protocol';
import { INK } from '@/theme';

const {
  NEW_WORLD_VIEW: MAP,
  NEW_WORLD_AREA_VIEW: AREA,
  NEW_WORLD_RESOURCE_VIEW: LANDS,
  NEW_WORLD_MENU_VIEW: MENU,
  NEW_WORLD_HELP_PREVIEW_VIEW: HELP,
} = ViewModule;
/**
 * Home of the player in these tests; the city below is the foreign one he marches to.
 */
const CHENGDU = 101;
const JIANNING = 104;

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // Only the clocks are faked. Real timers go on, so that awaited loading can finish.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  furnish(role);
  Object.assign(role, { countryId: COUNTRY_TYPE.SHU });
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.NEW_WORLD;
  role.newWorld.myCityId = CHENGDU;
  toasts.length = 0;
});

/**
 * Tells the state before the menu opens, so its start already finds it; tellState alone tests the
 * change under an open menu.
 */
function openAt(place: ViewModule, state: State): Promise<Node> {
  tellState(state);
  return openOver(place);
}
const tellState = (war_status: State) =>
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
/**
 * Sets the start of the next war in server seconds, with a season whose end lies far off.
 */
const tellTimes = (war_start_time: number) =>
  server.answer(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, {
    war_start_time,
    season_start_time: 0,
    season_end_time: 2 ** 31,
    season_name: '赤壁东风',
  });
const now = () => Math.floor(KeepAlive.instance.serverUTCTime);
/**
 * Keeps the order of the names asked for; a bar that was never created counts as hidden.
 */
const shown = (bars: Node, ...names: string[]) => names.filter((name) => bars.find(name)?.active);
const textOf = (bars: Node, name: string) => findDeep(bars, name)!.getComponent(Label)!.text;

/** Lets seconds pass, on the server's clock as well. */
function pass(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    // The date moves before the tick, so a countdown that compares with the server's time sees
    // each single second.
    vi.setSystemTime(Date.now() + 1000);
    clock.tick(1);
  }
}

test.each([
  [State.NONE, MAP, ['leftTopBar']],
  [State.COUNTRY_WAR_READY, MAP, ['warLeftTopBar', 'rightMapBar']],
  [State.COUNTRY_WAR_FIGHT, MAP, ['warLeftTopBar', 'rightMapBar', 'report_btn']],
  [State.COUNTRY_WAR_RECUPERATION, MAP, ['leftTopBar']],
  [State.COUNTRY_WAR_FIGHT, AREA, ['leftTopBar']],
  [State.COUNTRY_WAR_READY, LANDS, ['leftTopBar']],
])('in state %i the bars over %s are %j', async (state, place, expected) => {
  const bars = await openAt(place, state);
  const names = ['leftTopBar', 'warLeftTopBar', 'rightMapBar', 'report_btn', 'retreat_btn'];
  expect(shown(bars, ...names)).toEqual(expected);
  const activities = UIManager.instance.getView(ViewModule.RIGHT_TOP_BAR_VIEW);
  // The bar of activities goes with the usual upper bar. It may never have been loaded, which
  // counts as hidden too.
  expect(activities?.node.active ?? false).toBe(expected[0] === 'leftTopBar');
});

test('a war that begins while the eye is shut brings back the upper bars only', async () => {
  const bars = await openOver(MAP);
  const names = ['leftTopBar', 'warLeftTopBar', 'leftBar', 'leftBottomBar', 'rightBottomBar'];
  tap(bars.find('eyeTog')!);
  expect([shown(bars, ...names), CommonConfig.IS_EYE]).toEqual([[], false]);
  tellState(State.COUNTRY_WAR_FIGHT);
  // The status event chooses the upper bars without asking for the eye, while the side and lower
  // bars wait for the next tap.
  expect(shown(bars, ...names)).toEqual(['warLeftTopBar']);
  clock.run(1);
  tap(bars.find('eyeTog')!);
  // Four of the five are back; the usual upper bar stays away because of the war.
  expect([shown(bars, ...names).length, CommonConfig.IS_EYE]).toEqual([4, true]);
});

test('the buff of the own country has a badge while it is above none', async () => {
  const bars = await openAt(MAP, State.COUNTRY_WAR_FIGHT);
  const badge = bars.find('warLeftTopBar/nizhanNode')!;
  const after = (scores: object) => {
    server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, scores);
    clock.run(0.2);
    // Gives false for a hidden badge and otherwise its text, so one comparison covers both.
    return badge.active && textOf(badge, 'lb');
  };
  // The player belongs to Shu, so the 5000 of Wu bring him nothing; only the second answer, with
  // 901 for Shu, does.
  expect(after({ shuScore: 0, wuScore: 5000, weiScore: 0 })).toBe(false);
  expect(after({ shuScore: 901, wuScore: 5000, weiScore: 0 })).toBe('连捷');
});

test('the countdown to a war is red for its last ten minutes, and follows the war', async () => {
  tellTimes(now() + 602);
  const bars = await openOver(MAP);
  const row = bars.find('leftBar/list/slide/layout/item5')!;
  const time = row.find('lb1')!;
  const look = () => [textOf(row, 'lb0'), textOf(row, 'lb1'), time.color === INK.loss];
  // The first time was told before the bars existed; this second one has to reach them through the
  // event.
  tellTimes(now() + 601);
  expect(look()).toEqual(['国战开启', '00:10:01', false]);
  pass(1);
  expect(look()).toEqual(['国战开启', '00:10:00', true]);
  // At 0 the text turns to undecided and the red ends, since it needs time left.
  pass(600);
  expect(look()).toEqual(['国战开启', '待定', false]);
  tellState(State.COUNTRY_WAR_FIGHT);
  // The start has just been reached, so the full length of the war is left.
  expect(look()).toEqual(['国战结束', '11:55:00', false]);
  // The server already tells the next war, the day after tomorrow.
  tellTimes(now() + 2 * 86_400 - 3600);
  // The next war is told as 47 hours away. The running one began 48 hours before that, which is
  // one hour ago, so 11:55 has become 10:55.
  expect(look()).toEqual(['国战结束', '10:55:00', false]);
});

test('the counters know a lord without any land', async () => {
  const bars = await openOver(MAP);
  const values = () => [0, 1, 2].map((row) => textOf(findDeep(bars, `item${row}`)!, 'lb1'));
  // Nothing is known of his lands yet: a zero for the occupations, no waiting time, and a blank
  // for the plunders.
  expect(values()).toEqual(['0/2', '00:00:00', '']);
  role.newWorld.resAttackTime = now() + 3;
  server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, { occupy_num: 1, plunder_num: 3 });
  expect(values()).toEqual(['1/2', '00:00:03', '3/3']);
  // One second more than the three that were left, to see that the countdown stays at zero.
  pass(4);
  expect(values()[1]).toBe('00:00:00');
  // Cleared so that only requests after the change of the game time count; the spy information
  // must be asked for exactly once.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season: 1 });
  clock.tick();
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO)).toHaveLength(1);
});

test.each([
  [MAP, ['areaBtn', 'resourceBtn'], ['mainCityBtn']],
  [AREA, ['resourceBtn'], ['worldBtn']],
  [LANDS, ['areaBtn'], ['worldBtn']],
])('from %s ways lead to %j and to %j', async (place, places, home) => {
  const bars = await openOver(place);
  // The board never offers the screen it stands on, and the lower bar leads home only from the
  // map.
  expect(shown(bars.find('leftBar/board/row')!, 'areaBtn', 'resourceBtn')).toEqual(places);
  expect(shown(bars.find('leftBottomBar')!, 'mainCityBtn', 'worldBtn')).toEqual(home);
});

test('in a war nobody looks after his quarters', async () => {
  const bars = await openAt(MAP, State.COUNTRY_WAR_READY);
  tap(findDeep(bars, 'areaBtn')!);
  // The tap leads to this message, already in the phase before the fighting.
  expect(toasts).toEqual(['国战之中，此事须待鸣金之后']);
});

test('clouds bring whoever has come to the help, and part behind it; the next time there are none', async () => {
  role.newWorld.isFirstEnter = true;
  const clouds = (await openOver(MAP)).find('cloudAni')!;
  // Time for the clouds to close. Their end opens the help, which settle then lets load.
  clock.run(1.5);
  await settle();
  const help = UIManager.instance.getView(HELP)!;
  // The flag falls when the clouds begin to play, long before the help is closed.
  expect([clouds.active, role.newWorld.isFirstEnter]).toEqual([true, false]);
  tap(findDeep(help.node, 'btn_close')!);
  clock.run(1.5);
  expect([clouds.active, UIManager.instance.getView(HELP)]).toEqual([false, null]);
  // The menu has to be closed and opened anew, since only its start asks for the first arrival.
  UIManager.instance.hide(MENU);
  expect((await openOver(MAP)).find('cloudAni')!.active).toBe(false);
});

test('nobody stays in the clouds when there is no help', async () => {
  role.newWorld.isFirstEnter = true;
  const clouds = (await openOver(MAP)).find('cloudAni')!;
  // The help is asked for but never comes, so no closing event can part the clouds; their update
  // has to notice it.
  const open = vi.spyOn(UIManager.instance, 'open').mockReturnValue();
  clock.run(3);
  open.mockRestore();
  expect(clouds.active).toBe(false);
});

test('the pages of the help end at the first and at the last one', async () => {
  const { node } = await openView(HELP);
  const page = () => {
    // The name of the dot that holds the mark is the page index, so dot and picture are checked
    // together.
    const dot = findDeep(node, 'd1434')!.parent!.name;
    return `${dot} ${findDeep(node, 'sp_cur')!.getComponent(Picture)!.path.split('/').at(-1)}`;
  };
  const turn = (button: string) => {
    tap(findDeep(node, button)!);
    clock.run(0.5);
    return page();
  };
  expect(turn('btn_pre')).toBe('0 realm');
  // Five turns from page 0 reach 1, 2, 3, 4 and again 4; the slice keeps the last three.
  expect([1, 2, 3, 4, 5].map(() => turn('btn_next')).slice(2)).toEqual([
    '3 fields',
    '4 glory',
    '4 glory',
  ]);
  expect(turn('btn_pre')).toBe('3 fields');
});

// The troop

test('a troop that fights by itself is called off before its lord turns to anything else', async () => {
  const bars = await openAt(MAP, State.COUNTRY_WAR_FIGHT);
  vi.spyOn(role.legion, 'isInLegion', 'get').mockReturnValue(true);
  const tog = bars.find('warLeftTopBar/tog')!;
  tap(tog);
  // The player is still being asked, so the switch shows the old state until he confirms.
  expect(tog.getComponent(Toggle)!.isChecked).toBe(false);
  await confirm();
  clock.run(0.5);
  expect([role.newWorld.isAutoFight, tog.getComponent(Toggle)!.isChecked]).toEqual([true, true]);
  // It has found no enemy.
  expect(bars.find('warLeftTopBar/whereLb')!.getComponent(Label)!.text).toBe('待命');
  server.requests.length = 0;
  tap(findDeep(bars, 'btnNation')!);
  clock.run(0.5);
  expect([role.newWorld.isAutoFight, tog.getComponent(Toggle)!.isChecked]).toEqual([false, false]);
  const asksForNation = () =>
    server.requests.some(([id]) => id === Number(Protocol.C_2_S_LOAD_MAIN_INFO));
  // The first tap has only ended the fight, and the second one sends the request.
  expect(asksForNation()).toBe(false);
  tap(findDeep(bars, 'btnNation')!);
  expect(asksForNation()).toBe(true);

  // After the war there is nothing to call off.
  tap(tog);
  await confirm();
  // The war ends with the automatic fight still on. It stays on, yet the very first tap now goes
  // through.
  tellState(State.COUNTRY_WAR_RECUPERATION);
  server.requests.length = 0;
  clock.run(0.5);
  tap(findDeep(bars, 'btnNation')!);
  expect([role.newWorld.isAutoFight, asksForNation()]).toEqual([true, true]);
});

test('without a legion no troop fights by itself, and nowhere is a call to follow', async () => {
  // Replaced so that the test sees which city the map is sent to without moving it.
  const moveToCity = vi.spyOn(NewWorldView.prototype, 'moveToCity').mockReturnValue();
  const bars = await openAt(MAP, State.COUNTRY_WAR_FIGHT);
  const tog = bars.find('warLeftTopBar/tog')!;
  tap(tog);
  expect(tog.getComponent(Toggle)!.isChecked).toBe(false);
  // No gathering place is set, so the grey version is the active one, and its tap only brings the
  // second message.
  tap(findDeep(bars.find('warLeftTopBar/cropNode1')!, 'gatherBtn')!);
  expect(toasts).toEqual([
    '单枪匹马，无人接应。加入国战军团后，方可自动战斗',
    '主帅尚未指定集结之地',
  ]);
  // Once the city is known the coloured version takes over and leads there.
  server.answer(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: JIANNING, cd_time: 0 });
  clock.run(0.5);
  tap(findDeep(bars.find('warLeftTopBar/cropNode0')!, 'gatherBtn')!);
  expect(moveToCity).toHaveBeenCalledWith(JIANNING);
});

test('whoever is not at home can be called back', async () => {
  const bars = await openAt(MAP, State.COUNTRY_WAR_FIGHT);
  // Reports a move and returns where the troop is said to be and whether it can be called back.
  // With 0 seconds the end of the move is 0 as well, which means no march.
  const after = (to_city_id: number, seconds = 0) => {
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
      ...{ status: 1, from_city_id: CHENGDU, to_city_id, life: 12, cur_integral: 80 },
      move_end_time: seconds && now() + seconds,
    });
    // The bar redraws deferred, so a moment has to pass before its labels are read.
    clock.run(0.2);
    const [where, city] = ['whereLb', 'cityLb'].map((name) => textOf(bars, name));
    return [where + city, shown(bars, 'retreat_btn').length > 0];
  };
  expect(after(JIANNING, 60)).toEqual(['前往建宁', true]);
  // An end only one second ahead is already shown as a stay, in a foreign city, so the retreat
  // remains possible.
  expect(after(JIANNING, 1), "arrived by the server's clock").toEqual(['所在建宁', true]);
  expect(after(CHENGDU)).toEqual(['所在成都', false]);
  expect(textOf(bars, 'blodddLb')).toBe('12/20');

  // The first call reaches a troop that has just arrived.
  after(JIANNING, 60);
  // The first answer still names the foreign city as the goal, so the call has failed; the second
  // leads home and brings the message of success.
  for (const [from_city_id, to_city_id] of [
    [CHENGDU, JIANNING],
    [0, CHENGDU],
  ]) {
    tap(bars.find('retreat_btn')!);
    await confirm();
    const answer = { status: 1, from_city_id, to_city_id, move_end_time: 0 };
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, answer);
    clock.run(1);
  }
  expect(toasts).toEqual(['鼓声盖过了锣声，大军未曾回头', '大军已掉头回营']);
});

test('the way to the other world is right, also when the server tells late where he is', async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(210);
  // Overrides the new world set before each test, so that the late answer below really changes
  // something.
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.OLD_WORLD;
  const bars = await openAt(AREA, State.NONE);
  const ways = () => shown(bars.find('leftTopBar')!, 'new_btn', 'old_btn');
  expect(ways()).toEqual(['new_btn']);
  const cross_index = NEW_WORLD_PALYER_STATUS.NEW_WORLD;
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, { cross_index, cd_time: 0 });
  expect(ways()).toEqual(['old_btn']);
});

// Countdown to the fight

test('each war is announced once, ten minutes ahead, to those who can go there', async () => {
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(210);
  const war = now() + 602;
  tellTimes(war);
  const band = findDeep(await openOver(AREA), 'war_tips')!.find('country_war_bg')!;
  const isSeenAfter = (seconds: number) => {
    pass(seconds);
    return band.active;
  };
  // The war is 602 seconds away at first, 599 after three more, which shows the band, and 20
  // seconds later the band is gone.
  expect([isSeenAfter(0), isSeenAfter(3), isSeenAfter(20)]).toEqual([false, true, false]);
  // The server's clock has been set back, and the same war is announced again.
  vi.setSystemTime(Date.now() - 60_000);
  tellTimes(war);
  // Set back by 60 the war is 639 seconds away, and 589 after the wait. That is within the ten
  // minutes, but this war has had its announcement.
  expect(isSeenAfter(50)).toBe(false);
  tellTimes(now() + 605);
  // A new start time makes it another war, announced at 599 seconds.
  expect(isSeenAfter(6)).toBe(true);
  expect(band.find('lb_country_war_tips')!.x).toBeGreaterThan(600);
  pass(20);
  // One level below the 210 used so far, and the next war passes without a band.
  level.mockReturnValue(209);
  tellTimes(now() + 605);
  expect(isSeenAfter(6)).toBe(false);
});
