/*
 * Plays the game server to the player's item model: each test sends answers as messages and then
 * checks in which lists the items lie, which events went out and what was requested. The model
 * lives in the role that all tests share, so it is reset before each of them, and the static
 * tables that turn a kind into a type are filled once. Helpers write item pages, name the lists
 * that hold an id and report changes of equipment. The last test leaves the lists alone and seeks
 * the enemies that drop an item.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { INSTALL_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { EQUIPMENT_LOCK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_SingleEquipmentItemInfo } from '@/network/protocol/ProtocolEquipment';
import type { DropRow } from '@/static_data/DropListJson';
import { fillStaticData } from '@/static_data/fillStaticData';
import { StaticData } from '@/static_data/StaticData';
import type { Equipment } from './Equipment';
import { EquipmentData } from './EquipmentData';
import type { EquipmentLinkData } from './EquipmentLinkData';

/**
 * Kinds, not ids of single items: the static tables give each its type, and the type decides the
 * lists. UNKNOWN ends up only in the list of all and in the bag.
 */
const [SWORD, ARMOUR, FLAG, DART, CHEST, IRON, UNKNOWN] = [
  102, 202, 1111, 8101, 1221, 1401, 60_000,
];
const [GUAN, ZHANG] = [11, 12];
/**
 * As both item ids of an answer to taking off, it means everything that the general wears.
 */
const ALL = CommonConfig.GENERAL_MAX_VALUE_ID;

const { role } = Account.get();
let server: GameServer;
let model: Equipment;
let events: EventEnum[];

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});

// The order matters: old spies go before the new one is set, and the model is read from the role
// only after the reset. The slot lists are emptied as well, because an item whose id is in one of
// them does not count as stored.
beforeEach(() => {
  vi.restoreAllMocks();
  server = new GameServer();
  role.resetVars();
  [role.gfItemId, role.compItemId] = [[], []];
  model = role.equipment;
  events = [];
  // Replaces the emitter, so no listener runs; only the names of events are kept, in their order,
  // without what they carry.
  vi.spyOn(EventCenter.instance, 'emit').mockImplementation((event) => {
    events.push(event);
  });
});

interface Told {
  id: number;
  kind: number;
  wearer?: number;
  count?: number;
  expires?: number;
}

/**
 * The sum of the fields written below: 4 + 2 + 2 + 4 + 1 + 2 + 1 + 4. It has to agree with the
 * size by which the model steps through a page.
 */
const TOLD_BYTES = 20;

/** A page of the list of all items. */
function tell(items: Told[], data_len = 4 + TOLD_BYTES * items.length): void {
  // The fields have no names in the buffer, so they must be written in the order in which the
  // model's parser reads them. The length is a parameter of its own so that a test can announce
  // more or less than the buffer holds.
  const pp = new DataBuffer();
  for (const { id, kind, wearer = 0, count = 1, expires = 0 } of items) {
    pp.writeInt(id);
    pp.writeUShort(kind);
    pp.writeUShort(wearer);
    pp.writeInt(expires);
    pp.writeChar(0);
    pp.writeUShort(1);
    pp.writeChar(0);
    pp.writeInt(count);
  }
  server.answer(Protocol.S_2_C_EQUIPMENT_LOADALL, { data_len }, pp);
}

/** The lists that hold an item. */
function listsOf(id: number): string[] {
  const { equipWearList, castItemList } = model;
  // The order of these keys is the order of the names in the expected strings.
  const lists = {
    all: model.allEquipList,
    equip: model.equipList,
    unworn: model.equipBagList,
    flags: model.flagsBagList,
    solo: model.soloWeaponsBagList,
    goods: model.itemList,
    bag: model.storeItemsList,
    cast: castItemList,
    worn: new Map([...equipWearList.values()].flatMap((items) => [...items])),
  };
  // Compares the records' own ids and not the keys, since materials are keyed by kind and worn
  // items by type.
  return Object.entries(lists)
    .filter(([, items]) => [...items.values()].some(({ dbId }) => dbId === id))
    .map(([name]) => name);
}

/**
 * Keeps the order of the list, so comparisons also check sorting and order of arrival. A general
 * without a list gives an empty array.
 */
const ids = (items: ReadonlyMap<number, EquipmentData> | undefined) =>
  [...(items?.values() ?? [])].map(({ dbId }) => dbId);
/**
 * Without a last value no item is displaced, as no item here has the id 0.
 */
