/*
 * Fills one line of an item's details: a value, optionally with its name, and the gap to another
 * item in colour with an arrow. Rows without the name or the comparison nodes still show the
 * value.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, optionalRef, ref, withCommas } from '@/engine';

const GAIN = 0x11cf6f;
const LOSS = 0xe73f5e;

/** A value of an item and, beside another item, how much better or worse it is. */
export class DetailRow extends UIItem {
  private _tag = optionalRef(Label, 'lblTag');
  private _value = ref(Label, 'lblVal1');
  private _difference = optionalRef(Label, 'lblVal2');
  private _up = optionalRef(Node, 'lblVal2/spUp');
  private _down = optionalRef(Node, 'lblVal2/spDown');

  show(value: string, difference = 0): void {
    this._value.text = value;
    if (this._difference && this._up && this._down) {
      // No difference leaves the text empty and both arrows hidden. Only a gain needs a sign
      // added: 1200 becomes "+1,200".
      const change = difference === 0 ? '' : withCommas(difference);
      this._difference.text = difference > 0 ? `+${change}` : change;
      this._difference.node.color = difference > 0 ? GAIN : LOSS;
      this._up.active = difference > 0;
      this._down.active = difference < 0;
    }
  }

  showEffect(tag: string, value: string): void {
    if (this._tag) {
      this._tag.text = tag;
    }
    this.show(value);
  }
}
