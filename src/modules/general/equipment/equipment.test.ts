/*
 * Drives the equipment tab on one test stage: items and generals come in as server answers, nodes
 * are tapped, and labels, toasts and requests are read back. The stage, the player's role and the
 * roster are shared by the tests, so `beforeEach` resets the lord's level, the bag and the chosen
 * general, and a test that changes more puts it back itself. Items are mostly given before `open`,
 * which leaves the tab in `page` for the helpers and drops the noise of opening.
 */
import equipItem from '@assets/prefabs/modules/general/equipment/GeneralEquipItem';
import dressPanel from '@assets/prefabs/modules/general/equipment/general_dress';
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { showGeneral } from '@/cache/general/showGeneral';
import { TableView } from '@/core/common/TableView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE, INSTALL_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, Label, type Node, Sprite, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { GeneralListPanel } from '../com/GeneralListPanel';
import { GeneralEquipItem } from './GeneralEquipItem';
import { GeneralEquipItem2 } from './GeneralEquipItem2';
import { GeneralEquipUI } from './GeneralEquipUI';

const CHOSEN = 509;
const OTHER = 105;
/** A look. */
const GOD_OF_WAR = 611;
const { ITEM_WEAPON, ITEM_JEWELRY, ITEM_FLAG } = ITEM_TYPE;

const { role, server, toasts } = await openTestStage();
let page: Node;
/**
 * Read by the mocked getter at each access, so a test can change it halfway without an answer from
 * the server.
 */
let lordLevel = 0;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
  loadGenerals();
});
beforeEach(() => {
  // High enough for flags, which the one-key cases below carry at 220 but not at 219.
  lordLevel = 250;
  // One test shrinks the bag to what it holds, so the size is restored here.
  role.warehouseNum = 100;
  // A static field, so it outlives the page of a single test.
  GeneralListPanel.selGeneralId = CHOSEN;
  takeItems(server, role);
});

/**
 * Called again by the test that dismisses a general, since the tests after it need both in the
 * roster.
 */
function loadGenerals(): void {
  const generals = [CHOSEN, OTHER].map((id) =>
    Object.assign(new GeneralInfo(), { id, level: 50, battle_soldier_id: 1 }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
}

/** A new item of the player, by its table row; gives its own id. */
const own = (kind: number, level = 1, wearer = 0, seconds = -1) =>
  giveItem(server, kind, { level, wearer, seconds });

/**
 * Items given before this call are in the bag when the tab first draws. The clock runs between two
 * waits, so that both awaited work and frames are done before the page is looked up.
 */
async function open(): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  clock.run(0.5, 0.1);
  await settle();
  page = window.node.find(`container/${type}`)!;
  // Emptied in place, because both arrays belong to the stage and a new one would not be the one
  // it fills.
  toasts.length = 0;
  server.requests.length = 0;
}

/**
 * Throws with the path, so that a renamed node fails here and not later as a null somewhere else.
 */
function at(path: string, root = page): Node {
  const node = root.find(path);
  if (!node) {
    throw new Error(`no "${path}"`);
  }
  return node;
}
/**
 * The default root is evaluated at each call and so follows the page that was opened last.
 */
const textAt = (path: string, root = page) => at(path, root).getComponent(Label)!.text;
const slot = (type: ITEM_TYPE) => at(`GeneralBodyEquipUI/slots/${type}`);
const dress = (path: string) => at(`values/GeneralDressUI/${path}`);
const info = (row: number) => textAt(`values/GeneralEquipInfoUI/list/${row}/layout/lbVal`);
/** The cells that are seen, row by row. */
const cells = () =>
  dress('svEquipList/view/content')
    .getComponentsInChildren(GeneralEquipItem2)
    .filter(({ node }) => node.activeInScene);
/**
 * Ids in the order of the cells. A long list gives only the part for which there are cells, not
 * the whole bag.
 */
const listed = () => cells().map(({ itemData }) => itemData?.dbId);
/**
 * These are requests, not what is worn: the one-key test gets the same ones twice, because no
 * answer has come in between.
 */
const worn = () => server.sent(Protocol.C_2_S_EQUIP_ITEM);
const icon = (place: number) => at('spIcon', cells()[place].node);
/**
 * Plays the server's answer to a request and then one frame, after which slots and list can be
 * read.
 */
function putOn(genaral_id: number, req_item_id: number, effect_item_id = 0): void {
  const answer = { ret: INSTALL_TYPE.EQUIP, genaral_id, req_item_id, effect_item_id };
  server.answer(Protocol.S_2_C_ITEM_CHAGE_RES, answer);
  clock.tick();
}

test('a slot lists what fits, the best first, in rows of four; what expires is not for wearing', async () => {
  const kinds = [101, 102, 103, 104, 105, 102, 103, 104, 105];
  const items = kinds.map((kind, index) => own(kind, index + 1));
  // Neither may be listed: the first has only 3600 seconds left, in spite of its level 99, and the
  // second does not fit the slot. So nine cells remain.
  own(101, 99, 0, 3600);
  own(201);
  await open();
  expect(listed()).toHaveLength(9);
  // Kind goes before level: the two 105s, at levels 9 and 5, stand before the 104 at level 8.
  expect(listed().slice(0, 3)).toEqual([items[8], items[4], items[7]]);
  expect(info(0)).toContain('Lv9');
});

test('a look that he has put on beside this tab is seen here, too', async () => {
  await open();
  const figure = () =>
    at('GeneralBodyEquipUI/figureNode/figure').getComponent(Sprite)?.spriteFrame?.name;
  const former = figure();
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, { generalId: CHOSEN, skinId: GOD_OF_WAR });
  clock.run(0.5, 0.1);
  await settle();
  const name = role.general.getGeneralById(CHOSEN)!.generalIconFile.split('/').at(-1);
  // The second value makes sure that the picture has changed at all; otherwise a look that was
  // never applied could pass.
  expect([figure(), former === name]).toEqual([name, false]);
  // The roster is shared, so the look is taken off again for the tests that follow.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, { generalId: CHOSEN, skinId: 0 });
});

