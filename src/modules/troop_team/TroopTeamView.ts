/*
 * Connects the panels for one enemy with the server's messages about his teams. start draws the
 * enemy, registers the handlers and asks for the teams; the handlers for teams then change the
 * shared troopTeam first and redraw the panels from it. The team list and the player's own team
 * are made when first needed and afterwards shown or hidden. On closing, the server is told once,
 * and the shared data is cleared.
 */
import { Account } from '@/cache/account/Account';
import type { TroopTeam } from '@/cache/TroopTeam';
import { UIView } from '@/core/common/UIView';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { FieldGeneral } from '@/modules/campaign/prefight/FieldGeneral';
import type { Foe } from '@/modules/campaign/prefight/fightRequests';
import { lookUp } from '@/modules/campaign/prefight/moreFights';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { withoutExtension } from '@/static_data/picturePath';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { EnemyReport } from './EnemyReport';
import { SelfTeamComp } from './SelfTeamComp';
import { TeamCreation } from './TeamCreation';
import { TeamListComp } from './TeamListComp';

type FoeInfo = Answers['S_2_C_INSTANCE_NPCINFO'];

/** The tent before the camp of an enemy who is too strong for one lord: here teams form against him. */
export class TroopTeamView extends UIView {
  _teamListPrefab = prefabRef();
  _selfTeamPrefab = prefabRef();

  private _title = ref(Label, 'title');
  private _enemy = ref(FieldGeneral, 'enemy');
  private _talk = ref(Node, 'talk');
  private _talkLabel = ref(Label, 'talk/label');
  private _report = ref(EnemyReport, 'npc_panel');
  private _creation = ref(TeamCreation, 'creation_panel');
  private _noTeam = ref(Node, 'no_team');
  /** Hold the team list and the player's own team once they are needed. */
  private _listPlace = ref(Node, 'list_place');
  private _selfPlace = ref(Node, 'self_place');

  private _instanceId = 0;
  private _npcInfo!: MapObjectRow;
  /** Server data of the enemy; null before it arrives. */
  private _data: FoeInfo | null = null;
  private _teamList: TeamListComp | null = null;
  private _selfTeam: SelfTeamComp | null = null;
  /**
   * Set by whichever of disposeSelf and onDestroy runs first, so that the farewell is sent only
   * once.
   */
  private _hasLeft = false;

  /**
   * Only stores its arguments. start reads them, so init must come before it.
   */
  override init(instanceId: number, npc: MapObjectRow, info: FoeInfo | null): void {
    this._instanceId = instanceId;
    this._npcInfo = npc;
    this._data = info;
  }

