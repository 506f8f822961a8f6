/*
 * Plays through the bag page on a test stage: tests give the role items, open the page, tap its
 * nodes, and then look at cells, toasts and sent requests. They hand in the server's answers
 * themselves, which lets them check what holds between a request and its answer. The stage and the
 * role are shared by all tests here, so `beforeEach` sets the role back, and `open` has to come
 * before toasts or requests are counted, because it empties both lists.
 */
import { giveItem, type Owned, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EQUIP_ACTION } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, Picture, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CostInfoData } from '@/static_data/CostInfoData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { StoreItemLogic } from './StoreItemLogic';

const { MOUDLE_EQUIP_WAREHOUSE } = MOUDLE_TYPE;
const [SWORD, SILVER_CHEST, LEVEL_80_CHEST, HOLY_IRON] = [104, 1222, 1206, 1401];
const HOUR = 3600;

const { role, server, toasts } = await openTestStage();
let page: Node;
let lordLevel = 0;

beforeAll(() => {
  // The mock reads `lordLevel` at each call, so a test changes the player's level just by setting
  // the variable.
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
});
beforeEach(() => {
  lordLevel = 250;
  // With 0 seconds online no free cell is due, so a test that needs one has to raise the time
  // itself.
  Object.assign(role, { warehouseNum: 30, gold: 1000, money: 1000, onlineSecond: 0 });
  role.warehouseCellInfo = { id: 2, online_second: 0, cost: 0 };
  takeItems(server, role);
});

/**
 * Returns the object that the role itself holds, so tests can change it in place and find its cell
 * by identity.
 */
const own = (kind: number, owned?: Owned): EquipmentData =>
  role.equipment.allEquipList.get(giveItem(server, kind, owned))!;

async function open(): Promise<void> {
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_EQUIP_WAREHOUSE);
  await settle();
  page = window.node.find(`container/${MOUDLE_EQUIP_WAREHOUSE}`)!;
  // Opening the page may leave toasts or requests behind; from here on both lists hold just what
  // the test causes.
  toasts.length = 0;
  server.requests.length = 0;
}

const at = (path: string): Node => page.find(path)!;
const button = (name: string) => at(name).getComponent(Button)!;
/**
 * A cell whose node is switched off does not count as shown.
 */
const cells = () =>
  at('left/body')
    .getComponentsInChildren(StoreItemLogic)
    .filter(({ node }) => node.active);
const cellOf = (item: EquipmentData) => cells().find(({ itemData }) => itemData === item)!;
/**
 * Undefined if no cell is marked, and also if the marked cell is empty.
 */
const chosen = () => cells().find(({ node }) => node.find('selected')!.active)?.itemData;
const dialog = () => UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW);
const count = () => at('left/border/item_count_text').getComponent(Label)!.text;

async function press(name: string): Promise<void> {
  tap(at(name));
  await settle();
}

test('the shelves hold all items, then empty cells, and last the one to be bought', async () => {
  for (let item = 0; item < 9; item++) {
    own(SWORD);
  }
  // This one waits outside the bag: 10 cells hold an item, but the count says 9 of 12. With the
  // cell to be bought, 13 are shown.
  own(SWORD, { seconds: HOUR });
  role.warehouseNum = 12;
  await open();
  expect(cells().map(({ isLock }) => isLock)).toEqual([...Array(12).fill(false), true]);
  expect([cells().filter(({ itemData }) => itemData).length, count()]).toEqual([10, '9/12']);

  // Items without a cell of the player are shown beyond his cells.
  role.warehouseNum = 9;
  // Now 9 items lie in the bag and 2 wait outside. These 11 go beyond the 9 cells he owns, and the
  // one to be bought makes 12.
  own(SWORD, { seconds: HOUR });
  // The `9/9` below shows that this answer adds no cell; it serves to have the page drawn again at
  // the next tick.
  server.answer(Protocol.S_2_C_ADD_WAREHOUSE_NUM, { ret: 1 });
  clock.tick();
  expect([cells().length, count()]).toEqual([12, '9/9']);
});

