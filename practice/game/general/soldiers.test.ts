/*
 * Plays the soldier features together on one lord, since upgrade, reset, skins and reinforcement
 * act on the same general and the same troops; elite forces and rank progress join them. Requests
 * go through ask, and their effect is read from the general's two soldiers and the one in use,
 * from the goods and from the answers.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { TRANSFER_ERROR } from '@/rules/soldiers';
import eliteForces from '../command/eliteForces.feature';
import * as dice from '../dice';
import progress from '../rank/progress.feature';
import { makeGeneral } from './generals';
import reinforcement from './soldierReinforcement.feature';
import reset from './soldierReset.feature';
import skins from './soldierSkins.feature';
import transfer from './soldierTransfer.feature';
import { fightersOf, troopsOf } from './troops';

/** Logs in a lord whose general has these two kinds of soldiers, and uses the second. */
function begin(first: number, second: number) {
  const { player, ask } = play([transfer, reset, skins, reinforcement, eliteForces, progress]);
  // Ten rebirths are enough for the step from level 2 but not for the one from level 3, on which a
  // row of the first test relies.
  const general = Object.assign(makeGeneral(5, 50), {
    soldier_id_1: first,
    soldier_id_2: second,
    battle_soldier_id: second,
    reincarnation_times: 10,
  });
  player.generals.splice(0, 1, general);
  const { id: general_id } = general;
  // Sets an amount by adding the difference to what is there, so starting goods do not matter. The
  // last parameter tells apart goods of one kind, such as materials.
  const own = (kind: Kind, amount: number, thing = 0) =>
    player.goods.add(kind, amount - player.goods.get(kind, thing), thing);
  const led = () => [general.soldier_id_1, general.soldier_id_2, general.battle_soldier_id];
  return { player, general, general_id, ask, own, led };
}

// The first row has exactly what the step from level 2 needs. The next three each fall short by
// one: floor 39 for 40, 999 coins for 1000, 4999 souls for 5000. The last two have plenty of goods
// and fail on rebirths and on the top level.
test.each([
  { level: 2, tower: 40, money: 1000, souls: 5000, led: [103, 203, 203] },
  { level: 2, tower: 39, money: 1000, souls: 5000, why: TRANSFER_ERROR.LAYER_NOT_REACHED },
  { level: 2, tower: 40, money: 999, souls: 5000, why: TRANSFER_ERROR.MONEY_NOT_ENOUGH },
  { level: 2, tower: 40, money: 1000, souls: 4999, why: TRANSFER_ERROR.SOUL_NOT_ENOUGH },
  { level: 3, tower: 200, money: 9e9, souls: 9e9, why: TRANSFER_ERROR.TRANS_TIMES_NOT_REACH },
  { level: 4, tower: 200, money: 9e9, souls: 9e9, why: TRANSFER_ERROR.TRANS_FULL },
])('soldiers rise at their price, both together (%#)', (row) => {
  const { player, general_id, ask, own, led } = begin(100 + row.level, 200 + row.level);
  const before = led();
  player.towerFloor = row.tower;
  own(Kind.COIN, row.money);
  own(Kind.SOULWILL, row.souls);
  const answer = ask(Protocol.C_2_S_TRANSFER_SOLDIER, { general_id }).get(
    Protocol.S_2_C_TRANSFER_SOLDIER_RES,
  );
  expect(answer).toMatchObject({ ret: row.why ? 1 : 0, failed_type: row.why ?? 0 });
  expect(led()).toEqual(row.led ?? before);
  const left = [player.goods.get(Kind.COIN), player.goods.get(Kind.SOULWILL)];
  // A success uses up the exact price, and a refusal takes nothing.
  expect(left).toEqual(row.why ? [row.money, row.souls] : [0, 0]);
});

test('each rise of the soldiers in the field counts as progress', () => {
  const { player, general_id, ask } = begin(101, 201);
  // Puts the general into the default formation, which is the field the title speaks of.
  player.formations.set(player.defaultFormation, {
    level: 1,
    generals: new Map([[5, general_id]]),
  });
  ask(Protocol.C_2_S_TRANSFER_SOLDIER, { general_id });
  const progress = ask(Protocol.C_2_S_RANK_POWER_PROGRESS, {});
  expect(progress.get(Protocol.S_2_C_RANK_POWER_PROGRESS)).toMatchObject({
    trans_soldier_total: 2,
  });
});

