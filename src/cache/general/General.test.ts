/*
 * Feeds server answers to the role of one account and checks what they leave in its models, which
 * events go out and which requests are sent. The role is fetched once and lives through the whole
 * run, so its variables are reset before each test, along with a new server and an empty event
 * list. A replaced emit records the events, so listeners do not hear them. Static tables are read
 * once; tests that need other values put spies in front of them.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { isKnown } from '@/core/common/goods';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { GeneralUpdateEnum, InsightStyleEnum } from '@/core/enum/GeneralEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { EFFECT_TYPE, FEAST_COST_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';
import { GeneralData } from '@/static_data/GeneralData';
import type { SkillGrowth } from '@/static_data/SkillUpgradeJson';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../../practice/tables';
import type { General } from './General';

let server: GameServer;
let events: [event: string, payload: unknown][];
const { role } = Account.get();
const roster = (): General => role.general;

/** Rows of the table: 周仓 with all his qualities, and others. */
const [FIRST, SECOND, OTHER, THIRD] = [5, 105, 14, 27];
/**
 * Below 2 ** 16, so it still fits the lower half of a packed recruit number. The tests count on
 * the tables having no general with this id.
 */
const UNKNOWN = 65_000;

beforeAll(() => {
  screen.root.addComponent(UpdateManager);
  // The tables are read once for the whole run. Spies that tests put on them are taken off by the
  // next beforeEach.
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
});

beforeEach(() => {
  // This must come before the spies below, which it would otherwise take away again.
  vi.restoreAllMocks();
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
  vi.spyOn(AudioMgr.instance, 'playSfx').mockResolvedValue(0);
  server = new GameServer();
  role.resetVars();
  events = [];
  // Keeps the name and the first payload of an event; further arguments are dropped.
  vi.spyOn(EventCenter.instance, 'emit').mockImplementation((event, payload) => {
    events.push([event, payload]);
  });
});

/**
 * The given fields are merged last, so they win over level 50 and quality 1.
 */
const infoOf = (id: number, fields: Partial<GeneralInfo> = {}): GeneralInfo =>
  Object.assign(new GeneralInfo(), { id, level: 50, quality_type: 1, ...fields });

function load(generals: GeneralInfo[], is_over = -1): void {
  // COUNTERS is declared further down, which works because load is first called when the tests
  // run. The default is_over of -1 makes this the last page; 0 means that more will follow.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { ...COUNTERS, is_over, generals });
}
const COUNTERS = {
  is_rebuild_soldier_free: 1,
  rebuild_soldier_nums: 2,
  gold_sudden_nums: 3,
  main_general_id: FIRST,
};
/**
 * Keys come in the order of the map, so this checks the sorting of the roster as well as who is in
 * it.
 */
const ids = () => [...roster().generalList.keys()];
const recruits = () => [...roster().recruitList.values()].map(({ id, lvl }) => [id, lvl]);
const emitted = () => events.map(([event]) => event);

test('A roster comes in pages, and is sorted by quality and id once it is complete', () => {
  load([infoOf(3, { quality_type: 4 })], 0);
  load([infoOf(7, { quality_type: 4 })], 0);
  // Two pages are in, but neither was the last one: the list counts as incomplete and no event has
  // gone out.
  expect([roster().isLoadAllGeneral, events]).toEqual([false, []]);
  load([infoOf(5, { quality_type: 5 })]);
  // General 5 leads by quality. 7 and 3 share quality 4, and there the higher id goes first.
  expect(ids()).toEqual([5, 7, 3]);
  expect(emitted()).toEqual([EventEnum.GENERAL_LOAD_FINISHED, EventEnum.GENERAL_UPDATE]);
  expect(server.sent(Protocol.C_2_S_SWORN_CONDITION_INFO)).toHaveLength(3);

  // After a lost link it comes again; screens go on with the records that they hold.
  const held = roster().getGeneralById(5);
  // The first page after a complete roster empties it, so 3 and 7 are gone although this page is
  // not the last. The record of 5 is filled anew instead of being exchanged, which is why the held
  // one shows level 51.
  load([infoOf(5, { quality_type: 5, level: 51 })], 0);
  expect([ids(), held?.level]).toEqual([[5], 51]);
  expect(roster().getGeneralById(5)).toBe(held);
});

