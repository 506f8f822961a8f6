/*
 * Shows one table row of bag items in a fixed set of cells. All cells are hidden before the
 * entries are filled in, so a reused row that is shorter, or missing, leaves no old item visible.
 */
import { TableViewCell } from '@/core/common/TableViewCell';
import { refs } from '@/engine';
import type { EquipEntry } from './EquipCell';
import { GeneralEquipItem2 } from './GeneralEquipItem2';

/** Four items of the bag side by side. */
export class GeneralEquipRowItem extends TableViewCell {
  _items = refs(GeneralEquipItem2);

  override onLoad(): void {
    super.onLoad();
    this._hideAll();
  }

  override init(index: number, rows: readonly EquipEntry[][]): void {
    this._hideAll();
    rows[index]?.forEach((entry, place) => {
      const item = this._items[place];
      item.node.active = true;
      item.setData(entry);
    });
  }

  private _hideAll(): void {
    for (const { node } of this._items) {
      node.active = false;
    }
  }
}
