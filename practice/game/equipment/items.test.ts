/*
 * Plays the item features together on one player: selling, wearing, chests, locks, bag cells and
 * duel weapons. Each test starts from an emptied bag at level 60 and checks the answers along with
 * the player's stored state. Time is simulated, so waits of minutes or days pass only through
 * advanceTimersByTime.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EQUIPMENT_BIND_TYPE, INSTALL_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { makeGeneral } from '../general/generals';
import cells from '../store/equipmentCells.feature';
import chests from '../store/equipmentChests.feature';
import trade from '../store/equipmentTrade.feature';
import equipment from './equipment.feature';
import dressing from './equipmentDressing.feature';
import duelWeapons from './equipmentDuelWeapons.feature';
import { addItem, findItem, gainItem } from './items';

const SWORD = 102;
const BETTER_SWORD = 103;
const ARMOUR = 202;
const HALBERD_OF_LEVEL_200 = 111;
const FLAG = 1111;
const DART = 8101;
const MIRROR = 9101;
const CHEST_OF_LEVEL_10 = 1202;
const CHEST_OF_LEVEL_80 = 1206;
const CUP = 1432;
/**
 * Sent in place of an item id to take off everything a general wears.
 */
const ALL = CommonConfig.GENERAL_MAX_VALUE_ID;
const DAY = 86_400_000;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubEnv('PRACTICE_SPEED', '1');
});
afterEach(() => vi.unstubAllEnvs());

/** A lord of level 60 with an empty bag. */
function begin() {
  const game = play([equipment, cells, chests, dressing, duelWeapons, trade]);
  const { player } = game;
  vi.spyOn(player, 'level', 'get').mockReturnValue(60);
  // The array is emptied in place because the duel weapon feature has kept a reference to it since
  // play started; a new array would leave that feature with the old one.
  player.items.length = 0;
  // Adds items without a check for room, so a test can overfill the bag. For kinds stored singly,
  // only the first of several is returned.
  const give = (kind: number, count = 1) => addItem(player, kind, count)[0];
  return { ...game, give };
}

test('what is sold is gone, and paid for once; some things stay', () => {
  const { player, ask, give } = begin();
  const sell = (ep_db_id: number, num: number) =>
    ask(Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, { ep_db_id, num }).get(
      Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE,
    );
  const coins = player.goods.get(Kind.COIN);
  const { id } = give(CUP, 5);
  // Zero, negative and excessive amounts change nothing. Selling 3 and then 2 empties the stack of
  // five, and the last request finds no item.
  expect([0, -2, 6, 3, 2, 1].map((num) => sell(id, num))).toMatchObject([
    { ret: 1, left_num: 5 },
    { ret: 1, left_num: 5 },
    { ret: 1, left_num: 5 },
    { ret: 0, left_num: 2 },
    { ret: 0, left_num: 0 },
    { ret: 1, left_num: 0 },
  ]);
  // Five cups at 3,000 coins each; the refused sales paid nothing.
  expect(player.goods.get(Kind.COIN) - coins).toBe(15_000);

  const [worn, stamped, locked, flag] = [SWORD, SWORD, SWORD, FLAG].map((kind) => give(kind));
  worn.generalId = 5;
  stamped.stamps[2] = 1;
  locked.lock(EQUIPMENT_BIND_TYPE.NORMAL);
  // Being worn, stamped or locked blocks a sale, and so do the kinds of the flag and the chest.
  // The flag is sold by its own request below.
  for (const item of [worn, stamped, locked, flag, give(CHEST_OF_LEVEL_10)]) {
    expect(sell(item.id, 1)).toMatchObject({ ret: 1, left_num: 1 });
  }

  flag.level = 2;
  const sellFlag = () =>
    ask(Protocol.C_2_S_BATTLE_FLAG_SELL, { eqId: flag.id }).get(Protocol.S_2_C_BATTLE_FLAG_SELL);
  // The second sale finds no flag, so the 120 cloth is paid only once.
  expect([sellFlag(), sellFlag()]).toMatchObject([{ ret: 0, costCloth: 120 }, { ret: 1 }]);
  expect(player.goods.get(Kind.CLOTH)).toBe(120);
});

