/*
 * Runs the rebuilding tab and the screen for silver against a test stage whose server records
 * requests and sends what a test tells it to. Before each test the items, the purse and the shop
 * level are set anew and the tab is opened, after which the recorded requests and toasts are
 * emptied. A test then speaks as the server, taps or drags, and compares the labels, the requests
 * and the toasts with what it expects. Role, server and toasts are shared by all tests, so
 * whatever a test changes on them has to be reset in the setup.
 */
import { giveItem } from '@test/items';
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_SingleEquipmentItemInfo } from '@/network/protocol/ProtocolEquipment';
import { ceilingOfRates, priceOfRate } from '@/rules/rebuild';
import { RebuildItemList } from './RebuildItemList';

const { CRIT, BATE_BACK, DEC_INJURE } = ATTACK_TYPE;
const { GOLD_REBUILD, MONEY_REBUILD, EQUIPMENT_REBUILD } = RebuildType;
const HALBERD = 111;
const PLAIN_SWORD = 103;
/** Ids of the player's items. */
const [FIRST, SECOND, PLAIN] = [2001, 2002, 2003];
/**
 * Zero is a change that can be offered, shown as (+0) further down, so an empty slot needs another
 * value for its rates.
 */
const NONE = { epcritrate: -100, epbeatbackrate: -100, epdecinjurerate: -100 };

const { role, server, toasts } = await openTestStage();
/**
 * Read by the mock at the time of the call: a test may assign it at any moment before it opens a
 * screen.
 */
let shopLevel: number;
let page: Node;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(250);
  // Answers with the same level for whatever building is asked for.
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation(() => shopLevel);
});

beforeEach(async () => {
  shopLevel = 250;
  // Tests lower these to see refusals, so they are filled up before each one.
  Object.assign(role, { money: 10_000_000, gold: 1000, vipLevel: 13 });
  for (const id of [FIRST, SECOND]) {
    own(id, HALBERD);
  }
  own(PLAIN, PLAIN_SWORD);
  page = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD);
});

async function openTab(type: MOUDLE_TYPE): Promise<Node> {
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  clock.run(0.2);
  // Emptied in place, because the tests hold the same arrays. What opening the tab has sent is
  // gone, and a count in a test covers its own steps alone.
  server.requests.length = 0;
  toasts.length = 0;
  return window.node.find(`container/${type}`)!;
}

function own(id: number, kind: number): void {
  const item = itemOf(giveItem(server, kind, { id }));
  // The base for the expected numbers below: a raise of crit by 10, for instance, leads from 20 to
  // 30.
  Object.assign(item, { critRateVal: 20, beatBackRateVal: 10, decInjureRateVal: 30 });
}

const itemOf = (id: number): EquipmentData => role.equipment.allEquipList.get(id)!;
const box = () => page.find('rebuild_box')!;
const button = (path: string) => tap(box().find(path)!);
const textOf = (path: string) => box().find(path)?.getComponent(Label)?.text;
const choose = (id: number) => page.getComponentInChildren(RebuildItemList)!.choose(itemOf(id));
/**
 * Rows 3 to 5 of the details carry a box for locking; row 3 is sent as CRIT and row 5 as
 * DEC_INJURE.
 */
const lock = (row: number) => tap(page.find(`detail_box/equipment_detail/row_${row}/cb`)!);

/** Sends the content of the slot. */
function tellSlot(slot: object): void {
  // By default FIRST lies in the slot with no offer, to be rebuilt for gold. The given fields are
  // spread last and win.
  const empty = { ...NONE, epid: FIRST, oblation_epid: 0, rate: 0, goldRebuildNum: 0 };
  const rebuild_type = GOLD_REBUILD;
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, { ...empty, rebuild_type, ...slot });
  clock.tick();
}

/** Answers the question, if there is one, and gives it. */
async function confirm(): Promise<string> {
  // The question may come up some time after the tap, so it is looked for once everything has
  // settled. Where none was asked, nothing is confirmed.
  await settle();
  const view = question();
  const texts = view?.node.getComponentsInChildren(RichText) ?? [];
  view?.onConfirm();
  return texts.map(({ text }) => text).join();
}

