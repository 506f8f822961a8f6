import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { KnightTowerTeamEnum } from '@/core/enum/KnightTowerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  KnightMoveInfo,
  NpcMutiBattleTeamInfo as KnightTeamInfo,
} from '@/network/protocol/ProtocolKnightTower';

/** Before the knight tower, where another lord leads a team, or the player himself. */
const openKnightTower = (isLeader: boolean) => async () => {
  const { knightTower } = role;
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  knightTower.clear();
  const { node } = await openView(ViewModule.KNIGHT_TOWER_VIEW);
  const choice = { ident: 1, chaos_level: 100, is_re_connect: 0, count: 0, num: 3 };
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, choice);
  tap(findDeep(node, 'teams')!);
  const team = Object.assign(new KnightTeamInfo(), { create_id: 7 });
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary: [team] });
  if (isLeader) {
    knightTower.teamState = KnightTowerTeamEnum.TEAM_LEADER;
    const members = { create_id: 7, player_data_ary: [] };
    server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, members);
  }
  return node;
};

/** In the middle of a fight before it. */
async function openKnightFight(): Promise<Node> {
  const { node } = await openView(ViewModule.KNIGHT_FIGHT_VIEW, true);
  const knight = Object.assign(new KnightMoveInfo(), { name: role.accName });
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary: [knight] });
  return node;
}

testButtons([
  ['create_btn', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_CREATE'],
  ['join', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_JOIN'],
  ['dissolution_btn', openKnightTower(true), 'C_2_S_KNIGHT_TOWER_TEAM_LEAVE'],
  ['effect_0', openKnightFight, 'C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE'],
]);
