/*
 * These tests play the item shop, the workshop and the furnace through their requests and check
 * the balances to the last coin. Gold is set to just the sum needed, so that a wrong price or one
 * purchase too many shows up. Since `goods.add` takes a difference, a balance is set by adding the
 * target less the present amount. The clock is held at ten in the morning, and only the shop test
 * moves it.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind, WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { reducedPrice } from '@/rules/shop';
import { priceOfStock } from '@/rules/smelting';
import { ShopItemJson } from '@/static_data/ShopItemJson';
import equipment from '../equipment/equipment.feature';
import { prosperityOf } from '../main_city/cityFigures';
import smelting from '../smelt/smelting.feature';
import { table } from '../table';
import workshop from '../work_shop/workshop.feature';
import shop from './shop.feature';

const rows = table(ShopItemJson);
/**
 * Enough for any price in the table, and small enough for whole numbers to stay exact.
 */
const RICH = 1e9;

afterEach(() => vi.useRealTimers());

test('the shop sells each of its goods once, at the price of the table less the discount', () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 10) });
  const { player, ask } = play([equipment, shop], true);
  const { goods } = player;
  const show = () =>
    ask(Protocol.C_2_S_SHOP_ITEM_INFO, {}).get(Protocol.S_2_C_SHOP_ITEM_INFO) as {
      item_list: { id: number; is_buy: number }[];
      discount_id: number;
      discount_value: number;
      buy_times: number;
    };
  const { item_list, discount_id, discount_value } = show();
  // As many different ids as there are goods on sale, so none is listed twice.
  expect(new Set(item_list.map(({ id }) => id)).size).toBe(12);
  for (const { id } of item_list) {
    const { buyType, buyCost, resourceType } = rows.getItemById(id)!;
    for (const kind of [Kind.COIN, Kind.GOLD, Kind.FOOD]) {
      // Filling up before each purchase lets the check below subtract a single price from a known
      // balance.
      goods.add(kind, RICH - goods.get(kind));
    }
    const price = id === discount_id ? reducedPrice(buyCost, discount_value) : buyCost;
    const buy = () => ask(Protocol.C_2_S_SHOP_ITEM_BUY, { id }).has(Protocol.S_2_C_SHOP_ITEM_BUY);
    // The second purchase fails because the first has marked the item as bought.
    expect([buy(), buy()]).toEqual([true, false]);
    // Goods of the same kind as their price would change the balance twice, so they are left out.
    if (buyType !== resourceType) expect(goods.get(buyType)).toBe(RICH - price);
  }
  // Counts one deed for each of the 12 sales; the 12 refused repeats add none.
  expect(player.deeds.today('shop')).toBe(12);

  // The first refresh costs exactly these 10 gold. The second cannot be paid, so neither the goods
  // nor the counter may change.
  goods.add(Kind.GOLD, 10 - goods.get(Kind.GOLD));
  ask(Protocol.C_2_S_SHOP_ITEM_REFRESH, {});
  const fresh = show();
  expect([goods.get(Kind.GOLD), fresh.buy_times]).toEqual([0, 1]);
  ask(Protocol.C_2_S_SHOP_ITEM_REFRESH, {});
  expect(show()).toEqual(fresh);

  // New goods arrive at 12:30. An item from the old list is refused though there is money for it,
  // and the answer already shows the new list.
  vi.setSystemTime(new Date(2027, 0, 1, 12, 30));
  goods.add(Kind.COIN, RICH);
  const late = ask(Protocol.C_2_S_SHOP_ITEM_BUY, { id: fresh.item_list[0].id });
  expect(late.has(Protocol.S_2_C_SHOP_ITEM_BUY)).toBe(false);
  expect(late.get(Protocol.S_2_C_SHOP_ITEM_INFO)).toEqual(show());
});

