import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { GeneralSkinItem, type SoldierSkin } from './GeneralSkinItem';

/** Groups stand side by side as long as they have few skins. */
const ITEM_WIDTH = 106;

/** Skins of one kind of soldiers, beside the default look. */
export class GeneralSkinGroupItem extends UIItem {
  _itemPrefab = prefabRef();

  private _nameLb = ref(Label, 'header/label');
  private _layoutItems = ref(Node, 'layoutItems');
  private _plainIcon = ref(Sprite, 'layoutItems/plain/icon');

  private _soldier: SoldierRow | null = null;
  private readonly _nodePool: Node[] = [];

  initItem(
    skins: ReadonlyMap<number, SoldierSkin>,
    soldierId: number,
    worn: ReadonlySet<number>,
  ): void {
    this._removeItems();
    this._soldier = StaticData.instance.soldier.getSoldierById(soldierId);
    this._nameLb.text = this._soldier?.name ?? '';
    if (this._soldier) {
      const picture = VexaPath.IMAGES_SOLDIER_ICON + this._soldier.file.toLowerCase();
      showAsyncImage(this._plainIcon, picture);
    }
    this.node.width = ITEM_WIDTH * (1 + Math.max(1, skins.size));
    for (const skin of skins.values()) {
      const node = this._nodePool.pop() ?? instantiate(this._itemPrefab);
      this._layoutItems.addChild(node);
      node.getComponent(GeneralSkinItem)?.initItem(skin, this._soldier, worn);
    }
  }

  clearData(): void {
    this._nameLb.text = '';
    this._removeItems();
  }

  override onDestroy(): void {
    for (const node of this._nodePool.splice(0)) {
      node.destroy();
    }
  }

  /** The first child shows the soldiers themselves, and stays. */
  private _removeItems(): void {
    for (const node of this._layoutItems.children.slice(1)) {
      node.getComponent(GeneralSkinItem)?.clearData();
      node.removeFromParent();
      this._nodePool.push(node);
    }
  }
}
