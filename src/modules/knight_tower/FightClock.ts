import { UIItem } from '@/core/common/UIItem';
import { Label, ref, tween } from '@/engine';

/** Seconds from which on the clock warns. */
const LATE = 30;
const LATE_COLOR = 0xff6a4d;

/** The time that is left of a fight. */
export class FightClock extends UIItem {
  private _time = ref(Label, 'time');

  override onLoad(): void {
    super.onLoad();
    this._time.text = '';
  }

  show(seconds: number): void {
    const parts = [Math.floor(seconds / 60), seconds % 60];
    this._time.text = parts.map((part) => String(part).padStart(2, '0')).join(':');
    if (seconds < LATE) {
      const { node } = this._time;
      node.color = LATE_COLOR;
      tween(node).to(0.12, { scale: 1.15 }).to(0.2, { scale: 1 }).start();
    }
  }
}
