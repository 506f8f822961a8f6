/*
 * Shows an arrow count against a limit, as text and as a bar, either at once or counted up over
 * some seconds. Both ways in store the target and reset the clock; update then moves the clock on
 * and redraws until the time is used up. The colours follow the count that is drawn, so they
 * change in the middle of counting, when the limit is passed.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ProgressBar, ref } from '@/engine';
import { INK } from '@/theme';
import { inShort } from '@/utils/inShort';

const PLAIN = 0xffffff;

/** Number of arrows on the boat, out of its limit. */
export class BoatLoad extends UIItem {
  private _value = ref(Label, 'value');
  private _bar = ref(ProgressBar, 'bar');
  private _face = ref(Node, 'bar/bar');

  private _arrows = 0;
  private _most = 1;
  private _seconds = 0;
  private _passed = 0;

  show(arrows: number, most: number): void {
    this.fill(arrows, most, 0);
  }

  /** Counts the arrows as they arrive. */
  fill(arrows: number, most: number, seconds: number): void {
    this._arrows = arrows;
    this._most = most;
    this._seconds = seconds;
    this._passed = 0;
    this._draw(seconds > 0 ? 0 : arrows);
  }

  override update(seconds: number): void {
    if (this._passed < this._seconds) {
      this._passed = Math.min(this._seconds, this._passed + seconds);
      // For 300 arrows in 2 seconds, 0.5 seconds draw 75. The clamp above makes the last step draw
      // exactly 300.
      this._draw(Math.round((this._arrows * this._passed) / this._seconds));
    }
  }

  private _draw(arrows: number): void {
    const isTooMuch = arrows > this._most;
    this._value.text = `${inShort(arrows)}/${inShort(this._most)}`;
    this._value.node.color = isTooMuch ? INK.loss : INK.gold;
    // The bar stops at full, while the text goes on above the limit.
    this._bar.progress = Math.min(1, arrows / this._most);
    this._face.color = isTooMuch ? INK.loss : PLAIN;
  }
}
