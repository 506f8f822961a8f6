/*
 * Builds the raid lobby from prefabs and switches its right side between a player without a team
 * and one with a team. On loading it creates the parts, subscribes to the team events and asks the
 * server for the current state. Button handlers send requests through CrossBattle's msg, and the
 * lobby changes when the resulting events arrive. A team that is already fighting leads to the
 * fight view instead.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { UIView } from '@/core/common/UIView';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Label,
  type Node,
  type PrefabElement,
  prefabRef,
  ref,
  Toggle,
} from '@/engine';
import { TEAM_SIZE } from '@/rules/raid';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CreateTeamHasTeamItem } from './CreateTeamHasTeamItem';
import { CreateTeamNoTeamItem } from './CreateTeamNoTeamItem';

const SIZE = [1190, 700] as const;
const IN_FIGHT = 1;

/** The lobby of the raids: here teams find together and get ready. */
export class CreateTeamView extends UIView {
  _commonFirstUI = prefabRef();
  _leftPfb = prefabRef();
  _midPfb = prefabRef();
  _noTeamPfb = prefabRef();
  _hasTeamPfb = prefabRef();

  private _noTeamToggle = ref(Toggle, 'modes/no_team');
  private _leaderToggle = ref(Toggle, 'modes/leader');
  private _memberToggle = ref(Toggle, 'modes/member');
  private _readyLabel = ref(Label, 'modes/member/checkmark/ready/label');

  private _bgItem: CommonFirstUIItem | null = null;
  private _noTeamItem: CreateTeamNoTeamItem | null = null;
  private _hasTeamItem: CreateTeamHasTeamItem | null = null;
  /**
   * The bars that have not yet been compared with the lobby. Each is removed once it is found, so
   * update soon has nothing left to look for.
   */
  private readonly _barsToCome = new Set([
    ViewModule.RIGHT_TOP_BAR_VIEW,
    ViewModule.NEW_WORLD_MENU_VIEW,
  ]);

  override onLoad(): void {
    super.onLoad();
    // The parts must exist before the handlers registered next, and hasNewTeam below, can switch
    // between them.
    this._initUI();
    this._regist();
    this._ask();
    // For a team that exists before this view listens, the event may be long past, so its handler
    // is called directly.
    if (CrossBattle.instance.hasTeam()) {
      this.hasNewTeam();
    }
  }

  private _initUI(): void {
    const frame = this._add(this._commonFirstUI, 'bg');
    this._bgItem = frame.getComponent(CommonFirstUIItem);
    if (this._bgItem) {
      this._bgItem.closeFun = () => this.onCloseClick();
      this._bgItem.setSize(...SIZE);
      this._bgItem.title = getText('crossBattle.text1');
    }
    this._add(this._leftPfb, 'mid_parent/left_parent');
    this._add(this._midPfb, 'mid_parent/mid_parent');
    // Both right-hand parts hang under the same parent, and _showTeam keeps just one of them
    // active.
    const noTeam = this._add(this._noTeamPfb, 'mid_parent/right_parent');
    const hasTeam = this._add(this._hasTeamPfb, 'mid_parent/right_parent');
    this._noTeamItem = noTeam.getComponent(CreateTeamNoTeamItem);
    this._hasTeamItem = hasTeam.getComponent(CreateTeamHasTeamItem);
    hasTeam.active = false;
  }

  private _add(prefab: PrefabElement, parent: string): Node {
    const node = instantiate(prefab);
    // If the parent is not found the node is still returned, but it hangs nowhere and stays
    // unseen.
    this.node.find(parent)?.addChild(node);
    return node;
  }

