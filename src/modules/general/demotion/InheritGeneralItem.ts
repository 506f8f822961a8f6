/*
 * Shows one general as a tile and keeps his id and selection mark. init only stores the id and
 * onLoad draws from it, so init has to run before the node is loaded.
 */
import { UIItem } from '@/core/common/UIItem';
import { Node, ref } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { PersonTileItem } from '../com/PersonTile';

/** General to choose for an inheritance. */
export class InheritGeneralItem extends UIItem {
  private _tile = ref(PersonTileItem, '');
  private _selected = ref(Node, 'selected');

  private _id = 0;

  get generalId(): number {
    return this._id;
  }

  set isSelected(value: boolean) {
    this._selected.active = value;
  }

  override init(id: number): void {
    this._id = id;
  }

  override onLoad(): void {
    super.onLoad();
    // An id without a row leaves the tile untouched.
    const row = StaticData.instance.general.getItemById(this._id);
    if (row) {
      this._tile.show(picturePath(row.icon), row.name, row.qualityType);
    }
  }
}