test('Many generals are asked for their bonds bit by bit, each once, until the player leaves', () => {
  // Requests are turned into text because a Set would count two objects with equal contents as
  // different.
  const bonds = () =>
    server.sent(Protocol.C_2_S_SWORN_CONDITION_INFO).map((values) => JSON.stringify(values));
  load(Array.from({ length: 25 }, (_, index) => infoOf(index + 1)));
  // Ten requests go out at once and the other 15 while the clock runs. The set of 25 texts proves
  // that no general is asked for twice.
  expect(bonds()).toHaveLength(10);
  clock.run(5);
  expect(new Set(bonds()).size).toBe(25);
  expect(bonds()).toHaveLength(25);
  load(Array.from({ length: 25 }, (_, index) => infoOf(index + 1)));
  // The reload sends its first ten, which makes 25 + 10 = 35. Leaving drops the 15 that still
  // wait, so the clock adds none.
  roster().destroy();
  clock.run(5);
  expect(bonds()).toHaveLength(35);
});

test('Updates reach those whom the player owns', () => {
  load([infoOf(FIRST, { current_soldiers: 1000, max_soldiers: 1000 })]);
  // Drops the events of loading, so that the check below sees those of the updates alone.
  events = [];
  const { MAX_SOLDIER_NUM, BATTLE_SOLDIER, LEVEL } = GeneralUpdateEnum;
  const update = (general_id: number, type: number, value: number) => ({ general_id, type, value });
  // Of these four values two take effect: OTHER is not owned, and 99 is no known type. The new
  // maximum of 800 also pulls the current soldiers down from 1000.
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, {
    values: [
      update(FIRST, MAX_SOLDIER_NUM, 800),
      update(OTHER, LEVEL, 9),
      update(FIRST, BATTLE_SOLDIER, 7),
      update(FIRST, 99, 1),
    ],
  });
  expect(roster().getGeneralById(FIRST)).toMatchObject({
    current_soldiers: 800,
    battle_soldier_id: 7,
    level: 50,
  });
  // The change of fighting soldiers has an event of its own; the whole batch then shares a single
  // general one.
  expect(emitted()).toEqual([EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE, EventEnum.GENERAL_UPDATE]);
});

