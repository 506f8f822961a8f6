/*
 * Shows one skin with separate marks for selected, worn and locked. Filling it sets the worn and
 * locked marks but leaves the selection alone. A tap selects it and emits an event with the entry
 * itself, upon which the screen unmarks the former one.
 */
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A skin, and whether the general's soldiers own it. */
export interface SoldierSkin extends SoldierRow {
  /**
   * Not in the static row: the screen adds it from the server's list of owned skins.
   */
  is_got: boolean;
}

/** A skin in the list of those that a kind of soldiers can wear. */
export class GeneralSkinItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _selected = ref(Node, 'selected');
  private _active = ref(Node, 'active');
  private _locked = ref(Node, 'locked');

  private _itemData: SoldierSkin | null = null;

  get itemData(): SoldierSkin | null {
    return this._itemData;
  }

  initItem(skin: SoldierSkin, worn: ReadonlySet<number>): void {
    this._itemData = skin;
    this._name.text = skin.name;
    showAsyncImage(this._icon, VexaPath.IMAGES_SOLDIER_ICON + skin.file.toLowerCase());
    this._locked.active = !skin.is_got;
    this.activeStatus(worn.has(skin.ident));
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  /**
   * Separate from initItem, so that putting on or taking off a skin changes this mark without
   * filling the entry again.
   */
  activeStatus(isWorn: boolean): void {
    this._active.active = isWorn;
  }

  onTap(): void {
    this.selectStatus(true);
    EventCenter.instance.emit(EventEnum.GENERAL_SELECT_ARMY_SKIN_ITEM_EVENT, this);
  }
}
