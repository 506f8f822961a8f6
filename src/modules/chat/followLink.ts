import { Account } from '@/cache/account/Account';
import { teamFieldsOf, teamKindOf } from '@/cache/chat/ChatInvitation';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { isReport } from '@/cache/chat/ChatReport';
import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { ChatShowType, InviteType } from '@/core/enum/ChatEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { idFromText } from '@/network/exactId';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** A report's server, none for the player's own, and its id. Some links name the file itself. */
const REPORT =
  /^(?:https?:\/\/([\w.:-]+))?\/BattleReport\/(?:[0-9a-f]{6}\/)?([0-9a-f]{13,15})(?:\.bat)?$/i;

/** Does what the link of a line promises. Others have written the lines: nothing in them is taken on trust. */
export function followLink(line: ChatLine, param?: string): void {
  if (param) {
    acceptOffer(param.split(','));
  } else if (isReport(line.s_msg_type)) {
    showReport(line);
  } else {
    joinTeam(teamFieldsOf(line.s_content));
  }
}

/** Follows a link that the client itself has written. */
function acceptOffer([kind, ...fields]: readonly string[]): void {
  if (Number(kind) === InviteType.LATERN) {
    const [acc_id, server_id = ''] = fields;
    Connection.get().send(Protocol.C_2_S_LATERN_ASSIST, { acc_id: idFromText(acc_id), server_id });
  } else if (Number(kind) === InviteType.REDLAND_LEGION_ADV) {
    const legion = fields.join(',');
    const { MODULE_NEWWORLD_LEGION_RANK } = MOUDLE_TYPE;
    UIManager.instance.showMoudle(MODULE_NEWWORLD_LEGION_RANK, undefined, undefined, legion);
  }
}

/** Opens a report, if its address belongs to a known server or to one that holds the arena or the competition. */
function showReport({ s_msg_type, s_content }: ChatLine): void {
  const [, host, id] = REPORT.exec(s_content.split(',')[0]) ?? [];
  const { arena, battle } = Account.get().role;
  const peer = host && PeerList.get().getPeerByReportAddress(host);
  const hosts = [arena.reportAddress, Competition.instance.masterAddress];
  if (!id || (host && !peer && !hosts.includes(host))) {
    warn('battle.download.error');
    return;
  }
  const url = peer ? peer.reportAddr : (host ?? '');
  switch (s_msg_type) {
    case ChatShowType.MATCH_REPORT:
      battle.showBattleChallenge(id, null, '', url);
      break;
    case ChatShowType.CORPS_REPORT:
    case ChatShowType.NEW_CORPS_REPORT:
      battle.showBattleGroup(id, url);
      break;
    default:
      battle.showBattle(id, url);
  }
}

function joinTeam(fields: readonly string[]): void {
  const { chatMgr, knightTower } = Account.get().role;
  const [, place, server_id = '', team, npc] = fields;
  switch (teamKindOf(fields)) {
    case ChatShowType.TROOP_TEAM:
      chatMgr.chatStrs = fields;
      Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_QUERY, {
        npc_id: Number(npc),
        instance_id: Number(place),
        create_id: idFromText(team),
        server_id,
      });
      break;
    case ChatShowType.KNIGHT_TOWER:
      knightTower._chatAutoJoinTeamId = idFromText(team);
      knightTower.enterKnightTower(Number(place));
      break;
    case ChatShowType.RAID_TEAM:
      CrossBattle.instance.joinFromChat(fields);
  }
}
