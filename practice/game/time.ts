/** Seconds since 1970. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** Seconds of the tables that pass in a real one. */
const speed = (): number => Number(process.env.PRACTICE_SPEED) || 60;

/** End in milliseconds since 1970 of something that takes `seconds` of the tables. */
export const endOf = (seconds: number, start = Date.now()): number =>
  start + (seconds / speed()) * 1000;

/** Real seconds until an `endOf`, rounded up; 0 once it is over. */
export const secondsUntil = (end = 0): number => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** Seconds of the tables between two times in milliseconds since 1970. */
export const secondsSince = (start: number, end = Date.now()): number =>
  ((end - start) / 1000) * speed();

/** Latest of some times of the day, given in real seconds. */
export function lastOf(times: readonly number[]): number {
  const midnight = new Date().setHours(0, 0, 0, 0);
  const moments = times.map((time) => midnight + time * 1000);
  const yesterday = moments[moments.length - 1] - 86_400_000;
  return [yesterday, ...moments].findLast((moment) => moment <= Date.now()) ?? yesterday;
}
