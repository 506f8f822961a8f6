import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { IntensifyItemList } from '../com/IntensifyItemList';

/** The equipment whose rates can be changed: all but battle flags. */
export class RebuildItemList extends IntensifyItemList {
  protected override accepts(item: EquipmentData): boolean {
    return super.accepts(item) && item.type <= ITEM_TYPE.ITEM_JEWELRY;
  }
}
