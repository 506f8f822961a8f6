import {
  type Component,
  type ComponentType,
  instantiate,
  type Node,
  type PrefabElement,
} from '@/engine';

interface Pooled extends Component {
  clearData(): void;
}

/** The items of a list that is filled anew with every record: their nodes are made once. */
export class ItemPool<Item extends Pooled> {
  private readonly _resting: Node[] = [];

  constructor(
    private readonly _prefab: PrefabElement,
    private readonly _type: ComponentType<Item>,
    private readonly _list: Node,
  ) {}

  get items(): Item[] {
    return this._list.getComponentsInChildren(this._type);
  }

  /** Replaces the items of the list by as many as there are rows. */
  fill<Row>(rows: readonly Row[], show: (item: Item, row: Row, index: number) => void): void {
    for (const item of this.items) {
      item.clearData();
      item.node.removeFromParent();
      this._resting.push(item.node);
    }
    for (const [index, row] of rows.entries()) {
      const node = this._resting.shift() ?? instantiate(this._prefab);
      this._list.addChild(node);
      const item = node.getComponent(this._type);
      if (item) {
        show(item, row, index);
      }
    }
  }

  destroy(): void {
    for (const node of this._resting) {
      node.destroy();
    }
  }
}
