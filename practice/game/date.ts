import { secondsSince } from './time';

const DAY = 86_400;
/** Number of seasons in a year; a season is one day of the server. */
const SEASONS = 4;
const FIRST_YEAR = 184;

const start = Date.now();

/** Days of the server so far, in the tables' time. */
export const daysPassed = (): number => secondsSince(0) / DAY;
/**
 * Number of the server's first day, calculated on use, since the speed may be set after this file
 * has loaded.
 */
const firstDay = (): number => Math.floor(secondsSince(0, start) / DAY);

/** Today's date; the calendar begins with the date on which the server was started. */
export function today(): Date {
  const date = new Date(start);
  date.setDate(date.getDate() + seasonsPassed());
  return date;
}

/** Number of seasons since the server's start. */
export const seasonsPassed = (): number => Math.floor(daysPassed()) - firstDay();

/** Year and season after a number of seasons, which may be negative. */
export const dateAfter = (seasons: number): { year: number; season: number } => ({
  year: FIRST_YEAR + Math.floor(seasons / SEASONS),
  season: ((seasons % SEASONS) + SEASONS) % SEASONS,
});
