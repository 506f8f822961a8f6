import { countTo } from '@/core/common/countTo';
import { Component, Label, ref, stopTweens, tween } from '@/engine';

const HIGH = 1.25;
const HOP = 0.1;

/** Plate with the value of an affair, at its place in the town. */
export class AffairPlate extends Component {
  private _value = ref(Label, 'value');

  private _shown: number | null = null;

  /** Shows the value; a gain is animated. */
  show(value: number): void {
    const { node } = this;
    if (this._shown !== null && value > this._shown) {
      stopTweens(node);
      node.scale = 1;
      tween(node).to(HOP, { scale: HIGH }).to(HOP, { scale: 1 }).start();
    }
    this._shown = value;
    countTo(this._value, value);
  }
}
