/*
 * Plays the refine page against a test server: items are given to the lord, the page is opened,
 * answers are fed in, and then visible texts, recorded requests and toasts are compared. One stage
 * serves the whole file, so the stock is emptied before each test and the records are emptied on
 * each opening. The usual order is own, open, tell, then a tap or a look at the page. The last
 * test opens the help view with the possible attributes instead.
 */
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { EquipmentRefineUI } from './EquipmentRefineUI';

const [SPEAR, GLAIVE, PENDANT, FLAG, STEEL, COPPER] = [108, 109, 711, 1111, 1402, 1403];
/** Effects of jewellery: 统帅, 武力 and 智力. */
const [LEADER, FORCE, WIT, UNKNOWN] = [27, 28, 29, 999];
const { C_2_S_EQUIPMENT_EXTRA_ENCHANTING: ENCHANT, C_2_S_EQUIPMENT_EXTRA_WASHING: WASH } = Protocol;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
/**
 * Set by open and read through view and box, so neither helper works before a test has opened the
 * page.
 */
let page: Node;

beforeEach(() => {
  takeItems(server, role);
});

/**
 * Hands back the id of the new item, which tests use as dbId or eqId.
 */
const own = (kind: number, count = 1) => giveItem(server, kind, { level: 7, count });

/** The attributes of an item; 0 is for none. */
function tell(eqId: number, first = 0, second = 0, offered = 0, lock_attr = 0): void {
  // Types are derived from the ids, 1 for an id above 0. So tell(id, 27, 0, 28) reports attribute
  // 27, no second one, and 28 on offer.
  server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, {
    eqId,
    attrid: first,
    attrtype: Number(first > 0),
    attrid2: second,
    attrtype2: Number(second > 0),
    replaceid: offered,
    replacetype: Number(offered > 0),
    lock_attr,
  });
}

async function open(dbId = 0): Promise<void> {
  const type = MOUDLE_TYPE.MODULE_EQUIP_REFINE;
  const window = await openView(ViewModule.COMMON_VIEW, type, '', dbId);
  await settle();
  page = window.node.find(`container/${type}`)!;
  // Opening the page may already send requests or show toasts; dropping them here leaves only what
  // the test itself causes.
  server.requests.length = 0;
  toasts.length = 0;
}

const view = () => page.getComponent(EquipmentRefineUI)!;
const box = (path: string) => page.find(`nodeRefine/bottomBox/${path}`)!;
/** Every text that can be seen below a node. */
const textsIn = (node: Node): string[] =>
  node.activeInScene
    ? [node.getComponent(Label)?.text ?? '', ...node.children.flatMap(textsIn)].filter(Boolean)
    : [];
/**
 * Requests that merely load the details of an item are left out, so that tests can compare the
 * exact list of what a tap asked for.
 */
const asked = () =>
  server.requests.filter(([id]) => id !== Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO);

test('equipment for lords from level 130 on is listed, and a wrong wish opens with the first', async () => {
  const [spear, glaive, pendant] = [own(SPEAR), own(GLAIVE), own(PENDANT)];
  own(FLAG);
  await open(spear);
  // The spear and the flag are owned as well but must be missing. The pendant comes before the
  // glaive although it was given later, so the order is not that of the stock. Since the wished
  // spear is not listed, the first piece is chosen.
  expect(view().pieces.map(({ dbId }) => dbId)).toEqual([pendant, glaive]);
  expect(view().chosen?.dbId).toBe(pendant);
});

// The values of state are the arguments of tell after the id: first, second, offered, lock. In the
// last row lock 2 keeps the second attribute, so 武力 is shown first and 统帅 stands beside the
// offered 智力.
test.each([
  { state: [], shows: [], isOffered: false },
  { state: [LEADER], shows: ['统帅'], isOffered: false },
  { state: [UNKNOWN], shows: ['未知属性'], isOffered: false },
  { state: [LEADER, 0, FORCE], shows: ['统帅', '武力'], isOffered: true },
  { state: [LEADER, FORCE], shows: ['统帅', '武力'], isOffered: false },
  { state: [LEADER, FORCE, WIT, 1], shows: ['统帅', '武力', '智力'], isOffered: true },
  { state: [LEADER, FORCE, WIT, 2], shows: ['武力', '统帅', '智力'], isOffered: true },
])('attributes $state', async ({ state, shows, isOffered }) => {
  const pendant = own(PENDANT);
  await open();
  tell(pendant, ...state);
  expect(textsIn(box('attributes'))).toEqual(shows);
  const buttons = ['btnRefin', 'nodeCost', 'btnKeep', 'btnReplace', 'tip1'].map(
    (name) => box(name).active,
  );
  // An offer swaps the refine button and its cost for the keep and replace buttons. The tip is
  // expected only for a piece without attributes.
  expect(buttons).toEqual([!isOffered, !isOffered, isOffered, isOffered, state.length === 0]);
});

