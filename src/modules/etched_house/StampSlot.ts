/*
 * Shows which stamp a piece of equipment carries in one slot, along with its value, selection mark
 * and arrow. The stamp is found by stamp_type, so that must be set before show is called. The
 * result is kept in stamp_data, which the explanation shown on holding the icon reads in turn.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { CommonTips } from '@/core/common/CommonTips';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import { stampOf, stampPicture } from '@/modules/general/equipment/stamps';
import type { StampRow } from '@/static_data/EtchedJson';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { explainWhileHeld } from './explainWhileHeld';
import { typeOf } from './stampNames';

const TIP_PLACE = { x: -20, y: -130 };

/** The place on a piece of equipment for stamps of one kind. */
export class StampSlot extends UIItem {
  /** 1 attack, 2 defence, 3 soldiers. */
  stamp_type = 0;
  stamp_data: Partial<StampRow> | undefined;

  private _icon = ref(Sprite, 'spIcon');
  private _attr = ref(Label, 'lbAttr');
  private _selected = ref(Node, 'spSelected');
  private _arrow = ref(Node, 'jt');

  private _tips: CommonTips | null = null;

  override onLoad(): void {
    super.onLoad();
    // The function reads the fields whenever it is called, so the explanation follows later calls
    // of show.
    this._tips = explainWhileHeld(this._icon.node, TIPS_PATH.ETCHED, TIP_PLACE, () => [
      typeOf(this.stamp_type),
      this.stamp_data?.ident,
    ]);
    // show may have run before the tips existed, in which case it could not set this, so it is
    // caught up on here.
    this._tips.shouldRun = this.stamp_data !== undefined;
  }

  onTap(handler: () => void): void {
    this._icon.node.on('touch-end', handler, this);
  }

  show(item: EquipmentData | null): void {
    const stamp = item ? stampOf(item, this.stamp_type) : undefined;
    this.stamp_data = stamp;
    // An empty slot, or no equipment at all, reads +0.
    this._attr.text = `+${withCommas(stamp?.value ?? 0)}`;
    // New content drops the selection; the arrow is left as it was.
    this.isSelected = false;
    if (stamp) {
      showAsyncImage(this._icon, stampPicture(stamp));
    } else {
      clearAsyncImage(this._icon);
    }
    if (this._tips) {
      this._tips.shouldRun = stamp !== undefined;
    }
  }

  set isSelected(isSelected: boolean) {
    this._selected.active = isSelected;
  }

  /** An arrow shows where the chosen stamp would go. */
  set isPointedAt(isPointedAt: boolean) {
    this._arrow.active = isPointedAt;
  }

  celebrate(): void {
    pop(this.node, '');
  }
}
