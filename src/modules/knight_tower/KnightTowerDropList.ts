/*
 * Rebuilds the row of reward cells on each call of show; the old cells go first, so an empty list
 * of drops leaves an empty row.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { type Drop, KnightTowerDropItem } from './KnightTowerDropItem';

/** Possible or won spoils of a boss. */
export class KnightTowerDropList extends UIItem {
  _itemPrefab = prefabRef();

  private _items = ref(Node, 'items');

  show(drops: readonly Drop[]): void {
    this._items.destroyChildren();
    for (const drop of drops) {
      addCopy(this._items, this._itemPrefab, KnightTowerDropItem).init(drop);
    }
  }
}
