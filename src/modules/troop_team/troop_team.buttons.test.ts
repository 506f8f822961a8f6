/*
 * Checks five buttons of the team screen, each paired with an opener and the name of the request
 * it must send. The opener brings the screen into the state the button needs: a list with one team
 * to join, or the player leading that same team with one follower.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NpcMutiBattlePlayerInfo,
  NpcMutiBattleTeamInfo,
} from '@/network/protocol/ProtocolMutiBattle';
import { StaticData } from '@/static_data/StaticData';

/** Opens the teams against an enemy, or the player's own team. */
const openTent = (isMember: boolean) => async () => {
  role.militaryOrder = 9;
  const map = (await StaticData.instance.readInstanceMap('instance/chapter_1'))!;
  const { node } = await openView(ViewModule.TROOP_TEAM_VIEW, 1, map.getObjectById(84)!, null);
  const team = Object.assign(new NpcMutiBattleTeamInfo(), { create_id: 7, players_count: 2 });
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary: [team] });
  if (isMember) {
    // The player comes first and so leads, which the kick, dissolution and fire buttons require.
    const player_info_ary = [role.accName, '张飞'].map((name) =>
      Object.assign(new NpcMutiBattlePlayerInfo(), { name }),
    );
    const own = { server_id: '', create_id: 7, player_info_ary };
    server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, own);
    await settle();
    // Child 1 is 张飞; without a chosen member the kick button sends nothing.
    tap(findDeep(node, 'grid_layout')!.children[1]);
  }
  return node;
};

testButtons([
  ['create_team_btn', openTent(false), 'C_2_S_MUTI_NPC_BATTLE_CREATE'],
  ['join_btn', openTent(false), 'C_2_S_MUTI_NPC_BATTLE_JION'],
  ['kick_btn', openTent(true), 'C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK'],
  ['dissolution_btn', openTent(true), 'C_2_S_MUTI_NPC_BATTLE_LEAVE'],
  ['fire_btn', openTent(true), 'C_2_S_MUTI_NPC_BATTLE_START'],
]);