test('two quick taps put an item on the general who is chosen, once', async () => {
  const item = own(110);
  own(109);
  await open();
  tap(icon(1));
  // Half a second is too long for a double tap, so the second tap sends no request.
  clock.run(0.5, 0.1);
  tap(icon(1));
  expect(worn()).toEqual([]);
  await settle();
  UIManager.instance.hide(ViewModule.GENERAL_EQUIP_DETAIL_VIEW);

  const general_data = role.general.getGeneralById(OTHER)!;
  // Chooses the other general by the event alone. The tab was opened with CHOSEN, so the request
  // below must name the new choice and not the first one.
  EventCenter.instance.emit(
    EventEnum.GENERAL_LIST_SELECT_HEAD,
    { select_node: { general_data } },
    HEAD_MODULE_TYPE.GENERAL_EQUIP,
  );
  // Four taps 0.05 seconds apart hold more than one pair, yet only a single request may leave.
  for (let taps = 0; taps < 4; taps++) {
    tap(icon(0));
    clock.tick(0.05);
  }
  expect(worn()).toEqual([{ genaral_id: OTHER, item_id: item }]);

  putOn(OTHER, item);
  // Ids run on, so `item + 1` is the 109 that was given right after the 110.
  expect([slot(ITEM_WEAPON).find('spIcon')!.activeInScene, listed()]).toEqual([true, [item + 1]]);
  // A 109 asks for a lord above 100; the one-key cases still put it on at 150. The double tap
  // therefore brings a toast and the count of requests stays at 1.
  lordLevel = 100;
  clock.run(0.4);
  tap(icon(0));
  tap(icon(0));
  expect([worn().length, toasts]).toEqual([1, [getText('eq.error1')]]);
});

