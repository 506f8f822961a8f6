/** State of a mail in the list. */
export enum MAIL_STATE {
  /** The player does not know of it yet. */
  MAIL_NEW = 0,
  MAIL_UNREAD = 1,
  MAIL_READED = 2,
  MAIL_DEL = 3,
  MAIL_UNKNOW = 4,
}

/** Result of taking a mail's rewards. */
export enum MailDrawResult {
  REFUSED = 0,
  GRANTED = 1,
  /** The goods have no room, and stay in the mail. */
  NO_ROOM = 2,
}
