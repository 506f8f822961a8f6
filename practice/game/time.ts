/** Seconds since 1970. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** How many seconds of the tables' times pass in one: a minute takes a second. */
const speed = (): number => Number(process.env.PRACTICE_SPEED) || 60;

/** When something is done that takes so many seconds by the tables, begun now or at another moment, in milliseconds since 1970. */
export const endOf = (seconds: number, start = Date.now()): number =>
  start + (seconds / speed()) * 1000;

/** Whole seconds until a moment of `endOf`; 0 once it is over. */
export const secondsUntil = (end = 0): number => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** How many seconds pass by the tables from one moment to another, by default now, in milliseconds since 1970. */
export const secondsSince = (start: number, end = Date.now()): number =>
  ((end - start) / 1000) * speed();

/** The last of some times of the day, given in seconds, by the clock on the wall. */
export function lastOf(times: readonly number[]): number {
  const midnight = new Date().setHours(0, 0, 0, 0);
  const moments = times.map((time) => midnight + time * 1000);
  const yesterday = moments[moments.length - 1] - 86_400_000;
  return [yesterday, ...moments].findLast((moment) => moment <= Date.now()) ?? yesterday;
}
