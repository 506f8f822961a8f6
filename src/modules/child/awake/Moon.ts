/*
 * Turns a progress value into a picture of the moon, a bar and a percentage. Both the phase and
 * the percentage are rounded down and capped.
 */
import { countTo } from '@/core/common/countTo';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Component, Label, Picture, ProgressBar, ref } from '@/engine';
import { FULL_MOON } from './stars';

/** Moon that grows with the progress of the awakening, which stands below it. */
export class Moon extends Component {
  private _moon = ref(Picture, 'moon');
  private _bar = ref(ProgressBar, 'progress/bar');
  private _label = ref(Label, 'progress/label');

  show(value: number): void {
    const whole = CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
    // Rounding down keeps 100% for real completion: with a maximum of 300, a value of 299 gives
    // 99, and 310 is capped at 100.
    const percent = Math.min(100, Math.floor((100 * value) / whole));
    this._moon.path = `ui/scenes/awakening/moon/${phaseOf(value)}`;
    this._bar.progress = percent / 100;
    countTo(this._label, percent, (part) => `${part}%`);
  }
}

const phaseOf = (value: number): number =>
  Math.min(FULL_MOON, Math.floor((FULL_MOON * value) / CommonConfig.CHILD_AWAKE_MAX_PROGRESS));
