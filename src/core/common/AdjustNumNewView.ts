/*
 * A number picker whose tip is a RichText; init sets up the shared state of the base class before
 * the caller may adjust the picker.
 */
import { RichText, ref } from '@/engine';
import { AdjustNumBase, type OnNumber, type OnPicker, type TipOfNumber } from './AdjustNumBase';

/** Chooses a number; its tip may have colours. */
export class AdjustNumNewView extends AdjustNumBase {
  override _tip = ref(RichText, 'bg/tips_parent/tip');

  override init(
    max: number,
    backFun?: OnNumber | null,
    tipFun?: TipOfNumber | null,
    viewFun?: OnPicker<this> | null,
  ): void {
    this._setUp(max, backFun, tipFun);
    viewFun?.(this);
  }
}
