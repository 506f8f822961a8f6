import { Component, Label, ref } from '@/engine';

const SECONDS = 0.6;

/** The number "lbVal" counts to its next value, fast at first. */
export class CountUp extends Component {
  private _label = ref(Label, 'lbVal');
  private _from = 0;
  private _to = 0;
  private _time = SECONDS;

  countTo(value: number): void {
    this._from = this._to;
    this._to = value;
    this._time = 0;
  }

  override update(seconds: number): void {
    if (this._time < SECONDS) {
      this._time += seconds;
      const left = Math.max(0, 1 - this._time / SECONDS) ** 4;
      const value = Math.round(this._to + (this._from - this._to) * left);
      this._label.text = value.toLocaleString('en-US');
    }
  }
}
