/*
 * One entry in the list of soldiers to reinforce, with one node for its normal look and one for
 * its selected look. A tap and a call from the owning screen take the same path: selecting swaps
 * the nodes and emits an event that carries the entry itself.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';

/** Soldiers in the list of those that a general can reinforce. */
export class GeneralArmyIntensifyItem extends UIItem {
  private _normalNode = ref(Node, 'normal');
  private _selectNode = ref(Node, 'selected');
  private _nameLb1 = ref(Label, 'normal/lb');
  private _nameLb2 = ref(Label, 'selected/lb');

  private _itemData: SoldierRow | null = null;

  get itemId(): number {
    return this._itemData?.ident ?? 0;
  }

  initItem(item: SoldierRow): void {
    this._itemData = item;
    this._nameLb1.text = item.name;
    this._nameLb2.text = item.name;
  }

  /** Marks the chosen soldier, who says so. */
  selectStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
    this._normalNode.active = !isSelected;
    // Deselecting stays silent, because the screen deselects the former entry while it handles
    // this very event.
    if (isSelected) {
      EventCenter.instance.emit(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_EVENT, this);
    }
  }

  onTap(): void {
    this.selectStatus(true);
  }
}
