/*
 * Tests the discount shop from its data up to the panel, with a fake server in place of the real
 * one. `open` starts the activity, opens the view and sends the list of sales, without which there
 * would be no pages. The tests then tap or touch gifts, send further counts, and compare texts,
 * signs, toasts and requests. The stage is shared, so the player and the toasts are reset before
 * each test, and the requests by `open`.
 */
import { beginActivity } from '@test/beginActivity';
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, it, test, vi } from 'vitest';
import type { DiscountGiftRow } from '@/cache/activity/ActivityInfos';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, RichText, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { MarketItem } from './MarketItem';
import { MarketItemData } from './MarketItemData';

const activityType = ACTIVITY_TYPE.REBATE_SHOP;
/**
 * In seconds, like the span of the activity; `setSystemTime` below gets milliseconds.
 */
const NOW = Date.UTC(2027, 0, 1) / 1000;
const SPAN = { startTime: NOW, endTime: NOW + 86_400 };

// Only two constants, with nothing that could open a connection. They are in place before the
// stage starts.
vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  vi.setSystemTime(NOW * 1000);
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  // Resetting comes before gold and VIP level are set, so that it cannot undo them.
  role.resetVars();
  role.gold = 500;
  role.vipLevel = 0;
  toasts.length = 0;
});

type Counts = Readonly<Record<number, number>>;
/**
 * Keys of an object are strings, while the panel compares a gift's index with `===`, so they
 * become numbers again.
 */
const listed = (counts: Counts) =>
  Object.entries(counts).map(([id, buyNum]) => ({ id: Number(id), buyNum }));
/**
 * Even an empty list makes the panel build its pages, with nothing sold.
 */
const tellSales = (counts: Counts = {}) =>
  server.answer(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, { gift: listed(counts) });
const tellBought = (counts: Counts) =>
  server.answer(Protocol.S_2_C_DISCOUNT_SHOP_INFO, { gift: listed(counts) });

/** The panel, filled with what the shop offers. */
async function open(rows: readonly DiscountGiftRow[]): Promise<Node> {
  beginActivity(server, activityType, rows, SPAN);
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, activityType);
  const panel = node.find('container/rightView')!.children[0];
  tellSales();
  clock.tick();
  // Drops what opening the view has sent, so that a test sees only its own requests.
  server.requests.length = 0;
  return panel;
}
const pages = (panel: Node) => panel.find('pageview/view/content')!.children;
const items = (panel: Node) => panel.getComponentsInChildren(MarketItem);
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const limitOf = ({ node }: MarketItem, path: string) =>
  node
    .find(path)!
    .getComponent(RichText)!
    .text.replace(/<[^>]*>/g, '');
/** Text of the curtain before a gift. */
const curtainOf = ({ node }: MarketItem) => {
  // Sold out, lack of VIP and lack of level, in this order. A sign counts only if its parents are
  // shown too, so a hidden mask makes all three false.
  const signs = ['maskSp/sp', 'maskSp/layout/layout/lbVip', 'maskSp/layout/layout/lbLvl'];
  return signs.map((path) => node.find(path)!.activeInScene);
};
const buys = () =>
  server.requests.flatMap(([id, values]) =>
    id === Protocol.C_2_S_DISCOUNT_SHOP_GIFT_BUY ? [values] : [],
  );

// The old price is price * 10 / discount with the fraction cut off: 1000 / 3 gives 333. No
// discount gives 0 instead of a division by zero.
it.each([
  [2400, 5, 4800],
  [100, 3, 333],
  [100, 0, 0],
])('takes a price of %i at %i tenths for one of %i', (price, discount, oldPrice) => {
  expect(new MarketItemData(0, { price, discount }).oldPrice).toBe(oldPrice);
});

it('shows six gifts on a page, and turns to neither side of them', async () => {
  // Row 1 costs nothing and is left out, so 13 of 14 rows remain, and the second gift keeps the
  // number 2.
  const panel = await open(Array.from({ length: 14 }, (_, at) => ({ price: at === 1 ? 0 : 10 })));
  const shown = () => textOf(panel, 'pageNum');
  expect(pages(panel).map(({ children }) => children.length)).toEqual([6, 6, 1]);
  expect(
    items(panel)
      .map(({ ident }) => ident)
      .slice(0, 3),
  ).toEqual([0, 2, 3]);
  const turn = (name: string) => {
    tap(panel.find(name)!);
    clock.run(1);
    return shown();
  };
  expect([shown(), turn('btnLeft'), turn('btnRight')]).toEqual(['1/3', '1/3', '2/3']);
  // A new list of sales rebuilds the pages but must not turn back to the first one.
  tellSales();
  expect([shown(), turn('btnRight'), turn('btnRight')]).toEqual(['2/3', '3/3', '3/3']);
});

