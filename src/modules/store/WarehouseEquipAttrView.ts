import { UIView } from '@/core/common/UIView';
import { Label, RichText, ref } from '@/engine';

/** A line about the item that is looked at. */
export class WarehouseEquipAttrView extends UIView {
  private _lbTitle = ref(Label, 'title');
  private _lbText = ref(RichText, 'value');

  set title(title: string) {
    this._lbTitle.text = title;
  }

  set text(text: string) {
    this._lbText.text = text;
  }

  set color(color: number) {
    this._lbText.node.color = color;
  }
}