const TIMED = { id: 2, seconds: 1200 };
// The rows lie at the edges. At 1200 seconds the cell still costs gold, at 1201 it is free, even
// for an owner of 50 cells. Without free time, 49 cells lead to shortening the wait and 50 to
// adding a cell, and between 199 and 200 the price goes from 10 to 50.
test.each([
  { owned: 30, online: TIMED.seconds + 1, price: '', id: Protocol.C_2_S_UNBIND_WAREHOUSE_CELL },
  { owned: 49, online: TIMED.seconds, price: '10', id: Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL },
  { owned: 50, online: TIMED.seconds + 1, price: '', id: Protocol.C_2_S_UNBIND_WAREHOUSE_CELL },
  { owned: 50, online: 0, price: '10', id: Protocol.C_2_S_ADD_WAREHOUSE_NUM },
  { owned: 199, online: 9999, price: '10', id: Protocol.C_2_S_ADD_WAREHOUSE_NUM },
  { owned: 200, online: 0, price: '50', id: Protocol.C_2_S_ADD_WAREHOUSE_NUM },
  { owned: 399, online: 0, price: '50', id: Protocol.C_2_S_ADD_WAREHOUSE_NUM },
])('with $owned cells and $online seconds the next one costs "$price"', async (cell) => {
  Object.assign(role, { warehouseNum: cell.owned, onlineSecond: cell.online });
  await open();
  await buy();
  const asked = question()!.node.find('spBg/texts/lines/content')!.getComponent(RichText)!.text;
  // Leaves just the digits, so an empty string means that the question names no price.
  expect(asked.replace(/\D/g, '')).toBe(cell.price);
  question()!.onConfirm();
  expect(server.sent(cell.id)).toHaveLength(1);
});

test('the time that passes while he plays brings the player his cell', () => {
  const { id, seconds } = TIMED;
  server.answer(Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO, { id, online_second: 200, cost: 0 });
  // 200 seconds are served already. Another 1000 make exactly 1200, which is not enough yet; one
  // more second makes 1201 and frees the cell.
  const states = [seconds - 200, 1].map((passed) => {
    vi.setSystemTime(Date.now() + passed * 1000);
    return role.warehouse.isCellFree;
  });
  expect(states).toEqual([false, true]);
});

/** Taps the cell behind all others. */
async function buy(): Promise<void> {
  const list = at('left/body/ScrollView');
  // The cell to be bought comes last, so the list goes to its end and gets a tick before the cell
  // is looked for.
  list.getComponent(ScrollView)!.scrollToBottom();
  clock.tick();
  tap(cells().find(({ isLock }) => isLock)!.node);
  await settle();
}

test('time that was bought gives the cell at the next tap; without gold or room there is none', async () => {
  await open();
  // From now on `buyCell` finds the cell free, so the next question leads to the request that
  // takes it, not to a second payment.
  server.answer(Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL, { cost: 10 });
  await buy();
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_UNBIND_WAREHOUSE_CELL)).toHaveLength(1);
  // Brings the cells from 30 to 31. The wait for the next one then begins, so it is not free at
  // once.
  server.answer(Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, { next_id: 3 });
  expect([role.warehouseNum, role.warehouse.isCellFree]).toEqual([31, false]);

  // Too little for the next cell, so a toast comes in place of the question.
  role.gold = 9;
  await buy();
  // With so many cells there is no price any more. That is what the player is told, although his 9
  // gold would be too little as well.
  role.warehouseNum = 400;
  server.answer(Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, { next_id: 3 });
  clock.tick();
  await buy();
  expect(toasts).toEqual([getText('dialog.storage.error5'), getText('dialog.storage.error7')]);
});

