import { Component, Label, Node, ref } from '@/engine';

/** On the edge of a button: what its next use costs in gold. */
export class PriceMark extends Component {
  private _free = ref(Node, 'free');
  private _costNode = ref(Node, 'costNode');
  private _cost = ref(Label, 'costNode/label');

  show(price: number): void {
    this._free.active = price === 0;
    this._showCost(price);
  }

  /** Shows the price; 0 hides it. */
  showCost(price: number): void {
    this._free.active = false;
    this._showCost(price);
  }

  private _showCost(price: number): void {
    this._costNode.active = price > 0;
    this._cost.text = price;
  }
}
