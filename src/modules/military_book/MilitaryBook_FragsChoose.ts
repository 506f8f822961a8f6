/*
 * Offers the books other than the one being completed and reports the player's pick. init has to
 * set that book before start builds the list, or the wrong one is left out. The pick travels by an
 * event, so this view needs no link to the exchange dialog.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, ref, type Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { fragmentOf } from './books';
import { MilitaryBook_FragsItem } from './MilitaryBook_FragsItem';

/** Asks of which other book the player gives fragments. */
export class MilitaryBook_FragsChoose extends UIView {
  _fragsItem = prefabRef();

  private _content = ref(Node, 'bg/list');

  private _curbookId = 1;

  override init(book: number): void {
    this._curbookId = book;
  }

  override start(): void {
    super.start();
    for (const { bookId } of StaticData.instance.militaryBook.getTypeOfBooks()) {
      if (bookId !== this._curbookId) {
        addCopy(this._content, this._fragsItem, MilitaryBook_FragsItem).updateConfig(
          bookId,
          fragmentOf(bookId),
        );
      }
    }
  }

  onTaskToggle(toggle: Toggle): void {
    const item = toggle.getComponent(MilitaryBook_FragsItem);
    if (item) {
      // The event carries the book itself, so nothing has to be read from this view after it
      // closes.
      EventCenter.instance.emit(EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE, item.chooseBookId);
      this.disposeSelf();
    }
  }
}