test('What a general has become is known, whichever screens are open', () => {
  load([infoOf(FIRST), infoOf(OTHER)]);
  server.answer(Protocol.S_2_C_SUDDLEN_RES, { general_id: FIRST, level: 51 });
  // A res of 1 is a refusal, so OTHER keeps a drill time of 0, while FIRST gets the full time
  // through the res of 0 in the next answer.
  server.answer(Protocol.S_2_C_ADD_GENERAL_RES, { res: 1, general_id: OTHER });
  server.answer(Protocol.S_2_C_ADD_GENERAL_RES, { res: 0, general_id: FIRST });
  const of = (id: number) => roster().getGeneralById(id);
  expect([of(FIRST)?.level, of(FIRST)?.train_time, of(OTHER)?.train_time]).toEqual([
    51,
    CommonConfig.DRILL_TIME,
    0,
  ]);

  const soldiers = { general_id: FIRST, soldier_id_1: 102, soldier_id_2: 302 };
  // COUNTERS starts with one free rebuild and two counted ones. The first offer uses up the free
  // one, leaving 0, and the second raises the count from 2 to 3.
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_IDS, soldiers);
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_IDS, soldiers);
  const { isRebuildSoldierFree, rebuildSoldierNums } = roster();
  expect([of(FIRST)?.rebuild_soldier_id_2, isRebuildSoldierFree, rebuildSoldierNums]).toEqual([
    302, 0, 3,
  ]);
  // Taking the offer makes 102 fight, as the fighting soldiers were equal to the first kind
  // before. The state of 0 in the next answer locks them.
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_RES, { ...soldiers, op: 0 });
  const lock = { general_id: FIRST, soldier_id: 102, state: 0 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, lock);
  expect(of(FIRST)).toMatchObject({
    soldier_id_2: 302,
    battle_soldier_id: 102,
    lock_soldier_id: 102,
  });
  // One step from 102 to 105 has to reach the fighting soldiers and the lock alike.
  const step = { general_id: FIRST, origin_soldier_id: 102, current_soldier_id: 105 };
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER, step);
  // The first answer takes skin 302 off and leaves 202. The second puts 902 on without naming a
  // former skin, so the soldiers are found by the plain kind that 902 belongs to, which is 202.
  const skins = [
    { skin_id: 202, origin_skin_id: 302, b_action: 0 },
    { skin_id: 902, origin_skin_id: 0, b_action: 1 },
  ];
  for (const skin of skins) {
    const answer = { ...skin, general_id: FIRST };
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, answer);
  }
  expect(of(FIRST)).toMatchObject({
    battle_soldier_id: 105,
    soldier_id_2: 902,
    lock_soldier_id: 105,
  });

  const inherit_cell = Object.assign(new ProtocolInheritGeneralCell(), { old_general_id: OTHER });
  const general_info = infoOf(THIRD);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, { inherit_cell, general_info });
  // A sort without a function compares as text, so 27 comes before 5, and 14 does so further down.
  expect([ids().sort(), [...roster().inheritCellGenerals.keys()]]).toEqual([
    [THIRD, FIRST],
    [THIRD],
  ]);
  // OTHER has left the roster under this id, yet he still counts as known.
  expect(isKnown(OTHER)).toBe(true);
  // His post stays his when he gets another id.
  roster().changeGeneral(THIRD, OTHER);
  expect([...roster().inheritCellGenerals.keys()]).toEqual([OTHER]);
  roster().addGeneral(infoOf(THIRD));
  roster().changeGeneral(OTHER, THIRD);
  // The stage entry has moved from OTHER back to THIRD by now. Stepping down turns THIRD into
  // OTHER once more and must leave no entry under either id.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
    old_general_id: THIRD,
    general_info: infoOf(OTHER),
  });
  expect([ids().sort(), roster().inheritCellGenerals.size]).toEqual([[OTHER, FIRST], 0]);
});

test('What generals have eaten is gone for feasts and the mansion as well', () => {
  load([infoOf(FIRST)]);
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, { bun_num: 90, pearl: 8 });
  // The food_num is what is left, not what was eaten: 90 buns become 40 in the three places that
  // count them. The feast then leaves 15 and does not touch the pearls.
  const meal = { general_id: FIRST, style: InsightStyleEnum.BUN, food_num: 40, food_exp: 50 };
  server.answer(Protocol.S_2_C_GENERAL_EAT_FOOD, meal);
  const buns = () => [
    roster().costItemsData?.bun_num,
    role.rewardResource.bunNum,
    role.material.getResourceCount(REWARD_GOODS_TYPE.BUN),
  ];
  expect(buns()).toEqual([40, 40, 40]);
  const feast = { general_id: FIRST, style: FEAST_COST_TYPE.BUN, food_num: 15, lvl: 2 };
  server.answer(Protocol.S_2_C_REWARD_GENERAL, feast);
  expect([...buns(), role.rewardResource.pearl]).toEqual([15, 15, 15, 8]);
});

