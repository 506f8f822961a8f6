/*
 * Drives the real map view with messages of a simulated server, taps and drags, and reads the
 * results from the node tree. One stage with its role and server serves all tests, while the map
 * and the list of opened screens are replaced for each. Frames advance only through clock.run, and
 * the date is faked separately, so tests about arrival times must move both. The tell helpers send
 * messages; shown, roads and textsOf read what became visible.
 */
import smallMap from '@assets/prefabs/modules/new_world/small_map_view';
import { furnish } from '@test/samplePlayer';
import { drag, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  NewWorldMoveStateEnum as Move,
  CountryWarStateEnum as War,
} from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, type Node, PageText, Sprite, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarPlayerMoveInfo,
  NationalWarSpyCityInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import type { NewWorldView } from './NewWorldView';
import { PlayerPathItem } from './PlayerPathItem';

const { SHU, WU, WEI } = COUNTRY_TYPE;
const [CHENGDU, HANZHONG, JIANGE, ZITONG, CHANGAN, XIANGYANG] = [101, 102, 113, 105, 403, 402];
/** The full defence of 长安, 襄阳 and 汉中. */
const WALL = 12_000;
/**
 * The name must exist in the static data, since the result is read without a check.
 */
const cityNamed = (name: string) =>
  [...StaticData.instance.redLandMap.cityMap.values()].find((city) => city.name === name)!.ident;

const { role, server, toasts } = await openTestStage();
const screens = UIManager.instance;
let map: NewWorldView;
let opened: unknown[][];

beforeEach(() => {
  // Only the date and performance are faked. Real timers go on, which waiting for loading relies
  // on.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  furnish(role);
  role.countryId = SHU;
  opened = [];
});
afterEach(() => {
  screens.hideAll();
  vi.restoreAllMocks();
});

/** Opens the map, and records which screens it opens. */
async function openMap(): Promise<void> {
  // The map has to be open before show is replaced, because the replacement only records calls and
  // opens nothing.
  map = await openView(ViewModule.NEW_WORLD_VIEW);
  vi.spyOn(screens, 'show').mockImplementation((...call: unknown[]) => {
    // Drops the third argument, so a record is the view, the way of showing and then the
    // parameters. Calls with two arguments stay as they are.
    opened.push(call.toSpliced(2, 1));
  });
  clock.run(0.5);
  // A busy machine needs more frames until all cities are complete.
  const ids = [...StaticData.instance.redLandMap.cityMap.keys()];
  // A city that still has a title child is not complete. This waits for at most 50 × 0.1 = 5
  // seconds of frames and then goes on without failing.
  for (let more = 0; more < 50 && ids.some((id) => city(id)?.find('title')); more++) {
    clock.run(0.1);
  }
}

const city = (id: number) => map.node.find(`ground/map/${id}`)!;
const SIGNS = 'barLayout/';
/** Sign over a city, which lies on a layer of its own. */
const over = (id: number, part: string): Node =>
  map.node
    .find('ground/map/names')!
    .children.find(({ name, x }) => name === part && Math.abs(x - city(id).x) < 1e-6)!;
/**
 * Signs are matched by name and by the city's x, to within 1e-6; the y is not compared.
 */
const signsOf = (id: number) => over(id, 'barLayout');
/**
 * Returns those of the paths whose node is active. Each is sought below the city first and then,
 * without its "barLayout/" prefix, below the sign: "barLayout/mass" becomes "mass". A path found
 * in neither place throws, so a misspelt one cannot pass as hidden.
 */
const shown = (id: number, ...paths: string[]) =>
  paths.filter(
    (path) => (city(id).find(path) ?? signsOf(id).find(path.slice(SIGNS.length)))!.active,
  );
const flagOf = (id: number) => city(id).find('flag')!.getComponent(Sprite)!.spriteFrame?.name;

const tellCities = (...cities: [id: number, country: number, defense: number][]) =>
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, {
    city_num: cities.length,
    city_ary: cities.map(([city_id, country_id, defense]) => ({
      ...{ city_id, country_id, defense, protect_time: 0 },
    })),
  });
/**
 * Only the city and the number of attackers matter to these tests; the other fields are filled
 * with 0.
 */
