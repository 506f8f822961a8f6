/** Stand for the levels behind the last one that the edict describes: each of them, and each fifth. */
export const EACH_LATER = -1;
export const EACH_FIFTH = -5;
const FIFTH = 5;

/** Price of a level in gold. */
export const LEVEL_PRICE = 300;
/** Numbers of levels that can be bought at once. */
export const LEVELS_ON_SALE = [1, 5, 10] as const;

/** The progress of a task whose reward has been taken. */
export const TAKEN = -1;

/** Under which levels the rewards of a level are described, if the last one described is `maxLv`. */
export function rewardLevelsOf(level: number, maxLv: number): number[] {
  if (level <= maxLv) {
    return [level];
  }
  return level % FIFTH === 0 ? [EACH_LATER, EACH_FIFTH] : [EACH_LATER];
}

/** The first level from there on, without the level itself, that is a fifth one. */
export const nextFifth = (level: number): number => FIFTH * Math.floor(level / FIFTH) + FIFTH;

/** The claim mark tells the last level whose rewards have been taken, and whether those of the higher rank have been, too. */
export const readMark = (drawLevel: number): { level: number; isSenior: boolean } => ({
  level: Math.floor(drawLevel / 2),
  isSenior: drawLevel % 2 === 1,
});

export const markOf = (level: number, isSenior: boolean): number => 2 * level + Number(isSenior);