test.each([
  { what: 'a blank piece', kind: GLAIVE, state: [], request: ENCHANT },
  { what: 'a single material, counted as no stack,', kind: GLAIVE, steel: 0, request: ENCHANT },
  { what: 'a refined piece', kind: GLAIVE, state: [LEADER], request: WASH },
  { what: 'jewellery with one attribute', kind: PENDANT, state: [LEADER], request: ENCHANT },
  {
    what: 'jewellery without a lock',
    kind: PENDANT,
    state: [LEADER, FORCE],
    says: 'equip.refine.10',
  },
  { what: 'locked jewellery', kind: PENDANT, state: [LEADER, FORCE, 0, 2], request: WASH },
  { what: 'one material too few', kind: PENDANT, copper: 1, says: 'equip.refine.9' },
])('$what: one tap asks once, or says why not', async (example) => {
  // By default there is one steel and two copper, which is enough for one refining; a row names a
  // material only where its count matters.
  const { kind, state = [], steel = 1, copper = 2, request, says } = example;
  const item = own(kind);
  own(STEEL, steel);
  own(COPPER, copper);
  await open();
  tell(item, ...state);
  tap(box('btnRefin'));
  tap(box('btnRefin'));
  // Two taps without an answer between them must yield a single request, and a refused tap must
  // yield none.
  expect(asked()).toEqual(request ? [[request, { eqId: item, effectType: 1 }]] : []);
  // In rows that expect a request, says is undefined, and so must the first toast be.
  expect(toasts[0]).toBe(says && getText(says));
});

test('the stock beside the price is the new one, also when it comes after the result', async () => {
  const glaive = own(GLAIVE);
  const steel = own(STEEL, 9);
  await open();
  expect(textsIn(box('nodeCost'))).toContain('9/1');
  tell(glaive, LEADER);
  // The result is fed in first and the stock afterwards, so a page that redraws the price only on
  // the result would still show 9/1.
  server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, { item: [{ eqId: steel, num: 5 }] });
  expect(textsIn(box('nodeCost'))).toContain('5/1');
});

test('a tap on either lock moves it to the other attribute', async () => {
  const pendant = own(PENDANT);
  await open();
  tell(pendant, LEADER, FORCE);
  // Starts without a lock, where a tap on sp1 asks for position 1. With the lock there, sp1 asks
  // for 2, and then sp0 asks for 1. Positions count from 1 but the icons from 0, hence pos - 1
  // below.
  for (const [icon, pos] of [
    ['sp1', 1],
    ['sp1', 2],
    ['sp0', 1],
  ] as const) {
    tap(box(`attributes/doubleNode0/${icon}`));
    expect(asked().at(-1)?.[1]).toEqual({ eqId: pendant, pos });
    server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK, { eqId: pendant, num: pos });
    expect(box(`attributes/doubleNode0/sp${pos - 1}/lock`).active).toBe(true);
    clock.run(0.4);
  }
});

// Type 7 has 16 attributes and fills four lines, type 1 has 9 and leaves one in the third line,
// and type 99 has none, so no line is visible.
test.each([
  [7, [4, 4, 4, 4]],
  [1, [4, 4, 1]],
  [99, []],
])('the attributes for type %i fill lines of four', async (type, lengths) => {
  const { node } = await openView(ViewModule.REFINE_ATTRS_HELP_VIEW, type);
  const lines = node.find('container/lines')!.children.filter(({ active }) => active);
  expect(lines.map(({ children }) => children.length)).toEqual(lengths);
  tap(node.find('container/backBtn')!);
  await settle();
  expect(UIManager.instance.getView(ViewModule.REFINE_ATTRS_HELP_VIEW)).toBeNull();
});
