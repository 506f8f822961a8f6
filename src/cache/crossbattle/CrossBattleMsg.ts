/*
 * Turns server messages about raids into changes of the shared CrossBattle model, then emits
 * events so that screens redraw from it. The constructor registers the handlers in three groups:
 * lobby, team and fight. Requests go out through the parent class, and their answers come back
 * here as acks, while notices report changes that may come from other players. Handlers check the
 * team or raid ID where a message could concern another one, change the model first and emit
 * afterwards, because listeners read the new state. Only the pieces of an unfinished team list and
 * the last victory are kept here instead of in the model.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CrossPlayerStatus, RaidRefusal } from '@/core/enum/CrossBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  CrossBattleGeneral,
  CrossBattlePlayer,
  CrossBattlePlayerStatus,
  CrossBattleTeam,
} from '@/network/protocol/ProtocolCrossBattle';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import type { CrossBattle } from './CrossBattle';
import { CrossBattleRequests } from './CrossBattleRequests';

/** Victories over what the player had beaten before count up to here. */
const MOST_ASSISTS = 4;
/**
 * The team status that fightNtf sets and _toCrossBattle tests when it chooses between the fight
 * screen and the team screen.
 */
const IN_FIGHT = 1;

/** Texts for refusals. */
const REFUSALS: Partial<Record<number, string>> = {
  [RaidRefusal.CLOSED]: 'crossBattle.text55',
  [RaidRefusal.NOT_LEADER]: 'crossBattle.notLeader',
  [RaidRefusal.NO_TEAM]: 'crossBattle.noTeam',
  [RaidRefusal.CLEARED]: 'crossBattle.cleared',
  [RaidRefusal.NO_ATTACKS]: 'crossBattle.text102',
  [RaidRefusal.NO_SOLDIERS]: 'crossBattle.noSoldiers',
};

/** Speaks with the server for the raids. */
export class CrossBattleMsg extends CrossBattleRequests {
  /** A list of teams that is still arriving in pieces. */
  private _teamIDs: number[] = [];
  /**
   * Details of teams gathered beside _teamIDs. A team may be in the list of IDs without having
   * details here.
   */
  private _teams: CrossBattleTeam[] = [];
  /**
   * The raid that the gathered pieces belong to. A piece for a different raid throws the earlier
   * ones away.
   */
  private _listedBattle = 0;
  /**
   * Set by _win alone, so a defeat leaves the previous victory in place. _leave clears it, but
   * _enter does not, so a fresh teamInfoNtf keeps it.
   */
  private _resultNtf: Answers['S_2_C_CROSSBATTLE_BATTLERESULT_NTF'] | null = null;

