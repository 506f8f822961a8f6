/*
 * Shows one slot and reports touches on it. The weapon is looked up by id in the lord's bag of
 * solo weapons, so the slot holds only a reference for display and changes nothing in the model.
 * Touch-start and touch-end go out through the event centre with the slot itself as payload, and
 * listeners read itemData from it. The last three methods serve dragging: hit test, highlight and
 * fading.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, type Point, ref, Sprite } from '@/engine';
import type { DropPlace } from '@/modules/formation/Dragging';
import { largePicture } from '@/static_data/picturePath';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

/** Half the edge of the picture that is carried. */
const REACH = 50;
const FADED = 90;

/** A slot for one of the lord's own weapons: worn, or about to become a part of a better one. */
export class EquipmentComposeItem extends UIItem implements DropPlace {
  private _sp = ref(Sprite, 'sp');
  private _empty = ref(Node, 'empty');
  private _selected = ref(Node, 'spSelected');
  private _offered = ref(Node, 'offered');

  private _itemData: EquipmentData | null = null;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }

  /** The slot's number ends the name of its node. */
  get itemIndex(): number {
    // A node named node2 gives 2, which serves as the index into the lord's list of worn or
    // inserted ids.
    return Number(this.node.name.replace('node', ''));
  }

  get picturePath(): string {
    return this._itemData ? largePicture(this._itemData.icon) : '';
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this._onTouchStart, this);
    this.node.on('touch-end', this.headClickEvent, this);
  }

  updateItem(dbId: number): void {
    // An id that is not in the bag, such as the 0 from clearData, leaves the slot empty. The
    // selection mark is not touched here.
    this._itemData = Account.get().role.equipment.soloWeaponsBagList.get(dbId) ?? null;
    this._empty.active = this._itemData === null;
    clearAsyncImage(this._sp);
    showAsyncImage(this._sp, this.picturePath);
  }

  clearData(): void {
    this.updateItem(0);
    this.selectStatus(false);
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  /**
   * Marks only this slot; SoloSlots hears the event and unmarks the one selected before. It also
   * calls this method itself to select a slot that has just been filled.
   */
  headClickEvent(): void {
    this.selectStatus(true);
    EventCenter.instance.emit(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_END, this);
  }

  private _onTouchStart(): void {
    EventCenter.instance.emit(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_START, this);
  }

  // Weapons that are dragged

  isUnder({ x, y }: Point): boolean {
    const here = this.node.toWorld();
    // Both distances must be below 50: a point 49 to the side is a hit, one exactly 50 away is
    // not.
    return Math.abs(x - here.x) < REACH && Math.abs(y - here.y) < REACH;
  }

  offer(state: 'nothing' | 'place' | 'here'): void {
    this._offered.active = state !== 'nothing';
    this._offered.scale = state === 'here' ? 1.15 : 1;
  }

  fade(isFaded: boolean): void {
    this._sp.node.opacity = isFaded ? FADED : 255;
  }
}
