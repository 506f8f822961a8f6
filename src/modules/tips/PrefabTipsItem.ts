import { UIItem } from '@/core/common/UIItem';
import { ResManager } from '@/core/manager/ResManager';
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
  private _asset: Prefab | null = null;

  override init(path: string, obj: unknown): void {
    ResManager.instance.loadAsset(path, Prefab, null, (error, prefab) => {
      if (error) {
        return;
      }
      if (!this.isValid) {
        ResManager.instance.releaseAsset(prefab, Prefab);
        return;
      }
      this._asset = prefab;
      this._showInside(prefab.instantiate(), obj);
    });
  }

  override onDestroy(): void {
    ResManager.instance.releaseAsset(this._asset, Prefab);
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
