/*
 * Plays the market feature with a fake clock and compares the player's food and silver before and
 * after trades. The steps build on each other, since the food traded early on uses up part of the
 * day's limit.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { marketLimit } from '@/rules/market';
import { foodPrice } from './foodPrice';
import market from './market.feature';

afterEach(() => {
  vi.useRealTimers();
});

test('the market takes the exact price, up to the limit of the day', () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  const { player, ask } = play([market]);
  const { goods, buildings } = player;
  buildings.set(BuildEnum.MARKET, 2);
  const limit = marketLimit(2);
  // Adds the difference to the present amounts, so that both end at exactly the given values.
  const own = (food: number, silver: number) => {
    goods.add(Kind.FOOD, food - goods.get(Kind.FOOD));
    goods.add(Kind.COIN, silver - goods.get(Kind.COIN));
  };
  const owned = () => [goods.get(Kind.FOOD), goods.get(Kind.COIN)];
  const traded = () =>
    ask(Protocol.C_2_S_LOAD_MARKET_INFO, {}).get(Protocol.S_2_C_LOAD_MARKET_INFO);
  const { current_food_price: price } = foodPrice();

  // One silver less than the rounded-up price, so the purchase must fail and leave both amounts
  // alone.
  own(0, Math.ceil(price * 3000) - 1);
  ask(Protocol.C_2_S_BUY_FOOD, { food_count: 3000 });
  expect(owned()).toEqual([0, Math.ceil(price * 3000) - 1]);
  own(0, Math.ceil(price * 3000));
  const bought = ask(Protocol.C_2_S_BUY_FOOD, { food_count: 3000 });
  expect(bought.has(Protocol.S_2_C_BUY_FOOD)).toBe(true);
  expect(owned()).toEqual([3000, 0]);
  ask(Protocol.C_2_S_SALE_FOOD, { food_count: 3000 });
  // Buying rounds up and selling rounds down, so a round trip never earns silver.
  expect(owned()).toEqual([0, Math.floor(price * 3000)]);
  expect(traded()).toMatchObject({ cumulate_trade_num: 6000 });

  own(limit, 0);
  // 6000 of the limit are used, which leaves limit - 6000; this sale is 1000 too large.
  ask(Protocol.C_2_S_SALE_FOOD, { food_count: limit - 5000 });
  expect(owned()).toEqual([limit, 0]);
  // The black market accepts the full limit because it is not counted, but pays half the price.
  ask(Protocol.C_2_S_SALE_ILLEGALMARK_FOOD, { food_count: limit });
  expect(owned()).toEqual([0, Math.floor((price / 2) * limit)]);
  own(0, Math.ceil(price * 2 * 1000));
  ask(Protocol.C_2_S_BUY_ILLEGALMARK_FOOD, { food_count: 1000 });
  expect(owned()).toEqual([1000, 0]);

  own(1e9, 1e6);
  const answers = ask(Protocol.C_2_S_BUY_ILLEGALMARK_FOOD, { food_count: 1000 });
  // Comparing the whole map also proves that no other message was sent.
  expect(answers).toEqual(new Map([[Protocol.S_2_C_BUY_ILLEGALMARK_FOOD, { ret: 1 }]]));
  // Moves the clock by 1,440,000 ms, which is 24 minutes, and that is enough for a new day's
  // counter.
  vi.setSystemTime(Date.now() + 86_400_000 / 60);
  expect(traded()).toMatchObject({ cumulate_trade_num: 0 });
});
