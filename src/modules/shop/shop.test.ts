/*
 * Drives the page of the item shop against a test server, from opening it to buying, refreshing
 * and waiting for new goods. Before each case the hook sets the clock to 08:00, fills the purse,
 * opens the page and delivers the rows of `ROWS`. A case then taps, lets `deliver` or
 * `server.answer` reply, and reads labels, toasts and requests. `role`, `server` and `toasts` are
 * shared by all cases, so the hook empties the lists once the page stands, and a case sees only
 * what it caused itself.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, visibility } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { ShopItemLogic } from './ShopItemLogic';

/**
 * At this level silver of value 2 is shown and sold as 100, a number that the cases below expect.
 */
const LEVEL = 50;
/** Rows of the shop that the cases need, in the place of those of the table. */
const ROWS = {
  sword: { ident: 1, buyType: 2, buyCost: 100, resourceType: 6, value: 107, num: 1 },
  silver: { ident: 2, buyType: 4, buyCost: 900, resourceType: 1, value: 2 },
  stamp: { ident: 3, buyType: 1, buyCost: 700, resourceType: 29, value: 5, num: 1 },
  dart: { ident: 4, buyType: 2, buyCost: 40, resourceType: 6, value: 8102, num: 1 },
  chest: { ident: 5, buyType: 2, buyCost: 60, resourceType: 6, value: 1222, num: 1 },
  jewel: { ident: 6, buyType: 1, buyCost: 50, resourceType: 32, value: 4, num: 1 },
};
type Goods = keyof typeof ROWS;
const ALL = Object.keys(ROWS) as Goods[];

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(LEVEL);
const rows = Object.values(ROWS);
vi.spyOn(StaticData.instance.shopItem, 'getItemById').mockImplementation(
  (id) => rows.find(({ ident }) => ident === id) ?? null,
);
let page: Node;