test('what is put in lies in the slot of both tabs, and is asked for once', async () => {
  // Opens the other tab first, so that both exist and hear of the item that is put in. A second
  // PUT below would mean that the hidden one had sent it too.
  await openTab(MOUDLE_TYPE.MOUDLE_STONE_INJECT);
  page = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD);
  choose(PLAIN);
  button('btn_put_equipment');
  expect([server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_PUT), toasts]).toEqual([
    [],
    ['只有紫色以上的装备才能放上铁砧洗炼'],
  ]);
  choose(SECOND);
  button('btn_put_equipment');
  expect(server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_PUT)).toEqual([{ epid: SECOND, type: 1 }]);
  // Any answer to PUT makes the visible tab ask for the slot again, a refusal like this one
  // included. The slot told next is empty, which brings the button for putting in back.
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_PUT_RET, { ret: 1 });
  expect(server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_LOAD_INFO)).toHaveLength(1);
  tellSlot({ epid: 0 });
  expect(box().find('btn_put_equipment')?.active).toBe(true);
});

test('the item in the slot is shown in detail, however soon the server tells of it', async () => {
  UIManager.instance.hideAll();
  const type = MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  // Told before the list has settled, so the slot can be known ahead of the first selection. That
  // selection must not leave the details on another piece; PLAIN is the one item of its kind here.
  tellSlot({ epid: PLAIN });
  await settle();
  clock.run(0.2);
  const name = window.node.find(`container/${type}/detail_box/equipment_detail/name`)!;
  expect(name.getComponent(Label)?.text).toBe(itemOf(PLAIN).name);
});

test('the answers of the server bring no end of requests', () => {
  tellSlot({});
  // Details that arrive redraw the item in the slot. If that redrawing asked for details again,
  // each round would add a request; the single one expected comes from telling the slot.
  for (let round = 0; round < 5; round++) {
    const details = { ...new Protocol_S2C_SingleEquipmentItemInfo(), ep_db_id: FIRST };
    server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
    clock.tick();
  }
  expect(server.requests).toEqual([
    [Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id: FIRST }],
  ]);
});

test.each([
  { vip: 4, used: 0, locks: 0, label: '100黄金', says: 'VIP5方可使用此功能' },
  { vip: 7, used: 0, locks: 0, label: '100黄金', asks: '100黄金' },
  { vip: 8, used: 0, locks: 0, label: '免费1次' },
  { vip: 8, used: 0, locks: 2, label: '200黄金' },
  { vip: 13, used: 3, locks: 2, label: '300黄金', asks: '300黄金' },
  { vip: 13, used: 3, locks: 0, gold: 99, label: '100黄金', says: '黄金不足' },
])('VIP $vip after $used rebuilds, with $locks locks: $label', async (state) => {
  // A rebuild costs 100 gold and each lock 100 more. A free one spares the first 100 but not the
  // locks: at VIP 8 two locks cost 200 while it lasts, and at VIP 13 after three rebuilds they
  // cost 300.
  const { vip, used, locks, gold = 1000, label, says, asks } = state;
  Object.assign(role, { vipLevel: vip, gold });
  tellSlot({ goldRebuildNum: used });
  // Locked from below, to be sent from above.
  for (const row of [5, 3].slice(0, locks)) {
    lock(row);
  }
  expect(textOf('board/tgSelect/gold/value')).toBe(label);
  button('board/btn_rebuild');
  expect(await confirm()).toContain(asks ?? '');
  // Places without a lock are sent as 0.
  const [lockAttri1, lockAttri2] = locks ? [CRIT, DEC_INJURE] : [0, 0];
  const request = { epid: FIRST, rebuild_type: GOLD_REBUILD, oblation_epid: 0 };
  // A case with a message must send nothing at all; the others must send this one request and show
  // no toast.
  expect([server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_REBUILD), toasts]).toEqual(
    says ? [[], [says]] : [[{ ...request, lockAttri1, lockAttri2 }], []],
  );
});

test('two rates can be locked, and none that is out of sight', () => {
  tellSlot({ goldRebuildNum: 3 });
  const price = () => textOf('board/tgSelect/gold/value');
  // Rows 3 and 4 are locked for 200 and 300. Row 5 would be a third lock and is ignored, until a
  // second tap on row 4 frees a place and brings the price down to 200.
  const prices = [3, 4, 5, 4, 5].map((row) => {
    lock(row);
    return price();
  });
  expect(prices).toEqual(['200黄金', '300黄金', '300黄金', '200黄金', '300黄金']);
  // The details now show another item, so the locks of the former one are out of sight and no
  // longer paid for, though FIRST still lies in the slot.
  choose(SECOND);
  expect(price()).toBe('100黄金');
});

