import { KeepAlive } from '@/cache/connection/KeepAlive';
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

/** Seconds since a moment that the server told; the device's own clock may be wrong. */
export const secondsSince = (moment: number): number =>
  Math.max(0, Math.floor(KeepAlive.instance.serverUTCTime - moment));

export const timeSince = (moment: number): string => relativeTime(secondsSince(moment));