test('the chosen item stays chosen as others come; when it has gone, what lies in its place is', async () => {
  const [first, second, third] = [own(SWORD, { level: 9 }), own(SWORD, { level: 8 }), own(SWORD)];
  await open();
  tap(cellOf(second).node);
  const best = own(SWORD, { level: 10 });
  // Both changes meet in one tick: a better sword has come and the first one has gone. The choice
  // has to follow the item, not the number of its cell.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: first.dbId, left_num: 0 });
  clock.tick();
  expect(chosen()).toBe(second);
  // The choice goes from the second to the third, and from there to the last sword that is left.
  for (const [gone, next] of [
    [second, third],
    [third, best],
  ]) {
    server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: gone.dbId, left_num: 0 });
    clock.tick();
    expect(chosen()).toBe(next);
  }
});

// `shown` names the visible buttons; `usable` and `sold` say whether using and selling can be
// pressed. A sword above level 1 offers lowering in place of the sale. The level chest keeps its
// sale button, but it cannot be pressed, since `canSale` turns such chests down.
test.each([
  { what: 'a sword', kind: SWORD, shown: ['putOn', 'saleBtn'], usable: false, sold: true },
  {
    what: 'a raised sword',
    kind: SWORD,
    level: 2,
    shown: ['putOn', 'oneKeyDownLevel'],
    usable: false,
    sold: true,
  },
  { what: 'a chest', kind: SILVER_CHEST, shown: ['useBtn', 'saleBtn'], usable: true, sold: true },
  {
    what: 'a level chest',
    kind: LEVEL_80_CHEST,
    shown: ['useBtn', 'saleBtn'],
    usable: true,
    sold: false,
  },
  { what: 'a material', kind: HOLY_IRON, shown: ['useBtn', 'saleBtn'], usable: false, sold: true },
])('the buttons fit $what', async ({ kind, level, shown, usable, sold }) => {
  own(kind, { level });
  await open();
  const names = ['useBtn', 'putOn', 'saleBtn', 'oneKeyDownLevel'];
  // Both lists are sorted, so it matters which buttons show and not where they stand.
  expect(names.filter((name) => at(name).active).sort()).toEqual(shown.sort());
  expect(button('useBtn').interactable).toBe(usable);
  expect(button('saleBtn').interactable).toBe(sold);
  expect(at('left/res').active).toBe(sold && shown.includes('saleBtn'));
});

test('what waits outside is counted down by the real time, and cannot be used', async () => {
  const chest = own(SILVER_CHEST, { seconds: 90 });
  await open();
  // The time moves on without a tick. A countdown that went by ticks would still stand at 90,
  // while the real time leaves 90 - 60 = 30 seconds.
  vi.setSystemTime(Date.now() + 60_000);
  tap(cellOf(chest).node);
  expect(at('info/avatar_border/icon/time').getComponent(Label)!.text).toBe('00:00:30');
  await press('useBtn');
  expect(toasts).toEqual([getText('store.temporary.item.use')]);
});

// Selling

test.each([
  { what: 'locked', change: { leaveType: 1 }, says: 'eq.locking.error1' },
  { what: 'stamped', change: { stampsData: [0, 4, 0] }, says: 'stote.item.cant.sell1' },
  { what: 'too dear for the treasury', change: {}, money: 1999, says: 'dialog.workshop.error3' },
])('a sword that is $what is not sold', async ({ change, money = 0, says }) => {
  Object.assign(own(SWORD), change);
  await open();
  // Without `money` the treasury is full to the last coin, so the first two rows also prove that
  // lock and stamps are looked at before the room for silver. With room for 1999 the sword's price
  // does not fit.
  role.money = Formula.getMaxCoin() - money;
  await press('saleBtn');
  expect([question(), toasts]).toEqual([null, [getText(says)]]);
});

