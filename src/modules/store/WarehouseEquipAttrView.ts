import { UIView } from '@/core/common/UIView';
import { Label, RichText, ref } from '@/engine';
import { INK } from '@/theme';
import type { ItemFact } from './itemFacts';

const HEIGHT = 35;

/** A line about the item that is looked at; a value of several lines makes it as much higher. */
export class WarehouseEquipAttrView extends UIView {
  private _lbTitle = ref(Label, 'title');
  private _lbText = ref(RichText, 'value');

  show({ title, value, color = INK.cream }: ItemFact): void {
    this._lbTitle.text = title;
    this._lbText.text = value;
    this._lbText.node.color = color;
    this.node.height = HEIGHT * value.split('\n').length;
  }
}
