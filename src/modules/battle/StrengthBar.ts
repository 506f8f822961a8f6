/*
 * Shows how many soldiers a side has left, as a number and as a share of its full strength,
 * rewritten when the sum changes.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ProgressBar, ref } from '@/engine';
import type { Troops } from './Troops';

/** Bar for a side's remaining soldiers. */
export class StrengthBar extends UIItem {
  troops: Troops | null = null;

  private _bar = ref(ProgressBar, 'gauge');
  private _count = ref(Label, 'count');
  /**
   * No count is -1, so a first count of 0 is written too.
   */
  private _shown = -1;

  override update(): void {
    const soldiers = this.troops?.soldiers ?? 0;
    if (this.troops && soldiers !== this._shown) {
      this._shown = soldiers;
      this._count.text = soldiers;
      this._bar.progress = soldiers / this.troops.fullStrength;
    }
  }
}
