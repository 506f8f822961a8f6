/** How far a mail of the list has got. */
export enum MAIL_STATE {
  /** The player does not know of it yet. */
  MAIL_NEW = 0,
  MAIL_UNREAD = 1,
  MAIL_READED = 2,
  MAIL_DEL = 3,
  MAIL_UNKNOW = 4,
}

/** What comes of drawing the rewards of a mail. */
export enum MailDrawResult {
  REFUSED = 0,
  GRANTED = 1,
  /** They have no room; the mail keeps them. */
  NO_ROOM = 2,
}
