/*
 * Shows an item's picture and count, either from given data or from a row of the equipment table.
 * Values may be set before the cell has started: the setters then only store them, and start
 * passes them through the same setters again to draw them.
 */
import { VexaPath } from '@/config/VexaPath';
import { Label, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { UIItem } from './UIItem';

/** Anything with a picture. */
export interface ItemData {
  icon: string;
}

/** The picture of an item with its count. */
export class ItemCell extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _numLabl = ref(Label, 'num');

  private _itemData: ItemData | null = null;
  private _num = 0;
  private _isStart = false;

  get itemData(): ItemData | null {
    return this._itemData;
  }
  set itemData(data: ItemData | null) {
    this._itemData = data;
    if (!this._isStart) {
      return;
    }
    if (data?.icon) {
      showAsyncImage(this._icon, data.icon);
    } else {
      clearAsyncImage(this._icon);
    }
  }

  /** Shows a row of the equipment table. */
  set itemId(id: number) {
    const row = StaticData.instance.equipment.getItemById(id);
    // Works on a copy, so that the prefix does not get into the shared table row. Without a row
    // the picture is cleared.
    this.itemData = row && { ...row, icon: VexaPath.IMAGES_UI + row.icon };
  }

  get num(): number {
    return this._num;
  }
  /** A single one is not counted. */
  set num(num: number) {
    this._num = num;
    if (this._isStart) {
      this._numLabl.text = num;
      // Hidden for 0 and 1, shown from 2 on.
      this._numLabl.node.active = num > 1;
    }
  }

  override onLoad(): void {
    super.onLoad();
    this._numLabl.node.active = false;
  }

  override start(): void {
    this._isStart = true;
    // Not idle assignments: they run the setters, which draw now that _isStart is set.
    this.itemData = this._itemData;
    this.num = this._num;
  }
}
