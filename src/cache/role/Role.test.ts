import './roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../../practice/tables';

let server: GameServer;
let events: string[];
/**
 * This reference stays good for the whole run, because resetVars fills the same object again
 * instead of making another one.
 */
const { role } = Account.get();

beforeAll(() => {
  screen.root.addComponent(UpdateManager);
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
});

// Old spies have to go first, since restoring them later would also remove the new ones. The role
// is reset before emit is replaced, so whatever the reset emits is not in the list that a test
// reads.
beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
  server = new GameServer();
  role.resetVars();
  events = [];
  vi.spyOn(EventCenter.instance, 'emit').mockImplementation((event) => {
    events.push(event);
  });
});

/**
 * One building is enough here, because the player's level is read from the main city alone.
 */
function setCityLevel(cur_level: number): void {
  const build_list = [{ id: BuildEnum.MAIN_CITY, build_type: BuildEnum.MAIN_CITY, cur_level }];
  server.answer(Protocol.S_2_C_CITY_INFOS, { build_list });
}

describe('the main city', () => {
  test('knows its buildings, those that follow the main hall too', () => {
    // The arena opens at level 10, so the city starts at 9. The coin store then follows the hall
    // with 9, while the mint has level 0 and the arena has no id, which is told as -1.
    setCityLevel(CommonConfig.ARENA_OPEN_LEVEL - 1);
    const { mainCity } = role;
    const levels = () =>
      [BuildEnum.COIN_STORE, BuildEnum.MINT].map((id) => mainCity.getBuildLevelById(id));
    expect([role.level, levels()]).toEqual([9, [9, 0]]);
    expect(mainCity.getBuildIdByBuildType(BuildEnum.ARENA)).toBe(-1);
    events = [];
    const build_id = BuildEnum.MAIN_CITY;
    // A refused upgrade names level 30, yet the level stays 9 and only BUILD_LEVEL_UP goes out.
    // The accepted one sets 10, adds UPDATE_CITY and gives the arena its id.
    server.answer(Protocol.S_2_C_CITY_LVLUP, { build_id, level: 30, result: 1 });
    expect([role.level, events]).toEqual([9, [EventEnum.BUILD_LEVEL_UP]]);
    server.answer(Protocol.S_2_C_CITY_LVLUP, { build_id, level: 10, result: 0 });
    expect(events.slice(1)).toEqual([EventEnum.BUILD_LEVEL_UP, EventEnum.UPDATE_CITY]);
    expect([role.level, mainCity.getBuildIdByBuildType(BuildEnum.ARENA)]).toEqual([10, 34]);
    const hall = { id: BuildEnum.MILITARY, build_type: BuildEnum.MILITARY, cur_level: 7 };
    server.answer(Protocol.S_2_C_CITY_INFO, { build_info: [hall] });
    expect(mainCity.getBuildLevelById(BuildEnum.MILITARY)).toBe(7);
  });

  test('begins a day with each new date, but not with that of a login', () => {
    // With the count put to 0 first, a positive number afterwards proves that the message has
    // begun a new day, since beginDay hands out the day's harvests again.
    const harvestsAt = (year: number) => {
      role.farmLandHarvestNum = 0;
      server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year, season: 1 });
      return role.farmLandHarvestNum > 0;
    };
    // The first date after a reset or a login only sets the starting point: 190, 205 and 207 begin
    // no day, while 191, 206 and 208 do.
    const days = [harvestsAt(190), harvestsAt(191)];
    role.resetVars();
    days.push(harvestsAt(205), harvestsAt(206));
    server.answer(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1 });
    days.push(harvestsAt(207), harvestsAt(208));
    expect(days).toEqual([false, true, false, true, false, true]);
  });

  test('counts its building queues down', () => {
    const { mainCity } = role;
    // The three queues cover no time, a negative rest and a running one. The negative rest has to
    // read as 0 and leave its queue free.
    server.answer(Protocol.S_2_C_CITY_BUILD_TIME, { nums: 3, time_list: [0, -5, 120] });
    const read = () => [
      [0, 1, 2].map((index) => mainCity.getBuildTeamTime(index)),
      mainCity.getBuildTeamCount(),
      mainCity.getBuildTeamCdCount(),
      [0, 1, 2, 7].map((index) => mainCity.isBuildTeam(index)),
    ];
    clock.tick(30);
    expect(read()).toEqual([[0, 0, 90], 2, 1, [true, true, false, false]]);
    // After 125 seconds in all the 120 are over, so the third queue reads 0 and counts as idle.
    // isBuildTeam still denies it until the server's answer below sets its entry to 0.
    clock.tick(95);
    expect(read()).toEqual([[0, 0, 0], 3, 0, [true, true, false, false]]);
    // A queue that does not exist reports the largest number instead of 0, so it cannot be taken
    // for a free one.
    expect(mainCity.getBuildTeamTime(7)).toBe(Number.MAX_VALUE);
    server.answer(Protocol.S_2_C_DELETE_CD_TIME, {
      result: 0,
      cd_type: CDTimeEnum.BUILD,
      index: 2,
    });
    expect(mainCity.isBuildTeam(2)).toBe(true);
    // The server told of three queues; after these two calls there are five. The answer to a
    // purchase then gives the new total itself, 6, and not an amount to add.
    mainCity.addBuildTeamTime(5);
    mainCity.addBuildTeamTime(2);
    expect(mainCity.getBuildQueueCount()).toBe(5);
    server.answer(Protocol.S_2_C_BUY_BUILD_LIST_RES, { result: 0, build_list_num: 6 });
    expect(mainCity.getBuildQueueCount()).toBe(6);
  });
});

