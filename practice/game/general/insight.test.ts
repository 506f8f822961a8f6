/*
 * Follows one general from feeding through to his rise, and checks stocks, replies and ties at
 * each stage. The supplies are chosen so that the first attempt fails for want of a single jar of
 * wine. Afterwards everything that pointed to the old id has to point to the new one.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { InsightStyleEnum } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Child } from '../child/Child';
import { makeGeneral } from './generals';
import insight from './insight.feature';

const { BUN } = InsightStyleEnum;
/** Id of 张苞, who needs 100 buns, 50 pieces of meat and 20 jars of wine. */
const ZHANG_BAO = 20;

test('a general eats or is paid for, and rises with all that he has', () => {
  const { player, ask } = play([insight]);
  player.generals.splice(0, 1, Object.assign(makeGeneral(ZHANG_BAO, 50), { countrol_level: 7 }));
  player.mainGeneral = ZHANG_BAO;
  // Feasts are stored by the general's object, not by his id, so this entry shows whether the
  // object survives.
  player.feasted.set(player.generals[0], 30);
  player.items[0].generalId = ZHANG_BAO;
  // Only the teacher's id matters here, so the rest of the child is left out.
  const pupil = { teacherId: ZHANG_BAO } as Child;
  player.children.push(pupil);
  player.bonds.push({ generalId: ZHANG_BAO, bosomFriendId: 1 });
  // Ten buns more than he needs, the exact amount of meat, and 19 of 20 jars.
  player.goods.add(Kind.BUN, 110);
  player.goods.add(Kind.MEAT, 50);
  player.goods.add(Kind.WINE, 19);
  const general_id = ZHANG_BAO;
  const stocks = () => [Kind.BUN, Kind.MEAT, Kind.WINE].map((kind) => player.goods.get(kind));
  const feed = () => ask(Protocol.C_2_S_GENERAL_EAT_FOOD, { general_id, style: BUN });
  const rise = () => ask(Protocol.C_2_S_GENERAL_EPIPHANY, { general_id });

  feed();
  const fed = { general_id, style: BUN, food_num: 10, food_exp: 100 };
  // The second feeding takes nothing: 110 - 100 leaves 10 buns, and the count stays at 100.
  expect(feed().get(Protocol.S_2_C_GENERAL_EAT_FOOD)).toEqual(fed);
  ask(Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD, { general_id, style: BUN });
  expect(stocks()).toEqual([110, 50, 19]);

  feed();
  // An empty set of replies means refusal. The 50 pieces of meat must remain untouched, as the
  // next attempt needs them all.
  expect(rise().size).toBe(0);
  player.goods.add(Kind.WINE, 1);
  expect(rise().get(Protocol.S_2_C_GENERAL_EPIPHANY)).toMatchObject({
    rm_general_id: ZHANG_BAO,
    main_general_id: 120,
    info: { id: 120, level: 50, countrol_level: 7, quality_type: 2 },
  });
  // The buns eaten before count towards the price, so the last 10 are not touched.
  expect(stocks()).toEqual([10, 0, 0]);
  expect(player.generals).toHaveLength(1);
  const places = [player.items[0].generalId, pupil.teacherId, player.bonds[0].generalId];
  expect(places).toEqual([120, 120, 120]);
  expect(player.feasted.get(player.generals[0])).toBe(30);
});