test('Of two generals recruited at once, both arrive, whatever is looked at meanwhile', () => {
  load([infoOf(OTHER)]);
  // Each number is id + level * 2 ** 16. The second has id 0 and the last an unknown one, so both
  // are skipped; the third repeats FIRST, whose level of 50 stays. THIRD has the top bit set and
  // must come out as level 32768, not as a negative one.
  const packed = [FIRST + 50 * 2 ** 16, 3 * 2 ** 16, FIRST + 2 ** 16, THIRD + 2 ** 31, 71, UNKNOWN];
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: packed });
  expect(recruits()).toEqual([
    [FIRST, 50],
    [THIRD, 2 ** 15],
    [71, 0],
  ]);
  const details = (id: number) =>
    server.answer(Protocol.S_2_C_GENERALINFOS, { res: 0, data: infoOf(id) });
  // Both recruitments succeed before the details of either arrive, so the model has to remember
  // two generals at a time.
  for (const general_id of [FIRST, THIRD]) {
    server.answer(Protocol.S_2_C_CRUITEGENERAL_RES, { res: 0, general_id });
  }
  // Details of 71 come in between although he was merely looked at. He must stay among the
  // recruits, while the two others join the roster.
  for (const id of [71, FIRST, THIRD]) {
    details(id);
  }
  expect([ids(), recruits()]).toEqual([[OTHER, FIRST, THIRD], [[71, 0]]]);

  events = [];
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: FIRST });
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 1, general_id: THIRD });
  server.answer(Protocol.S_2_C_ADD_GENARAL_CRUITED, { genaralId: FIRST });
  // The refused dismissal keeps THIRD. FIRST returns with his level of 50, and the later message
  // does not list him again with level 1, though its event still goes out.
  expect([ids(), recruits().at(-1)]).toEqual([
    [OTHER, THIRD],
    [FIRST, 50],
  ]);
  expect(emitted()).toEqual([EventEnum.GENERAL_RECRUIT_DISMISS, EventEnum.GENERAL_GOT_NEW]);

  // The link is lost before the details come; later he is sent away, and looked at again.
  server.answer(Protocol.S_2_C_CRUITEGENERAL_RES, { res: 0, general_id: 71 });
  // The new list already contains 71, so nothing may wait for his details any longer. Otherwise
  // looking at him after his dismissal would bring him back.
  load([infoOf(OTHER), infoOf(71)]);
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: 71 });
  details(71);
  expect(ids()).toEqual([OTHER]);
});

test('Who takes the place of a general gets his items and his place in battle', () => {
  load([infoOf(FIRST), infoOf(OTHER)]);
  const formationInfos = [{ index: 2, general_id: FIRST }];
  const formation = {
    formation_id: 1,
    open_loc_info: 0,
    lvl: 1,
    general_nums: 1,
    formationInfos,
  };
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations: [formation] });
  const item = (dbId: number, type: ITEM_TYPE): EquipmentData =>
    Object.assign(new EquipmentData(), { dbId, type, generalId: FIRST });
  const items = [item(11, ITEM_TYPE.ITEM_WEAPON), item(12, ITEM_TYPE.ITEM_FLAG)];
  const { equipment } = role;
  // The weapon and the flag are worn together because they go back to different bags at the end of
  // the test.
  equipment.equipWearList.set(FIRST, new Map(items.map((one) => [one.type, one])));
  const replace = (remove_general_id: number, id: number) =>
    server.answer(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM, {
      ep_db_id: 1,
      remove_general_id,
      main_general_id: OTHER,
      general: infoOf(id, { level: 1 }),
    });
  // Shows in turn the roster, the wearers of items, the owner of the weapon and the generals in
  // the default formation.
  const state = () => [
    ids(),
    [...equipment.equipWearList.keys()],
    items[0].generalId,
    [...(role.formation.getDefaultFormation()?.generals.values() ?? [])],
  ];
  // A general who is reset keeps his id.
  replace(FIRST, FIRST);
  expect(roster().getGeneralById(FIRST)?.level).toBe(1);
  expect(state()).toEqual([[OTHER, FIRST], [FIRST], FIRST, [FIRST]]);
  // SECOND is put among the recruits first, to show that he leaves them when he takes the place of
  // FIRST.
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: [SECOND, THIRD] });
  replace(FIRST, SECOND);
  expect(state()).toEqual([[SECOND, OTHER], [SECOND], SECOND, [SECOND]]);
  expect(recruits()).toEqual([[THIRD, 0]]);
  // For one whom the tables do not know, all goes back.
  replace(SECOND, UNKNOWN);
  expect(state()).toEqual([[OTHER], [], 0, []]);
  // With nobody to inherit them, the weapon goes to the store and the flag to the bag for flags.
  expect([[...equipment.storeItemsList.keys()], [...equipment.flagsBagList.keys()]]).toEqual([
    [11],
    [12],
  ]);
  // The main general is the one named in the answer, though loading had set FIRST.
  expect([role.usedWarehouseNum, roster().mainGeneralId]).toEqual([2, OTHER]);
});