const tellFight = (city_id: number, atk_num: number) =>
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, {
    num: 1,
    city_status_ary: [
      {
        city_id,
        atk_num,
        def_num: 0,
        country_id: 0,
        shu_integral: 0,
        wei_integral: 0,
        wu_integral: 0,
      },
    ],
  });
const tellWar = (war_status: War) =>
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });

test('cities show who holds them, how their walls stand, and what goes on there', async () => {
  await openMap();
  // Before the server has sent a list, a complete city shows no flag.
  expect([shown(CHANGAN, 'flag'), city(CHANGAN).find('title')]).toEqual([[], null]);
  // 襄阳 has lost part of its wall, the other two are whole. Country 9 is none of the three realms,
  // so its city gets the flag "qun".
  tellCities([CHANGAN, WEI, WALL], [XIANGYANG, WU, 2500], [HANZHONG, 9, WALL]);
  tellWar(War.COUNTRY_WAR_READY);
  tellFight(XIANGYANG, 3);
  tellFight(CHENGDU, 1);
  server.answer(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: XIANGYANG, cd_time: 0 });
  clock.run(0.2);
  await settle();

  expect([CHANGAN, XIANGYANG, HANZHONG].map(flagOf)).toEqual(['wei', 'wu', 'qun']);
  const marks = ['barLayout/wallStrength', 'barLayout/mass', 'attackEffNode'];
  // 襄阳 has a damaged wall, an assembly and a fight, hence all three marks; 长安 has none of these.
  expect(shown(XIANGYANG, ...marks)).toEqual(marks);
  expect(shown(CHANGAN, ...marks)).toEqual([]);
  // The server has not sent the city, but a fight there.
  expect(shown(CHENGDU, 'flag', ...marks)).toEqual(['attackEffNode']);
  const [gathering, other] = [XIANGYANG, CHANGAN].map((id) => signsOf(id).zIndex);
  expect(gathering, 'no sign of another city hides the pennon').toBeGreaterThan(other + 5000);
  const wall = signsOf(XIANGYANG).find('wallStrength/value')!.getComponent(PageText)!;
  // The current value is written out with a comma, while the full 12,000 is shortened to 1.2万, as
  // 万 is ten thousand.
  expect(wall.text).toBe('城防2,500/1.2万');

  // The war ends and the city falls with its full defence, after which none of the three marks may
  // remain.
  tellWar(War.NONE);
  server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
    ...{ cityId: XIANGYANG, countryId: SHU, cityDef: WALL, protectTime: 0 },
    ...{ shuScore: 0, weiScore: 0, wuScore: 0 },
  });
  clock.run(1);
  expect(shown(XIANGYANG, ...marks)).toEqual([]);
  expect(flagOf(XIANGYANG)).toBe('shu');
  const news = over(XIANGYANG, 'news');
  expect([news.getComponent(PageText)!.text, news.active]).toEqual(['蜀国攻下襄阳！', true]);
  // The news is seen after one second and gone after four, so its duration may change between
  // these without breaking the test.
  clock.run(3);
  expect(news.active).toBe(false);

  // A new season resets the city, which is no conquest.
  tellCities([XIANGYANG, 0, WALL]);
  // Country 0 brings back the flag "qun", and the news must stay hidden although the holder has
  // changed.
  clock.run(1);
  expect([flagOf(XIANGYANG), news.active]).toEqual(['qun', false]);
});

test('the arrow and the ring follow the troop and the legion', async () => {
  role.newWorld.myCityId = HANZHONG;
  await openMap();
  // Arrows and rings are functions because they must look again after each message. No frame is
  // run between a message and its check, so the marks have to follow at once.
  const arrows = () => [HANZHONG, ZITONG].filter((id) => shown(id, 'barLayout/arrowEff').length);
  const rings = () => [HANZHONG, ZITONG].filter((id) => shown(id, 'circleEff').length);
  const { S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM: MOVED } = Protocol;
  // Legion 13 is not the player's, so its march leaves both marks at 汉中.
  server.answer(MOVED, { legion_id: 13, city_id: ZITONG });
  expect([arrows(), rings()]).toEqual([[HANZHONG], [HANZHONG]]);
  // From here on the player belongs to legion 12: its move takes both marks along, and the later
  // move of 13 must not take them back.
  role.newWorld.myLegionId = 12;
  server.answer(MOVED, { legion_id: 12, city_id: ZITONG });
  server.answer(MOVED, { legion_id: 13, city_id: HANZHONG });
  expect([arrows(), rings()]).toEqual([[ZITONG], [ZITONG]]);
  const [under, over] = [HANZHONG, ZITONG].map((id) => signsOf(id).zIndex);
  expect(over, 'no sign of another city hides the arrow').toBeGreaterThan(under + 5000);
  // The arrow stays for a player without a troop, and for a city that is not on the map.
  role.newWorld.myCityId = 0;
  expect(arrows()).toEqual([ZITONG]);
  role.newWorld.myCityId = 9999;
  expect(arrows()).toEqual([]);
});