describe('the fight power', () => {
  test('shows a change once all shares are there, and each total once', () => {
    const show = vi.spyOn(UIManager.instance, 'showChangeFightForce').mockImplementation(() => {});
    // Level 1 lies below the three opening levels, so those shares count as present. With the five
    // messages below and the last share, which is there from the start, all nine are complete.
    // Until then the reported 500 is dropped, not kept for later.
    setCityLevel(1);
    role.requestChangeFightForce(500);
    expect(show).not.toHaveBeenCalled();
    // At this level confidants, sworn links and souls are locked and have no share.
    server.answer(Protocol.S_2_C_CITY_SKIN_INFO, { default_id: 0, skin_infos: '' });
    server.answer(Protocol.S_2_C_MEDAL_INFO, { medalInfo: [], new_medal_info: [] });
    server.answer(Protocol.S_2_C_HORSE_INFO, { forageNum: 0, horseInfos: [] });
    server.answer(Protocol.S_2_C_MILITARY_BOOK_INFO, { bookId: 0, books: [] });
    server.answer(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, { exp: 0 });
    role.requestChangeFightForce(500);
    // The same total a second time is no change, so it must not be shown again.
    role.requestChangeFightForce(500);
    expect(show.mock.calls).toEqual([[0, 500, -150]]);

    // Changes of the fight power are not animated over a watched fight.
    role.battle.awaitReport();
    // The total is stored at once, but the player has last seen 500. Both changes therefore become
    // one after the fight, from 500 to 650, and the 700 in between is not shown.
    role.requestChangeFightForce(700);
    role.requestChangeFightForce(650);
    expect([show.mock.calls.length, role.fightForce]).toEqual([1, 650]);
    role.battle.stopWaiting();
    clock.tick();
    expect(show.mock.calls.slice(1)).toEqual([[500, 650, -150]]);
  });
});

