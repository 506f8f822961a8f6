/*
 * Trades in the market page of the common window, with taps and slider pulls on one side and
 * server answers on the other. The building level and the storage limits come from mocks, while
 * prices, rounding and the market limit come from the real rules. Before a test the page is opened
 * afresh and told a price of 0.0125 with nothing traded, and then the lists of requests and
 * messages are emptied. The tests compare the texts of a cell, the requests sent and the messages
 * shown.
 */
import { drag, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { MarketItemTypeEnum as Trade } from '@/core/enum/MarketEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node, Slider } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Formula } from '@/utils/Formula';
import { MarketItemVIew } from './MarketItemVIew';

const { BUY, SELL, BACK_MARK, BACK_MARK_SELL } = Trade;
const CAPACITY = 1_000_000;
const LIMIT = 40_000;

const { role, server, toasts } = await openTestStage();
let page: Node;
/**
 * Read by the mock at the moment of the call, so a test can change the level after the setup.
 */
let marketLevel = 10;

beforeAll(() => {
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation(() => marketLevel);
  vi.spyOn(Formula, 'foodUpLimit').mockReturnValue(CAPACITY);
  vi.spyOn(Formula, 'getMaxCoin').mockReturnValue(CAPACITY);
});
beforeEach(async () => {
  marketLevel = 10;
  own(500_000, 500_000);
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_MARKET);
  await settle();
  page = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_MARKET}`)!;
  tellMarket({});
  server.requests.length = 0;
  toasts.length = 0;
});

const own = (food: number, money: number) => Object.assign(role, { food, money });
const tellMarket = (info: Partial<Answers['S_2_C_LOAD_MARKET_INFO']>) =>
  server.answer(Protocol.S_2_C_LOAD_MARKET_INFO, {
    current_food_price: 0.0125,
    cumulate_trade_num: 0,
    grade_flag: 0,
    ...info,
  });
const cell = (trade: Trade) => page.getComponentsInChildren(MarketItemVIew)[trade].node;
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const press = (trade: Trade, button: string) => tap(cell(trade).find(button)!);
const sums = (trade: Trade) =>
  ['count', 'cost'].map((name) => textOf(cell(trade), `${name}_value`));
const requests = () => server.requests.map(([, values]) => values);

test('prices are named for a thousand, and the black market takes its share', () => {
  const prices = [
    'current_food_price/price',
    'back_market_price/price',
    'back_market_price/price_sell',
  ];
  const [usual, dear, cheap] = prices.map((path) => textOf(page, path));
  expect([usual, dear, cheap]).toEqual([
    expect.stringMatching(/ ?12\.50.*看跌/),
    expect.stringContaining('25.00'),
    expect.stringContaining('6.25'),
  ]);
  // At 0.0125 a thousand costs 12.5: a purchase is rounded up to 13, a sale down to 12. The black
  // market doubles the price for buyers and halves it for sellers, 6.25 giving 6.
  for (const [trade, silver] of [
    [BUY, '13'],
    [SELL, '12'],
    [BACK_MARK, '25'],
    [BACK_MARK_SELL, '6'],
  ] as const) {
    press(trade, 'min');
    expect(sums(trade)).toEqual(['1,000', silver]);
  }
  server.answer(Protocol.S_2_C_UPDATE_CUR_FOOD_PRICE, { current_food_price: 0.02, grade_flag: 2 });
  expect(textOf(page, prices[0])).toMatch(/20\.00.*看涨/);
  expect(sums(BUY)).toEqual(['1,000', '20']);
});

// Rows give the bound, the trade, what is changed, the most that can be chosen and the message.
// With 38,500 traded 1,500 are left, which makes one lot; with 10,000 silver at a doubled price of
// 2 it is 5,000. The row with 999 food has no message, since some food is there but no whole lot.
test.each([
  ['his level', BUY, { level: 10 }, '40,000', ''],
  ['what he has traded', SELL, { traded: 38_500 }, '1,000', ''],
  ['the day', BUY, { traded: LIMIT }, '0', '今日集市的交易额度不足'],
  ['his silver', BACK_MARK, { money: 10_000, price: 1 }, '5,000', ''],
  ['an empty purse', BUY, { money: 999, price: 1 }, '0', '银两不足'],
  ['half the silver', BACK_MARK, { money: 1_999, price: 1 }, '0', '银两不足'],
  ['a full barn', BACK_MARK, { food: CAPACITY }, '0', '粮仓已满，装不下这许多粮草'],
  ['his food', SELL, { food: 999 }, '0', ''],
  ['an empty barn', SELL, { food: 0 }, '0', '粮草不足'],
  ['a full treasury', BACK_MARK_SELL, { money: CAPACITY }, '0', '银库已满，装不下这许多银两'],
  ['its last corner', BACK_MARK_SELL, { money: CAPACITY - 10_000, price: 1 }, '20,000', ''],
])('the most that can be traded is bounded by %s', (_what, trade, given, most, reason) => {
  const {
    level = 10,
    traded = 0,
    food = 500_000,
    money = 500_000,
    price = 0.01,
  } = given as Record<string, number | undefined>;
  marketLevel = level;
  own(food, money);
  // Told last, because the cells are computed anew on this answer and read level, food and silver
  // then.
  tellMarket({ current_food_price: price, cumulate_trade_num: traded });
  const isOpen = cell(trade).find('max')!.getComponent(Button)!.interactable;
  press(trade, 'max');
  // One lot beyond the most must change nothing, and at a most of 0 it is this press that brings
  // the message, as max is disabled.
  press(trade, 'add');
  expect([sums(trade)[0], isOpen]).toEqual([most, most !== '0']);
  expect(toasts).toEqual(reason ? [reason] : []);
});

test('the slider moves in whole lots, and says only now and then why it cannot', () => {
  const track = cell(BUY).find('progress/slider')!;
  const pull = (share: number) => {
    const place = (part: number) => track.toWorld({ x: (part - 0.5) * track.width, y: 0 });
    drag(place(0), place(share))();
  };
  pull(0.49);
  // 0.49 of 40,000 is 19,600, cut to 19,000; at 0.0125 that costs 237.5, rounded up to 238. The
  // knob stays at 0.49 all the same.
  expect(sums(BUY)).toEqual(['19,000', '238']);
  expect(track.getComponent(Slider)!.progress).toBeCloseTo(0.49);
  tellMarket({ cumulate_trade_num: LIMIT });
  pull(0.5);
  pull(0.6);
  expect(toasts).toHaveLength(1);
  vi.setSystemTime(Date.now() + 1001);
  pull(0.7);
  expect(toasts).toHaveLength(2);
});

test('a trade counts against the limit, is thanked for, and is not done twice', () => {
  press(BUY, 'max');
  press(BUY, 'buy');
  press(BUY, 'buy');
  expect(requests()).toEqual([{ food_count: LIMIT }]);
  server.answer(Protocol.S_2_C_BUY_FOOD, { cumulate_trade_num: LIMIT });
  expect(role.marketInfo?.cumulate_trade_num).toBe(LIMIT);
  // Buying has used up the limit for selling as well, as both share one total.
  expect([sums(BUY)[0], textOf(cell(SELL), 'limit_value')]).toEqual(['0', '0']);
  expect(textOf(page, 'current_food_price/words')).toContain('40,000');
  expect(toasts).toEqual(['购粮成功']);
});

test('whoever is refused hears so and keeps his choice', () => {
  press(SELL, 'min');
  press(SELL, 'buy');
  // Market info in place of the answer to the sale counts as a refusal.
  tellMarket({ current_food_price: 0.5 });
  press(BACK_MARK, 'min');
  press(BACK_MARK, 'buy');
  server.answer(Protocol.S_2_C_BUY_ILLEGALMARK_FOOD, { ret: 1 });
  clock.run(1.1);
  const refusal = '行情有变，请重新议价';
  expect(toasts).toEqual([refusal, refusal]);
  expect([sums(SELL), sums(BACK_MARK)]).toEqual([
    ['1,000', '500'],
    ['1,000', '1,000'],
  ]);
});

test('what can no longer be paid is not asked for, and a former reason is forgotten', () => {
  tellMarket({ current_food_price: 1 });
  press(BACK_MARK, 'max');
  expect(sums(BACK_MARK)).toEqual(['250,000', '500,000']);
  // Changes the role without any event, so the choice of 250,000 stays and the check at the press
  // has to find that its 500,000 silver is one too much.
  own(500_000, 499_999);
  press(BACK_MARK, 'buy');
  own(500_000, 500_000);
  press(BACK_MARK, 'buy');
  expect(toasts).toEqual(['银两不足']);
  expect(requests()).toEqual([{ food_count: 250_000 }]);
});
