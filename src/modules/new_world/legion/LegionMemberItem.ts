/*
 * Draws one legion member as a row and passes taps on to the owner of the list. The owner calls
 * initData with a member and a callback, and markSelected whenever the selection changes. The row
 * keeps no selection state of its own: it compares its member with the one it is given.
 */
import type { LegionMemberInfo } from '@/cache/new_world/LegionMemberInfo';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';
import { KitSprite } from '@/theme';
import { inShort } from '@/utils/inShort';

type OnSelect = (member: LegionMemberInfo) => void;

/** Row of a member; a lantern marks those online. */
export class LegionMemberItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _selected = ref(Node, 'selected');
  /** Seals of the posts, by `LEGION_MEMBER_TYPE`. */
  private _posts = [0, 1, 2].map((post) => ref(Node, `positionIcon/p${post}`));
  private _name = ref(Label, 'nameLb');
  private _level = ref(Label, 'lvLb');
  private _contribution = ref(Label, 'contributionLb');
  private _lantern = ref(Picture, 'onlineNode/lantern');
  private _online = ref(Node, 'onlineNode/onlineLb');
  private _offline = ref(Node, 'onlineNode/offlineLb');
  private _transferTag = ref(Node, 'transfer_tag');

  /**
   * Null until the first initData; a tap before that does nothing.
   */
  private _member: LegionMemberInfo | null = null;
  private _onSelect: OnSelect | null = null;

  initData(member: LegionMemberInfo, onSelect: OnSelect): void {
    this._member = member;
    this._onSelect = onSelect;
    // The index is the post number, so position 2 shows p2 and hides p0 and p1. Each seal is set
    // on or off, because the row may have shown another member before.
    for (const [post, sign] of this._posts.entries()) {
      sign.active = post === member.position;
    }
    const isOnline = member.online > 0;
    this._name.text = nameWithServer(member.serverName, member.name);
    this._level.text = member.level;
    this._contribution.text = inShort(member.contribute);
    this._lantern.path = `ui/scenes/legion/lantern/${isOnline ? 'lit' : 'out'}`;
    this._online.active = isOnline;
    this._offline.active = !isOnline;
    // LegionMemberView puts the transfer time into changeState of the chosen successor, so a
    // positive value marks that member.
    this._transferTag.active = member.changeState > 0;
  }

  /** Marks the row above the list that shows the player. */
  markOwn(): void {
    this._ground.part = 'ui/kit/listRowOwn';
  }

  markSelected(member: LegionMemberInfo | null): void {
    // Compares ids, not objects, as a reloaded list brings new records for the same members. Null
    // clears the mark, and a row without a member is never marked.
    this._selected.active = member !== null && this._member?.memberId === member.memberId;
  }

  onTap(): void {
    if (this._member) {
      this._onSelect?.(this._member);
    }
  }
}