// In the first case 109 and 110 compete for one slot and 110 wins, while 710 goes to another,
// hence the indexes 1 and 2. The order of the indexes is checked too, as it is the order of the
// requests.
test.each<[string, level: number, worn: number[], bag: number[], expected: number[]]>([
  // Expected items by their index in `bag`, which lists them as row * 1000 + level.
  ['a naked general gets the best of each kind', 250, [], [109_001, 110_001, 710_001], [1, 2]],
  ['quality counts before level', 250, [109_090], [110_001], [0]],
  ['what is as good as the worn one stays in the bag', 250, [110_005], [110_005, 109_099], []],
  ["of the bag's equal ones he gets the first", 250, [], [110_001, 111_001], [0]],
  ['among equal ones a higher level wins', 250, [110_005], [110_006], [0]],
  ['what asks for a higher lord stays in the bag', 150, [], [110_001, 109_001], [1]],
  ['flags wait for their level', 219, [], [1111_001, 109_001], [1]],
  ['then they are carried', 220, [], [1111_001, 109_001], [0, 1]],
])('one key: %s', async (_case, level, on, bag, expected) => {
  lordLevel = level;
  for (const item of on) {
    // 110_005 splits into kind 110 and level 5.
    own(Math.floor(item / 1000), item % 1000, CHOSEN);
  }
  const items = bag.map((item) => own(Math.floor(item / 1000), item % 1000));
  // Level 99 would beat the weapons it equals in quality, but its time is limited. It is missing
  // from `items`, so a request for it would show up as -1.
  own(111, 99, 0, 3600);
  await open();
  tap(dress('nodeBase/btnEquip'));
  expect(worn().map(({ item_id }) => items.indexOf(item_id))).toEqual(expected);
  // A second tap at once must send nothing more. The last toast tells whether there was anything
  // to put on.
  tap(dress('nodeBase/btnEquip'));
  const text = expected.length > 0 ? 'general.equip.tip.6' : 'general.equip.tip.5';
  expect([worn().length, toasts.at(-1)]).toEqual([expected.length, getText(text)]);
  // After 3.1 seconds the button works again. Nothing has been answered meanwhile, so the same
  // items are asked for once more: two requests become four, and none stay none.
  clock.run(3.1, 0.1);
  tap(dress('nodeBase/btnEquip'));
  expect(worn()).toHaveLength(2 * expected.length);
});

test('the panel follows the slots and the bag, but for flags', async () => {
  const weapon = own(105, 3, CHOSEN);
  own(710, 7);
  own(1111, 1, CHOSEN);
  await open();
  const smithy = at('values/GeneralEquipInfoUI/buttons/btnCast');
  expect([info(0), listed(), smithy.activeInScene]).toEqual(['青虹剑 Lv3', [], true]);
  // A flag is worn, too, but choosing its slot leaves the weapon in the panel.
  tap(slot(ITEM_FLAG));
  expect(info(0)).toBe('青虹剑 Lv3');
  const details = { ep_db_id: weapon, ep_value: 1234.2, flag_effect: [], is_new: 0 };
  // The answer below carries no level, so it is set on the cached item; the panel picks it up when
  // the answer makes it draw.
  role.equipment.allEquipList.get(weapon)!.level = 4;
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  // 1234.2 is rounded up to 1,235, not to the nearest whole number.
  expect([info(0), info(2)]).toEqual(['青虹剑 Lv4', '+1,235']);

  tap(slot(ITEM_JEWELRY));
  // Nobody wears jewelry here, so the panel shows the 710 from the bag.
  expect([info(0), info(8)]).toEqual(['和氏璧佩 Lv7', getText('equip.refine.11')]);
  lordLevel = 239;
  // Changing `lordLevel` tells nobody, so the slot is tapped again to redraw. Row 8 read
  // differently at 250 than it does at 239.
  tap(slot(ITEM_JEWELRY));
  expect([info(7), info(8)]).toEqual([getText('equip.refine.2'), getText('equip.refine.2')]);

  // The only item for this slot goes, so name, list and workshop button must all vanish after a
  // frame.
  role.equipment.deleteItem(listed()[0]!);
  clock.tick();
  expect([info(0), listed(), smithy.activeInScene]).toEqual(['', [], false]);
});

test('beside the flag of another general nothing is told of the former one', async () => {
  own(105, 3, CHOSEN);
  own(1111, 1, CHOSEN);
  own(1112, 1, OTHER);
  await open();
  tap(slot(ITEM_FLAG));
  expect(info(0)).toBe('青虹剑 Lv3');
  showGeneral(role.general.getGeneralById(OTHER)!, HEAD_MODULE_TYPE.GENERAL_EQUIP);
  // OTHER wears nothing but a flag, which the panel does not show, and the 105 belongs to CHOSEN,
  // so no text may remain.
  expect(info(0)).toBe('');
});

