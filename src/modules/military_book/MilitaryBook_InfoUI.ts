/*
 * Shows the chosen book with its level, skill, attributes and cost, and starts the actions on it.
 * Events about books, the choice and materials lead to updateData, which reads the account afresh,
 * derives the mode of the large button and redraws the board. The fields keep the state last
 * shown, so that the next update can tell growth from a mere change of book, and the actions know
 * what to ask for. Opening a book asks the server at once, while levels and ranks are left to
 * dialogs.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { shine } from '@/core/common/shine';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, RichText, ref, Sprite, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { TOP_LEVEL, TOP_RANK } from '@/rules/militaryBooks';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';
import { StringUtil } from '@/utils/StringUtil';
import { BambooBook } from './BambooBook';
import {
  describeSkill,
  fragmentOf,
  heldFragments,
  nameOfAttribute,
  pictureOf,
  rowAt,
  writeAttribute,
} from './books';

const ENOUGH = 0x48ff00;
const TOO_FEW = 0xfc2f00;
/** Actions of the large button, with the keys of their captions. */
const MODES = {
  open: 'military.open',
  levelup: 'military.levelup',
  rankup: 'military.rankup',
} as const;

/** The chosen book: how far it is, what it does, and ways to get on with it. */
export class MilitaryBook_InfoUI extends UIView {
  private _bamboo = ref(BambooBook, 'bamboo');
  private _bookName = ref(Label, 'board/name');
  private _nowLevelLable = ref(Label, 'board/level');
  private _bookDesv = ref(RichText, 'board/desv');
  private _layout = ref(Node, 'board/layout');
  private _set_Button = ref(Button, 'board/set_btn');
  private _open_Button = ref(Button, 'board/up_btn');
  private _needOpen_node = ref(Node, 'board/need');
  private _needOpen_sprite = ref(Sprite, 'board/need/icon');
  private _needOpen_num = ref(RichText, 'board/need/num');
  private _maxLevel = ref(Node, 'board/max');

