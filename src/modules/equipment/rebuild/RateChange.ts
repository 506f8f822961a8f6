import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

const GAIN = 0x00ff6c;
const LOSS = 0xff667c;

/** A rate, and what has been offered to add to it. */
export class RateChange extends UIItem {
  private _val = ref(Label, 'val');
  private _addVal = ref(Label, 'add_val');

  show(value: number, change: number): void {
    const isGain = change >= 0;
    this._val.text = `+${value}`;
    this._addVal.text = `+${value}(${isGain ? '+' : ''}${change})`;
    this._addVal.node.color = isGain ? GAIN : LOSS;
  }
}