test('flags are filtered by their soldiers and by what they raise', async () => {
  const [foot, spears] = [own(1111), own(1112)];
  own(1113);
  await open();
  // Sends the choice straight to the list, without the pop.
  const filter = (soldierType: number, attrType: number) => {
    EventCenter.instance.emit(EventEnum.GENERAL_FLAG_FILTER, { soldierType, attrType });
    return listed();
  };
  expect(dress('btnFlagChoose').active).toBe(false);
  tap(slot(ITEM_FLAG));
  tap(dress('btnFlagChoose'));
  await settle();
  const pop = UIManager.instance.getView(ViewModule.GENERAL_FLAG_FILTER_VIEW)!.node;
  tap(at('panel/soldiers/toggle2', pop));
  tap(at('panel/btnSure', pop));
  expect(listed()).toEqual([spears]);
  // Both conditions must hold, and 0 leaves one open. Attribute 1 alone finds the 1111; together
  // with soldiers of type 2, which found only the 1112, nothing is left; 0 and 0 give all three.
  expect([filter(0, 1), filter(2, 1), filter(0, 0).length]).toEqual([[foot], [], 3]);
});

test('an item is compared with what the general wears in its place', async () => {
  const former = own(109, 1, CHOSEN);
  const item = own(110);
  await open();
  tap(icon(0));
  tap(at('values/GeneralEquipInfoUI/buttons/btnDetail'));
  await settle();
  const detail = UIManager.instance.getView(ViewModule.GENERAL_EQUIP_DETAIL_VIEW)!.node;
  const [left, right] = ['left', 'right'].map((side) =>
    at(`panels/${side}/GeneralEquipDetailPanel`, detail),
  );
  const main = 'nodeEquipAttr/nodeAttr0/lblVal';
  expect([textAt(`${main}1`, left), textAt(`${main}2`, left)]).toEqual(['普攻+640', '']);
  // The right side adds the difference to the worn item: 900 - 640 = 260.
  expect([textAt(`${main}1`, right), textAt(`${main}2`, right)]).toEqual(['普攻+900', '+260']);
  // What he wears may be told last.
  const details = { ep_db_id: former, ep_value: 950, flag_effect: [], is_new: 0 };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  // The late answer changes the left value and the difference on the right: 900 - 950 = -50.
  expect([textAt(`${main}1`, left), textAt(`${main}2`, right)]).toEqual(['普攻+950', '-50']);
  expect(at('nodeBtns/btnUnEquip', left).active).toBe(false);
  tap(at('nodeBtns/btnEquip', right));
  expect(worn()).toEqual([{ genaral_id: CHOSEN, item_id: item }]);
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_EQUIP_DETAIL_VIEW)).toBeNull();
});

test('nothing is taken off into a full bag; rates of flags are told without noise', async () => {
  const flag = own(1111, 1, CHOSEN);
  // Chosen for their floating-point products: 0.07 * 100 is 7.000000000000001 and 0.29 * 100 is
  // 28.999999999999996, so neither plain printing nor cutting off the fraction would do.
  const effects = [0.07, 0.29, 0.58].map((effect_value) => ({ effect_type: 1, effect_value }));
  const details = { ep_db_id: flag, ep_value: 800, flag_effect: effects, is_new: 0 };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  await open();
  tap(slot(ITEM_FLAG));
  // The first tap chooses the slot, the second opens the details of what is worn there.
  tap(slot(ITEM_FLAG));
  await settle();
  const detail = UIManager.instance.getView(ViewModule.GENERAL_EQUIP_DETAIL_VIEW)!.node;
  const panel = at('panels/right/GeneralEquipDetailPanel', detail);
  expect(textAt('nodeFlagAttr/nodeAttr1/lblVal1', panel)).toBe('全军攻击+7%');
  const others = [0, 1].map((row) => textAt(`nodeFlagAddVal/nodeAttr${row}/lblVal1`, panel));
  // The first effect has its own place above, so two are left for these rows and the third row is
  // hidden.
  expect([others, at('nodeFlagAddVal/nodeAttr2', panel).active]).toEqual([['+29%', '+58%'], false]);

  const takenOff = () => server.sent(Protocol.C_2_S_UNEQUIP_ITEM);
  // Exactly full: the tap brings a toast and no request. One more place is enough to let the flag
  // go.
  role.warehouseNum = role.usedWarehouseNum;
  tap(at('nodeBtns/btnUnEquip', panel));
  expect([takenOff(), toasts]).toEqual([[], [getText('eq.uneqfailed')]]);
  role.warehouseNum++;
  tap(at('nodeBtns/btnUnEquip', panel));
  expect(takenOff()).toEqual([{ genaral_id: CHOSEN, item_id: flag }]);
});

