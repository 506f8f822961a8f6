/*
 * Drives the role's new world model by messages alone: GameServer answers as the server would, and
 * the tests read back what was sent to it, which views were shown and which toasts appeared. The
 * tell… helpers wrap the messages that recur, with defaults which a test overrides. Role, server,
 * toasts and views are shared variables that are set up afresh before each test, so a test starts
 * from a running season with the war still ahead. Time moves by hand, through the engine's clock
 * and the system time, and orders or events that wait for a frame come out after such a step.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { tellAside } from '@/core/common/tellAside';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  NewWorldMoveStateEnum as Move,
  NewWorldAutoFightEnum,
  CountryWarStateEnum as War,
} from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS as World } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarBattleHistory,
  NationalWarBattlePlayer,
  NationalWarCitySpyInfo,
  Protocol_S2C_NewWorldEnter,
  Protocol_S2C_NewWorldPersonalResource,
  Protocol_S2C_NewWorldPlayerMoveStatus,
} from '@/network/protocol/ProtocolNewWorld';
import {
  NationalWarReport,
  Protocol_S2C_NewWorldWarCountryReportInfo,
} from '@/network/protocol/ProtocolNewWorldWar';
import { fillStaticData } from '@/static_data/fillStaticData';
import { getText } from '@/utils/getText';

// Vitest lifts this call above the imports, so reportFight gets the mock as well. Its chat lines
// still take their real way.
vi.mock(import('@/core/common/tellAside'), () => ({ tellAside: vi.fn() }));

// The road from 梓潼 to 汉中 leads through 剑阁; 长安, behind it, belongs to nobody.
const [ZITONG, JIANGE, HANZHONG, CHANGAN] = [105, 113, 102, 403];
const { SHU, WEI } = COUNTRY_TYPE;
const LEGION = 12;
const { C_2_S_NEWWORLD_MOVE_TO_CITY: MOVE, C_2_S_NEWWORLD_ENTER: ENTER } = Protocol;

/**
 * Taken once when the module loads. The tests work on this same object, which is why resetVars has
 * to run between them.
 */
const { role } = Account.get();
let server: GameServer;
let toasts: string[];
let shown: ViewModule[];
let open: Set<ViewModule>;
/** Answer of the player to every question. */
let isWilling: boolean;

/**
 * Whole seconds, so that two calls within one second give equal values and an end time can be
 * compared exactly.
 */
const now = () => Math.floor(KeepAlive.instance.serverUTCTime);

// The static data is needed for city names, roads and texts. With UpdateManager as a component on
// the root, no test has to call its update itself.
beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
// The order counts: the clock runs out while the old server and the old lists are still in place,
// and they are replaced afterwards. The other way round, late requests of one test would be
// counted in the next.
beforeEach(() => {
  // Requests of the last test run out unheard.
  clock.run(6);
  // Comes after the run of the clock, so that lines told during it are dropped too.
  vi.mocked(tellAside).mockClear();
  server = new GameServer();
  role.resetVars();
  [toasts, shown, open, isWilling] = [[], [], new Set(), true];
  const screens = UIManager.instance;
  vi.spyOn(screens, 'showHyperText').mockImplementation((text) => void toasts.push(String(text)));
  vi.spyOn(screens, 'ShowLanternTxt').mockImplementation(() => {});
  // A view counts as open once a test has put it into the set. The empty object tells that it is
  // there and offers nothing else.
  vi.spyOn(screens, 'getView').mockImplementation((view) =>
    open.has(view) ? ({} as never) : null,
  );
  vi.spyOn(screens, 'show').mockImplementation((...[view]) => {
    shown.push(view);
  });
  // Answers within the call itself, with success or fail according to isWilling. The callbacks run
  // for other views as well, while a message box is kept out of the list of shown views. The
  // options must be an object, since taking members from undefined throws.
  vi.spyOn(screens, 'open').mockImplementation((view, ...[option]: unknown[]) => {
    if (view !== ViewModule.MESSAGE_BOX_VIEW) {
      shown.push(view);
    }
    const { success, fail } = option as { success?(): void; fail?(): void };
    (isWilling ? success : fail)?.();
  });
  role.countryId = SHU;
  // 210 is high enough to enter; the first case below is refused with 209.
  vi.spyOn(role, 'level', 'get').mockReturnValue(210);
  // Has to follow the new server and resetVars, or the season would be told to the last server or
  // wiped from the role again.
  tellTimes({});
});

