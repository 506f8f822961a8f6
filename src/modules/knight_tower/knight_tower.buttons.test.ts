/*
 * Pairs buttons of the knight tower and of its fight with a function that brings up their screen
 * and with the request that a press is expected to send. The openers build on one another:
 * openBosses gives a tower with a boss chosen, openKnightTower adds a team to it, and openMember
 * goes on to pick a member of that team. The state comes from answers that are fed in through the
 * shared test server, so the order of these answers matters.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  KnightMoveInfo,
  NpcMutiBattleTeamInfo as KnightTeamInfo,
  NpcMutiBattlePlayerInfo,
} from '@/network/protocol/ProtocolKnightTower';

/** The bosses of the knight tower, the first of whom is chosen. */
async function openBosses(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  // The role is shared by the rows of the table, so what an earlier one has left in the tower is
  // dropped before the view opens.
  role.knightTower.clear();
  const { node } = await openView(ViewModule.KNIGHT_TOWER_VIEW);
  const choice = { ident: 1, chaos_level: 100, is_re_connect: 0, count: 0, num: 3 };
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, choice);
  return node;
}

/** The player as the server names him. */
function tellWhoHeIs(): { name: string; server_id: string } {
  PeerList.get();
  server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: 's1', name: '', peer_name: '' });
  return { name: role.accName, server_id: 's1' };
}

/** The teams before it: another lord leads one, or the player himself. */
const openKnightTower = (isLeader: boolean) => async () => {
  const node = await openBosses();
  tap(findDeep(node, 'teams')!);
  const self = tellWhoHeIs();
  // For a team of another lord the last argument is false, which Object.assign skips, so the team
  // keeps its default name and server.
  const team = Object.assign(new KnightTeamInfo(), { create_id: 7 }, isLeader && self);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary: [team] });
  if (isLeader) {
    // The second member differs from the player in name alone, which gives openMember somebody to
    // kick.
    const player_data_ary = [self, { ...self, name: '张飞' }].map((who) =>
      Object.assign(new NpcMutiBattlePlayerInfo(), who),
    );
    const members = { server_id: 's1', create_id: 7, player_data_ary };
    server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, members);
    await settle();
  }
  return node;
};

/** Opens a running fight. */
async function openKnightFight(): Promise<Node> {
  const { node } = await openView(ViewModule.KNIGHT_FIGHT_VIEW, true);
  const knight = Object.assign(new KnightMoveInfo(), tellWhoHeIs());
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary: [knight] });
  return node;
}

/** Opens the list with another boss or difficulty selected. */
const openSecond = (list: string) => async () => {
  clock.run(0.5, 0.1);
  // Index 1 is the second entry, since the first is the one already chosen.
  return findDeep(findDeep(await openBosses(), 'master_show')!, list)!.children[1];
};

async function openMember(): Promise<Node> {
  const tower = await openKnightTower(true)();
  tap(findDeep(tower, 'team_member')!.find('view/content')!.children[1]);
  return tower;
}

testButtons([
  ['boss_item', openSecond('bosses'), 'C_2_S_KNIGHT_TOWER_TEAM_NUM'],
  ['level_item', openSecond('content'), 'C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID'],
  ['kick_btn', openMember, 'C_2_S_KNIGHT_TOWER_TEAM_KICK'],
  ['create_btn', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_CREATE'],
  ['join', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_JOIN'],
  ['dissolution_btn', openKnightTower(true), 'C_2_S_KNIGHT_TOWER_TEAM_LEAVE'],
  ['effect_0', openKnightFight, 'C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE'],
]);