const change = (ret: INSTALL_TYPE, genaral_id: number, req_item_id: number, effect_item_id = 0) =>
  server.answer(Protocol.S_2_C_ITEM_CHAGE_RES, { ret, genaral_id, req_item_id, effect_item_id });

test.each([
  ['a sword', { kind: SWORD }, 'all equip unworn bag'],
  ['a sword at a side', { kind: SWORD, wearer: GUAN }, 'all equip worn'],
  ['a flag', { kind: FLAG }, 'all equip unworn flags goods'],
  ['a flag in the field', { kind: FLAG, wearer: GUAN }, 'all equip goods worn'],
  ['a dart', { kind: DART }, 'all solo'],
  ['a chest', { kind: CHEST }, 'all goods bag'],
  ['a chest in a slot of the lord', { kind: CHEST, id: 8 }, 'all goods'],
  ['iron', { kind: IRON }, 'all goods bag cast'],
  ['who knows what', { kind: UNKNOWN }, 'all bag'],
])('%s lies where it belongs, and is gone from everywhere', (_, item, lists) => {
  // Must be set before the item is told, because filing looks at the slots. Only the row with id 8
  // is affected: that chest stays out of the bag.
  role.gfItemId = [8];
  tell([{ id: 7, ...item }]);
  const { id = 7 } = item as Partial<Told>;
  expect(listsOf(id).join(' ')).toBe(lists);
  expect(role.usedWarehouseNum).toBe(lists.includes('bag') ? 1 : 0);
  // A rest of 0 removes the item even if it is not in the bag. The count of used cells falls only
  // for an item that was there.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: id, left_num: 0 });
  expect([listsOf(id), role.usedWarehouseNum]).toEqual([[], 0]);
  // Both events come from the deletion; a page without the end message emits none.
  expect(events).toEqual([EventEnum.EQUIP_LOAD_FINISHED, EventEnum.EQUIP_DELETE_FINISHED]);
});

test('the list of all items comes in pages, best equipment first, and once more after a lost link', () => {
  const all = [
    { id: 1, kind: SWORD },
    { id: 2, kind: 111 },
    { id: 3, kind: CHEST, expires: 60 },
    { id: 4, kind: ARMOUR },
  ];
  // A length of 4 covers only the message's id, so nothing is read although four items are in the
  // buffer.
  tell(all, 4);
  // The length promises 63 - 4 = 59 bytes, but 40 are available. Two items of 20 are read, and a
  // remainder below 20 would never be taken for a third.
  tell(all.slice(0, 2), 44 + 19);
  tell(all.slice(2));
  expect([ids(model.allEquipList), ids(model.equipList)]).toEqual([
    [1, 2, 3, 4],
    [2, 4, 1],
  ]);
  // All four lie in the bag, but the chest has a time of expiry and takes no cell.
  expect(role.usedWarehouseNum).toBe(3);
  const sword = model.allEquipList.get(1)!;

  // Marks the record, to show that a second load updates it instead of making a new one.
  sword.effectCurVal = 999;
  server.answer(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, {});
  tell([
    { id: 5, kind: FLAG },
    { id: 1, kind: SWORD, wearer: GUAN },
  ]);
  // Until the end message the former items stay: four of them and the new flag make 5.
  expect([model.allEquipList.size, sword.effectCurVal]).toEqual([5, 999]);
  server.answer(Protocol.S_2_C_EQUIPMENT_LOADALL_END, {});
  // Items 2, 3 and 4 were not named again and are gone. The sword was filed anew after the flag,
  // hence the order 5, 1.
  expect([ids(model.allEquipList), ids(model.equipWearList.get(GUAN))]).toEqual([[5, 1], [1]]);
  expect([model.allEquipList.get(1), role.usedWarehouseNum]).toEqual([sword, 0]);
  expect(events).toEqual([EventEnum.EQUIP_LOAD_FINISHED]);
});

test('an item is asked for its details when somebody looks, a whole bag bit by bit, and again after a lost link', () => {
  // Only this timer is faked, so that the test can release the delayed requests itself; the clock
  // is replaced separately and moves on by one with each reading.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  let now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now++);
  const bag = Array.from({ length: 25 }, (_, index) => ({ id: index + 1, kind: SWORD }));
  tell([...bag, { id: 99, kind: SWORD }]);
  expect(server.requests).toEqual([]);

  for (const { id } of bag) {
    // Reading the value is what counts as looking; item 99 is never read and so never asked for.
    void model.allEquipList.get(id)?.effectCurVal;
  }
  const { length } = server.requests;
  vi.advanceTimersByTime(1000);
  // Requests are turned into text because a set compares objects by identity. 25 different texts
  // among 25 requests prove that no item was asked for twice.
  const asked = new Set(server.requests.map(([, values]) => JSON.stringify(values)));
  expect([length, server.requests.length, asked.size]).toEqual([2, 25, 25]);

  // Both items come again, but only the first was looked at, so just one more request follows.
  tell([bag[0], { id: 99, kind: SWORD }]);
  vi.advanceTimersByTime(1000);
  // Restoring the mocks before the next test does not bring back real timers, so it is done here.
  vi.useRealTimers();
  expect(server.requests.slice(25).map(([, values]) => values)).toEqual([{ ep_db_id: 1 }]);
});

