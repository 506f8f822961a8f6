import { CommonConfig } from '@/core/config/CommonConfig';
import { getText } from '@/utils/getText';

const { DAY, HOUR, MINUTE } = CommonConfig;

/** Text for a time that lies some seconds back. */
export function relativeTime(seconds: number): string {
  if (seconds > DAY) {
    return getText('athletics.history.text5', Math.floor(seconds / DAY));
  }
  if (seconds > HOUR) {
    return getText('athletics.history.text4', Math.floor(seconds / HOUR));
  }
  if (seconds > MINUTE) {
    return getText('athletics.history.text3', Math.floor(seconds / MINUTE));
  }
  return getText('athletics.history.text2', seconds);
}

/** Text for a past moment by the device's clock, which may be behind the server's. */
export const timeSince = (moment: number): string =>
  relativeTime(Math.max(0, Math.floor(Date.now() / 1000) - moment));