beforeEach(async () => {
  vi.setSystemTime(new Date(2027, 0, 1, 8));
  Object.assign(role, { money: 1000, gold: 1000, food: 1000 });
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_ITEM_SHOP);
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_ITEM_SHOP}`)!;
  // Opening asks for the goods exactly once. `requests` is declared further down, but the hook
  // runs only after the whole module has been evaluated.
  expect(requests()).toEqual([[Protocol.C_2_S_SHOP_ITEM_INFO, undefined]]);
  deliver(ALL);
  server.requests.length = 0;
  toasts.length = 0;
});
afterEach(() => {
  // With true a purchase goes out without a question. The setting lives in the shared role, so it
  // is put back for the cases that wait for one.
  role.tipSetting.setResult(ConsumeTipEnum.SHOP_BUY_REFRESH_TIPS, false);
});

const requests = () =>
  server.requests.filter(([id]) =>
    [
      Protocol.C_2_S_SHOP_ITEM_INFO,
      Protocol.C_2_S_SHOP_ITEM_BUY,
      Protocol.C_2_S_SHOP_ITEM_REFRESH,
    ].some((one) => one === id),
  );

/**
 * Answers with the goods in the given order, `sold` naming the one already bought, and lets 0.6
 * seconds pass for the page to show them.
 */
function deliver(
  goods: readonly Goods[],
  { buy_times = 0, discount_id = 0, discount_value = 0, sold = '' } = {},
): void {
  const item_list = goods.map((name) => {
    const { ident: id, value, resourceType } = ROWS[name];
    // Only silver and the stamp send their own value, 2 as an amount and 5 as a level; the others
    // send 1.
    const amount = resourceType === 1 || resourceType === 29 ? value : 1;
    return { id, value: amount, is_buy: Number(name === sold) };
  });
  server.answer(Protocol.S_2_C_SHOP_ITEM_INFO, {
    buy_times,
    discount_id,
    discount_value,
    item_list,
  });
  clock.run(0.6);
}

const cellOf = (goods: Goods): ShopItemLogic =>
  page.getComponentsInChildren(ShopItemLogic).find(({ data }) => data.id === ROWS[goods].ident)!;
const choose = (goods: Goods) => {
  clock.tick();
  tap(cellOf(goods).node);
};
const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
const countdown = () => textAt(page, 'left/textbg/refresh_text');
const buyButton = () => page.find('right/buy')!;
const canBuy = () => buyButton().getComponent(Button)!.interactable;

async function buy(): Promise<void> {
  tap(buyButton());
  await settle();
  question()?.onConfirm();
}

test.each<[Goods, string, string[]]>([
  ['sword', '', ['名称', '使用条件', '主属性']],
  ['silver', '100', ['名称', '数量']],
  ['stamp', '', ['名称', '等级']],
  ['dart', '', ['名称', '等级', '主属性', '用途']],
  ['chest', '', ['名称']],
  ['jewel', '', ['名称', '效果']],
])('%s: how many there are, and what is told of them', (goods, count, titles) => {
  choose(goods);
  expect(textAt(cellOf(goods).node, 'count')).toBe(count);
  const rows = page.find('right/info/RightGoodsInfo/desc')!.children;
  expect(rows.map((row) => textAt(row, 'title')).filter(Boolean)).toEqual(titles);
});

test('a stamp whose level the server does not name is the one of the shop', () => {
  const { ident: id } = ROWS.stamp;
  // Zero falls back to the 5 of the row. `deliver` would send that 5 itself and so prove nothing.
  server.answer(Protocol.S_2_C_SHOP_ITEM_INFO, { item_list: [{ id, value: 0, is_buy: 0 }] });
  clock.run(0.6);
  expect(cellOf('stamp').data.ob_json.level).toBe(ROWS.stamp.value);
});

// In floating point 100 × (1 - 0.55) ends just below 45 and loses its fraction, hence 44.
test.each([
  [0.1, 90],
  [0.3, 70],
  [0.55, 44],
])('%f off a price of 100 leaves %i, but not of what is sold', (discount_value, price) => {
  const discount = { discount_id: ROWS.sword.ident, discount_value };
  deliver(ALL, discount);
  expect(cellOf('sword').data.buy_cost).toBe(price);
  expect(cellOf('dart').data.buy_cost).toBe(40);
  deliver(ALL, { ...discount, sold: 'sword' });
  expect(cellOf('sword').data.buy_cost).toBe(100);
});

test('a purchase asks first, names price and goods, and leaves the goods sold', async () => {
  expect(canBuy()).toBe(false);
  tap(buyButton());
  expect(requests()).toEqual([]);
  choose('silver');
  await buy();
  expect(requests()).toEqual([[Protocol.C_2_S_SHOP_ITEM_BUY, { id: ROWS.silver.ident }]]);
  server.answer(Protocol.S_2_C_SHOP_ITEM_BUY, { id: ROWS.silver.ident });
  expect(toasts).toEqual(['付出粮草*900，购得银两*100']);
  choose('silver');
  expect(canBuy()).toBe(false);
  choose('sword');
  expect(canBuy()).toBe(true);
});

// Each purse is one short of the price: 99 of 100 gold, 699 of 700 silver, 899 of 900 food.
test.each<[Goods, object, string]>([
  ['sword', { gold: 99 }, '黄金不足'],
  ['stamp', { money: 699 }, '银两不足'],
  ['silver', { food: 899 }, '粮草不足'],
])('%s is too dear for a poor lord', async (goods, purse, says) => {
  Object.assign(role, purse);
  choose(goods);
  await buy();
  expect([toasts, requests()]).toEqual([[says], []]);
});

test('what has changed behind the question is not bought', async () => {
  choose('sword');
  tap(buyButton());
  await settle();
  // The price falls from 100 to 90 while the question is open. Even a lower price is not the one
  // the question named, so confirming sends nothing.
  deliver(ALL, { discount_id: ROWS.sword.ident, discount_value: 0.1 });
  question()?.onConfirm();
  expect([toasts, requests()]).toEqual([['货架有变，请再看一眼'], []]);
});

test('a refused purchase shows the goods as they are, and says so once', async () => {
  role.tipSetting.setResult(ConsumeTipEnum.SHOP_BUY_REFRESH_TIPS, true);
  choose('sword');
  tap(buyButton());
  expect(requests()).toHaveLength(1);
  // Here a refusal is the list arriving in place of an answer to the purchase. The first list ends
  // the wait, so the second one says nothing.
  deliver(ALL, { sold: 'sword' });
  deliver(ALL, { sold: 'sword' });
  expect(toasts).toEqual(['货架有变，请再看一眼']);
  expect(canBuy()).toBe(false);
});

test('new goods keep the choice of the player if they can', () => {
  choose('dart');
  // The dart moves from fourth place to second, so the choice has to follow the goods and not the
  // position. A list without it clears the choice.
  deliver(['chest', 'dart']);
  expect(canBuy()).toBe(true);
  deliver(['chest', 'sword']);
  expect(canBuy()).toBe(false);
});

// Each earlier call adds 10 gold, up to 100: after 4 calls it is 5 × 10 = 50, after 15 still 100.
test.each([
  [0, 10],
  [4, 50],
  [9, 100],
  [15, 100],
])('after %i calls new goods cost %i gold', async (buy_times, price) => {
  deliver(ALL, { buy_times });
  role.gold = price - 1;
  tap(page.find('left/refresh')!);
  expect(toasts).toEqual(['黄金不足']);
  role.gold = price;
  tap(page.find('left/refresh')!);
  await settle();
  question()?.onConfirm();
  expect(requests()).toEqual([[Protocol.C_2_S_SHOP_ITEM_REFRESH, {}]]);
});

// All three lead to 09:30:30, the last two on the next day. At exactly 19:00:30 the arrival of
// that moment already counts as past.
test.each([
  ['08:00:00', '01:30:30'],
  ['19:00:30', '14:30:00'],
  ['23:59:59', '09:30:31'],
])('at %s new goods are %s away', (time, left) => {
  vi.setSystemTime(new Date(`2027-01-01T${time}`));
  deliver(ALL);
  expect(countdown()).toBe(`${left} 后到新货`);
});

test('at the end of the countdown the shop looks for new goods once, however fast they come', () => {
  const start = new Date('2027-01-01T12:30:29').getTime();
  vi.setSystemTime(start);
  deliver(ALL);
  expect(requests()).toHaveLength(1);
  // Five answers come within 400 ms, before the arrival at 12:30:30. Passing it must add nothing
  // to the one request already sent, and the countdown then runs to 19:00:30.
  for (let answer = 0; answer < 5; answer++) {
    vi.setSystemTime(start + 100 * answer);
    server.answer(Protocol.S_2_C_SHOP_ITEM_INFO, { item_list: [] });
  }
  vi.setSystemTime(start + 1100);
  clock.run(1.1);
  expect(requests()).toHaveLength(1);
  expect(countdown()).toBe('06:30:00 后到新货');
});

test('whoever comes back to the page after ten minutes finds the shop as it is now', () => {
  vi.setSystemTime(new Date('2027-01-01T08:10:00'));
  clock.tick(600);
  visibility.set(true);
  clock.tick();
  expect(requests()).toEqual([[Protocol.C_2_S_SHOP_ITEM_INFO, undefined]]);
  deliver(ALL);
  expect(countdown()).toBe('01:20:30 后到新货');
});

test.each([
  [BuildEnum.MALL_CENTER, 'func_btn_1', MOUDLE_TYPE.MOUDLE_ITEM_SHOP],
  [BuildEnum.WORK_SHOP, 'func_btn_1', MOUDLE_TYPE.MODULE_WORK_SHOP],
  [BuildEnum.WORK_SHOP, 'func_btn_2', MOUDLE_TYPE.MOUDLE_SMELTING],
])('building %i leads by "%s" to the tab %i', async (building, entry, tab) => {
  // The hook has left the common view open on the shop tab. Unless it is closed, the last check
  // could read that view instead of the one the building opens.
  UIManager.instance.hideAll();
  const row = StaticData.instance.castleMap.getBuildById(building)!;
  const { node } = await openView(ViewModule.BUILD_LEVEL_UP_VIEW, LEVEL, row);
  clock.run(1);
  tap(findDeep(node, entry)!);
  await settle();
  expect(UIManager.instance.getView(ViewModule.COMMON_VIEW)?.defaultId).toBe(tab);
});

/**
 * Searches below the node, not the node itself. The first match in tree order wins, a child before
 * its own descendants; undefined means there is none.
 */
function findDeep(node: Node, name: string): Node | undefined {
  return node.children
    .map((child) => (child.name === name ? child : findDeep(child, name)))
    .find(Boolean);
}
