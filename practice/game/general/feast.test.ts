/*
 * Checks both kinds of feast for a lord fixed at level 200: what they cost, what they add and when
 * they are refused. The helper begin prepares a general at a given army level and returns own,
 * which sets exact amounts of goods, and the two requests.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { FEAST_COST_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import feast from './feast.feature';
import { makeGeneral, strengthen } from './generals';

const TREASURES = [Kind.PEARL, Kind.JADE, Kind.CENSER, Kind.KAOSHANG];

/** Logs in a poor lord of level 200, with a general at an army level. */
function begin(armyLevel: number) {
  const { player, ask } = play([feast]);
  const general = makeGeneral(5, 50);
  general.countrol_level = armyLevel;
  // Brings the soldiers and attributes in line with the army level first, so that later
  // differences come from the feast alone.
  strengthen(general);
  player.generals.splice(0, 1, general);
  vi.spyOn(player, 'level', 'get').mockReturnValue(200);
  const own = (...amounts: [Kind, number][]) => {
    // Adds the difference, which may be negative, so the earlier stock doesn't matter.
    for (const [kind, amount] of amounts) player.goods.add(kind, amount - player.goods.get(kind));
  };
  const { id: general_id } = general;
  const serve = (type: FEAST_COST_TYPE) => ask(Protocol.C_2_S_REWARD_GENERAL, { general_id, type });
  const treat = () => ask(Protocol.C_2_S_SENIOR_REWARD_GENERAL, { general_id, upLevel: 1 });
  return { player, general, own, serve, treat };
}

// Each row gives the case, the army level, the buns owned, the level afterwards and the buns left.
test.each([
  ['is enough', 1, 3, 2, 0],
  ['falls short by one', 1, 2, 1, 2],
  ['is served to an army as great as its lord', 200, 9_999, 200, 9_999],
])('food that %s (%#)', (_case, level, buns, after, left) => {
  // Level 1 takes 24 experience, and a bun brings 10.
  const { player, general, own, serve } = begin(level);
  own([Kind.BUN, buns]);
  const soldiers = general.max_soldiers;
  const answer = serve(FEAST_COST_TYPE.BUN).get(Protocol.S_2_C_REWARD_GENERAL);
  expect(answer).toMatchObject({ lvl: after, current_exp: 0, food_num: left });
  expect(player.goods.get(Kind.BUN)).toBe(left);
  // Each army level adds 20 soldiers, so a refused feast must add none.
  expect(general.max_soldiers - soldiers).toBe(20 * (after - level));
});

test('treasures raise it by a level, all four or none', () => {
  const { player, general, own, serve, treat } = begin(200);
  // Enough of everything but the last treasure, which is one short of the 3 needed.
  own([Kind.PEARL, 11], [Kind.JADE, 6], [Kind.CENSER, 4], [Kind.KAOSHANG, 2], [Kind.BUN, 9_999]);
  serve(FEAST_COST_TYPE.BUN);
  treat();
  // The pearls are untouched, so a failed payment takes none of the other treasures either.
  expect([general.countrol_level, player.goods.get(Kind.PEARL)]).toEqual([200, 11]);
  own([Kind.KAOSHANG, 3]);
  const { leader } = general;
  treat();
  expect([general.countrol_level, general.leader - leader]).toEqual([201, 2]);
  expect(TREASURES.map((kind) => player.goods.get(kind))).toEqual([0, 0, 0, 0]);
});

test('the greatest armies wait for their lord', () => {
  const { general, own, treat } = begin(300);
  // The stock is ample, which leaves the lord's level as the reason for the refusal.
  own([Kind.AMBER, 99], [Kind.SAPPHIRE, 99], [Kind.LANGYA_JADE, 99], [Kind.JIU_XI, 99]);
  treat();
  expect(general.countrol_level).toBe(300);
});
