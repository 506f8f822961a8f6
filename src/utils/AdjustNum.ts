/*
 * Opens one of three views for choosing a number, all through the shared UIManager. The calls
 * return nothing: the chosen number comes back through the confirm callback. Arguments are handed
 * on by position, so their order has to match what the opened view expects.
 */
import type { OnNumber, OnPicker, TipOfNumber } from '@/core/common/AdjustNumBase';
import type { AdjustNumNewView } from '@/core/common/AdjustNumNewView';
import type { AdjustNumView } from '@/core/common/AdjustNumView';
import type { CommonAdjustItemNumView } from '@/core/common/CommonAdjustItemNumView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Lets the player choose a number up to the given one. */
export class AdjustNum {
  static Show(
    max: number,
    onConfirm: OnNumber,
    tipOf?: TipOfNumber | null,
    onOpen?: OnPicker<AdjustNumView> | null,
  ): void {
    UIManager.instance.open(ViewModule.ADJUST_NUM_UI, max, onConfirm, tipOf, onOpen);
  }

  /** The tip may have colours. */
  static ShowNew(
    max: number,
    onConfirm: OnNumber,
    tipOf?: TipOfNumber | null,
    onOpen?: OnPicker<AdjustNumNewView> | null,
  ): void {
    // Takes the same arguments as the plain picker; only the view differs.
    UIManager.instance.open(ViewModule.ADJUST_NUM_UI1, max, onConfirm, tipOf, onOpen);
  }

  /** For goods with a price each. */
  static showAdjustView(
    max: number,
    price: number,
    onConfirm: OnNumber,
    onOpen?: OnPicker<CommonAdjustItemNumView> | null,
  ): void {
    // The price stands second here, before the callback, and no tip is passed.
    UIManager.instance.open(ViewModule.COMMON_ADJUST_ITEM_NUM_VIEW, max, price, onConfirm, onOpen);
  }
}