test('Souls change the fight power only once it is known', () => {
  const request = vi.spyOn(role, 'requestChangeFightForce');
  // Makes the level of a soul equal to its experience, so the sums can be read off: 3 + 0 + 2 + 1
  // + 4 = 10 levels give 100.
  vi.spyOn(StaticData.instance.souls, 'getSoulLevel').mockImplementation((_kind, exp) => exp);
  const souls = { tiger: 0, basaltic: 2, suzaku: 1, roc: 4, astrology: 0 };
  server.answer(Protocol.S_2_C_GENERAL_SOUL_INFO, { dragon: 3, ...souls });
  expect([roster().soulForceValue, request.mock.calls.length]).toEqual([100, 0]);
  // One more level makes 110. This is the second report, so the change is requested.
  server.answer(Protocol.S_2_C_GENERAL_SOUL_INFO, { dragon: 4, ...souls });
  expect([roster().soulForceValue, request.mock.calls.length]).toEqual([110, 1]);
});

test('A new fight power from the server is shown, but for the first', () => {
  const show = vi.spyOn(UIManager.instance, 'showChangeFightForce').mockImplementation(() => {});
  vi.spyOn(role, 'canComputeFight').mockReturnValue(true);
  // Zero means that no total is known yet, which keeps the first 500 silent. The repeated 500 is
  // no change either, so 520 is the one that is shown.
  role.fightForce = 0;
  for (const allPowerVal of [500, 500, 520]) {
    server.answer(Protocol.S_2_C_RANK_POWER_ATTRI_INFO, { allPowerVal, generalPowerInfos: [] });
  }
  expect(show.mock.calls).toEqual([[500, 520, -150]]);
  expect(events).toContainEqual([EventEnum.GENERAL_POWER_UPGRADE, undefined]);
});

