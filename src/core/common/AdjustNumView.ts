/*
 * A number picker with a plain Label as its tip; init also names the two buttons.
 */
import { Button, Label, ref } from '@/engine';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { AdjustNumBase, type OnNumber, type OnPicker, type TipOfNumber } from './AdjustNumBase';

/** Chooses a number. */
export class AdjustNumView extends AdjustNumBase {
  override _tip = ref(Label, 'bg/tip');

  private _confirmBtn = ref(Button, 'bg/confirm');
  private _cancelBtn = ref(Button, 'bg/cancel');

  override init(
    max: number,
    backFun?: OnNumber | null,
    tipFun?: TipOfNumber | null,
    viewFun?: OnPicker<this> | null,
  ): void {
    CCUtil.btnName(this._confirmBtn, getText('rich.label.ok'));
    CCUtil.btnName(this._cancelBtn, getText('rich.label.cancel'));
    this._setUp(max, backFun, tipFun);
    // Comes after _setUp because the min setter cuts its value to the current maximum: with that
    // still 0, a minimum of 1 would become 0.
    viewFun?.(this);
  }
}