test('a sale is asked for once, counts also after the bag was closed, and of a stack leaves the rest', async () => {
  const sword = own(SWORD);
  const iron = own(HOLY_IRON, { count: 5 });
  await open();
  // One coin more of room than in the refused case above, and the sale goes through: the price may
  // fill the treasury exactly.
  role.money = Formula.getMaxCoin() - 2000;
  await press('saleBtn');
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE)).toEqual([
    { ep_db_id: sword.dbId, num: 1 },
  ]);
  await settle();
  // The answer comes when the page is closed already, and still has to take the sword out of the
  // bag.
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_EQUIP_WAREHOUSE);
  answerSale(sword, 0);
  expect(role.equipment.allEquipList.has(sword.dbId)).toBe(false);

  role.money = 0;
  await open();
  // Of 5 pieces 2 are left, so the toast has to speak of 3.
  answerSale(iron, 2);
  clock.tick();
  expect([toasts.length, toasts[0], iron.leftNum]).toEqual([1, expect.stringContaining('*3'), 2]);
  expect(cellOf(iron).node.find('num')!.getComponent(Label)!.text).toBe('2');
});

/**
 * `left_num` is what remains of the stack, not what was sold; 0 takes the item away.
 */
function answerSale({ dbId: ep_db_id }: EquipmentData, left_num: number): void {
  server.answer(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, { ret: 0, ep_db_id, left_num });
}

test('the count dialog keeps to the stack, and ends with it', async () => {
  const iron = own(HOLY_IRON, { count: 15 });
  await open();
  await press('saleBtn');
  const content = dialog()!.node.find('bg/mid_parent/body')!.children[0];
  const field = content.find('input')!.getComponent(EditBox)!;
  // The number starts at 1. Ten more make 11, the next ten stop at the stack's 15, then come 14
  // and 4, and ten less stop at 1 before `max` goes to 15.
  const steps = ['add10', 'add10', 'dec', 'dec10', 'dec10', 'max'].map((name) => {
    tap(content.find(name)!);
    return field.text;
  });
  expect(steps).toEqual(['11', '15', '14', '4', '1', '15']);
  // The stack shrinks under the open dialog, which has to bring its number from 15 down to 3 and
  // sell no more than that.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: iron.dbId, left_num: 3 });
  expect(field.text).toBe('3');
  dialog()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE)).toEqual([
    { ep_db_id: iron.dbId, num: 3 },
  ]);

  await settle();
  await press('saleBtn');
  // With nothing left to sell, the dialog closes without a tap and tells the player why.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: iron.dbId, left_num: 0 });
  expect([dialog(), toasts.at(-1)]).toEqual([null, getText('store.gone')]);
});

test('equipment is lowered after a question, unless it is locked or the treasury full', async () => {
  const sword = own(SWORD, { level: 9 });
  await open();
  const money = Formula.getMaxCoin();
  role.money = money;
  await press('oneKeyDownLevel');
  // A single coin of room is enough to get past the treasury, so the second toast is about the
  // lock.
  role.money = money - 1;
  sword.leaveType = 1;
  await press('oneKeyDownLevel');
  expect(toasts).toEqual([getText('dialog.intensify.error3'), getText('eq.locking.error1')]);
  sword.leaveType = 0;
  await press('oneKeyDownLevel');
  question()!.onConfirm();
  const action_id = EQUIP_ACTION.DEMOTION_ALL;
  expect(server.sent(Protocol.C_2_S_EQUIPMENT_ACTION)).toEqual([
    { ep_db_id: sword.dbId, action_id, is_force: 1, up_level: 1 },
  ]);
  const answer = { ret: 0, ep_db_id: sword.dbId, action_id, ep_level: 1, add_money: 70 };
  server.answer(Protocol.S_2_C_EQUIPMENT_ACTION, answer);
  clock.tick();
  // The toast names the 70 silver of the answer. Back at level 1 the sword cannot be lowered
  // further, so the sale button shows again.
  expect([toasts.at(-1), at('saleBtn').active]).toEqual([expect.stringContaining('70'), true]);
});