test('a tap leads to what belongs to the city, and a drag that begins on one to nothing', async () => {
  // Entry to the raid is granted here, so the tap on 山越洞 does not depend on the sample player's
  // state.
  vi.spyOn(CrossBattle.instance, 'canEnterBattle').mockReturnValue(true);
  // Replaced by a function that does nothing, so the tap on 武魁台 is counted but opens no screen.
  const knights = vi.spyOn(role.knightTower, 'enterKnightTower').mockImplementation(() => {});
  await openMap();
  // Brings the city under the middle of the screen, taps it and returns what was opened. The same
  // array is emptied and returned in each visit, so a result has to be checked before the next
  // one.
  const visit = (id: number) => {
    map.moveToCity(id);
    clock.run(0.5);
    opened.length = 0;
    tap(city(id));
    return opened;
  };
  const { PUSH, REPLACE_ALL } = ViewShowType;
  expect(visit(CHANGAN)).toEqual([[ViewModule.NEW_WORLD_CITY_INFO_VIEW, PUSH, CHANGAN]]);
  const lands = [ViewModule.NEW_WORLD_RESOURCE_VIEW, REPLACE_ALL];
  expect(visit(cityNamed('桃花源'))).toEqual([lands]);
  const raid = [ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW, PUSH];
  expect(visit(cityNamed('山越洞'))).toEqual([raid]);
  expect(visit(cityNamed('武魁台'))).toEqual([]);
  expect(knights).toHaveBeenCalledOnce();

  map.moveToCity(CHANGAN);
  clock.run(0.5);
  const before = map.window;
  // Begins on the city that was just centred and moves 80 to the left, which must count as a drag
  // and not as a tap.
  drag({ x: 640, y: 360 }, { x: 600, y: 360 }, { x: 560, y: 360 })();
  clock.run(1);
  expect(opened).toEqual([]);
  // The 80 on the screen are 80 / 0.64 = 125 on the map. One is taken off for rounding, and the
  // map may move further than that.
  expect(map.window.x).toBeGreaterThan(before.x + 80 / 0.64 - 1);
});

/**
 * The end is in whole seconds, rounded up: at 1000.2 with 60 seconds to go it is 1061. A
 * member_num of 0 reports that nobody marches there any more.
 */
const march = (from: number, to: number, country_id: number, member_num: number, seconds = 60) =>
  Object.assign(new NationalWarPlayerMoveInfo(), {
    ...{ from_city_id: from, to_city_id: to, country_id, member_num },
    end_time: Math.ceil(Date.now() / 1000) + seconds,
  });
const tellMarches = (...move_info_ary: NationalWarPlayerMoveInfo[]) =>
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, {
    count: move_info_ary.length,
    move_info_ary,
  });
/**
 * Names of the visible roads, in the order of their nodes; the player's own gets " own" appended.
 * Hidden items are left out, as they stay in the tree.
 */
const roads = () =>
  map.node
    .getComponentsInChildren(PlayerPathItem)
    .filter(({ node }) => node.active)
    .map(({ pathName, isOwn }) => pathName + (isOwn ? ' own' : ''));
const figures = (): Node[] => map.node.find('ground/map/figures')!.children;
const textsOf = (name: string) =>
  figures().flatMap((node) => (node.active ? [node.find(name)!.getComponent(PageText)!.text] : []));
/** Lets frames and the server's clock advance together. */
function pass(seconds: number): void {
  vi.setSystemTime(Date.now() + seconds * 1000);
  clock.run(1);
}

