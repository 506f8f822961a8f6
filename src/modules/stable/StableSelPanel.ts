/*
 * Updates the row whenever it is enabled or refreshed, creating an item the first time a blood is
 * met and reusing it afterwards. Each item also gets this node, which it hides after a tap.
 */
import { Account } from '@/cache/account/Account';
import { Component, instantiate, Node, prefabRef, ref } from '@/engine';
import { StableSelItem } from './StableSelItem';

/** The row of horses below the stall, one of each blood line. */
export class StableSelPanel extends Component {
  _itemPfb = prefabRef();

  private _layout = ref(Node);
  /** Items by blood line. */
  private readonly _items = new Map<number, StableSelItem>();

  override onEnable(): void {
    this.refresh();
  }

  refresh(): void {
    for (const horse of Account.get().role.stable.getShowList()) {
      this._itemOf(horse.blood)?.updateInfo(horse, this.node);
    }
  }

  private _itemOf(blood: number): StableSelItem | null {
    const known = this._items.get(blood);
    if (known) {
      return known;
    }
    const node = instantiate(this._itemPfb);
    const item = node.getComponent(StableSelItem);
    // Without the component nothing is added or remembered, and the null makes refresh pass over
    // this horse.
    if (item) {
      this._layout.addChild(node);
      this._items.set(blood, item);
    }
    return item;
  }
}
