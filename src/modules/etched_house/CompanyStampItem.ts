/*
 * Shows a stamp with its grade, picture, name and count, and turns taps on it into events. Each
 * tap selects it and announces that under the module type, so only panels listening for that type
 * hear it. A second quick tap in the inlay panel sends another event, on which the chosen stamp is
 * branded.
 */
import type { StampRecord } from '@/cache/EtchedHouse';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { clock, Label, Node, ref, Sprite } from '@/engine';
import { stampPicture } from '@/modules/general/equipment/stamps';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { gradeOf, slotOf, sortName } from './stampNames';

/** Number of equal stamps in a list. A selection is announced to the panels of its module type. */
export class CompanyStampItem extends UIItem {
  stamp_data: StampRecord | null = null;
  /** Number in the list, from 1. */
  stamp_index = 0;

  private _quality = ref(KitSprite, 'spQuality');
  private _icon = ref(Sprite, 'spIcon');
  private _count = ref(Label, 'lbCount');
  private _name = ref(Label, 'nameBg/lbName');
  private _selected = ref(Node, 'spSelected');

  /**
   * An owner other than the warehouse has to set its own type, or selections go to the wrong
   * panel.
   */
  private _moduleType = HEAD_MODULE_TYPE.COMPANY_WAREHOUSE_PANEL;
  /**
   * Infinitely long ago, so that the first tap can't pass for the second of a pair.
   */
  private _clickTime = Number.NEGATIVE_INFINITY;

  override onLoad(): void {
    super.onLoad();
    this._icon.node.on('touch-end', this._onTap, this);
  }

  setModuleType(moduleType: HEAD_MODULE_TYPE): void {
    this._moduleType = moduleType;
  }

  initItem(record: StampRecord, index: number): void {
    const { type, num, stamp_json } = record;
    this.stamp_data = record;
    this.stamp_index = index;
    this._quality.part = `ui/kit/cells/${gradeOf(stamp_json)}`;
    showAsyncImage(this._icon, stampPicture(stamp_json));
    this._name.text = stamp_json.level + sortName(slotOf(type), stamp_json);
    this.updateCount(num);
  }

  clearData(): void {
    this.stamp_data = null;
    // Otherwise a tap on the former stamp could pair with the first one on the next.
    this._clickTime = Number.NEGATIVE_INFINITY;
    clearAsyncImage(this._icon);
    this.selectStatus(false);
  }

  /** Chooses it as a tap does, or leaves it as one of many. */
  selectItem(isSelected: boolean): void {
    this.selectStatus(isSelected);
    if (isSelected) {
      const chosen = { select_node: this };
      EventCenter.instance.emit(
        EventEnum.COMPANY_WAREHOUSE_STAMP_SELECT_END,
        chosen,
        this._moduleType,
      );
    }
  }

  /**
   * Changes the mark without an event, so a panel can unmark an item without being called back.
   */
  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  updateCount(count: number): void {
    this._count.text = count;
  }

  /** Two quick taps brand a stamp, where there is an item for it. */
  private _onTap(): void {
    // Comes before the double-tap event, whose listener brands the stamp that this selection has
    // made the chosen one.
    this.selectItem(true);
    const isSecond = clock.now - this._clickTime <= CommonConfig.DOUBLE_CLICK_TIME;
    this._clickTime = isSecond ? 0 : clock.now;
    if (isSecond && this._moduleType === HEAD_MODULE_TYPE.COMPANY_INLAY_PANEL) {
      EventCenter.instance.emit(EventEnum.COMPANY_DOUBLE_UNBATTLE);
    }
  }
}
