import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';

/** Card of a kind of hunt; a tap starts it. */
export class HuntStart extends UIItem {
  private _free = ref(Node);
  private _paid = ref(Node);
  private _price = ref(Label, 'paid/price');
  private _gate = ref(Node);
  private _gateText = ref(Label, 'gate/label');

  /** @param gate Requirement that the player lacks; empty if he may hunt. */
  show(price: number, gate: string): void {
    this._free.active = price === 0;
    this._paid.active = price > 0;
    this._price.text = price;
    this._gate.active = gate !== '';
    this._gateText.text = gate;
  }
}
