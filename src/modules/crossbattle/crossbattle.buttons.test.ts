/*
 * Checks that buttons of the raid screens send their messages to the server. Small openers prepare
 * the role and feed answers into the test server, then return the node of the opened view. The
 * table at the end joins each button with an opener and the message expected from it.
 */
import { open, role, server, testButtons } from '@test/buttons';
import { enterRaid } from '@test/raidTeam';
import { openView } from '@test/testStage';
import { PeerList } from '@/cache/connection/PeerList';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CrossBattlePlayer, CrossBattleTeam } from '@/network/protocol/ProtocolCrossBattle';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';

/** The formation of a raid team that the player leads. */
const openRaid = (placed: number) => async () => {
  // The team has to be in place before the view opens, and the formation event follows once the
  // view is there.
  enterRaid(role, server, { placed });
  const { node } = await openView(ViewModule.CROSSBATTLE_FIGHT_VIEW);
  EventCenter.instance.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
  return node;
};

/** Opens the choice of the player's general. */
async function openChoice(): Promise<Node> {
  const generals = [14, 16].map((id) =>
    Object.assign(new GeneralInfo(), { id, battle_soldier_id: 1 }),
  );
  // The generals are answered before the views open, so that the choice has something to offer.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  await openRaid(5)();
  return open(ViewModule.CROSSBATTLE_SELECT_GENERAL_VIEW)();
}

/** The lobby of the raids; in a team the player, 1, leads it, or another lord. */
const openRaidLobby =
  (leader = 0, ready = 1) =>
  async (): Promise<Node> => {
    // The result is not used; the call matters for what it does before the answer about the local
    // server comes below.
    PeerList.get();
    // A new CrossBattle for each case keeps the team and progress of an earlier one out of it.
    Object.assign(role, { crossBattle: new CrossBattle() });
    // The account id decides the part he plays: leader 1 makes him the leader, leader 2 an
    // ordinary member.
    role.accId = 1;
    const home = { serverName: '洛阳' };
    const team = (accid: number) =>
      Object.assign(new CrossBattleTeam(), { teamId: 7, accid, ...home });
    server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: '1', name: '', peer_name: '洛阳' });
    const { node } = await openView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
    // Two attacks left serve two cases: creating a team needs more than 0, and buying needs fewer
    // than the full number, together with reset 0.
    const npcAttackNum = [{ npcId: 1, num: 2 }];
    const battleProgress = [{ battleId: 1, progress: 0, reset: 0, npcNum: 1, npcAttackNum }];
    server.answer(Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF, { assistNum: 0, battleProgress });
    const list = { battleID: 1, status: 0, teamIds: [7], teams: [team(2)] };
    server.answer(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, list);
    // With leader 0 the player stays without a team, as the cases for creating, joining and buying
    // need it.
    if (leader) {
      // Five members fill the team, so the fight button gets past the check of its size. All share
      // one ready value, which decides between the fight and the reminder.
      const players = [1, 2, 3, 4, 5].map((accid) =>
        Object.assign(new CrossBattlePlayer(), { accid, index: accid, ready, ...home }),
      );
      const own = { err_code: 0, battleID: 1, team: team(leader), players };
      // The answer to creating a team also serves where another lord leads, since it carries the
      // team together with its players.
      server.answer(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, own);
    }
    return node;
  };

// The fight button appears three times: with all ready it asks for the fight screen, with the
// others not ready it sends the reminder, and in the formation it starts the fight. The second
// argument lists messages that no row covers, each with its reason.
testButtons(
  [
    ['create', openRaidLobby(), 'C_2_S_CROSSBATTLE_CREATETEAM_REQ'],
    ['join', openRaidLobby(), 'C_2_S_CROSSBATTLE_JOINTEAM_REQ'],
    ['buy_times', openRaidLobby(), 'C_2_S_CROSSBATTLE_BUY_REQ'],
    ['ready', openRaidLobby(2, 0), 'C_2_S_CROSSBATTLE_READY_REQ'],
    ['leave', openRaidLobby(2), 'C_2_S_CROSSBATTLE_LEAVETEAM_REQ'],
    ['fight', openRaidLobby(1), 'C_2_S_CROSSBATTLE_FIGHTUI_REQ'],
    ['fight', openRaidLobby(1, 0), 'C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ'],
    ['fight', openRaid(5), 'C_2_S_CROSSBATTLE_STARTFIGHT_REQ'],
    ['invite', openRaidLobby(1), 'C_2_S_CHAT_MSG'],
    ['inspire', openRaid(5), 'C_2_S_CROSSBATTLE_INSPIRE_REQ'],
    ['quick_on', openRaid(4), 'C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ'],
    ['kick', openRaid(5), 'C_2_S_CROSSBATTLE_KICKMEMBER_REQ'],
    ['confirm', openChoice, 'C_2_S_CROSSBATTLE_SELECTGENERAL_REQ'],
  ],
  {
    C_2_S_CROSSBATTLE_INVITE_REQ: 'a link in the chat, which closes',
    C_2_S_CROSSBATTLE_CHANGELEADER_REQ: 'no button leads to it yet',
  },
);
