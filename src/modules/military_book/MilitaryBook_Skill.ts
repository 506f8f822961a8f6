/*
 * Lists a book's skill rank by rank, one line for each child of the lines node. `init` must store
 * book and rank before `showSkill`, which reads both from the fields.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, RichText, ref } from '@/engine';
import { describeSkill, rowAt } from './books';

/** The five levels of a book's skill; those that the book has reached stand out. */
export class MilitaryBook_Skill extends UIView {
  private _title = ref(Label, 'bg/titile');
  private _lines = ref(Node, 'bg/lines');

  private _cur_book_id = 0;
  private _cur_book_rank = 1;

  override init(book: number, rank: number): void {
    this._cur_book_id = book;
    this._cur_book_rank = rank;
    this._title.text = rowAt(book, 1, 0)?.name ?? '';
    this.showSkill();
  }

  showSkill(): void {
    const { _cur_book_id: book, _cur_book_rank: rank } = this;
    for (const [index, line] of this._lines.children.entries()) {
      const text = line.getComponent(RichText);
      if (text) {
        text.text = describeSkill(rowAt(book, index + 1, rank), index + 1, index < rank);
      }
    }
  }
}