test('an offer can be rolled anew, taken or refused', () => {
  tellSlot({});
  const offer = { epcritrate: 3, epbeatbackrate: 0, epdecinjurerate: -2, goldRebuildNum: 1 };
  const result = () => box().find('board/rebuild_result')!;
  const answer = (ret: number) => {
    server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_REBUILD_RET, { ret, ...offer });
    clock.tick();
  };
  answer(1);
  // The splice reads the toasts and empties them in one go.
  expect([result().active, toasts.splice(0)]).toEqual([false, ['洗炼失败，装备属性未变']]);
  answer(0);
  // The present rate comes first and the offered change in brackets.
  const shown = ['bj', 'fj', 'js'].map((name) => {
    return textOf(`board/rebuild_result/rebuild_attr/${name}/add_val`);
  });
  expect(shown).toEqual(['+20(+3)', '+10(+0)', '+30(-2)']);

  button('board/rebuild_result/btn_keep');
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_RESET_RET, { ret: 0 });
  expect(result().active).toBe(false);
  answer(0);
  server.requests.length = 0;
  button('board/rebuild_result/btn_change');
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, { ret: 0 });
  // Once the offer is applied the tab shows the item's details again, and that asks for the new
  // rates.
  expect([result().active, server.requests]).toEqual([
    false,
    [
      [Protocol.C_2_S_REBUILD_EQUIPMENT_UPDATE, {}],
      [Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id: FIRST }],
    ],
  ]);

  clock.run(0.4);
  answer(0);
  button('board/rebuild_result/btn_change');
  UIManager.instance.hideAll();
  // Emptied after the views are hidden, so the request found below can come from nothing but the
  // late answer.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, { ret: 0 });
  expect(server.sent(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO)).toEqual([{ ep_db_id: FIRST }]);
});

test('another item is the price where the server says so; with no slot filled nothing is rebuilt', () => {
  tellSlot({ epid: 0 });
  button('board/btn_rebuild');
  tellSlot({ rebuild_type: MONEY_REBUILD });
  button('board/btn_rebuild');
  tellSlot({ rebuild_type: EQUIPMENT_REBUILD });
  button('board/btn_rebuild');
  expect(toasts).toEqual(['请先将装备放上铁砧', '请先将装备放上铁砧']);
  choose(SECOND);
  // The tap on the anvil turns the details back to FIRST, while SECOND stays the selected item of
  // the list and becomes the price.
  button('slot_touch');
  server.requests.length = 0;
  button('board/btn_rebuild');
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_UNLOAD_RET, { ret: 0 });
  const request = { epid: FIRST, rebuild_type: EQUIPMENT_REBUILD, oblation_epid: SECOND };
  // The place for the sacrifice, type 2, is cleared before the rebuild is sent. The answer to that
  // clearing then makes the tab ask for the slot.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_REBUILD_EQUIPMENT_UNLOAD, { type: 2 }],
    [Protocol.C_2_S_REBUILD_EQUIPMENT_REBUILD, { ...request, lockAttri1: 0, lockAttri2: 0 }],
    [Protocol.C_2_S_REBUILD_EQUIPMENT_LOAD_INFO, {}],
  ]);
  // Clearing place 2 leaves the item itself in the slot.
  expect(box().find('btn_get_equipment')?.active).toBe(true);
});

// For silver

test.each([
  [0, 20, 10_000],
  [20, 25, 10_000],
  [100, 110, 2_000_000],
  [0, 110, 5_250_000],
])('raising a rate from %i to %i costs %i', (from, to, silver) => {
  // The price of a rate counts from zero, so a raise costs the difference of two prices.
  expect(priceOfRate(to) - priceOfRate(from)).toBe(silver);
});

test.each([
  [99, 0],
  [100, 20],
  [101, 30],
  [130, 50],
  [131, 55],
  [250, 110],
  [300, 110],
])('a shop of level %i raises rates up to %i', (level, ceiling) => {
  // Below level 100 nothing can be raised, and beyond 250 the ceiling stays at 110.
  expect(ceilingOfRates(level)).toBe(ceiling);
});

/** The screen for silver, with taps on its step buttons: by the rate's row and the button's place. */
async function openNormal(...steps: string[]): Promise<Node> {
  const { node } = await openView(ViewModule.NORMAL_BUILD_VIEW, itemOf(FIRST));
  clock.run(0.5);
  // Ten points each
  for (const step of steps) {
    for (let point = 0; point < 10; point++) {
      // One tap moves the rate by one point.
      tap(node.find(`panel/${step}`)!);
    }
  }
  return node;
}
const [DOWN, UP] = ['step_0', 'step_1'];
const changesOf = (node: Node) =>
  ['bjItem', 'fjItem', 'jsItem'].map((row) => {
    // Sign and number are separate labels and are joined here, as in "+" and "10".
    const read = (name: string) => node.find(`panel/${row}/${name}`)?.getComponent(Label)?.text;
    return `${read('addText')}${read('value')}`;
  });

