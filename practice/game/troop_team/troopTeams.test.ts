/*
 * Plays team battles through the client's requests and checks the answers. enter() builds a stage
 * with the features a fight needs, logs in and returns helpers that read names and team lists out
 * of the answers. Time passes by keep-alive requests, one for each beat of wait(), so teams fill
 * and march only as far as a test waits.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol } from '@/network/protocol/Protocol';
import { meritOfTeamFight } from '@/rules/troopTeams';
import campaign from '../campaign/campaign.feature';
import campaignFights from '../campaign/campaignFights.feature';
import formations from '../formation/formations.feature';
import generals from '../general/generals.feature';
import { findQuarry } from './quarries';
import troopTeams from './troopTeams.feature';

/** Ids of 曹真, against whom up to five countrymen can fight. */
const FOE = { instance_id: 95, npc_id: 9508 };
const { npc } = findQuarry(FOE.instance_id, FOE.npc_id)!.enemy;
/**
 * The part of the merit that meritOfTeamFight does not cover; the spoils must be the sum of both.
 */
const MERIT = 1420;

const {
  S_2_C_MUTI_NPC_BATTLE_TEAM_INFO: TEAMS,
  S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO: MEMBERS,
  S_2_C_MUTI_NPC_BATTLE_DISMISS: DISMISS,
  S_2_C_BATTLE_DROPED_INFO: SPOILS,
  S_2_C_BATTLE_FAILED: REFUSED,
} = Protocol;

afterEach(() => vi.restoreAllMocks());

function enter() {
  const stage = play([generals, formations, campaign, campaignFights, troopTeams], true);
  const { ask } = stage;
  stage.logIn();
  const read = <Answer extends object>(answers: Map<number, object>, id: AnswerId<Answer>) =>
    answers.get(id) as Answer | undefined;
  const look = () => read(ask(Protocol.C_2_S_MUTI_NPC_BATTLE_SHOW, FOE), TEAMS)!.team_info_ary;
  const found = (limit = 1) => {
    const terms = { limit, level_limit: 1, server_limit: 0 };
    return ask(Protocol.C_2_S_MUTI_NPC_BATTLE_CREATE, { ...FOE, ...terms });
  };
  const march = () => ask(Protocol.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: 1 });
  const namesIn = (answers: Map<number, object>) =>
    read(answers, MEMBERS)?.player_info_ary.map(({ name }) => name);
  /** Runs some steps of the simulation, and returns the members of the player's team. */
  const wait = (beats = 8) => {
    let names: string[] = [];
    for (let beat = 0; beat < beats; beat++) {
      // A beat without news of the members keeps the former names, so the result is the last list
      // sent, or an empty one if there was none.
      names = namesIn(ask(Protocol.C_2_S_KEEP_ALIVE, { serverTime: 0 })) ?? names;
    }
    return names;
  };
  return { ...stage, read, look, found, march, wait, namesIn };
}

test('lords follow the call, and the victory pays each day so often', () => {
  const { player, found, look, march, wait, read, namesIn } = enter();
  const { goods } = player;
  // The enemy must be watched first: without this request the keep-alives of wait() would not move
  // his teams on.
  look();
  for (let fight = 0; fight < 5; fight++) {
    const before = [goods.get(Kind.MILITARY), goods.get(Kind.ORDERS)];
    expect(namesIn(found())).toEqual([player.name]);
    // The leader is still alone, and his order to march brings no answer at all.
    expect(march().size).toBe(0);
    expect(wait()).toHaveLength(5);
    const answers = march();
    // A team bears the id of its leader, and is dismissed once it has fought.
    expect(read(answers, DISMISS)?.create_id).toBe(player.id);
    expect(read(answers, SPOILS)?.geste).toBe(MERIT + meritOfTeamFight(npc, player.level));
    // Each fight adds the whole merit and costs a single order.
    expect([goods.get(Kind.MILITARY), goods.get(Kind.ORDERS)]).toEqual([
      before[0] + MERIT + meritOfTeamFight(npc, player.level),
      before[1] - 1,
    ]);
  }
  // The five fights of the day are used up, so already the founding of a sixth team is refused.
  expect(read(found(), REFUSED)).toEqual({ failed_res: 3 });
});

test('the player joins countrymen, who march as soon as they are enough', () => {
  const { player, ask, look, read, wait, namesIn } = enter();
  // Full teams are left out, since the player needs a free place to join.
  const [team] = look().filter(({ players_count }) => players_count < 5);
  expect(team.country_limit).toBe(player.info.country_id);
  const request = { ...FOE, create_id: team.create_id, id_len: 0, server_id: '' };
  const query = (create_id: number) =>
    read(
      ask(Protocol.C_2_S_MUTI_NPC_BATTLE_QUERY, { ...request, create_id }),
      Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY,
    );
  expect(query(team.create_id)).toEqual({ team_exists: 1, count: team.players_count });
  // No team has the id 0. The enemy is reached and fights are left, so the answer is a missing
  // team and not one of the other reasons.
  expect(query(0)).toEqual({ team_exists: 0, count: 0 });
  expect(namesIn(ask(Protocol.C_2_S_MUTI_NPC_BATTLE_JION, request))).toContain(player.name);
  const merit = player.goods.get(Kind.MILITARY);
  // The player doesn't lead this team and sends no order to march, so his merit can grow only if
  // the others start by themselves.
  wait(12);
  expect(player.goods.get(Kind.MILITARY)).toBeGreaterThan(merit);
});

test('the leader puts his team in order, and stays the first', () => {
  const { player, ask, found, look, wait, namesIn } = enter();
  look();
  found();
  const [, one, two, three, four] = wait();
  const place = (player_name: string, new_pos: number) => {
    const member = { name_len: 0, player_name, id_len: 0, server_id: '' };
    return namesIn(ask(Protocol.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE, { ...member, new_pos }));
  };
  // Places count from 0, where the leader stands. The member is taken out first and then put in:
  // without one the list is player, two, three, four, and place 3 lies before four.
  expect(place(one, 3)).toEqual([player.name, two, three, one, four]);
  expect(place(four, 1)).toEqual([player.name, four, two, three, one]);
  // Place 0 belongs to the leader, and he can't be moved himself; neither request brings a new
  // list.
  expect([place(four, 0), place(player.name, 2)]).toEqual([undefined, undefined]);
  const kick = { name_len: 0, player_name: two, server_id_len: 0, server_id: '' };
  expect(namesIn(ask(Protocol.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK, kick))).toEqual([
    player.name,
    four,
    three,
    one,
  ]);
});

test('nobody meets such an enemy alone', () => {
  const { ask, read } = enter();
  const attack = { battle_type: 1, ...FOE, is_force_atk: 1, is_show: 0 };
  // The ordinary campaign attack is refused with the same reason as a team without fights left.
  expect(read(ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, attack), REFUSED)).toEqual({ failed_res: 3 });
});
