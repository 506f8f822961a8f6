/*
 * Lets the player spend notes on a book and shows the level they would lead to before anything is
 * sent. init sets the book's state and must run before onLoad, which selects a kind of note and
 * draws the result. The path is the same for a new kind, a change of stock and an answer: _initMax
 * finds the limit, _take fits the number to it and _showResult works out the preview. The server's
 * answer becomes the new starting state, so the player can go on studying.
 */
import { ask } from '@/core/common/ask';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { EditBox, Label, Node, ProgressBar, RichText, ref, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { identOf, STUDIES, TOP_LEVEL } from '@/rules/militaryBooks';
import { StaticData } from '@/static_data/StaticData';
import { inShort } from '@/utils/inShort';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { BookPopUp } from './BookPopUp';
import { experienceIn, heldOf } from './books';

const GAIN = 0xffc445;
const BAR = 0x48ff00;
/**
 * These numbers serve three ends: they name the nodes item1 to item3, are added to STUDIES to find
 * the material, and go to the server as itemType.
 */
const ITEMS = [1, 2, 3] as const;
/** Seconds between two steps of a held button. */
const REPEAT_INTERVAL = 0.05;

/** Studies a book with notes of three kinds, and shows beforehand how far they lead. */
export class MilitaryBook_LevelUp extends BookPopUp {
  private _bg = ref(Node, 'bg');
  private _choose = ref(Node, 'bg/choose');
  private _islevelup = ref(Node, 'bg/levelup');
  private _nowLevelLable = ref(Label, 'bg/level');
  private _needExp = ref(RichText, 'bg/needexp');
  private _progress = ref(ProgressBar, 'bg/exp ProgressBar');
  private _input = ref(EditBox, 'bg/input');

  private _curbookId = 1;
  private _curRank = 1;
  private _curlevel = 0;
  private _curexp = 0;
  private _chooseItem = 3;
  private _used = 1;
  private _max = 0;

  override init(book: number, rank: number, level: number, exp: number): void {
    this._curbookId = book;
    this._curRank = rank;
    this._curlevel = level;
    this._curexp = exp;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP, this._onStudied);
    this.on(EventEnum.MATERIAL_UPDATE, this._initMax);
    this._initEvents();
    // Takes the same way as a tap, so the marker, the limit and the preview are all set from the
    // start.
    this._onClickItem(null, String(this._chooseItem));
  }

  /** A held button goes on by itself. */
  private _initEvents(): void {
    for (const [name, step] of [
      ['dec', -1],
      ['add', 1],
    ] as const) {
      const press = this._bg.find(name)?.getComponent(CommonLongPress);
      // One function for each button, kept for both calls below: unschedule has to be given the
      // very function that was scheduled, or the steps would go on after release.
      const go = () => this._change(step);
      if (press) {
        press.startLongPress = () => this.schedule(go, REPEAT_INTERVAL);
        press.endLongPress = () => this.unschedule(go);
      }
    }
  }

  _onClickItem(_touch: unknown, number: string): void {
    this._chooseItem = Number(number);
    const item = this._bg.find(`item${number}`);
    this._choose.setPosition(item?.x ?? 0, item?.y ?? 0);
    this._initMax();
  }

  private _initMax(): void {
    const { militaryBook } = StaticData.instance;
    const useful = militaryBook.getMaxBookExpByBookId(
      this._curbookId,
      this._curRank,
      this._curlevel,
      this._curexp,
      experienceIn(this._chooseItem),
    );
    // The smaller of stock and use: with 40 notes held and 25 useful the limit is 25. With none
    // held it is 0.
    this._max = Math.min(heldOf(STUDIES + this._chooseItem), useful);
    // A step of 0 keeps the number if it still fits, cuts it to the new limit otherwise, and
    // redraws the preview.
    this._change(0);
  }

  // Number

  _onStep(_touch: unknown, step: string): void {
    this._change(Number(step));
  }

  _onMax(): void {
    this._take(this._max);
  }

  _onInput(): void {
    this._take(Number.parseInt(this._input.text, 10) || 0);
  }

  private _change(step: number): void {
    this._take(this._used + step);
  }

  private _take(number: number): void {
    // The limit wins over the minimum of 1, so a limit of 0 gives 0, which _onConfirm turns down.
    this._used = Math.min(this._max, Math.max(1, number));
    if (!this._input.isFocused || number > this._max) {
      this._input.text = String(this._used);
    }
    this._showResult();
  }

  // Results

  private _showResult(): void {
    const { _curbookId: book, _curRank: rank, _curlevel: level } = this;
    const { militaryBook } = StaticData.instance;
    for (const item of ITEMS) {
      writeText(this._bg, `item${item}/num`, inShort(heldOf(STUDIES + item)));
    }
    const gain = this._used * experienceIn(this._chooseItem);
    // With 30 experience so far and 4 notes worth 10 each, the total is 70.
    const total = this._curexp + gain;
    const reached = militaryBook.getLevelByExpvalue(book, rank, level, total) ?? level;
    const isComplete = reached === TOP_LEVEL;
    // At the top level the entry one before it is shown, and its whole need is added to the rest
    // below. If that need is 200 and the rest 0, the text and the bar stand at 200 of 200, full
    // rather than empty. Below the top level a rest of 50 out of 200 fills a quarter.
    const shown = identOf(book, rank, Math.max(level, reached)) - (isComplete ? 1 : 0);
    const needed = militaryBook.getExpByIdent(shown) ?? 0;
    const rest = militaryBook.getLeftExpByExpvalue(book, rank, level, total) ?? 0;
    const left = rest + (isComplete ? needed : 0);
    this._needExp.text = `${StringUtil.rich(`+${withCommas(gain)}`, GAIN)}   ${StringUtil.rich(outOf(left, needed), BAR)}`;
    // An entry without a need gives an empty bar instead of a division by zero.
    this._progress.progress = needed > 0 ? left / needed : 0;
    // From level 3 to 5 this reads Lv3(+2); without a gain just Lv3.
    this._nowLevelLable.text = `Lv${level}${reached > level ? `(+${reached - level})` : ''}`;
    this._islevelup.active = reached > level;
  }

  _onConfirm(): void {
    if (this._used < 1) {
      warn('military.levelup.none');
      return;
    }
    ask(
      Protocol.C_2_S_MILITARY_BOOK_LEVEL_UP,
      {
        bookId: this._curbookId,
        itemType: this._chooseItem,
        itemNum: this._used,
      },
      Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP,
      this._orLeave,
    );
  }

  /** Updates the dialog, which stays open until a new level is reached. */
  private _onStudied(book: Answers['S_2_C_MILITARY_BOOK_LEVEL_UP']): void {
    // Answers about another book are ignored. For this one the limit has to be worked out again,
    // as both level and experience have moved.
    if (book.bookId === this._curbookId) {
      this.init(book.bookId, book.rank, book.level, book.exp);
      this._initMax();
    }
  }
}
