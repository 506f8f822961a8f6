import { secondsSince } from './time';

const DAY = 86_400;
/** A season of the game is a day. */
const SEASONS = 4;
const FIRST_YEAR = 184;

const start = Date.now();

/** The days of this server so far, each as long as the tables say. */
export const daysPassed = (): number => secondsSince(0) / DAY;
/** At the speed of today: who sets one may have read this file before. */
const firstDay = (): number => Math.floor(secondsSince(0, start) / DAY);

/** Today as players write it: the calendar begins with the date on which the server was started. */
export function today(): Date {
  const date = new Date(start);
  date.setDate(date.getDate() + seasonsPassed());
  return date;
}

/** How many seasons have passed in the game, whose calendar begins with the server. */
export const seasonsPassed = (): number => Math.floor(daysPassed()) - firstDay();

/** Also of seasons before that. */
export const dateAfter = (seasons: number): { year: number; season: number } => ({
  year: FIRST_YEAR + Math.floor(seasons / SEASONS),
  season: ((seasons % SEASONS) + SEASONS) % SEASONS,
});
