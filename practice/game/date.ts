import { secondsSince } from './time';

const SEASON_SECONDS = 86_400;
const SEASONS = 4;
const FIRST_YEAR = 184;

const start = Date.now();

/** How many seasons have passed in the game, whose calendar begins with the server. */
export const seasonsPassed = (): number => Math.floor(secondsSince(start) / SEASON_SECONDS);

/** Also of seasons before that. */
export const dateAfter = (seasons: number): { year: number; season: number } => ({
  year: FIRST_YEAR + Math.floor(seasons / SEASONS),
  season: ((seasons % SEASONS) + SEASONS) % SEASONS,
});
