import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Toggle } from '@/engine';
import type { MailRecord } from '@/network/protocol/ProtocolMail';
import { getText } from '@/utils/getText';
import { headOf } from '@/utils/headOf';
import { writeDate } from './writeDate';

const { MAIL_TYPE_PLAYER, MAIL_TYPE_SYS, MAIL_TYPE_SYSTEM, MAIL_TYPE_BATTLE } = MAIL_TYPE;
const KINDS: Partial<Record<MAIL_TYPE, string>> = {
  [MAIL_TYPE_PLAYER]: 'dialog.mail.type.player',
  [MAIL_TYPE_SYS]: 'dialog.mail.type.sys',
  [MAIL_TYPE_SYSTEM]: 'dialog.mail.type.sys',
  [MAIL_TYPE_BATTLE]: 'dialog.mail.type.battle',
};
/** Number of characters of a title, alone and behind the kind of mail. */
const TITLE = 8;
const LINE = 9;
const CHOSEN = 0xffff99;
const RESTING = 0xcbdfdb;
const UNREAD = 0xffe9a8;
const READ = 0x947c60;

/** A mail in the list. The row shows another one as the list scrolls, so nothing of the mail is kept here. */
export class MailItem extends UIItem {
  private _title = ref(Label, 'title');
  private _time = ref(Label, 'time');
  private _reward = ref(Node, 'reward');
  private _msg = ref(Node, 'msg');
  private _readStatus = ref(Label, 'read_status');
  private _frame = ref(Node, 'd604');
  private _toggle = ref(Toggle, 'mail_toggle');

  private _mail: MailRecord | null = null;
  private _ticked: Set<number> = new Set();

  get mail(): MailRecord | null {
    return this._mail;
  }

  get isTicked(): boolean {
    return this._toggle.isChecked;
  }

  /** @param ticked the ids of the mails that are ticked; the row keeps it up to date */
  initItem(mail: MailRecord, ticked = this._ticked): void {
    this._mail = mail;
    this._ticked = ticked;
    this.node.name = String(mail.id);
    this._title.text = headOf(kindOf(mail) + headOf(mail.title, TITLE), LINE);
    this._time.text = writeDate(mail);
    this._toggle.setSilently(ticked.has(mail.id));
    this.showRewardMark();
    this._showStatus();
    if (mail.state !== 0) {
      this.updateStatus();
    }
  }

  /** Whether there is still something to draw. */
  showRewardMark(): void {
    const hasReward = this._mail !== null && isWaiting(this._mail);
    this._reward.active = hasReward;
    this._msg.active = !hasReward;
  }

  setSelect(isSelected: boolean): void {
    this._frame.active = isSelected;
    this._title.node.color = isSelected ? CHOSEN : RESTING;
    this._time.node.color = isSelected ? CHOSEN : RESTING;
    if (isSelected) {
      EventCenter.instance.emit(EventEnum.MAIL_ITEM_SELECT, { node: this.node });
    }
  }

  /** The mail has been read. */
  updateStatus(): void {
    if (this._mail) {
      this._mail.state = 2;
      this._showStatus();
    }
  }

  onTick({ isChecked }: Toggle): void {
    if (this._mail && isChecked) {
      this._ticked.add(this._mail.id);
    } else if (this._mail) {
      this._ticked.delete(this._mail.id);
    }
  }

  private _showStatus(): void {
    const isRead = this._mail?.state !== 0;
    this._readStatus.text = getText(isRead ? 'mail.read' : 'mail.unread');
    this._readStatus.node.color = isRead ? READ : UNREAD;
  }
}

/** A mail with rewards that have not been drawn must not be lost. */
export const isWaiting = ({ reward, get_state }: MailRecord): boolean =>
  reward !== '' && get_state === 0;

function kindOf({ type }: MailRecord): string {
  const kind = KINDS[type as MAIL_TYPE];
  return kind ? `[${getText(kind)}] ` : '[ ';
}