// Drawing and opening

test('what waits is drawn one by one, each item once, up to the first refusal', async () => {
  const waiting = [9, 8, 7].map((level) => own(SWORD, { level, seconds: HOUR }));
  await open();
  const draws = () => server.sent(Protocol.C_2_S_DRAW_EQUIPMENT);
  const answer = ({ dbId: ep_db_id }: EquipmentData, ret = 0) =>
    server.answer(Protocol.S_2_C_DRAW_EQUIPMENT, { ret, ep_db_id });
  await press('oneKeyGetAll');
  // The first draw has no answer yet, so the second press must not send another.
  await press('oneKeyGetAll');
  expect(draws()).toHaveLength(1);
  answer(waiting[0]);
  // An accepted draw sends the next one at once. With an `expireTime` of -1 the item no longer
  // counts as temporary, and it keeps its level.
  expect([waiting[0].expireTime, waiting[0].level, draws().length]).toEqual([-1, 9, 2]);
  // The refusal ends the row: the third item is not asked for, and no toast says that all is done.
  answer(waiting[1], 1);
  expect([draws().length, toasts]).toEqual([2, []]);

  // A new press begins again with the refused item and goes on to the last, after which one toast
  // closes the row.
  await press('oneKeyGetAll');
  answer(waiting[1]);
  answer(waiting[2]);
  expect(toasts).toEqual([getText('dialog.storage.text2')]);
  await press('oneKeyGetAll');
  // Now the bag is full and still nothing waits. The toast differs from the one before, so the
  // room is checked first.
  role.warehouseNum = role.usedWarehouseNum;
  await press('oneKeyGetAll');
  expect(toasts.slice(1)).toEqual([
    getText('store.temporary.item.nothing'),
    getText('eq.utensils.notice4'),
  ]);
});

test('what waited too long holds up nothing else', async () => {
  // An end at this very moment is already too late, since `isDrawable` asks for a later one. The
  // item is passed over, and the draw begins with the next.
  own(SWORD, { level: 9, seconds: HOUR }).expireDate = KeepAlive.instance.serverUTCTime;
  const { dbId: ep_db_id } = own(SWORD, { level: 8, seconds: HOUR });
  await open();
  await press('oneKeyGetAll');
  expect(server.sent(Protocol.C_2_S_DRAW_EQUIPMENT)).toEqual([{ ep_db_id }]);
});

test('the bag shows the stamps on an item', async () => {
  // The middle slot is empty, so two pictures are expected and not three.
  own(SWORD).stampsData = [3, 0, 12];
  await open();
  const stamps = at('info/attrs/view/content/stamps').getComponentsInChildren(Picture);
  expect(stamps.map(({ path }) => path)).toEqual([
    'images/Item/etched_attack_1_3',
    'images/Item/etched_soul_2_2',
  ]);
});

test('a chest shows all that was in it, and names every kind of goods once', async () => {
  const { dbId: ep_db_id } = own(SILVER_CHEST, { count: 40 });
  await open();
  await press('useBtn');
  const content = dialog()!.node.find('bg/mid_parent/body')!.children[0];
  tap(content.find('max')!);
  dialog()!.onConfirm();
  // The stack has 40 chests, but `max` stops at 30 for one request.
  expect(server.sent(Protocol.C_2_S_USE_CHEST)).toEqual([{ ep_db_id, num: 30 }]);
  const { COIN, EQUIPMENT } = REWARD_GOODS_TYPE;
  server.answer(Protocol.S_2_C_ACTIVITY_USE_CHEST, {
    rewards: [
      { cost_type: COIN, value: 0, num: 100 },
      { cost_type: EQUIPMENT, value: SWORD, num: 1 },
      { cost_type: COIN, value: 0, num: 50 },
    ],
  });
  await settle();
  // The two sums of coins are told as one. The sword has no toast here, because `tellGoods` leaves
  // equipment out.
  expect(toasts).toEqual(['银两*150']);
  const view = UIManager.instance.getView(ViewModule.CHEST_OPEN_VIEW)!;
  // The view does show the sword, beside the merged coins.
  expect(view.node.find('goods')!.children).toHaveLength(2);
  view.onTap();
  clock.run(2, 0.05);
  view.onTap();
  expect(UIManager.instance.getView(ViewModule.CHEST_OPEN_VIEW)).toBeNull();
});

