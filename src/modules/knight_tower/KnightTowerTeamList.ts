import { Account } from '@/cache/account/Account';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { Node, prefabRef, ref } from '@/engine';
import { KnightTowerTeamListItem } from './KnightTowerTeamListItem';

/** Teams against the selected boss. */
export class KnightTowerTeamList extends UIItem {
  _itemPrefab = prefabRef();

  private _content = ref(Node, 'view/content');

  override onEnable(): void {
    this.updateTeamList();
  }

  /** Teams come and go all the time: each keeps its row under the player's finger. */
  updateTeamList(): void {
    const teams = Account.get().role.knightTower.getTeamInfoAry();
    const rowOf = keepRows(
      this._content,
      this._itemPrefab,
      KnightTowerTeamListItem,
      teams,
      ({ create_id }) => create_id,
    );
    for (const team of teams) {
      rowOf(team).teamInfo = team;
    }
  }
}
