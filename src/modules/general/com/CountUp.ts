import { countTo } from '@/core/common/countTo';
import { Component, Label, ref, withCommas } from '@/engine';

/** The number "lbVal" counts to its next value, fast at first. */
export class CountUp extends Component {
  private _label = ref(Label, 'lbVal');
  private _value = 0;

  countTo(value: number): void {
    countTo(this._label, value, withCommas, this._value);
    this._value = value;
  }
}