test.each([
  { shop: 99, steps: [`bjItem/${UP}`], changes: ['+0', '+0', '+0'], cost: '0' },
  { shop: 101, steps: [`bjItem/${UP}`], changes: ['+10', '+14', '-6'], cost: '20,000' },
  {
    shop: 101,
    steps: Array(3).fill(`bjItem/${UP}`),
    changes: ['+10', '+14', '-6'],
    cost: '20,000',
  },
  { shop: 101, steps: [`bjItem/${DOWN}`], changes: ['+1', '+6', '-13'], cost: '2,000' },
  {
    shop: 250,
    steps: [`bjItem/${UP}`, `fjItem/${UP}`],
    changes: ['-4', '+10', '-14'],
    cost: '5,000',
  },
])('with a shop of level $shop $steps lead to $changes', async ({ shop, steps, changes, cost }) => {
  shopLevel = shop;
  const node = await openNormal(...steps);
  // The two other rates follow the raised one at about four fifths: crit at 30 takes both to 24,
  // from 10 and 30, hence +14 and -6. One rate is raised at a time, so a step on fjItem drops the
  // raise of bjItem. Steps down end at +1, and steps up at the shop's ceiling, 30 for level 101.
  expect([changesOf(node), node.find('panel/costBg/value')?.getComponent(Label)?.text]).toEqual([
    changes,
    cost,
  ]);
});

test('a finger pulls the metal up to the lid, and back to one point', async () => {
  shopLevel = 101;
  const node = await openNormal();
  const tube = middleOf(node.find('panel/bjItem/tube')!);
  const pulled = [0, 12, 300, -300].map((way) => {
    // The drags follow one another on the same screen. A way of 300 exceeds the tube's height of
    // 292, yet the rate stops at the ceiling of 30, which is +10.
    drag(tube, { x: tube.x, y: tube.y + way })();
    return changesOf(node)[0];
  });
  expect(pulled).toEqual(['+1', '+6', '+10', '+1']);
});

test('a raised rate is confirmed and paid for once; a refusal changes nothing', async () => {
  const node = await openNormal(`bjItem/${UP}`);
  const result = { epcritresult: 30, epbeatbackresult: 24, epdecinjureresult: 24 };
  const answer = (ret: number) =>
    server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET, { ret, ...result });
  // No request is under way yet, so this answer must leave the item as it is.
  answer(0);
  expect(itemOf(FIRST).critRateVal).toBe(20);

  const rebuild = () => {
    tap(node.find('panel/btnRebuild')!);
    clock.run(0.5);
    // The box stays closed when the rebuild is turned down at once, as for want of silver.
    if (node.find('confirm_box')!.active) {
      tap(node.find('confirm_box/panel/btn_sure')!);
    }
  };
  // One short of the price of 20,000; the exact sum below is enough.
  role.money = 19_999;
  rebuild();
  role.money = 20_000;
  rebuild();
  // Here rebuild_type names the rate to be raised, not one of the RebuildType values.
  const request = { epid: FIRST, rebuild_type: CRIT, count: 10 };
  expect(server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD)).toEqual([request]);
  answer(1);
  expect([itemOf(FIRST).critRateVal, toasts]).toEqual([20, ['银两不足', '洗炼失败，装备属性未变']]);

  tap(node.find(`panel/fjItem/${UP}`)!);
  rebuild();
  expect(server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD)[1]).toMatchObject({
    rebuild_type: BATE_BACK,
  });
  answer(0);
  const { critRateVal, beatBackRateVal, decInjureRateVal } = itemOf(FIRST);
  // The item takes the numbers of the server as they come: beatBackRateVal becomes 24, although
  // the raise asked for was from 10 to 20.
  expect([critRateVal, beatBackRateVal, decInjureRateVal]).toEqual([30, 24, 24]);
  expect(node.find('confirm_box')?.active).toBe(false);

  // A player who leaves before the answer is told the result he has paid for.
  tap(node.find(`panel/bjItem/${UP}`)!);
  rebuild();
  server.requests.length = 0;
  UIManager.instance.hide(ViewModule.NORMAL_BUILD_VIEW);
  clock.tick();
  // Leaving is itself what sends this request; no answer to the rebuild has come by then.
  expect(server.sent(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO)).toEqual([{ ep_db_id: FIRST }]);
});