test('a valuable item can be bound, and let go after its time', async () => {
  const item = role.equipment.allEquipList.get(own(110))!;
  await open();
  const mark = at('values/GeneralEquipInfoUI/lockNode');
  const answer = (leavetime: number, bindtype: number) =>
    server.answer(Protocol.S_2_C_EQUIP_BIND, { eqid: item.dbId, leavetime, bindtype });
  // The level is set on the cached item, and an answer of zeros follows only to make the panel
  // draw again. The mark is absent at 60 and present at 61.
  const isShownAt = (level: number) => {
    item.needLvl = level;
    answer(0, 0);
    return mark.active;
  };
  expect([isShownAt(60), isShownAt(61)]).toEqual([false, true]);

  /** Taps on the mark, makes a choice and says yes as often as the pop asks. */
  const ask = async (times: number, choice = '') => {
    // Cleared first, so that the result holds only the requests of this one question.
    server.requests.length = 0;
    tap(mark);
    await settle();
    const pop = UIManager.instance.getView(ViewModule.GENERAL_LOCK_VIEW)!.node;
    if (choice) {
      tap(at(`lockNode/nodeLock/toggleContainer/${choice}`, pop));
    }
    for (let time = 0; time < times; time++) {
      tap(at('lockNode/btnSure', pop));
    }
    return server.requests.map(([, values]) => values);
  };
  // Binding takes two yeses, while the questions below need one.
  expect(await ask(2, 'togAdvanced')).toEqual([{ eqid: item.dbId, bind_type: 2 }]);
  // Now the item is bound with no time running, so the next yes asks for type 0, which lets it go.
  answer(-1, 2);
  await settle();
  expect(await ask(1)).toEqual([{ eqid: item.dbId, bind_type: 0 }]);
  // Two seconds are left until the item is free, and the bind type is still 2.
  answer(2, 2);
  await settle();
  // Who thinks better of it binds the item again, in the same way.
  expect(await ask(1)).toEqual([{ eqid: item.dbId, bind_type: 2 }]);
  answer(2, 2);
  await settle();
  expect(textAt('lbTime', mark)).toBe('00:00:02');
  // Moves the system time past the two seconds that were left, then runs the clock so that the
  // label is drawn again. It stops at zero, and the item is no longer leaving.
  vi.setSystemTime(Date.now() + 3000);
  clock.run(2, 0.5);
  expect([textAt('lbTime', mark), item.leaveType]).toEqual(['00:00:00', 0]);
});

test('two generals exchange what they wear', async () => {
  const [mine, his] = [own(109, 1, CHOSEN), own(110, 1, OTHER)];
  await open();
  tap(dress('nodeBase/btnExchange'));
  await settle();
  const pop = UIManager.instance.getView(ViewModule.GENERAL_EXCHANGE_VIEW)!.node;
  tap(at('panel/right/slots/1', pop));
  tap(at('panel/btnExchange', pop));
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_EXCHANGE_ITEM,
    { generalId1: CHOSEN, generalId2: OTHER, exchangeFlag: 0 },
  ]);
  // The answer names neither generals nor items, yet both wearers must change in the cache and the
  // panel must show the 110 that CHOSEN has now.
  server.answer(Protocol.S_2_C_EXCHANGE_ITEM, { ret: 0 });
  const wearers = [mine, his].map((id) => role.equipment.allEquipList.get(id)?.generalId);
  expect([wearers, info(0)]).toEqual([[OTHER, CHOSEN], '青龙偃月刀 Lv1']);
});

test('a long list keeps its place and its choice while the bag changes', async () => {
  // Levels fall from 400 to 1, so the order of the list is that of the indexes.
  const items = Array.from({ length: 400 }, (_, index) => own(109, 400 - index));
  await open();
  const list = dress('svEquipList').getComponent(TableView)!;
  // With rows 80 high this skips 50 rows of four, so index 200 comes first and 205 stands in the
  // next row.
  list.scrollToOffset({ y: 80 * 50 });
  clock.tick();
  const chosen = cells().find(({ itemData }) => itemData?.dbId === items[205])!;
  tap(at('spIcon', chosen.node));
  const seen = listed();
  // Deletes the very last item, which is out of sight, so the cells that are seen must not move.
  role.equipment.deleteItem(items[399]);
  clock.tick();
  const marked = () =>
    cells()
      .filter(({ node }) => at('spSelected', node).active)
      .map(({ itemData }) => itemData?.dbId);
  expect([listed(), marked()]).toEqual([seen, [items[205]]]);
  list.scrollToTop();
  clock.tick();
  // Cells are used again for other items, so the mark must follow the item and not the cell.
  expect(marked()).toEqual([]);
  expect(cells().length).toBeLessThan(24);
});

