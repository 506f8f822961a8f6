/*
 * Fills the list on load with copies of one sample row, each with its own text.
 */
import { View } from '@/core/common/View';
import { cloneNode, Label, Node, ref, ScrollView } from '@/engine';
import { getText } from '@/utils/getText';

const ROWS = 6;
const FIRST_TEXT = 10;

/** The rules of inheritance. */
export class InheritNoticeView extends View {
  private _scroll = ref(ScrollView, 'ui_a_bg1/scroll');
  private _item = ref(Node, 'item');

  override onLoad(): void {
    super.onLoad();
    // Rows 0 to 5 read inherit.text10 to inherit.text15.
    for (let row = 0; row < ROWS; row++) {
      const node = cloneNode(this._item);
      // Switched on explicitly, so the sample itself may stay inactive.
      node.active = true;
      this._scroll.content?.addChild(node);
      const label = node.getComponentInChildren(Label);
      if (label) {
        label.text = getText(`inherit.text${FIRST_TEXT + row}`);
      }
    }
  }

  onCloseClick(): void {
    this.disposeSelf();
  }
}
