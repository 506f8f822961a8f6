/*
 * Lets officers edit a legion's declaration or notice in place and shows it read-only to others. A
 * Kind says which property of the legion's detail record holds the text, how long it may be and
 * which request saves it. When editing ends, onEnded asks for confirmation, _save checks and sends
 * the text, and a successful answer is written back to the record. Until then _isAsking and the
 * focus keep show from overwriting the player's draft.
 */
import { Account } from '@/cache/account/Account';
import { limits } from '@/config/settings';
import { ask } from '@/core/common/ask';
import { type EditBox, escapeMarkup, type Node, type RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';

type Save = (text: string, onAnswer: (answer: { result: number }) => void) => void;

interface Kind {
  /**
   * Property of the detail record that is read for display and written after a successful save.
   */
  readonly field: 'msg' | 'declare_content';
  readonly question: string;
  /** Largest size in bytes. */
  readonly room: number;
  readonly save: Save;
}

/** Public text of a legion. */
export const DECLARATION: Kind = {
  field: 'declare_content',
  question: 'new.world.legion.info.label18',
  room: limits.MAX_LEGION_DECLARE_LEN,
  save: (declare_content, onAnswer) =>
    ask(
      Protocol.C_2_S_NEWWORLD_EDIT_DECLARATION,
      { declare_content },
      Protocol.S_2_C_NEWWORLD_EDIT_DECLARATION,
      { onAnswer },
    ),
};

/** Board for the members. */
export const NOTICE: Kind = {
  field: 'msg',
  question: 'new.world.legion.info.label19',
  room: limits.MAX_LEGION_MSG_LEN,
  save: (msg, onAnswer) =>
    ask(
      Protocol.C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT,
      { msg },
      Protocol.S_2_C_NEWWORLD_EDIT_ANNOUNCEMENT,
      { onAnswer },
    ),
};

/** Server's form of an empty text. */
const EMPTY = '%u';
/** Result of a saved text. */
const SAVED = 1;

/** Text of the player's legion, which its officers can edit in place. */
export class LegionText {
  private _isAsking = false;

  constructor(
    private readonly _kind: Kind,
    private readonly _box: EditBox,
    private readonly _page: Node,
    private readonly _label: RichText,
  ) {}

  /** Shows the text, unless the player is editing it. */
  show(): void {
    const text = this._stored;
    this._label.text = escapeMarkup(text);
    // The label may follow the record at any time, but replacing the text of the box now would
    // destroy a draft.
    if (!this._box.isFocused && !this._isAsking) {
      this._box.text = text;
    }
  }

  set isEditable(isEditable: boolean) {
    this._box.node.active = isEditable;
    this._page.active = !isEditable;
  }

  /** Asks the player to confirm his edit. */
  onEnded(): void {
    // If the box was deactivated through isEditable in the meantime, the draft is dropped and the
    // stored text returns.
    if (this._box.text === this._stored || !this._box.node.active) {
      this.show();
      return;
    }
    this._isAsking = true;
    const cancel = () => {
      this._isAsking = false;
      this.show();
    };
    MessageBox.Show(getText(this._kind.question), '', () => this._save(), cancel);
  }

  private get _stored(): string {
    const text = legion().legionDetailInfo?.[this._kind.field] ?? '';
    return text === EMPTY ? '' : text;
  }

  private _save(): void {
    this._isAsking = false;
    // The page may have been closed while the question was open.
    if (!this._box.isValid) {
      return;
    }
    const { text } = this._box;
    if (StaticData.instance.checkSensitiveWord(text).flag) {
      warn('char.error');
      return;
    }
    // The same shortened text is sent and later stored, so the record matches what was submitted.
    const saved = StringUtil.subStringByLen(text, this._kind.room);
    this._kind.save(saved, ({ result }) => {
      const record = legion().legionDetailInfo;
      if (result !== SAVED) {
        // The page shows the unsaved text until the record comes.
        legion().reqDetailInfo();
      } else if (record) {
        record[this._kind.field] = saved;
        inform('hefudenglu.success');
        // Checked again, since the answer can arrive after the page has gone; the record is
        // updated in either case.
        if (this._box.isValid) {
          this.show();
        }
      }
    });
  }
}

/**
 * Looked up at each use, so that an answer arriving later works on the current record.
 */
const legion = () => Account.get().role.legion;
