import { TEAM_LINK } from '@/cache/chat/ChatInvitation';
import { lineTo } from '@/cache/chat/lineTo';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { Model } from '@/cache/Model';
import { ask } from '@/core/common/ask';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import type { TeamLimit } from '@/core/enum/CrossBattleEnum';
import { Connection } from '@/network/Connection';
import { exactId } from '@/network/exactId';
import { Protocol } from '@/network/protocol/Protocol';
import type { CrossBattlePlayer, CrossBattleTeam } from '@/network/protocol/ProtocolCrossBattle';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import type { CrossBattle } from './CrossBattle';

/** Seconds between two marks. */
const MARK_PAUSE = 20;
/** The kind of the invitation among those of the chat. */
const INVITATION = 24;

const connection = () => Connection.get();

/** Requests of the player for raids. */
export abstract class CrossBattleRequests extends Model {
  /** When the last mark was asked for, in server seconds; -1 before the first. */
  private _lastMarkTime = -1;
  /** What the player has last declared: 1 when he is ready. */
  protected _wantedReady = 0;

  constructor(protected readonly _model: CrossBattle) {
    super('CrossBattleMsg');
  }

  // Teams

  enterBattleReq(battleID: number): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, { battleID });
  }

  /** Asks whether the player is still in a team. */
  reconnectReq(): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_RECONNECT_REQ, {});
  }

  creatTeamReq(limit: TeamLimit): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ,
      { limit },
      Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK,
    );
  }

  teamInfoReq(teamId: number): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_TEAMINFO_REQ, { teamId });
  }

  joinTeamReq(teamId: number): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_JOINTEAM_REQ,
      { teamId },
      Protocol.S_2_C_CROSSBATTLE_JOINTEAM_ACK,
    );
  }

  /** Joins the team of an invitation. */
  inviteReq(battleID: number, teamId: number): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_INVITE_REQ,
      { battleID, teamId },
      Protocol.S_2_C_CROSSBATTLE_INVITE_ACK,
    );
  }

  leaveTeamReq(): void {
    ask(Protocol.C_2_S_CROSSBATTLE_LEAVETEAM_REQ, {}, Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK);
  }

  kickMemberReq(accid: number, serverNameLen: number, serverName: string): void {
    const member = { accid, serverNameLen, serverName };
    ask(
      Protocol.C_2_S_CROSSBATTLE_KICKMEMBER_REQ,
      member,
      Protocol.S_2_C_CROSSBATTLE_KICKMEMBER_ACK,
    );
  }

  /** @param isReady 1 when the player is */
  readyReq(isReady: number): void {
    this._wantedReady = isReady;
    ask(Protocol.C_2_S_CROSSBATTLE_READY_REQ, { isReady }, Protocol.S_2_C_CROSSBATTLE_READY_ACK);
  }

  askMemberReadyReq(): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ,
      {},
      Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK,
    );
  }

  changeLeaderReq(playerIndex: number): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_CHANGELEADER_REQ,
      { playerIndex },
      Protocol.S_2_C_CROSSBATTLE_CHANGELEADER_ACK,
    );
  }

  buyTimesReq(): void {
    ask(Protocol.C_2_S_CROSSBATTLE_BUY_REQ, {}, Protocol.S_2_C_CROSSBATTLE_BUY_ACK);
  }

  // The fight

  /** Leads the team from the lobby to the map. */
  fightUIReq(): void {
    ask(Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ, {}, Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK);
  }

  leaveBattleReq(): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ, {});
  }

  /** Chooses what the team attacks next. */
  markReq(npcIndex: number): void {
    const now = Math.floor(KeepAlive.instance.serverUTCTime);
    const passed = now - this._lastMarkTime;
    if (this._lastMarkTime !== -1 && passed <= MARK_PAUSE) {
      warn('crossBattle.text64', MARK_PAUSE - passed);
      return;
    }
    this._lastMarkTime = now;
    connection().send(Protocol.C_2_S_CROSSBATTLE_MARK_REQ, { npcIndex });
  }

  /** Asks for the flags that have fallen at an object. */
  dropReq(mark: number): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_DROP_REQ, { mark });
  }

  selectGeneralReq(generalId: number): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ,
      { generalId },
      Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK,
    );
  }

  openFormationReq(): void {
    connection().send(Protocol.C_2_S_CROSSBATTLE_OPENFORMATION_REQ, {});
  }

  moveGeneralReq(playerIndex: number, formationPos: number): void {
    const move = { playerIndex, formationPos };
    connection().send(Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ, move);
  }

  quickFormationReq(): void {
    ask(
      Protocol.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ,
      {},
      Protocol.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK,
    );
  }

  inspireGeneralReq(): void {
    ask(Protocol.C_2_S_CROSSBATTLE_INSPIRE_REQ, {}, Protocol.S_2_C_CROSSBATTLE_INSPIRE_ACK);
  }

  startFightReq(): void {
    ask(Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, {}, Protocol.S_2_C_CROSSBATTLE_STARTFIGHT_ACK);
  }

  // The chat

  /** Invites others to the player's team, in the channel of those who may join it; false when it is too late. */
  sendInvite(): boolean {
    const { team, members, battleID } = this._model;
    if (!team) {
      return false;
    }
    const { passCount, max } = this._model.calPassCount(team.progress);
    if (passCount >= max) {
      warn('crossBattle.text103');
      return false;
    }
    const line = lineTo(channelOf(team), invitationTo(team, members, battleID, max));
    ask(Protocol.C_2_S_CHAT_MSG, line, Protocol.S_2_C_CHAT_MSG);
    return true;
  }
}

function channelOf({ countryId, cropsId }: CrossBattleTeam): ChatMsgType {
  if (countryId !== 0) {
    return ChatMsgType.CHAT_COUNTRY;
  }
  return cropsId === 0 ? ChatMsgType.CHAT_ALL : ChatMsgType.CHAT_CROPS;
}

/** Text of an invitation in the chat, followed by the fields of its link. */
function invitationTo(
  { teamId, serverName, mark, createStatus }: CrossBattleTeam,
  members: readonly CrossBattlePlayer[],
  battleID: number,
  max: number,
): string {
  const raid = StaticData.instance.raidCfgJson.getItemById(battleID)?.name ?? '';
  const state = createStatus === 1 ? `(${getText('crossBattle.text109')})` : '';
  const target = `${getText('crossBattle.text42')}${mark + 1}/${max}`;
  const size = `${getText('crossBattle.text43')}${members.length}${getText('crossBattle.text44')}`;
  const team = exactId(teamId);
  const link = [`${TEAM_LINK}${INVITATION}`, battleID, serverName, team, 0, mark, max, 1];
  return `${raid}${state}${target}${size}${link.join(',')}`;
}
