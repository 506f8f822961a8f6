import type { MAIL_TYPE } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import { dateAfter, seasonsPassed } from '../date';

/** A letter as it is written. Links in it are "<a href='event:type,first,second'>text</a>". */
export interface Letter {
  readonly type: MAIL_TYPE;
  /** The player who has written it, if it was one. */
  readonly sender?: string;
  readonly title: string;
  readonly content: string;
  /** What comes with it, for the reader to take. */
  readonly goods?: readonly RewardRow[];
}

/** A letter in somebody's mailbox. */
export interface Mail extends Letter {
  readonly id: number;
  readonly sentAt: number;
  readonly year: number;
  readonly season: number;
  /** The reader has been told of it, and has read it. */
  isKnown: boolean;
  isRead: boolean;
  /** What came with it has been taken, if anything did. */
  isEmpty: boolean;
}

const CAPACITY = 60;
/** Numbers hold the ids of letters exactly up to 2 ** 53; this leaves room for the next century. */
const IDS_IN_MILLISECOND = 1024;

/** By so many milliseconds the hours of older letters differ. */
const BETWEEN_LETTERS = 7_654_321;

let lastId = Date.now() * IDS_IN_MILLISECOND;

/** Somebody's letters, the newest last. Any feature can put one in, also with goods. */
export class Mailbox {
  readonly mails: Mail[] = [];
  /** Hears of every new letter. */
  onPost: ((mail: Mail) => void) | null = null;

  /** In a full box the oldest letter that has nothing to be taken makes room. */
  post(letter: Letter, seasonsAgo = 0): Mail {
    const mail = {
      ...letter,
      ...dateAfter(seasonsPassed() - seasonsAgo),
      id: ++lastId,
      sentAt: Date.now() - seasonsAgo * BETWEEN_LETTERS,
      isKnown: false,
      isRead: false,
      isEmpty: !letter.goods?.length,
    };
    const spare = this.mails.find(({ isEmpty }) => isEmpty);
    if (this.mails.length >= CAPACITY && spare) this.remove(spare);
    this.mails.push(mail);
    this.onPost?.(mail);
    return mail;
  }

  find(id: number): Mail | undefined {
    return this.mails.find((mail) => mail.id === id);
  }

  remove(mail: Mail): void {
    this.mails.splice(this.mails.indexOf(mail), 1);
  }
}
