import type { MAIL_TYPE } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import { dateAfter, seasonsPassed } from '../date';

/**
 * Letter without the reader's state. Links are written as "<a
 * href='event:type,first,second'>text</a>".
 */
export interface Letter {
  readonly type: MAIL_TYPE;
  /** Name of the player who has written it; undefined for letters of the game. */
  readonly sender?: string;
  readonly title: string;
  readonly content: string;
  /** Attached goods. */
  readonly goods?: readonly RewardRow[];
}

/** Letter in a mailbox. */
export interface Mail extends Letter {
  readonly id: number;
  readonly sentAt: number;
  readonly year: number;
  readonly season: number;
  /** Whether it has been sent to the client, and whether it has been read. */
  isKnown: boolean;
  isRead: boolean;
  /** Whether the goods have been taken, or there are none. */
  isEmpty: boolean;
}

const CAPACITY = 60;
/**
 * Number of ids for each millisecond, which keeps them exact up to 2 ** 53 for the next century.
 */
const IDS_IN_MILLISECOND = 1024;

/** Milliseconds by which the times of older letters differ. */
const BETWEEN_LETTERS = 7_654_321;

let lastId = Date.now() * IDS_IN_MILLISECOND;

/** Letters of a player, the newest last. Any feature can add one, also with goods. */
export class Mailbox {
  readonly mails: Mail[] = [];
  /** Called for every new letter. */
  onPost: ((mail: Mail) => void) | null = null;

  /** Adds a letter. In a full mailbox it replaces the oldest one without goods. */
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