test('Bonds, horses and weapons make a general stronger', () => {
  load([infoOf(FIRST, { leader: 100, tavern_add_leader: 20, attack: 200, tavern_add_attack: 20 })]);
  const general = roster().getGeneralById(FIRST)!;
  const { LEADER, ATTACK, ALL_ATTACK, SOLO_FORCE } = EFFECT_TYPE;
  const effects = [
    { effectType: LEADER, value: 10.5 },
    { effectType: ALL_ATTACK, value: 5 },
    { effectType: ATTACK, value: 3 },
  ].map((effect) => ({ condition: 1, conditionValue: 1, ...effect }));
  const { generalLinkData } = StaticData.instance;
  const [bond] = generalLinkData.getDataByLinkId(FIRST);
  // The bond can be looked up by its own id or by the general's, so both ways have to return the
  // same made-up effects.
  vi.spyOn(generalLinkData, 'getItemById').mockReturnValue({ ...bond, Effect: effects });
  vi.spyOn(generalLinkData, 'getDataByLinkId').mockReturnValue([{ ...bond, Effect: effects }]);
  const items = [{ ident: bond.ident, progress: 2 }];
  server.answer(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id: FIRST, items });
  // An empty list leaves the bonuses from the answer before it as they are.
  server.answer(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id: FIRST, items: [] });
  // The general's own bonus is cut from 10.5 to 10, while the sum for the fight power further down
  // keeps the fraction.
  expect([...general.sworn_addon]).toEqual([
    [LEADER, 10],
    [ALL_ATTACK, 5],
  ]);
  expect(roster().getGeneralLinkAddPower(FIRST)).toEqual([10.5, 5, 0, 0]);
  // His own 100, the 20 of tavern_add_leader and the 10.5 of the bond.
  expect(roster().getGeneralLeaderAttackMentalById(FIRST).leader).toBe(130.5);

  const weapon = { effectType: SOLO_FORCE, effectJsonVal: 30.9 } as EquipmentData;
  role.equipment.allEquipList.set(8, weapon);
  role.gfItemId = [8, 9];
  vi.spyOn(role.stable, 'getHorseEffectByType').mockReturnValue(15);
  expect(roster().computeGeneralAttack(FIRST)).toBe(265);
  // Before the compositions have come the attack reads as 0. Two reads, two requests.
  expect([general.generalAttack, general.generalAttack]).toEqual([0, 0]);
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS)).toHaveLength(2);
  general.attrCompositions = [{ vals: [1] }, { vals: [100, 20.7] }];
  expect(general.generalAttack).toBe(151);
});

test.each([
  { vip: 0, level: 99, mode: 2 },
  { vip: 5, level: 1, mode: 3 },
  { vip: 9, level: 1, mode: 5 },
])('VIP $vip at level $level drills in mode $mode', ({ vip, level, mode }) => {
  // The level in the rows is that of the main city. At VIP 0 even level 99 gives no more than mode
  // 2.
  const build = { id: BuildEnum.MAIN_CITY, build_type: BuildEnum.MAIN_CITY, cur_level: level };
  server.answer(Protocol.S_2_C_CITY_INFOS, { build_list: [build] });
  role.vipLevel = vip;
  expect(roster().getPatternType()).toBe(mode);
});

test('Children who have become generals have no successor and keep their names', () => {
  const child = new GeneralData();
  const row = Object.values(StaticData.instance.general.json).find(({ type }) => type === 6)!;
  child.updateNetInfo(infoOf(row.ident));
  // The copied row names a successor, 7, so the 0 expected below cannot come from the table.
  child.updateJsonInfo({ ...row, nextId: 7 });
  expect([child.isChild, child.next_id, child.name]).toEqual([true, 0, row.name]);
  child.name = '阿斗';
  expect(child.name).toBe('阿斗');
});

/**
 * The chosen column is written last and so replaces its zero. The other column stays 0 in both
 * rows.
 */
const growth = (effectId: number, step: number, great: number, column = 'value1'): SkillGrowth => ({
  effectId,
  Level: [step, great].map((value) => ({ level: 1, value1: 0, value2: 0, [column]: value })),
});

// The {4%} reads value2 of effect 2: 0.02 is shown as 2.00 with isFloat and as 0 without it. An
// effect without levels leaves the bare number of its placeholder, so {1} becomes 1, while a
// placeholder without an effect stays as it stands.
test.each([
  { text: '{1}', effects: [growth(1, 0.5, 2)], level: 15, filled: '9' },
  {
    text: '{4%}',
    effects: [growth(2, 0, 0.02, 'value2')],
    isFloat: true,
    isTen: true,
    filled: '2.00',
  },
  { text: '{4%}', effects: [growth(2, 0, 0.02, 'value2')], isTen: true, filled: '0' },
  { text: '{1} {3%}$&', effects: [{ effectId: 1, Level: [] }], filled: '1 {3%}$&' },
  { text: '{1}', filled: '{1}' },
])('A skill text $text is filled with $filled', (row) => {
  const { text, effects, level = 1, isFloat, isTen, filled } = row;
  expect(roster().computeSkillAttr(text, level, effects, isFloat, isTen)).toBe(filled);
});