test('a stack shrinks to what the server says; casting uses its materials one by one', () => {
  tell([
    { id: 1, kind: CHEST, count: 5 },
    { id: 2, kind: IRON, count: 2 },
  ]);
  const left = (left_num: number) => {
    server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: 1, left_num });
    return model.storeItemsList.get(1)?.leftNum;
  };
  // The first answer lowers 5 to 3. The second repeats the known count, which means that the whole
  // stack goes; the third finds nothing and changes nothing.
  expect([left(3), left(3), left(3)]).toEqual([3, undefined, undefined]);
  // Of 2 pieces one is left, still in four lists. The next call uses it up, and the last one meets
  // an unknown id and does nothing.
  model.deleteItem(2);
  expect([model.castItemList.get(IRON)?.leftNum, listsOf(2).length]).toEqual([1, 4]);
  model.deleteItem(2);
  model.deleteItem(2);
  expect([listsOf(2), role.usedWarehouseNum]).toEqual([[], 0]);
});

test('a flag rises or is damaged, whichever screens are open', () => {
  tell([{ id: 1, kind: FLAG }]);
  // Pairs of result and level: 0 is success, 1 a refusal that leaves the level at 5, and 2 a
  // failed step that damages the flag and lowers it to 4.
  const levels = [
    [0, 5],
    [1, 9],
    [2, 4],
  ].map(([ret, eqLevel]) => {
    server.answer(Protocol.S_2_C_BATTLE_FLAG_UPGRADE, { ret, eqId: 1, eqLevel });
    return model.allEquipList.get(1)?.level;
  });
  expect(levels).toEqual([5, 5, 4]);
});

test('generals put on, take off and exchange what they wear', () => {
  const { EQUIP, UN_EQUIP, FULL_1, FULL_2, BED } = INSTALL_TYPE;
  const toasts = vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
  const flags = [1, 2].map((id) => ({ id, kind: FLAG }));
  tell([...flags, { id: 3, kind: SWORD }, { id: 4, kind: SWORD, wearer: ZHANG }]);
  // Flag 2 displaces flag 1, which returns to the free flags but not to the bag. Nobody has item
  // 99, so the four answers make three events.
  change(EQUIP, GUAN, 1);
  change(EQUIP, GUAN, 2, 1);
  change(EQUIP, GUAN, 3);
  change(EQUIP, GUAN, 99);
  expect([listsOf(1).join(' '), listsOf(2).join(' '), listsOf(3).join(' ')]).toEqual([
    'all equip unworn flags goods',
    'all equip goods worn',
    'all equip worn',
  ]);
  expect(events).toEqual(Array(3).fill(EventEnum.EQUIP_INSTALL_EQUIPMENT));

  const worn = () => [GUAN, ZHANG].map((id) => ids(model.getEquipsByGeneralID(id)));
  const exchange = (flag: number, ret = 0) => {
    // The answer names no generals, so the request has to come first: the model remembers from it
    // who exchanges and whether flags go along.
    model.exchangeEquipments(GUAN, ZHANG, flag);
    server.answer(Protocol.S_2_C_EXCHANGE_ITEM, { ret });
    return worn();
  };
  // The refusal changes nothing. Without flags only the swords 3 and 4 change sides; with flags,
  // flag 2 goes over together with sword 4.
  expect([exchange(0, 1), exchange(0), exchange(1)]).toEqual([
    [[2, 3], [4]],
    [[2, 4], [3]],
    [[3], [2, 4]],
  ]);
  expect(model.allEquipList.get(2)?.generalId).toBe(ZHANG);

  events = [];
  // The second call finds nothing left to take off and emits nothing, so two events remain for
  // three answers.
  change(UN_EQUIP, ZHANG, ALL, ALL);
  change(UN_EQUIP, ZHANG, ALL, ALL);
  change(UN_EQUIP, GUAN, 3);
  expect([worn(), ids(model.storeItemsList), ids(model.flagsBagList)]).toEqual([
    [[], []],
    [4, 3],
    [1, 2],
  ]);
  expect(events).toEqual(Array(2).fill(EventEnum.EQUIP_UNINSTALL_EQUIPMENT));
  // Three refusals show a text; 99 is no known result and is passed over.
  for (const refusal of [FULL_1, FULL_2, BED, 99]) {
    change(refusal, GUAN, 3);
  }
  expect(toasts).toHaveBeenCalledTimes(3);
});

