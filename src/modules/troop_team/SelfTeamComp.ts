/*
 * Shows the team the player is in, drawn from the shared troopTeam of the account, and sends the
 * requests of its buttons. A kick, a move or a start changes nothing here: updateSelfTeam is
 * called when the server has reported the team, and the members are then drawn again. A touch on a
 * place arrives as an event and may begin a drag, while the end of the touch selects the member.
 * The wait between invitations is kept in CDManager and read from there for each drawing of the
 * button.
 */
import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import type { Payload } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { CountdownKey, InteractionStateEnum } from '@/core/enum/GameEnum';
import { Button, clock, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { Dragging } from '@/modules/formation/Dragging';
import { figurePath } from '@/modules/general/skin/figurePath';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolMutiBattle';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { sendInvitation } from './invitation';
import { MemberFaces } from './MemberFaces';
import { isSame } from './members';
import { SelfTeamMembertem } from './SelfTeamMembertem';

const { NORMAL, SELECT } = InteractionStateEnum;
const { SELF_TEAM_COMP_INVITE_CD } = CountdownKey;
const { S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, S_2_C_MUTI_NPC_BATTLE_DISMISS } = Protocol;
const { S_2_C_MUTI_NPC_BATTLE_LEAVE, S_2_C_BATTLE_RES, S_2_C_BATTLE_FAILED } = Protocol;

/** Seconds from one invitation to the next. */
const INVITE_CD = 10;
const TEAM_BATTLE = 1;

/** The player's own team: its leader puts it in order, calls for company and gives the word to march. */
export class SelfTeamComp extends UIItem {
  _memberPrefab = prefabRef();

  private _dragging = ref(Dragging, '.');
  private _gridLayout = ref(Node, 'grid_layout');
  private _movedName = ref(Label, 'moveSp/name');
  private _movedLevel = ref(Label, 'moveSp/level');
  private _count = ref(Label, 'panel/heading/count');
  private _hint = ref(Label, 'panel/hint');
  private _dissolutionBtn = ref(Node, 'panel/dissolution_btn');
  private _inviteBtn = ref(Button, 'panel/invite_btn');
  private _inviteLabel = ref(Label, 'panel/invite_btn/label');
  private _kickBtn = ref(Button, 'panel/kick_btn');
  private _fireBtn = ref(Node, 'panel/fire_btn');
  private _signOutBtn = ref(Node, 'panel/sign_out_btn');

  private _instanceId = 0;
  /**
   * Until start has run, updateSelfTeam only stores the id; start then draws with the latest one.
   */
  private _isStarted = false;
  /** Made as they are needed, the leader's first. */
  private readonly _places: SelfTeamMembertem[] = [];
  /**
   * Kept as long as the component, so that a member has the same picture from one update to the
   * next.
   */
  private readonly _faces = new MemberFaces();
  /** Selected member, independent of his place. */
  private _chosen: NpcMutiBattlePlayerInfo | null = null;

  override start(): void {
    this.on(EventEnum.SELF_TEAM_MEMBER_MOVE_ID, this._onMemberTouched);
    this.on(EventEnum.CD_TIME_UPDATE, this._showInvite);
    this._isStarted = true;
    this._showInvite();
    this.updateSelfTeam(this._instanceId);
  }

  updateSelfTeam(instanceId: number): void {
    this._instanceId = instanceId;
    if (this._isStarted) {
      this._showControls();
      this._showMembers();
    }
  }

  private get _members(): readonly NpcMutiBattlePlayerInfo[] {
    return Account.get().role.troopTeam.teamPlayerInfoAry;
  }

  private _showControls(): void {
    const { isCreateTeam } = Account.get().role.troopTeam;
    const { node: kick } = this._kickBtn;
    for (const button of [this._dissolutionBtn, this._inviteBtn.node, kick, this._fireBtn]) {
      button.active = isCreateTeam;
    }
    this._signOutBtn.active = !isCreateTeam;
    this._hint.text = getText(isCreateTeam ? 'troop.drag' : 'troop.wait');
  }

  // Members

  private _showMembers(): void {
    const members = this._members;
    // While the enemy's maximum is unknown, the team counts as full: three members give 3/3.
    const most = Account.get().role.troopTeam.npcInfo?.Legion?.[0]?.maxPlayer ?? members.length;
    this._count.text = `${members.length}/${most}`;
    // Must run before the loop, as headOf returns an empty string for a member whom meet has not
    // yet seen.
    this._faces.meet(members);
    for (const [index, member] of members.entries()) {
      const place = this._places[index] ?? this._addPlace();
      place?.show(member, this._faces.headOf(member));
    }
    // Surplus places are hidden, not removed. When five members become three, places 3 and 4 wait
    // for the next who come.
    for (const [index, { node }] of this._places.entries()) {
      node.active = index < members.length;
    }
    // Seeks the chosen member among the present records, so that _chosen does not hold on to one
    // from an earlier update.
    this._choose(members.find((member) => isSame(member, this._chosen)) ?? null);
  }

  private _addPlace(): SelfTeamMembertem | null {
    const node = instantiate(this._memberPrefab);
    const place = node.getComponent(SelfTeamMembertem);
    if (place) {
      // Must be set before the first show, which reads it to mark the leader. As places are only
      // appended, pos equals the index in _places.
      place.pos = this._places.length;
      // Reads playerInfo at the touch and not here, because the same place shows another member
      // once the order has changed.
      node.on('touch-end', () => this._choose(place.playerInfo));
      this._places.push(place);
      this._gridLayout.addChild(node);
    }
    return place;
  }

  /** The choice stays with the member when the places change, and ends when he goes. */
  private _choose(member: NpcMutiBattlePlayerInfo | null): void {
    this._chosen = member;
    for (const place of this._places) {
      place.state = isSame(place.playerInfo, member) ? SELECT : NORMAL;
    }
    // Only the choice of the player himself disables the button. With nobody chosen it stays
    // enabled, and _onKick then sends nothing.
    this._kickBtn.interactable = member === null || !isPlayer(member.name, member.server_id);
  }

  // The order of the fight

  private _onMemberTouched({ data }: Payload<EventEnum.SELF_TEAM_MEMBER_MOVE_ID>): void {
    // The places report each touch, whoever the player is. Only a leader may drag, and not
    // himself, so he is never moved from the first place.
    if (
      !data ||
      isPlayer(data.name, data.server_id) ||
      !Account.get().role.troopTeam.isCreateTeam
    ) {
      return;
    }
    this._movedName.text = data.name;
    this._movedLevel.text = getText('troop.level', data.level);
    // The places are worked out when Dragging asks for them. With four members the slice gives
    // places 1 to 3, without the hidden ones.
    this._dragging.begin({
      picture: figurePath(this._faces.headOf(data)),
      // The first place is the leader's.
      places: () => this._places.slice(1, this._members.length),
      // Without a target no request goes out. The target's pos, counted from 0, becomes the new
      // position.
      drop: (target) => target && this._move(data, target.pos),
    });
  }

  private _move({ name, server_id }: NpcMutiBattlePlayerInfo, new_pos: number): void {
    const request = { player_name: name, server_id, new_pos };
    Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE, request);
  }

  // Buttons

  _onKick(): void {
    if (this._chosen) {
      const { name, server_id } = this._chosen;
      const request = { player_name: name, server_id };
      ask(Protocol.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK, request, S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO);
    }
  }

  _onFire(): void {
    const { npcInfo } = Account.get().role.troopTeam;
    // An unknown minimum counts as 1. If the enemy demands two, a leader on his own gets the
    // warning and no request is sent.
    if (this._members.length < (npcInfo?.Legion?.[0]?.minPlayer ?? 1)) {
      warn('dialog.af.error6');
      return;
    }
    ask(Protocol.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: TEAM_BATTLE }, [
      S_2_C_BATTLE_RES,
      S_2_C_BATTLE_FAILED,
    ]);
  }

  /**
   * Sends the same request as signing out, but hides the panel without waiting for the answer.
   * TroopTeamView makes the node active again for the next team.
   */
  _onDissolve(): void {
    this.node.active = false;
    this._leave();
  }

  _onSignOut(): void {
    this._leave();
  }

  private _leave(): void {
    ask(Protocol.C_2_S_MUTI_NPC_BATTLE_LEAVE, {}, [
      S_2_C_MUTI_NPC_BATTLE_LEAVE,
      S_2_C_MUTI_NPC_BATTLE_DISMISS,
    ]);
  }

  _onInvite(): void {
    const { troopTeam } = Account.get().role;
    if (troopTeam.npcInfo) {
      sendInvitation(this._instanceId, troopTeam.npcInfo);
      troopTeam.inviteTimeStamp = clock.now;
      // Must come before _showInvite, which reads the time left from CDManager and so disables the
      // button at once.
      CDManager.instance.setCD(SELF_TEAM_COMP_INVITE_CD, INVITE_CD);
      this._showInvite();
    }
  }

  private _showInvite(): void {
    // With 7 seconds left the button is disabled and reads 7; at 0 it is enabled and has its usual
    // text again.
    const left = CDManager.instance.getCDTime(SELF_TEAM_COMP_INVITE_CD);
    this._inviteBtn.interactable = left <= 0;
    this._inviteLabel.text = left > 0 ? left : getText('dialog.af.info10');
  }
}
