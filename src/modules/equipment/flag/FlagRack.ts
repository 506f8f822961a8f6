/*
 * Fills one row of the hall by asking the hall for the flag of each place, and finds the item of a
 * flag again when the selection moves.
 */
import { TableViewCell } from '@/core/common/TableViewCell';
import { refs } from '@/engine';
import { EquipmentFlagIconItem } from './EquipmentFlagIconItem';
import type { EquipmentFlagUI } from './EquipmentFlagUI';

/** A row of flags. The places behind the last one of the bag have no rack. */
export class FlagRack extends TableViewCell {
  _places = refs(EquipmentFlagIconItem);

  override init(index: number, hall: EquipmentFlagUI): void {
    this.reload(index, hall);
  }

  override reload(index: number, hall: EquipmentFlagUI): void {
    for (const [column, place] of this._places.entries()) {
      // Places run on from row to row: with three in a row, row 1 begins at place 3.
      const flag = hall.flagAt(index * this._places.length + column);
      // Null keeps an empty place in sight, undefined hides it.
      place.node.active = flag !== undefined;
      if (flag) {
        place.initItem(flag, flag === hall.chosen);
      } else {
        place.clearData();
      }
    }
  }

  find(dbId: number): EquipmentFlagIconItem | undefined {
    return this._places.find(({ itemData }) => itemData?.dbId === dbId);
  }
}
