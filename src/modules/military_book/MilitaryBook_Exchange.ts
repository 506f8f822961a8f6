/*
 * Lets the player swap fragments of one book for those of another, showing both stocks and a
 * number to trade. The wanted book is fixed by init, which must run before onLoad draws the
 * dialog; the given one can be replaced through a second view that answers by an event. A new
 * choice or a change of materials leads to _refresh, which redraws both sides and fits the number
 * to the stock.
 */
import { ask } from '@/core/common/ask';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Node, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';
import { BookPopUp } from './BookPopUp';
import { fragmentOf, heldFragments, heldOf, pictureOf } from './books';

/** Trades fragments of another book for those of the chosen one. */
export class MilitaryBook_Exchange extends BookPopUp {
  private _given = ref(Node, 'bg/book1');
  private _wanted = ref(Node, 'bg/book2');
  private _input = ref(EditBox, 'bg/input');

  private _book = 1;
  private _other = 2;
  private _num = 1;

  override init(book: number): void {
    this._book = book;
    // The dialog starts with the book of which the player has the most fragments.
    const others = StaticData.instance.militaryBook
      .getTypeOfBooks()
      .map(({ bookId }) => bookId)
      .filter((bookId) => bookId !== book);
    // Puts the largest stock first: of 3, 12 and 7 fragments the book with 12 is taken. On a tie
    // the book that comes earlier in the table stays ahead.
    const [best] = others.sort((one, two) => heldFragments(two) - heldFragments(one));
    this._other = best;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE, this._onChosen);
    this.on(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, this._refresh);
    this.on(EventEnum.MATERIAL_UPDATE, this._refresh);
    this._refresh();
  }

  chooseBook(): void {
    UIManager.instance.open(ViewModule.MilitaryBook_FRAGSCHOOSE, this._book);
  }

  private _onChosen(book: number): void {
    this._other = book;
    this._refresh();
  }

  private _refresh(): void {
    showFragment(this._given, fragmentOf(this._other));
    showFragment(this._wanted, fragmentOf(this._book));
    // Takes the same number again to fit it to the new stock. A 0 left from an empty stock turns
    // into 1 as soon as there are fragments.
    this._take(this._num);
  }

  // Number

  onStep(_touch: unknown, step: string): void {
    this._take(this._num + Number(step));
  }

  onMax(): void {
    this._take(heldFragments(this._other));
  }

  onTextChange(): void {
    this._take(Number.parseInt(this._input.text, 10) || 0);
  }

  private _take(number: number): void {
    const most = heldFragments(this._other);
    // The upper limit wins over the lower one. With 20 fragments 0 becomes 1 and 50 becomes 20,
    // but with none the result is 0, which confirm turns down.
    this._num = Math.min(most, Math.max(1, number));
    if (!this._input.isFocused || number > most) {
      this._input.text = String(this._num);
    }
  }

  confirm(): void {
    if (this._num < 1) {
      warn('military.exchange.none');
      return;
    }
    // No handler for success is passed; the counts are redrawn when MATERIAL_UPDATE comes.
    ask(
      Protocol.C_2_S_MILITARY_BOOK_EXCHANGE,
      {
        oldFragId: fragmentOf(this._other),
        newFragId: fragmentOf(this._book),
        num: this._num,
      },
      Protocol.S_2_C_MILITARY_BOOK_EXCHANGE,
      this._orLeave,
    );
  }
}

function showFragment(node: Node, fragment: number): void {
  const sprite = node.find('icon')?.getComponent(Sprite);
  if (sprite) {
    showAsyncImage(sprite, pictureOf(fragment));
  }
  writeText(node, 'havelable', StaticData.instance.material.getMaterialNameById(fragment));
  writeText(node, 'havenum', inShort(heldOf(fragment)));
}
