/*
 * Drives the features for formations, confidants, campaign fights and drafting through play, and
 * checks both their answers and the state they leave on the player. Each test has a player of its
 * own, but the requests within a test build on one another, so their order matters. Some steps
 * change the player directly to reach a state that would otherwise take many requests.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleFailedEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import campaign from '../campaign/campaign.feature';
import campaignFights from '../campaign/campaignFights.feature';
import draft from '../draft/draft.feature';
import { placesOf } from '../places';
import confidantFormations from './confidantFormations.feature';
import formations from './formations.feature';

test('generals change places, come and go; the model of the client can follow', () => {
  const { player, ask } = play([formations], true);
  const [first, second, third, , , sixth] = player.generals.map(({ id }) => id);
  const { generals } = player.formations.get(1)!;
  // The third place is still held by the third general here; it becomes free when he is taken out
  // below.
  const [one, two, free] = [...generals.keys()];
  const put = (genaral_battle_id: number, formation_pos: number) =>
    ask(Protocol.C_2_S_FORMATION_GENARAL_BATTLE, {
      formation_id: 1,
      genaral_battle_id,
      formation_pos,
    }).get(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES);
  const take = (genaral_battle_id: number, replace_genaral_id = 0) =>
    ask(Protocol.C_2_S_FORMATION_REMOVEGENARAL, {
      formation_id: 1,
      genaral_battle_id,
      replace_genaral_id,
    }).get(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES);

  // The place is taken, so the two generals swap: the second moves to where the first stood.
  expect(put(first, two)).toMatchObject({
    change_res: 0,
    effect_genaral_id: second,
    effect_formation_pos: one,
  });
  // The -1 says that he now stands nowhere, and effect_formation_pos names the place he left.
  expect(take(third)).toMatchObject({
    change_res: 2,
    formation_pos: -1,
    effect_formation_pos: free,
  });
  // Moving to an empty place affects no other general, hence the 0. It also leaves place two
  // empty, which is the undefined expected below.
  expect(put(first, free)).toMatchObject({ change_res: 0, effect_genaral_id: 0 });
  // With a replacement named, the sixth general steps into the place of the first, who is then in
  // no place. That is why taking him out once more answers 3 at the end.
  expect(take(first, sixth)).toMatchObject({ change_res: 2, effect_genaral_id: sixth });
  expect([generals.get(one), generals.get(two), generals.get(free)]).toEqual([
    second,
    undefined,
    sixth,
  ]);
  // A foreign general, an invalid place, and an empty one.
  expect([put(9999, two), put(first, 1), take(first)]).toMatchObject([
    { change_res: 1 },
    { change_res: 1 },
    { change_res: 3 },
  ]);
});

test('places of a formation open with its level', () => {
  const { player, ask } = play([formations]);
  const [{ id }] = player.generals;
  const request = { formation_id: 1, genaral_battle_id: id, formation_pos: 6 };
  // Place 6 is not yet open in the formation of a new player, so the request is refused.
  const answer = ask(Protocol.C_2_S_FORMATION_GENARAL_BATTLE, request);
  expect([...answer.values()]).toMatchObject([{ change_res: 1 }]);
});

test('a higher drill ground opens places in all formations, and further formations', async () => {
  const { player } = play([formations]);
  const open = () => [...player.formations].map(([id, { level }]) => placesOf(id, level).length);
  // A new player has one formation with three places.
  expect(open()).toEqual([3]);
  // Written straight into the map, which by itself sets nothing off; the deed added next is what
  // makes the features look at the buildings again.
  player.buildings.set(BuildEnum.GROUND, 12);
  player.deeds.add('build');
  // Gives way to waiting microtasks, so that work put off until after the deed is done before the
  // places are counted.
  await null;
  // Now there are four formations with five places each.
  expect(open()).toEqual([5, 5, 5, 5]);
});

test('confidants stand behind the generals to whom they are bound', () => {
  const { player, ask } = play([formations, confidantFormations], true);
  for (const id of [1, 2, 3]) player.confidants.add(id);
  const places = [2, 4, 5, 6, 8];
  const [first, second] = player.generals;

  const bind = (generalId: number, bosomFriendI: number, pos: number) =>
    ask(Protocol.C_2_S_CONFIDANT_BIND_GENERAL, { generalId, bosomFriendI, pos });
  // This pair is broken up by the next request, which gives confidant 3 to the second general. The
  // first general keeps his entry, but with 0 in place of the confidant.
  bind(first.id, 3, 0);
  const nobody = { generalId: 0, bosomFriendId: 0 };
  expect([...bind(second.id, 3, 1).values()]).toEqual([
    {
      bosomFriendBind: [
        { generalId: first.id, bosomFriendId: 0 },
        { generalId: second.id, bosomFriendId: 3 },
        nobody,
      ],
    },
  ]);

  const byServer = ask(Protocol.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id: 1 });
  const idsAt = (answers: ReadonlyMap<number, object>) =>
    answers.get(Protocol.S_2_C_BOSOM_FRIEND_BATTLE);
  const battleOf = (ids: number[]) => ids.map((id, i) => ({ index: places[i], id }));
  // Confidant 3 stands at place 4, behind the second general. The first general's pair has lost
  // its confidant, so place 2 takes the first unbound one, 1, and place 5 takes 2. Nobody remains
  // for places 6 and 8.
  expect(idsAt(byServer)).toMatchObject({ is_auto: 1, battle: battleOf([1, 3, 2, 0, 0]) });
  // One general twice, and a foreign one.
  const battle = [1, 1, 9, 2, 0].map((id, i) => ({ pos: places[i], id }));
  const byHand = ask(Protocol.C_2_S_BOSOM_FRIEND_BATTLE, { formation_id: 1, num: 5, battle });
  // The second wish for 1 and the wish for 9, who is not the player's, leave their places empty,
  // while 2 still gets place 6.
  expect(idsAt(byHand)).toMatchObject({ is_auto: 0, battle: battleOf([1, 0, 0, 2, 0]) });

  // A higher friendship level strengthens the general in front of her.
  player.courtship.meet(1)!.dearLv = 100;
  // Since the arrangement by hand, confidant 1 stands at place 2 and nobody at place 4, so only
  // the first of these two units carries the effect.
  const devotion = armyOf(player, 1).units.map(({ pos, effects }) => {
    return [pos, effects?.get(EFFECT_TYPE.PLAN_ATTACK_PERCENT)];
  });
  expect(devotion.slice(0, 2)).toEqual([
    [2, 0.15],
    [4, undefined],
  ]);
});

test('a won fight costs an order and, from some level on, soldiers; it brings spoils, experience and the way on', () => {
  const { player, ask } = play([formations, campaign, campaignFights]);
  const [general] = player.generals;
  const attack = (npc_id: number) =>
    ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, {
      battle_type: 1,
      instance_id: 1,
      npc_id,
      is_force_atk: 1,
      is_show: 1,
    });
  const before = { reserve: player.info.soldier_num, merit: player.goods.get(Kind.MILITARY) };
  // Asked for before 71 is beaten, 72 is refused, and the refusal is the only answer.
  expect([...attack(72).values()]).toEqual([{ failed_res: BattleFailedEnum.NUMS_OVER }]);
  const answers = attack(71);
  expect(answers.get(Protocol.S_2_C_BATTLE_RES)).toMatchObject({ report_id: '240b02030405600' });
  expect(answers.get(Protocol.S_2_C_BATTLE_DROPED_INFO)).toMatchObject({
    win_type: BattleResultEnum.WIN,
  });
  expect(answers.get(Protocol.S_2_C_ADD_PASS_NPCID)).toEqual({ instance_id: 1, npc_id: 71 });
  expect(player.goods.get(Kind.ORDERS)).toBe(49);
  expect(player.goods.get(Kind.MILITARY)).toBeGreaterThan(before.merit);
  // At this level of the main city the general is full again after the fight although the reserve
  // has not shrunk.
  expect(player.info.soldier_num).toBe(before.reserve);
  expect(general.current_soldiers).toBe(general.max_soldiers);
  expect(general.current_exp).toBeGreaterThan(0);

  // From this level on, the losses are made good out of the reserve: the same attack now lowers
  // it, and the general is full as before.
  player.buildings.set(BuildEnum.MAIN_CITY, CommonConfig.SOLDIER_LIMIT_LEVEL);
  attack(71);
  expect(player.info.soldier_num).toBeLessThan(before.reserve);
  expect(general.current_soldiers).toBe(general.max_soldiers);

  // The reserve has to be emptied as well as the generals, or it could fill them up again before
  // the fight.
  player.info.soldier_num = 0;
  for (const one of player.generals) one.current_soldiers = 0;
  expect([...attack(71).values()]).toEqual([{ failed_res: BattleFailedEnum.NOT_ENOUGH_SOLDIER }]);
});

test('food makes soldiers as long as the camp has room', () => {
  const { player, ask } = play([draft]);
  const soldiers = (num: number) =>
    ask(Protocol.C_2_S_DRAFT_SOLDIER, { num }).get(Protocol.S_2_C_DRAFT_SOLDIER);
  const free = () => ask(Protocol.C_2_S_DRAFT_FREE, {}).get(Protocol.S_2_C_DRAFT_FREE);
  const { SUCCESS, FAILED } = ServerRetEnum;
  // The first number fits; a million is too many, and a negative number must not take soldiers
  // away.
  expect([soldiers(1000), soldiers(1_000_000), soldiers(-1)]).toMatchObject([
    { result: SUCCESS },
    { result: FAILED },
    { result: FAILED },
  ]);
  // Three free drafts count down from 2 to 0, and the fourth fails.
  expect([free(), free(), free(), free()]).toMatchObject([
    { free_num: 2 },
    { free_num: 1 },
    { free_num: 0 },
    { result: FAILED },
  ]);
  // The 5000 at the start, 1000 for food and three free drafts of 1500 make 10,500; the failed
  // requests have added nothing.
  expect(player.info.soldier_num).toBe(5000 + 1000 + 3 * 1500);

  const [general] = player.generals;
  general.current_soldiers = 0;
  // With no reserve left, only the soldiers drafted next can fill the general, which shows that a
  // draft also reaches the generals.
  player.info.soldier_num = 0;
  soldiers(1000);
  expect(general.current_soldiers).toBe(general.max_soldiers);
});
