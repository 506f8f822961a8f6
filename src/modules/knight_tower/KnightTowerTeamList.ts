import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import { KnightTowerTeamListItem } from './KnightTowerTeamListItem';

/** Teams against the selected boss. */
export class KnightTowerTeamList extends UIItem {
  _itemPrefab = prefabRef();

  private _content = ref(Node, 'view/content');

  private _teamAry: readonly NpcMutiBattleTeamInfo[] = [];

  override onEnable(): void {
    this.updateTeamList();
  }

  /** Teams come and go all the time: their rows are used again. */
  updateTeamList(): void {
    this._teamAry = Account.get().role.knightTower.getTeamInfoAry();
    const rows = this._content.children;
    for (const spare of rows.slice(this._teamAry.length)) {
      spare.destroy();
    }
    for (const [index, team] of this._teamAry.entries()) {
      const row = rows[index] ?? this._addRow();
      const item = row.getComponent(KnightTowerTeamListItem);
      if (item) {
        item.teamInfo = team;
      }
    }
  }

  private _addRow(): Node {
    const row = instantiate(this._itemPrefab);
    this._content.addChild(row);
    return row;
  }
}
