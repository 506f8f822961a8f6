/*
 * Shows one weapon and reports its selection through a global event. An item can be filled again
 * with another weapon, because initItem replaces its data and clears its mark. A selection, by
 * click or by initItem, marks the item and then emits it; taking the mark off the previous item is
 * left to the listener.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A weapon that a purple child can bear. */
export class ChildPurpleWeaponItem extends UIItem {
  private _selectNode = ref(Node, 'selectNode');
  private _sp = ref(Sprite, 'sp');
  private _name = ref(Label, 'name');

  private _weaponId = 0;
  private _weaponJson: ExclusiveWeaponData | null = null;

  get weaponId(): number {
    return this._weaponId;
  }

  get weaponJson(): ExclusiveWeaponData | null {
    return this._weaponJson;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._selectedEvent, this);
  }

  initItem(weaponId: number, isSelected: boolean): void {
    this._weaponId = weaponId;
    // For an unknown id the data is null: the name stays empty and a click for details does
    // nothing, but weaponId still returns the given id.
    this._weaponJson = StaticData.instance.exclusiveWeapon.getWeaponById(weaponId) ?? null;
    this._name.text = this._weaponJson?.name ?? '';
    showAsyncImage(this._sp, picturePath(this._weaponJson?.icon));
    this.setSelectNodeStatus(false);
    // Selecting emits this item at once, so it must come last, when the id and data that a
    // listener reads are already in place.
    if (isSelected) {
      this._selectedEvent();
    }
  }

  setSelectNodeStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
  }

  private _selectedEvent(): void {
    this.setSelectNodeStatus(true);
    EventCenter.instance.emit(EventEnum.CHILD_PURPLE_WEAPON_SELECT_EVENT, this);
  }

  _weaponInfoClickEvent(): void {
    if (this._weaponJson) {
      UIManager.instance.open(ViewModule.CHILD_PURPLE_WEAPON_INFO_VIEW, this._weaponJson);
    }
  }
}
