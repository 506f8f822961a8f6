/** The experience that a general needs for the level after this one; `rate` is the tables' limit for it. */
export const experienceForLevel = (level: number, rate: number): number =>
  level ** 2 * Math.trunc(rate);
