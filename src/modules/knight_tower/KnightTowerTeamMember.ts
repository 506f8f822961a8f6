/*
 * Lists the members of the player's own team and remembers which one was clicked. Rows are reused
 * by position: updateMember() fits their number to the data, finds the chosen member again and
 * refills them. The selected row is known by its index, but the person by name and server, since
 * an index may shift when the list changes.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolKnightTower';
import type { KitPath } from '@/theme/kit';
import { KnightTowerMemberItem } from './KnightTowerMemberItem';

/** The knights of the player's own team; its leader chooses one of them. */
export class KnightTowerTeamMember extends UIItem {
  _itemPrefab = prefabRef();
  /** Grounds of names: the usual one, and that of the selected member. */
  _itemBgAry: readonly KitPath[] = [];

  private _content = ref(Node, 'view/content');

  private _curClickIndex = -1;
  /** Stays chosen when others come or go. */
  private _chosen: NpcMutiBattlePlayerInfo | null = null;

  get curSelectMember(): NpcMutiBattlePlayerInfo | null {
    return this._members[this._curClickIndex] ?? null;
  }

  override onEnable(): void {
    this.updateMember();
  }

  override onDisable(): void {
    this._curClickIndex = -1;
    this._chosen = null;
  }

  updateMember(): void {
    const members = this._members;
    const rows = this._content.children;
    for (const spare of rows.slice(members.length)) {
      spare.destroy();
    }
    // The index is looked up anew: a member chosen at 2 is found at 1 once the one at 0 leaves.
    // Without a choice, or when the chosen member has left, it becomes -1 and curSelectMember
    // yields null.
    this._curClickIndex = members.findIndex(
      ({ name, server_id }) => name === this._chosen?.name && server_id === this._chosen.server_id,
    );
    for (const [index, member] of members.entries()) {
      const row = rows[index] ?? this._addRow(index);
      row.getComponent(KnightTowerMemberItem)?.show(member);
    }
    this._showChosen();
  }

  private get _members(): readonly NpcMutiBattlePlayerInfo[] {
    return Account.get().role.knightTower.selfTeamMemberInfo?.player_data_ary ?? [];
  }

  private _addRow(index: number): Node {
    const row = instantiate(this._itemPrefab);
    // The index can be bound for good, because rows are added and removed only at the end.
    row.on('click', () => this._onClick(index));
    this._content.addChild(row);
    return row;
  }

  private _onClick(index: number): void {
    this._curClickIndex = index;
    this._chosen = this.curSelectMember;
    this._showChosen();
  }

  private _showChosen(): void {
    for (const [index, row] of this._content.children.entries()) {
      const item = row.getComponent(KnightTowerMemberItem);
      if (item) {
        item.ground = this._itemBgAry[index === this._curClickIndex ? 1 : 0];
      }
    }
  }
}
