/*
 * A number picker for purchases that shows the item, its icon and the total price. It reuses the
 * value, bounds and buttons of the base class and hooks into the description step, so the total
 * follows each change of the number. The caller fills in item, currency and tip through setters,
 * for example in viewFun.
 */
import { AdjustNumBase, type OnNumber, type OnPicker } from '@/core/common/AdjustNumBase';
import { Label, RichText, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StringUtil } from '@/utils/StringUtil';

/** Chooses how many of an item to buy, and says what they cost together. */
export class CommonAdjustItemNumView extends AdjustNumBase {
  override _tip = ref(RichText, 'bg/mid_parent/tips_parent/tip');

  private _title = ref(RichText, 'bg/title_parent/title');
  private _icon = ref(Sprite, 'bg/mid_parent/icon_parent/icon');
  private _num = ref(Label, 'bg/mid_parent/icon_parent/num');
  private _costIcon = ref(Sprite, 'bg/bottom_parent/cost/cost_icon');
  private _costValue = ref(Label, 'bg/bottom_parent/cost/cost_value');

  private _price = 0;

  override init(
    max: number,
    price: number,
    backFun?: OnNumber | null,
    viewFun?: OnPicker<this> | null,
  ): void {
    // Must be stored before _setUp, which already writes the total for the starting number.
    this._price = price;
    // No tip function is passed, so the base class leaves the tip alone and a text set through the
    // tip setter stays.
    this._setUp(max, backFun);
    viewFun?.(this);
  }

  /** Bought item, with its number for each purchase. */
  set item({ name, icon, num }: CostInfoData) {
    this._title.text = StringUtil.richOutLine(name);
    this._num.text = num > 1 ? num : '';
    showAsyncImage(this._icon, icon);
  }

  /** Icon of the currency; gold by default. */
  set costIcon(path: string) {
    showAsyncImage(this._costIcon, path);
  }

  set tip(text: string) {
    this._tip.text = text;
  }

  onAddClick(): void {
    this.onAdd();
  }

  onReduceClick(): void {
    this.onReduce();
  }

  onMaxClick(): void {
    this.onMax();
  }

  onConfirmClick(): void {
    this.confirm();
  }

  onCancelClick(): void {
    this.cancel();
  }

  protected override _describe(): void {
    super._describe();
    // With a price of 20, choosing 3 shows 60.
    this._costValue.text = this._value * this._price;
  }
}