/**
 * The given times are spread last and so replace the defaults: a season that began 100 seconds
 * ago, and a war 1000 seconds away.
 */
const tellTimes = (times: object) =>
  server.answer(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, {
    season_start_time: now() - 100,
    season_end_time: now() + 100_000,
    war_start_time: now() + 1000,
    ...times,
  });
const tellWar = (war_status: War) =>
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
/**
 * Cities come as short tuples: [JIANGE, WEI, 80] is sent as city 113 of WEI with defense 80 and
 * protect_time 0.
 */
const tellCities = (
  ...cities: [id: number, country: number, defense?: number, protect?: number][]
) =>
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, {
    city_ary: cities.map(([city_id, country_id, defense = 0, protect_time = 0]) => ({
      ...{ city_id, country_id, defense, protect_time },
    })),
  });
/**
 * The protocol class fills the fields no test cares for. Status 3 lets the player in, whereas 4
 * leaves him in the old world.
 */
const tellEntry = (values: object = {}) =>
  server.answer(Protocol.S_2_C_NEWWORLD_ENTER, {
    ...new Protocol_S2C_NewWorldEnter(),
    ...{ enter_status: 3, legion_id: LEGION, city_id: ZITONG, ...values },
  });
/**
 * By default the troop stands in the given city with 20 lives. A march needs status and
 * move_end_time on top.
 */
const tellMove = (to_city_id: number, values: object = {}) =>
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
    ...new Protocol_S2C_NewWorldPlayerMoveStatus(),
    ...{ status: Move.IN_CITY, from_city_id: ZITONG, to_city_id, life: 20, ...values },
  });

describe('The way there', () => {
  // The position is left out, because it decides the outcome: the leader is refused, an ordinary
  // member is asked to leave first.
  const corps = { cropsState: CropsStateEnum.CROPS, cropsMemberIdAry: [1, 2] };

  // Each row holds a name, the key of the expected refusal and the steps that cause it. Three rows
  // also put the end of the season into the past, so they prove that level and rest are checked
  // before the season.
  test.each<[string, string, () => void]>([
    [
      'a young lord',
      'newworld.tip.43',
      () => {
        vi.spyOn(role, 'level', 'get').mockReturnValue(209);
        tellTimes({ season_end_time: 0 });
      },
    ],
    [
      'one who has just come home',
      'newworld.tip.45',
      () => {
        const cd_time = now() + 90;
        server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, { cross_index: 0, cd_time });
        tellTimes({ season_end_time: 0 });
      },
    ],
    [
      'one who reads of the seconds left',
      'newworld.tip.45',
      () => {
        // The same rest as in the row above, sent as a span: 90 lies far below half of the present
        // time, so momentOf turns it into now + 90.
        server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, { cross_index: 0, cd_time: 90 });
        tellTimes({ season_end_time: 0 });
      },
    ],
    ['everyone after the season', 'newworld.tip.25', () => tellTimes({ season_end_time: now() })],
    ['everyone before a war', 'newworld.tip.44', () => tellWar(War.COUNTRY_WAR_READY)],
    [
      'the leader of a corps',
      'dialog.cg.error2',
      () => Object.assign(role.crops, corps, { positionId: CropsPositionEnum.LEADER }),
    ],
  ])('is closed to %s', (_, refusal, arrange) => {
    arrange();
    role.newWorld.enterNewWorld();
    // One toast exactly, even where two reasons hold. The text may stand within a longer line.
    expect(toasts).toEqual([expect.stringContaining(getText(refusal))]);
    expect(server.sent(ENTER)).toEqual([]);
  });

  test('begins with a question, and ends on the map', () => {
    // The question is answered with fail, and nothing may reach the server. The same call with a
    // willing player sends one request.
    isWilling = false;
    role.newWorld.enterNewWorld();
    expect(server.sent(ENTER)).toHaveLength(0);
    isWilling = true;
    role.newWorld.enterNewWorld();
    expect(server.sent(ENTER)).toHaveLength(1);

    // Status 4 must change neither the world nor the view; the status 3 after it does both.
    tellEntry({ enter_status: 4 });
    expect([role.newWorld.isInOldWorld, shown]).toEqual([true, []]);
    tellEntry();
    expect(shown).toEqual([ViewModule.PRELOADING_UI, ViewModule.NEW_WORLD_VIEW]);
    expect(role.newWorld).toMatchObject({ playerStatus: World.NEW_WORLD, myCityId: ZITONG });
    expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST)).toHaveLength(1);
    expect(server.sent(MOVE)).toHaveLength(0);
  });

  test('leads out of the corps; who is not let go stays where he is', () => {
    Object.assign(role.crops, corps, { positionId: CropsPositionEnum.PU_TONG });
    role.newWorld.enterNewWorld();
    // Leaving the corps comes first. The request to enter has to wait for the answer to it.
    expect(server.sent(Protocol.C_2_S_EXIT_CROPS)).toHaveLength(1);
    // Result 1 refuses and ends the wish to enter. The 0 that follows therefore takes him out of
    // the corps without sending him on.
    server.answer(Protocol.S_2_C_EXIT_CROPS, { result: 1 });
    server.answer(Protocol.S_2_C_EXIT_CROPS, { result: 0 });
    expect(server.sent(ENTER)).toHaveLength(0);

    role.newWorld.enterNewWorld();
    // Puts him back into a corps, so that this second wish waits for an answer once more. Of the
    // two requests counted below, one went out at once and one after result 0.
    role.crops.cropsState = CropsStateEnum.CROPS;
    role.newWorld.enterNewWorld();
    server.answer(Protocol.S_2_C_EXIT_CROPS, { result: 0 });
    expect(server.sent(ENTER)).toHaveLength(2);
  });
});

