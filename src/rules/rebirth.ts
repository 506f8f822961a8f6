const FIRST_LEVEL = 60;
const LEVELS_EACH = 5;

/** Highest level of a general, by the number of his rebirths. */
export const levelAfterRebirths = (rebirths: number): number =>
  FIRST_LEVEL + LEVELS_EACH * rebirths;

/** The rebirths that a general needs to grow as high as his lord. */
export const rebirthsForLevel = (lordLevel: number): number =>
  Math.max(0, Math.ceil((lordLevel - FIRST_LEVEL) / LEVELS_EACH));

/** The highest level that a general has ever had: with each rebirth he begins at 1 again. */
export const highestEver = (level: number, rebirths: number): number =>
  rebirths > 0 ? Math.max(level, levelAfterRebirths(rebirths - 1)) : level;
