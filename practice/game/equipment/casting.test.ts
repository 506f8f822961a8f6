/*
 * Casts a spear into a glaive through the real request, then tries each condition that must
 * prevent it. `begin` supplies exactly what the cast needs: level 130, 500,000 silver and enough
 * iron.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import casting from './casting.feature';
import { addItem } from './items';

const [SPEAR, GLAIVE, IRON, COPPER] = [108, 109, 1401, 1403];

/** Logs in a lord with an improved spear and three pieces of iron. */
function begin(level = 130, silver = 500_000) {
  const { player, ask } = play([casting]);
  vi.spyOn(player, 'level', 'get').mockReturnValue(level);
  // Adds the difference to what the player already has, so the total is exact.
  player.goods.add(Kind.COIN, silver - player.goods.get(Kind.COIN));
  const [spear] = addItem(player, SPEAR);
  const [iron] = addItem(player, IRON, 3);
  const [copper] = addItem(player, COPPER, 3);
  // By default one stack of iron serves as both materials.
  const cast = (materialId1 = iron.id, materialId2 = iron.id) =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_CASTING, { srcEqid: spear.id, materialId1, materialId2 }).get(
      Protocol.S_2_C_ETCHED_HOUSE_CASTING,
    );
  return { player, spear, iron, copper, cast };
}

test('a cast takes its price and keeps what was done to the piece', () => {
  const { player, spear, iron, cast } = begin();
  Object.assign(spear, { level: 40, generalId: 5 });
  spear.rates.crit = 30;
  expect(cast()).toMatchObject({ epTemplateId: GLAIVE, epLevel: 40 });
  // The whole silver is spent, and 3 - 2 = 1 piece of iron remains.
  expect([player.goods.get(Kind.COIN), iron.count]).toEqual([0, 1]);
  expect(spear).toMatchObject({ kind: GLAIVE, generalId: 5, rates: { crit: 30 } });
});

test.each<[string, (game: ReturnType<typeof begin>) => unknown]>([
  ['of a lord too young', () => begin(129).cast()],
  ['without the silver', () => begin(130, 499_999).cast()],
  ['with another material', ({ iron, copper, cast }) => cast(iron.id, copper.id)],
  ['without a material', ({ iron, cast }) => cast(iron.id, 0)],
  [
    'with one piece named twice',
    ({ iron, cast }) => {
      // The same stack is named for both places but holds only one piece, where two are needed.
      iron.count = 1;
      return cast();
    },
  ],
])('no cast %s', (_case, attempt) => {
  const game = begin();
  expect(attempt(game)).toBeUndefined();
  expect([game.spear.kind, game.player.goods.get(Kind.COIN)]).toEqual([SPEAR, 500_000]);
});
