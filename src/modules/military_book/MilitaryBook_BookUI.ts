/*
 * Fills the bookcase with one item for each type of book and keeps the choice among them. A toggle
 * marks its item, stores the book in the account and announces it by an event, on which the items
 * and the info board redraw themselves. The stored choice is shared state, and it outlives this
 * view.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, ref, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { MalitaryBook_Item } from './MilitaryBook_Item';

/** The bookcase: all military books, of which the player looks at one. */
export class MilitaryBook_BookUI extends UIView {
  _bookListItem = prefabRef();

  private _content = ref(Node, 'books/view/content');
  private _ListItem: MalitaryBook_Item[] = [];

  override onLoad(): void {
    super.onLoad();
    for (const row of StaticData.instance.militaryBook.getTypeOfBooks()) {
      const item = addCopy(this._content, this._bookListItem, MalitaryBook_Item);
      item.updateConfig(row);
      this._ListItem.push(item);
    }
    this.scheduleOnce(this.onListInfo);
  }

  override start(): void {
    super.start();
    this.watch(Protocol.C_2_S_MILITARY_BOOK_INFO);
  }

  onTaskToggle(toggle: Toggle): void {
    const chosen = toggle.getComponent(MalitaryBook_Item);
    for (const item of this._ListItem) {
      if (item === chosen) {
        item.checked();
      } else {
        item.unChecked();
      }
    }
    if (chosen) {
      // Stored before the event goes out, because listeners read the book from the account; the
      // event itself carries none.
      Account.get().role.militaryBook.chooseBookId = chosen.bookId;
      EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
    }
  }

  /** Checks the book that the player has looked at last. */
  readonly onListInfo = (): void => {
    const { chooseBookId } = Account.get().role.militaryBook;
    for (const item of this._ListItem) {
      const toggle = item.getComponent(Toggle);
      if (item.bookId === chooseBookId && toggle) {
        // A toggle that is already checked gets no new value, so the choice is announced directly
        // here.
        if (toggle.isChecked) {
          EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
        } else {
          toggle.isChecked = true;
        }
      }
      // Runs for the books that are not chosen as well, since they too show level, stars and
      // ownership.
      item.updateData();
    }
  };
}
