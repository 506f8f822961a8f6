/*
 * Edits a message and hands it over by an event. The text from `init` has to be stored before
 * `onLoad` fills the box. After that, each finished edit either replaces the stored text or leaves
 * it, and `onSure` emits the stored text rather than the content of the box.
 */
import { EventCenter } from '@/cache/EventCenter';
import { limits } from '@/config/settings';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EditBox, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { headOf } from '@/utils/headOf';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';
import { warnOf } from '@/utils/warn';

const MSG_LENTH = 28;

/** Editor for the public message on the player's house. */
export class ChangeLeaveMsgUI extends UIView {
  private _editbox = ref(EditBox, 'panel/editbox');
  /** Last text without forbidden words, which can be saved. */
  private _curMsg = '';

  override init(text: string): void {
    this._curMsg = text;
  }

  override onLoad(): void {
    super.onLoad();
    this._editbox.text = this._curMsg;
  }

  /** Checks the text after each edit. */
  onEditEnd(): void {
    const { text } = this._editbox;
    const { flag, sensitives } = StaticData.instance.checkSensitiveWord(text);
    // A forbidden word leaves `_curMsg` as it was, so confirming now would send the last accepted
    // text.
    if (flag) {
      warnOf(markedText('player.role.named.error0', sensitives[0]));
      return;
    }
    // Two limits apply in turn: the constant first, then the configured one.
    this._curMsg = StringUtil.subStringByLen(headOf(text, MSG_LENTH), limits.MAX_LEAVE_MSG_LEN);
    this._editbox.text = this._curMsg;
  }

  onSure(): void {
    EventCenter.instance.emit(EventEnum.NEW_WORLD_CHANGE_LEAVE_MSG, { msg: this._curMsg });
    this.disposeSelf();
  }
}