test('generals wear one item of each type, and need room for what they take off', () => {
  const { player, ask, give } = begin();
  const { EQUIP, UN_EQUIP, FULL_1, FULL_2, BED } = INSTALL_TYPE;
  const [{ id: first }, { id: second }] = [player.generals[0], makeGeneral(27, 1)];
  player.generals.push(makeGeneral(second, 1));
  const [sword, better, armour] = [SWORD, BETTER_SWORD, ARMOUR].map((kind) => give(kind));
  const put = (item_id: number, genaral_id = first) =>
    ask(Protocol.C_2_S_EQUIP_ITEM, { genaral_id, item_id }).get(Protocol.S_2_C_ITEM_CHAGE_RES);
  const takeOff = (item_id: number) =>
    ask(Protocol.C_2_S_UNEQUIP_ITEM, { genaral_id: first, item_id }).get(
      Protocol.S_2_C_ITEM_CHAGE_RES,
    );

  // The better sword takes the place of the first one, whose id is reported back; the armour is of
  // another type and replaces nothing.
  expect([sword, better, armour].map(({ id }) => put(id))).toMatchObject([
    { ret: EQUIP, effect_item_id: 0 },
    { ret: EQUIP, effect_item_id: sword.id },
    { ret: EQUIP, effect_item_id: 0 },
  ]);
  // In order: an item another general wears, an unknown general, a level above the lord's 60, a
  // thing that cannot be worn, and an id without an item.
  const refused = [
    put(better.id, second),
    put(sword.id, 9999),
    put(give(HALBERD_OF_LEVEL_200).id),
    put(give(CUP).id),
    put(0),
  ];
  expect(refused).toMatchObject(refused.map(() => ({ ret: BED })));

  const exchange = (generalId1: number, generalId2: number) =>
    ask(Protocol.C_2_S_EXCHANGE_ITEM, { generalId1, generalId2, exchangeFlag: 0 });
  const flag = Object.assign(give(FLAG), { generalId: first });
  // The sword and armour change hands but the flag stays with its general. The next exchange names
  // an unknown general and must move nothing.
  exchange(first, second);
  exchange(second, 9999);
  expect([better, armour, flag].map(({ generalId }) => generalId)).toEqual([second, second, first]);
  exchange(first, second);

  // The bag contains the sword, the halberd and the cup.
  player.info.warehouse_num = 3;
  // Three cells are full with three loose items, so neither one item nor the whole set can come
  // off.
  expect([takeOff(armour.id), takeOff(ALL)]).toMatchObject([{ ret: FULL_1 }, { ret: FULL_2 }]);
  // Two free cells are just enough for the better sword and the armour. A second request finds
  // nothing to take off.
  player.info.warehouse_num = 5;
  const off = { ret: UN_EQUIP, req_item_id: ALL, effect_item_id: ALL };
  expect([takeOff(ALL), takeOff(ALL)]).toMatchObject([off, { ret: BED }]);
});

test('chests give what they promise; what finds no room waits a week for it', () => {
  const { player, ask, give } = begin();
  const open = (ep_db_id: number, num: number) =>
    ask(Protocol.C_2_S_USE_CHEST, { ep_db_id, num }).get(Protocol.S_2_C_ACTIVITY_USE_CHEST);
  const chest = give(CHEST_OF_LEVEL_10, 3);
  // The opened chests leave the bag, so their three swords fit into the three cells.
  player.info.warehouse_num = 3;
  const contents = [
    { cost_type: Kind.COIN, value: 0, num: 50_000 },
    { cost_type: Kind.GOLD, value: 0, num: 50 },
    { cost_type: Kind.EQUIPMENT, value: SWORD, num: 1 },
  ];
  expect(open(chest.id, 3)).toEqual({ rewards: [...contents, ...contents, ...contents] });
  const nothing = { rewards: [] };
  // The first chest is used up, and the second needs a higher level than 60.
  expect([open(chest.id, 1), open(give(CHEST_OF_LEVEL_80).id, 1)]).toEqual([nothing, nothing]);

  const draw = (id: number) =>
    ask(Protocol.C_2_S_DRAW_EQUIPMENT, { ep_db_id: id }).get(Protocol.S_2_C_DRAW_EQUIPMENT);
  // Three swords and the unopened chest already exceed the three cells, so both pieces of armour
  // become temporary.
  gainItem(player, () => {}, ARMOUR, 2);
  const [waiting, late] = player.items.filter(({ isTemporary }) => isTemporary);
  expect([waiting.secondsLeft, draw(waiting.id)]).toEqual([
    7 * 86_400,
    { ret: 1, ep_db_id: waiting.id },
  ]);
  player.info.warehouse_num = 9;
  // Nine cells give the item a place. It is then no longer waiting, so a second draw is refused.
  expect([draw(waiting.id), draw(waiting.id)]).toMatchObject([{ ret: 0 }, { ret: 1 }]);
  vi.advanceTimersByTime(7 * DAY);
  expect(draw(late.id)).toMatchObject({ ret: 1 });
  // The expired item is reported as deleted in answer to the next keep-alive. The one drawn in
  // time is still there after the week.
  const deleted = ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_EQUIPMENT_DELETE);
  expect(deleted).toEqual({ ep_db_id: late.id, left_num: 0 });
  expect([findItem(player, late.id), findItem(player, waiting.id)]).toEqual([undefined, waiting]);
});