/**
 * With -1 the kind of binding decides, and an unknown one such as 9 counts as unlocked. With 0 the
 * item is unlocked in spite of its kind 2, and a positive time means that unlocking is under way.
 */
const { UNLOCK, NORMAL, ADVANCE, LOCKING } = EQUIPMENT_LOCK_TYPE;
test.each([
  { leave_time: -1, bind_type: 0, state: NORMAL },
  { leave_time: -1, bind_type: 2, state: ADVANCE },
  { leave_time: -1, bind_type: 9, state: UNLOCK },
  { leave_time: 0, bind_type: 2, state: UNLOCK },
  { leave_time: 3600, bind_type: 1, state: LOCKING },
])('details with the lock $leave_time, $bind_type', ({ leave_time, bind_type, state }) => {
  tell([{ id: 1, kind: FLAG }]);
  const info = {
    ...new Protocol_S2C_SingleEquipmentItemInfo(),
    ep_level: 9,
    leave_time,
    bind_type,
  };
  const flag_effect = [{ effect_type: 1, effect_value: 0.05 }];
  const details = { ...info, ep_crit_rate: 2.1, is_new: 1, flag_effect };
  // Item 2 is not held, so its details are dropped and add no events.
  for (const ep_db_id of [1, 2]) {
    server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, { ...details, ep_db_id });
  }
  const flag = model.allEquipList.get(1)!;
  // The level stays at 1 although the details say 9, and a rate of 2.1 is rounded up to 3.
  expect(flag).toMatchObject({ level: 1, critRateVal: 3, leaveType: state });
  // The remaining seconds become a point in time; a precision of 0 allows a difference of less
  // than half a second.
  expect(flag.leaveTime).toBeCloseTo(leave_time > 0 ? Date.now() / 1000 + 3600 : 0, 0);
  expect(flag.flagEffects).toMatchObject([{ effectVal: 0.05, effectName: '全军攻击' }]);
  expect(events).toEqual([EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, EventEnum.EQUIP_FLAG_SHOW_NEW]);
  // Details without effects clear the former ones.
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, { ...info, ep_db_id: 1 });
  expect(flag.flagEffects).toEqual([]);
});

test('what is bought joins its like; what is cast takes the place of the old', () => {
  const buy = (equipmentId: number, left_num: number, ret = 0) => {
    const equipmentTypeId = CHEST;
    server.answer(Protocol.S_2_C_BUY_EQUIPMENT, { ret, equipmentId, equipmentTypeId, left_num });
    return model.storeItemsList.get(equipmentId)?.leftNum;
  };
  // A refused purchase adds nothing. The number in the answer is the new total and not an
  // increase, so the stack holds 2 and not 3.
  expect([buy(1, 1, 1), buy(1, 1), buy(1, 2)]).toEqual([undefined, 1, 2]);

  tell([
    { id: 2, kind: SWORD, wearer: GUAN },
    { id: 3, kind: SWORD },
  ]);
  const cast = (src_eq_id: number, ep_id: number) =>
    model.amendEquipmentData({ src_eq_id, ep_id, ep_template_id: 111, ep_level: 5 });
  // The result takes over the wearer of the old item. It may also keep the id, as 3 does, and is
  // then filed anew at the end; the unknown source 77 gives nothing.
  cast(2, 20);
  cast(3, 3);
  cast(77, 78);
  expect([ids(model.allEquipList), ids(model.equipWearList.get(GUAN))]).toEqual([[1, 20, 3], [20]]);
  expect(model.equipBagList.get(3)).toMatchObject({
    id: 111,
    level: 5,
    type: ITEM_TYPE.ITEM_WEAPON,
  });
  model.onSellEquipment({ ret: 0, ep_db_id: 1, left_num: 1 });
  // The answer's own field marks the sale of a flag, so the item goes whole, here even a weapon.
  model.onSellEquipment({ ret: 0, eqId: 3, costCloth: 1 }, true);
  expect([model.allEquipList.get(1)?.leftNum, listsOf(3)]).toEqual([1, []]);
});