describe('what the player owns', () => {
  test('changes are told as differences, and goods go to the store', () => {
    const emit = vi.mocked(EventCenter.instance.emit);
    // Before the character is loaded there is no earlier amount to compare with, so the change is
    // told as zero although money and gold are stored.
    server.answer(Protocol.S_2_C_UPDATE_BENEFIT, { money: 70, goldenCoins: 5 });
    expect(emit.mock.lastCall?.[1]).toEqual({ money: 0, gold: 0 });
    // An empty object is enough to count as loaded. Gold then goes from 5 to 55 and is told as 50,
    // while money stays at 70.
    role.charInfo = {} as typeof role.charInfo;
    server.answer(Protocol.S_2_C_UPDATE_BENEFIT, { money: 70, goldenCoins: 55, soul_num: 8 });
    expect(emit.mock.lastCall?.[1]).toEqual({ money: 0, gold: 50 });
    expect(role.material.getResourceCount(REWARD_GOODS_TYPE.SOULWILL)).toBe(8);
  });

  test('purchases count, however late their answers, and a new VIP level allows more at once', () => {
    // Two purchases still leave one more without VIP. The third uses it up, and VIP level 8 raises
    // the limit without a new load of the character.
    role.charInfo = { vip_level: 0, buy_military_times: 2 } as typeof role.charInfo;
    expect(role.isCanBuyOrder()).toBe(true);
    server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
    expect(role.isCanBuyOrder()).toBe(false);
    server.answer(Protocol.S_2_C_ACCOUNT_INFO, { vip_level: 8 });
    expect(role.isCanBuyOrder()).toBe(true);
    server.answer(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, { rewardInfo: 4 });
    server.answer(Protocol.S_2_C_INCOME_FIND, { incomeStatus: 5 });
    expect(role.charInfo?.income_find_state).toBe(5);
    // From 0 places a told 3 is taken as the total. The refusal changes nothing, and the later 1
    // can only be an addition to 3, which makes 4.
    server.answer(Protocol.S_2_C_ADD_TRAINSOLT_RES, { res: 0, nums: 3 });
    server.answer(Protocol.S_2_C_ADD_TRAINSOLT_RES, { res: 1 });
    expect([role.vipBuyGiftInfo, role.trainNums]).toEqual([4, 3]);
    server.answer(Protocol.S_2_C_ADD_TRAINSOLT_RES, { res: 0, nums: 1 });
    expect(role.trainNums).toBe(4);
    // The stored reward level is the role's own VIP level, set to 8 by the account message above,
    // and not the number in this answer.
    server.answer(Protocol.S_2_C_DRAW_VIP_REWARD, { vip_lv: 8 });
    server.answer(Protocol.S_2_C_NAVY_LEVEL_UP, { level: 6 });
    server.answer(Protocol.S_2_C_PLUNDER_RES, { ret: 0, plunderNums: 2 });
    server.answer(Protocol.S_2_C_PLUNDER_RES, { ret: 1 });
    expect(role.charInfo).toMatchObject({ vip_reward_level: 8, navy_level: 6, plunder_nums: 2 });
  });

  test('missed harvests can be got back after the last one of the day', () => {
    role.charInfo = { income_find_state: 1 } as typeof role.charInfo;
    // Each accepted harvest takes one of the two away, so the offer appears only when the count
    // reaches 0. State 1 means that the offer stands and no kind has been used.
    role.countHarvests(2);
    const offers = [0, 0].map((result) => {
      server.answer(Protocol.S_2_C_FRAM_HARVEST, { result });
      return role._isCouldFind(INCOME_FIND_TYPE.FARM);
    });
    expect(offers).toEqual([false, true]);
  });

  test('on a new day nothing has been missed yet', () => {
    role.charInfo = { income_find_state: 1 } as typeof role.charInfo;
    const { LEVY, FARM, WORKSHOP, TAVERN, JAR, PATROL } = INCOME_FIND_TYPE;
    const kinds = [LEVY, FARM, WORKSHOP, TAVERN, JAR, PATROL];
    const offers = () => kinds.filter((kind) => role._isCouldFind(kind));
    server.answer(Protocol.S_2_C_LOAD_COLLECTION_INFO, {
      perDayCollectionTotalNum: 10,
      perDayCollectionNum: 10,
    });
    server.answer(Protocol.S_2_C_LOAD_WORKSHOP, { produceNums: 0 });
    server.answer(Protocol.S_2_C_PLAY_JAR_INFO, { hitCount: 0 });
    server.answer(Protocol.S_2_C_PATROL_ACK, {
      atkCount: StaticData.instance.patrol.maxAtkCount(),
    });
    // Six talks are just enough for the tavern to count as used up, as 10 of 10 collections are
    // for the levy.
    server.answer(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
      talkCounts: 6,
      immNpcs: [],
      npcInfos: [],
    });
    role.countHarvests(0);
    expect(offers()).toEqual(kinds);
    role.beginDay();
    expect(offers()).toEqual([]);
  });

  test('the store keeps the amounts that other messages tell, though its own leaves them out', () => {
    // Purple jade is told twice, first as 3 and then as 4 by the store's own message, and the
    // later one wins. Orange jade is missing from that message and keeps its 8.
    server.answer(Protocol.S_2_C_SHOW_JADES_NUM, { jades_mum: [3, 8] });
    server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '15:4;39:7' });
    const { PURPLE_JADE, ORANGE_JADE, PEARL } = REWARD_GOODS_TYPE;
    const amounts = [PURPLE_JADE, ORANGE_JADE, PEARL].map((kind) =>
      role.material.getItemById(kind),
    );
    expect(amounts).toEqual([4, 8, 7]);
  });

  test('the store reads plain counts and sorts, and replaces single ones', () => {
    // An entry is either a plain count, like 39 with 7, or a list of sorts with their counts, here
    // 2 of sort 5 and 1 of sort 9. A single count then replaces the 1 with 4.
    server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '39:7;24:5,2|9,1' });
    const { material } = role;
    server.answer(Protocol.S_2_C_MATERIALS_COUNT, { materail_ary: [{ id: 9, num: 4 }] });
    expect(material.getItemById(REWARD_GOODS_TYPE.PEARL)).toBe(7);
    expect([5, 9, 10].map((id) => material.getMaterialCountById(id))).toEqual([2, 4, 0]);
    const items = [{ material_type: 2, material_count: 6 }];
    server.answer(Protocol.S_2_C_SKILL_CARD_INFO, { items });
    expect([1, 2].map((card) => material.getSkillCountById(card))).toEqual([0, 6]);
    // A new store message drops the entries that it does not name, so the pearls are gone. In the
    // sale answer 75 is what is left of the 100, while the cash gift of 30 is taken off and leaves
    // 0.
    server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '13:30;42:8,100|9,5' });
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL, { ident: 8, num: 75 });
    server.answer(Protocol.S_2_C_USE_CASH_GIFT, { cashGift: 30 });
    expect(material.resource).toEqual({
      [REWARD_GOODS_TYPE.CASH_GIFT]: 0,
      [REWARD_GOODS_TYPE.TOKEN]: [
        [8, 75],
        [9, 5],
      ],
    });
  });

  // Covers a bonus of 0.5, an empty slot, a slot reckoned as 200 minus its value, and a value of 1
  // that brings the factor down to 0, which leaves the amount as it was.
  test.each([
    [0, [0.5], 1500],
    [0, [0], 1000],
    [4, [0, 0, 0, 0, 20], 1800],
    [8, [0, 0, 0, 0, 0, 0, 0, 0, 1], 1000],
  ])('festival slot %i with %j makes 1000 into %i', (slot, add, result) => {
    server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, { add_count: add.length, add });
    expect(role.getFestivalAddValue(slot, 1000)).toBe(result);
  });

  test('settings that the server keeps survive a text that cannot be read', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Nothing may be sent before the server's settings are known, or they would be overwritten.
    role.sendGameConfigData();
    expect(server.requests).toEqual([]);
    server.answer(Protocol.S_2_C_GAME_CONFIG, { config_info: '{"sworn_redpoint":"0","other":1}' });
    server.answer(Protocol.S_2_C_GAME_CONFIG, { config_info: '{' });
    expect(role.showSwornRedPoint).toBe(false);
    role.sendGameConfigData();
    const [, values] = server.requests.at(-1) ?? [];
    expect(JSON.parse((values as { config_info: string }).config_info)).toMatchObject({
      other: 1,
      sworn_redpoint: '0',
      tavern: {},
    });
  });
});

