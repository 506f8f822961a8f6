/*
 * Lets the player write a letter and sends it over the connection. init and onRaised put in the
 * receiver and title that the opener hands over. _send checks the receiver and the link first, and
 * only then sends, empties the fields and disposes of the sheet. A check that fails leaves the
 * texts in place, so he can try again.
 */
import { limits } from '@/config/settings';
import { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { headOf } from '@/utils/headOf';
import { inform } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';

/** The most units of both texts. */
const LENGTHS = { title: 15, content: 200 } as const;

/** The sheet on which the player writes to another one. */
export class ReplyView extends View {
  private _roleName = ref(EditBox, 'sheet/role_name');
  private _titleVal = ref(EditBox, 'sheet/title_val');
  private _content = ref(EditBox);
  private _btnSend = ref(Node, 'sheet/btn_send');
  private _btnCancel = ref(Node, 'sheet/btn_cancel');
  private _btnExit = ref(Node, 'sheet/btn_exit');

  override init(receiver = '', title = ''): void {
    if (receiver) {
      this._roleName.text = receiver;
    }
    if (title) {
      this._titleVal.text = getText('dialog.mail.text8') + title;
    }
    this._btnSend.on('click', this._send, this);
    this._btnCancel.on('click', () => UIManager.instance.hide(ViewModule.MAIL_REPLY_PANEL), this);
    this._btnExit.on('click', this.disposeSelf, this);
  }

  /** The player wants to write to somebody else; what he has written so far stays. */
  override onRaised(receiver = '', title = ''): void {
    if (receiver) {
      this._roleName.text = receiver;
      // Unlike in init, an empty title clears the field, so the title for the former receiver does
      // not go to the new one.
      this._titleVal.text = title && getText('dialog.mail.text8') + title;
    }
  }

  private _send(): void {
    // Blanks go before the cut, so they use up none of the length; a name of blanks alone becomes
    // empty and stops the sending.
    const recver_name = StringUtil.subStringByLen(
      this._roleName.text.trim(),
      limits.MAX_ACCOUNT_NAME_LEN,
    );
    if (!recver_name) {
      warn('dialog.mail.error1');
      return;
    }
    // A letter gets no answer, so it is not sent over a lost link.
    if (!Connection.get().connected) {
      warn('mail.unsent');
      return;
    }
    Connection.get().send(Protocol.C_2_S_SEND_MAIL, {
      recver_name,
      title: this._masked(this._titleVal, LENGTHS.title),
      content: this._masked(this._content, LENGTHS.content),
    });
    for (const field of [this._roleName, this._titleVal, this._content]) {
      field.text = '';
    }
    inform('dialog.mail.text7');
    this.disposeSelf();
  }

  /**
   * The cut comes before the word check, so the check sees just what is sent: of a title of 20
   * units, the first 15.
   */
  private _masked(field: EditBox, length: number): string {
    return StaticData.instance.checkSensitiveWord(headOf(field.text.trim(), length)).str;
  }
}