test('a reset offers other arms, keeps who is locked, and costs more each time', () => {
  const { player, general, general_id, ask, own, led } = begin(102, 202);
  own(Kind.GOLD, 70);
  const offer = () => {
    ask(Protocol.C_2_S_REBUILD_SOLDIER, { general_id });
    return [general.rebuild_soldier_id_1, general.rebuild_soldier_id_2];
  };
  // A roll of 1 keeps new skins out of the offers.
  vi.spyOn(dice, 'roll').mockReturnValue(1);
  offer();
  // The first reset was free.
  expect(player.goods.get(Kind.GOLD)).toBe(70);
  const lock = { general_id, soldier_id: 202, state: 0 };
  ask(Protocol.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK, lock);
  const [first, second] = offer();
  // The locked 202 stays second, the first is of another arm, and the reset took 60 of the 70
  // gold. The 10 left do not pay for a third one, so the offer then stays as it is.
  expect([second, first === 202, player.goods.get(Kind.GOLD)]).toEqual([202, false, 10]);
  expect(offer()).toEqual([first, second]);
  expect(led()).toEqual([102, 202, 202]);
  ask(Protocol.C_2_S_REBUILD_SOLDIER_RES, { general_id, op: 0 });
  expect(led()).toEqual([first, 202, 202]);
});

test('soldiers wear one skin at a time, and only their own', () => {
  const { player, general_id, ask, led } = begin(102, 202);
  const wear = (skin_id: number) =>
    ask(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION, { general_id, skin_id });
  // Skin 902 is not owned yet, so there is no answer and nothing changes.
  expect([wear(902).size, led()]).toEqual([0, [102, 202, 202]]);
  troopsOf(player, general_id).skins.add(902);
  wear(902);
  expect(led()).toEqual([102, 902, 902]);
  ask(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL, { general_id, skin_id: 902 });
  expect(led()).toEqual([102, 202, 202]);
});

test('a reinforcement takes its materials, one step after the other, and is remembered', () => {
  const { player, general_id, ask, own, led } = begin(104, 204);
  const strengthen = (soldier_id: number) =>
    ask(Protocol.C_2_S_REINFORCED_SOLDIER, { general_id, soldier_id });
  for (const material of [50, 51, 52, 54]) own(Kind.MATERIAL, 150, material);
  // Form 105 cannot be improved before 104 has become it, and this general does not lead the arm
  // of 304.
  strengthen(105);
  strengthen(304);
  expect(led()).toEqual([104, 204, 204]);
  strengthen(104);
  // The step took 30 of the 150 pieces of material 50, and the soldiers in the other slot stay in
  // use.
  expect([led(), player.goods.get(Kind.MATERIAL, 50)]).toEqual([[105, 204, 204], 120]);
  strengthen(104);
  strengthen(105);
  expect(led()).toEqual([106, 204, 204]);
  const info = ask(Protocol.C_2_S_REINFORCED_SOLDIER_INFO, { general_id });
  expect(info.get(Protocol.S_2_C_REINFORCED_SOLDIER_INFO)).toMatchObject({
    reinforced_soldiers: '104,106',
  });
});

test('the skin of soldiers comes off when they are reinforced', () => {
  const { player, general_id, ask, own, led } = begin(104, 204);
  const troops = troopsOf(player, general_id);
  for (const material of [50, 51]) own(Kind.MATERIAL, 150, material);
  troops.skins.add(908);
  ask(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION, { general_id, skin_id: 908 });
  expect(led()).toEqual([908, 204, 204]);
  // The request names the plain id although the general holds 908 at this point.
  ask(Protocol.C_2_S_REINFORCED_SOLDIER, { general_id, soldier_id: 104 });
  expect([led(), [...troops.wornSkins]]).toEqual([[105, 204, 204], []]);
});

test('an elite force has one commander, who leads soldiers like it of the top level', () => {
  const { player, general, general_id, ask } = begin(103, 203);
  const { MAIN_CITY } = BuildEnum;
  const other = Object.assign(makeGeneral(20, 50), { soldier_id_1: 204, soldier_id_2: 304 });
  player.generals.push(other);
  // Returns the force that each of the two generals commands, with 0 for none.
  const take = (soldier_id: number, id = general_id) => {
    ask(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, { soldier_id, general_id: id });
    return [general.military_id, other.military_id];
  };
  Object.assign(general, { soldier_id_1: 104, soldier_id_2: 204 });
  player.buildings.set(MAIN_CITY, 239);
  // Here the soldiers are good enough but the city is one level short; next, the city reaches 240
  // but the soldiers are one level too low.
  expect(take(1)).toEqual([0, 0]);
  Object.assign(general, { soldier_id_1: 103, soldier_id_2: 203 });
  player.buildings.set(MAIN_CITY, 240);
  expect(take(1)).toEqual([0, 0]);
  Object.assign(general, { soldier_id_1: 104, soldier_id_2: 204 });
  // A force of another country, and one that opens later.
  expect([take(3), take(2)]).toEqual([
    [0, 0],
    [0, 0],
  ]);
  // With both conditions met, the general commands force 1 and fights with 801 instead of the
  // usual soldiers.
  expect([take(1), fightersOf(general)]).toEqual([[1, 0], 801]);
  // The new commander takes the force away from the former one.
  expect(take(1, other.id)).toEqual([0, 1]);
  ask(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, { general_id: other.id });
  // Without a force, a general fights with the soldier in use again.
  expect([other.military_id, fightersOf(other)]).toEqual([0, other.battle_soldier_id]);
});
