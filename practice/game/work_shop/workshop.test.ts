/*
 * Compares the price told for a forced production with the gold that it really takes, once for
 * each kind of finer work.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind, WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_LoadWorkShop } from '@/network/protocol/ProtocolWorkShop';
import workshop from './workshop.feature';

test('a production by force costs what was told, with finer work as well', () => {
  const { player, ask } = play([workshop], true);
  const order = { item_type: 1, critical: 0 };
  // Forced production is refused while free ones are left, so all ten are used up first.
  for (let made = 0; made < 10; made++) ask(Protocol.C_2_S_PRODUCT, order);
  const { CRIT_NONE, CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;
  const prices = [CRIT_NONE, CRIT_ONE, CRIT_THREE].map((type) => {
    const { forceProduceCost: told } = ask(Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type }).get(
      Protocol.S_2_C_LOAD_WORKSHOP,
    ) as Protocol_S2C_LoadWorkShop;
    const gold = player.goods.get(Kind.GOLD);
    ask(Protocol.C_2_S_FORCE_PRODUCT, order);
    return [told, gold - player.goods.get(Kind.GOLD)];
  });
  // The base price rises with each forced production, 10, 20, then 30, and finer work adds 0, 5
  // and 3 to it.
  expect(prices).toEqual([
    [10, 10],
    [25, 25],
    [33, 33],
  ]);
});
