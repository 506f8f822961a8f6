/*
 * Sends protocol requests to the tower feature and checks the answers together with the player's
 * goods and floor. Tests that start with climber replace the fight by a mock, so the test and not
 * the strength of the armies decides who wins. The helpers share one player and one fight result,
 * which makes the order of calls matter: a floor is entered before its guards are attacked, and a
 * defeat is settled before the next attack. Two further tests cover the guards' armies on 400
 * floors and the assistant, which climbs and rushes for the player.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { BattleFailedEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Battlefield } from '../../battle/Battlefield';
import assistant from '../assistant/assistant.feature';
import { Game } from '../Game';
import { placesOf } from '../places';
import tower from './tower.feature';
import { armyOfGuard } from './towerFloors';

const { TOWER, TRAIL_TOWER } = ASSISTANT_TYPE;
const { WIN, FAIL } = BattleResultEnum;
const PAID = [Kind.COIN, Kind.SOULWILL, Kind.MILITARY, Kind.GOLD];

/** Logs in a lord with one general, whose fights have fixed results. */
function climber(towerFloor = 0) {
  const { player, ask } = play([tower]);
  player.towerFloor = towerFloor;
  player.formations.set(1, { level: 1, generals: new Map([[2, player.generals[0].id]]) });
  let result = WIN;
  const fight = vi.spyOn(Battlefield.prototype, 'fight').mockImplementation(() => {
    return { reportId: 'r', result, attacker: new Map(), defender: new Map() };
  });
  // Spying again on a method that is already mocked keeps its recorded calls, so fights of an
  // earlier test could enter the count of calls checked below.
  fight.mockClear();
  const goods = () => PAID.map((kind) => player.goods.get(kind));
  // The default is worked out at each call, so it moves on to the next floor as soon as towerFloor
  // rises.
  const enter = (layerId = player.towerFloor + 1) =>
    ask(Protocol.C_2_S_ENTER_TRIALS_TOWER, { isForce: 0, layerId });
  // Gives only the answer to the attack; it is undefined if the server sends another message
  // instead, such as S_2_C_BATTLE_FAILED.
  const attack = (npcId: number, layerId = player.towerFloor + 1) =>
    ask(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, { layerId, npcId }).get(
      Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC,
    );
  const goOn = () =>
    ask(Protocol.C_2_S_CONTINUE_RUSH_TOWER, {}).get(Protocol.S_2_C_CONTINUE_RUSH_TOWER);
  // The mock reads result when a fight takes place, so end changes the outcome of later fights
  // without a new mock.
  return { player, ask, fight, goods, enter, attack, goOn, end: (next: number) => (result = next) };
}

test('guards fall in their order, each pays once, and the last one opens the next floor', () => {
  const { player, ask, goods, enter, attack } = climber();
  enter();
  expect(attack(1)).toMatchObject({ ret: 0, npcId: 1, npcReward: { soul: 5, geste: 24 } });
  const once = goods();
  // Leaving and entering again makes the first guard a possible opponent once more, and the second
  // victory over him must bring nothing.
  ask(Protocol.C_2_S_LEAVE_TRIALS_TOWER, {});
  enter();
  expect(attack(1)).toMatchObject({ ret: 0, npcReward: { soul: 0, geste: 0 } });
  expect(goods()).toEqual(once);
  for (let guard = 2; guard < 10; guard++) expect(attack(guard)).toMatchObject({ ret: 0 });
  // Nine beaten guards do not count as a floor; towerFloor rises only with the tenth.
  expect(player.towerFloor).toBe(0);
  const answers = ask(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, { layerId: 1, npcId: 10 });
  expect(answers.get(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER)).toMatchObject({ curLayerId: 1 });
  expect(player.towerFloor).toBe(1);
  // Repeated fights count as deeds too: guard 1 twice, guards 2 to 9 once each, and guard 10 make
  // 2 + 8 + 1 = 11.
  expect(player.deeds.today('tower')).toBe(11);
});

test("nothing is fought or paid for what is not the player's turn", () => {
  const { player, ask, fight, goods, enter, attack } = climber(4);
  const before = goods();
  expect(attack(1)).toMatchObject({ ret: 1, battleReport: '' });
  // With four floors completed only floor 5 is open: 4 is behind the player, 6 would skip one, and
  // 401 is far ahead.
  for (const floor of [4, 6, 401]) {
    expect(enter(floor).get(Protocol.S_2_C_ENTER_TRIALS_TOWER)).toMatchObject({ ret: 1 });
    expect(attack(1, floor)).toMatchObject({ ret: 1 });
  }
  enter();
  expect(attack(2)).toMatchObject({ ret: 1 });
  player.generals[0].current_soldiers = 0;
  const answers = ask(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, { layerId: 5, npcId: 1 });
  const { NOT_ENOUGH_SOLDIER: failed_res } = BattleFailedEnum;
  // Comparing the whole map of answers also proves that no attack result is sent along with the
  // failure.
  expect([...answers]).toEqual([[Protocol.S_2_C_BATTLE_FAILED, { failed_res }]]);
  expect([fight.mock.calls.length, goods(), player.towerFloor]).toEqual([0, before, 4]);
});

