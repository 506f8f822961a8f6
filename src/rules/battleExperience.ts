/** The experience that a general needs for the level after this one; `rate` is the tables' limit for it. */
export const experienceForLevel = (level: number, rate: number): number =>
  level ** 2 * Math.trunc(rate);

/** 1 + 4 + 9 and so on. */
export const squaresUpTo = (count: number): number => (count * (count + 1) * (2 * count + 1)) / 6;

/** Total experience from the first level to this one. */
export const experienceUpTo = (level: number, rate: number): number =>
  squaresUpTo(level - 1) * Math.trunc(rate);