test('who has left and what has gone is shown no more', async () => {
  own(110, 1, OTHER);
  const mine = own(109, 1, CHOSEN);
  own(105);
  await open();
  expect([info(0), listed().length]).toEqual(['丈八蛇矛 Lv1', 1]);
  // A begin and an end with nothing between them mean that the player owns no equipment any more.
  server.answer(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, {});
  server.answer(Protocol.S_2_C_EQUIPMENT_LOADALL_END, {});
  clock.tick();
  expect([info(0), listed(), at('spIcon', slot(ITEM_WEAPON)).active]).toEqual(['', [], true]);
  expect(role.equipment.allEquipList.has(mine)).toBe(false);

  const item = own(110, 3, OTHER);
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: CHOSEN });
  clock.run(0.5, 0.1);
  await settle();
  // With CHOSEN gone the tab has moved on to OTHER. The 111 is given within the check, and its id
  // serves again below.
  expect([info(0), own(111)]).toEqual(['青龙偃月刀 Lv3', item + 1]);
  page.getComponent(GeneralEquipUI)!.onRestart();
  clock.tick();
  tap(icon(0));
  tap(icon(0));
  // The request must name the general who is left, not the `selGeneralId` that the test started
  // with.
  expect(worn()).toEqual([{ genaral_id: OTHER, item_id: item + 1 }]);
  loadGenerals();
});

test('what the bag lacks for a slot can be won from those who leave it', async () => {
  await open();
  const sources = dress('btnSources');
  tap(slot(ITEM_WEAPON));
  expect(sources.active).toBe(true);
  tap(sources);
  await settle();
  clock.run(0.5, 0.1);
  const { node } = UIManager.instance.getView(ViewModule.GENERAL_SWEEP_VIEW)!;
  expect(node.find('tip0')!.active).toBe(false);
  expect(server.requests.map(([id]) => id)).toContain(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO);
  UIManager.instance.hide(ViewModule.GENERAL_SWEEP_VIEW);
  clock.run(0.5, 0.1);
  // Without a single slot to fill, the button for sources goes away.
  tap(dress('toggles/toggleAll'));
  expect(sources.active).toBe(false);
});

test('without a slot there is no type to list', async () => {
  const panel = instantiate(dressPanel);
  UIManager.instance.ui.addChild(panel);
  clock.tick();
  // This test does not call `open`, so it drops earlier toasts itself.
  toasts.length = 0;
  tap(at('toggles/toggleSame', panel));
  const isOn = (name: string) => at(`toggles/${name}`, panel).getComponent(Toggle)!.isChecked;
  // The toggle springs back, because no slot tells which type to list.
  expect([isOn('toggleAll'), isOn('toggleSame')]).toEqual([true, false]);
  expect(toasts).toEqual([getText('equip.error.tip.2')]);
  panel.destroy();
});

test('on other screens cells name the wearer, and dress nobody', async () => {
  const item = role.equipment.allEquipList.get(own(110, 5, OTHER))!;
  const node = instantiate(equipItem);
  const cell = node.getComponent(GeneralEquipItem)!;
  cell.setModuleType(HEAD_MODULE_TYPE.EQUIP_CAST_PANEL);
  cell.initItem(item);
  UIManager.instance.ui.addChild(node);
  clock.tick();
  // One listener for each module type: the cell must report to its own screen alone, so two taps
  // count 2 and 0. The same taps would dress a general on the equipment tab.
  const heard = [HEAD_MODULE_TYPE.EQUIP_CAST_PANEL, HEAD_MODULE_TYPE.GENERAL_EQUIP].map((type) => {
    const hear = vi.fn();
    EventCenter.instance.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, hear, `panel ${type}`, type);
    return hear;
  });
  server.requests.length = 0;
  tap(at('spIcon', node));
  tap(at('spIcon', node));
  expect(heard.map(({ mock }) => mock.calls.length)).toEqual([2, 0]);
  expect(server.requests).toEqual([]);
  expect(textAt('nameNode/lbName', node)).toBe(role.general.getGeneralById(OTHER)!.name);
  // `loadGenerals` brings only 509 and 105, so this wearer is not found and the name is hidden.
  item.generalId = 1;
  cell.initItem(item);
  expect(at('nameNode', node).active).toBe(false);
  node.destroy();
});