test.each([
  { lord: 79, opened: 0 },
  { lord: 80, opened: 1 },
])('a lord of level $lord opens $opened chests for level 80', async ({ lord, opened }) => {
  lordLevel = lord;
  own(LEVEL_80_CHEST);
  await open();
  await press('useBtn');
  tap(dialog()!.node.find('bg/bottom_parent/layout/confirm')!);
  expect(server.sent(Protocol.C_2_S_USE_CHEST)).toHaveLength(opened);
  // A chest that is refused leaves the dialog open; one that is sent closes it.
  expect(dialog() === null).toBe(opened === 1);
});

// Panels about items

interface Panel {
  what: string;
  kind: number;
  change?: Partial<EquipmentData>;
  lord?: number;
  /**
   * Values of the first and the last titled row in the bag's panel.
   */
  bag: string[];
  /**
   * First value in the view of a single item, followed by as many of its last values as are
   * listed.
   */
  alone: string[];
}
/**
 * Titles between the name and the refining, in the order in which `wearableFacts` gives them.
 */
const TITLES = ['强化等级', '使用条件', '主属性', '兵力', '暴击率', '反击率', '减伤率'];
test.each<Panel>([
  {
    what: 'a great sword',
    kind: 110,
    lord: 239,
    bag: ['青龙偃月刀', '240级开放'],
    alone: ['青龙偃月刀', '240级开放'],
  },
  {
    what: 'a refined jewel',
    kind: 710,
    change: { attrId1: 1, attrId2: 2 },
    bag: ['和氏璧佩', '普通攻击\n普通防御'],
    alone: ['和氏璧佩', '普通攻击', '普通防御'],
  },
  { what: 'a simple sword', kind: 102, bag: ['环首刀', '无'], alone: ['环首刀', '0%'] },
])('the panels tell of $what', async ({ kind, change = {}, lord = 250, bag, alone }) => {
  // At 239 refining is still closed, so the great sword's last row tells the needed level. With
  // 250 the other two show what refining gave them, or that there is nothing.
  lordLevel = lord;
  const item = Object.assign(own(kind), change);
  await open();
  const linesOf = (list: Node) =>
    list.children.map((row) => [
      row.find('title')?.getComponent(Label)?.text,
      (row.find('value')?.getComponent(RichText) ?? row.find('value')?.getComponent(Label))?.text,
    ]);
  // The row of stamps has no title and drops out here.
  const lines = linesOf(at('info/attrs/view/content')).filter(([title]) => title);
  expect(lines.map(([title]) => title)).toEqual(['名称', ...TITLES, '精炼']);
  expect([lines[0][1], lines.at(-1)?.[1]]).toEqual(bag);

  const goods = { type: REWARD_GOODS_TYPE.EQUIPMENT, ident: item.id };
  const reward = Object.assign(new CostInfoData(), goods);
  const view = await openView(ViewModule.CHEST_OPEN_VIEW, item, [reward]);
  clock.run(2, 0.05);
  tap(view.node.find('goods')!.children[0]);
  const list = view.node.find('detail/store_right/background/rows/list')!;
  const values = linesOf(list).map(([, value]) => value);
  // Three expected values take the last two of the list with `slice(-2)`, two take the last one
  // with `slice(-1)`. The simple sword ends with a rate of 0%, so this list has no row for
  // refining that is not there.
  expect([values[0], ...values.slice(1 - alone.length)]).toEqual(alone);
});