  override start(): void {
    super.start();
    UIManager.instance.hide(ViewModule.PRE_FIGHT_VIEW);
    this._showEnemy();
    this._showAttempts();
    this._creation.init(this._foe, this._npcInfo);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, this._onBattleTeamInfo);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, this._onBattlePlayerInfo);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS, this._onBattleDismiss);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, this._onBattlePlayerCount);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_LEAVE, this._onBattleLeave);
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onInstanceNpcInfo);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onFightEnd);
    this.on(EventEnum.ROLE_LOAD, this._ask);
    this.onStale(this._lookUp);
    // Comes after the handlers are registered, so that they are ready for the answer.
    this._ask();
    if (!this._data) {
      this._lookUp();
    }
  }

  private get _troopTeam(): TroopTeam {
    return Account.get().role.troopTeam;
  }

  private get _foe(): Foe {
    // ident is made a number because _onInstanceNpcInfo compares it strictly with the npc_id of
    // the message.
    return { instance_id: this._instanceId, npc_id: Number(this._npcInfo.ident) };
  }

  /** Loads all teams again, as the known data may be old. */
  private _ask(): void {
    this._troopTeam.clear();
    // Set after clear, so that the enemy is in place whatever clear resets. The rows of the list
    // and the team panel read their player limits from it.
    this._troopTeam.npcInfo = this._npcInfo;
    Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_SHOW, this._foe);
  }

  private _lookUp(): void {
    lookUp(this._foe);
  }

  // The enemy

  private _showEnemy(): void {
    const { name, headIcon, Talk } = this._npcInfo;
    this._report.init(this._npcInfo);
    this._title.text = `${name}   ${getText('troop.title.2')}`;
    this._enemy.show(withoutExtension(headIcon));
    this._talkLabel.text = Talk?.[0]?.content ?? '';
    this._talk.active = this._talkLabel.text !== '';
  }

  private _showAttempts(): void {
    // Handed over on each change, as the creation panel checks the fights left in its own copy of
    // this reference.
    this._creation.data = this._data;
    // Until the server data arrives, one fight is shown as left: with a limit of 3 the label ends
    // in 1/3.
    this._report.showAttempts(this._data?.counts ?? 1, this._npcInfo.qtyLimit ?? 0);
  }

  private _onInstanceNpcInfo(info: FoeInfo): void {
    const { instance_id, npc_id } = this._foe;
    // The message may concern another enemy, whose numbers must not replace those shown here.
    if (info.instance_id === instance_id && info.npc_id === npc_id) {
      this._data = info;
      this._showAttempts();
    }
  }

  // Teams

  private _onBattleTeamInfo({ team_info_ary }: Answers['S_2_C_MUTI_NPC_BATTLE_TEAM_INFO']): void {
    for (const team of team_info_ary) {
      this._troopTeam.addTeam(team);
    }
    this._switchPanels();
    // Comes after the loop, when all teams of the message have been added.
    this._troopTeam.sendAutoJoin();
  }

  private _onBattlePlayerInfo(team: Answers['S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO']): void {
    // Must come first, as the panels below are drawn from the troopTeam that it updates.
    this._troopTeam.enter(team);
    // Makes the team panel if this is the first team, so it must run before updateSelfTeam is
    // called on it.
    this._showOwn();
    this._selfTeam?.updateSelfTeam(this._instanceId);
    // The rows show or hide their join buttons by selfCreateId, so they are redrawn as well.
    this._teamList?.refresh();
  }

  private _onBattleDismiss(team: Answers['S_2_C_MUTI_NPC_BATTLE_DISMISS']): void {
    // Determined before removeTeam and leave change the data on which the answer may rest.
    const isOwn = this._troopTeam.isOwn(team);
    this._troopTeam.removeTeam(team);
    if (isOwn) {
      this._troopTeam.leave();
      // The team may have started its fight, which uses up one of the day's.
      this._lookUp();
    }
    this._switchPanels();
  }

  private _onBattlePlayerCount(team: Answers['S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT']): void {
    const { teamInfoAry } = this._troopTeam;
    const { server_id, create_id, count } = team;
    const known = teamInfoAry.find(
      (one) => one.create_id === create_id && one.server_id === server_id,
    );
    // News of a team that is not in the list is ignored. The record is changed in place, so the
    // rows need no new init.
    if (known) {
      known.players_count = count;
      this._teamList?.refresh();
    }
  }

  private _onBattleLeave(): void {
    this._troopTeam.leave();
    this._switchPanels();
  }

  /** Tells of a defeat that is not watched. Spoils tell of a victory. */
  private _onFightEnd({ win_type }: Answers['S_2_C_BATTLE_DROPED_INFO']): void {
    if (win_type !== BattleResultEnum.WIN && !Account.get().role.battle.isAwaited) {
      warn('troop.lost', this._npcInfo.name);
    }
  }

  private _switchPanels(): void {
    const hasTeams = this._troopTeam.teamInfoAry.length > 0;
    this._noTeam.active = !hasTeams;
    this._listPlace.active = hasTeams;
    if (hasTeams) {
      this._teamList ??= this._makeList();
      if (this._teamList) {
        // Worked out again each time, because a victory in the meantime means that the next fight
        // takes a military order. It must be set before refill, which brings it to the rows.
        this._teamList.isFirst = !Account.get().role.campaign.isNpcPass(this._foe.npc_id);
        this._teamList.refill();
      }
    }
    this._showOwn();
  }

  /** The player's own team takes the place of the creation. */
  private _showOwn(): void {
    // True for founders and for those who joined; selfCreateId is 0 only outside a team.
    const isMember = this._troopTeam.selfCreateId !== 0;
    this._creation.node.active = !isMember;
    this._selfPlace.active = isMember;
    if (isMember) {
      this._selfTeam ??= this._makeSelfTeam();
    }
    // Needed also for a panel that was made earlier: _onDissolve hides the panel's own node, which
    // would otherwise stay hidden when the player enters another team.
    if (this._selfTeam) {
      this._selfTeam.node.active = isMember;
    }
  }

  private _makeList(): TeamListComp | null {
    const node = instantiate(this._teamListPrefab);
    const list = node.getComponent(TeamListComp);
    if (list) {
      // Set before the node is added, since that can enable the list and call for its first page.
      list.instanceId = this._instanceId;
    }
    this._listPlace.addChild(node);
    return list;
  }

  private _makeSelfTeam(): SelfTeamComp {
    return addCopy(this._selfPlace, this._selfTeamPrefab, SelfTeamComp);
  }

  // The end

  override disposeSelf(): void {
    this._takeLeave();
    super.disposeSelf();
  }

  /** Other screens may close this one too: nobody stays in a team that he cannot see. */
  override onDestroy(): void {
    // Must run before clear, because it reads selfCreateId and isEntering to decide whether there
    // is a team to leave.
    this._takeLeave();
    this._troopTeam.clear();
    super.onDestroy();
  }

  private _takeLeave(): void {
    if (this._hasLeft) {
      return;
    }
    this._hasLeft = true;
    const { selfCreateId, isEntering } = this._troopTeam;
    // isEntering covers a request to create or join that is still unanswered: selfCreateId may be
    // 0 although the server has already taken him in.
    if (selfCreateId !== 0 || isEntering) {
      Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_LEAVE);
    }
    // Sent with or without a team, and after the leave request where there is one.
    Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_CLOSE, { npc_id: this._foe.npc_id });
  }
}
