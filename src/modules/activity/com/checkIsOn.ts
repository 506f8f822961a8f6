import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { warn } from '@/utils/warn';

/** Whether there is still time to take part in an activity; if not the player reads so. */
export function checkIsOn({ value = -1, endTime = 0 }: Partial<ActivityDay> = {}): boolean {
  const isOn = value >= 0 && (endTime === 0 || KeepAlive.instance.serverUTCTime < endTime);
  if (!isOn) {
    warn('activity.over');
  }
  return isOn;
}