  private _regist(): void {
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this.hasNewTeam);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this.leaveTeam);
    this.on(EventEnum.CROSSBATTLE_ON_READY, this.onReadyAck);
    // A new member list can bring another leader, and with him other buttons.
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this._showMode);
    this.onStale(this._ask);
  }

  /** The open teams of the raid, and the player's own if he has been away; one that waits with him has told him all. */
  private _ask(): void {
    const { msg, battleID, team } = CrossBattle.instance;
    // Sent even for a player in a team; without a raid so far, the easy one is entered.
    msg.enterBattleReq(battleID || RaidBattle.SHAN_YUE);
    if (!team || team.status === IN_FIGHT) {
      msg.reconnectReq();
    }
  }

  /** The lobby lies above the bars of the world behind it, which may open later. */
  override update(): void {
    for (const viewModule of this._barsToCome) {
      const bar = UIManager.instance.getView(viewModule);
      if (bar) {
        // Removing the current entry while looping over a Set does not make the loop skip the
        // other one.
        this._barsToCome.delete(viewModule);
        this._riseAbove(bar.node);
      }
    }
  }

  private _riseAbove(bar: Node): void {
    const { node } = this;
    if (node.zIndex < bar.zIndex) {
      // The two values are swapped, so no new level is needed. With the lobby at 5 and bars at 8
      // and 10, the first swap gives lobby 8 and bar 5, the second lobby 10 and bar 8.
      [node.zIndex, bar.zIndex] = [bar.zIndex, node.zIndex];
    }
  }

  // The player's team

  /** A team that fights already has left the lobby behind. */
  hasNewTeam(): void {
    if (CrossBattle.instance.team?.status === IN_FIGHT) {
      UIManager.instance.show(ViewModule.CROSSBATTLE_FIGHT_VIEW, ViewShowType.REPLACE_ALL);
      return;
    }
    this._showTeam(true);
    // The team part listens only for changes of the member list, so a new team has to be drawn
    // from here.
    this._hasTeamItem?.updateData();
    this._showMode();
    // The close button stays hidden as long as the player has a team; leaveTeam brings it back.
    this._bgItem?.hideClose();
  }

  leaveTeam(): void {
    this._showTeam(false);
    this._noTeamToggle.isChecked = true;
    this._bgItem?.showClose();
  }

  /** An invitation may have brought the player into a team: all parts of the lobby show it. */
  override updateView(): void {
    if (CrossBattle.instance.hasTeam()) {
      // Sent as an event rather than a direct call, because the list of teams and the raid
      // progress listen for it too, besides hasNewTeam here.
      EventCenter.instance.emit(EventEnum.CROSSBATTLE_HAS_NEW_TEAM);
    }
  }

  onReadyAck(): void {
    const isReady = CrossBattle.instance.selfMember()?.ready === 1;
    // The label names what a tap would do, not the present state: a member with ready 1 reads the
    // text for not being ready, and onReadyClick then sends 0.
    this._readyLabel.text = getText(isReady ? 'crossBattle.notReady' : 'crossBattle.ready');
  }

  private _showTeam(isShown: boolean): void {
    // Switches both or neither, so that the two parts never show together for want of one.
    if (this._noTeamItem && this._hasTeamItem) {
      this._noTeamItem.node.active = !isShown;
      this._hasTeamItem.node.active = isShown;
    }
  }

  /** Shows the player's actions, which change if he becomes the leader. */
  private _showMode(): void {
    // Without a team nothing is changed here; leaveTeam has already chosen the toggle for that
    // case.
    if (CrossBattle.instance.hasTeam()) {
      const isLeader = CrossBattle.instance.isTeamLeader();
      (isLeader ? this._leaderToggle : this._memberToggle).isChecked = true;
      this.onReadyAck();
    }
  }

  // Buttons

  onCreateTeamClick(): void {
    void AudioMgr.instance.playSfx('33-Attack1.mp3');
    const { progress, battleID, msg } = CrossBattle.instance;
    // Without progress the remaining attacks are unknown, so the tap is dropped without a hint.
    if (!progress) {
      return;
    }
    const own = progress.battleProgress.find(({ battleId }) => battleId === battleID);
    // One camp with an attack left is enough. A raid missing from the progress counts as having
    // none and leads to the warning.
    if (own?.npcAttackNum.some(({ num }) => num > 0)) {
      msg.creatTeamReq(this._noTeamItem?.calLimit() ?? 0);
    } else {
      warn('crossBattle.text102');
    }
  }

  onFightClick(): void {
    const { members, msg } = CrossBattle.instance;
    // The leader is left out because he never declares himself ready; counting him could block the
    // fight for good.
    const others = members.filter((member) => !CrossBattle.instance.isTeamLeader(member));
    // Readiness is checked before size: a team that is both too small and not ready is first
    // offered the reminder to its members, and the warning about its size comes only once the
    // others are ready.
    if (others.some(({ ready }) => ready === 0)) {
      MessageBox.Show(getText('crossBattle.text112'), '', () => msg.askMemberReadyReq());
    } else if (members.length < TEAM_SIZE) {
      warn('crossBattle.text21');
    } else {
      msg.fightUIReq();
    }
  }

  onReadyClick(): void {
    const { instance: raid } = CrossBattle;
    // Only the wish is sent. The label follows with the ready event.
    raid.msg.readyReq(raid.selfMember()?.ready === 1 ? 0 : 1);
  }

  onLeaveClick(): void {
    // The lobby keeps showing the team until the event about leaving runs leaveTeam.
    CrossBattle.instance.msg.leaveTeamReq();
  }

  onCloseClick(): void {
    this.disposeSelf();
  }
}
