import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { describeSkill, rowAt } from './books';

const LEVEL = 1;

/** A book has just been put together from its fragments. */
export class MilitaryBook_Get extends UIView {
  private _bookSprite = ref(Sprite, 'book');
  private _bookName = ref(Label, 'name');
  private _bookLevel = ref(Label, 'level');
  private _bookDesv = ref(RichText, 'desv');
  private _mainBg = ref(Node, 'mainBg');

  private _bookId = 0;

  override init(book: number): void {
    this._bookId = book;
  }

  override start(): void {
    super.start();
    const row = rowAt(this._bookId, 1, 0);
    showAsyncImage(this._bookSprite, picturePath(row?.icon));
    this._bookName.text = row?.name ?? '';
    this._bookLevel.text = `Lv${LEVEL}`;
    this._bookDesv.text = describeSkill(row, LEVEL);
    this._mainBg.on('click', this.disposeSelf, this);
    shine(this._bookSprite.node, '20-Reincarnation');
  }
}