describe('The way back', () => {
  const tellLand = (values: object) =>
    server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, {
      ...new Protocol_S2C_NewWorldPersonalResource(),
      ...values,
    });

  // Three reasons hold from the start, and one is removed after each try. Each toast thus shows
  // the first reason left, which proves the order of the checks.
  test('is closed by a legion, a land and a spy, in this order', () => {
    tellEntry();
    tellLand({ index: 1, ident: 3, end_time: now() + 100 });
    role.newWorld.spy.data.setCityInfo(CHANGAN, now() + 100);
    const refusals = ['bug.other70', 'newWorld.redland.notice_11', 'newWorld.redland.notice_12'];
    role.newWorld.returnToOldWorld();
    // A legion whose id equals that of the player's country does not hold him back, unlike legion
    // 12 from the entry.
    role.newWorld.myLegionId = SHU;
    role.newWorld.returnToOldWorld();
    // The end of a land's time stays as first sent, but not beyond its loss.
    tellLand({ index: 1, ident: 3, end_time: now() + 200 });
    expect(role.newWorld.personalRes?.end_time).toBe(now() + 100);
    // Index 0 means the land is lost, although the end time sent with it still lies ahead.
    tellLand({ index: 0, ident: 0, end_time: now() + 100 });
    role.newWorld.returnToOldWorld();
    expect(toasts).toEqual(refusals.map((key) => getText(key)));

    // A spy whose time ends at this very moment is no longer away, so the return is requested at
    // last.
    role.newWorld.spy.data.setCityInfo(CHANGAN, now());
    role.newWorld.returnToOldWorld();
    expect(server.sent(Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD)).toHaveLength(1);
    server.answer(Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD, { result: 0, cd_time: now() + 60 });
    expect(shown.at(-1)).toBe(ViewModule.WORLD_MAP_VIEW);
    // The cd_time of the answer starts the rest of 60 seconds, which closes the way in again.
    expect(role.newWorld.canEnterNewWorld(false)).toBe(false);
  });

  test('is also taken by whom the server puts out, unless he is elsewhere', () => {
    const putOut = () => {
      tellEntry();
      // Drops the views shown by the entry, so that what remains comes from being put out.
      shown.length = 0;
      server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, { cross_index: 0, cd_time: 0 });
      return shown;
    };
    expect(putOut()).toEqual([]);
    open.add(ViewModule.NEW_WORLD_VIEW);
    expect(putOut()).toEqual([ViewModule.WORLD_MAP_VIEW]);
    // splice empties the list while reading it; the last check of this test needs it empty.
    expect(toasts.splice(0)).toEqual([getText('newWorld.return.unasked')]);

    // His new state may also come before the answer to his own wish.
    tellEntry();
    // Lifts the refusal because of the legion, so that his own wish does reach the server.
    role.newWorld.myLegionId = SHU;
    role.newWorld.returnToOldWorld();
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, { cross_index: 0, cd_time: 0 });
    server.answer(Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD, { result: 0, cd_time: 0 });
    // He asked for it himself, so the map opens without the toast for an unasked return, whichever
    // message comes first.
    expect([shown.at(-1), toasts]).toEqual([ViewModule.WORLD_MAP_VIEW, []]);
  });
});

