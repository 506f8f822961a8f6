/*
 * Shows one entry of the workshop's list and announces when it is selected. Data comes in through
 * setData or initItem, and a selected entry goes on to onSelect, which marks the item and emits
 * the item itself. EquipmentWeaponUI listens, unmarks the former item and reads itemData and
 * generalName from the new one.
 */
import { EventCenter } from '@/cache/EventCenter';
import { SuperListItem } from '@/core/common/SuperListItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { EX_WEAPON_DRAWING_TYPE } from '@/core/enum/ExclusiveWeaponEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { DrawingEntry } from './DrawingShelf';

/** A drawing, or the pieces of one, in the list of the workshop. */
export class EquipmentWeaponIconItem extends SuperListItem {
  private _icon = ref(Sprite, 'spIcon');
  private _count = ref(Label, 'lbCount');
  private _selected = ref(Node, 'spSelected');
  private _nameLine = ref(Node, 'lbSp');
  private _name = ref(Label, 'lbSp/lbName');

  private _itemData: DrawingEntry | null = null;
  private _generalName = '';

  get itemData(): DrawingEntry | null {
    return this._itemData;
  }

  /** Whose weapon it is; empty for what serves any. */
  get generalName(): string {
    return this._generalName;
  }

  override setData([entry, isSelected]: readonly [DrawingEntry, boolean]): void {
    this.initItem(entry, isSelected);
  }

  initItem(entry: DrawingEntry, isSelected = false): void {
    const { exclusiveWeapon, exclusiveWeaponDrawing, general } = StaticData.instance;
    this._itemData = entry;
    // Pieces are listed under weaponId + 1, so their weaponId leads to the row of the whole
    // drawing; a whole drawing has only its type.
    const row = exclusiveWeaponDrawing.getItemById(entry.weaponId ?? entry.type);
    const isCommon = row?.type === EX_WEAPON_DRAWING_TYPE.COMMON;
    const weapon = exclusiveWeapon.dataMap.get(row?.ident ?? 0);
    this._generalName = isCommon
      ? ''
      : (general.getGeneralById(weapon?.generalId ?? 0)?.name ?? '');
    this._name.text = this._generalName;
    this._nameLine.active = !isCommon;
    this._count.text = entry.num;
    this._count.node.active = false;
    showAsyncImage(this._icon, picturePath(entry.icon));
    // Stays last, because the listener reads the entry and the general's name from this item.
    if (isSelected) {
      this.onSelect();
    }
  }

  onSelect(): void {
    // An item that is already marked emits nothing. To make it announce itself again, the mark
    // must be taken off first.
    if (!this._selected.active) {
      this.selectStatus(true);
      EventCenter.instance.emit(EventEnum.EQUIP_WEAPON_SELECTED, this);
    }
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  clearData(): void {
    this.selectStatus(false);
    this._itemData = null;
  }
}
