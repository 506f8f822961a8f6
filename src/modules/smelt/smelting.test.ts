/*
 * Plays the smelting tab against a test server and reads its labels, toasts and requests. The hook
 * opens the tab anew for each case and loads a plain state, which a case may replace by calling
 * `load` with other values. `role`, `server` and `toasts` are shared, so purse and collection are
 * set back every time.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SMELTING_GOODS_TYPE } from '@/core/enum/SmeltingEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, Picture, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';

const { COPPER } = SMELTING_GOODS_TYPE;

const { role, server, toasts } = await openTestStage();
// The mint stands at level 10 and every other building at 0, so the expected prices depend only on
// stock, furnace level and collection.
vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation((id) =>
  id === BuildEnum.MINT ? 10 : 0,
);
let top: Node;

beforeEach(async () => {
  role.gold = 1000;
  // Without a collection its bonuses are 0; a case that sets one must not pass it on to the next.
  role.collectionInfo = null;
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_SMELTING);
  top = node.find(`container/${MOUDLE_TYPE.MOUDLE_SMELTING}/top`)!;
  load();
  toasts.length = 0;
});

/**
 * Also empties the requests, so that a case counts only those sent after its last `load`.
 */
function load({ times = 3, level = 50, selCrit = 0, selGold = 0, item = [10, 2] } = {}): void {
  const info = { times, price: 50, exp: 1, level, selCrit, selGold, item };
  server.answer(Protocol.S_2_C_LOAD_SMELT_INFO, info);
  server.requests.length = 0;
}

const textAt = (path: string) => top.find(path)?.getComponent(Label)?.text;
const press = (path: string) => tap(top.find(path)!);
const asked = () => server.requests.map(([id]) => id);

// 1500 brings no more than 0, while 3000 doubles the price: 2 × 342,916 = 685,832. A bonus growing
// evenly from zero would fail the middle row.
test.each([
  [0, '342,916'],
  [1500, '342,916'],
  [3000, '685,832'],
])('with a prosperity of %i ten copper goods should bring %s', (prosperity, price) => {
  role.collectionInfo = Object.assign(new Protocol_S2C_LoadCollectionInfo(), { prosperity });
  // The estimate is worked out when a state arrives, so the new prosperity shows only after
  // another one. The second that follows lets the label finish counting.
  load();
  clock.run(1);
  expect(textAt('goods_2/price')).toBe(`估价 ${price} 银两`);
});

test.each([
  [49, 0],
  [50, 1],
  [199, 3],
  [200, 4],
  [350, 4],
])('a furnace of level %i makes copper goods of tier %i', (level, tier) => {
  load({ level });
  expect(top.find('goods_2/icon')?.getComponent(Picture)?.path).toBe(`ui/smelt/copper_${tier}`);
});

// Both options together cost 8 gold, so 7 is refused and 8 passes. In the last row 49 covers the
// options but not the price of 50 for another time.
test.each([
  ['the options cost too much', 3, 7, [], ['黄金不足']],
  ['they can be paid', 3, 8, [Protocol.C_2_S_DO_SMELT], []],
  ['no time is left, and another one is too dear', 0, 49, [], ['黄金不足']],
])('%s', async (_, times, gold, requests, words) => {
  load({ times, selCrit: 1, selGold: 1 });
  role.gold = gold;
  press('smelting');
  await settle();
  expect([asked(), toasts, question()]).toEqual([requests, words, null]);
});

test('without a time left the furnace offers another one', async () => {
  load({ times: 0 });
  press('smelting');
  await settle();
  question()?.onConfirm();
  expect(asked()).toEqual([Protocol.C_2_S_SMELT_BUY_TIMES]);
  server.answer(Protocol.S_2_C_SMELT_BUY_TIMES, { times: 1, price: 60 });
  expect(textAt('smelting_times')).toBe('可冶炼次数：1');
});

test('a smelting adds to the stock; a refused one asks how things stand', () => {
  press('smelting');
  const answer = { times: 2, exp: 2, level: 50, item: [13, 3] };
  server.answer(Protocol.S_2_C_DO_SMELT, { ...answer, result: 0 });
  expect([textAt('goods_1/name'), textAt('goods_2/name')]).toEqual(['金樽 × 3', '铜壶 × 13']);
  expect(toasts).toEqual([]);
  server.requests.length = 0;
  // The 99s must be ignored: a refused answer leaves the 13 copper goods in place.
  server.answer(Protocol.S_2_C_DO_SMELT, { ...answer, result: 1, item: [99, 99] });
  expect([asked(), toasts.length]).toEqual([[Protocol.C_2_S_LOAD_SMELT_INFO], 1]);
  expect(textAt('goods_2/name')).toBe('铜壶 × 13');
});

test('a tap on an option asks once, and its answer asks nothing', () => {
  const option = top.find('toggle1')!;
  tap(option);
  server.answer(Protocol.S_2_C_SMELT_SELECT_CRIT, { selCrit: 1 });
  expect(asked()).toEqual([Protocol.C_2_S_SMELT_SELECT_CRIT]);
  expect(option.getComponent(Toggle)!.isChecked).toBe(true);
  clock.run(0.4);
  tap(option);
  // The tap flips the toggle at once, ahead of any answer.
  expect(option.getComponent(Toggle)!.isChecked).toBe(false);
  // Without an answer it is still in force, and costs gold.
  clock.run(6, 0.5);
  expect(option.getComponent(Toggle)!.isChecked).toBe(true);
});

test('a whole stock is sold after a question', async () => {
  press('goods_2/sale');
  await settle();
  question()?.onConfirm();
  expect(server.requests).toEqual([[Protocol.C_2_S_SELL_SMELT, { type: COPPER }]]);
  // Only the kind in the answer is emptied; the 2 gold goods remain.
  server.answer(Protocol.S_2_C_SELL_SMELT, { type: COPPER, money: 342_916 });
  expect(toasts).toEqual(['货物售出，得银两342,916']);
  expect([textAt('goods_1/name'), textAt('goods_2/name')]).toEqual(['金樽 × 2', '铜壶 × 0']);
});