  constructor(model: CrossBattle) {
    super(model);
    this._registLobby();
    this._registTeam();
    this._registFight();
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /** The team's last victory. */
  get lastVictory(): Answers['S_2_C_CROSSBATTLE_BATTLERESULT_NTF'] | null {
    return this._resultNtf;
  }

  private _registLobby(): void {
    this.hear(Protocol.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, this.enterBattleAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF, this.progressNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_ATTACKNUM_NTF, this.attackNumNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_BUY_ACK, this.buyTimesAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, this.teamListNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_NEWTEAM_NTF, this.newTeamNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF, this.teamStatusChangeNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_TEAMINFO_ACK, this.teamInfoAck);
  }

  private _registTeam(): void {
    this.hear(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, this.createTeamAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_JOINTEAM_ACK, this.joinTeamAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_INVITE_ACK, this.inviteAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_RECONNECT_ACK, this.reconnectAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_TEAMINFO_NTF, this.teamInfoNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, this.leaveTeamAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, this.leaveTeamNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF, this.dismissNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_NEWMEMBER_NTF, this.newMemberNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, this.memberStatusChangeNtf);
    // Acks such as this one need only refusalAck, because a kick or a new leader reaches the model
    // through memberStatusChangeNtf.
    this.hear(Protocol.S_2_C_CROSSBATTLE_KICKMEMBER_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_CHANGELEADER_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_READY_ACK, this.readyAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF, this.askMemberReadyNtf);
  }

  private _registFight(): void {
    this.hear(Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_FIGHT_NTF, this.fightNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_MARK_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_MARK_NTF, this.markNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_ACK, this.openFormationAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_NTF, this.openFormationNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF, this.generalNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_INSPIRE_ACK, this.inspireGeneralAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF, this.inspireNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_STARTFIGHT_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, this.battleResultNtf);
    this.hear(Protocol.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK, this.refusalAck);
    this.hear(Protocol.S_2_C_CROSSBATTLE_DROP_ACK, this.dropAck);
  }

  // The lobby

  /** For requests whose success is told by a notice. */
  refusalAck({ err_code }: { err_code: number }): void {
    // Code 0 means success and shows nothing. A code without an entry in REFUSALS gets the general
    // text, so a new code needs an entry only if it deserves its own wording.
    if (err_code !== 0) {
      warn(REFUSALS[err_code] ?? 'crossBattle.refused');
    }
  }

  /** The list of teams also names the raid, but where nobody has a team it may stay away. */
  enterBattleAck(answer: Answers['S_2_C_CROSSBATTLE_ENTERBATTLE_ACK']): void {
    this.refusalAck(answer);
    // Entering the raid that is already shown changes nothing, which keeps a team list that
    // arrived before this answer. For another raid the ID is set after reset, so that it stands
    // whatever reset clears.
    if (answer.err_code === 0 && answer.battleID !== this._model.battleID) {
      this._model.reset();
      this._model.battleID = answer.battleID;
      this._announceTeams();
    }
  }

  progressNtf(progress: Answers['S_2_C_CROSSBATTLE_PROGRESS_NTF']): void {
    this._model.progress = progress;
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_PROGRESS);
  }

