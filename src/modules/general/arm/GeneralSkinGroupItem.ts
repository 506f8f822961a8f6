/*
 * Draws one group, the default look of a soldier followed by an entry for each of his skins, and
 * sets its own width to fit them. Entries are matched to skins by ident, and the set of worn skins
 * is passed on to each of them.
 */
import { VexaPath } from '@/config/VexaPath';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, prefabRef, ref, Sprite } from '@/engine';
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

  initItem(
    skins: ReadonlyMap<number, SoldierSkin>,
    soldierId: number,
    worn: ReadonlySet<number>,
  ): void {
    const soldier = StaticData.instance.soldier.getSoldierById(soldierId);
    this._nameLb.text = soldier?.name ?? '';
    // An unknown id empties the name but leaves the icon as it was.
    if (soldier) {
      const picture = VexaPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase();
      showAsyncImage(this._plainIcon, picture);
    }
    // One place is for the default look, and at least one more is reserved even without skins: 0
    // or 1 skin gives 212, 3 skins give 424.
    this.node.width = ITEM_WIDTH * (1 + Math.max(1, skins.size));
    const rows = [...skins.values()];
    const itemOf = keepRows(
      this._layoutItems,
      this._itemPrefab,
      GeneralSkinItem,
      rows,
      ({ ident }) => ident,
    );
    for (const skin of rows) {
      itemOf(skin).initItem(skin, worn);
    }
  }
}
