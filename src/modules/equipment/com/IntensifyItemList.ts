import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { TableView } from '@/core/common/TableView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref } from '@/engine';
import { PieceList } from './PieceList';

/** The equipment that can be worked on, what generals wear first. Its panels hear whichever piece the player chooses. */
export class IntensifyItemList extends PieceList {
  protected override readonly _list = ref(TableView, 'list');
  protected override readonly _hint = ref(Node, 'hint');

  override start(): void {
    super.start();
    this.on(EventEnum.EQ_INTENSIFY_UPDATE_INFO, this.redrawList);
  }

  choose(item: EquipmentData | null): void {
    this._chosen = item;
    this._equipmentId = item?.dbId ?? 0;
    this.redrawList();
    if (item) {
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_ITEM_SELECT, { itemData: item });
    }
  }

  protected override accepts({ expireTime }: EquipmentData): boolean {
    return expireTime <= 0;
  }

  protected override findPieces(): EquipmentData[] {
    return super.findPieces().sort(byWorth);
  }

  protected override select(item: EquipmentData | null): void {
    if (item !== this._chosen) {
      this.choose(item);
    }
  }
}

/**
 * Compares two items: worn ones come first, then the best; weapons before other kinds, and flags
 * last.
 */
function byWorth(one: EquipmentData, other: EquipmentData): number {
  return (
    Number(other.generalId > 0) - Number(one.generalId > 0) ||
    other.qualityType - one.qualityType ||
    one.type - other.type ||
    other.needLvl - one.needLvl ||
    other.level - one.level
  );
}
