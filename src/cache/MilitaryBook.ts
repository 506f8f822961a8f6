/*
 * Keeps the player's military books in step with the server and works out what they add to the
 * power of his generals. A full info message replaces the whole state; later answers change the
 * book in use, or alter or add single records. Rank and level answers then recalculate the bonus
 * through `getForceValue`, which asks for a new total power only under certain conditions. Views
 * learn of changes by events, and look up single books through `curBookInfo`.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MilitaryInfo } from '@/network/protocol/ProtocolMilitaryBook';
import { identOf, powerOfBooks } from '@/rules/militaryBooks';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { inform } from '@/utils/inform';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The player's military books. */
export class MilitaryBook extends Model {
  /** The book that the player looks at, and the one that goes to war with him, 0 for none. */
  chooseBookId = 1;
  curBookId = 0;

  /**
   * Taken from the server's own count, not from the length of the list, so whatever adds a book
   * must raise both.
   */
  private _haveBookNum = 0;
  private _haveBookInfo: MilitaryInfo[] = [];
  private _forceValue = 0;
  private _forceRate = 0;

  constructor() {
    super('MilitaryBook');
    // The methods can be passed bare because `hear` calls them with this model as `this`.
    this.hear(Protocol.S_2_C_MILITARY_BOOK_INFO, this.SeverMilitaryInfo);
    this.hear(Protocol.S_2_C_MILITARY_BOOK_SET, this.SeverMilitarySet);
    this.hear(Protocol.S_2_C_MILITARY_BOOK_RANK_UP, this.SeverMilitaryRankUp);
    this.hear(Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP, this.SeverMilitaryLevelUp);
    this.hear(Protocol.S_2_C_MILITARY_BOOK_EXCHANGE, this.SeverMilitaryExchange);
  }

  get haveBookNum(): number {
    return this._haveBookNum;
  }

  /**
   * This is the live list: a newly opened book is pushed into it, while a full info message puts
   * another array in its place.
   */
  get haveBookInfo(): readonly MilitaryInfo[] {
    return this._haveBookInfo;
  }

  /**
   * Bonus of the books for every general's power, once one has been raised: an amount and a rate.
   */
  get forceValue(): number {
    return this._forceValue;
  }

  get forceRate(): number {
    return this._forceRate;
  }

  /** A book as the player owns it. */
  curBookInfo(bookId: number): MilitaryInfo | undefined {
    return this._haveBookInfo.find((book) => book.bookId === bookId);
  }

  /** Calculates the books' bonus, and announces a change of the fight power. */
  getForceValue(): void {
    const { militaryBook } = StaticData.instance;
    // A book without a row in the table adds nothing to the sum.
    const { value, rate } = powerOfBooks(
      this._haveBookInfo.flatMap(
        (book) => militaryBook.getAttInfoByType(identOf(book.bookId, book.rank, book.level)) ?? [],
      ),
    );
    const { role } = Account.get();
    const { bookVal = 0, bookRate = 0 } = role.general.fightForceAttrs ?? {};
    // Must run before the fields below are overwritten, as it compares with the former result. A
    // figure counts only if the server has reported one above 0: going from 100 to 120 with
    // `bookVal` 100 requests a new total, but with `bookVal` and `bookRate` both 0 the fields
    // change quietly.
    const hasChanged =
      (bookVal > 0 && value !== this._forceValue) || (bookRate > 0 && rate !== this._forceRate);
    this._forceValue = value;
    this._forceRate = rate;
    console.log('military books', value, rate, 'server', bookVal, bookRate);
    if (hasChanged) {
      role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }

  private SeverMilitaryInfo(info: Answers['S_2_C_MILITARY_BOOK_INFO']): void {
    this.curBookId = info.bookId;
    // With 0, no book in use, the player keeps looking at the same book as before.
    this.chooseBookId = info.bookId || this.chooseBookId;
    this._haveBookNum = info.bookCount;
    // A copy of the array, since opened books are pushed into it later; the records themselves are
    // still shared with the message.
    this._haveBookInfo = [...info.books];
    EventCenter.instance.emit(EventEnum.MILITARY_S2C_BOOK_INFO, info);
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK);
  }

  private SeverMilitarySet(answer: Answers['S_2_C_MILITARY_BOOK_SET']): void {
    // -1 is a refusal and leaves the book in use as it was; 0 means that it has been laid down.
    if (answer.bookId === -1) {
      tell('military.set.failure');
      return;
    }
    this.curBookId = answer.bookId;
    tell(answer.bookId === 0 ? 'military.setdown.sucess' : 'military.setup.sucess');
    EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, answer);
  }

  private SeverMilitaryLevelUp(answer: Answers['S_2_C_MILITARY_BOOK_LEVEL_UP']): void {
    const book = this.curBookInfo(answer.bookId);
    if (book) {
      // Compared before `takeOver` overwrites the level. An answer that brings only experience,
      // say level 3 to level 3, is stored without a message and leaves the window open.
      if (book.level !== answer.level) {
        tell('military.levelup.sucess');
        UIManager.instance.hide(ViewModule.MILITARYBOOK_LEVELUP);
      }
      takeOver(book, answer);
    }
    EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, answer);
    this.getForceValue();
  }

  /** A book that is not there yet has just been opened. */
  private SeverMilitaryRankUp(answer: Answers['S_2_C_MILITARY_BOOK_RANK_UP']): void {
    const book = this.curBookInfo(answer.bookId);
    if (book) {
      tell('military.rankup.sucess');
      takeOver(book, answer);
    } else {
      UIManager.instance.open(ViewModule.MILITARYBOOK_GET, answer.bookId);
      const { bookId, rank, level, exp } = answer;
      this._haveBookNum++;
      this._haveBookInfo.push({ bookId, rank, level, exp });
    }
    EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, answer);
    this.getForceValue();
  }

  private SeverMilitaryExchange(answer: Answers['S_2_C_MILITARY_BOOK_EXCHANGE']): void {
    tell('military.exchange.sucess');
    EventCenter.instance.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, answer);
  }
}

/**
 * Writes into the existing record, so that everyone who holds it sees the new values; `bookId`
 * stays untouched.
 */
function takeOver(book: MilitaryInfo, { exp, level, rank }: MilitaryInfo): void {
  Object.assign(book, { exp, level, rank });
}

const tell = (key: string) => inform(key);
