import { UIItem } from '@/core/common/UIItem';
import { instantiate, type PrefabElement, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { buffPicture } from './buffPicture';

/** Largest number of marks on a plate. */
const MOST = 5;

/** The buffs of an army as small signs on its plate, from the outer edge inwards. */
export class BuffMarks extends UIItem {
  _markPrefab!: PrefabElement;
  /** The way from one to the next. */
  _step = 0;

  private readonly _marks: Sprite[] = [];
  private _shown = '';

  show(buffs: Iterable<number>): void {
    const pictures = [...new Set([...buffs].map(buffPicture))].filter(Boolean).slice(0, MOST);
    const shown = pictures.join();
    if (shown === this._shown) {
      return;
    }
    this._shown = shown;
    for (const [index, picture] of pictures.entries()) {
      this._marks[index] ??= this._addMark(index);
      showAsyncImage(this._marks[index], picture);
    }
    for (const [index, { node }] of this._marks.entries()) {
      node.active = index < pictures.length;
    }
  }

  private _addMark(index: number): Sprite {
    const node = instantiate(this._markPrefab);
    node.x = index * this._step;
    this.node.addChild(node);
    return node.getComponent(Sprite)!;
  }
}