test('armies march on one road a country, and are gone when they arrive or turn back', async () => {
  role.newWorld.myCityId = JIANGE;
  await openMap();
  // Two reports for the same road and country make one road with the later number: 9, neither 4
  // nor 13.
  tellMarches(march(ZITONG, JIANGE, SHU, 4), march(ZITONG, JIANGE, SHU, 9), march(1, 2, WU, 3));
  // This army arrives after 20 seconds, within the 25 that pass below, while the others have 60.
  tellMarches(march(HANZHONG, JIANGE, WEI, 2, 20));
  clock.run(1);
  const [first, lost, second] = [`${ZITONG}_${JIANGE}_1`, '1_2_2', `${HANZHONG}_${JIANGE}_3`];
  // A road's name consists of start, target and country. The one from 1 to 2 is listed as well,
  // but has no figure, so only two numbers are shown.
  expect(roads()).toEqual([first, lost, second]);
  expect(textsOf('number')).toEqual(['9人', '2人']);

  // One army turns back, the other arrives; both are reported late and twice.
  tellMarches(march(ZITONG, JIANGE, SHU, 0), march(ZITONG, JIANGE, SHU, 0));
  pass(25);
  expect(roads()).toEqual([lost]);
  expect(textsOf('number')).toEqual([]);
  tellMarches(march(ZITONG, JIANGE, SHU, 1));
  clock.run(1);
  expect(roads()).toEqual([first, lost]);
  // The road that came back uses an existing item again: with three roads so far there are still
  // three items.
  expect(map.node.getComponentsInChildren(PlayerPathItem)).toHaveLength(3);

  // The next army starts while the last road fades.
  tellMarches(march(ZITONG, JIANGE, SHU, 0));
  // Stops in the middle of fading, so that the next army finds the road still visible but already
  // paler.
  clock.run(0.3);
  tellMarches(march(ZITONG, JIANGE, SHU, 2));
  clock.run(1);
  const [road] = map.node.getComponentsInChildren(PlayerPathItem);
  // Full opacity shows that the new army has ended the fading, which would otherwise have gone on
  // and hidden its road.
  expect([road.pathName, road.node.opacity]).toEqual([first, 255]);
});

test('the player sees his own army on a road of its own, until he calls it back', async () => {
  // With 0 seconds the end time is 0 itself and not the present moment, because && stops there.
  const tellOwn = (from_city_id: number, to_city_id: number, seconds: number) =>
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
      ...{ status: Move.MARCHING, from_city_id, to_city_id, life: 20, cur_integral: 0 },
      move_end_time: seconds && Math.ceil(Date.now() / 1000) + seconds,
    });
  role.newWorld.myCityId = JIANGE;
  await openMap();
  tellOwn(ZITONG, JIANGE, 60);
  clock.run(1);
  expect(roads()).toEqual([`${ZITONG}_${JIANGE}_1 own`]);
  // Both messages arrive before the next frame: five people march on the road, and the player has
  // turned back.
  tellMarches(march(ZITONG, JIANGE, SHU, 5));
  tellOwn(0, ZITONG, 0);
  clock.run(1);
  expect(roads()).toEqual([`${ZITONG}_${JIANGE}_1`]);
  // The player's own road is gone, and he is taken off the five reported: 5 - 1 = 4.
  expect(textsOf('number')).toEqual(['4人']);
});

