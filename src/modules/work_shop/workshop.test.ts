/*
 * Checks the workshop page by pressing its buttons and answering by hand in the server's place,
 * then reading labels, toasts, toggles and the list of requests. One stage serves the whole run:
 * before each test the page is opened anew, load() gives it a known state, and gold, toasts and
 * requests are reset. Time moves only where a test runs the clock. The rule for rising quality is
 * also tested on its own, without the page.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { risen } from '@/rules/workshop';
import { StaticData } from '@/static_data/StaticData';

const { CRIT_NONE, CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;
const KIND = 2;

/**
 * Role, server and toasts are shared by all tests. Of the role only the gold is set back before
 * each one, so a test that changes more of it leaves that to the tests after it.
 */
const { role, server, toasts } = await openTestStage();
// Fixed here so that the expected numbers do not hang on the table: quality 2 needs 2 * 10 = 20
// experience to rise, quality 3 needs 30.
StaticData.instance.productCfg.json[KIND].baseExperience = 10;
let page: Node;

beforeEach(async () => {
  role.gold = 1000;
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_WORK_SHOP);
  page = node.find(`container/${MOUDLE_TYPE.MODULE_WORK_SHOP}`)!;
  load();
  // Emptied in place, because the tests hold this very array.
  toasts.length = 0;
});
afterEach(() => {
  // Open requests run out.
  clock.run(6);
});

/**
 * Answers as the server does when the workshop is loaded. The default of 15 experience is five
 * short of the 20 for the next quality. The requests are cleared last, so a test sees only those
 * it causes afterwards.
 */
function load({ produceNums = 3, selCrit = CRIT_NONE, current_exp = 15 } = {}): void {
  const items = [{ item_type: KIND, quality: 2, counts: 4, price: 100, current_exp }];
  server.answer(Protocol.S_2_C_LOAD_WORKSHOP, {
    produceNums,
    forceProduceCost: 30,
    selCrit,
    items,
  });
  server.requests.length = 0;
}

const textAt = (path: string) => page.find(path)?.getComponent(Label)?.text;
const press = (name: string) => tap(page.find(`right/${name}`)!);
const toggles = () => page.find('right/check_toggle')!.getComponentsInChildren(Toggle);

// At quality 2 the price of a rise is 20: 15 + 5 leaves 0, 18 + 30 leaves 28, and 10 + 5 = 15
// stays below it and is kept.
test.each([
  ['just enough', 15, 5, { quality: 3, experience: 0 }],
  ['one quality at a time', 18, 30, { quality: 3, experience: 28 }],
  ['too little', 10, 5, { quality: 2, experience: 15 }],
])('experience that is %s', (_, before, pieces, after) => {
  expect(risen({ quality: 2, experience: before + pieces }, 10)).toEqual(after);
});

test('a production fills the store and makes the silk finer', () => {
  press('production');
  const order = { item_type: KIND, critical: CRIT_NONE };
  expect(server.requests).toEqual([[Protocol.C_2_S_PRODUCT, order]]);
  // The five pieces join the four in stock, 9 in all, worth 9 * 110 = 990 at the new price. They
  // also bring 15 + 5 = 20 experience, which lifts the quality to 3 with 0 of 30.
  server.answer(Protocol.S_2_C_PRODUCT, { item_type: KIND, item_counts: 5, price: 110 });
  clock.run(1);
  expect(textAt('right/attr/count_row/count_value')).toBe('9');
  expect(textAt('right/attr/price_row/price_value')).toBe('990');
  expect([textAt('left/line/quality'), textAt('left/line/has')]).toEqual(['品质:3', '0/30']);
});

// Each pair lies on both sides of a price: 5 gold for the first kind, 3 for the other. A press
// leads either to a request or to a toast, hence 1 - asked.
test.each([
  [CRIT_ONE, 4, 0],
  [CRIT_ONE, 5, 1],
  [CRIT_THREE, 2, 0],
  [CRIT_THREE, 3, 1],
])('finer work of kind %i with %i gold: %i requests', (selCrit, gold, asked) => {
  load({ selCrit });
  role.gold = gold;
  press('production');
  expect([server.requests.length, toasts.length]).toEqual([asked, 1 - asked]);
});

test('from one kind of finer work to the other is one request', () => {
  load({ selCrit: CRIT_ONE });
  expect(toggles().map(({ isChecked }) => isChecked)).toEqual([true, false]);
  const [one, three] = toggles();
  tap(three.node);
  // The other toggle goes off at once, before any answer, and without a request of its own. A
  // second tap on the chosen one asks for CRIT_NONE.
  expect(one.isChecked).toBe(false);
  tap(three.node);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type: CRIT_THREE }],
    [Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type: CRIT_NONE }],
  ]);
  // The server has the last word: its answer sets the toggles, whatever was tapped before.
  server.answer(Protocol.S_2_C_WORKSHOP_SELECT_CRIT, { selCrit: CRIT_ONE });
  expect(toggles().map(({ isChecked }) => isChecked)).toEqual([true, false]);
});

test('once nothing is left for today, the same button offers more for gold', async () => {
  load({ produceNums: 1 });
  press('production');
  // Uses up the single production, so the next press has to ask the player before it sends
  // anything.
  server.answer(Protocol.S_2_C_PRODUCT, { item_type: KIND, item_counts: 3, price: 100 });
  server.requests.length = 0;
  clock.run(0.4);
  press('production');
  await settle();
  question()?.onConfirm();
  expect(server.requests.map(([id]) => id)).toEqual([Protocol.C_2_S_FORCE_PRODUCT]);
  const made = { item_type: KIND, item_counts: 3, price: 100, next_force_cost: 40 };
  server.answer(Protocol.S_2_C_FORCE_PRODUCT, made);
  expect(textAt('right/forced/value')).toBe('40');
  // One less than the new cost of 40, so confirming brings a toast.
  role.gold = 39;
  clock.run(0.4);
  press('production');
  await settle();
  question()?.onConfirm();
  expect(toasts).toEqual(['黄金不足']);
});

// Only the result 0 sells the stock and turns the button off. Any other is tested with 1: the four
// pieces stay, one toast appears and the button can be pressed again.
test.each([
  [1, '4', 1],
  [0, '0', 0],
])('a sale with the result %i leaves %s pieces', (ret, left, warnings) => {
  press('sale');
  server.answer(Protocol.S_2_C_SALE, { item_type: KIND, ret });
  clock.run(1);
  expect(textAt('right/attr/count_row/count_value')).toBe(left);
  expect(toasts).toHaveLength(warnings);
  expect(page.find('right/sale')!.getComponent(Button)!.interactable).toBe(ret !== 0);
});

// The press is answered with a fresh state of the workshop instead of a product. The page must
// then show that state and tell the player.
test('what the workshop cannot do any more shows how things stand, with a word', () => {
  press('production');
  load({ produceNums: 0 });
  clock.run(1.1);
  expect(toasts).toEqual(['工坊情形有变，请再看一眼']);
  expect(page.find('right/forced')!.active).toBe(true);
});

// The load before each test reports three productions, so nothing is missed at first, though the
// role's state is already set.
test('missed productions can be got back once the workshop has said that none are left', () => {
  role.charInfo!.income_find_state = 1;
  expect(role._isCouldFind(INCOME_FIND_TYPE.WORKSHOP)).toBe(false);
  load({ produceNums: 0 });
  expect(role._isCouldFind(INCOME_FIND_TYPE.WORKSHOP)).toBe(true);
});