test('a war of which the server knows nothing has no report', () => {
  tellEntry();
  shown.length = 0;
  const report = new Protocol_S2C_NewWorldWarCountryReportInfo();
  report.battle_report_ary = [new NationalWarReport()];
  server.answer(Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, report);
  expect([shown, toasts]).toEqual([[], [getText('newWorld.war.noReport')]]);
});

describe('The map', () => {
  // Returns the live list of payloads, which goes on filling after the call. Listening has to
  // begin before the messages whose events are to be counted.
  const heard = (event: EventEnum) => {
    const listener = { name: 'Listener', calls: [] as unknown[] };
    const listen = (payload: unknown) => void listener.calls.push(payload);
    EventCenter.instance.on(event, listen, listener);
    return listener.calls;
  };

  test('tells of a thousand messages once a frame, and knows what they have told', () => {
    tellCities([ZITONG, SHU, 500], [CHANGAN, 0, 300]);
    // Lets the events of the city list pass before anybody listens, or they would be counted
    // below.
    clock.tick();
    const [walls, fights, taken] = [
      heard(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH),
      heard(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS),
      heard(EventEnum.NEW_WORLD_ATTACK_SUC),
    ];
    // 300 rounds of two messages each within a single frame, with the wall falling from 299 to 0.
    for (let def_val = 299; def_val >= 0; def_val--) {
      const city_def_ary = [{ city_id: CHANGAN, def_val }];
      server.answer(Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, { city_def_ary });
      server.answer(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, { city_status_ary: [] });
    }
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
      ...{ cityId: CHANGAN, countryId: SHU, cityDef: 40, protectTime: now() + 60 },
      ...{ shuScore: 0, wuScore: 0, weiScore: 0 },
    });
    // The data changes at once, while the events still wait for the frame. Whoever asks in between
    // already gets the new owner.
    expect(role.newWorld.getCityInfo(CHANGAN)).toMatchObject({ countryId: SHU, curDefend: 40 });
    expect([walls, fights, taken]).toEqual([[], [], []]);
    clock.tick();
    // The 300 values for this city shrink to the last one, 0. The 40 from the conquest is in the
    // city's data but not in this event.
    const city_def_ary = [{ city_id: CHANGAN, def_val: 0 }];
    expect(walls).toEqual([{ num: 1, city_def_ary }]);
    expect([fights.length, taken.length]).toEqual([1, 1]);
    // A second frame must stay silent, which shows that the gathered news is cleared once told.
    clock.tick();
    expect(walls).toHaveLength(1);
  });

  test('has each army once, also the own one, and none that has arrived', () => {
    const changes = heard(EventEnum.NEW_WORLD_MARCHES);
    // The road and the country are the same in each message, so member_num is what tells one
    // report from the next.
    const tellMarch = (member_num: number, end_time: number) => {
      const ends = { from_city_id: ZITONG, to_city_id: JIANGE, country_id: SHU };
      const move_info_ary = [{ ...ends, member_num, end_time }];
      server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, { move_info_ary });
    };
    const { marches } = role.newWorld;
    tellMove(JIANGE, { status: Move.MARCHING, move_end_time: now() + 10 });
    tellMarch(3, now() + 10);
    tellMarch(4, now() + 10);
    clock.tick();
    // Three messages on the same road with the same end make one army, and one event. The last
    // report wins, hence 4 members.
    expect(changes).toEqual([[marches.own]]);
    expect(marches.all).toHaveLength(1);
    expect(marches.own?.info.member_num).toBe(4);

    // The player's troop leaves the road, yet the army stays, with 3 members instead of 4.
    tellMove(0, { from_city_id: 0 });
    expect(marches.all[0].info.member_num).toBe(3);
    // The arrival was 10 seconds ahead, so after 11 the army is gone without any message or frame.
    vi.setSystemTime(Date.now() + 11_000);
    expect(marches.all).toEqual([]);
    tellMarch(4, now() - 1);
    expect(marches.all).toEqual([]);
  });

  test('announces what a country has gained or lost, once', () => {
    const tellScores = (shuScore: number) => ({ shuScore, wuScore: 0, weiScore: 0 });
    const chat = vi.spyOn(role.chatMgr, 'appendMsg');
    // The first scores are a starting point: they set the buff but write nothing to the chat.
    server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, tellScores(900));
    expect([role.newWorld.battleShuBuff, chat.mock.calls.length]).toEqual([1, 0]);
    // Each row gives the score, the buff it leads to and the chat lines so far. 900 still means
    // buff 1 and 901 means 2; the same score again adds no line, and the fall to 0 adds the
    // second.
    for (const [score, buff, lines] of [
      [900, 1, 0],
      [901, 2, 1],
      [901, 2, 1],
      [0, 0, 2],
    ]) {
      server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, { cityId: 1, ...tellScores(score) });
      expect([role.newWorld.battleShuBuff, chat.mock.calls.length]).toEqual([buff, lines]);
    }
  });
});

