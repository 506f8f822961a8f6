/** The technologies of a corps, which its members raise by contributions. */
export const CORPS_TECHS: readonly number[] = [31, 32, 33, 34, 35, 36, 37, 38, 40];
/** Technology that is the corps' own level, and decides on the number of members. */
export const CORPS_LEVEL_TECH = 35;
export const TOP_CORPS_TECH = 100;

/** The contribution that a piece of gold is worth; silver counts as it is. */
export const GOLD_CONTRIBUTION = 150;

/** The silver that a member can give in a day. */
export const silverForCorps = (level: number): number => 10 * level;

/** The contribution from a level of a technology to the next. */
export const priceOfCorpsTech = (increase: number, level: number): number => increase * level;

/** The contribution that a technology still takes to its last level: the last step takes one more. */
export function missingForCorpsTech(increase: number, level: number, progress: number): number {
  if (level >= TOP_CORPS_TECH) {
    return 0;
  }
  const steps = TOP_CORPS_TECH - level;
  return (increase * (level + TOP_CORPS_TECH - 1) * steps) / 2 + 1 - progress;
}

/** The contribution rank, from the best one down, with which a member can still become the leader. */
export const LOWEST_HEIR = 25;
