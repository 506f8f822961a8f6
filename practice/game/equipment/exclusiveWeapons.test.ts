/*
 * Plays the exclusive weapon requests against a player with one known general and checks both the
 * answers and the goods left over. The tests build up state step by step, so the order of requests
 * within each one matters. Some call forge directly to reach a rank without paying for it.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { makeGeneral } from '../general/generals';
import exclusiveWeapons from './exclusiveWeapons.feature';
import { forge } from './weapons';

const GUAN_YU = 502;
const [DRAWING, COMMON] = [1010, 2];

function begin() {
  const { player, ask } = play([exclusiveWeapons]);
  player.buildings.set(BuildEnum.MAIN_CITY, 200);
  player.generals.push(makeGeneral(GUAN_YU, 100));
  const { goods } = player;
  const hold = (drawing: number, count: number) => goods.add(Kind.EX_DRAWING, count, drawing);
  // Counts come back in the order of the arguments, so several stocks can be compared in one
  // expectation.
  const held = (...drawings: number[]) => drawings.map((id) => goods.get(Kind.EX_DRAWING, id));
  return { player, ask, goods, hold, held };
}

test('a weapon is made for five drawings, its own first, and rises for stones', () => {
  const { player, ask, goods, hold, held } = begin();
  const step = (rank: number, level: number, general_id = GUAN_YU) =>
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, { general_id, rank, level }).get(
      Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE,
    );
  hold(DRAWING, 3);
  hold(COMMON, 1);
  // Three own and one common drawing make four, one short of the price.
  expect(step(0, 0)).toMatchObject({ success: 0 });
  hold(COMMON, 3);
  expect(step(0, 0, 503)).toMatchObject({ success: 0 });
  expect(step(0, 0)).toEqual({ success: 1, general_id: GUAN_YU, ex_rank: 1, ex_level: 0 });
  // The price of five took all three own drawings and two of the four common ones. The refused
  // requests before it cost nothing.
  expect(held(DRAWING, COMMON)).toEqual([0, 2]);

  goods.add(Kind.EW_STONE, 25);
  expect(step(1, 0)).toMatchObject({ success: 1, ex_level: 1 });
  // Two requests for the same step, and one without stones for the next.
  expect([step(1, 0), step(1, 1)]).toMatchObject([{ success: 0 }, { success: 0 }]);
  expect(goods.get(Kind.EW_STONE)).toBe(15);

  const { skillId1 } = player.weapons.get(GUAN_YU)!;
  const skill = { general_id: GUAN_YU, skillId: skillId1, state: 0 };
  const switched = ask(Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON, skill);
  expect(switched.get(Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON)).toMatchObject({ skillIds: [] });
});

test('a skill that a new rank brings is on, and one that was switched off stays off', () => {
  const { player, ask, hold } = begin();
  forge(player, GUAN_YU, 1, 9);
  // The general has no drawings of his own here, so the common ones pay for both rises.
  hold(COMMON, 25);
  const skillId = player.weapons.get(GUAN_YU)!.skillId1;
  const rise = (rank: number) =>
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, { general_id: GUAN_YU, rank, level: 9 }).get(
      Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON,
    );
  expect(rise(1)).toMatchObject({ skillIds: [skillId, 1104] });
  ask(Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON, { general_id: GUAN_YU, skillId, state: 0 });
  // The helper sends level 9, so the stored level must be 9 again for the second rise to match.
  forge(player, GUAN_YU, 2, 9);
  expect(rise(2)).toMatchObject({ skillIds: [1104] });
});

test('the weapon of a dismissed general waits for him, out of sight', () => {
  const { player, ask } = begin();
  forge(player, GUAN_YU, 3, 1);
  const list = () =>
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST, {}).get(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS);
  // Only the general leaves the list; his entry in player.weapons remains and shows up again on
  // his return.
  const general = player.generals.pop()!;
  expect(list()).toEqual({ weapons: [] });
  player.generals.push(general);
  expect(list()).toMatchObject({ weapons: [{ general_id: GUAN_YU, ex_rank: 3 }] });
});

test('pieces make a drawing, common ones fill its gaps, and what is left over is sold', () => {
  const { ask, goods, hold, held } = begin();
  const compose = () =>
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_COMPOSE, { targetObject: DRAWING }).get(
      Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE,
    );
  for (const piece of [1011, 1012, 1014]) hold(piece, 2);
  goods.add(Kind.EW_STONE, 50);
  // Piece 1013 is missing and there is no common piece for its corner yet.
  expect(compose()).toMatchObject({ success: 0 });
  hold(5, 1);
  expect(compose()).toMatchObject({ success: 1, target: DRAWING, s3: 5 });
  // One of each held piece, the single common piece 5 and all 50 stones are spent.
  expect([held(DRAWING, 1011, 5), goods.get(Kind.EW_STONE)]).toEqual([[1, 1, 0], 0]);

  const sell = (num: number) => ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_SELL, { ident: 1011, num });
  // Only one piece is left, so a sale of two is refused whole instead of being cut down to one.
  expect(sell(2).get(Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL)).toMatchObject({ num: 0 });
  sell(1);
  expect([held(1011), goods.get(Kind.EW_STONE)]).toEqual([[0], 20]);

  const apart = ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE, { targetObject: DRAWING });
  const answer = apart.get(Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE);
  // No common pieces are held at this point, so all corners tie and the first one, 3, is given.
  expect(answer).toMatchObject({ success: 1, get_object: 3 });
  expect(held(DRAWING, 3)).toEqual([0, 1]);
});