test('the workshop weaves ten times a day, then for gold, and sells all at once', () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 10) });
  const { player, ask } = play([workshop]);
  const { goods } = player;
  const request = { item_type: player.info.country_id, critical: 0 };
  ask(Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type: WORKSHOP_SEL_TYPE.CRIT_ONE });
  // Ten weavings with the chosen option take 5 gold each, which leaves 3 of the 53.
  goods.add(Kind.GOLD, 53 - goods.get(Kind.GOLD));
  let pieces = 0;
  let price = 0;
  const weave = (id: typeof Protocol.C_2_S_PRODUCT | typeof Protocol.C_2_S_FORCE_PRODUCT) => {
    const answers = ask(id, request);
    // Either answer carries the same two fields; a refused request has neither and gives
    // undefined.
    const made = (answers.get(Protocol.S_2_C_PRODUCT) ??
      answers.get(Protocol.S_2_C_FORCE_PRODUCT)) as
      | { item_counts: number; price: number }
      | undefined;
    pieces += made?.item_counts ?? 0;
    // A refusal keeps the last known price, which is needed for the sale below.
    price = made?.price ?? price;
    return !!made;
  };
  // Weaving for gold is refused as long as free weavings are left.
  expect(weave(Protocol.C_2_S_FORCE_PRODUCT)).toBe(false);
  const daily = Array.from({ length: 11 }, () => weave(Protocol.C_2_S_PRODUCT));
  expect(daily.filter(Boolean)).toHaveLength(10);
  expect([goods.get(Kind.GOLD), weave(Protocol.C_2_S_FORCE_PRODUCT)]).toEqual([3, false]);
  goods.add(Kind.GOLD, 12);
  // The 3 gold left and 12 more make the 15 that a paid weaving costs with the option.
  expect([weave(Protocol.C_2_S_FORCE_PRODUCT), goods.get(Kind.GOLD)]).toEqual([true, 0]);
  const silver = goods.get(Kind.COIN);
  const sell = () => ask(Protocol.C_2_S_SALE, request).get(Protocol.S_2_C_SALE);
  expect([sell(), sell()]).toEqual([
    { item_type: request.item_type, ret: 0 },
    { item_type: request.item_type, ret: 1 },
  ]);
  // All pieces go at the price of the last weaving, whatever it was when they were made.
  expect(goods.get(Kind.COIN) - silver).toBe(pieces * price);
});

test('the furnace takes what its options cost, and gives silver for a stock only once', () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 10) });
  const { player, ask } = play([smelting]);
  const { goods } = player;
  // Both options cost 8 gold together and the first extra smelting costs 50, so these 58 are used
  // up exactly.
  goods.add(Kind.GOLD, 58 - goods.get(Kind.GOLD));
  ask(Protocol.C_2_S_SMELT_SELECT_CRIT, {});
  ask(Protocol.C_2_S_SMELT_SELECT_GOLD, {});
  const smelt = () =>
    ask(Protocol.C_2_S_DO_SMELT, {}).get(Protocol.S_2_C_DO_SMELT) as {
      result: number;
      times: number;
    };
  expect(smelt()).toMatchObject({ result: 0, times: 9 });
  const bought = ask(Protocol.C_2_S_SMELT_BUY_TIMES, {}).get(Protocol.S_2_C_SMELT_BUY_TIMES);
  // One of ten is done and one is bought, so 10 are left, and the next costs 60.
  expect([bought, goods.get(Kind.GOLD)]).toEqual([{ times: 10, price: 60 }, 0]);
  // Smeltings are left but no gold for the options, so the attempt fails and uses up none.
  expect(smelt()).toMatchObject({ result: 1, times: 10 });
  const silver = goods.get(Kind.COIN);
  const sell = () =>
    ask(Protocol.C_2_S_SELL_SMELT, { type: 0 }).get(Protocol.S_2_C_SELL_SMELT) as
      | { money: number }
      | undefined;
  // The mint has the level of this building.
  player.buildings.set(BuildEnum.NAVY_HALL, 500);
  const { item, level } = ask(Protocol.C_2_S_LOAD_SMELT_INFO, {}).get(
    Protocol.S_2_C_LOAD_SMELT_INFO,
  ) as { item: number[]; level: number };
  const trade = { mint: 500, mallCenter: 1, skill: 0, prosperity: prosperityOf(player) };
  // Worked out before the sale, which empties the stock.
  const money = priceOfStock(0, item[0], level, trade);
  expect([sell()?.money, sell()]).toEqual([money, undefined]);
  expect(goods.get(Kind.COIN) - silver).toBe(money);
});
