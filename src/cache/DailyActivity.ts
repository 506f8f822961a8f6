/*
 * Keeps the server's latest daily info as a whole; each answer replaces the last, and null stands
 * until the first.
 */
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** The daily missions. */
export class DailyActivity extends Model {
  info: Answers['S_2_C_SHOW_DAILY_INFO'] | null = null;

  constructor() {
    super('DailyActivity');
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, (info) => {
      this.info = info;
    });
  }
}
