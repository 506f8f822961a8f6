/** Number of grades in each title of nobility. */
export const GRADES = 10;
export const TITLES = 27;
/** The last grade of the last title. Levels count from 0. */
export const TOP_LEVEL = GRADES * TITLES - 1;
/** Weekly limit of experience, as a multiple of the first grade's in the lord's title. */
const WEEK_TIMES = 6;

/** The title that a level belongs to, 0 to 26. */
export const titleOf = (level: number): number => Math.min(Math.floor(level / GRADES), TITLES - 1);
/** The grade within its title, 0 to 9. */
export const gradeOf = (level: number): number =>
  Math.min(level - GRADES * titleOf(level), GRADES - 1);

/** The table has what the first title needs; each further one needs as much more. */
export const forTitle = (amount: number, level: number): number =>
  Math.trunc(amount) * (titleOf(level) + 1);

/** The experience that a week brings at most, by what the first grade of the first title needs. */
export const weekLimit = (firstNeed: number, level: number): number =>
  WEEK_TIMES * forTitle(firstNeed, level);

/** Bonus of fighting spirit for an office: 20 for each point. */
export const additionOfOffice = (spirit: number): number => Math.min(Math.floor(20 * spirit), 1000);

/** Bonus of fighting spirit for nobility: lower at high levels, and higher with each 50 points. */
export function additionOfNobility(level: number, spirit: number): number {
  const base = level <= 30 ? 300 : level <= 70 ? 200 : 100;
  const steps = Math.floor(spirit / 50);
  return base + (steps > 0 ? Math.min(100 * (steps + 1), 800) : 0);
}
