import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

const GAIN = 0x00dc00;
const LOSS = 0xdc0000;

/** A rate of an item, and how far it is about to move. */
export class RateStep extends UIItem {
  private _attr = ref(Label, 'attr');
  private _addText = ref(Label, 'addText');
  private _value = ref(Label, 'value');

  private _rate = 0;
  private _change = 0;

  get rate(): number {
    return this._rate;
  }
  set rate(rate: number) {
    this._rate = rate;
    this._attr.text = rate;
  }

  /** Always a whole number. */
  get change(): number {
    return this._change;
  }
  set change(change: number) {
    const color = change < 0 ? LOSS : GAIN;
    this._change = change;
    this._addText.text = change < 0 ? '-' : '+';
    this._addText.node.color = color;
    this._value.text = Math.abs(change);
    this._value.node.color = color;
  }
}