  private _bookId = 1;
  private _cur_book_rank = 1;
  private _cur_book_level = 0;
  private _cur_book_exp = 0;
  private _isHave = false;
  private _mode: keyof typeof MODES = 'open';

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.MILITARY_S2C_BOOK_INFO, this.updateData);
    this.on(EventEnum.MILITARY_BOOK_ITEM_CHOOSE, this.updateData);
    this.on(EventEnum.MATERIAL_UPDATE, this.updateData);
    this.updateData();
  }

  updateData(): void {
    const { militaryBook } = Account.get().role;
    const { chooseBookId, curBookId } = militaryBook;
    const book = militaryBook.curBookInfo(chooseBookId);
    // Must be worked out before the fields below are overwritten. It is true only if the same book
    // was already owned at the last update, so neither choosing a stronger book nor opening a new
    // one counts as growth.
    const hasGrown = this._isHave && chooseBookId === this._bookId;
    const [formerRank, formerLevel] = [this._cur_book_rank, this._cur_book_level];
    this._bookId = chooseBookId;
    this._isHave = book !== undefined;
    // A book that is not owned is described as rank 1, level 0, which is also the row with its
    // price. The bamboo book gets rank 0 instead and stays closed.
    this._cur_book_rank = book?.rank ?? 1;
    this._cur_book_level = book?.level ?? 0;
    this._cur_book_exp = book?.exp ?? 0;
    this._mode = !book ? 'open' : book.level < TOP_LEVEL ? 'levelup' : 'rankup';

    const isSet = this._isHave && curBookId === chooseBookId;
    this._set_Button.interactable = this._isHave;
    CCUtil.btnName(this._set_Button, getText(isSet ? 'military.setdown' : 'military.setup'));
    // Enabled anew on each update, since the last book may have left it disabled.
    // refeshNeedMateiral, which runs later, turns it off again if fragments are lacking.
    this._open_Button.interactable = true;
    CCUtil.btnName(this._open_Button, getText(MODES[this._mode]));
    this._describe();
    this._bamboo.show(this._bookId, book?.rank ?? 0);
    // Only level 0 and the top level can cost fragments; the levels between them are gained by
    // experience.
    const isMilestone = [0, TOP_LEVEL].includes(this._cur_book_level);
    this.IsShowMateiral(isMilestone);
    // A new rank goes before a new level, so one update plays at most one of the two effects.
    if (hasGrown && this._cur_book_rank > formerRank) {
      triumph(this._nowLevelLable.node, getText('joy.book'));
    } else if (hasGrown && this._cur_book_level > formerLevel) {
      shine(this._nowLevelLable.node);
    }
  }

  private _describe(): void {
    const row = rowAt(this._bookId, this._cur_book_rank, this._cur_book_level);
    this._bookName.text = row?.name ?? '';
    countTo(this._nowLevelLable, this._cur_book_level, levelText);
    // At level 0 a higher rank still has the last row of the former one, but its own skill.
    const taught = rowAt(this._bookId, this._cur_book_rank, Math.max(1, this._cur_book_level));
    this._bookDesv.text = describeSkill(taught, this._cur_book_rank);
    // Goes through the lines of the layout, not the attributes: with 4 lines and 2 attributes the
    // last 2 lines are hidden. Without a row all of them are.
    for (const [index, line] of this._layout.children.entries()) {
      const attribute = row?.Attribute[index];
      line.active = attribute !== undefined;
      if (attribute) {
        writeText(line, 'name', nameOfAttribute(attribute));
        writeText(line, 'value', writeAttribute(attribute));
      }
    }
  }

  /** Fragments open a book, and complete each of its ranks; in the end there is nothing more to do. */
  IsShowMateiral(state = false): void {
    // Complete means the top level of the top rank; the top level of a lower rank still leads on
    // to the next rank.
    const isComplete = this._cur_book_rank === TOP_RANK && this._cur_book_level === TOP_LEVEL;
    this._open_Button.node.active = !isComplete;
    this._needOpen_node.active = state && !isComplete;
    this._maxLevel.active = isComplete;
    // Comes after the node has been shown, because the refresh may hide it again.
    if (state) {
      this.refeshNeedMateiral();
    }
  }

  /** At level 0 of a higher rank a book has no row of its own, and asks for nothing. */
  refeshNeedMateiral(): void {
    const row = StaticData.instance.militaryBook.getBookInfoByBookIdWithLevel(
      this._bookId,
      this._cur_book_rank,
      this._cur_book_level,
    );
    // The button keeps the enabled state that updateData gave it, so that the book can go on to
    // its first level.
    if (!row) {
      this._needOpen_node.active = false;
      return;
    }
    const needed = row.fragment;
    const held = heldFragments(this._bookId);
    // Exactly the needed number is enough. With 30 held of 50 the count gets the colour TOO_FEW
    // and the button is disabled; with 50 it gets ENOUGH.
    const isEnough = held >= needed;
    showAsyncImage(this._needOpen_sprite, pictureOf(fragmentOf(this._bookId)));
    const count = inShort(held, 0);
    this._needOpen_num.text = `${StringUtil.rich(count, isEnough ? ENOUGH : TOO_FEW)}/${withCommas(needed)}`;
    this._open_Button.interactable = isEnough;
  }

  // Actions of the player

  set_Button_Action(): void {
    // Read at the time of the tap. If this book is already the one in use, the request names book
    // 0 instead, in keeping with the caption for setting it down.
    const { curBookId } = Account.get().role.militaryBook;
    ask(
      Protocol.C_2_S_MILITARY_BOOK_SET,
      {
        bookId: curBookId === this._bookId ? 0 : this._bookId,
      },
      Protocol.S_2_C_MILITARY_BOOK_SET,
    );
  }

  levelup_Button_Action(): void {
    const { _bookId: book, _cur_book_rank: rank, _cur_book_level: level } = this;
    // Opening uses the same request as a rise in rank, but sends it without a dialog.
    if (this._mode === 'open') {
      ask(
        Protocol.C_2_S_MILITARY_BOOK_RANK_UP,
        { bookId: book },
        Protocol.S_2_C_MILITARY_BOOK_RANK_UP,
        {
          refusal: Protocol.S_2_C_MILITARY_BOOK_INFO,
          onRefusal: warnIfRefused('military.changed'),
        },
      );
    } else if (this._mode === 'levelup') {
      const { MILITARYBOOK_LEVELUP } = ViewModule;
      // The dialog gets the state as plain numbers, so it does not follow this view; it takes
      // later values from the answers to its own requests.
      UIManager.instance.open(MILITARYBOOK_LEVELUP, book, rank, level, this._cur_book_exp);
    } else {
      UIManager.instance.open(ViewModule.MILITARYBOOK_RANKUP, book, rank);
    }
  }

  exchange_Button_Action(): void {
    UIManager.instance.open(ViewModule.MILITARYBOOK_EXCHANGE, this._bookId);
  }

  Skill_Button_Action(): void {
    UIManager.instance.open(ViewModule.MILITARYBOOK_SKILL, this._bookId, this._cur_book_rank);
  }
}
