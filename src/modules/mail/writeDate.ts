import type { MailRecord } from '@/network/protocol/ProtocolMail';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';

/** When a mail was sent: the year and season of the game, and the time of the day. */
export function writeDate({ year, season, send_time }: MailRecord): string {
  return `${year} ${getText(`season${season}`)} ${DateTimeUtil.downTime(send_time)}`;
}
