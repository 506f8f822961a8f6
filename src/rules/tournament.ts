import { CommonConfig } from '@/core/config/CommonConfig';

const { DAY } = CommonConfig;
/** Seconds by which matches start before the official opening. */
const EARLY = DAY;
/** Level from which credits can be collected. */
const FIRST_LEVEL = 40;
/** Days. */
const WEEK = 7;

/** Whether matches are fought at a moment; both in seconds since the epoch. */
export const canMatchAt = (moment: number, start: number): boolean => moment >= start - EARLY;

/** The most credits that a lord can hold, by the factor of his grade; below 0 before he has any. */
export const creditCap = (factor: number, level: number): number =>
  Math.trunc(factor) * (level - FIRST_LEVEL);

/** The whole seconds to the beginning of next Monday, by the device's calendar. */
export function untilMonday(now = new Date()): number {
  const end = new Date(now);
  // A Monday itself waits for the next one.
  end.setDate(now.getDate() + WEEK - ((now.getDay() + WEEK - 1) % WEEK));
  end.setHours(0, 0, 0, 0);
  return Math.floor(end.getTime() / 1000) - Math.floor(now.getTime() / 1000);
}
