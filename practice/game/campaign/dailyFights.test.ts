/*
 * Plays attacks on campaign and elite chapters through the real features, and checks the daily
 * limits, prices, prizes and records of victories. Most tests use a veteran account, which has its
 * chapters open and enemies beaten from the start. Amounts are mostly compared before and after a
 * request, so they do not depend on what the account owns at first.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import formations from '../formation/formations.feature';
import campaign from './campaign.feature';
import enemies from './campaignEnemies.feature';
import fights from './campaignFights.feature';
import guides from './campaignGuides.feature';
import elite from './eliteChapters.feature';

const BRONZE = 20;

test('elite chapters are fought again ten times a day, by veterans only', () => {
  const attack = (isVeteran: boolean, attack_num: number) => {
    const { player, ask } = play([elite], isVeteran);
    const before = player.goods.get(Kind.MATERIAL, BRONZE);
    const request = { ident: 1, attack_num };
    // The same request is sent twice to reach the limit in the middle of the second one.
    const answers = [1, 2].map(() =>
      ask(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, request).get(
        Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
      ),
    );
    return [...answers, player.goods.get(Kind.MATERIAL, BRONZE) - before];
  };
  // Of the 14 fights asked for, ten take place: 7, then the remaining 3. They bring 10 pieces of
  // bronze each, 100 together.
  expect(attack(true, 7)).toMatchObject([{ count: 7 }, { count: 3 }, 100]);
  expect(attack(false, 7)).toMatchObject([{ count: 0 }, { count: 0 }, 0]);
});

test('great enemies can be fought five times a day, and the player can ask how often still', () => {
  const { player, ask } = play([formations, campaign, enemies, fights], true);
  const boss = { instance_id: 1, npc_id: 82 };
  const left = () =>
    ask(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, boss).get(Protocol.S_2_C_INSTANCE_NPCINFO);
  expect(left()).toMatchObject({ counts: 5, is_pass: 1 });
  const request = { ...boss, fight_num: 10 };
  // Asks for ten fights but gets five, as the sixth is refused.
  ask(Protocol.C_2_S_INSTANCE_SWEEP, request);
  expect(left()).toMatchObject({ counts: 0 });
  // Each of the five fights takes one order and the refused one none, so 95 are left of 100.
  expect(player.goods.get(Kind.ORDERS)).toBe(95);
});

test('the first victory over an enemy brings a prize', () => {
  const { player, ask } = play([formations, campaign, fights], true);
  const request = { battle_type: 1, instance_id: 1, npc_id: 73, is_force_atk: 1, is_show: 1 };
  const victory = () => {
    const before = player.goods.get(Kind.MILITARY);
    ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, request);
    return player.goods.get(Kind.MILITARY) - before;
  };
  // Makes a veteran's next victory over this enemy count as his first.
  player.beaten.get(1)?.delete(73);
  // The first victory brings the usual 100 merit and a prize of 300; the second brings the 100
  // alone.
  expect([victory(), victory()]).toEqual([400, 100]);
});

test('beyond that gold buys single fights on the main line, and in hard chapters a new day', () => {
  const { player, ask } = play([formations, campaign, enemies, fights], true);
  Object.assign(player.info, { vip_level: 0 });
  const { GOLD } = Kind;
  // Gives the gold a request has cost; 0 means it was refused or free.
  const spent = (request: () => void) => {
    const before = player.goods.get(GOLD);
    request();
    return before - player.goods.get(GOLD);
  };
  const common = { instance_id: 1, npc_id: 82 };
  const hard = { instance_id: 201, npc_id: 20103 };
  // Uses up the daily fights of both enemies, so that each attack after this is beyond the limit.
  for (const foe of [common, hard]) ask(Protocol.C_2_S_INSTANCE_SWEEP, { ...foe, fight_num: 10 });
  // Returns a function instead of attacking at once, so that `spent` can read the gold before the
  // request.
  const attack = (foe: typeof common) => () =>
    ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, {
      ...foe,
      battle_type: 1,
      is_force_atk: 0,
      is_show: 0,
    });
  const reset = () => ask(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, hard);
  // The order matters. Extra fights on the main line grow dearer, 6 and then 8; the hard chapter
  // refuses the attack. The first reset costs 20 and gives new fights, so the second finds some
  // left and takes nothing.
  expect([attack(common), attack(common), attack(hard), reset, reset].map(spent)).toEqual([
    6, 8, 0, 20, 0,
  ]);
  const instances = [common, hard].map(({ instance_id: instanceId, npc_id: npcId }) => {
    return { instanceId, npcId };
  });
  // The first enemy has no fights left and two paid ones; the second has three new fights after
  // one paid reset.
  const told = ask(Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO, { count: 2, instances });
  expect(told.get(Protocol.S_2_C_MOPPING_UP_INSTANCE_INFO)).toEqual({
    items: [
      { passNum: 0, forceNum: 2 },
      { passNum: 3, forceNum: 1 },
    ],
  });
});

test('an attack gives what the enemy is said to have, and takes the orders of its chapter', () => {
  const { player, ask } = play([formations, campaign, enemies, fights], true);
  const amounts = () =>
    [Kind.COIN, Kind.MILITARY, Kind.ORDERS].map((kind) => player.goods.get(kind));
  const before = amounts();
  const foe = { instance_id: 1, npc_id: 82, battle_type: 1, is_force_atk: 1, is_show: 0 };
  ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, foe);
  // One victory brings 300 silver and 100 merit and costs one order. The enemy is already beaten,
  // so no first prize is mixed in.
  expect(amounts().map((amount, index) => amount - before[index])).toEqual([300, 100, -1]);
});

test('lords of a country show how they have beaten an enemy, the player among them', () => {
  const { player, ask } = play([formations, campaign, guides], true);
  // Asks for both lists of the same enemy, the guides first and the honour roll second.
  const records = (country_id: number, npc_id: number) => {
    const request = { instance_id: 15, npc_id, country_id };
    return [
      ask(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_GUIDE, request).get(Protocol.S_2_C_INSTANCE_NPC_GUIDE),
      ask(Protocol.C_2_S_REMOTE_INSTANCE_NPC_GUIDE, request).get(
        Protocol.S_2_C_REMOTE_INSTANCE_NPC_GUIDE,
      ),
    ].map((answer) => (answer as { npc_guide_ary: { name?: string }[] }).npc_guide_ary);
  };
  const [winners, famous] = records(COUNTRY_TYPE.WU, 1509);
  expect([winners.length > 0, famous.length > 0]).toEqual([true, true]);
  // Asking again must give the same lists, since the victories are kept and not fought anew.
  expect(records(COUNTRY_TYPE.WU, 1509)).toEqual([winners, famous]);
  // This chapter has no enemy with id 1, so both lists are empty.
  expect(records(COUNTRY_TYPE.WU, 1)).toEqual([[], []]);
  // For the player's own country his victory comes before those of the other lords.
  const [[first]] = records(player.info.country_id, 1509);
  expect(first).toMatchObject({ attacker_name: player.name });
});
