/*
 * Draws one weapon of the cupboard and, for a weapon that expires, a countdown renewed each
 * second. initItem clears the former weapon and its timer before it fills in the new one. Touches
 * are sent through the event centre with this item as payload, so that listeners take the weapon
 * from itemData.
 */
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** A weapon for single combat in the cupboard. It can be tapped, or dragged into a slot. */
export class EquipmentSoloWeaponItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'spIcon');
  private _selected = ref(Node, 'spSelected');
  private _level = ref(Label, 'level');
  private _expireIcon = ref(Node, 'expire_icon');
  private _bg = ref(Node, 'bg');
  private _time = ref(Label, 'time_lable');

  private _itemData: EquipmentData | null = null;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }

  override onLoad(): void {
    super.onLoad();
    const { node } = this._icon;
    const { EQUIP_SOLO_WEAPON_SELECTED_START } = EventEnum;
    // Sent even if the weapon is selected already, since a selected weapon can be dragged too.
    node.on('touch-start', () => this._tell(EQUIP_SOLO_WEAPON_SELECTED_START), this);
    node.on('touch-end', this._onTap, this);
  }

  initItem(item: EquipmentData, isSelected = false): void {
    // Has to come first: it stops the timer of the former weapon, and it would otherwise wipe what
    // is set below.
    this.clearData();
    this._itemData = item;
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    this._level.text = item.jsonLevel;
    if (item.expireTime > 0) {
      this._expireIcon.active = true;
      this._bg.active = true;
      // Called once directly, because the timer first fires after a second and the time would be
      // blank until then.
      this._countDown();
      this.schedule(() => this._countDown(), 1);
    }
    this.selectStatus(isSelected);
  }

  clearData(): void {
    this.unscheduleAll();
    this._itemData = null;
    this._expireIcon.active = false;
    this._bg.active = false;
    this._time.text = '';
    this.selectStatus(false);
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  private _onTap(): void {
    // A second tap on the selected weapon is ignored. The mark is set before the event goes out,
    // so listeners meet an item that is already selected.
    if (!this._selected.active) {
      this.selectStatus(true);
      this._tell(EventEnum.EQUIP_SOLO_WEAPON_SELECTED_END);
    }
  }

  private _tell(
    event: EventEnum.EQUIP_SOLO_WEAPON_SELECTED_START | EventEnum.EQUIP_SOLO_WEAPON_SELECTED_END,
  ): void {
    EventCenter.instance.emit(event, this);
  }

  private _countDown(): void {
    // An expireDate of 1000 at server time 940 leaves 60 seconds. Without a weapon the difference
    // is negative, which counts as over and stops the timer.
    const seconds = (this._itemData?.expireDate ?? 0) - KeepAlive.instance.serverUTCTime;
    const isOver = seconds <= 0;
    this._time.text = isOver ? '' : DateTimeUtil.downTime(seconds);
    if (isOver) {
      this._expireIcon.active = false;
      this.unscheduleAll();
    }
  }
}