test('spies are sent and sought as often as the day allows, and come home with news', () => {
  const { spy } = role.newWorld;
  const tellCounts = (...cities: number[]) =>
    server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO, {
      ...{ spy_num: 4, spy_limit_num: 0, search_spy_num: 7, search_spy_limit: 1 },
      city_info_ary: cities.map((city_id) => ({ city_id, end_time: now() + 60 })),
    });
  tellEntry();
  // With 4 spies sent one is left, and with 7 searches made none. The search below is therefore
  // refused and the first spy goes out.
  tellCounts();
  expect(spy.data).toMatchObject({ leftSpyNum: 1, leftSeekNum: 0 });
  spy.search(ZITONG);
  spy.send(CHANGAN);
  // The answer raises the count to 5, which uses up the last spy. The next one, to HANZHONG, gets
  // a toast and no request.
  server.answer(Protocol.S_2_C_NEWWORLD_SPY_INFO, { city_id: CHANGAN, result: 0, spy_num: 5 });
  spy.send(HANZHONG);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_SPY)).toEqual([
    { from_city_id: ZITONG, to_city_id: CHANGAN },
  ]);
  expect(spy.data.isSpying()).toBe(true);

  // Resets the count to 4, so a spy would be left. What refuses the second one to CHANGAN is the
  // spy already there.
  tellCounts(CHANGAN);
  spy.send(CHANGAN);
  // 1 + 2 + 4 people make the 7 in the news that the spy brings home.
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
    ...{ city_id: CHANGAN, shu_num: 1, wu_num: 2, wei_num: 4 },
  });
  // CHANGAN is missing from this list, and that is how the return of its spy is noticed.
  tellCounts();
  expect(spy.data.isSpying()).toBe(false);
  expect(toasts).toEqual([
    getText('newWorld.spy.seek.out'),
    getText('newWorld.spy.sent', '长安'),
    getText('newWorld.spy.out'),
    getText('newWorld.spy.there', '长安'),
    getText('newWorld.spy.back', '长安', 7),
  ]);

  // A refused search does not count.
  const { C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO: ASK_FOR_COUNTS } = Protocol;
  // Forgets the earlier requests, so that the 1 below counts what the refused search has caused.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_NEWWORLD_SPY_RESULT, { success: 0, city_id: ZITONG });
  expect([spy.data.seekNum, server.sent(ASK_FOR_COUNTS).length]).toEqual([7, 1]);

  // Each list starts anew, even after an incomplete one.
  const tellFound = (index: number) =>
    server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, {
      spy_info_ary: [Object.assign(new NationalWarCitySpyInfo(), { index })],
    });
  // This list never gets its end, and look discards it. 2 and 3 come as two parts of one list and
  // are joined.
  tellFound(1);
  spy.look(ZITONG);
  tellFound(2);
  tellFound(3);
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END, { search: 0, find_spy_time: 0 });
  expect(spy.found.map(({ index }) => index)).toEqual([2, 3]);
});

