import { UIItem } from '@/core/common/UIItem';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { type Drop, KnightTowerDropItem } from './KnightTowerDropItem';

/** Possible or won spoils of a boss. */
export class KnightTowerDropList extends UIItem {
  _itemPrefab = prefabRef();

  private _items = ref(Node, 'items');

  show(drops: readonly Drop[]): void {
    this._items.destroyChildren();
    for (const drop of drops) {
      const item = instantiate(this._itemPrefab);
      item.getComponent(KnightTowerDropItem)?.init(drop);
      this._items.addChild(item);
    }
  }
}
