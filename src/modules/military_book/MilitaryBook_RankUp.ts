/*
 * Shows a book's present rank beside the next one and, once the player confirms, asks the server
 * for the rise. `init` fills both cards through the same `show` helper and keeps the book's id,
 * which `_onSure` later sends. The pop-up doesn't close on the tap but on the server's rank-up
 * answer.
 */
import { ask } from '@/core/common/ask';
import { writeText } from '@/core/common/writeText';
import { Node, RichText, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { TOP_LEVEL } from '@/rules/militaryBooks';
import { picturePath } from '@/static_data/picturePath';
import { StarRating } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { BookPopUp } from './BookPopUp';
import { describeSkill, rowAt } from './books';

/** Shows a book now and in its next rank, which fragments open. */
export class MilitaryBook_RankUp extends BookPopUp {
  private _nowNode = ref(Node, 'bg/nowNode');
  private _afterNode = ref(Node, 'bg/afterNode');

  private _bookId = 0;

  override init(book: number, rank: number): void {
    this._bookId = book;
    // The present rank is shown complete and the next at its first level: rank 2 gives rank 2 at
    // TOP_LEVEL and rank 3 at level 1.
    show(this._nowNode, book, rank, TOP_LEVEL);
    show(this._afterNode, book, rank + 1, 1);
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_MILITARY_BOOK_RANK_UP, () => this.disposeSelf());
  }

  _onSure(): void {
    ask(
      Protocol.C_2_S_MILITARY_BOOK_RANK_UP,
      { bookId: this._bookId },
      Protocol.S_2_C_MILITARY_BOOK_RANK_UP,
      this._orLeave,
    );
  }
}

function show(node: Node, book: number, rank: number, level: number): void {
  const row = rowAt(book, rank, level);
  const picture = node.find('booksprite')?.getComponent(Sprite);
  const skill = node.find('desvbg/desv')?.getComponent(RichText);
  const stars = node.find('stars')?.getComponent(StarRating);
  // A missing row or component leaves the whole card untouched, never half filled.
  if (row && picture && skill && stars) {
    showAsyncImage(picture, picturePath(row.icon));
    writeText(node, 'bookname', row.name);
    writeText(node, 'level', `Lv${level}`);
    stars.value = rank;
    skill.text = describeSkill(row, rank);
  }
}
