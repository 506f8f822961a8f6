/*
 * Shows a child as a tappable head with a quality frame, a coloured name and a selection mark. The
 * owner passes the child and a callback to `initData`, which fills the pictures and the name but
 * leaves the mark alone. A tap flips the mark and then hands the child to the callback, so the
 * owner can settle the final state through `doSel`.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { nameOf, portraitOf, rankOf } from './kidLook';

/** The head of one of the player's children in a list. */
export class ChildHeadItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _quality = ref(KitSprite, 'quality');
  private _name = ref(Label, 'name');
  private _selIcon = ref(Node, 'selIcon');

  private _isSelected = false;
  private _data: ChildData | null = null;
  private _onTap: (child: ChildData) => void = () => {};

  get childData(): ChildData | null {
    return this._data;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._tap, this);
  }

  initData(child: ChildData, onTap: (child: ChildData) => void): void {
    this._data = child;
    this._onTap = onTap;
    this._quality.part = `ui/kit/cells/${rankOf(child)}`;
    showAsyncImage(this._icon, portraitOf(child));
    this.changeName();
  }

  doSel(isSelected: boolean): void {
    this._isSelected = isSelected;
    this._selIcon.active = isSelected;
  }

  /**
   * Reads the name and the rank again from the stored child, so a rename needs only this call.
   * Before `initData` it does nothing.
   */
  changeName(): void {
    if (this._data) {
      this._name.text = nameOf(this._data);
      this._name.node.color = QUALITY_INK[rankOf(this._data)];
    }
  }

  protected _tap(): void {
    // The flip must come before the callback. In `ChildListPanel`, a tap on the chosen head turns
    // its mark off here, and the callback turns it on again.
    this.doSel(!this._isSelected);
    if (this._data) {
      this._onTap(this._data);
    }
  }
}
