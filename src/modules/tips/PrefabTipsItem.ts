import { UIItem } from '@/core/common/UIItem';
import { loadFor } from '@/core/manager/loadFor';
import { Node, Prefab, ref } from '@/engine';

/** Around the prefab, on both sides together. */
const MARGIN = 40;

/** An item that shows whatever object it is given. */
interface ObjectItem extends UIItem {
  obj: unknown;
}

/** A tip whose contents are another prefab. */
export class PrefabTipsItem extends UIItem {
  private _bg = ref(Node, 'bg');

  override init(path: string, obj: unknown): void {
    loadFor(this, path, Prefab, (prefab) => this._showInside(prefab.instantiate(), obj));
  }

  private _showInside(content: Node, obj: unknown): void {
    const item = content.getComponent<ObjectItem>('UIItem');
    if (item) {
      item.obj = obj;
    }
    this._bg.addChild(content);
    this.node.setSize(content.width + MARGIN, content.height + MARGIN);
  }
}