describe('In the war', () => {
  // A won fight by default: one life less than the 20 of tellMove, and 5 points. A test overrides
  // what it needs.
  const fight = (values: object = {}) => ({
    ...{
      result: 0,
      life: 19,
      cur_integral: 5,
      history: [{ ...new NationalWarBattleHistory(), name: '甘兴霸', city_id: JIANGE, is_win: 1 }],
      ...values,
    },
  });
  // Without indices just the end of the list is sent, which says that the city has no enemies.
  const tellEnemies = (...indices: number[]) => {
    const battle_player_ary = indices.map((index) => ({ ...new NationalWarBattlePlayer(), index }));
    if (indices.length) {
      server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, { battle_player_ary });
    }
    server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, {
      city_id: role.newWorld.curCityId,
    });
  };
  const lastMove = () => server.sent(MOVE).at(-1);
  /** Lets the troop arrive at its last target, after ten seconds. */
  const march = (): number => {
    // The target is read from the last order, so one must have been sent before; without it this
    // line throws.
    const { to_city_id } = lastMove() as { to_city_id: number };
    const from_city_id = role.newWorld.curCityId;
    tellMove(to_city_id, { from_city_id, status: Move.MARCHING, move_end_time: now() + 10 });
    clock.run(5);
    // The arrival was announced for ten seconds later by the server's time, so the system time is
    // moved along before the troop is reported as arrived.
    vi.setSystemTime(Date.now() + 10_000);
    tellMove(to_city_id, { from_city_id, move_end_time: now() });
    clock.run(1);
    return to_city_id;
  };

  // The player is in the new world, the war is on and his troop stands in ZITONG. The requests are
  // cleared last, so that the tests count their own alone.
  beforeEach(() => {
    tellEntry();
    tellWar(War.COUNTRY_WAR_FIGHT);
    tellMove(ZITONG, { from_city_id: 0 });
    open.add(ViewModule.NEW_WORLD_VIEW);
    server.requests.length = 0;
  });

  test('a troop is sent from city to city, once to each, whatever the player looks at', () => {
    role.newWorld.moveToCity(HANZHONG);
    role.newWorld.moveToCity(HANZHONG);
    clock.run(3);
    // The target is HANZHONG, but the order names JIANGE, the next city on the road. Asking twice
    // does not send it twice.
    expect(server.sent(MOVE)).toEqual([{ to_city_id: JIANGE }]);
    // News of a fight can cross the order.
    tellMove(ZITONG, { life: 19 });
    // The player has closed the map, and the troop must still get its second order.
    open.clear();
    // The calls run from left to right: the first arrival in JIANGE brings the order for HANZHONG,
    // which the second march reads.
    expect([march(), march()]).toEqual([JIANGE, HANZHONG]);
    expect(vi.mocked(tellAside).mock.calls).toEqual([['大军已抵汉中']]);
    // Nothing follows after the arrival. The team is not refreshed either, as automatic fighting
    // is off.
    clock.run(10);
    expect(server.sent(MOVE)).toHaveLength(2);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(0);
  });

  test('the player hears why his troop stays', () => {
    // The troop already stands in ZITONG, so there is no path and no request.
    role.newWorld.moveToCity(ZITONG);
    role.newWorld.moveToCity(JIANGE);
    clock.run(1);
    // The server repeats the state from before the order, with 20 lives as before, and this is
    // taken as a refusal.
    tellMove(ZITONG);
    clock.run(2);
    tellMove(JIANGE, { status: Move.MARCHING, move_end_time: now() + 5 });
    // A new target during a march is turned down with a toast, so the one order sent remains that
    // for JIANGE.
    role.newWorld.moveToCity(HANZHONG);
    clock.run(10);
    const stays = ['newWorld.march.refused', 'newworld.countrywar.info8'].map((key) =>
      getText(key),
    );
    expect(toasts).toEqual(['找不到移动路径', ...stays]);
    expect(server.sent(MOVE)).toHaveLength(1);
  });

  test('each war begins at home, wherever the last one has led', () => {
    role.newWorld.moveToCity(HANZHONG);
    clock.run(1);
    tellMove(JIANGE, { status: Move.MARCHING, move_end_time: now() + 10 });
    // Ends the war in the middle of a journey. Neither JIANGE nor HANZHONG may be ordered in the
    // next one.
    tellWar(War.COUNTRY_WAR_RECUPERATION);
    tellWar(War.COUNTRY_WAR_FIGHT);
    server.requests.length = 0;
    // The server has not placed the troop yet, and does not take it in at once.
    tellMove(ZITONG, { status: 0 });
    tellMove(ZITONG, { status: 0 });
    // Now the troop has its place. Over all three messages a single order goes out, and it leads
    // home.
    tellMove(ZITONG);
    clock.run(20);
    expect(server.sent(MOVE)).toEqual([{ to_city_id: ZITONG }]);
  });

  test('after a lost link the troop goes on from where the server has it', () => {
    role.newWorld.moveToCity(HANZHONG);
    clock.run(1);
    const link = vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValue(false);
    clock.run(1);
    link.mockReturnValue(true);
    // The link is back, but where the troop stands is not known yet, so the order must not be
    // repeated.
    clock.run(3);
    expect(server.sent(MOVE)).toHaveLength(1);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS)).toHaveLength(1);
    // The server has the troop in JIANGE, so the journey resumes with the second leg and not with
    // the first.
    tellMove(JIANGE);
    clock.run(1);
    expect(lastMove()).toEqual({ to_city_id: HANZHONG });
  });

  test('a troop that fights by itself finds a city, its people and its wall, and goes on', () => {
    const { newWorld } = role;
    // HANZHONG is protected for a long time, which leaves JIANGE, with a wall of 80, as the
    // target.
    tellCities([ZITONG, SHU], [JIANGE, WEI, 80], [HANZHONG, WEI, 0, now() + 9999]);
    newWorld.autoFight(true, NewWorldAutoFightEnum.NEW_WORLD);
    clock.run(1);
    expect(march()).toBe(JIANGE);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(1);
    // The enemy's index has to come back unchanged in the attack.
    tellEnemies(7);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM)).toEqual([{ battle_index: 7 }]);
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, fight());
    expect(newWorld).toMatchObject({ curlife: 19, curIntegral: 5 });
    expect(tellAside).toHaveBeenLastCalledWith('剑阁一战，击败甘兴霸', true);
    expect(toasts, 'nothing lies over what he looks at').toEqual([]);

    // Time must pass between two actions of the troop. The list that then comes back empty turns
    // it against the wall.
    clock.run(6);
    tellEnemies();
    expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_WALL)).toHaveLength(1);
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_WALL, fight({ result: -1, city_id: JIANGE }));

    // The city is conquered; its new owners do not attack their own wall.
    tellCities([JIANGE, SHU, 80], [HANZHONG, WEI, 80]);
    clock.run(6);
    tellEnemies();
    expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_WALL)).toHaveLength(1);
    clock.run(6);
    expect(lastMove()).toEqual({ to_city_id: HANZHONG });
  });

  test('own cities are helped where fewer than six defend against ten', () => {
    const tellPlayers = (shu_num: number) =>
      server.answer(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
        ...{ city_id: JIANGE, country_id: SHU, shu_num, wu_num: 2, wei_num: 3 },
      });
    // 3 defenders against 2 + 3 attackers are exactly six against ten, so no help is sent.
    tellPlayers(3);
    role.newWorld.autoFight(true, NewWorldAutoFightEnum.NEW_WORLD);
    clock.run(1);
    expect(server.sent(MOVE)).toHaveLength(0);
    // 2 against 5 are four against ten, below the limit, and the troop sets out.
    tellPlayers(2);
    role.newWorld.autoFight(true, NewWorldAutoFightEnum.NEW_WORLD);
    clock.run(1);
    expect(server.sent(MOVE)).toEqual([{ to_city_id: JIANGE }]);
  });

  test('a troop without lives rests, and the end of the war asks for its result', () => {
    role.newWorld.autoFight(true, NewWorldAutoFightEnum.NEW_WORLD_COUNTRY_WAR);
    // With no lives left the troop does not even ask for enemies, though automatic fighting is on.
    tellMove(ZITONG, { life: 0 });
    clock.run(12);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(0);
    tellWar(War.COUNTRY_WAR_RECUPERATION);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO)).toHaveLength(1);
    // The lives are back, but the war is over, so the troop stays at rest.
    tellMove(ZITONG, { life: 20 });
    clock.run(12);
    expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(0);
  });
});
