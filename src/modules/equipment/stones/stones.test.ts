/*
 * Plays the injection and composing of attribute stones, and a chest of stones, against a test
 * server. All tests share one stage with one halberd; before each of them the window is opened and
 * the recorded requests and toasts are emptied. A test then sets the item's rates and the stones
 * with `begin`, taps nodes by their paths, and compares the labels, the toasts and what was sent.
 * Answers come only when a test gives them, so the state between a request and its answer can be
 * looked at too.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '@/core/common/Toast';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';

const HALBERD = 111;
const STONE_CHEST = 1461;
/** Ids of the player's items. */
const [ITEM, CHEST] = [3001, 3002];
/**
 * Rates in the item's details when no change waits to be taken. `begin` sends these, and the test
 * about gold replaces them with an offer.
 */
const NONE = { epcritrate: -100, epbeatbackrate: -100, epdecinjurerate: -100 };

const { role, server, toasts } = await openTestStage();
/**
 * Read by the mocked getter at each access, so a test can change the lord's level while a view is
 * open.
 */
let level: number;
let panel: Node;

// The item is given once for all tests; `begin` overwrites its rates, so no test may rely on those
// of another.
beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => level);
  giveItem(server, HALBERD, { id: ITEM });
});

// The lists are emptied last, so that what opening the window sends or says is not counted.
// Setting the length to 0 keeps the arrays that the stage writes to.
beforeEach(async () => {
  level = 150;
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_STONE_INJECT);
  await settle();
  clock.run(0.2);
  panel = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_STONE_INJECT}/intensify_panel`)!;
  server.requests.length = 0;
  toasts.length = 0;
});

const button = (path: string) => tap(panel.find(path)!);
/**
 * Gives undefined for a missing node or label, so that a comparison fails with a readable
 * difference instead of an exception.
 */
const textOf = (path: string) => panel.find(path)?.getComponent(Label)?.text;
/**
 * Sockets are counted from 1, in the order of the rates that `begin` takes.
 */
const socket = (place: number) => `content3/tgSelectZl/toggle${place}`;
const socketTexts = (place: number) =>
  ['name', 'num'].map((name) => textOf(`${socket(place)}/${name}`));

/** Fills the slot with an item of these rates, and the player's bag with stones. */
function begin(rates: number[], stones: Record<number, number>): void {
  const [critRateVal, beatBackRateVal, decInjureRateVal] = rates;
  const item = role.equipment.allEquipList.get(ITEM)!;
  // Changes the very item that the role holds, before the answer makes the views look at it.
  Object.assign(item, { critRateVal, beatBackRateVal, decInjureRateVal });
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, { ...NONE, epid: ITEM });
  tellStones(stones);
}

/**
 * Tells the whole bag at once. The ids are turned back into numbers, as the keys of an object are
 * strings, and the tick lets work that waits for a frame run before a test reads the labels.
 */
function tellStones(stones: Record<number, number>): void {
  const attStone = Object.entries(stones).map(([id, count]) => ({ ident: Number(id), count }));
  server.answer(Protocol.S_2_C_ATT_STONE_INFO, { count: attStone.length, attStone });
  clock.tick();
}

// A rate of 60 can't rise further, and a lord of level 90 has nothing to raise even from 0. A rate
// of 30 needs the stone of the fourth level; the bag has those of the first and fifth, and neither
// stands in for it.
test.each([
  { what: 'what has reached its end', lord: 150, rates: [60, 0, 0], says: '没有可提升的属性' },
  { what: 'a young lord', lord: 90, rates: [0, 0, 0], says: '没有可提升的属性' },
  { what: 'a stone that is missing', lord: 150, rates: [30, 0, 0], says: '四级破军石数量不足' },
])('$what holds an injection back', ({ lord, rates, says }) => {
  level = lord;
  begin(rates, { 1: 5, 5: 5 });
  button('content3/btnRebuildAtt');
  expect([toasts, server.requests.length]).toEqual([
    [expect.stringContaining(says)],
    1, // The item's details.
  ]);
});

test('a stone gives a point that waits to be taken', () => {
  // The stone follows from the rate: 59 asks for the fifth level, 10 for the second and 0 for the
  // first, of which the bag has none and the socket shows ×0.
  begin([59, 10, 0], { 5: 2, 12: 7 });
  expect([1, 2, 3].map(socketTexts)).toEqual([
    ['五级破军石', '×2'],
    ['二级雷霆石', '×7'],
    ['一级磐石', '×0'],
  ]);
  expect(role.material.getResourceCount(REWARD_GOODS_TYPE.ATTSTONE, 12)).toBe(7);
  // The second socket has to be chosen first, since the request names the stone of the chosen one.
  button(socket(2));
  button('content3/btnRebuildAtt');
  expect(server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE)).toEqual([{ stoneId: 12 }]);

  const apply = () => panel.find('content3/btnRebuildAttGet')!;
  const answer = { eqId: ITEM, stoneId: 12 };
  // An answer with stone 0 brings no point, so there is nothing to apply.
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, { ...answer, stoneId: 0 });
  expect(apply().active).toBe(false);
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, answer);
  const row = panel.parent!.find('detail_box/equipment_detail/row_4/change');
  expect([apply().active, row?.getComponent(Label)?.text]).toEqual([true, '(+1)']);

  clock.run(0.5);
  tap(apply());
  // A result other than 0 leaves the point waiting; only the 0 below takes it.
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, { ret: 1 });
  expect(apply().active).toBe(true);
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, { ret: 0 });
  expect(apply().active).toBe(false);
  // Both the stones and the item are loaded again. The ids are sorted because their order doesn't
  // matter here.
  expect(server.requests.map(([id]) => id).toSorted()).toEqual(
    [Protocol.C_2_S_ATT_STONE_INFO, Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO].toSorted(),
  );
});

// With a waiting point 19 becomes 20, for which stone 12 is too small, so the point is only taken.
// From 10 it becomes 11, which stone 12 still raises, so another injection follows.
test.each([
  { what: 'alone where the next one needs a greater stone', rate: 19, next: [] },
  {
    what: 'and another one is added',
    rate: 10,
    next: [Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE],
  },
])('a point that waits is taken, $what', ({ rate, next }) => {
  begin([10, rate, 0], { 12: 7 });
  button(socket(2));
  button('content3/btnRebuildAtt');
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, { eqId: ITEM, stoneId: 12 });
  clock.run(0.5);
  server.requests.length = 0;
  button('content3/btnRebuildAtt');
  // Not sorted, unlike above: the waiting point has to be taken before the next stone is used.
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_REBUILD_EQUIPMENT_UPDATE,
    ...next,
  ]);
});

test('a point that a second stone has made the own one is known also when the smithy was closed', () => {
  begin([10, 10, 0], { 5: 2, 12: 7 });
  button(socket(2));
  button('content3/btnRebuildAtt');
  // Closed between request and answer, so no view is left to ask for the item's details.
  UIManager.instance.hideAll();
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, { eqId: ITEM, stoneId: 12 });
  expect(server.sent(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO)).toEqual([{ ep_db_id: ITEM }]);
});

test('a rate without a stone of its own keeps none of another item', () => {
  begin([59, 0, 0], { 5: 2 });
  // The rate goes from 59, which has a stone, to 110, which has none. The socket must fall back to
  // its caption, and the button must not send the stone shown before.
  begin([110, 0, 0], { 5: 2 });
  button('content3/btnRebuildAtt');
  expect([socketTexts(1)[0], server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE)]).toEqual([
    '破军石',
    [],
  ]);
});

test('what was paid for with gold is not lost to a stone', () => {
  begin([59, 0, 0], { 5: 2 });
  // Positive rates stand for an offer that still waits; a stone would replace it, so a single
  // toast appears and nothing is sent.
  const offer = { epcritrate: 5, epbeatbackrate: 1, epdecinjurerate: 0 };
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, { ...offer, epid: ITEM });
  button('content3/btnRebuildAtt');
  expect([toasts.length, server.sent(Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE)]).toEqual([1, []]);
});

test('stones are composed as far as they reach, greater ones by great lords alone', async () => {
  // Catches the refusal of a lord whose level is too low, which comes by this way and not through
  // `toasts`.
  const warning = vi.spyOn(Toast, 'ShowText').mockImplementation(() => {});
  begin([0, 0, 0], { 1: 3, 11: 13, 24: 4 });
  const compose = (row: number) => button(`stoneSynthesis/panel/g${row}/btnHc`);
  const isOpen = () => panel.find('stoneSynthesis/hcBox')?.active;
  button('content3/btnAttSynthesis');
  clock.run(0.5);
  // Three stones are one short of the four that a greater one takes, so the box stays closed.
  compose(1);
  expect([isOpen(), toasts]).toEqual([false, ['至少需要4颗同级属性石才能合成']]);

  compose(2);
  clock.run(0.5);
  button('stoneSynthesis/hcBox/panel/max');
  // Of 13 stones 12 make three greater ones and one is left over; a step up from the maximum must
  // therefore stay at 3.
  button('stoneSynthesis/hcBox/panel/up');
  // The markup is stripped, so that only the words and numbers are compared.
  const tips = panel.find('stoneSynthesis/hcBox/panel/tips')?.getComponent(RichText)?.text;
  expect(tips?.replace(/<[^>]*>/g, '')).toBe('消耗12颗一级雷霆石，可合成3颗二级雷霆石');
  button('stoneSynthesis/hcBox/panel/submit');
  expect([isOpen(), server.sent(Protocol.C_2_S_ATT_STONE_MIX)]).toEqual([
    false,
    [{ id: 11, num: 3 }],
  ]);

  // The third row shows the only stone of which there are enough.
  tellStones({ 1: 3, 11: 1, 12: 3, 24: 4 });
  compose(3);
  clock.run(0.5);
  button('stoneSynthesis/hcBox/panel/submit');
  expect([isOpen(), warning.mock.calls.length]).toEqual([true, 1]);
  // The box is still open after the refusal, and the level is asked for anew at the next submit.
  level = 230;
  button('stoneSynthesis/hcBox/panel/submit');
  // Index 1 is the second request of the test, after the one for stone 11; the refused submit has
  // sent none.
  expect(server.sent(Protocol.C_2_S_ATT_STONE_MIX)[1]).toEqual({ id: 24, num: 1 });
});

test('the menu of a row offers its four least stones', () => {
  begin([0, 0, 0], { 12: 4 });
  button('content3/btnAttSynthesis');
  clock.run(0.5);
  button('stoneSynthesis/panel/g2/left');
  const menu = panel.find('stoneSynthesis/panel/selectMenu')!;
  // An entry's node bears the name of its stone, which tells entries from the other children of
  // the menu.
  const entries = menu.children.map(({ name }) => name).filter((name) => name.endsWith('石'));
  expect(entries).toEqual(['一级雷霆石', '二级雷霆石', '三级雷霆石', '四级雷霆石']);
  tap(menu.find('三级雷霆石')!);
  expect([menu.active, textOf('stoneSynthesis/panel/g2/left/name')]).toEqual([false, '三级雷霆石']);
});

test('a chest gives the one stone that is marked', async () => {
  giveItem(server, STONE_CHEST, { id: CHEST });
  DialogUtil.showDialogWithCb(ViewModule.STONE_BOX_VIEW, null, CHEST);
  await settle();
  clock.run(0.5);
  const dialog = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
  const entries = dialog.node.find('bg/mid_parent/body/stone_box_view/list')!.children;
  // The second tap moves the mark: only the third entry stays marked, and its index from 0 is what
  // the request carries.
  tap(entries[0]);
  tap(entries[2]);
  expect(entries.map((entry) => entry.find('border/selected')?.active)).toEqual([
    false,
    false,
    true,
  ]);
  dialog.onConfirm();
  const used = { ep_db_id: CHEST, index: 2 };
  expect(server.sent(Protocol.C_2_S_USE_SELECT_CHEST)).toEqual([used]);
  server.answer(Protocol.S_2_C_USE_SELECT_CHEST, used);
  expect(UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)).toBeNull();
});
