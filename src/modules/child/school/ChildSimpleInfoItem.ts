/*
 * Fills a small card with a child's name, portrait, traits and learning bar; updateInfo stores the
 * child, and refresh draws the same object again after it has changed.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { nameOf, portraitOf } from '../kidLook';
import { LearntBar } from '../LearntBar';

/** A child on a small card. */
export class ChildSimpleInfoItem extends UIItem {
  private _head = ref(Sprite, 'head/icon');
  private _nameLb = ref(Label, 'name');
  private _sexLb = ref(Label, 'sex');
  private _hobbyLb = ref(Label, 'hobby');
  private _characterLb = ref(Label, 'character');
  private _learnt = ref(LearntBar, 'learnt');

  private _child: ChildData | null = null;

  updateInfo(child: ChildData): void {
    this._child = child;
    this.refresh();
  }

  refresh(): void {
    // Before the first updateInfo there is no child, and a refresh leaves the card as it is.
    if (this._child) {
      this._nameLb.text = nameOf(this._child);
      this._sexLb.text = this._child.sexName;
      this._hobbyLb.text = this._child.hobbyName;
      this._characterLb.text = this._child.characterName;
      showAsyncImage(this._head, portraitOf(this._child));
      this._learnt.show(this._child);
    }
  }
}
