/*
 * Feeds server answers into the formation model and checks the maps it keeps and the events it
 * sends. Before each test the role is reset, two formations are loaded and the event centre's emit
 * is replaced by a recorder, so the list of events holds only what the test itself causes.
 * Formations are read back through one helper, which also compares both maps of a formation.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import type { Formation } from './Formation';

const { role } = Account.get();
const [GUAN, ZHANG, ZHAO, HUANG] = [11, 12, 13, 14];
let server: GameServer;
let model: Formation;
let events: [event: string, payload: unknown][];

beforeAll(() => {
  screen.root.addComponent(UpdateManager);
});

// Mocks are restored first, so that a level or a request replaced in one test does not reach the
// next.
beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(AudioMgr.instance, 'playSfx').mockResolvedValue(0);
  server = new GameServer();
  role.resetVars();
  model = role.formation;
  // GUAN stands in both formations, at place 2 and at place 3, which the test of dismissal needs;
  // the 0 at place 4 must not turn into a general.
  const formations = [
    formation(1, { 2: GUAN, 4: 0, 5: ZHANG }),
    formation(2, { 1: ZHAO, 3: GUAN }),
  ];
  // Comes before emit is replaced: loading announces the default formation, and that event would
  // otherwise open the list of each test.
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations });
  events = [];
  vi.spyOn(EventCenter.instance, 'emit').mockImplementation((event, payload) => {
    events.push([event, payload]);
  });
});

function formation(formation_id: number, generals: Record<number, number>) {
  // Object.entries gives the places as strings; without Number the model's maps would miss the
  // numeric places of later answers.
  const formationInfos = Object.entries(generals).map(([index, general_id]) => {
    return { index: Number(index), general_id };
  });
  return { formation_id, open_loc_info: 0, lvl: 9, general_nums: 0, formationInfos };
}

/** General at each place, which both maps have to agree on. */
function standing(id = 1): Record<number, number> {
  const { generals, generals_pos } = model.formationList.get(id)!;
  expect(new Map([...generals_pos].map(([general, place]) => [place, general]))).toEqual(generals);
  return Object.fromEntries(generals);
}

const { UP_SUCC, UP_FAIL, DOWN_SUCC, DOWN_FAIL } = FORMATE_RES;
const NOBODY = CommonConfig.GENERAL_MAX_VALUE_ID;
// A row gives the result, the general, his new place, the other general and a last place. In an
// exchange the last place is where the other one goes: GUAN moves from 2 to 5, so ZHANG is written
// at 2 and then GUAN at 5. When a general leaves, it is the place he stood at, and his new place
// is -1.
test.each([
  ['moves to a free place', [UP_SUCC, GUAN, 4, 0, 2], { 4: GUAN, 5: ZHANG }],
  ['moves, told with the sign for nobody', [UP_SUCC, GUAN, 4, NOBODY, 0], { 4: GUAN, 5: ZHANG }],
  ['changes places with another', [UP_SUCC, GUAN, 5, ZHANG, 2], { 2: ZHANG, 5: GUAN }],
  ['comes in', [UP_SUCC, ZHAO, 4, 0, 0], { 2: GUAN, 4: ZHAO, 5: ZHANG }],
  ['drives another out', [UP_SUCC, ZHAO, 2, GUAN, 0], { 2: ZHAO, 5: ZHANG }],
  ['goes', [DOWN_SUCC, GUAN, -1, 0, 2], { 5: ZHANG }],
  ['goes for another', [DOWN_SUCC, GUAN, -1, HUANG, 2], { 2: HUANG, 5: ZHANG }],
  ['is refused', [UP_FAIL, GUAN, 4, 0, 0], { 2: GUAN, 5: ZHANG }],
  ['must stay', [DOWN_FAIL, GUAN, 2, 0, 0], { 2: GUAN, 5: ZHANG }],
])('a general %s', (_, [change_res, genaral_id, formation_pos, effect, place], expected) => {
  const effects = { effect_genaral_id: effect, effect_formation_pos: place };
  const change = { change_res, genaral_id, formation_pos, ...effects };
  server.answer(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, { formation_id: 1, ...change });
  expect(standing()).toEqual(expected);
  const isDone = change_res === UP_SUCC || change_res === DOWN_SUCC;
  const changed = [EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, model.formationList.get(1)];
  expect(events).toEqual(isDone ? [changed] : []);

  // Formation 7 was never loaded, so even a successful change to it is dropped and adds no event.
  server.answer(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, { formation_id: 7, ...change });
  expect(events).toHaveLength(isDone ? 1 : 0);
});