it('has no page without gifts', async () => {
  const panel = await open([{}]);
  expect([pages(panel).length, textOf(panel, 'pageNum')]).toEqual([0, '1/0']);
});

it('keeps what is sold out or locked behind a curtain', async () => {
  // The player has level 50 and VIP 0, so the last gift lacks both.
  const panel = await open([
    { price: 1, limitNum: 3, viplevel: 5 },
    { price: 1, count: 9 },
    { price: 1, viplevel: 5, level: 60 },
  ]);
  const [mine, common, locked] = items(panel);
  expect([mine, common, locked].map(curtainOf)).toEqual([
    [false, true, false],
    [false, false, false],
    [false, true, true],
  ]);
  // All three allowed are bought. The first gift also lacks VIP, but now shows only that it is
  // sold out.
  tellBought({ 0: 3 });
  server.answer(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM, { index: 1, buyTotalNum: 9 });
  expect([mine, common].map(curtainOf)).toEqual([
    [true, false, false],
    [true, false, false],
  ]);
  expect([limitOf(mine, 'lb0'), limitOf(common, 'lb1')]).toEqual(['个人限购 0/3', '全服限量 0/9']);
  // The sold-out button stays silent, while the locked gift names its first lack; neither sends a
  // request.
  tap(mine.node.find('btn')!);
  tap(locked.node.find('btn')!);
  expect([toasts.flat(), buys()]).toEqual([['VIP5方可购买此礼包'], []]);
  // VIP 5 lifts one lock, but level 60 is still above 50.
  server.answer(Protocol.S_2_C_ACCOUNT_INFO, { vip_level: 5 });
  expect(curtainOf(locked)).toEqual([false, false, true]);
});

test('a gift is asked for, bought by its place in the offer, and counted', async () => {
  const reward = [`${Kind.EQUIPMENT}x1222x2`];
  // The first row has no price, so the second item on the page is number 2 of the offer. Its price
  // takes exactly the 500 gold there is.
  const panel = await open([{}, { price: 501 }, { price: 500, limitNum: 2, reward }]);
  const [dear, gift] = items(panel);
  tap(dear.node.find('btn')!);
  expect(toasts.flat()).toEqual(['黄金不足']);
  tap(gift.node.find('btn')!);
  await settle();
  const box = question()!;
  tap(box.node.find('spBg/bottomBar/layout/confirm')!);
  expect(buys()).toEqual([{ ident: 2 }]);
  // This list arrives where a receipt was due and counts as a refusal; the warning is there once
  // the clock has run on.
  tellSales();
  clock.run(1.1);
  expect(toasts.flat()).toEqual(['黄金不足', '货架有变，请再看一眼']);
  const answer = { index: 2, buyNum: 1, buyTotalNum: 7 };
  server.answer(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY, answer);
  // The list above has rebuilt the pages, so the item is looked up anew; `gift` belongs to the old
  // ones.
  expect(limitOf(items(panel)[1], 'lb0')).toBe('个人限购 1/2');
  expect(toasts.flat().slice(2)).toEqual(['购买成功，礼包已收入囊中', '白银宝箱*2']);
});

test('a finger on a gift shows what is in it', async () => {
  // A reward is written as kind, id and number, joined by `x`.
  const panel = await open([{ price: 1, reward: [`${Kind.COIN}x0x500`, `${Kind.ORDERS}x0x2`] }]);
  const tip = panel.find('rewardsLayout')!;
  const picture = items(panel)[0].node.find('sp')!;
  // The finger is put down and kept there, since a full tap would hide the tip again before it
  // could be read.
  screen.input.touchStart(0, middleOf(picture));
  expect(tip.active).toBe(true);
  expect(tip.children.map((line) => line.getComponent(Label)!.text)).toEqual([
    '礼包内含',
    '银两 x 500',
    '军令 x 2',
  ]);
  screen.input.touchEnd(0, middleOf(picture));
  expect(tip.active).toBe(false);
});
