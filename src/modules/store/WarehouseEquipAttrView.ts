import { UIView } from '@/core/common/UIView';
import { Label, type Node, RichText, ref } from '@/engine';
import { INK } from '@/theme';
import type { ItemFact } from './itemFacts';

const HEIGHT = 35;
/** Distance from the value, or from a button, to the end of the line. */
const MARGIN = 12;
const WAY_MARGIN = 20;

/** A line about the item that is looked at; a value of several lines makes it as much higher. */
export class WarehouseEquipAttrView extends UIView {
  private _lbTitle = ref(Label, 'title');
  private _lbText = ref(RichText, 'value');

  show({ title, value, color = INK.cream }: ItemFact): void {
    this._lbTitle.text = title;
    this._lbText.text = value;
    this._lbText.node.color = color;
    this._lbText.node.x = this.node.width / 2 - MARGIN;
    this.node.height = HEIGHT * value.split('\n').length;
  }

  /** Puts a way to where the value can be changed behind it. */
  leadOn(way: Node): void {
    way.x = (this.node.width - way.width) / 2 - WAY_MARGIN;
    this._lbText.node.x = way.x - way.width / 2;
    this.node.addChild(way);
  }
}