test.each([
  ['a weapon below level 120', 108, Kind.COIN, 60_000],
  ['one above it', 109, Kind.ORANGE_JADE, 20],
  ['armour for duels', 10_103, Kind.COIN, 6000],
  ['plain material', IRON, Kind.COIN, 2000],
  ['the rarest', 1404, Kind.ORANGE_JADE, 70],
  ['a key', 1441, Kind.ORANGE_JADE, 300],
])('the price of %s', (_, kind, type, num) => {
  expect(EquipmentData.ofKind(kind).getSellReward()).toMatchObject({
    type,
    num,
    icon: `images/ResType/res_${type}`,
  });
  // A price comes from the kind alone, without asking the server for details.
  expect(server.requests).toEqual([]);
});

test('items are sought on the maps where the player can go, and twice at once without harm', async () => {
  // The drop table is rewritten below and filled only once for all tests, so a test placed after
  // this one would see these drops.
  const { dropItemMap, dropSkillMap } = StaticData.instance.dropListJson;
  const drops = dropItemMap as Map<number, DropRow[]>;
  const drop = (mapId: number, objId: number, more: Partial<DropRow> = {}): DropRow => {
    const what = { ident: 0, costType: Kind.EQUIPMENT, valueId: SWORD };
    return { ...what, campaignType: 'Campaign', mapId, objId, ...more };
  };
  const npcs = async (chapter: number) => {
    const map = await StaticData.instance.readInstanceMap(`instance/chapter_${chapter}`);
    return Object.values(map!.data.Object).map(({ ident }) => drop(chapter, ident));
  };
  const [first, second] = await Promise.all([npcs(1), npcs(2)]);
  const [SEA, ABROAD] = [160, 166];
  // None of these may be found: an enemy missing from its map, two maps closed to the search, and
  // a map that does not exist.
  const nowhere = [drop(1, 9999), drop(SEA, 16_001), drop(ABROAD, 16_601), drop(9999, 1)];
  const tower = drop(1, 1, { campaignType: 'Tower' });
  drops.clear();
  // The drops in the tower and the raid name the same place, yet only one link is expected for it:
  // the raid is left out.
  drops.set(SWORD, [first[0], tower, ...nowhere, drop(1, 1, { campaignType: 'Raid' })]);
  drops.set(111, [second[0]]);

  const found = (links: EquipmentLinkData[] = []) =>
    links.map(({ campaignId, npcId, equipId }) => [campaignId, npcId, equipId]);
  const ofSword = [
    [1, first[0].objId, SWORD],
    [1, 1, SWORD],
  ];
  const all = [...ofSword, [2, second[0].objId, SWORD]];
  const { ITEM_WEAPON, ITEM_BOX } = ITEM_TYPE;
  // Both searches start before either has ended. They must give equal lists that share their
  // links.
  const both = await Promise.all([1, 2].map(() => model.getEquipmentsTypeById(ITEM_WEAPON)));
  expect([...both.map(found), found(await model.getLinkData(SWORD))]).toEqual([all, all, ofSword]);
  expect(both[0]![0]).toBe(both[1]![0]);
  // A type without drops gives undefined, whereas a single kind without drops gives an empty list.
  expect(await model.getEquipmentsTypeById(ITEM_BOX)).toBeUndefined();
  expect(await model.getLinkData(CHEST)).toEqual([]);
  const [[card]] = dropSkillMap;
  expect((await model.getSkillLinkData(card))[0]).toMatchObject({ campaignType: 0 });

  // With many enemies the last ones on passed maps are shown, with few all in their order.
  const pass = vi.spyOn(role.campaign, 'isPassInstance').mockImplementation((id) => id <= 2);
  drops.set(SWORD, [...first, ...second]);
  drops.delete(111);
  const many = found(await model.getdropEquipmentData(ITEM_WEAPON));
  // At most 15 links are shown, beginning with the last enemy of map 2 and going back into map 1.
  expect([many.length, many[0], many[14][0]]).toEqual([15, [2, second.at(-1)!.objId, SWORD], 1]);
  // Now only map 1 is passed, and its five enemies keep the order of the table.
  pass.mockImplementation((id) => id === 1);
  drops.set(SWORD, first.slice(0, 5));
  const few = found(await model.getdropEquipmentData(ITEM_WEAPON));
  expect(few.map(([, npc]) => npc)).toEqual(first.slice(0, 5).map(({ objId }) => objId));
});
