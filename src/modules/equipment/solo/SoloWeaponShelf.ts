/*
 * Spreads the room's flat list of weapons over table rows, each row working out its own part from
 * its index.
 */
import { TableViewCell } from '@/core/common/TableViewCell';
import { refs } from '@/engine';
import { EquipmentSoloWeaponItem } from './EquipmentSoloWeaponItem';
import type { EquipmentSoloWeaponUI } from './EquipmentSoloWeaponUI';

/** A row of weapons in the cupboard. */
export class SoloWeaponShelf extends TableViewCell {
  _items = refs(EquipmentSoloWeaponItem);

  override init(index: number, room: EquipmentSoloWeaponUI): void {
    this.reload(index, room);
  }

  override reload(index: number, room: EquipmentSoloWeaponUI): void {
    for (const [column, item] of this._items.entries()) {
      // With 4 places in a row, row 2, column 1 shows weapon 2 * 4 + 1 = 9. Beyond the end of the
      // list this is undefined.
      const weapon = room.weapons[index * this._items.length + column];
      item.node.active = weapon !== undefined;
      if (weapon) {
        item.initItem(weapon, weapon === room.chosen);
      } else {
        // The row may have shown a weapon here before, so the hidden place lets go of it.
        item.clearData();
      }
    }
  }
}
