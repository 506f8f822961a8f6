/*
 * Plays exchange requests against this one feature and compares the player's goods afterwards;
 * requests that are refused must leave them unchanged.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import businessman from './businessman.feature';

test('the businessman changes jade and goods at his rates, and never more than there is', () => {
  const { player, ask } = play([businessman]);
  const { goods } = player;
  // Adds the difference to the present amount, so the player ends with exactly `count` whatever he
  // started with.
  const own = (kind: Kind, count: number, id = 0) =>
    goods.add(kind, count - goods.get(kind, id), id);
  const change = (exchangeNum: number) =>
    ask(Protocol.C_2_S_EXCHANGE_JADE_ORANGE, { exchangeNum }).get(
      Protocol.S_2_C_EXCHANGE_JADE_ORANGE,
    );
  // One orange jade costs five purple ones. 12 would need 60 of the 27 and -3 is refused, so just
  // 5 goes through and leaves 27 - 25 = 2.
  own(Kind.PURPLE_JADE, 27);
  own(Kind.ORANGE_JADE, 0);
  expect([12, -3, 5].map(change)).toEqual([0, 0, 5].map((exchangeNum) => ({ exchangeNum })));
  expect([goods.get(Kind.PURPLE_JADE), goods.get(Kind.ORANGE_JADE)]).toEqual([2, 5]);

  own(Kind.BUN, 25);
  own(Kind.MEAT, 0);
  const barter = (id: number, num: number) =>
    ask(Protocol.C_2_S_EPIPHANY_MATERIAL_EXCHANGE, { id, num });
  // Each unit turns 10 buns into 5 meat: 3 would need 30 of the 25, while 2 takes 20 and gives 10.
  for (const num of [3, -1, 2]) barter(1, num);
  barter(99, 1);
  expect([goods.get(Kind.BUN), goods.get(Kind.MEAT)]).toEqual([5, 10]);

  own(Kind.MATERIAL, 10, 60);
  own(Kind.MATERIAL, 0, 62);
  ask(Protocol.C_2_S_EXCHANGES_DEITYSTONES, { id: 2, num: 1 });
  expect([60, 62].map((id) => goods.get(Kind.MATERIAL, id))).toEqual([0, 1]);
});
