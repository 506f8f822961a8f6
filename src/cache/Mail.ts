import { EventEnum } from '@/core/enum/EventEnum';
import { MAIL_STATE } from '@/core/enum/MailEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MailIdTypes } from '@/network/protocol/ProtocolMail';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Seconds in which further mails may be announced before the list is asked for. */
const GATHERING = 0.3;

/** Mails of the player, and the mark for new ones since he last opened the mailbox. */
export class Mail extends Model {
  private _allMailList: readonly MailIdTypes[] = [];
  private _isHasNewMail = false;

  constructor() {
    super('Mail');
    this.hear(Protocol.S_2_C_MAILLIST_ID, this._onMailListID);
    this.hear(Protocol.S_2_C_NEW_MAIL, this._onNewMail);
    this.hear(Protocol.S_2_C_GLOBAL_COMPENSATION_MAIL_INFO, this._globalCompensationMailInfo);
  }

  /** The newest first. A list that somebody has taken stays as it is. */
  get allMailList(): readonly MailIdTypes[] {
    return this._allMailList;
  }

  get isHasNewMail(): boolean {
    return this._isHasNewMail;
  }
  set isHasNewMail(value: boolean) {
    this._isHasNewMail = value;
  }

  private _onMailListID({ MailIdTypes: entries }: Answers['S_2_C_MAILLIST_ID']): void {
    if (entries.some(({ mail_status }) => mail_status === MAIL_STATE.MAIL_NEW)) {
      this._announce();
    }
    this._allMailList = entries.toSorted((one, other) => other.mail_id - one.mail_id);
    EventCenter.instance.emit(EventEnum.NEW_MAIL);
  }

  private _onNewMail(): void {
    this._announce();
    UpdateManager.instance.scheduleOnce(this._askForList, GATHERING);
  }

  private readonly _askForList = (): void => {
    Connection.get().send(Protocol.C_2_S_MAIL_INFO);
  };

  /** Adds the compensation as a normal mail. */
  private _globalCompensationMailInfo(): void {
    this._onNewMail();
  }

  private _announce(): void {
    this._isHasNewMail = true;
    EventCenter.instance.emit(EventEnum.NEW_MAIL_TIPS);
  }
}