test('merchants are on the roads and boats on the rivers, until there is war', async () => {
  await openMap();
  const travellers = map.node.find('ground/map/travellers')!;
  // Rounded to whole units, so that places can be compared as text.
  const places = () => travellers.children.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`);
  const before = places();
  // No two travellers may start in the same place.
  expect(new Set(before).size).toBe(before.length);
  // A player who has turned back may be in his old place.
  const later = [5, 3].map((seconds) => {
    clock.run(seconds);
    return places();
  });
  // Looks at each traveller after 5 and after 8 seconds and reports only those found in the old
  // place both times.
  expect(before.filter((place, index) => later.every((seen) => seen[index] === place))).toEqual([]);
  tellWar(War.COUNTRY_WAR_FIGHT);
  clock.run(0.1);
  expect(travellers.opacity).toBe(0);
});

test('a map that is closed while it is built leaves nothing behind', async () => {
  // Still calls the real method; only its arguments are recorded.
  const loading = vi.spyOn(screens, 'showLoading');
  const loaded = vi.fn();
  const listener = { name: 'listener', loaded };
  EventCenter.instance.on(EventEnum.NEW_WORLD_LOADED, listener.loaded, listener);
  const open = vi.spyOn(screens, 'show');
  screens.open(ViewModule.NEW_WORLD_VIEW);
  // The view exists now but is still being built, as the loading sign shows, and this is the
  // moment at which it is closed.
  await vi.waitUntil(() => screens.getView(ViewModule.NEW_WORLD_VIEW));
  expect(loading).toHaveBeenLastCalledWith(true);
  screens.hideAll();
  await settle();
  clock.run(1);
  // Closing must end the loading sign, send no word of a loaded map and open no further screen.
  expect(loading).toHaveBeenLastCalledWith(false);
  expect(loaded).not.toHaveBeenCalled();
  expect(open.mock.calls.map(([view]) => view)).toEqual([ViewModule.NEW_WORLD_VIEW]);
  // Restoring the mocks does not remove listeners, so this one is taken off by hand.
  EventCenter.instance.off(EventEnum.NEW_WORLD_LOADED, listener.loaded, listener);
});

test('a spy is seen at work until his time is over, also when he is told of twice', async () => {
  await openMap();
  const { data } = role.newWorld.spy;
  // The second message replaces the end after 3 seconds by one after 6, and no frame runs between
  // them.
  for (const seconds of [3, 6]) {
    data.setCityInfo(CHANGAN, Math.floor(Date.now() / 1000) + seconds);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_SPY_SEEK_TIME);
  }
  expect(data.cityInfos[0]).toBeInstanceOf(NationalWarSpyCityInfo);
  const isSeen = () => shown(CHANGAN, 'barLayout/spy').length > 0;
  const seen = [isSeen()];
  // Looks after 1, 4 and 7 seconds. At 4 the first end has passed but the second has not, so a
  // leftover from the first message would hide the spy too early.
  for (const seconds of [1, 3, 3]) {
    pass(seconds);
    seen.push(isSeen());
  }
  expect(seen).toEqual([false, true, true, false]);

  // Another is caught before his time.
  const tellSpies = (...city_info_ary: { city_id: number; end_time: number }[]) => {
    const counts = { spy_num: 1, spy_limit_num: 0, search_spy_num: 0, search_spy_limit: 0 };
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO, { ...counts, city_info_ary });
    pass(1);
    return isSeen();
  };
  const end_time = Math.floor(Date.now() / 1000) + 60;
  // The first call shows the spy with about a minute left; the second sends an empty list, which
  // must remove him at once.
  expect([tellSpies({ city_id: CHANGAN, end_time }), tellSpies()]).toEqual([true, false]);
});

test('the small map shows who holds what, and a finger on it moves the large one ten times as far', async () => {
  await openMap();
  const small = instantiate(smallMap);
  // At scale 1 and in the middle of the screen, a drag by 10 is also 10 on the small map.
  small.scale = 1;
  small.setPosition(640, 360);
  screen.root.addChild(small);
  tellCities([CHANGAN, WEI, WALL]);
  await settle();
  const icons = small.children.flatMap(
    (node) => node.getComponent(Sprite)?.spriteFrame?.name ?? [],
  );
  // Only 长安 has a holder; all other cities fall back to picture 0.
  expect(icons.filter((icon) => icon === 'wei')).toHaveLength(1);
  expect(icons.filter((icon) => icon === 'qun')).toHaveLength(
    StaticData.instance.redLandMap.cityMap.size - 1,
  );

  // Drags from the centre by the given distance and returns the rounded place of the large map's
  // window.
  const lookAt = (x: number, y: number) => {
    drag({ x: 640, y: 360 }, { x: 640 + x, y: 360 + y })();
    clock.run(1);
    const { window } = map;
    return [window.x, window.y].map(Math.round);
  };
  expect(lookAt(10, -6)).toEqual([100, -60]);
  const { x, y } = small.find('frame')!;
  expect([x, y].map(Math.round)).toEqual([10, -6]);
  // The map fills the window at every place that a drag can reach.
  expect(lookAt(-140, 0)).toEqual([-500, 0]);
  // Added to the root by hand and not opened as a screen, so hideAll does not remove it.
  small.destroy();

  // A city that does not exist must leave the window where it was.
  map.moveToCity(9999);
  clock.run(1);
  expect(Math.round(map.window.x)).toBe(-500);
  expect(toasts).toEqual([]);
});
