import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';

interface IntensifyRow {
  id: number;
  item: SoldierRow;
  selected: boolean;
}

/** Soldiers in the list of those that a general can reinforce. */
export class GeneralArmyIntensifyItem extends UIItem {
  private _normalNode = ref(Node, 'normal');
  private _selectNode = ref(Node, 'selected');
  private _nameLb1 = ref(Label, 'normal/lb');
  private _nameLb2 = ref(Label, 'selected/lb');

  private _itemId = 0;
  private _itemData: SoldierRow | null = null;

  get itemId(): number {
    return this._itemId;
  }

  get itemData(): SoldierRow | null {
    return this._itemData;
  }

  initItem({ id, item, selected }: IntensifyRow): void {
    this._itemId = id;
    this._itemData = item;
    this._nameLb1.text = item.name;
    this._nameLb2.text = item.name;
    this.selectStatus(selected);
  }

  /** Marks the chosen soldier, who says so. */
  selectStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
    this._normalNode.active = !isSelected;
    if (isSelected) {
      EventCenter.instance.emit(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_EVENT, this);
    }
  }

  clearData(): void {
    this._itemId = 0;
    this._itemData = null;
    this._nameLb1.text = '';
    this._nameLb2.text = '';
    this._selectNode.active = false;
    this._normalNode.active = true;
  }

  onTap(): void {
    this.selectStatus(true);
  }
}
