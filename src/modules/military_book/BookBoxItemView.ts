/*
 * Shows one kind of fragment from a chest and hands a tap on it to the dialog that lists it.
 * updateData must come first, as it stores that dialog and the place in the list. A tap then moves
 * the mark here and writes the place into the dialog's chooseItem.
 */
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { Node, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { pictureOf } from './books';

interface BookBox {
  chooseItem: number;
}

/** Fragments of one book in a chest. */
export class BookBoxItemView extends UIView {
  private _sprite = ref(Sprite, 'icon');
  private _selected = ref(Node, 'selected');

  private _parent: BookBox | null = null;
  private _idx = -1;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this.onNodeClick, this);
  }

  updateData(_type: number, fragment: number, parent: BookBox, index: number): void {
    this._parent = parent;
    this._idx = index;
    showAsyncImage(this._sprite, pictureOf(fragment));
    const { material } = StaticData.instance;
    writeText(this.node, 'name', material.getMaterialNameById(fragment));
  }

  onNodeClick(): void {
    // The loop clears the mark of this item too, so checked has to come after it.
    for (const item of this.node.parent?.getComponentsInChildren(BookBoxItemView) ?? []) {
      item.unChecked();
    }
    this.checked();
    if (this._parent) {
      this._parent.chooseItem = this._idx;
    }
  }

  checked(): void {
    this.setSelected();
  }

  unChecked(): void {
    this.setSelected(false);
  }

  setSelected(state = true): void {
    this._selected.active = state;
  }
}
