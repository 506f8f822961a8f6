/*
 * Draws one book of the bookcase with its level, stars and marks for being chosen, in use or not
 * yet owned. updateConfig gives it a book and a blank state, after which updateData copies the
 * player's state from the account whenever books or the choice change. The bookcase finds the item
 * for a book by its bookId.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, Toggle } from '@/engine';
import type { MilitaryBookRow } from '@/static_data/MilitaryBookJson';
import { picturePath } from '@/static_data/picturePath';
import { StarRating } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

const FAINT = 90;

/** A book in its compartment. */
export class MalitaryBook_Item extends UIItem {
  private _BookSprite = ref(Sprite, 'book');
  private _stars = ref(StarRating, 'stars');
  private _nowLevelLable = ref(Label, 'level');
  private _isSet = ref(Node, 'isSet');
  private _isChoose = ref(Node, 'isChoose');
  private _isHaveSp = ref(Node, 'isHaveSp');

  private _bookId = 0;

  get bookId(): number {
    return this._bookId;
  }

  override onLoad(): void {
    super.onLoad();
    this.getComponent(Toggle)?.setSilently(false);
    this.on(EventEnum.MILITARY_S2C_BOOK_INFO, this.updateData);
    this.on(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, this.updateData);
  }

  updateConfig({ bookId, icon }: MilitaryBookRow): void {
    // Turned into a number because ids are compared with ===, where '3' and 3 would differ.
    this._bookId = Number(bookId);
    showAsyncImage(this._BookSprite, picturePath(icon));
    this.setSelected(false);
    this.setHave(false);
    this.setIsSet(false);
    this._nowLevelLable.text = 0;
  }

  updateData(): void {
    const { militaryBook } = Account.get().role;
    const book = militaryBook.curBookInfo(this._bookId);
    const isChosen = militaryBook.chooseBookId === this._bookId;
    // The server's list can choose another book than the last tap.
    this.getComponent(Toggle)?.setSilently(isChosen);
    this.setSelected(isChosen);
    // In use and chosen are separate: the player may look at one book while another is set.
    this.setIsSet(militaryBook.curBookId === this._bookId);
    this._nowLevelLable.node.active = book !== undefined;
    this._nowLevelLable.text = book?.level ?? 0;
    this._stars.value = book?.rank ?? 0;
    // Only lifts the faint look of a book not owned; updateConfig is what puts it there.
    if (book) {
      this.setHave();
    }
  }

  checked(): void {
    this.setSelected();
  }

  unChecked(): void {
    this.setSelected(false);
  }

  setSelected(state = true): void {
    this._isChoose.active = state;
  }

  setHave(state = true): void {
    // This node is the mark of a missing book, so it is shown in the opposite case to the full
    // picture.
    this._isHaveSp.active = !state;
    this._BookSprite.node.opacity = state ? 255 : FAINT;
  }

  setIsSet(state = true): void {
    this._isSet.active = state;
  }
}