test('a function opens by level and by the first listed stage that holds it', () => {
  const { TOWER } = SUPREMACY_FUNTION_TYPE;
  const { supremacy } = StaticData.instance;
  vi.spyOn(supremacy, 'getFunctionInfoByType').mockReturnValue({ type: TOWER, limitLevel: 20 });
  // A real task lends the remaining fields. It has to be read before getAllTasks is replaced
  // below, and only the ident and the functions matter here.
  const stages = [3, 5].map((ident) => ({
    ...supremacy.getAllTasks()[0],
    ident,
    Functions: [{ Function: [{ type: TOWER }] }] as never,
  }));
  vi.spyOn(supremacy, 'getAllTasks').mockReturnValue(stages);
  const isOpen = () => role.supremacy.isFunctionOpen(TOWER);
  const list = (curStateId: number, ...ids: number[]) => {
    const stateInfos = ids.map((stateId) => ({
      stateId,
      endTime: 0,
      progress: 0,
      globalReward: 0,
      firstReward: 0,
    }));
    server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId, stateInfos });
  };
  setCityLevel(20);
  expect(isOpen()).toBe(false);
  // With stage 4 current, 3 is the first listed stage that holds the tower and it has been passed,
  // so the function is open. If 5 is the only one listed it is still ahead; if none listed holds
  // the tower, the level alone decides.
  list(4, 1, 3, 5);
  expect(isOpen()).toBe(true);
  list(4, 5);
  expect(isOpen()).toBe(false);
  list(4, 1);
  expect(isOpen()).toBe(true);
  setCityLevel(19);
  expect(isOpen()).toBe(false);
});
