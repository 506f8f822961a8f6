/*
 * Checks what a new day gives back: purchases, harvests, patrols, envelopes and missed income.
 * Each test uses something up, sets the clock forward and tries again, mostly measuring success by
 * the change in the player's goods. Free orders also need a keep-alive request after the jump,
 * since they are added only then.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { capOfOrders } from '@/rules/orders';
import { endOf } from '../time';
import { harvestsLeft } from './dailyCounts';
import farm from './farm.feature';
import incomeFind from './incomeFind.feature';
import orders from './orders.feature';
import patrol from './patrol.feature';
import wallets from './wallets.feature';

test('who comes back after a day finds the orders of all hours, and can buy, harvest and patrol again', () => {
  const { player, ask } = play([farm, orders, patrol]);
  const { goods } = player;
  // Counts from the present time, so several calls add up.
  const pass = (seconds: number) => vi.setSystemTime(endOf(seconds));
  const patrols = () => ask(Protocol.C_2_S_PATROL_INFO, {}).get(Protocol.S_2_C_PATROL_INFO);
  const buy = () => {
    const before = goods.get(Kind.GOLD);
    ask(Protocol.C_2_S_BUY_MILITARY_ORDERS, {});
    return before - goods.get(Kind.GOLD);
  };
  goods.add(Kind.GOLD, 1000);
  // The first purchase is free and the next two cost 50 gold each; the last 0 is a refusal, as the
  // day's purchases are used up.
  expect([buy(), buy(), buy(), buy()]).toEqual([0, 50, 50, 0]);
  ask(Protocol.C_2_S_FRAM_HARVEST, {});
  ask(Protocol.C_2_S_PATROL_OK, { index: 0 });
  expect([harvestsLeft(player), patrols()]).toMatchObject([7, { atkCount: 1 }]);

  // Starting from none makes the free orders countable: 86,400 seconds at one order per 1,800 make
  // 48.
  goods.add(Kind.ORDERS, -goods.get(Kind.ORDERS));
  pass(86_400);
  ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  expect(goods.get(Kind.ORDERS)).toBe(48);
  expect([buy(), harvestsLeft(player), patrols()]).toMatchObject([0, 8, { atkCount: 0 }]);
  pass(10 * 86_400);
  ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  // Ten days would bring 480 orders, but the cap for a lord without skill points ends the growth.
  expect(goods.get(Kind.ORDERS)).toBe(capOfOrders(0));
});

test('each day lays out new envelopes, and each can be opened once', () => {
  const { player, ask } = play([wallets]);
  const { goods } = player;
  const open = () => {
    const before = goods.get(Kind.COIN);
    ask(Protocol.C_2_S_GET_WALLET_REWARD, { index: 10 });
    return goods.get(Kind.COIN) - before;
  };
  for (const days of [0, 1]) {
    vi.setSystemTime(endOf(86_400 * days));
    const tooSoon = open();
    vi.setSystemTime(Date.now() + 10_000);
    // Nothing before the ten seconds are over, 500 silver afterwards, and nothing for the second
    // try.
    expect([tooSoon, open(), open()]).toEqual([0, 500, 0]);
  }
});

test('missed income comes back once a day, for less than it is worth', () => {
  const { player, ask } = play([incomeFind]);
  const { goods } = player;
  const find = () => {
    const before = goods.get(Kind.COIN);
    ask(Protocol.C_2_S_INCOME_FIND, { incomeStatus: INCOME_FIND_TYPE.LEVY, type: Kind.COIN });
    // The price is paid in silver too, so a positive sign means that more came back than was
    // spent.
    return Math.sign(goods.get(Kind.COIN) - before);
  };
  goods.add(Kind.COIN, 20_000);
  expect([find(), find()]).toEqual([1, 0]);
  vi.setSystemTime(endOf(86_400));
  expect(find()).toBe(1);
});
