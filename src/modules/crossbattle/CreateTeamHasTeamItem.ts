/*
 * Draws the player's team as one row for each seat, with counts of members and of those who are
 * ready. A change of the member list runs updateData, which takes the members in seat order from
 * CrossBattle and fills or hides the rows. A tap on a row ends in onMemberClick, which keeps the
 * member; onKickClick later acts on that choice. The choice is held as a player, not as a seat, so
 * each update has to find him again.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, ProgressBar, prefabRef, ref, type Toggle } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { TEAM_SIZE } from '@/rules/raid';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { askToKick } from './fight/askToKick';
import { MemberItem } from './MemberItem';
import { nameAt, SEATS, seatOrder } from './seats';

/** The player's team: its members, of whom the leader can send somebody away, and how many are ready. */
export class CreateTeamHasTeamItem extends UIItem {
  _memberPfb = prefabRef();

  private _memberNum = ref(Label, 'membem_num');
  private _readyNum = ref(Label, 'ready_num');
  private _readyBar = ref(ProgressBar, 'ready_bar');
  private _leaderButtons = ref(Node, 'leader_btn_parent');
  private _list = ref(Node, 'members');

  /** Stays chosen wherever he moves to. */
  private _chosen: CrossBattlePlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this.updateData);
  }

  updateData(): void {
    const { instance: raid } = CrossBattle;
    const members = seatOrder();
    // The leader has nothing to declare.
    const ready = members.filter((member) => member.ready !== 0 || raid.isTeamLeader(member));
    this._memberNum.text = `${members.length}/${TEAM_SIZE}`;
    this._readyNum.text = `${ready.length}/${TEAM_SIZE}`;
    this._readyBar.progress = ready.length / TEAM_SIZE;
    this._leaderButtons.active = raid.isTeamLeader();
    // Finds the choice again by account and server, so that it points into the current list. If he
    // has left the team it becomes null, and a kick then only brings the hint.
    this._chosen = members.find((member) => isSame(member, this._chosen)) ?? null;
    // Runs over the seats, not the members, so that the row of a seat that has become empty gets
    // hidden.
    for (const seat of SEATS.keys()) {
      this._showMember(seat, members[seat]);
    }
  }

  private _showMember(seat: number, member?: CrossBattlePlayer): void {
    // Rows are made once and then reused by child index, so they must be added in the order of the
    // seats.
    const node = this._list.children[seat] ?? instantiate(this._memberPfb);
    if (!node.parent) {
      node.position = nameAt(seat);
      this._list.addChild(node);
      if (seat === 0) {
        node.getComponent(MemberItem)?.makeRoomForLeader();
      }
    }
    node.active = member !== undefined;
    const item = node.getComponent(MemberItem);
    if (item && member) {
      item.init(member);
      // Comes after init, which draws with the toggle's former state; the setter turns the toggle
      // and draws again.
      item.isChosen = isSame(member, this._chosen);
    }
  }

  onMemberClick({ node, isChecked }: Toggle): void {
    this._chosen = isChecked ? (node.getComponent(MemberItem)?.data ?? null) : null;
    // Colours depend on each row's own toggle, so the row that lost its check needs a redraw as
    // much as the tapped one.
    for (const other of this._list.children) {
      other.getComponent(MemberItem)?.updateData();
    }
  }

  onKickClick(): void {
    const { _chosen: member } = this;
    // Choosing nobody and choosing oneself end in the same hint.
    if (!member || CrossBattle.instance.isSelfMember(member)) {
      warn('crossBattle.chooseMember');
    } else {
      askToKick(member);
    }
  }

  onInviteClick(): void {
    if (CrossBattle.instance.msg.sendInvite()) {
      inform('crossBattle.invited');
    }
  }
}

/**
 * Ids are compared together with the server name, so equal ids from two servers stay apart. With
 * null as the other, nobody matches.
 */
const isSame = (member: CrossBattlePlayer, other: CrossBattlePlayer | null): boolean =>
  member.accid === other?.accid && member.serverName === other.serverName;