  /**
   * Books the attacks on the raid the model shows at this moment, whereas buyTimesAck uses the
   * raid named in its answer. The event follows once, after the whole loop.
   */
  attackNumNtf({ npc }: Answers['S_2_C_CROSSBATTLE_ATTACKNUM_NTF']): void {
    for (const attacks of npc) {
      this._model.updateNpcAttackNum(this._model.battleID, attacks, false);
    }
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_PROGRESS);
  }

  buyTimesAck(answer: Answers['S_2_C_CROSSBATTLE_BUY_ACK']): void {
    if (answer.err_code !== 0) {
      // Every refused purchase gets this one text, whatever its code, and the attack numbers stay
      // as they were.
      warn('pay.text20');
      return;
    }
    inform('pay.text19');
    for (const attacks of answer.npcAttackNum) {
      this._model.updateNpcAttackNum(answer.battleID, attacks, true);
    }
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_PROGRESS);
  }

  /** The list comes in pieces; the last one has status 0. */
  teamListNtf(piece: Answers['S_2_C_CROSSBATTLE_TEAMLIST_NTF']): void {
    const { _model: model } = this;
    // Pieces of two raids must not mix. If IDs 1 and 2 of one raid are waiting and a piece of
    // another raid brings ID 7, only 7 is kept.
    if (piece.battleID !== this._listedBattle) {
      this._forgetPieces();
      this._listedBattle = piece.battleID;
    }
    this._teamIDs.push(...piece.teamIds);
    this._teams.push(...piece.teams);
    // The model keeps its old list until the last piece is in, so screens never draw half of the
    // new one. For example, a piece with IDs 1 and 2 and status 1 only waits; a piece with ID 3
    // and status 0 then puts 1, 2 and 3 in together.
    if (piece.status !== 0) {
      return;
    }
    model.reset();
    model.battleID = piece.battleID;
    // All IDs go in as empty teams first, and the details follow. In the reverse order an empty
    // entry would be added after the details of the same team.
    for (const id of this._teamIDs) {
      model.addEmptyTeam(id);
    }
    for (const team of this._teams) {
      model.addTeam(team);
    }
    this._forgetPieces();
    this._announceTeams();
  }

  /**
   * New teams of a raid other than the one shown are ignored, since the model holds the teams of a
   * single raid.
   */
  newTeamNtf({ battleID, teams }: Answers['S_2_C_CROSSBATTLE_NEWTEAM_NTF']): void {
    if (battleID === this._model.battleID) {
      this._addTeams(teams);
    }
  }

  /** Adds the details of a team that the list contains only by id. */
  teamInfoAck(answer: Answers['S_2_C_CROSSBATTLE_TEAMINFO_ACK']): void {
    if (answer.err_code !== 0) {
      // A refusal here shows no text: the team is taken off the list, and screens are told to
      // redraw it.
      this._model.removeTeam(answer.teamId);
      this._announceTeams();
    } else if (answer.battleID === this._model.battleID) {
      this._addTeams(answer.teams);
    }
  }

  /**
   * Status 0 keeps the team and passes the change to the model, while any other status takes it
   * off the list. One event covers the whole batch.
   */
  teamStatusChangeNtf({ teamStatus }: Answers['S_2_C_CROSSBATTLE_TEAMSTATUS_NTF']): void {
    for (const change of teamStatus) {
      if (change.status === 0) {
        this._model.onTeamStatus(change);
      } else {
        this._model.removeTeam(change.teamId);
      }
    }
    this._announceTeams();
  }

  private _addTeams(teams: readonly CrossBattleTeam[]): void {
    for (const team of teams) {
      this._model.addTeam(team);
    }
    this._announceTeams();
  }

  private _announceTeams(): void {
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_TEAMLIST);
  }

  private _forgetPieces(): void {
    this._teamIDs = [];
    this._teams = [];
  }

  // Coming into a team, and out of it

  createTeamAck(answer: Answers['S_2_C_CROSSBATTLE_CREATETEAM_ACK']): void {
    if (answer.err_code === 0) {
      // The raid is set before _enter, because _enter emits an event and its listeners may read
      // the raid.
      this._model.battleID = answer.battleID;
      this._enter(answer.team, answer.players);
    } else {
      this.refusalAck(answer);
    }
  }

  joinTeamAck(answer: Answers['S_2_C_CROSSBATTLE_JOINTEAM_ACK']): void {
    // TEAM_CLOSED has its own text here and is missing from REFUSALS, so refusalAck would show
    // only the general one.
    if (answer.err_code === RaidRefusal.TEAM_CLOSED) {
      warn('crossBattle.text91');
    } else if (answer.err_code !== 0) {
      this.refusalAck(answer);
    } else if (answer.battleID === this._model.battleID) {
      this._enter(answer.team, answer.players);
    }
  }

  inviteAck(answer: Answers['S_2_C_CROSSBATTLE_INVITE_ACK']): void {
    const { err_code, battleID, team, players, playerNum } = answer;
    if (err_code !== 0) {
      const isTaken = err_code === RaidRefusal.IN_ANOTHER_TEAM;
      warn(isTaken ? 'crossBattle.text92' : 'crossBattle.text100');
      return;
    }
    // An invitation can lead to a raid other than the one shown, so the answer's raid replaces the
    // model's instead of being compared with it, as joinTeamAck does.
    this._model.battleID = battleID;
    this._model.team = team;
    this._model.members = players;
    const listed = this._model.getTeam(team.teamId);
    // The team need not be in the lobby list. If it is, its player count is brought up to date
    // there.
    if (listed) {
      listed.playerNum = playerNum;
    }
    this._toCrossBattle();
  }

  /** Handles a reconnection. Without a team on the server, the player's old one is closed. */
  reconnectAck({ err_code, battleID }: Answers['S_2_C_CROSSBATTLE_RECONNECT_ACK']): void {
    if (err_code === 0) {
      // Success restores only the raid here; the team and its members are set by teamInfoNtf. A
      // refusal matters only if the model still has a team.
      this._model.battleID = battleID;
    } else if (this._model.hasTeam()) {
      this._leave('dialog.af.dismiss');
    }
  }

  /** The whole of the player's team, as it is now. */
  teamInfoNtf({ team, players }: Answers['S_2_C_CROSSBATTLE_TEAMINFO_NTF']): void {
    this._enter(team, players);
  }

  leaveTeamAck(answer: Answers['S_2_C_CROSSBATTLE_LEAVETEAM_ACK']): void {
    if (answer.err_code === 0) {
      this._leave('milleniumprison.leaveteam');
    } else {
      this.refusalAck(answer);
    }
  }

  leaveTeamNtf({ teamId }: Answers['S_2_C_CROSSBATTLE_LEAVETEAM_NTF']): void {
    const { team } = this._model;
    // With a team in the model, the notice must name that team. With none, it is taken as the
    // player's own.
    if (!team || team.teamId === teamId) {
      this._leave('milleniumprison.leaveteam');
    }
  }

  dismissNtf({ teamId }: Answers['S_2_C_CROSSBATTLE_DISMISS_NTF']): void {
    if (this._isOwn(teamId)) {
      this._leave('dialog.af.dismiss');
    }
  }

  /**
   * Leaves the former team before setting the new one, so that clearing cannot touch the new
   * values. The event comes last, when team and members are both in place.
   */
  private _enter(team: CrossBattleTeam, players: CrossBattlePlayer[]): void {
    this._model.leave();
    this._model.team = team;
    this._model.members = players;
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_HAS_NEW_TEAM);
  }

  /**
   * The common way out for leaving, dismissal and removal by others. The reason is the key of the
   * text shown to the player, and the event is emitted after the model has been cleared.
   */
  private _leave(reason: string): void {
    inform(reason);
    this._resultNtf = null;
    this._model.leave();
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_LEAVE_TEAM);
  }

  /**
   * False when the player has no team, since undefined equals no team ID.
   */
  private _isOwn(teamId: number): boolean {
    return this._model.team?.teamId === teamId;
  }

  /** Takes the player to the team that he has joined from the chat. */
  private _toCrossBattle(): void {
    const screens = UIManager.instance;
    const isFighting = this._model.team?.status === IN_FIGHT;
    const { CROSSBATTLE_FIGHT_VIEW, CROSSBATTLE_CREATE_TEAM_VIEW } = ViewModule;
    const place = isFighting ? CROSSBATTLE_FIGHT_VIEW : CROSSBATTLE_CREATE_TEAM_VIEW;
    const open = screens.getView(place);
    // A screen that is already there is only refreshed, not shown a second time.
    if (open) {
      open.updateView();
    } else if (isFighting) {
      screens.show(CROSSBATTLE_FIGHT_VIEW, ViewShowType.REPLACE_ALL);
    } else {
      toLobby();
    }
  }

  // The members

  newMemberNtf({ teamId, players }: Answers['S_2_C_CROSSBATTLE_NEWMEMBER_NTF']): void {
    if (!this._isOwn(teamId)) {
      return;
    }
    // This array is held through the loop, so _remove must go on splicing it in place. If it
    // assigned a new array, the pushes would land in the old one.
    const { members } = this._model;
    for (const player of players) {
      // Removing the player's earlier entry first keeps a repeated notice from listing him twice.
      // His new entry goes to the end.
      this._remove(this._memberLike(player));
      members.push(player);
    }
    this._announceMembers();
  }

  memberStatusChangeNtf(notice: Answers['S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF']): void {
    if (!this._isOwn(notice.teamId)) {
      return;
    }
    // Looked up before the changes, because afterwards a removed player could no longer be found.
    const self = this._model.selfMember();
    for (const change of notice.playerStatus) {
      const member = this._model.members.find(({ index }) => index === change.index);
      if (member) {
        this._change(member, change);
      }
    }
    // If the player had an entry and it is gone now, he has left or been kicked himself. The team
    // is then closed, and the event about members is not sent.
    if (self && !this._model.members.includes(self)) {
      this._leave('milleniumprison.leaveteam');
    } else {
      this._announceMembers();
    }
  }

  /**
   * Applies one change. The value is the new flag or the new index; leaving, kicking and becoming
   * leader do not use it. A status without a case changes nothing.
   */
  private _change(member: CrossBattlePlayer, { status, value }: CrossBattlePlayerStatus): void {
    const { team } = this._model;
    switch (status) {
      case CrossPlayerStatus.READY:
        member.ready = value;
        break;
      case CrossPlayerStatus.LEAVE:
      case CrossPlayerStatus.KICK:
        this._remove(member);
        break;
      case CrossPlayerStatus.MOVE:
        member.index = value;
        break;
      case CrossPlayerStatus.BE_LEADER: {
        const { accid, name, serverName } = member;
        // The team names its leader by these three fields, so they are copied from the member. The
        // empty object merely takes the copy if there is no team.
        Object.assign(team ?? {}, { accid, name, serverName });
        break;
      }
      case CrossPlayerStatus.RECONNECT:
        member.offline = value;
    }
  }

  /**
   * Finds the member by account and server together, so equal account IDs on two servers count as
   * two players. The index is no use for this, as it changes when members move.
   */
  private _memberLike(
    player: CrossBattlePlayer | CrossBattleGeneral,
  ): CrossBattlePlayer | undefined {
    return this._model.members.find(
      ({ accid, serverName }) => accid === player.accid && serverName === player.serverName,
    );
  }

  /**
   * Accepts undefined, so callers can pass on a failed search. A given member must be in the
   * current list: otherwise indexOf returns -1 and splice would take off the last entry.
   */
  private _remove(member?: CrossBattlePlayer): void {
    if (member) {
      const { members } = this._model;
      members.splice(members.indexOf(member), 1);
    }
  }

  private _announceMembers(): void {
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST);
  }

  /** The notice about members may be for the others alone. */
  readyAck(answer: Answers['S_2_C_CROSSBATTLE_READY_ACK']): void {
    this.refusalAck(answer);
    const self = this._model.selfMember();
    if (answer.err_code === 0 && self) {
      // The value comes from the last readyReq, as the model is not told it by this answer.
      self.ready = this._wantedReady;
      this._announceMembers();
    }
    // Emitted after a refusal too, so listeners learn that the question has been answered either
    // way.
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_ON_READY);
  }

  askMemberReadyNtf(): void {
    // Asks only a member who is not ready yet. Without an own entry the comparison is false, and
    // no box appears.
    if (this._model.selfMember()?.ready === 0) {
      MessageBox.Show(getText('crossBattle.text113'), '', () => this.readyReq(1));
    }
  }

  // The fight

  fightNtf({ teamId }: Answers['S_2_C_CROSSBATTLE_FIGHT_NTF']): void {
    const { team } = this._model;
    if (team?.teamId === teamId) {
      // Set before the screen is shown, so that it already finds the team in the fight.
      team.status = IN_FIGHT;
      UIManager.instance.show(ViewModule.CROSSBATTLE_FIGHT_VIEW, ViewShowType.REPLACE_ALL);
    }
  }

  markNtf({ teamId, index }: Answers['S_2_C_CROSSBATTLE_MARK_NTF']): void {
    if (this._isOwn(teamId)) {
      this._setMark(index);
    }
  }

  /** Who has inspired the team stands in notices: not every server lists it here. */
  openFormationAck(answer: Answers['S_2_C_CROSSBATTLE_OPENFORMATION_ACK']): void {
    this.refusalAck(answer);
    if (answer.err_code === 0) {
      this._model.formationID = answer.formationID;
      this._setMark(answer.mark);
      EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_GENERAL);
    }
  }

  /** The leader arranges the generals: the others look on. */
  openFormationNtf(): void {
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
  }

  generalNtf({ generals, formationId }: Answers['S_2_C_CROSSBATTLE_GENERAL_NTF']): void {
    for (const general of generals) {
      // Each general is hung on the member who owns it. Generals of players not in the list are
      // skipped, but the formation is taken over in any case.
      const member = this._memberLike(general);
      if (member) {
        member.general = general;
      }
    }
    this._model.formationID = formationId;
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_GENERAL);
  }

  /**
   * Only tells the player how it went. The list of those who have inspired is changed by
   * inspireNtf.
   */
  inspireGeneralAck({ err_code }: Answers['S_2_C_CROSSBATTLE_INSPIRE_ACK']): void {
    inform(err_code === 0 ? 'crossBattle.text82' : 'crossBattle.text81');
  }

  inspireNtf({ playerIndexs }: Answers['S_2_C_CROSSBATTLE_INSPIRE_NTF']): void {
    // The notice replaces the whole list and does not add to it.
    this._model.inspired = playerIndexs;
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_UPDATE_GENERAL);
  }

  battleResultNtf(result: Answers['S_2_C_CROSSBATTLE_BATTLERESULT_NTF']): void {
    if (result.isWin !== 0) {
      // Runs before the event below, so that listeners find the new progress and lastVictory. The
      // inspirations are cleared after a victory and a defeat alike.
      this._win(result);
    }
    this._model.inspired = [];
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_ON_BATTLE_RESULT);
    Account.get().role.battle.showBattle(result.reportId, result.address);
  }

  private _win(result: Answers['S_2_C_CROSSBATTLE_BATTLERESULT_NTF']): void {
    const { progress, team, members, battleID } = this._model;
    // Progress is a bit mask with one bit for each mark: mark 2 gives 1 << 2 = 4. Marks must stay
    // below 32, because the shift count wraps there.
    const beaten = 1 << result.mark;
    const own = this._model.getProgress(battleID);
    // The old progress must be read before it is updated, or each victory would look like a
    // repeated one. With progress 3 and mark 2, 3 & 4 is 0, so no assist counts and progress
    // becomes 7. A second victory finds 7 & 4 = 4 and raises assistNum, unless it has reached 4.
    // Before the first progressNtf there is nothing to count in.
    if (progress && (own & beaten) !== 0 && progress.assistNum < MOST_ASSISTS) {
      progress.assistNum++;
    }
    this._model.updateProgress(own | beaten);
    for (const member of members) {
      member.progress |= beaten;
    }
    if (team) {
      team.progress |= beaten;
      // Moves the team on to the next target without the mark event; battleResultNtf emits its own
      // event right after.
      team.mark = result.nextMark;
    }
    this._resultNtf = result;
  }

  /**
   * Shared by markNtf and openFormationAck. Without a team nothing is stored and no event is sent.
   */
  private _setMark(index: number): void {
    const { team } = this._model;
    if (team) {
      team.mark = index;
      EventCenter.instance.emit(EventEnum.CROSSBATTLE_ON_MARK);
    }
  }

  /** A refused question has no drops either. */
  dropAck(answer: Answers['S_2_C_CROSSBATTLE_DROP_ACK']): void {
    // The answer travels with the event and is not stored, so a screen that is not listening at
    // this moment misses it.
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_ON_DROP, answer);
  }

  /** A cut link may have taken the rest of the list with it, and any change of the team. */
  private _onRelogin(): void {
    this._forgetPieces();
    // The answer arrives in reconnectAck, which closes the team if the server refuses. Without a
    // team there is nothing to ask.
    if (this._model.hasTeam()) {
      this.reconnectReq();
    }
  }
}

/** The lobby lies above the world map, whichever world the player is in. */
function toLobby(): void {
  const screens = UIManager.instance;
  const { WORLD_MAP_VIEW, NEW_WORLD_VIEW } = ViewModule;
  // With either map on screen, the team screen opens over it. Otherwise the map of the player's
  // current world is shown, and the team screen is not opened here.
  if (screens.getView(WORLD_MAP_VIEW) || screens.getView(NEW_WORLD_VIEW)) {
    screens.open(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
  } else if (Account.get().role.newWorld.playerStatus === NEW_WORLD_PALYER_STATUS.OLD_WORLD) {
    screens.show(WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
    inform('crossBattle.joined');
  } else {
    screens.show(ViewModule.PRELOADING_UI, ViewShowType.REPLACE_ALL);
    screens.show(NEW_WORLD_VIEW);
  }
}