test('a locked item opens after its time, unless the player thinks better of it', () => {
  const { ask, give } = begin();
  const { NONE, ADVANCE } = EQUIPMENT_BIND_TYPE;
  const { id: eqid } = give(105);
  const bind = (bind_type: EQUIPMENT_BIND_TYPE) =>
    ask(Protocol.C_2_S_EQUIP_BIND, { eqid, bind_type }).get(Protocol.S_2_C_EQUIP_BIND);
  // Unlocking takes repeated requests: the first has nothing to unlock, the second locks, the
  // third starts three days of waiting, the fourth cancels that, and the fifth starts it anew.
  const states = [NONE, ADVANCE, NONE, NONE, NONE].map(bind);
  vi.advanceTimersByTime(3 * DAY);
  // A `leavetime` of -1 means locked with no countdown running. The final request comes after the
  // three days and finds the item open.
  expect([...states, bind(NONE)]).toEqual([
    { eqid, leavetime: 0, bindtype: NONE },
    { eqid, leavetime: -1, bindtype: ADVANCE },
    { eqid, leavetime: 3 * 86_400, bindtype: ADVANCE },
    { eqid, leavetime: -1, bindtype: ADVANCE },
    { eqid, leavetime: 3 * 86_400, bindtype: ADVANCE },
    { eqid, leavetime: 0, bindtype: NONE },
  ]);
});

test('cells come free after some time online, sooner for gold, and from the fiftieth on for gold alone', () => {
  const { player, ask } = begin();
  const { info, goods } = player;
  // Brings the gold to exactly 1000, whatever the player started with.
  goods.add(Kind.GOLD, 1000 - goods.get(Kind.GOLD));
  const states: number[][] = [];
  const look = () => states.push([info.warehouse_num, goods.get(Kind.GOLD)]);
  // Each row holds the cells and the gold after a request. Speeding up adds no row of its own, so
  // its price first shows in the row of the purchase after it.
  const unbind = () => ask(Protocol.C_2_S_UNBIND_WAREHOUSE_CELL, {}) && look();
  const buy = () => ask(Protocol.C_2_S_ADD_WAREHOUSE_NUM, {}) && look();

  info.warehouse_num = 48;
  unbind();
  // Just over ten minutes free one cell. The second request right after it is too early again.
  vi.advanceTimersByTime(601_000);
  unbind();
  unbind();
  ask(Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL, {});
  // Only the first call costs 10 gold, as the cell is then ready to be opened.
  ask(Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL, {});
  buy();
  unbind();
  buy();
  for (const cells of [199, 200, 400]) {
    info.warehouse_num = cells;
    buy();
  }
  // Buying is refused at 49 cells and works from 50 on. The price is 10 gold up to the 200th cell
  // and 50 for the 201st, and at 400 cells nothing more is sold.
  expect(states).toEqual([
    [48, 1000],
    [49, 1000],
    [49, 1000],
    [49, 990],
    [50, 990],
    [51, 980],
    [200, 970],
    [201, 920],
    [400, 920],
  ]);
});

test('the lord wears weapons of his own, and makes one of two that are alike', () => {
  const { player, ask, give } = begin();
  const [one, two, mirror, ...others] = [DART, DART, MIRROR, DART, DART, DART, DART, DART].map(
    (kind) => give(kind).id,
  );
  const wear = (destPos: number, newItemId: number) =>
    ask(Protocol.C_2_S_EQUIP_GF_ITEM, { destPos, resPos: -1, newItemId });
  const put = (destPosType: number, newItemId: number) =>
    ask(Protocol.C_2_S_COMPOSITE_PUTIN_ITEM, { destPosType, resPosType: -1, newItemId });
  // Only the first of these three succeeds: the mirror cannot fill two slots, and slot 3 does not
  // exist.
  wear(0, mirror);
  wear(1, mirror);
  wear(3, others[0]);
  put(0, one);
  // Refused because the mirror differs in kind from the dart in the other slot. The next request
  // fails as well, since that dart is already in a slot.
  put(1, mirror);
  put(1, one);
  put(1, two);
  expect([player.info.gf_item_id, player.info.comp_item_id]).toEqual([
    [mirror, 0, 0],
    [one, two],
  ]);
  const composed = ask(Protocol.C_2_S_COMPOSITE_ITEM, { itemId1: one, itemId2: two });
  // The result takes the first composition slot, which gives its id.
  const epDBId = player.info.comp_item_id[0];
  expect(composed.get(Protocol.S_2_C_COMPOSITE_ITEM)).toEqual({ ret: 0, epDBId });
  expect(findItem(player, epDBId)?.kind).toBe(DART + 1);

  // Four of the five darts become one of the third grade.
  const all = ask(Protocol.C_2_S_ONE_KEY_COMPOSITE_ITEM, {});
  // The weapon composed last is at the end of the list. The dart made earlier still lies in a
  // composition slot, so it is not free and takes no part.
  const best = player.items.at(-1)!;
  // Four darts become two of the second grade and then one of the third. The two in between are
  // not mentioned, and the fifth dart stays.
  expect(all.get(Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM)).toMatchObject({
    item: `${others.slice(0, 4).join()};${best.id},${DART + 2}`,
  });
  const takeOff = () =>
    ask(Protocol.C_2_S_UNEQUIP_GF_ITEM, { pos: 0 }).get(Protocol.S_2_C_UNEQUIP_GF_ITEM);
  // The second request meets an empty slot, which has its own result, 2, distinct from a full
  // store.
  expect([takeOff(), takeOff()]).toEqual([{ ret: 0 }, { ret: 2 }]);
});
