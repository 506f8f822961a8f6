/*
 * Joins the parts of the knight tower screen and shows either the choice of the boss or the team
 * panel. Both panels ask for a change through their callback, which ends in _show(). Events from
 * the account's knightTower are passed on to the team panel only while it is active, as it draws
 * itself afresh when enabled. On start the screen enters the tower if no boss is known, then
 * follows an invitation or returns to an existing team.
 */
import { Account } from '@/cache/account/Account';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { playMusicIn } from '@/core/common/playMusicIn';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { KnightTowerShowEnum } from '@/core/enum/KnightTowerEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';
import { GuardedTower } from './GuardedTower';
import { joinTeam } from './joinTeam';
import { KnightTowerTeamView } from './KnightTowerTeamView';
import { leaveTower } from './leaveTower';
import { MasterShowView } from './MasterShowView';

const { SHOW_MASTER, SHOW_TEAM } = KnightTowerShowEnum;
const { COIN, GOLD } = REWARD_GOODS_TYPE;

/** Screen of the knight tower, with the choice of the boss and of the team. */
export class KnightTowerView extends UIView {
  private _head = ref(CommonHeadView, 'common_head_ui');
  private _tower = ref(GuardedTower, 'tower');
  private _master = ref(MasterShowView, 'master_show');
  private _team = ref(KnightTowerTeamView, 'team_view');

  private _boss: KnightBossRow | null = null;

  override onLoad(): void {
    super.onLoad();
    playMusicIn(this, 'shilianta');
    this._head.initData(() => this._onClose(), [COIN, GOLD]);
    this._master.changeCallback = (panel) => this._show(panel);
    this._team.changeCallback = (panel) => this._show(panel);
    this.on(EventEnum.KNIGHT_TOWER_TEAM_INFO, () => this.soon(this._onTeams));
    this.on(EventEnum.KNIGHT_TOWER_PLAYER_INFO, () => this.soon(this._onMembers));
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this.on(EventEnum.UPDATE_GAMETIME, this._onNewDay);
  }

  override start(): void {
    super.start();
    const { knightTower } = Account.get().role;
    this.updateKnightTowerTeamNum();
    if (!knightTower.teamNumInfo) {
      knightTower.enterKnightTower();
    }
    // An invitation from the chat comes first; ids count from 0 here, and -1 means that none is
    // waiting.
    if (knightTower._chatAutoJoinTeamId > -1) {
      this.autoJoinTeam();
    } else if (knightTower.selfTeamId !== -1) {
      this._show(SHOW_TEAM);
    }
  }

  /** The player has chosen another boss or difficulty. */
  updateKnightTowerTeamNum(): void {
    const { teamNumInfo } = Account.get().role.knightTower;
    const boss = teamNumInfo && StaticData.instance.knightTower.getBossById(teamNumInfo.ident);
    // The tower is drawn again only for another boss. A new difficulty leaves it alone and changes
    // just the panels below.
    if (boss && boss !== this._boss) {
      this._boss = boss;
      this._tower.show(boss);
    }
    this._master.refresh();
    if (this._team.node.active) {
      this._team.updateTeamList();
      // The teams belong to a boss, so the list has to be requested again after a change.
      this._askForTeams();
    }
  }

  /** Joins the team to which the player has been invited in the chat. */
  autoJoinTeam(): void {
    const { knightTower } = Account.get().role;
    const team = knightTower.teamInfoMap.get(knightTower._chatAutoJoinTeamId);
    // Cleared after the lookup that needs it and before anything else, so that one invitation is
    // not followed twice.
    knightTower._chatAutoJoinTeamId = -1;
    this._show(SHOW_TEAM);
    if (team) {
      joinTeam(team);
    } else {
      // Without a team of his own the player learns that the other team is gone; with one, that he
      // already has a team.
      warn(knightTower.selfTeamId === -1 ? 'dialog.af.dismiss' : 'kingtower.join.inteam');
    }
  }

  private _show(panel: KnightTowerShowEnum): void {
    // The panels exclude each other: one value decides both.
    this._master.node.active = panel === SHOW_MASTER;
    this._team.node.active = panel === SHOW_TEAM;
    if (panel === SHOW_TEAM) {
      this._askForTeams();
    } else {
      this._master.refresh();
    }
  }

  private _askForTeams(): void {
    const { teamNumInfo } = Account.get().role.knightTower;
    // Before a boss is chosen there is no ident to ask with, and nothing is sent.
    if (teamNumInfo) {
      const { ident } = teamNumInfo;
      Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, { ident });
    }
  }

  private _onTeams(): void {
    if (this._team.node.active) {
      this._team.updateTeamList();
    }
  }

  private _onMembers(): void {
    if (this._team.node.active) {
      this._team.updateTeamMemberInfo();
    }
  }

  /** Teams may have gone, or set out, while the link was lost. */
  private _onRelogin(): void {
    const { knightTower } = Account.get().role;
    // Read before clear(), so that the tower is entered again at the same boss; undefined if there
    // was none.
    const ident = knightTower.teamNumInfo?.ident;
    knightTower.clear();
    knightTower.enterKnightTower(ident);
  }

  /** The bosses have new rewards for the player. With a team he does not see them. */
  private _onNewDay(): void {
    const { knightTower } = Account.get().role;
    if (knightTower.teamNumInfo && knightTower.selfTeamId === -1) {
      // Choosing the same boss once more requests his data anew.
      knightTower.chooseBoss(knightTower.teamNumInfo.ident);
    }
  }

  /** Keeps the team when the player leaves the screen for a while. */
  private _onClose(): void {
    const { knightTower } = Account.get().role;
    // A team that is kept lets start() open the team panel at the next visit.
    if (knightTower.selfTeamId === -1) {
      knightTower.clear();
    }
    leaveTower(this);
  }
}