test('the formation that fights is announced, and the fight power follows it', () => {
  const ask = vi.spyOn(role, 'requestChangeFightForce').mockReturnValue();
  const answer = (res: ServerRetEnum) =>
    server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res, formation_id: 2 });
  answer(ServerRetEnum.FAILED);
  expect([model.defaultID, events, ask.mock.calls]).toEqual([1, [], []]);
  answer(ServerRetEnum.SUCCESS);
  expect([model.defaultID, events, ask.mock.calls.length]).toEqual([
    2,
    [[EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, model.formationList.get(2)]],
    1,
  ]);
});

test('who is dismissed leaves all formations; a successor takes his places', () => {
  model.deleteGeneral(GUAN);
  expect([standing(1), standing(2)]).toEqual([{ 5: ZHANG }, { 1: ZHAO }]);
  // ZHAO stands only in formation 2, so HUANG takes place 1 there and does not enter formation 1.
  model.deleteGeneral(ZHAO, HUANG);
  expect([standing(1), standing(2)]).toEqual([{ 5: ZHANG }, { 1: HUANG }]);
});

test('great lords are asked for five generals in full equipment; a battle flag is none', () => {
  // At 229 the check passes whatever the formation looks like; from 230 it counts generals and
  // equipment.
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(229);
  expect(model.isFormationHaveItem()).toBe(true);
  level.mockReturnValue(230);
  expect(model.isFormationHaveItem()).toBe(false);

  const five = { 2: 1, 4: 2, 5: 3, 6: 4, 8: 5 };
  const formations = [formation(1, five)];
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations });
  const wear = (types: ITEM_TYPE[]) => {
    const worn = new Map(types.map((type) => [type, { type } as EquipmentData]));
    for (const id of Object.values(five)) {
      role.equipment.equipWearList.set(id, worn);
    }
  };
  const seven = Array.from({ length: CommonConfig.GENERAL_MAX_EQUIP }, (_, type) => type);
  wear(seven);
  expect(model.isFormationHaveItem()).toBe(true);
  // The flag makes up the number of pieces but is not counted, so each general is one short.
  wear([...seven.slice(1), ITEM_TYPE.ITEM_FLAG]);
  expect(model.isFormationHaveItem()).toBe(false);
});

test('confidants are counted and found by their places, also after a change', () => {
  const place = (formation_id: number, ids: number[]) => {
    const battle = ids.map((id, i) => ({ index: i + 1, id }));
    return { formation_id, battle };
  };
  // Nothing to change yet
  server.answer(Protocol.S_2_C_BOSOM_FRIEND_BATTLE, place(1, [3, 0, 0, 0, 0]));
  expect(model.beautyFormationList).toBeNull();

  // The message says num 5, one for each place; the model must put 2 there, for the confidants at
  // places 2 and 4.
  const first = { ...place(1, [0, 3, 0, 7, 0]), open_loc_info: 0, lvl: 9, num: 5 };
  server.answer(Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, { battle_info: [first] });
  // Held across the next answer, to show that a change is written into this same record.
  const record = model.beautyFormationList!.get(1)!;
  expect([record.num, ...record.beauties, ...record.beauties_pos]).toEqual([
    2,
    [2, 3],
    [4, 7],
    [3, 2],
    [7, 4],
  ]);
  // Confidant 7 moves from place 4 to 1 and 3 leaves; lvl keeps its 9, as the answer brings only
  // the places.
  server.answer(Protocol.S_2_C_BOSOM_FRIEND_BATTLE, place(1, [7, 0, 0, 0, 0]));
  expect([record.num, record.lvl, ...record.beauties]).toEqual([1, 9, [1, 7]]);
  const news = [EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE, undefined];
  // One event from the load and one from the later change; the change before the load gave none.
  expect(events).toEqual([news, news]);
});
