/*
 * Draws one tab button, whose text, selected look and red point are set from outside. The red
 * point has no field of its own: its getter reads the node's `active` flag, so the value and the
 * picture cannot drift apart.
 */
import { Component, Label, Node, ref } from '@/engine';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';

const SELECTED_COLOR = 0xffffcc;
const NORMAL_COLOR = 0x78a3a1;

/** A tab of the module window, which stands for one menu item at a time. */
export class CommonMenuBtn extends Component {
  _normalSpriteFrame: KitPath = 'ui/kit/tabs/top';
  _pressSpriteFrame: KitPath = 'ui/kit/tabs/topSelected';

  /**
   * Not read here; it is for the owner of the button.
   */
  menuId = 0;

  private _face = ref(KitSprite, '');
  private _label = ref(Label);
  private _redPoint = ref(Node, 'red_point');

  set text(text: string) {
    this._label.text = text;
  }

  set isSelected(isSelected: boolean) {
    this._face.part = isSelected ? this._pressSpriteFrame : this._normalSpriteFrame;
    this._label.node.color = isSelected ? SELECTED_COLOR : NORMAL_COLOR;
  }

  get hasRedPoint(): boolean {
    return this._redPoint.active;
  }
  set hasRedPoint(value: boolean) {
    this._redPoint.active = value;
  }
}
