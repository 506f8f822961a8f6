/*
 * Shows one flag with its level, effect, mark for new ones and countdown, or an empty place. An
 * item is filled again and again with other flags, so `initItem` first passes through `clearData`,
 * which stops the old countdown and wipes the texts. Taps are not judged here but sent on as an
 * event with the item itself.
 */
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { hangs, showFlag } from './flagPicture';

/** Height of flags without a staff behind the rail. */
const OVER_RAIL = 20;

/** A place in the racks of the flag hall, with or without a flag. */
export class EquipmentFlagIconItem extends UIItem {
  private _flag = ref(Node, 'flag');
  private _icon = ref(Sprite, 'flag/icon');
  private _selected = ref(Node, 'selected');
  private _level = ref(Label, 'level');
  private _effect = ref(Label, 'effect');
  private _new = ref(Node, 'new');
  private _time = ref(Label, 'time');

  private _itemData: EquipmentData | null = null;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }

  initItem(flag: EquipmentData, isSelected = false): void {
    this.clearData();
    this._itemData = flag;
    this._flag.active = true;
    showFlag(this._icon, flag);
    this._icon.node.y = hangs(flag) ? OVER_RAIL : 0;
    this._level.text = `+${flag.level}`;
    // Rounds down, so 450.9 is shown as 450.
    this._effect.text = `${flag.effectName}+${withCommas(Math.floor(flag.effectCurVal))}`;
    this.selectStatus(isSelected);
    this.showNew();
    // Flags that stay have an expiry of 0 or less and get no timer. For the others the time is
    // written at once and then each second.
    if (flag.expireTime > 0) {
      this._countDown();
      this.schedule(() => this._countDown(), 1);
    }
  }

  clearData(): void {
    // Otherwise the timer of the former flag would go on writing into the label of a place that
    // has been emptied or given to another flag.
    this.unscheduleAll();
    this._itemData = null;
    this._flag.active = false;
    this._new.active = false;
    for (const label of [this._level, this._effect, this._time]) {
      label.text = '';
    }
    this.selectStatus(false);
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  showNew(): void {
    this._new.active = Boolean(this._itemData?.isNew);
  }

  onTap(): void {
    // The hall needs the item, not just the flag, to move the selection mark without redrawing the
    // list.
    EventCenter.instance.emit(EventEnum.EQUIP_FLAG_SELECTED, this);
  }

  /** Shows how long a flag without room still waits. */
  private _countDown(): void {
    const { expireDate = 0 } = this._itemData ?? {};
    this._time.text = DateTimeUtil.downTime(expireDate - KeepAlive.instance.serverUTCTime);
  }
}