test('who has lost fights on for nothing three times, then for gold, as long as he has some', () => {
  const { player, goods, enter, attack, goOn, end } = climber();
  // Leaves exactly 20 gold, which pays for the fourth continuation and leaves nothing for the
  // fifth.
  player.goods.add(Kind.GOLD, 20 - player.goods.get(Kind.GOLD));
  const gold = () => goods()[3];
  enter();
  attack(1);
  end(FAIL);
  const tries = [1, 2, 3, 4, 5].map(() => {
    // This attack is lost and leaves a decision open, which goOn settles at the end of the round.
    attack(2);
    // A fight is impossible before the player's decision.
    expect(attack(2)).toMatchObject({ ret: 1, battleReport: '' });
    return [goOn(), gold()];
  });
  const [up, down] = [{ ret: 0 }, { ret: 1 }];
  expect(tries).toEqual([
    [up, 20],
    [up, 20],
    [up, 20],
    [up, 0],
    [down, 0],
  ]);
});

test('men are stirred up to the top, and gold is taken only for that', () => {
  const { ask, goods, enter } = climber(9);
  const inspire = (inspireType: number) => {
    const before = goods();
    const answer = ask(Protocol.C_2_S_TOWER_INSPIRE, { inspireType }).get(
      Protocol.S_2_C_TOWER_INSPIRE,
    );
    // Counts are subtracted from the earlier ones, so spending shows as a positive number; the
    // skipped places are coins and souls, in the order of PAID.
    const [, , merit, gold] = goods().map((count, i) => before[i] - count);
    return [Object.values(answer ?? {}), merit, gold];
  };
  // Refused with 1 as the first value, because no floor has been entered yet.
  expect(inspire(1)).toEqual([[1, 0, 0], 0, 0]);
  enter();
  // Type 0 costs 60 merit and raises one of the two levels, while type 1 costs 1 gold and raises
  // both.
  expect(inspire(0)).toEqual([[0, 1, 0], 60, 0]);
  expect(inspire(0)).toEqual([[0, 1, 1], 60, 0]);
  for (let level = 2; level <= 5; level++) expect(inspire(1)).toEqual([[0, level, level], 0, 1]);
  // At 5 and 5 nothing is left to raise, so the request is refused and the gold stays.
  expect(inspire(1)).toEqual([[1, 5, 5], 0, 0]);
});

test('the floors below are rushed through once a day, for gold more often at once', () => {
  const { player, ask, goods } = climber(2);
  const rush = (type: number) => {
    const [coins, , , gold] = goods();
    ask(Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE, { type });
    return [goods()[0] - coins, gold - goods()[3]];
  };
  // Gold is set to the exact price of type 1. Types 2 and 7 bring nothing and do not use up the
  // day, since type 1 still pays afterwards; type 0 then comes too late. The 3970 coins are 10 ×
  // (183 + 214), with the shares of 360 and 420 rounded down.
  player.goods.add(Kind.GOLD, 270 - player.goods.get(Kind.GOLD));
  // 360 and 420 coins, at 51 % with a tower of level 1.
  expect([rush(2), rush(7), rush(1), rush(0)]).toEqual([
    [0, 0],
    [0, 0],
    [3970, 270],
    [0, 0],
  ]);
});

test('the last guards of two floors in a row are others, in another formation, and stand on its places', () => {
  let former = armyOfGuard(1, 9);
  for (let floor = 2; floor <= 400; floor++) {
    const army = armyOfGuard(floor, 9);
    // The second argument names the floor in a failure, which the loop would otherwise hide.
    expect(army.name, `floor ${floor}`).not.toBe(former.name);
    expect(army.formationId, `floor ${floor}`).not.toBe(former.formationId);
    expect(placesOf(army.formationId)).toEqual(
      expect.arrayContaining(army.units.map(({ pos }) => pos)),
    );
    // Levels may stay equal from one floor to the next but must not fall.
    expect(army.level).toBeGreaterThanOrEqual(former.level);
    former = army;
  }
});

test('the assistant climbs until somebody is too strong, and rushes for the gold that it takes', () => {
  const [{ player, deputy }] = new Game([assistant, tower]).seatsOn('1');
  player.formations.set(1, { level: 1, generals: new Map([[2, player.generals[0].id]]) });
  // Two floors of ten guards take 20 victories; the other 5 cannot complete a third, so the gain
  // stays at 2 after both calls.
  let wins = 25;
  vi.spyOn(Battlefield.prototype, 'fight').mockImplementation(() => {
    const result = wins-- > 0 ? WIN : FAIL;
    return { reportId: 'r', result, attacker: new Map(), defender: new Map() };
  });
  const finish = (ident: number) =>
    deputy.ask(Protocol.C_2_S_ASSISTANT_FINISH, { ident }, Protocol.S_2_C_ASSISTANT_FINISH)
      ?.errCode;
  const start = player.towerFloor;
  expect([finish(TRAIL_TOWER), player.towerFloor - start]).toEqual([CHORE_REFUSAL.NONE, 2]);
  expect([finish(TRAIL_TOWER), player.towerFloor - start]).toEqual([CHORE_REFUSAL.TOO_STRONG, 2]);
  // The setting has to be stored before the chore runs; with it the rush costs 270 gold, like type
  // 1 above.
  const settingInfo = JSON.stringify({ [TOWER]: { cfg: { s0: 1 } } });
  const { S_2_C_ASSISTANT_SETTING } = Protocol;
  const request = { settingInfoLen: 0, settingInfo };
  deputy.ask(Protocol.C_2_S_ASSISTANT_SETTING, request, S_2_C_ASSISTANT_SETTING);
  const gold = player.goods.get(Kind.GOLD);
  // The second request finds the day's rush done, so the gold is taken once.
  expect([finish(TOWER), finish(TOWER)]).toEqual([CHORE_REFUSAL.NONE, CHORE_REFUSAL.DONE]);
  expect(gold - player.goods.get(Kind.GOLD)).toBe(270);
});
